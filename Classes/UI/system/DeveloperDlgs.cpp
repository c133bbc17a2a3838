/*
 * Holds three dialogs for work on the client, each made by a function at the end. The first is an
 * empty full-size frame, the second lists the names of the name table in a scrolling view, and the
 * third sends a ranking request and shows a background with a button to leave. Each is built
 * entirely in its constructor, so no call to init has to follow.
 */
#include "UI/system/DeveloperDlgs.h"

#include "UI/common/base/Dialog.h"
#include "UI/common/base/UIAdapter.h"
#include "UI/common/kit/DialogFrame.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/rank/RankRequests.h"
#include "base/Log.h"
#include "config/ConfigManager.h"
#include "config/NameConfig.h"
#include "core/CommonUI.h"
#include "draw/Sprite.h"
#include "input/ScrollView.h"
#include "scene/Stage.h"

namespace {

// What a dialog of a feature begins with.
class SampleDlg : public Dialog {
public:
    explicit SampleDlg(Node* parent) : Dialog(parent, Level::feature) {
        DialogFrame::full(this, {.titlePicture = "common/title/fighter.png", .closeButtonOnBackground = true});
    }
};

// All names that new characters may get, to look for misprints.
class TestDlg : public Dialog {
public:
    explicit TestDlg(Node* parent) : Dialog(parent, Level::feature) {
        // One row for each given name, so the height of the content follows from their number.
        constexpr float rowHeight = 30, height = NameConfig::givenNames * rowHeight;
        closeByTouchOut = true;
        const Size window = Stage::get().getSize();
        setContentSize(window);
        setPosition(0, 0);
        addChild(ColourLayer::create(Colour::white, window));
        Layer* content = Layer::create();
        content->setContentSize({window.width, height});
        list_ = ScrollView::create(window, content);
        list_->setDirection(ScrollView::Direction::Vertical);
        // The offset places the content's lower edge, and this one brings the first row to the top
        // of the window: with a window of 640 and 100 rows it is 640 - 3000 = -2360.
        list_->setContentOffset({0, window.height - height});
        addChild(list_);
        addToTouchList(list_);

        // The name table must be loaded before this dialog is made.
        const NameConfig& names = *tables().getNameConfig();
        for (int id = 1; id <= NameConfig::givenNames; ++id) {
            // Row 1 lies at height - 30 and the last row at 0, the lower edge of the content.
            const float y = height - float(id) * rowHeight;
            addName("FR_NAME_ID", id, names.getFirstNameByID(id), {400, y});
            // Both kinds share the row of their id; past the last surname only the given name
            // stands there.
            if (id <= NameConfig::surnames) addName("SE_NAME_ID", id, names.getSecondNameByID(id), {10, y});
        }
    }

private:
    void addName(const char* column, int id, const std::string& name, Point place) {
        Label* label =
            ui().createTextLabel(format("%s = %d VALUE=%s", column, id, name.c_str()), 200, 12, 12, Align::Left);
        label->setColour(Colour::black);
        list_->addChild(label, 2);
        label->setPosition(place);
    }

    ScrollView* list_;
};

// An early ranking screen. It asks for the list, but never came to show one, nor to ask for the player's
// own places.
class SortListDlg : public Dialog {
public:
    explicit SortListDlg(Node* parent) : Dialog(parent, Level::feature) {
        sortListInfoRequest();
        setContentSize(Stage::get().getSize());
        setPosition(0, 0);
        Sprite* background = putPicture(this, "arena/background.jpg", {50, 50});
        // Leaving changes to the home scene and does not call close.
        auto* quit = SpriteButton::buttonWithSingleFile([] { CommonUI::sharedCommonUI()->enterScene(SceneType_Home); },
                                                        "common/quit.png");
        putControl(this, background, quit, {87.9f, 85.8f}, /*z*/ 101);
    }

    void sortListInfoRequest() { rankList::requestList(rankList::Level); }
    void sortPersonInfoRequest() { rankList::requestOwnPlaces(); }
};

}  // namespace

Node* createSampleDlg(Node* parent) {
    return autoreleased(new SampleDlg(parent));
}

Node* createTestDlg(Node* parent) {
    return autoreleased(new TestDlg(parent));
}

Node* createSortListDlg(Node* parent) {
    return autoreleased(new SortListDlg(parent));
}
