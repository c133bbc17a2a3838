/*
 * Lists the mind arts of one kind beside the details of the chosen one, and starts learning,
 * equipping, removing, upgrading and releasing. init first gathers the options, then settles which
 * is chosen, and then draws, because the details, the marked row and the upgrade button all go by
 * cittaId_. A tap on another row goes to the delegate instead of changing the page in place. Row
 * buttons send their requests directly, while an upgrade is first confirmed and then passed to the
 * delegate. The scroll position is kept outside the page and shared by all pages of this class.
 */
#include "UI/skill/SkillCittaSwitchPage.h"

#include "UI/common/kit/GuideSteps.h"
#include "UI/common/kit/ItemCell.h"
#include "UI/common/kit/RowList.h"
#include "UI/skill/SkillRequests.h"
#include "UI/skill/SkillTexts.h"
#include "base/Log.h"
#include "config/CittaEffectConfig.h"
#include "config/CittaNewConfig.h"
#include "config/ConfigManager.h"
#include "config/SkillConfig.h"
#include "logic/NewbieLogic.h"

using namespace skill;
using namespace SkillRules;

namespace {
constexpr int buttonTag = 1;

// The very first list begins at its top. Each later one opens where the last stood at a tap on a row, and until there
// was one, at its bottom, which is 0. That came with the game.
bool hadList = false;
float storedOffset = 0;

void putBook(Node* parent, int cittaId, Point place, float size = 0) {
    // The book is just a picture here: it is disabled so that it does not act as a button.
    put(parent, ItemCell::create(bookOf(cittaId), {.size = size}), place)->setDisable(true);
}
}  // namespace

SkillCittaSwitchPage::SkillCittaSwitchPage(Dialog* dialog, SkillCittaSwitchPageDelegate* delegate, int fighterId,
                                           int kind, int cittaId)
    : SkillPage(dialog, fighterId), delegate_(delegate), kind_(kind), cittaId_(cittaId) {}

SkillCittaSwitchPage* SkillCittaSwitchPage::create(Dialog* dialog, SkillCittaSwitchPageDelegate* delegate,
                                                   int fighterId, int kind, int cittaId) {
    return built(new SkillCittaSwitchPage(dialog, delegate, fighterId, kind, cittaId));
}

// --- Layout

void SkillCittaSwitchPage::init() {
    const CittaLists lists = filterCittaList(getFighter(), kind_);
    equippedCount_ = int(lists.equipped.size());
    // Learned arts come first, with the equipped ones among them, and the books follow. Row
    // numbers are indexes into options_, so the order must not change once the list is made.
    for (int id : lists.learned) options_.push_back({id, lists.isEquipped(id) ? Equipped : Learned});
    for (int id : lists.books) options_.push_back({id, InBook});

    putLongCultivationRow();
    ui().drawFrameInRect(this, ui().getSize(5, 40, 196, 220));
    ui().drawFrameInRect(this, ui().getSize(200, 40, 180, 220));
    if (options_.empty()) {
        putLine("        心法秘笈可在书店，副本及阵图中获取", {25, 50}, 12, beige, 160);
        putText(this, "当前没有可以学习的心法", {73, 50}, {.colour = beige});
    } else {
        // rowOf gives -1 for an art that is not listed, and max turns this into row 0. That needs
        // at least one option, which the branch above ensures.
        const Option& chosen = options_[std::max(0, rowOf([this](auto& one) { return one.cittaId == cittaId_; }))];
        // The id is written back before putList, which marks the row whose id equals cittaId_.
        // Without this, a fallback to the first row would leave no row marked.
        cittaId_ = chosen.cittaId;
        putDetails(chosen);
    }
    putList();
    putCounts();
    // The steps look for buttons inside the rows, so this has to come after putList.
    addGuideSteps(putButton(this, "返 回", {this, &SkillCittaSwitchPage::onBtnClose}, {86, 8}));
}

int SkillCittaSwitchPage::rowOf(const std::function<bool(const Option&)>& matches) const {
    const auto found = std::ranges::find_if(options_, matches);
    return found == options_.end() ? -1 : int(found - options_.begin());
}

