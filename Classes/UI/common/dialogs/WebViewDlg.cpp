/*
 * Keeps a web view of the device in step with a dialog that holds its place in the scene. Loading
 * creates the view through Java and starts watchCover, which looks each frame whether another
 * dialog lies over it. wanted_ is the caller's wish and covered_ what watchCover found; the page
 * shows only when it is wanted and not covered. Leaving the scene removes the view.
 */
#include "UI/common/dialogs/WebViewDlg.h"

#include <strings.h>

#include "UI/common/dialogs/PendingDlg.h"
#include "UI/common/kit/ScreenKit.h"
#include "base/Log.h"
#include "core/CoreSlots.h"
#include "java/JavaBridge.h"
#include "scene/Stage.h"

enum ContentMode { HtmlText = 1, Address = 2 };

static void tellDevice(const char* method, const char* signature = "()V", const javaBridge::Arguments& arguments = {}) {
    javaBridge::callStatic(slots::getAndroidUserInterface(), method, signature, arguments);
}

// The device has one view. It shows what was loaded last.
static WeakPtr<WebViewDlg> shown;

static bool isIndicator(const Dialog* dialog) {
    return dynamic_cast<const PendingDlg*>(dialog) || dynamic_cast<const TimeoutPendingDlg*>(dialog);
}

// Climbs from the view to the root and looks at the children of each parent on the way, since a
// cover may be added at any of these levels. A dialog counts only if it is visible, drawn above
// the branch that holds the view, and its box meets the view's box.
static bool liesUnderDialog(const Node* view) {
    for (const Node* node = view; node->getParent(); node = node->getParent())
        for (const RefPtr<Node>& sibling : node->getParent()->getChildren())
            if (auto* cover = dynamic_cast<const Dialog*>(sibling.get());
                cover && !isIndicator(cover) && cover->isVisible() && cover->isDrawnAbove(node) &&
                cover->getWorldBox().intersects(view->getWorldBox()))
                return true;
    return false;
}

WebViewDlg* WebViewDlg::create(Node* parent, Rect rect) {
    return autoreleased(new WebViewDlg(parent, rect));
}

WebViewDlg::WebViewDlg(Node* parent, Rect rect) : Dialog(parent, Level{.z = 100, .priority = -130}) {
    setPosition(rect.origin());
    setContentSize(rect.size());

    const Stage& stage = Stage::get();
    Point corner = parent ? parent->convertToWorld(rect.origin()) : rect.origin();
    // The device counts y downwards from the top, so the corner handed over is the upper left one.
    // A rectangle with y 39 and height 128 has it at 167 in the parent's points.
    pixels_ = {stage.toFrame(corner + Point(0, rect.height)), rect.size() * stage.getViewScale()};

    Label* label = ui().createTextLabel("页面加载中...", 128, 16, 16);
    label->setColour(UIAdapter::light);
    put(this, label, {50, 50}, 1);
}

void WebViewDlg::loadUrl(const std::string& address) {
    // Addresses come from notices and web replies; the device's own files are not for them.
    for (std::string scheme : {"http://", "https://"})
        if (strncasecmp(address.c_str(), scheme.c_str(), scheme.size()) == 0) return createWebView(address, Address);
    // Only the length is logged, not the address. No view is created, so the loading label stays.
    logLine("Only web pages are shown; refused an address of %d characters.", int(address.size()));
}

void WebViewDlg::loadHTMLString(const std::string& html, const std::string&) {
    createWebView(html, HtmlText);
}

void WebViewDlg::createWebView(const std::string& content, int mode) {
    // The signature stands for a string, an int and four floats, and has to match the arguments in
    // number and order.
    tellDevice("CreateWebView", "(Ljava/lang/String;IFFFF)V",
               {content, mode, pixels_.width, pixels_.height, pixels_.x, pixels_.y});
    // From here on an earlier WebViewDlg no longer passes the test in watchCover and stops giving
    // orders to the view.
    shown = this;
    wanted_ = true;
    // Starts as uncovered even if a dialog lies there already; the next watchCover finds the
    // difference and hides the page.
    covered_ = false;
    schedule("cover", 0, [this](float) { watchCover(); });
}

// An arrival or a lost connection opens its dialog without asking. The page would hide its buttons.
void WebViewDlg::watchCover() {
    // The device is called only when the state changes, not every frame. covered_ is kept up to
    // date also while the page is not wanted, so a later setSelfVisible(true) does not bring it up
    // over a dialog.
    if (shown.get() != this || covered_ == liesUnderDialog(this)) return;
    covered_ = !covered_;
    if (wanted_) tellVisibility();
}

void WebViewDlg::tellVisibility() {
    tellDevice(wanted_ && !covered_ ? "ShowWebView" : "HiddenWebView");
}

void WebViewDlg::setSelfVisible(bool visible) {
    wanted_ = visible;
    tellVisibility();
}

void WebViewDlg::removeWebView() {
    // Cleared so that watchCover, which stays scheduled, sends nothing more to a view that is
    // gone.
    shown = nullptr;
    tellDevice("RemoveWebView");
}

void WebViewDlg::onExit() {
    // The view belongs to the device and not to the scene, so it would stay on the screen after
    // this node has left.
    removeWebView();
    Dialog::onExit();
}
