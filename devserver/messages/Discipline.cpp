#include <vector>

#include "devserver/Requests.h"
#include "devserver/World.h"
#include "devserver/replies/Fields.h"
#include "devserver/replies/Reply.h"

// The discipline, in the layout that the sample scripts read (DisciplineCommon.lua). With discipline=1 its rewards
// have something new.
namespace devserver {
namespace {

using namespace replies::literals;

enum Kind { Daily = 1, Weekly, Rewards, Gifts, Marks = 8, News };

// Exercise, times done and times asked; or item, count, and the marks or the level that earn it.
struct Row {
    std::uint16_t id, count, needed;
};

Handle list(Kind kind, std::vector<Row> rows) {
    return [=](Request& request) {
        Buffer body = replies::fields(std::uint8_t(kind), std::uint8_t(rows.size()));
        for (const Row& row : rows) body.pushRaw(replies::fields(row.id, row.count, row.needed).data());
        request.answer(replies::plain(43, body));
    };
}

// Any answer lights the mark on the main screen.
void tellNews(Request& request) {
    if (request.world.setting("discipline"))
        request.answer(replies::plain(43, replies::fields(std::uint8_t(News), std::uint16_t(Rewards))));
}

const on handlers[] = {
    {43, Daily, list(Daily, {{1, 1, 3}, {2, 0, 1}, {3, 2, 2}, {4, 0, 1}})},
    {43, Weekly, list(Weekly, {{5, 2, 7}, {6, 4, 10}, {7, 0, 5}, {8, 1, 3}})},
    {43, Rewards, list(Rewards, {{502, 5, 20}, {503, 2, 50}, {506, 3, 100}})},
    {43, Gifts, list(Gifts, {{14, 10, 40}, {31, 10, 60}, {9076, 1, 80}})},
    {43, Marks,
     [](Request& request) { request.answer(replies::plain(43, replies::fields(std::uint8_t(Marks), 35_2))); }},
    {43, News, tellNews},
};

}  // namespace
}  // namespace devserver
