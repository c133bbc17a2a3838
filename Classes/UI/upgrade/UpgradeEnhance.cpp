/*
 * Lets the player raise a piece with one of two materials, by single presses or in an automatic
 * run, and shows how the attempts ended. init builds the page once from item_ and piece_; the
 * presses check piece and material before anything is sent. The choice of material is static and
 * what was last asked is kept outside the class, since the page that gets the answer need not be
 * the one that sent the request. onRepRecv compares that record with piece_, which must hold the
 * new level by then.
 */
#include "UI/upgrade/UpgradeEnhance.h"

#include <algorithm>

#include "UI/common/kit/GuideSteps.h"
#include "UI/common/kit/PlayFrames.h"
#include "UI/shop/ShopBuyTipDlg.h"
#include "base/Log.h"
#include "config/ConfigManager.h"
#include "config/ItemPropConfig.h"
#include "config/SkillConfig.h"
#include "core/CommonUI.h"
#include "logic/DataManager.h"
#include "logic/records/ItemKinds.h"
#include "logic/records/Player.h"
#include "logic/rules/EnhanceRules.h"

namespace {

// From this level on a failure costs a level.
constexpr int riskyLevel = 4;

struct MaterialLook {
    const char* name;
    Colour colour;
};
// Read with at(), so each id that EnhanceRules::materials can give for a piece on this page needs
// an entry here; a missing one throws std::out_of_range while the page is being built.
const std::map<int, MaterialLook> materialLooks{{502, {"太乙真金", palette::green}},
                                                {503, {"太乙精金", palette::purple}},
                                                {514, {"五行真金", palette::purple}},
                                                {515, {"五行精金", palette::yellow}}};

// For the page that will show the result.
struct {
    // Taken and reset by the next answer, whatever its result, so that a later single attempt is
    // not reported as an automatic run.
    bool isAuto = false;
    int levelBefore = 0;
} lastRequest;
// Lives as long as the program, so the warning comes once per run of the game and not once per
// page or piece.
bool downgradeTipShown = false;

// Markers count from 0, in design units before scaling: marker 0 stands at x 43, marker 3 at 43 +
// 16 * 3 = 91. The result is relative to the page.
Point markerPlace(int marker) {
    return {ui().getSize(43 + 16 * float(marker)), ui().getSize(66)};
}

}  // namespace

// --- Layout

void UpgradeEnhance::init() {
    // Leaves the page empty and both frames_ null. That is harmless to onBtnMaterialChoose, which
    // is reached only from here and from controls made further down.
    if (isGone()) return;
    putPiece(this, {25, 86}, "common/item_bk5.png");
    putText(this, item_.name, {41.7f, 85.5f},
            {.size = 15, .colour = ui().getColorByItemColorType(item_.color), .align = Align::Left});
    putPicture(this, "common/lines/line0.png", {50, 77})->setScaleX(1.5f);
    ui().drawFrameInRect(this, ui().getSize(20, 83, 200, 136));
    createMixUI(true, {50, 63});
    SpriteButton* second = createMixUI(false, {50, 41});
    // Has to follow both createMixUI calls, which fill frames_. It applies the remembered choice,
    // so just one of the two frames is visible from the start.
    onBtnMaterialChoose(highlightOne);
    addMarkers();
    createEnhanceValueUI();
    putPicture(this, "common/lines/line0.png", {50, 12})->setScaleX(2);
    addButtons(second);
}

// Stacks three things on one spot: the block with picture and texts, the frame that marks the
// choice, and a button. The button is returned because the tutorial has to point at the second
// one.
SpriteButton* UpgradeEnhance::createMixUI(bool first, Point place) {
    const auto centred = [&](Layer* layer) {
        addChild(layer, 1);
        ui().setLayerPosition(layer, place.x, place.y);
        return layer;
    };
    Layer* block = centred(ui().createLayer(180, 46));
    const MaterialLook& look = materialLooks.at(material(first));
    put(block, upgrade::heldMaterial(material(first)), {20, 50});
    putPicture(block, "fighter/pattern.png", {70, 63});
    putText(block, look.name, {70, 63}, {.size = 13, .colour = look.colour});
    putText(block, first ? "失败会降低强化等级" : "失败不会降低强化等级", {66, 24},
            {.size = 10, .colour = UIAdapter::light});
    // The first material gets index 0 and the second index 1, the order onBtnMaterialChoose relies
    // on.
    frames_[!first] = centred(ui().createFrameLayer(170, 62, /*style*/ 4));
    const Press choose{this, [this, first] { onBtnMaterialChoose(first); }};
    return putControl(this, SpriteButton::buttonWithColor(choose, ui().getSize(150, 45)), place);
}