void SkillCittaSwitchPage::putList() {
    list_ = RowList::create(this, {.size = ui().getSize(164, 192), .cell = ui().getSize(160, 54)});
    list_->setPosition(ui().getSize(210), ui().getSize(60));
    list_->onTap = {this, &SkillCittaSwitchPage::onBtnCittaChoose};
    list_->setRows(int(options_.size()),
                   [this](Node* row, int index) { createSingleCittaOption(row, options_[index]); });
    // exchange returns the old value, so the first list is left alone. A later one is moved by the
    // distance from its top, the least offset, to the stored place: with -300 at the top and -120
    // stored it moves by 180.
    if (std::exchange(hadList, true)) list_->scrollAway(storedOffset - list_->getMinOffset().y);
}

void SkillCittaSwitchPage::createSingleCittaOption(Node* row, const Option& option) {
    // The texts are indexed by State and must keep its order: Equipped, Learned, InBook.
    static constexpr const char* actions[] = {"卸 下", "装 备", "学 习"};
    const int id = option.cittaId;
    const Rect box = ui().getSize(0, 2, 160, 50);
    ui().drawFrameInRect(row, box);
    if (id == cittaId_) ui().drawFrameInRect(row, box, /*style*/ 4);
    putBook(row, id, {19, 50}, ui().getSize(42));
    putText(row, titleOfCitta(id), {68, 75}, {.colour = colourOfCitta(id)});
    // The press holds its own copy of the option, so it does not depend on the reference passed
    // in.
    const Press press(this, [this, option] { onBtnOptionClick(option); });
    // The tag lets addGuideSteps find this button within its row.
    list_->putButton(row, actions[option.state], press, {68, 36})->setTag(buttonTag);
}

void SkillCittaSwitchPage::putCounts() {
    const Fighter& fighter = getFighter();
    // The limit for gain arts depends on the fighter; for skill arts it is the fixed number of
    // slots.
    const int most = kind_ == GainArt ? getFighterOpenCittaNum(fighter) : skillSlots;
    putLine(format("装备数:%d/%d", equippedCount_, most), {15, 5}, 12, Colour::white, 100);
    if (kind_ == GainArt)
        putLine(format("元神力:%d/%d", fighter.soul, fighter.soulMax), {35, 5}, 12, Colour::white, 100);
}

void SkillCittaSwitchPage::putDetails(const Option& option) {
    const int id = option.cittaId, price = upgradePrice(id);
    putBook(this, id, {9.5f, 79.5f});
    putLine(titleOfCitta(id), {38, 87}, 12, colourOfCitta(id), 150);
    putLine(format("第%d层", layerOf(id)), {38, 81}, 12, colourOfCitta(id), 150);
    putLine(layerOf(id) == topLayer ? "已修炼至最高境界" : format("升级修为:%d", price), {38, 75}, 12, Colour::white,
            150);
    // A skill art is described by its skill, a gain art by its effect and its cost.
    if (kind_ == SkillArt)
        putSkillDescription(skillOfCitta(id));
    else
        putGains(id);

    // The ids are copied, so this press does not need the page.
    const Press release = [fighterId = fighterId_, id] { requestRelease(fighterId, id); };
    const bool unlearned = option.state == InBook;
    // An art that is still in a book has not been learned, so there is nothing to upgrade or
    // release yet.
    putButton(this, "升 级", {this, &SkillCittaSwitchPage::onBtnCittaUpdate}, {14, 24})->setDisable(unlearned);
    putButton(this, "散 功", release, {37, 24})->setDisable(unlearned);
}

void SkillCittaSwitchPage::putSkillDescription(int skillId) {
    putLine(format("冷却时间:%d回合", tables().getSkillConfig()->getSkillInfo(skillId).XXI), {27, 65}, 12, blue, 180);
    RowList* text = RowList::create(this, {.size = ui().getSize(180, 89), .ownSizes = true});
    text->setPosition(ui().getSize(18), ui().getSize(86));
    const std::vector<Paragraph> paragraphs = description(skillId);
    // The paragraphs are copied into the callback, which therefore stays valid if the list calls
    // it after this method has returned.
    text->setRows(int(paragraphs.size()), [paragraphs](Node* row, int index) {
        Label* label = putText(row, paragraphs[index].text, {},
                               {.size = 11, .colour = paragraphs[index].colour, .width = 176, .align = Align::Left});
        label->setAnchor({0, 0});
        // The label wraps at its width, so its height is known once it is made. The row takes that
        // size, as ownSizes asks, and the anchor at the lower left corner makes the label fill it.
        row->setContentSize(label->getContentSize());
    });
}

