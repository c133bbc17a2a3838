/*
 * Draws a fighter's attributes in three boxes side by side, with his power and two buttons below.
 * Everything is read and laid out once in init, so changed values appear when the dialog builds
 * the page anew.
 */
#include "UI/fighter/FighterAttributePage.h"

#include <cmath>

#include "base/Log.h"
#include "logic/ChatLink.h"
#include "logic/DataManager.h"
#include "logic/records/Player.h"

namespace {
constexpr unsigned fullRefundVip = 6;

// Cuts the fraction off, since the format alone would round: 99.6 is shown as 99, not 100.
std::string whole(const char* name, double value) {
    return format("%s:%.0f", name, std::trunc(value));
}

// Expects a value that is already in percent: 12.5 becomes 12.5%.
std::string percent(const char* name, float value) {
    return format("%s:%.1f%%", name, value);
}
}  // namespace

void FighterAttributePage::init() {
    ui().drawFrame(this);
    putPicture(this, "common/lines/line1.png", {50, 75});
    // Levels 0 to 5 give 60, and from 6 on it is 100.
    const int refundPercent = model().getUser().vipLevel < fullRefundVip ? 60 : 100;  // when he is dismissed
    initLevelInfo(refundPercent);

    const auto known = model().getFightersAttribute().find(fighter_.id);
    // A fighter without an entry gets a default record, so that the end of the map is never read.
    const AttributeInfo a = known == model().getFightersAttribute().end() ? AttributeInfo() : known->second;
    addBox(12, "fighter/title_basic_attri.png",
           {whole("生命", a.hp), whole("力量", a.strength), whole("耐力", a.vitality), whole("敏捷", a.agility),
            whole("智力", a.intelligence), whole("意志", a.will), whole("身法", a.bodyMove)});
    // The critical damage is a ratio, unlike its neighbours, hence the factor: 1.5 is shown as
    // 150.0%. The aura joins its present and greatest value in one line, such as 57/100.
    addBox(142, "fighter/title_attack_attri.png",
           {whole("物攻", a.atk), whole("法攻", a.magatk), percent("暴击", a.critical),
            percent("暴伤", a.criticalDamage * 100), percent("破击", a.pierce), percent("命中", a.hit),
            percent("反击", a.counter), whole("灵气", a.aura) + format("/%.0f", std::trunc(a.maxAura))});
    addBox(272, "fighter/title_survive_attri.png",
           {whole("物防", a.def), whole("法防", a.magdef), percent("法抗", a.magicResist), percent("躲避", a.evade),
            percent("坚韧", a.tough)});

    putPicture(this, "fighter/icon_power.png", {8, 8});
    putLine(format("战斗力 %d", fighter_.power), at(45, 20), 14);
    putButton(this, "展示", {this, &FighterAttributePage::showInChat}, {70, 6});
    // The pills take the place of this page, so the button calls the dialog, which makes the
    // exchange.
    putButton(this, "丹 药", {delegate_, &FighterAttributePageDelegate::onFighterAttributePageShowPills}, {88, 6});
}

void FighterAttributePage::showInChat() {
    ChatLink::showFighter(fighter_.id);
    notice("散仙信息已经发送至聊天栏");
}

void FighterAttributePage::addBox(float x, const char* title, const std::vector<std::string>& lines) {
    ui().drawFrameInRect(this, ui().getSize(x, 36, 112, 168));
    // The box is 112 wide, so 56 is its middle. The three boxes start 130 apart, which leaves a
    // gap of 18.
    const float middle = at(x + 56, 0).x, left = at(x + 20, 0).x;
    putPicture(this, title, {middle, 66});
    putPicture(this, "common/lines/line0.png", {middle, 62});
    // Rows go down by 5.5 from 56. The eighth and last of the attack box stands at 17.5; longer
    // lists come closer to the power and the buttons.
    for (std::size_t i = 0; i < lines.size(); ++i) putLine(lines[i], {left, 56 - 5.5f * float(i)});
}
