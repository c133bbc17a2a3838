#pragma once
#include <map>
#include <string>

#include "base/RefPtr.h"
#include "input/TouchDelegate.h"

class Panel;
class SpriteButton;

// Whatever shows the badge of a tab.
class IRedPointHandle {
public:
    virtual ~IRedPointHandle() = default;
    virtual void updateState() = 0;
};

// Which tabs the player has looked at, and how many unseen things lie behind the buttons of panels.
class PanelRedPointDB {
public:
    bool search(const std::string& panel, const std::string& dialog, int tab) const;
    void save(const std::string& panel, const std::string& dialog, int tab, bool viewed);
    int searchDialogBtnRedPointCount(const std::string& panel, const std::string& dialog) const;
    void DialogBtnRedPointRetain(const std::string& panel, const std::string& dialog);
    void DialogBtnRedPointRelease(const std::string& panel, const std::string& dialog);

private:
    using Key = std::pair<std::string, std::string>;
    std::map<Key, std::map<int, bool>> tabStates_;
    std::map<Key, int> buttonCounts_;
};

// Stands for a panel's button in the panel's touch list, and notes which panel and button the player used last.
class PanelButtonDecorator : public Ref, public TouchDelegate {
public:
    static PanelButtonDecorator* create(Panel* panel, SpriteButton* button, const std::string& dialogKey);

    bool onTouchBegan(Touch& touch) override;
    void onTouchMoved(Touch& touch) override { pass(&TouchDelegate::onTouchMoved, touch); }
    void onTouchEnded(Touch& touch) override { pass(&TouchDelegate::onTouchEnded, touch); }
    void onTouchCancelled(Touch& touch) override { pass(&TouchDelegate::onTouchCancelled, touch); }

private:
    void pass(void (TouchDelegate::*event)(Touch&), Touch& touch);

    WeakPtr<SpriteButton> button_;
    std::string dialogKey_;
    WeakPtr<Panel> panel_;
};

// The red points of tabs and panel buttons, from one start of the game to the next.
class RedPointManager : public Ref {
public:
    static RedPointManager* getInstance();

    void init();

    // The first one of a tab stays until it dies or clear() comes.
    void registerHandle(int tab, IRedPointHandle* handle);
    // Drops one strip's own, leaving those of its successor.
    void removeHandle(int tab, IRedPointHandle* handle);
    void clear() { handles_.clear(); }
    void notify(int tab);

    // All these belong to the panel and button used last.
    bool searchTabState(int tab) const;
    void saveTabState(int tab, bool viewed);
    // One unseen thing less behind the button, if the tab had news.
    void PanelBtnRedCountRelease(int tab);
    void setRunPanel(const std::string& panel) { runPanel_ = panel; }
    void setRunDialog(const std::string& dialog) { runDialog_ = dialog; }

    int searchPanelBtnRedCount(const std::string& panel, const std::string& dialog) const;
    void PanelBtnRedCountRetain(const std::string& panel, const std::string& dialog);
    // Whether the activities behind the buttons have still to be counted, which the first home scene does.
    bool getIsFirstInitActData() const { return isFirstInitActData_; }
    void setIsFirstInitActData(bool first) { isFirstInitActData_ = first; }

    // What the panel puts into its touch list in place of the button. The panel owns it.
    PanelButtonDecorator* decoratePanelBtn(Panel* panel, SpriteButton* button, const std::string& dialogKey);

private:
    PanelRedPointDB db_;
    std::string runPanel_ = "nil", runDialog_ = "nil";
    bool isFirstInitActData_ = true;
    std::map<int, WeakPtr<IRedPointHandle>> handles_;
};
