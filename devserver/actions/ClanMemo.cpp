/*
 * Serves the web action clan_msg: after a check of the player's clan it adds or deletes a memo if
 * the fields ask for that, and in either case returns the full list. The Board belongs to the
 * player who asks, so what he posts is kept with him.
 */
#include <json/json.h>

#include "core/Account.h"
#include "devserver/WebService.h"
#include "devserver/World.h"
#include "devserver/messages/Clan.h"
#include "time/WallClock.h"

namespace devserver {
namespace {

std::string timeText(std::time_t time) {
    std::tm fields{};
    char text[32];
    // strftime returns the length, 11 characters such as 03-09 18:05, and the string copies them
    // before the buffer goes.
    return {text, std::strftime(text, sizeof text, "%m-%d %H:%M", localtime_r(&time, &fields))};
}

struct Board {
    Board() {
        write("道友05", "新人报到，请各位道友多多关照。", 96);
        write("道友01", "仓库里的太乙真金按帮贡发放，需要的留言。", 50);
        write("道友03", "演武场快升级了，大家有余钱的捐一点。", 26);
        write("道友02", "今晚一起去锁妖塔，还差两个人。", 5);
        write("道友01", "今晚帮战，记得提前报名！", 1);
    }

    void write(const std::string& name, const std::string& text, int hoursAgo = 0) {
        // Numbers only grow, so that of a deleted memo is not given again: after the five samples
        // the next memo gets 6.
        memos.insert(memos.begin(), {++lastId, name, timeText(wallClock::seconds() - 3600 * hoursAgo), text});
    }

    std::vector<ClanMemoInfo> memos;  // the newest first
    int lastId = 0;
};

Json::Value answer(WebRequest& request) {
    Player& player = request.world.player(request.number("uid"), request.number("sid"));
    const std::uint32_t clan = player.of<Clan>().id;
    const bool deletes = request.fields.contains("del_id");
    // Zero means no clan, so a request that names clan 0 is refused as well. The switch
    // clanRefuses stops deleting here, not posting or reading.
    if (!clan || int(clan) != request.number("clan_id") || (deletes && request.world.setting("clanRefuses"))) {
        request.error = 1;
        return {};
    }
    Board& board = player.of<Board>();
    if (request.fields.contains("msg")) board.write(request.text("name"), request.text("msg"));
    if (deletes)
        std::erase_if(board.memos, [&](const ClanMemoInfo& memo) { return memo.Id == request.number("del_id"); });

    Json::Value result;
    result["id"] = board.lastId;
    result["list"] = Json::arrayValue;
    for (const ClanMemoInfo& memo : board.memos) {
        Json::Value& entry = result["list"].append(Json::objectValue);
        entry["id"] = memo.Id;
        entry["n"] = memo.name;
        entry["t"] = memo.time;
        entry["m"] = memo.msgInfo;
    }
    return result;
}

const onAction memo("clan_msg", {"platform_id", "uid", "sid", "clan_id", "name"}, answer);

}  // namespace
}  // namespace devserver
