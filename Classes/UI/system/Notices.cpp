/*
 * Builds the dialogs for a failed start, a lost connection, an outdated client and missing
 * resources. Each create makes its object and passes it to build with a size, texts and buttons;
 * build draws the frame, docks everything and returns the same object. No frame has a close
 * button, so the way on leads through the buttons given. These start the game again, open the
 * download address, start the resource download, go home or just close.
 */
#include "UI/system/Notices.h"

#include "UI/common/kit/DialogFrame.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/common/widgets/TextButton.h"
#include "base/Log.h"
#include "core/Account.h"
#include "core/CommonUI.h"
#include "core/DownloadLogic.h"
#include "core/Lang.h"
#include "core/Network.h"
#include "core/Openers.h"
#include "logic/GameLogic.h"
#include "platform/Client.h"

namespace {

// Static objects, which tie the create functions to their openers as the program loads.
const Opens<&FatalDlg::create> fatalDlg(openers::fatalDlg);
const Opens<&DisconnectDlg::create> disconnectDlg(openers::disconnectDlg);
const Opens<&ResourceDlg::create> resourceDlg(openers::resourceDlg);

// One text of a notice: box limits the label, and top is its distance from the upper edge.
struct Line {
    std::string text;
    Size box;
    float top;
    int lines = 1;
    Align align = Align::Centre;
    float fontSize = 12;
    Colour colour = UIAdapter::light;
};
// With the corner docks x counts from that corner, so 50 at the left and 50 at the right make a
// mirrored pair.
struct Button {
    const char* text;
    Press press;
    DockType dock = DockType_Bottom;
    float x = 0, y = 12;
};

// A text with one or two buttons below it. Sizes in design units.
template <class T>
T* build(T* notice, Size size, const std::vector<Line>& lines, const std::vector<Button>& buttons) {
    DialogFrame::small(notice, {.size = size, .closeButton = false});
    for (const Line& line : lines) {
        Label* label = ui().createTextLabel_Lang(line.text, line.box.width, line.box.height, line.fontSize, line.align,
                                                 /*unused*/ false, line.lines);
        label->setColour(line.colour);
        notice->addChild(label, 2);
        ui().dock(label, 0, line.top, DockType_Top);
    }
    for (const Button& button : buttons) {
        TextButton* made = ui().createCommonButton(button.text, button.press);
        notice->addChild(made, 2);
        ui().dock(made, button.x, button.y, button.dock);
        notice->addToTouchList(made);
    }
    return notice;
}

Line title() {
    return {.text = "提示", .box = {140, 14}, .top = 6, .fontSize = 14};
}
// The format takes the size of the download.
Line message(const char* text, int bytes) {
    // The text must hold exactly one floating-point field, as one number is passed. Dividing as a
    // double keeps the fraction: 55050240 bytes are shown as 52.5.
    return {.text = format(text, bytes / 1048576.0), .box = {240, 60}, .top = 30, .lines = 3, .align = Align::Left};
}

void restart() {
    GameLogic::sharedGameLogic()->start();
}

void openDownloadPage() {
    Client::jumpURL(account().updateInfo.download);
}

}  // namespace

FatalDlg* FatalDlg::create(Node* parent, int code, const std::string& text) {
    // A text that was given wins over the code, which shows only when the text is empty.
    const std::string reason = text.empty() ? format("游戏启动失败, 错误代码: %d", code) : text;
    return build(autoreleased(new FatalDlg(parent, Level::failure, /*sound*/ false)), {240, 80},
                 {{.text = reason, .box = {216, 36}, .top = 10, .lines = 2}},
                 {{.text = "重新开始", .press = restart, .y = 10}});
}

DisconnectDlg* DisconnectDlg::create(Node* parent, int reason) {
    auto* dialog = autoreleased(new DisconnectDlg(parent, Level::failure, /*sound*/ false));
    dialog->registerEvent(EventType_QueryUIObject);
    // Labels convert characters, but 服务器 is another word in Taiwan.
    const char* text =
        reason == Network::Lost ? "网络连接出现异常，与服务器断开连接" : "您的网络状况不佳，与服务器断开连接";
    return build(dialog, {240, 70},
                 {{.text = Lang::sharedLang()->convertTaiwanWord(text), .box = {240, 12}, .top = 10}},
                 {{.text = "确定", .press = restart, .y = 10}});
}

