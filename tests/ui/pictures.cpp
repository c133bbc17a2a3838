#include <gtest/gtest.h>

#include <cstdlib>
#include <string>

#include "tools/Folders.h"

// The pictures are for people to look at, in build/pictures/. Nobody answers at the service's address.
static bool canBeDone(const std::string& tour) {
    return std::system(("cd '" + sourceFolder() + "' && '" + buildFolder() +
                        "/client' --service http://127.0.0.1:9 --size 960x640 --tour tests/tours/" + tour)
                           .c_str()) == 0;
}

TEST(ui_pictures, EveryWidgetAndDialogCanBeOpened) {
    EXPECT_TRUE(canBeDone("widgets.tour"));
}

TEST(ui_pictures, TheEnginePageScrollsAndTakesTapsAndText) {
    EXPECT_TRUE(canBeDone("engine.tour"));
}
