#pragma once
#include <string>
#include <vector>

#include "UI/common/base/Page.h"
#include "UI/common/kit/DropDownBox.h"

class ComposeDlg;
class RowList;

struct ComposeChoice {
    int type = 0;
    int result = 0;   // an item, or 0
    int binding = 0;  // a GemBinding of ComposeRules for gems, a Binding for the rest
    int count = 1;
};

// What the two compose pages share: on the left the type and the results to choose from, on the lower right the binding
// rule, the count and the button.
class ComposePage : public Page {
public:
    float getListPlace() const;
    void setListPlace(float place);

protected:
    // At their own size the materials' frames would touch each other and the tabs.
    static constexpr float materialScale = 0.75f;

    struct Row {
        int itemId;
        int pictureOf;
        int number = -1;  // shown from 0 on
    };

    ComposePage(ComposeDlg* dialog, const ComposeChoice& choice);
    void addTypes(const DropDownBox::Entries& types, Colour titleColour, bool canChoose = true);
    void addResults(const std::vector<Row>& rows);
    // The rules from the top of their box to its bottom.
    void addBottom(const DropDownBox::Entries& bindings);

    virtual void onBtnCut();
    virtual void onBtnAdd() = 0;
    virtual void onBtnMax() = 0;
    virtual void onBtnComfirm() = 0;

    ComposeDlg* const dialog_;
    const ComposeChoice choice_;

private:
    RowList* list_ = nullptr;
};
