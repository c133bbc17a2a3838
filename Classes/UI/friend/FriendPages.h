#pragma once
#include <string>

#include "UI/common/base/Page.h"
#include "UI/common/widgets/SpriteButton.h"
#include "core/EventManager.h"

class EditBox2;
struct CTRelationInfo;

// A box over the friends dialog. The page covers the whole dialog, so that nothing else can be pressed meanwhile.
class FriendPage : public Page {
protected:
    // In design units.
    FriendPage(Dialog* dialog, Size size, const std::string& title, float titleSize = 14);

    SpriteButton* button(const std::string& text, Press press, Point place);
    EditBox2* editBox(Size size, int maxLength, Point place);

    Node* box_;
};

// One person, and what can be done about him on that tab of the dialog.
class FriendInfoPage : public FriendPage {
public:
    static FriendInfoPage* create(Dialog* dialog, const CTRelationInfo& person, int tab);

private:
    using FriendPage::FriendPage;
    void onBlockClick();
    void onWisperClick();
    void onRemoveFriendClick();

    std::string name_;
    int tab_ = 0;
};

class AddFriendPage : public FriendPage {
public:
    static AddFriendPage* create(Dialog* dialog);

private:
    using FriendPage::FriendPage;
    void onAddClick();

    EditBox2* name_ = nullptr;
};

class FriendChangeSigPage : public FriendPage, public EventHandler {
public:
    static FriendChangeSigPage* create(Dialog* dialog);
    void onEventFired(EventType type, IPair* payload) override;

private:
    using FriendPage::FriendPage;
    void onOkClick();

    EditBox2* signature_ = nullptr;
};
