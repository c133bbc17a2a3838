/*
 * Lays a title button and a drop-down list over the whole page and keeps both showing the same
 * fighter. A tap on the title opens or closes the list. A tap on a row closes it, updates title
 * and mark through setFighter and then calls the page's handler. The vector of ids ties rows to
 * fighters, with 0 for everybody in row 0. A flag remembers a tap on the title until a choice or
 * swallowsTap clears it.
 */
#include "UI/common/kit/FighterFilter.h"

#include <algorithm>

#include "UI/common/kit/RowList.h"
#include "logic/DataManager.h"
#include "logic/FighterLook.h"
#include "logic/records/Fighter.h"

namespace {
// The pictures are narrower than the page.
constexpr float stretch = 1.2f;
// The tag is how onMark finds the highlight among a row's children.
constexpr int mostRowsInSight = 8, highlightTag = 1;
}  // namespace

FighterFilter* FighterFilter::create(TouchHost* page, int fighterId, Handler<int> choose) {
    const Size size = page->getContentSize();
    const float unit = ui().getScaleFactor();
    ui().drawFrameInRect(page, {8 * unit, 4 * unit, size.width - 16 * unit, size.height - 12 * unit});

    auto* filter = autoreleased(new FighterFilter);
    page->addChild(filter, 10);
    filter->setContentSize(size);
    filter->takeTouches(page->getPriority());
    filter->choose_ = std::move(choose);
    filter->addTitle();
    filter->addList();
    // Needs the label and the list, so it follows addTitle and addList. It does not call the
    // handler: the page hears of choices by tap, not of the fighter it passed in itself.
    filter->setFighter(fighterId);
    filter->setOpen(false);
    return filter;
}

void FighterFilter::addTitle() {
    const char* picture = "upgrade/select_title.png";
    const Press press{this, [this] {
                          titleTapped_ = true;
                          toggle();
                      }};
    title_ = putControl(this, SpriteButton::buttonWithFiles(press, picture, picture), {50, 90});
    title_->setScaleX(stretch);
    putPicture(this, "upgrade/select_button.png", {87, 90}, 1)->setScale(1.5f);
    name_ = putText(this, "", {50, 90}, {.size = 13, .colour = UIAdapter::light});
}

void FighterFilter::addList() {
    // Row 0 comes first and is there even when the player has no fighters, so the list is not
    // empty.
    fighters_ = {0};
    for (const auto& [id, fighter] : model().getFighters()) fighters_.push_back(id);
    const int rows = int(fighters_.size());
    const float rowHeight = ui().getSize(30);
    const Point top(getContentSize().width / 2, getContentSize().height - ui().getSize(40));

    addChild(box_ = Sprite::create("upgrade/select_box.png"), 3);
    // The row for everybody counts too: five fighters make six rows, and from eight rows on the
    // height stays the same and the list scrolls.
    const Size view(box_->getContentSize().width * stretch, rowHeight * float(std::min(rows, mostRowsInSight)));
    box_->setAnchor({0.5f, 1});
    box_->setPosition(top);
    // The box is stretched to the height of the view: a picture 100 high behind a view of 240 gets
    // 2.4. With its anchor on the upper edge it grows downwards from the title.
    box_->setScale(stretch, view.height / box_->getContentSize().height);

    list_ = RowList::create(this, {.size = view, .cell = {0, rowHeight}});
    list_->setZ(4);
    list_->setPosition(top.x - view.width / 2, top.y - view.height);
    // The child is used without a test, so the row builder below must give each row a picture with
    // this tag.
    list_->onMark = [](Node* row, bool selected) { row->getChildByTag(highlightTag)->setVisible(selected); };
    list_->onTap = {this, [this](int row) {
                        // A finished choice takes back the title's tap, so the next tap on a piece
                        // counts.
                        titleTapped_ = false;
                        toggle();
                        setFighter(fighters_[row]);
                        choose_(fighters_[row]);
                    }};
    list_->setRows(rows, [this](Node* row, int index) {
        Sprite* highlight = putPicture(row, "upgrade/select_highlight.png", {50, 50});
        highlight->setScaleX(stretch);
        highlight->setTag(highlightTag);
        putText(row, index ? FighterLook::fighterName(fighters_[index]) : "全 部", {50, 50},
                {.size = 15, .colour = UIAdapter::light});
    });
}

// An id that is not listed gives the number of rows, one past the last.
int FighterFilter::rowOf(int fighterId) const {
    return int(std::ranges::find(fighters_, fighterId) - fighters_.begin());
}

Node* FighterFilter::getRow(int fighterId) {
    return list_->getRow(rowOf(fighterId));
}

void FighterFilter::setFighter(int fighterId) {
    // The title spaces these two characters wider than the list does.
    name_->setString(fighterId ? FighterLook::fighterName(fighterId) : "全  部");
    list_->select(rowOf(fighterId));
}

void FighterFilter::toggle() {
    setOpen(!list_->isVisible());
}

// Box and list are siblings, so both must be switched; toggle reads the state from the list.
void FighterFilter::setOpen(bool open) {
    box_->setVisible(open);
    list_->setVisible(open);
}

// The filter is as large as the page. Refusing touches beside the title and the list leaves them
// for the page's pieces.
bool FighterFilter::onTouchBegan(Touch& touch) {
    return (title_->hit(touch.current) || list_->hit(touch.current)) && TouchHost::onTouchBegan(touch);
}
