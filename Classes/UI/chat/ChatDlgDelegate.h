#pragma once
#include <cstdint>
#include <string>

namespace ChatMarkup {
struct Team;
}

enum class ChatInputState { Collapsed, Opened, KeyboardOverFaces };

// How the pages of the chat report to their dialog. Most calls rebuild the page that makes them.
class ChatDlgDelegate {
public:
    virtual ~ChatDlgDelegate() = default;
    virtual void onBtnFaceCallBack(ChatInputState state) = 0;
    // The keyboard has come up.
    virtual void onBtnInputPageInputFieldCallBack(ChatInputState state) = 0;
    virtual void onBtnSendFindPlayerRequestCallBack(const std::string& name) = 0;
    virtual void onBtnChooseFriendCallBack(std::uint64_t friendId) = 0;
    // The typed line has gone out.
    virtual void onBtnSendMsgClick() = 0;
    virtual void onJoinTeam(const ChatMarkup::Team& team) = 0;
};
