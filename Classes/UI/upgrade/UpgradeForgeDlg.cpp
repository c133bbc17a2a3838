/*
 * Shows a piece amid the materials its next form needs, and sends the request to forge it. While
 * init lays out the ring it also notes whether any material is short, and onBtnForge goes by that
 * note without counting again. The next form is looked up on demand by result(), for the preview
 * as well as for the forging. Its level and type decide whether the player is turned away,
 * questioned twice or served at once.
 */
#include "UI/upgrade/UpgradeForgeDlg.h"

#include "UI/common/base/Dialog.h"
#include "UI/item/ItemInforEquipmentView.h"
#include "UI/item/ItemInforTrumpView.h"
#include "base/Log.h"
#include "config/ConfigManager.h"
#include "config/EvolutionStuffConfig.h"
#include "logic/DataManager.h"
#include "logic/records/Fighter.h"
#include "logic/records/ItemKinds.h"
#include "logic/rules/UpgradeRules.h"

namespace {

// Clockwise from the upper left.
constexpr Point ring[] = {{24, 77}, {50, 84}, {76, 77}, {84, 56}, {76, 35}, {50, 28}, {24, 35}, {16, 56}};

// Says that the player could not wear the result. Its priority comes before that of any other window.
class DialogMask : public Dialog {
public:
    static void create(Node* parent) { autoreleased(new DialogMask(parent))->init(); }

    void init() override {
        Layer* box = Layer::create();
        box->setContentSize({380, 260});  // in points, whatever the scale
        ui().drawCommonDlg(put(this, box, {30, 30}, 10), /*withTitle*/ false);
        const Press close{this, &Dialog::close};
        auto* cross = putControl(this, box, SpriteButton::buttonWithSingleFile(close, "common/btn_close.png"), {}, 10);
        ui().dock(cross, 0, 0, DockType_CornerTR);
        cross->setScale(0.87f);
        putText(box, "装备炼化后会变成当前等级不可使用的状态，不可炼化！", {50, 45}, {.width = 170, .height = 50});
        putControl(this, box, ui().createCommonButton("确 定", close), {50, 16});
    }

private:
    explicit DialogMask(Node* parent) : Dialog(parent, Level{.z = 100, .priority = -628}) {}
};

// Nothing is sent until both questions are answered with yes. The lambdas hold copies of piece and
// slot, because the answers come after this function has returned.
void askTwiceAndForge(upgrade::Piece piece, int slot) {
    const auto askAgain = [=] {
        ask({.title = "提示",
             .text = "  主动法宝在炼化后，若要散去散仙拥有的旧技能符文，只能通过装备同种的旧无双法宝才能进行",
             .yes = [=] { upgrade::requestForgeUniqueTrump(piece, slot); }});
    };
    ask({.title = "提示",
         .text = " 主动法宝在炼化后，散仙所拥有的对应无双技能符文将无法在炼化后的新法宝上发挥作用，建议先散去该散仙的技"
                 "能符文",
         .yes = askAgain});
}

}  // namespace

void UpgradeForgeDlg::init() {
    putPicture(this, "upgrade/forge_pattern.jpg", {50, 56});
    // The background is placed before this test, so a page without a piece still shows it.
    if (isGone()) return;
    putPiece(this, {50, 56});
    putName({50, 43});
    addMaterials();
    // Without a chosen piece the ring is drawn but there are no buttons, so the handlers below can
    // count on an item id.
    if (!pieceId_.itemId) return;
    putButton(this, "炼化结果", {this, &UpgradeForgeDlg::onBtnPreviewClick}, {30, 12});
    putButton(this, "炼 化", {this, &UpgradeForgeDlg::onBtnForge}, {70, 12});
}

void UpgradeForgeDlg::addMaterials() {
    UpgradeRules::Recipe recipe = UpgradeRules::forgeRecipe(piece_.eqId);
    // Goes through the whole recipe before it is cut to the ring, so a material that found no
    // place there would still count. Entries with id 0 are no materials and are passed over.
    for (const auto& [itemId, need] : recipe.materials)
        if (itemId && Bag::count(itemId) < need) materialsEnough_ = false;

    // Pads a short recipe with empty entries, so that the loop can index all eight places: three
    // materials leave five blank cells, which are disabled.
    recipe.materials.resize(std::size(ring));
    for (size_t slot = 0; slot < std::size(ring); ++slot) {
        const auto [itemId, need] = recipe.materials[slot];
        ItemCell* cell = ItemCell::create(itemId, {.animated = true, .rule = ItemInfoRule::Ordinary});
        putControl(this, cell, ring[slot])->setDisable(!itemId);
        const int held = Bag::count(itemId);
        // Holding exactly enough counts as enough: 5/5 is green, 4/5 red. The comparison matches
        // the one that sets materialsEnough_.
        if (itemId) addAmount(cell, format("%d/%d", held, need), held < need ? palette::red : palette::green);
    }
    // That an entry which cannot be read hides this hint came with the game.
    if (recipe.isWhole)
        putText(this, "只有副本中最高品质的装备能炼化", {50, 4}, {.size = 11, .colour = palette::green});
}

// Goes by eqId, the kind of the piece, and not by the single item. onBtnPreviewClick takes an id
// of 0 in the answer to mean that there is no next form.
ItemInfo UpgradeForgeDlg::result() const {
    return upgrade::itemInfo(tables().getEvolutionStuffConfig()->getTargetIdByEqId(piece_.eqId));
}

// Gives the slot in which the wearer has this very piece, compared by itemId since two pieces may
// share an eqId. The answer is 0 if no wearer is found or he does not have it on.
int UpgradeForgeDlg::getEqPos() const {
    if (const Fighter* wearer = model().findFighter(pieceId_.fighterId))
        for (const auto& [slot, worn] : wearer->equipments)
            if (worn.itemId == piece_.itemId) return slot;
    return 0;
}

void UpgradeForgeDlg::onBtnChooseItemClick() {
    if (!ItemType::isCarriedTrump(item_.type)) return UpgradePage::onBtnChooseItemClick();
    ItemInforTrumpView::createWithEqId(getParent(), item_.id);
}

void UpgradeForgeDlg::onBtnPreviewClick() {
    const ItemInfo forged = result();
    if (!forged.id) return notice("该装备无法炼化!");
    if (ItemType::isCarriedTrump(forged.type))
        ItemInforTrumpView::createWithEqId(getParent(), forged.id);
    else
        ItemInforEquipmentView::createWithEqId(getParent(), forged.id);
}

void UpgradeForgeDlg::onBtnForge() {
    if (!materialsEnough_) return notice("炼化材料不足");
    const ItemInfo forged = result();
    // The window hangs on the parent of the dialog and not on the dialog itself.
    if (model().getUserLevel() < forged.level)
        DialogMask::create(getParent()->getParent());
    else if (forged.type == ItemType::UniqueTrump)
        askTwiceAndForge(pieceId_, getEqPos());
    else if (ItemType::isCarriedTrump(forged.type))
        upgrade::requestForgeTrump(pieceId_, getEqPos());
    else
        upgrade::requestForge(pieceId_);
}

void UpgradeForgeDlg::onRepRecv(EventType, IPair* payload) {
    noticeResult(payload->getInt("result"), {"炼化成功!", "炼化失败!", "该装备无法炼化!"});
}