void UpgradeEnhance::addMarkers() {
    // The levels that only a high VIP level opens.
    constexpr int firstRed = 10;
    putPicture(this, "upgrade/enhance_jewl_pattern.png", {50, 23})->setScaleX(1.2f);
    for (int marker = 0; marker < maxLevel(); ++marker) {
        // Green is tested first, so a level already reached stays green even among the red ones.
        // At level 3 markers 0 to 2 are green, 3 to 9 black, and those from 10 on red if
        // maxLevel() goes that far.
        const char* colour = marker < piece_.enhanceLevel ? "green" : marker >= firstRed ? "red" : "black";
        putPicture(this, format("upgrade/jewl_%s.png", colour), {})->setPosition(markerPlace(marker));
    }
}

// The kind of item decides what is shown: two attributes for weapons and armour, hit points for
// other gear, the skill level for a carried trump. An item of another type gets no numbers at all.
void UpgradeEnhance::createEnhanceValueUI() {
    const int level = piece_.enhanceLevel;
    const ItemPropInfo prop = tables().getItemPropConfig()->getItemPropInfo(item_.propId);
    const auto addNumbers = [this](float x, float fontSize, const char* caption, EnhanceRules::Shown value) {
        addValue(x, fontSize, caption + std::to_string(value.now), std::to_string(value.next));
    };
    const auto addAttribute = [&](float x, const char* caption, qv::BASIC_ATTRIBUTE_TYPE type) {
        addNumbers(x, 9, caption, EnhanceRules::shownAttribute(prop.values[type], level));
    };
    if (item_.type == ItemType::Weapon) {
        addAttribute(45, "物理攻击:", qv::ATK);
        addAttribute(160, "法术攻击:", qv::M_ATK);
    } else if (ItemType::isArmour(item_.type)) {
        addAttribute(45, "物理防御:", qv::DEF);
        addAttribute(160, "法术防御:", qv::M_DEF);
    } else if (ItemType::isGear(item_.type)) {
        addNumbers(100, 10, "生  命:", EnhanceRules::shownHp(pieceId_.fighterId, item_, level));
    } else if (ItemType::isCarriedTrump(item_.type)) {
        const std::string skill = tables().getSkillConfig()->getSkillInfo(prop.SKILL).baseName;
        addValue(100, 10, format("%sLV%d", skill.c_str(), level), format("LV%d", level + 1));
    }
}

// Lays out value, arrow and next value as a chain. Each node is moved right of the one before by
// half its own width, so centred nodes touch without overlapping: after a text ending at 100, an
// arrow 20 wide is centred at 110 and the next text begins at 120.
void UpgradeEnhance::addValue(float x, float fontSize, const std::string& now, const std::string& next) {
    Node* last = putText(this, now, {}, {.size = fontSize, .colour = UIAdapter::light});
    last->setPosition(ui().getSize(x), ui().getSize(43));
    // At the top level there is no next value to promise, so the current one stands alone.
    if (piece_.enhanceLevel >= maxLevel()) return;
    for (Node* node :
         std::initializer_list<Node*>{putPicture(this, "upgrade/arrow.png", {}),
                                      putText(this, next, {}, {.size = fontSize, .colour = palette::green})}) {
        node->setPosition(last->getBoundingBox().right() + node->getContentSize().width / 2, last->getPositionY());
        last = node;
    }
}

void UpgradeEnhance::addButtons(SpriteButton* secondMaterial) {
    TextButton* once = putButton(this, "强 化", {this, &UpgradeEnhance::onBtnEnhance}, {30, 6});
    TextButton* automatic = putButton(this, "自动强化", {this, &UpgradeEnhance::onBtnAutoEnhance}, {70, 6});

    GuideSteps* guide = GuideSteps::create(this);
    guide->add({1202, 3205, 3207, 3209, 3211, 3213, 3215, 3217, 3219}, once);
    // One press each, until the piece has level 4. Then, or without material, false ends this part of the tutorial.
    for (int step = 3502; step <= 3520; ++step)
        guide->add({step}, once, [this] {
            // Stopping at riskyLevel also keeps these steps clear of the downgrade warning in
            // onBtnEnhance, and the count keeps them from opening the shop offer there.
            if (piece_.enhanceLevel >= riskyLevel || Bag::count(material(highlightOne)) < 1) return false;
            onBtnEnhance();
            return true;
        });
    // The tutorial means the material of gear, whatever the page shows.
    guide->add({3601}, secondMaterial, [this] {
        if (Bag::count(EnhanceRules::materials(ItemType::Weapon).second) < 1) return false;
        onBtnMaterialChoose(false);
        return true;
    });
    guide->add({3602}, automatic);
}

// --- Handlers

