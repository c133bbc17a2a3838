#pragma once
#include <cstdint>

#include "UI/common/base/Page.h"

class RowList;

class FormListPageDelegate {
public:
    virtual ~FormListPageDelegate() = default;
    virtual void onFormListPageFormChanged(std::uint16_t formationId) = 0;
};

// The formations that the player owns, and behind them those still locked.
class FormListPage : public Page {
public:
    static FormListPage* create(Dialog* dialog, FormListPageDelegate* delegate, std::uint16_t selectedId);
    void init() override;

    // Shows the model anew, where the list stands. With 0 the first formation owned is the selected one.
    void refreshForm(std::uint16_t selectedId);

private:
    FormListPage(Dialog* dialog, FormListPageDelegate* delegate) : Page(dialog, /*z*/ 70), delegate_(delegate) {}
    void addOwned(Node* slot, std::uint16_t id);
    void onBtnFormClick(std::uint16_t id);

    WeakPtr<FormListPageDelegate> delegate_;
    RowList* list_ = nullptr;
    std::uint16_t selectedId_ = 0;
};
