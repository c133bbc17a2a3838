#include <gtest/gtest.h>

#include <cstdlib>

// The pictures are for people to look at, in build/pictures/.
TEST(ui_pictures, EveryWidgetAndDialogCanBeOpened) {
    EXPECT_EQ(std::system("cd '" SOURCE_FOLDER "' && '" BUILD_FOLDER
                          "/client' --size 960x640 --tour tests/tours/widgets.tour"),
              0);
}
