/*
 * Collects buttons from other files and lays them out on a scene of its own. Each StageButton adds
 * an entry while the program starts; show later builds the stage, whose init fills in sample data
 * and turns the entries into buttons, and then makes it the current scene. An entry added after
 * init gets no button on that stage.
 */
#include "app/stage/WidgetStage.h"

#include <vector>

#include "UI/common/base/UIAdapter.h"
#include "UI/common/widgets/StrokeLabel.h"
#include "UI/common/widgets/TextButton.h"
#include "app/Hand.h"
#include "app/Tour.h"
#include "config/ConfigManager.h"
#include "config/LuaPageConfig.h"
#include "core/CommonUI.h"
#include "draw/Sprite.h"
#include "logic/DataManager.h"
#include "logic/records/Fighter.h"
#include "logic/records/Player.h"

namespace {
struct Entry {
    std::string text;
    std::function<void(Node*)> press;
};
// A static inside a function is made on the first call. Buttons in other files may be constructed
// before this file's globals, and would find a plain global vector not yet made.
std::vector<Entry>& entries() {
    static std::vector<Entry> all;
    return all;
}
constexpr int columns = 6;

// Whose things the dialogs show.
void makeSamplePlayer() {
    DataManager* data = DataManager::sharedDataManager();
    data->getUser().name = "云中子";
    ConfigManager::sharedConfigManager()->getLuaPageConfig()->refreshLuaPageTabs();
    for (std::uint16_t id : {1, 10, 11, 12}) data->getFighters()[id].id = id;
}
}  // namespace

StageButton::StageButton(const std::string& text, std::function<void(Node*)> press) {
    entries().push_back({text, std::move(press)});
}

static const TourStep widgets("widgets", [](const std::string&) {
    WidgetStage::show();
    hand::wait(1);
});

void WidgetStage::show() {
    auto* stage = autoreleased(new WidgetStage);
    stage->init();
    CommonUI::sharedCommonUI()->switchToScene(stage);
}

void WidgetStage::init() {
    makeSamplePlayer();
    UIAdapter* ui = UIAdapter::sharedUIAdapter();
    Sprite* background = Sprite::create("story/4.jpg");
    addChild(background);
    ui->setPosition(background, 50, 50);
    auto* title = ui->createStrokeLabel("界面部件", 200, 16, 16, Align::Centre, UIAdapter::light);
    addChild(title);
    ui->setPosition(title, 50, 96);
    for (size_t i = 0; i < entries().size(); ++i) {
        // Copied, so that the button keeps its own function and does not depend on the list.
        auto press = entries()[i].press;
        auto* button = ui->createFlexibleTextButton(entries()[i].text, Press(this, [this, press] { press(this); }), 70,
                                                    eButtonStyle1);
        // A skipped entry still uses up its index and leaves a gap in the grid.
        if (!button) continue;
        addChild(button);
        // Six columns from 10 to 90 percent, 16 apart, with rows 8.5 apart going down. Entry 7 is
        // in column 1 of row 1, at 26 and 71.5.
        ui->setPosition(button, 10 + 80.0f / (columns - 1) * float(i % columns), 80 - 8.5f * float(i / columns));
    }
}
