#pragma once
#include <list>
#include <string>

#include "UI/common/base/Dialog.h"

struct ExProp;

// The source's extra attributes as they are, beside the target's as they would be.
class UpgradeInheritPreviewDialog : public Dialog {
public:
    static UpgradeInheritPreviewDialog* create(Node* parent, const std::list<ExProp>& source,
                                               const std::list<ExProp>& target);

private:
    explicit UpgradeInheritPreviewDialog(Node* parent) : Dialog(parent, Level::message) {}
    void drawEqInfoLayer(const std::list<ExProp>& attributes, const std::string& title, float x);
};
