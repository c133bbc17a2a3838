/*
 * Turns what the clan's screens want into messages to the server. The game's requests are a number
 * followed by fields whose widths are set by u8, u16, u32 and u64, and related jobs often share a
 * number and differ in their first byte. The memo board goes through Network instead, as a query
 * of named fields. The functions return nothing, so callers check their input beforehand and see
 * the outcome in later events.
 */
#include "UI/clan/ClanRequests.h"

#include "core/HttpConnect.h"
#include "core/Network.h"
#include "core/Pair.h"
#include "core/SendRequest.h"
#include "logic/DataManager.h"
#include "logic/records/Clan.h"
#include "logic/records/Player.h"
#include "platform/Client.h"

namespace {

// The first byte of request 100, from Expel as 1 to Appoint as 6. The values are sent, so a new
// name in the middle would change the meaning of those after it.
enum MemberOperation { Expel = 1, Accept, Refuse, Leave, HandOver, Appoint };
// The first byte of request 105. The numbers have gaps, so each is written out.
enum Construction { Sciences = 0, Donate = 2, Skills = 3, Upgrade = 5 };
// The first byte of request 107, counted from 0: SignIn is 3.
enum Depot { State, Items, HandOut, SignIn };

// The last field decides the job: check_id reads the board, msg writes to it and del_id deletes.
// The others, which say who asks and for which clan, are the same for all three.
template <class Value>
void askMemoBoard(const char* field, const Value& value) {
    Pair query;
    query.set("platform_id", Client::getPlatformId());
    query.set("a", "clan_msg");
    query.set("uid", model().getLoginVars().uid);
    query.set("sid", model().getLoginVars().sid);
    query.set("clan_id", model().getClanID());
    query.set("name", model().getUser().name);
    query.set(field, value);
    Network::sharedNetwork()->requestCommand(CommandType_ClanMemo, query);
}

}  // namespace

// --- All clans

void clan::requestClans(int camp, int first) {
    constexpr int noSearch = 0;
    // Shares its number and layout with requestSearch; the 0 in front marks a plain listing. For
    // camp 1 from entry 20 the fields are 0, 20, clansOnPage, 1 and an empty text.
    sendRequest(96, u8(noSearch), u16(first), u8(clansOnPage), u8(camp), std::string());
}

// The zeros would choose a page of the whole list.
void clan::requestSearch(SearchBy by, int camp, const std::string& text) {
    sendRequest(96, u8(by), u16(0), u8(0), u8(camp), text);
}

void clan::requestDetails(std::uint32_t clanId) {
    sendRequest(102, u32(clanId));
}

void clan::requestRanks(int count) {
    sendRequest(91, u16(0), u8(count));
}

void clan::requestAllRanks() {
    // Asks for as many as the model's all_len says at this moment, so that length must have
    // arrived earlier.
    requestRanks(model().getClanRanks().all_len);
}

void clan::requestJoin(std::uint32_t clanId) {
    sendRequest(99, u32(clanId));
}

void clan::requestFound(const std::string& name, const std::string& chatGroup, const std::string& declaration) {
    sendRequest(98, name, chatGroup, declaration);
}

// --- The player's own

void clan::requestOwnClan() {
    sendRequest(97);
}

void clan::requestStanding() {
    sendRequest(89, u16(0));  // the server wants the 0
}

void clan::requestText(Text which, const std::string& text) {
    sendRequest(101, u8(which), text);
}

// The one request that names a member without his server, and with the sign of a 32-bit number.
void clan::requestLeave() {
    // A uid above 2147483647 turns negative here: 3000000000 becomes -1294967296, and widening it
    // to 64 bits fills the upper half with ones. Smaller ones stay as they are.
    sendRequest(100, u8(Leave), u64(std::int32_t(model().getLoginVars().uid)));
}

// --- Members

void clan::requestMembers() {
    // The answer to this and to requestApplicants arrives as the same event, with this value as
    // its flag.
    sendRequest(103, u8(Members));
}

void clan::requestApplicants() {
    sendRequest(103, u8(Applicants));
}

void clan::requestAccept(std::uint64_t applicantId) {
    sendRequest(100, u8(Accept), u64(applicantId));
}

void clan::requestRefuse(std::uint64_t applicantId) {
    sendRequest(100, u8(Refuse), u64(applicantId));
}

// Off the clan's land first.
void clan::requestExpel(std::uint64_t memberId) {
    // Both messages go out one after the other. The second does not wait for an answer to the
    // first.
    sendRequest(landRequest(5), u64(memberId));
    sendRequest(100, u8(Expel), u64(memberId));
}

void clan::requestHandOver(std::uint64_t memberId) {
    sendRequest(100, u8(HandOver), u64(memberId));
}

void clan::requestPost(std::uint64_t memberId, int post) {
    // The only member operation here with a field after the id: the new post, in one byte.
    sendRequest(100, u8(Appoint), u64(memberId), u8(post));
}

// --- Construction

void clan::requestSciences() {
    sendRequest(105, u8(Sciences));
}

void clan::requestSkills() {
    sendRequest(105, u8(Skills));
}

void clan::requestDonate(int science, std::uint32_t silver) {
    constexpr int inSilver = 1;
    sendRequest(105, u8(Donate), u8(science), u8(inSilver), u32(silver));
}

void clan::requestUpgrade(int skill) {
    sendRequest(105, u8(Upgrade), u8(skill));
}

void clan::requestSignIn() {
    // Goes out under the depot's number, 107, and not under 105 like the rest of this section.
    sendRequest(107, u8(SignIn));
}

// --- Depot

void clan::requestDepotState() {
    sendRequest(107, u8(State));
}

void clan::requestDepotItems() {
    sendRequest(107, u8(Items));
}

void clan::requestHandOut(std::uint64_t memberId, int itemId, int count) {
    // The item and the count have two bytes each, so neither can be more than 65535.
    sendRequest(107, u8(HandOut), u64(memberId), u16(itemId), u16(count));
}

void clan::requestDepotLog(int lines) {
    sendRequest(108, u16(0), u8(lines));
}

// --- Memo board

// The web service wants the board's number from its last answer.
void clan::requestMemos() {
    askMemoBoard("check_id", model().getClanMemoAllID());
}

void clan::requestWriteMemo(const std::string& text) {
    // Sends the text as it is given. Blank texts and forbidden words are caught earlier, in
    // ClanMemoPage::post.
    askMemoBoard("msg", text);
}

void clan::requestDeleteMemo(int memoId) {
    askMemoBoard("del_id", memoId);
}
