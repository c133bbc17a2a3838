#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "UI/chat/ChatDlgDelegate.h"
#include "UI/common/base/Dialog.h"
#include "core/EventManager.h"
#include "logic/records/Chat.h"

class ChatAlonePage;
class ChatContentPage;
class ChatInputPage;
class ChatTeamJoin;
class SpriteButton;

// The chat, along the left edge of the window: six tabs, the lines of the chosen one, and the bar to type in.
// Its pages come and go; what has to outlast them is kept here.
class ChatDlg : public Dialog, public EventHandler, public ChatDlgDelegate {
public:
    static ChatDlg* create(Node* parent) { return built(new ChatDlg(parent)); }
    // The name as players see it.
    static ChatDlg* createWithWhisper(Node* parent, const std::string& name);

    static std::string getSenderNameByType(int channel);
    static void sendFelativeListReq(int kind, int start, int count);

    void onEventFired(EventType type, IPair* payload) override;
    void onBtnFaceCallBack(ChatInputState state) override;
    void onBtnInputPageInputFieldCallBack(ChatInputState state) override;
    void onBtnSendFindPlayerRequestCallBack(const std::string& name) override;
    void onBtnChooseFriendCallBack(std::uint64_t friendId) override;
    void onBtnSendMsgClick() override;
    void onJoinTeam(const ChatMarkup::Team& team) override;

private:
    explicit ChatDlg(Node* parent) : Dialog(parent, Level::chat) {}
    void init() override;
    void showTab(int tab);
    void refreshContent();
    void refreshInput(int tab);
    void showInput(const std::string& text, const ChatAloneFriend& partner);
    void showPartnerPage(bool shown);
    void inputPageMove(ChatInputState state);

    void onBtnTabClick(int tab);
    void onBtnCloseClick();
    void checkPageDirty();
    void onUserFound(const IPair& found);
    void endWhisper();
    void showShownOff(int type);

    std::vector<SpriteButton*> tabs_;
    ChatContentPage* content_ = nullptr;
    ChatInputPage* input_ = nullptr;
    ChatAlonePage* partnerPage_ = nullptr;
    ChatTeamJoin* join_ = nullptr;
    // The input has the receiver of its own tab: a whisper can begin while another one is shown.
    int shownTab_ = 0, inputTab_ = 0;
    ChatAloneFriend partner_;
    // Until he chooses another tab or partner, whoever is found becomes the partner.
    bool seeksPartner_ = false;
    bool keyboardEverCame_ = false;  // from then on the faces open in its place
    bool dirty_ = false;
};
