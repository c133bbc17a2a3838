/*
 * Edits the player's own formation on top of the shared editor and adds a page about the formation
 * shown. The saved placing comes from the model, and save sends the placing on the screen. Events
 * then decide when the model's version is loaded again.
 */
#include "UI/form/FormDlg.h"

#include "UI/common/kit/ScreenKit.h"
#include "UI/form/FormRequests.h"
#include "config/ConfigManager.h"
#include "config/FormConfig.h"
#include "core/CommonUI.h"
#include "logic/Bag.h"
#include "logic/DataManager.h"
#include "logic/records/Form.h"

constexpr int storyAfterFirstFormation = 2;

FormDlg::FormDlg(Node* parent, bool tutorial)
    : FormEditor(
          parent, Level::feature.priority,
          {.keeps = FormRules::Keeps::Character, .refusal = "主角不能下阵", .firstRow = 91.5f, .rowStep = 11.5f}),
      tutorial_(tutorial) {
    slidesIn = true;
    for (EventType type : {EventType_RankSetting, EventType_RankResult}) registerEvent(type);
}

void FormDlg::init() {
    build(/*closesByTouchOut*/ !tutorial_, {this, &FormDlg::onBtnCloseClick});
}

void FormDlg::refresh() {
    FormEditor::refresh();
    // The page is made for one formation, so it is replaced on each refresh, after the editor's
    // own.
    removeChild(infoPage_);
    infoPage_ = FormInfoPage::create(this, this, shown_.formation);
}

FormEditor::Placing FormDlg::saved() const {
    return {model().getForm().id, model().getForm().data};
}

void FormDlg::save() {
    form::requestSave(shown_.formation, shown_.lineUp);
}

void FormDlg::onFormInfoPageLevelup() {
    const FormInfo info = tables().getFormConfig()->getFormInfo(shown_.formation);
    // Either item id being below 1 means that there is nothing left to pay for.
    if (info.item1 < 1 || info.item2 < 1) return;  // at its highest level
    // One of each material is enough to send the request.
    if (!Bag::count(info.item1) || !Bag::count(info.item2)) return notice("升级材料不足");
    form::requestLevelUp(shown_.formation);
}

void FormDlg::onEventFired(EventType type, IPair* payload) {
    // A refused change is taken back.
    if (type == EventType_RankSetting || payload->getInt("result")) reload();
}

void FormDlg::onBtnCloseClick() {
    close();
    if (tutorial_) CommonUI::sharedCommonUI()->showNewbieStoryDlg(storyAfterFirstFormation);
}
