/*
 * Counts exercises towards daily and weekly tasks, turns completed tasks into marks, and mails
 * awards for marks and levels. exercise only counts, as it has no request to answer; letters for
 * marks go out when the client asks for its marks, those for levels when sendGiftsOfLevel is
 * called. Both pass through send, which remembers how far it has got. The handlers fill the
 * client's pages from the same record and tables.
 */
#include "devserver/messages/Discipline.h"

#include <algorithm>
#include <map>
#include <set>
#include <vector>

#include "base/Log.h"
#include "devserver/Goods.h"
#include "devserver/Requests.h"
#include "devserver/World.h"
#include "devserver/messages/Mail.h"
#include "devserver/replies/Fields.h"
#include "devserver/replies/Mail.h"
#include "devserver/replies/Reply.h"

// The discipline, in the layout that the sample scripts read (DisciplineCommon.lua). With discipline=1 its rewards
// have something new.
namespace devserver {
namespace {

using namespace replies::literals;

enum Kind { Daily = 1, Weekly, Rewards, Gifts, Marks = 8, News };

struct Task {
    Exercise what;
    int asked;
};
// No exercise may stand in both lists: they share one count, and startDay erases the daily ones.
// Both lists also need the same length, or the ?: in tellTasks would no longer yield an array to
// loop over.
constexpr Task daily[] = {{Exercise::Enhance, 3}, {Exercise::Shop, 1}, {Exercise::Bag, 2}, {Exercise::Practise, 1}};
constexpr Task weekly[] = {{Exercise::Dress, 7}, {Exercise::Tavern, 10}, {Exercise::Study, 5}, {Exercise::Smelt, 3}};
// A task that is done gives so many.
constexpr int marksOfDay = 5, marksOfWeek = 20;

// What so many marks, or that level, bring by mail.
struct Award {
    int item, count, needed;
};
constexpr Award rewards[] = {{502, 5, 20}, {503, 2, 50}, {506, 3, 100}};
constexpr Award gifts[] = {{14, 10, 40}, {31, 10, 60}, {9076, 1, 80}};

struct Discipline {
    explicit Discipline(const Player& player) : giftsUpTo(player.fighters.front().level) {}
    void startDay() {
        for (const Task& task : daily) done.erase(task.what);
        // The weekly counts go only when the week has changed; exchange stores the new week while
        // the old one is compared. Marks and the limits of sent letters stay.
        if (std::exchange(week, gameWeek()) == gameWeek()) return;
        done.clear();
    }

    std::map<Exercise, int> done;
    std::int64_t week = gameWeek();
    int marks = 0, rewardsUpTo = 0, giftsUpTo;
};

const startsWith start("tao", [](Player& player) {
    Discipline& discipline = player.of<Discipline>();
    // The award for 20 marks thus counts as sent, and the next letter comes at 50.
    discipline.marks = discipline.rewardsUpTo = 35;
    discipline.done = {{Exercise::Tavern, 4}, {Exercise::Dress, 2}};
});

// Gifts are for the levels above the one that he comes with.
const atLogin begins([](Request& request) { request.player.of<Discipline>(); });

// Letters for what has been reached since the last time.
void send(Request& request, const char* title, const Award (&awards)[3], int& sent, int reached) {
    int letters = 0;
    for (const auto& [item, count, needed] : awards) {
        // Only what lies above sent and not above reached: with 35 and 55 the award for 50 goes
        // out, those for 20 and 100 do not.
        if (needed <= sent || needed > reached) continue;
        MailContent& letter = post(request.player, MailType::System, "", title, "勤修不辍，特此嘉奖，请查收。");
        letter.hasAttachment = 1;
        letter.items = {{std::uint16_t(item), std::uint16_t(count)}};
        ++letters;
    }
    // The limit never sinks, or old awards would be sent a second time.
    sent = std::max(sent, reached);
    if (letters) request.answer(replies::unreadMails(letters));
}

using Row = std::array<std::uint16_t, 3>;

void tell(Request& request, Kind kind, const std::vector<Row>& rows) {
    Buffer body = replies::fields(std::uint8_t(kind), std::uint8_t(rows.size()));
    for (const auto& [first, second, third] : rows) body.pushRaw(replies::fields(first, second, third).data());
    request.answer(replies::plain(43, body));
}

template <Kind kind>
void tellTasks(Request& request) {
    std::map<Exercise, int>& done = request.player.of<Discipline>().done;
    std::vector<Row> rows;
    // Counting goes on past what is asked, so five enhancements still show as 3 of 3.
    for (const auto& [what, asked] : kind == Daily ? daily : weekly)
        rows.push_back({std::uint16_t(what), std::uint16_t(std::min(done[what], asked)), std::uint16_t(asked)});
    tell(request, kind, rows);
}

template <Kind kind>
void tellAwards(Request& request) {
    std::vector<Row> rows;
    for (const auto& [item, count, needed] : kind == Rewards ? rewards : gifts)
        rows.push_back({std::uint16_t(item), std::uint16_t(count), std::uint16_t(needed)});
    tell(request, kind, rows);
}

void tellMarks(Request& request) {
    Discipline& discipline = request.player.of<Discipline>();
    request.answer(replies::plain(43, replies::fields(std::uint8_t(Marks), std::uint16_t(discipline.marks))));
    send(request, "修行奖励", rewards, discipline.rewardsUpTo, discipline.marks);
}

// Any answer lights the mark on the main screen.
void tellNews(Request& request) {
    if (request.world.setting("discipline"))
        request.answer(replies::plain(43, replies::fields(std::uint8_t(News), std::uint16_t(Rewards))));
}

const on handlers[] = {
    {43, Daily, tellTasks<Daily>},  {43, Weekly, tellTasks<Weekly>}, {43, Rewards, tellAwards<Rewards>},
    {43, Gifts, tellAwards<Gifts>}, {43, Marks, tellMarks},          {43, News, tellNews},
};

}  // namespace

void exercise(Player& player, Exercise what) {
    Discipline& discipline = player.of<Discipline>();
    const int times = ++discipline.done[what];
    // Equal, not at least: the third enhancement of a day brings 5 marks, the fourth brings none.
    const auto completes = [&](const Task& task) { return task.what == what && task.asked == times; };
    if (std::ranges::any_of(daily, completes)) discipline.marks += marksOfDay;
    if (std::ranges::any_of(weekly, completes)) discipline.marks += marksOfWeek;
}

void sendGiftsOfLevel(Request& request) {
    Discipline& discipline = request.player.of<Discipline>();
    // Whoever first came at level 38 and is now at 61 gets the gifts for 40 and 60; another call
    // at 61 sends nothing.
    send(request, "修行礼包", gifts, discipline.giftsUpTo, request.player.character().level);
}

}  // namespace devserver
