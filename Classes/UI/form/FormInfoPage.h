#pragma once
#include <cstdint>
#include <string>

#include "UI/common/base/Page.h"

struct FormInfo;
struct ItemPropInfo;

class FormInfoPageDelegate {
public:
    virtual ~FormInfoPageDelegate() = default;
    virtual void onFormInfoPageLevelup() = 0;
};

// What a formation's level-up takes, or, when it has none, what each of its positions gives.
class FormInfoPage : public Page {
public:
    static FormInfoPage* create(Dialog* dialog, FormInfoPageDelegate* delegate, std::uint16_t formationId) {
        return built(new FormInfoPage(dialog, delegate, formationId));
    }
    void init() override;

    // "物攻+10%, 暴击伤害+50"
    static std::string bonusText(const ItemPropInfo& bonus);

private:
    FormInfoPage(Dialog* dialog, FormInfoPageDelegate* delegate, std::uint16_t formationId)
        : Page(dialog, /*z*/ 20), delegate_(delegate), formationId_(formationId) {}
    void addMaterials(const FormInfo& info);
    void addBonuses(const FormInfo& info);
    void onBtnLevelupClick();

    WeakPtr<FormInfoPageDelegate> delegate_;
    std::uint16_t formationId_;
};
