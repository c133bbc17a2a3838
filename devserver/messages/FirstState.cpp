#include "devserver/Requests.h"
#include "devserver/World.h"
#include "devserver/replies/Day.h"
#include "devserver/replies/Fields.h"
#include "devserver/replies/Modes.h"
#include "logic/records/Daily.h"
#include "logic/records/Modes.h"
#include "logic/records/Profile.h"

// While it loads, the client also asks how things stand in features that the player may open later. A feature that gets
// a file of its own takes its line from here.
namespace devserver {
namespace {

Reply tellPracticePlaces() {
    std::vector<JebelInfo> places;
    for (int type = 1; type <= 3; ++type)
        places.push_back({.type = std::uint8_t(type),
                          .speed = std::uint16_t(100 * type),
                          .cost = std::uint16_t(50 * (type - 1)),
                          .totalSpace = 20,
                          .occupySpace = std::uint8_t(4 * type)});
    return replies::practicePlaces(places);
}

Reply tellTavern() {
    HotelData tavern{.timeLeft = 600, .guaranteeLimit = 30};
    for (std::uint16_t fighter = 10; fighter < 16; ++fighter) tavern.fighters.push_back({fighter, 1000 * fighter});
    return replies::tavern(tavern);
}

template <class Build>
Handle always(Build build) {
    return [build](Request& request) { request.answer(build()); };
}

const on handlers[] = {
    {46, always([] {
         return replies::memberGifts({.list = {{0, {{14, 1}}}}});
     })},
    {48, always(tellPracticePlaces)},
    {58, always([] { return replies::expeditionMerit(0); })},
    // No clan war is due.
    {89, always([] {
         using namespace replies::literals;
         return replies::plain(89,
                               replies::fields(0_1, 2400_4, 300_4, 3_2, 2_2, 0_1, 0_4, 0_1, 0_1, 0_1, "", 4_4, 1_4));
     })},
    {207, always([] {
         return replies::onlineGift({.countDown = 300, .reward_list = {{14, 2}}});
     })},
    {211, always(tellTavern)},
    {230, [](Request&) {}},  // how the portal ranks the player
};

}  // namespace
}  // namespace devserver
