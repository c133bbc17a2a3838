/*
 * Looks up announced activities in the model and turns their JSON, or a short text of pairs, into
 * plain structs for the native pages. The readers share readItems(), which takes an object of item
 * numbers and amounts. Nothing is cached: each call reads its input anew and returns its own copy.
 */
#include "UI/activity/ActivityData.h"

#include <json/json.h>

#include <algorithm>

#include "config/ListText.h"
#include "core/Account.h"
#include "core/Json.h"
#include "logic/DataManager.h"
#include "logic/records/Fighter.h"

namespace {

// The service names members by numbers: items, days, ranks, amounts.
template <class Visit>
void forEachNumbered(const Json::Value& object, Visit visit) {
    // An array or a null is passed over, since only an object has named members.
    if (!object.isObject()) return;
    for (auto member = object.begin(); member != object.end(); ++member)
        visit(ListText::integer(member.name()), *member);
}

ItemPackets readItems(const Json::Value& object) {
    ItemPackets items;
    forEachNumbered(object, [&](int id, const Json::Value& count) {
        items.push_back({std::uint32_t(id), json::number(count)});
    });
    return items;
}

// Exactly one item counts. An empty object, or one with two items, gives the default packet.
ItemPacket readOnlyItem(const Json::Value& object) {
    const ItemPackets items = readItems(object);
    return items.size() == 1 ? items.front() : ItemPacket();
}

}  // namespace

// The result points into the model's own list, so copy the record if it has to outlast a change of
// that list, as ActivityDlg does.
const ActInfo* activity::find(int id) {
    const std::vector<ActInfo>& all = model().getActs();
    const auto found = std::ranges::find(all, id, &ActInfo::id);
    return found == all.end() ? nullptr : &*found;
}

const Json::Value& activity::dataOf(int id) {
    const ActInfo* activity = find(id);
    return activity ? activity->data : Json::Value::nullSingleton();
}

activity::LoginRewards activity::readLoginRewards(const Json::Value& data) {
    using enum LoginRewards::State;
    // Taken days stand beside the other fields under their own number: "3": 1 means that the gift
    // of day 3 was taken.
    const auto isTaken = [&](int day) { return json::integer(data, std::to_string(day).c_str()) == 1; };
    const Json::Value& config = json::member(data, "cfg");

    LoginRewards rewards;
    rewards.today = json::integer(data, "day");
    rewards.daysInARow = json::integer(data, "c");
    rewards.start = json::integer(data, "start");
    rewards.takenToday = isTaken(rewards.today);
    rewards.everyDay = readOnlyItem(json::member(config, "base_reward"));
    // The items lie one level deeper here, as in {"2": {"101": 5}}. The outer key is not used.
    if (const Json::Value& inARow = json::member(config, "continue_reward"); inARow.isObject() && inARow.size() == 1)
        rewards.forDaysInARow = readOnlyItem(*inARow.begin());
    // Today's gift is not missed yet: on day 5 an untaken gift of day 3 is Missed, while that of
    // day 5 is still ToCome.
    forEachNumbered(json::member(config, "extra_reward"), [&](int day, const Json::Value& items) {
        rewards.gifts[day] = {readItems(items), isTaken(day) ? Taken : day < rewards.today ? Missed : ToCome};
    });
    return rewards;
}

activity::TopUpRewards activity::readTopUpRewards(const Json::Value& data) {
    constexpr std::size_t places = 5;
    TopUpRewards rewards;
    // JSON members come sorted as text, "10" before "9". The int keys restore the order of the
    // numbers.
    std::map<int, ItemPackets> byRank;
    forEachNumbered(json::member(data, "rank_cfg"),
                    [&](int rank, const Json::Value& items) { byRank[rank] = readItems(items); });
    // Gaps close up: ranks 1, 2 and 4 become the places 1, 2 and 3.
    for (const auto& [rank, items] : byRank)
        if (rewards.places.size() < places) rewards.places.push_back(items);

    forEachNumbered(json::member(data, "recharge_cfg"), [&](int amount, const Json::Value& items) {
        rewards.tiers.push_back({amount, readItems(items)});
    });
    // Needed for the same reason as the map above: as text, "1000" would come before "500".
    std::ranges::stable_sort(rewards.tiers, {}, &ChargeInfo::amount);
    return rewards;
}

ItemPackets activity::readBonus(const std::string& text) {
    ItemPackets items;
    for (const ListText::Entry& entry : ListText::entries(text, ";"))
        if (entry.parts == 2)
            items.push_back(
                {std::uint32_t(ListText::integer(entry.key)), std::uint32_t(ListText::integer(entry.value))});
    return items;
}
