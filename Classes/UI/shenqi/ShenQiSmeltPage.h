#pragma once
#include "UI/shenqi/ShenQiBasePage.h"

// Feeds fragments into the artefact, which raises its smelt level.
class ShenQiSmeltPage : public ShenQiBasePage {
public:
    explicit ShenQiSmeltPage(Dialog* dialog)
        : ShenQiBasePage(dialog), list_(addList(/*bottom*/ 0, /*heightShare*/ 0.8f)) {}

private:
    void displaySelectItem() override;
    void drawFragments(Node* row, const Bag::Cell& fragments);
    void onSmeltClick(const Bag::Cell& fragments);
    void onResult(const std::string& type, int result) override;

    RowList* list_;
};
