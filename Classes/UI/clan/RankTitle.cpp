/*
 * Builds one ranking row from a clan's record, with its texts centred at fixed percents of the
 * width. The values are written once, so changed ranks need new rows.
 */
#include "UI/clan/RankTitle.h"

#include "UI/clan/ClanLook.h"
#include "logic/records/Clan.h"

RankTitle* RankTitle::create(float width, float height, const ClanRankItem& item) {
    auto* row = autoreleased(new RankTitle);
    row->setContentSize({width, height});
    putText(row, std::to_string(item.Rank), {12, 50}, clan::centred(12));
    putText(row, item.name, {46.98f, 50}, clan::centred(12));
    putText(row, std::to_string(item.score), {84.93f, 50}, clan::centred(12));
    putPicture(row, "copy/line2.png", {50, 0});
    return row;
}
