#pragma once
#include <initializer_list>
#include <string>
#include <vector>

#include "UI/common/base/Dialog.h"
#include "core/Callback.h"
#include "core/EventManager.h"

class ItemPanel;
struct ItemOperation;

// What the buttons of an information window call; each window says which gets what. The windows send nothing
// themselves. A button without an action only closes its window.
struct ItemActions {
    Callback firstButton = {}, secondButton = {}, thirdButton = {};
    // "展示", with {"itemId"}.
    Callback flaunt = {};
    // To wear or take off.
    Handler<> main = {};
    // The close button; the other buttons do not call it.
    Handler<> close = {};
    bool showsFlaunt = false;
};

// The base of the information windows. They stand in the middle of their parent, are built once and never redraw.
// Their creators give null without a parent.
class ItemInfor : public Dialog, public EventHandler {
public:
    // The "function" that first, second and third get from the buttons of the bag.
    enum Function { IntoCauldron = 1, Sell, Use, Decompose };
    enum Place { BelowChat, AboveChat };

    ItemInfor(Node* parent, Place place, const ItemActions& actions);

    // From now on the buttons only close the window.
    void clearTarget() { actions_ = {}; }

    void onEventFired(EventType type, IPair* payload) override;

protected:
    template <class Window, class... Parameters, class... Arguments>
    static Window* make(Node* parent, Place place, const ItemActions& actions, void (Window::*build)(Parameters...),
                        const Arguments&... arguments) {
        if (!parent) return nullptr;
        auto* window = autoreleased(new Window(parent, place, actions));
        (window->*build)(arguments...);
        return window;
    }

    // The window's panel, with a column of special buffs to its left if there are any.
    ItemPanel* addPanel(const std::vector<int>& buffs = {});
    // Two of them, side by side.
    std::pair<ItemPanel*, ItemPanel*> addPanels();
    // The window does not count when somebody asks whether an information window is open.
    void hideFromHasUIObject() { unregisterAllEvents(); }

    // What buttons do: call an action, then close the window. Without a key the action gets no value.
    Handler<> handBack(Callback ItemActions::*action, const std::string& key = "", int value = 0);
    Handler<> handBack(Handler<> ItemActions::*action);
    Handler<> flaunt(const std::string& key, int id, const std::string& sentNotice);
    Handler<> flauntItem(int id);

    bool showsFlaunt() const { return actions_.showsFlaunt; }
    // "入鼎", "卖出" and a third one, which hands back no value.
    std::vector<ItemOperation> bagRow(const std::string& third);
    // Adds "展示" if the opener asks for it.
    std::vector<Node*> addRowWithFlaunt(ItemPanel* panel, std::vector<ItemOperation> row, Handler<> flaunt);
    // The tutorial's steps act whether or not this layout has the button at which they point.
    void guide(std::initializer_list<int> steps, Node* button, Handler<> action);

private:
    void setPanelCount(int count);
    void addBuffColumn(const std::vector<int>& buffs);
    Handler<> closingAfter(std::function<void()> act);

    ItemActions actions_;
};
