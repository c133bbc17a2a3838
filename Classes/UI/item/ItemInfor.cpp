/*
 * Gives the information windows their common frame: a size for one or two panels, an optional
 * column of buffs, and buttons that hand an action back to the opener. A window is constructed
 * with its actions, then its build method adds panels first and buttons after them. The button
 * handlers share actions_ and go through closingAfter(), which runs the action and then closes the
 * window. The window also answers queries about whether it is open.
 */
#include "UI/item/ItemInfor.h"

#include <algorithm>

#include "UI/common/kit/GuideSteps.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/item/ItemPanel.h"
#include "UI/item/SpecialBuffFrame.h"
#include "logic/GameLogic.h"
#include "logic/NewbieLogic.h"

ItemInfor::ItemInfor(Node* parent, Place place, const ItemActions& actions)
    : Dialog(parent, place == AboveChat ? Level::overChat : Level::itemWindow), actions_(actions) {
    registerEvent(EventType_QueryUIObject);
}

// Sets the flag for its own name and ignores queries for other objects. It writes true and nothing
// else, so a closed window leaves the flag untouched.
void ItemInfor::onEventFired(EventType, IPair* payload) {
    constexpr const char* name = "ItemInforView";
    if (payload->getString("object") == name) GameLogic::sharedGameLogic()->setTempQueryBoolData(name, true);
}

// --- Panels

void ItemInfor::setPanelCount(int count) {
    setContentSize(ui().getSize(ItemPanel::width * float(count), ItemPanel::height));
    ui().setLayerPosition(this, 50, 50);
}

// The window gets its size before the buff column is built, because addBuffColumn() measures from
// it. With buffs the window is two panels wide and the panel moves to the right.
ItemPanel* ItemInfor::addPanel(const std::vector<int>& buffs) {
    setPanelCount(buffs.empty() ? 1 : 2);
    ItemPanel* panel = ItemPanel::create(this, handBack(&ItemActions::close));
    if (buffs.empty()) return panel;
    ui().setLayerPosition(panel, 73.5f, 50);
    addBuffColumn(buffs);
    return panel;
}

std::pair<ItemPanel*, ItemPanel*> ItemInfor::addPanels() {
    setPanelCount(2);
    auto panelAt = [this](float x) {
        ItemPanel* panel = ItemPanel::create(this, handBack(&ItemActions::close));
        ui().setLayerPosition(panel, x, 50);
        return panel;
    };
    return {panelAt(25), panelAt(75)};
}

void ItemInfor::addBuffColumn(const std::vector<int>& buffs) {
    std::vector<SpecialBuffFrame*> frames;
    for (int id : buffs) frames.push_back(SpecialBuffFrame::create(id));
    // Stable, so buffs of the same type keep the order of their ids in the list.
    std::ranges::stable_sort(frames, {}, &SpecialBuffFrame::getType);

    constexpr float overlap = 5;  // points
    float top = getContentSize().height;
    for (SpecialBuffFrame* frame : frames) {
        const Size size = frame->getContentSize();
        frame->setPosition(0.27f * getContentSize().width - size.width / 2, top - size.height);
        addChild(frame);
        // The next frame starts a little above the lower edge of this one. In a window 400 high, a
        // frame of 100 stands at 300 and top becomes 305; a frame of 80 then stands at 225 and
        // covers 5 points of the first.
        top -= size.height - overlap;
    }
}

// --- Buttons

// The action may take the window's parent away; the handler holds the window until it has closed.
Handler<> ItemInfor::closingAfter(std::function<void()> act) {
    return {this, [this, act] {
                act();
                close();
            }};
}

Handler<> ItemInfor::handBack(Callback ItemActions::*action, const std::string& key, int value) {
    // The handler keeps a pointer to the member and reads actions_ when it is pressed. That is why
    // clearTarget() also works on buttons that already exist.
    return closingAfter([=, this] {
        Pair values;
        if (!key.empty()) values.set(key, value);
        (actions_.*action)(values);
    });
}

Handler<> ItemInfor::handBack(Handler<> ItemActions::*action) {
    return closingAfter([=, this] { (actions_.*action)(); });
}

Handler<> ItemInfor::flaunt(const std::string& key, int id, const std::string& sentNotice) {
    return {this, [=, this] {
                // Read before the call, which closes the window and may lead to cleared actions.
                // Without a listener there is no notice that something was sent.
                const bool isHeard = bool(actions_.flaunt);
                handBack(&ItemActions::flaunt, key, id)();
                if (isHeard) notice(sentNotice);
            }};
}

Handler<> ItemInfor::flauntItem(int id) {
    return flaunt("itemId", id, "道具信息已经发送至聊天栏");
}

std::vector<ItemOperation> ItemInfor::bagRow(const std::string& third) {
    const bool hasCauldron = NewbieLogic::sharedNewbieLogic()->isPotMenuOpen();
    return {{"入鼎", handBack(&ItemActions::firstButton, "function", IntoCauldron), hasCauldron},
            {"卖出", handBack(&ItemActions::secondButton, "function", Sell)},
            {third, handBack(&ItemActions::thirdButton)}};
}

std::vector<Node*> ItemInfor::addRowWithFlaunt(ItemPanel* panel, std::vector<ItemOperation> row, Handler<> flaunt) {
    if (showsFlaunt()) row.push_back({"展示", flaunt});
    return panel->addRow(row);
}

// A null button is allowed: the steps are then merely listened for, with the same action.
void ItemInfor::guide(std::initializer_list<int> steps, Node* button, Handler<> action) {
    GuideSteps* guide = GuideSteps::create(this);
    if (button)
        guide->add(steps, button, action);
    else
        guide->listen(steps, action);
}
