#pragma once
#include <string>

#include "UI/common/base/Dialog.h"

// A web page in a rectangle of the screen, drawn over the game by the device. It steps aside while a dialog, but no
// waiting indicator, lies over that rectangle.
class WebViewDlg : public Dialog {
public:
    // In the parent's points.
    static WebViewDlg* create(Node* parent, Rect rect);

    // http and https only.
    void loadUrl(const std::string& address);
    void loadHTMLString(const std::string& html, const std::string& unused = "");
    void setSelfVisible(bool visible);
    void removeWebView();
    void onExit() override;
    // Kept for scripts.
    void onBtnQuitClick() {}
    void update(float) override {}

private:
    WebViewDlg(Node* parent, Rect rect);
    void createWebView(const std::string& content, int mode);
    void watchCover();
    void tellVisibility();

    Rect pixels_;  // y down
    bool wanted_ = true, covered_ = false;
};