void SkillCittaSwitchPage::putGains(int cittaId) {
    const CittaNewInfor citta = tables().getCittaNewConfig()->getCittaNewInforById(cittaId);
    const CittaEffectInfor effect = tables().getCittaEffectConfig()->getCittaEffectInforById(citta.effect);
    // The anchor is at the top edge, so a text of several lines grows downwards from 66 instead of
    // spreading both ways.
    putLine(editPassiveCittaInfo(effect), {27, 66}, 11, Colour::white, 180)->setAnchor({0.5f, 1});
    putLine(format("元神力消耗:%d", citta.cost), {27, 33}, 11, Colour::white, 180);
}

void SkillCittaSwitchPage::addGuideSteps(Node* back) {
    // Finds the first row in a state; an id of 0 accepts any art.
    auto first = [this](State state, int cittaId = 0) {
        return rowOf([=](auto& one) { return one.state == state && (!cittaId || one.cittaId == cittaId); });
    };
    // Maps each tutorial step to the row it points at, or to -1 if there is no such row.
    const std::map<int, int> rows{{2304, first(InBook)},
                                  {2305, first(Learned)},
                                  {4030, first(InBook, guidedGainArt)},
                                  {4031, first(Learned, guidedGainArt)}};
    // The player cannot scroll under the tutorial. The page is built during the step that needs a row or the one
    // before.
    const int running = NewbieLogic::sharedNewbieLogic()->getPointerID();
    for (int step : {running, running + 1})
        if (rows.contains(step)) list_->showRow(rows.at(step));

    GuideSteps* guide = GuideSteps::create(this);
    // A step for which the list has no row is left out.
    for (auto [step, index] : rows)
        if (Node* row = list_->getRow(index)) guide->add({step}, row->getChildByTag(buttonTag));
    guide->add({2306}, back);
}

// --- Handlers

void SkillCittaSwitchPage::onBtnCittaChoose(int row) {
    // An offset above 0 is stored as 0, the bottom. This happens even if the tapped row is the
    // chosen one already.
    storedOffset = std::min(0.f, list_->getContentOffset().y);
    // A tap on the chosen row asks for nothing, which saves a needless change of page.
    if (const int id = options_[row].cittaId; id != cittaId_ && delegate_) delegate_->onBtnCittaChoose(id);
}

void SkillCittaSwitchPage::onBtnOptionClick(const Option& option) {
    // Each state has one action. Just a learned art gets past these two lines, and equipping it
    // can be refused.
    if (option.state == InBook) return requestLearn(fighterId_, option.cittaId);
    if (option.state == Equipped) return requestUnequip(fighterId_, option.cittaId);
    if (refuses(equipRefusal(getFighter(), option.cittaId))) return;
    // Slots count from 0 and are taken to be filled without gaps: with two arts equipped, the new
    // one goes to slot 2.
    const int firstFreeSlot = int(equippedCittas(getFighter(), kind_).size());
    requestEquip(fighterId_, option.cittaId, firstFreeSlot);
}

void SkillCittaSwitchPage::onBtnCittaUpdate() {
    if (refuses(upgradeRefusal(getFighter(), cittaId_))) return;
    // The answer may come when this page has been replaced. It therefore carries copies of both
    // ids and a weak pointer to the delegate, and upgrades the art that the question was about.
    ask({.title = "提示",
         .text = format("升级该心法需要消耗修炼值%d,您确定吗？", upgradePrice(cittaId_)),
         .yes = [delegate = delegate_, fighterId = fighterId_, cittaId = cittaId_] {
             if (delegate) delegate->onBtnCittaUpdateConfirm(fighterId, cittaId);
         }});
}

void SkillCittaSwitchPage::onBtnClose() {
    if (delegate_) delegate_->onBtnReturnClick();
}
