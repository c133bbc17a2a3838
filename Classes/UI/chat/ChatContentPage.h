#pragma once
#include <map>
#include <optional>

#include "UI/chat/CustomLabel.h"
#include "UI/common/base/Page.h"
#include "core/EventManager.h"

class ChatDlgDelegate;
class ScrollView;
struct ChatStruct;

// The newest lines of one channel, or of all, with the newest at the bottom. It also shows how a recording goes.
class ChatContentPage : public Page, public CustomLabelDelegate, public EventHandler {
public:
    // Empty until it is refreshed.
    static ChatContentPage* create(Dialog* dialog, std::optional<int> channel, ChatDlgDelegate* delegate) {
        return built(new ChatContentPage(dialog, channel, delegate));
    }

    // Builds only the rows that are new, so a finger on one of the others still presses it.
    // So many points stay free below the newest.
    void refreshPage(float footRoom);

    void onBtnFlauntInforClick(const ChatMarkup::Line& link) override;
    void onBtnJoinCopyTeamClick(const ChatMarkup::Team& team) override;
    void onEventFired(EventType type, IPair* payload) override;

private:
    ChatContentPage(Dialog* dialog, std::optional<int> channel, ChatDlgDelegate* delegate);
    void init() override;
    Node* createRow(const ChatStruct& line);
    void putSender(Node* row, const ChatStruct& line);
    void onBtnPlayerNameClick(ChatStruct sender);

    enum class Indicator { None, Microphone, Cancel };
    void showIndicator(Indicator indicator);
    void showWave();
    void onVoice(const IPair& news);
    void onRecordButton(int state);

    std::optional<int> channel_;
    WeakPtr<ChatDlgDelegate> delegate_;
    ScrollView* view_ = nullptr;
    std::map<int, Node*> rows_;  // by the number of their line
    Node* indicator_ = nullptr;
};
