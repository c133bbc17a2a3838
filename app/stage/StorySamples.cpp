#include "app/stage/WidgetStage.h"
#include "core/CommonUI.h"
#include "core/EventManager.h"
#include "core/Pair.h"
#include "logic/rules/ChatRules.h"

namespace {

// As the love channels of the chat bring it.
void sendLove(int channel) {
    Pair message;
    message.set("msg_type", channel);
    message.set("love_type", channel == ChatChannel::Roses ? 1 : 2);
    message.set("name", "云中子");
    message.set("content", "愿得一心人，白首不相离。");
    EventManager::sharedEventManager()->fire(EventType_Chat, message);
}

// They register themselves with the widget stage.
const StageButton samples[] = {
    {"路上", [](Node*) { CommonUI::sharedCommonUI()->showNewbieStoryDlg(11); }},
    {"玫瑰", [](Node*) { sendLove(ChatChannel::Roses); }},
    {"七夕", [](Node*) { sendLove(ChatChannel::Qixi); }},
};

}  // namespace