int UpgradeEnhance::material(bool first) const {
    const EnhanceRules::Materials both = EnhanceRules::materials(item_.type);
    return first ? both.first : both.second;
}

// Worked out anew at each call from the item type and the user's present VIP level; nothing is
// cached.
int UpgradeEnhance::maxLevel() const {
    return EnhanceRules::maxLevel(item_.type, int(model().getUser().vipLevel));
}

void UpgradeEnhance::onBtnMaterialChoose(bool first) {
    highlightOne = first;
    frames_[0]->setVisible(first);
    frames_[1]->setVisible(!first);
}

// The tests run from the most basic to the last warning, and each one that fails ends the press
// without a request.
void UpgradeEnhance::onBtnEnhance() {
    const int chosen = material(highlightOne);
    if (!pieceId_.itemId) return notice("尚未选中装备!!!");
    if (Bag::count(chosen) < 1) return shop::offer(chosen);
    // The exchange stands last so that the flag is set only when the warning is really due. At
    // level 4 with the first material, the first press shows the warning and sends nothing, and
    // the second press sends. At level 3 the flag stays untouched.
    if (highlightOne && piece_.enhanceLevel >= riskyLevel && !std::exchange(downgradeTipShown, true)) {
        CommonUI::sharedCommonUI()->showMsgDlg(
            format("如果继续使用%s，在失败时会降低等级", materialLooks.at(chosen).name));
        return;
    }
    lastRequest = {false, piece_.enhanceLevel};
    upgrade::requestEnhance(pieceId_, !highlightOne);
}

// Runs on the second material only. The limits go to a dialog, and the request is sent when that
// dialog calls back with the player's answer.
void UpgradeEnhance::onBtnAutoEnhance() {
    const int fine = material(false);
    if (!pieceId_.itemId) return notice("尚未选中装备!!!");
    if (highlightOne) return notice("自动强化必须使用太乙精金或五行精金");
    if (Bag::count(fine) < 1) return shop::offer(fine);
    Pair limits;
    limits.set("maxLevel", maxLevel());
    limits.set("maxCount", Bag::count(fine));
    limits.set("minLevel", int(piece_.enhanceLevel));
    // Captures a copy of the piece and not the page, so it still works if this page has been
    // replaced while the dialog was open.
    const auto send = [piece = pieceId_](Pair& answer) {
        lastRequest = {true, answer.getInt("minLevel")};
        upgrade::requestEnhance(piece, /*fineMaterial*/ true, answer.getInt("countNum"), answer.getInt("levelNum"));
    };
    CommonUI::sharedCommonUI()->showUpgradeAutoEnhanceDlg(send, limits);
}

void UpgradeEnhance::onRepRecv(EventType, IPair* payload) {
    enum { Success, Failure, Impossible };
    // Cut to one byte before comparing: -1 becomes 255, which is none of the three results and,
    // after a single attempt, shows nothing.
    const auto result = std::uint8_t(payload->getInt("result"));
    const bool wasAuto = std::exchange(lastRequest.isAuto, false);
    const int level = piece_.enhanceLevel;
    if (result == Impossible) {
        notice("该装备无法强化!");
    } else if (wasAuto) {
        notice(format("自动强化完成！成功%d次，失败%d次", payload->getInt("success"), payload->getInt("failed")));
        // Lights each marker gained: from level 2 to level 5 these are markers 2, 3 and 4. If the
        // level did not rise, the loop does not run.
        for (int marker = lastRequest.levelBefore; marker < std::min(level, maxLevel()); ++marker)
            sparkle(marker, true);
    } else if (result == Failure) {
        notice("强化失败!");
        // Level 3 after a failure means that markers 0 to 2 are filled, so the sparkle falls on
        // marker 3, the next one. After a success that led to level 3 it falls on marker 2, the
        // one just filled.
        sparkle(level, false);
    } else if (result == Success) {
        notice("强化成功 !!!");
        sparkle(level - 1, true);
    }
}

// On the dialog, so that it plays on when the next result replaces this page.
void UpgradeEnhance::sparkle(int marker, bool success) {
    const FrameRange frames = success ? FrameRange{"zzz/sparkle/sparkle4.plist", "sparkle4_%04d.png", 13}
                                      : FrameRange{"zzz/sparkle/sparkle1.plist", "sparkle1_%04d.png", 9};
    Sprite* light = playFrames(frames, {.removeAtEnd = true});
    getParent()->addChild(light, 1);
    // The parent's coordinates are needed here, hence the page's own position is added. The clamp
    // keeps a failure at the top level on the last marker.
    light->setPosition(getPosition() + markerPlace(std::clamp(marker, 0, maxLevel() - 1)));
    if (success) light->setScale(0.4f, 0.8f);
}
