#pragma once
#include <optional>
#include <vector>

#include "UI/common/base/Dialog.h"
#include "UI/form/FormDragPlayer.h"
#include "UI/form/FormListPage.h"
#include "base/Handler.h"
#include "logic/rules/FormRules.h"

class Label;
class TextButton;

// The grid on which fighters are placed by hand, with the formations or the other fighters on its left. The ordinary
// battles and the expedition each have their own line-up and rules for it.
class FormEditor : public Dialog, public FormListPageDelegate, public FormDragPlayerDelegate {
public:
    void onFormListPageFormChanged(std::uint16_t formationId) override;
    bool onFormDragPlayerBegan(std::uint16_t fighterId) override;
    void onFormDragPlayerEndded(std::uint16_t fighterId) override;

protected:
    struct Rules {
        FormRules::Keeps keeps;  // whom the line-up cannot lose
        const char* refusal;
        // Of the fighter list, in percents.
        float firstRow, rowStep;
    };
    struct Placing {
        std::uint16_t formation = 0;
        FormRules::LineUp lineUp;
    };

    FormEditor(Node* parent, int priority, const Rules& rules)
        : Dialog(parent, Level{.z = Level::feature.z, .priority = priority}), rules_(rules) {}
    void build(bool closesByTouchOut, Handler<Node*> close = {});
    // Back to what the server has kept.
    void reload();
    virtual void refresh();

    // What the server has kept.
    virtual Placing saved() const = 0;
    virtual void save() = 0;
    virtual void sortFighters(std::vector<std::uint16_t>&) const {}
    virtual bool canLeaveList(std::uint16_t /*fighterId*/) const { return true; }
    // Marks around a listed head come and go with it.
    virtual void markHead(Node* /*head*/, std::uint16_t /*fighterId*/) {}

    Placing shown_;

private:
    void initTempForm(std::uint16_t formationId);
    void initPlayer();
    void refreshTypeBk();
    void refreshPlayer();
    void refreshForm();
    Node* addHead(std::uint16_t fighterId, int slot);
    int targetAt(Point centre) const;
    void onBtnSwitchClick();
    void turnPage(int by);

    const Rules rules_;
    bool listMode_ = false;
    int page_ = 1, pageCount_ = 1;
    std::optional<std::uint16_t> dragged_;

    std::map<std::uint16_t, FormDragPlayer*> figures_;
    // Of the listed fighters on this page.
    std::map<std::uint16_t, Node*> heads_;
    Node *background_ = nullptr, *typePicture_ = nullptr, *namePicture_ = nullptr;
    Node *fighterList_ = nullptr, *pager_ = nullptr;
    Label* pageLabel_ = nullptr;
    TextButton* modeButton_ = nullptr;
    FormListPage* formList_ = nullptr;
};