void DisconnectDlg::onEventFired(EventType, IPair* payload) {
    // The event asks for an object by name; this dialog answers by setting a flag in GameLogic and
    // ignores queries for other names.
    if (payload->getString("object") == "DisconnectDlg")
        GameLogic::sharedGameLogic()->setTempQueryBoolData("DisconnectDlg", true);
}

ClientExpiredDlg* ClientExpiredDlg::create(Node* parent) {
    // There is no button to put this off: the one given opens the download address and leaves the
    // notice standing.
    return build(autoreleased(new ClientExpiredDlg(parent, Level::feature)), {280, 120},
                 {title(), message("很抱歉，您的客户端版本较旧，需要下载新的游戏安装包。新版客户端约为%0.1fM，"
                                   "建议您使用wifi网络下载",
                                   account().updateInfo.download_size)},
                 {{.text = "立即下载", .press = openDownloadPage}});
}

ClientUpdateDlg* ClientUpdateDlg::create(Node* parent) {
    auto* dialog = autoreleased(new ClientUpdateDlg(parent, Level::feature));
    // This update is voluntary, so the notice closes before the address opens and the player can
    // go on with the old client.
    auto download = [dialog] {
        dialog->close();
        openDownloadPage();
    };
    return build(dialog, {280, 120},
                 {title(), message("现在有新的版本可以更新，更新后将能够得到更好的游戏体验。更新包大约为%0.1fM，"
                                   "建议您使用wifi环境下载更新。",
                                   account().updateInfo.download_size)},
                 {{.text = "立即下载", .press = {dialog, download}, .dock = DockType_CornerBL, .x = 50},
                  {.text = "暂不下载", .press = {dialog, &Dialog::close}, .dock = DockType_CornerBR, .x = 50}});
}

ResourceDlg* ResourceDlg::create(Node* parent, int mode, bool enterHomeOnPostpone) {
    // Only RestIsMissing lets the player go on without the download; every other mode gets the
    // stricter text and no red warning.
    const bool optional = mode == CommonUI::RestIsMissing;
    auto* dialog = autoreleased(new ResourceDlg(parent, Level::feature));
    std::vector<Line> lines{
        title(),
        message(optional
                    ? "您现在可以更新完整的游戏资源，以便开启游戏的全部功能。资源包约为%0.1fM，建议您使用wifi网络更新"
                    : "很抱歉，您的游戏资源不完整，必须进行更新才能进行游戏。资源包约为%0.1fM，建议您使用wifi网络更新",
                DownloadLogic::sharedDownloadLogic()->getMaxLength())};
    const Line warning{.text = "（您可以继续进行游戏，但部分地图与功能可能无法使用）",
                       .box = {240, 40},
                       .top = 80,
                       .lines = 2,
                       .align = Align::Left,
                       .colour = Colour::red};
    if (optional) lines.push_back(warning);
    // Putting off has three outcomes. A required update starts the game again; an optional one
    // goes home if the caller asked for that, and otherwise the notice just closes. With
    // AllAreNeeded, for example, optional is false, so the second button restarts whatever
    // enterHomeOnPostpone says.
    auto postpone = [dialog, optional, enterHomeOnPostpone] {
        dialog->close();
        if (!optional)
            restart();
        else if (enterHomeOnPostpone)
            CommonUI::sharedCommonUI()->enterScene(SceneType_Home);
    };
    // The first button starts the download and does not close the notice itself.
    return build(dialog, {280, 160}, lines,
                 {{.text = "立刻更新",
                   .press = [] { GameLogic::sharedGameLogic()->startDownload(); },
                   .dock = DockType_CornerBL,
                   .x = 50},
                  {.text = mode == CommonUI::AllAreNeeded ? "暂不更新" : "稍后更新",
                   .press = {dialog, postpone},
                   .dock = DockType_CornerBR,
                   .x = 50}});
}
