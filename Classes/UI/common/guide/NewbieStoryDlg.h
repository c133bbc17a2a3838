#pragma once
#include <map>
#include <string>

#include "UI/common/base/Dialog.h"
#include "config/StoryConfig.h"

class Label;
class Sprite;
class StrokeLabel;

// A story told over a picture, line by line and letter by letter. A tap completes the line or goes to the next.
class NewbieStoryDlg : public Dialog {
public:
    static NewbieStoryDlg* create(Node* parent, int storyId) { return built(new NewbieStoryDlg(parent, storyId)); }
    void init() override;
    void update(float dt) override;
    void onEndded();

    bool onTouchBegan(Touch&) override { return true; }
    void onTouchMoved(Touch&) override {}
    void onTouchEnded(Touch& touch) override;
    void onTouchCancelled(Touch&) override {}

private:
    NewbieStoryDlg(Node* parent, int storyId) : Dialog(parent, Level::overlay, /*sound*/ false), storyId_(storyId) {}
    void setName();
    void updateText();
    void onTextClick();

    std::map<int, StoryInfo> lines_;
    int storyId_, line_ = 1;
    std::string shown_;
    float elapsed_ = 0;
    bool finished_ = false;
    Label* content_ = nullptr;
    StrokeLabel* name_ = nullptr;
    Sprite *clickHint_ = nullptr, *picture_ = nullptr, *textPanel_ = nullptr;
};
