/*
 * Shows dungeons of one kind as a scrolling grid of tiles, with the day's entries below. tilesOf
 * reduces the different config tables to the same small Tile, so showCenter needs no knowledge of
 * the kind. showBottom picks the counts that belong to it. A tile's button closes the surrounding
 * dialog and has CommonUI track the building.
 */
#include "UI/daily/DailyCopyPage.h"

#include "UI/common/base/Dialog.h"
#include "UI/common/kit/RowList.h"
#include "UI/daily/DailyTexts.h"
#include "base/Log.h"
#include "config/ConfigManager.h"
#include "config/CopyConfig.h"
#include "config/FormMapConfig.h"
#include "core/CommonUI.h"
#include "logic/DataManager.h"
#include "logic/records/Daily.h"

namespace {

struct Tile {
    std::string picture;
    int level, building;
};

// Ids run without gaps; a picture's number is one less than its id.
template <class Info>
std::vector<Tile> tilesOf(std::map<int, Info> table, int firstId, const char* picture) {
    std::vector<Tile> tiles;
    // The end is fixed before the loop because table[id] adds an empty entry for an id that is
    // absent, which would change the size. That access is also why the table is taken by value.
    // With firstId 101 and three rows, the ids are 101 to 103 and the pictures 100 to 102.
    for (int id = firstId, end = firstId + int(table.size()); id < end; ++id)
        tiles.push_back({format("daily/%s_%d.png", picture, id - 1), table[id].enterlevel, table[id].buildId});
    return tiles;
}

std::vector<Tile> tilesOf(CopyKind kind) {
    if (kind == CopyKind::Formations) return tilesOf(tables().getFormMapConfig()->GetFormMapInfoList(), 1, "rank");
    if (kind == CopyKind::Copies) return tilesOf(tables().getCopyConfig()->GetCopyInfoList(), 1, "copy");
    return tilesOf(tables().getCopyConfig()->GetStarCopyInfoList(), 101, "copy");
}

}  // namespace

DailyCopyPage* DailyCopyPage::create(Dialog* dialog, CopyKind kind) {
    auto* page = autoreleased(new DailyCopyPage(dialog, kind));
    const Size size = dialog->getContentSize();
    // Must come before the two calls below, as both lay out their parts by the page's content
    // size.
    page->setContentSize({size.width, size.height - ui().getSize(31)});
    page->showCenter();
    page->showBottom();
    return page;
}

void DailyCopyPage::showCenter() {
    const Size view = ui().getSize(422.4f, 240), page = getContentSize();
    RowList* list = RowList::create(this, {.size = view, .cell = ui().getSize(105.6f, 123), .columns = 4});
    list->setPosition((page.width - view.width) / 2, page.height * 0.14f);
    const std::vector<Tile> tiles = tilesOf(kind_);
    list->setRows(int(tiles.size()), [this, list, tiles](Node* cell, int index) {
        const Tile& tile = tiles[index];
        Sprite* board = putPicture(cell, "daily/copy_bt.png", {50, 50});
        putPicture(board, tile.picture, {50, 67.8f}, 2);
        const Press go(this, [this, building = tile.building] { onBtnCopyClick(building); });
        // A player below the level sees the level needed in place of the button: at level 34 a
        // tile for level 35 cannot be pressed, at 35 it can.
        if (model().getUserLevel() < tile.level)
            putText(board, format("进入等级%d", tile.level), {50, 16.6f});
        else
            list->putButton(board, "传 送", go, {50, 16.6f});
    });
}

void DailyCopyPage::showBottom() {
    ui().drawFrameInRect(this, {0, 0, getContentSize().width, ui().getSize(35)});
    const auto say = [this](const std::string& text, float x) {
        putText(this, text, {x, 6}, {.colour = UIAdapter::light});
    };
    const DailyData& day = model().getDailyData();
    const CopyData copies = daily::latest(day.copyData);
    // Star dungeons count normal and hard entries apart, so they show two numbers. The other kinds
    // show one, from copyData for dungeons and rankData for formation maps.
    if (kind_ == CopyKind::Stars) {
        say("同难度副本挑战次数共通", 21);
        say("普通难度:" + daily::entries(copies.normal), 53);
        say("困难难度:" + daily::entries(copies.hard), 82);
        return;
    }
    const bool ofCopies = kind_ == CopyKind::Copies;
    say("所有副本挑战次数共通", 20);
    say("今日挑战次数:" + (ofCopies ? daily::entries(copies) : daily::entries(daily::latest(day.rankData))), 55);
}

void DailyCopyPage::onBtnCopyClick(int building) {
    // Removing the parent can destroy this page with it, so nothing after this line may touch a
    // member. The building is a parameter and stays valid.
    getParent()->removeFromParent();
    CommonUI::sharedCommonUI()->track(building);
}
