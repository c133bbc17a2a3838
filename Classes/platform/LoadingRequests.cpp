#include "platform/LoadingRequests.h"

#include "core/Account.h"
#include "core/SendRequest.h"

namespace {
// Named after what they ask for. A bare 0 or 1 behind one says that it is only to be shown. The areas' own requests
// have other numbers there, which change something.
enum Message {
    ServerTime = 17,
    LoginBonus = 30,
    LimitedGifts = 38,
    Membership = 46,
    PracticeSites = 48,
    Retreats = 55,
    Expedition = 58,
    MailIds = 64,
    MailHeads = 65,
    DayPoints = 74,
    Tasks = 82,
    OpenTasks = 83,
    OwnClan = 97,
    ClanConstruction = 105,
    TowerChallenge = 189,
    Bag = 192,
    Arena = 197,
    OnlineGift = 207,
    FighterGear = 208,
    Hotel = 211,
    Store = 220,
    Player = 228,
    VipOfPortal = 230,
    Books = 236,
    Formations = 238,
};
// The pages of the shop. That 15 is not asked for came with the game.
constexpr int storeKinds[] = {1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14, 16, 17, 100};
}  // namespace

void loading::requestPlayer() {
    sendRequest(Player);
}

void loading::requestMarks() {
    sendRequest(DayPoints);
    sendRequest(TowerChallenge, u8(1));
    sendRequest(LoginBonus);
    constexpr int merit = 50;
    sendRequest(Expedition, u8(merit));
}

void loading::requestWorn(std::uint32_t fighterId) {
    constexpr int noSlot = 0, noPiece = 0;
    sendRequest(FighterGear, u32(fighterId), u8(noSlot), u32(noPiece));
}

void loading::requestClan() {
    sendRequest(OwnClan);
}

void loading::requestMails(const std::list<int>& ids) {
    // An id of 0 would be counted and left out, which came with the game; the list never has one.
    Buffer list;
    for (int id : ids)
        if (id) pushFields(list, u32(id));
    sendRequest(MailHeads, u8(ids.size()), list);
}

void loading::requestDetails() {
    sendRequest(Bag);
    sendRequest(OpenTasks);
    sendRequest(Tasks);
    sendRequest(PracticeSites);
    sendRequest(Formations, u8(0));
    sendRequest(Books, u8(0));
    sendRequest(Hotel, u8(0));
    sendRequest(OnlineGift, u8(1));
    sendRequest(Arena, u8(0), u8(0));
    sendRequest(ServerTime, u8(1));
    sendRequest(Retreats, u8(0));
    constexpr int skills = 3;
    sendRequest(ClanConstruction, u8(skills));
    for (int kind : storeKinds) sendRequest(Store, u8(kind));
    constexpr int firstPage = 0, idsOnPage = 100;
    sendRequest(MailIds, u8(firstPage), u8(idsOnPage));
    const VipInfo& vip = account().loginVars.vip;
    sendRequest(VipOfPortal, u16(vip.type), u16(vip.level), u8(vip.year));
    sendRequest(Membership);
    sendRequest(LimitedGifts, u8(1));
}
