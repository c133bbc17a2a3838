#include "app/stage/WidgetStage.h"
#include "core/CommonUI.h"
#include "core/EventManager.h"
#include "core/Pair.h"

namespace {

// As the love channels of the chat bring it.
void sendLove(int type) {
    Pair message;
    message.set("msg_type", type + 7);
    message.set("love_type", type);
    message.set("name", "云中子");
    message.set("content", "愿得一心人，白首不相离。");
    EventManager::sharedEventManager()->fire(EventType_Chat, message);
}

const StageButton samples[] = {
    {"路上", [](Node*) { CommonUI::sharedCommonUI()->showNewbieStoryDlg(11); }},
    {"玫瑰", [](Node*) { sendLove(1); }},
    {"七夕", [](Node*) { sendLove(2); }},
};

}  // namespace
