#pragma once
#include <cstdint>
#include <string>

// What the clan's screens ask of the servers. War and land have requests of their own.
namespace clan {

// -- All clans

constexpr int clansOnPage = 5;
constexpr int bothCamps = 2;
enum class SearchBy { Name = 1, Leader };

void requestClans(int camp, int first);
void requestSearch(SearchBy by, int camp, const std::string& text);
void requestDetails(std::uint32_t clanId);
// The best so many. The answer also says how many there are in all.
void requestRanks(int count);
// As many as the last answer said there are in all.
void requestAllRanks();
void requestJoin(std::uint32_t clanId);
// The chat group is a number on the messaging platform, empty where there is none.
void requestFound(const std::string& name, const std::string& chatGroup, const std::string& declaration);

// -- The player's own

enum class Text { Notice = 1, Declaration };

void requestOwnClan();
// The clan's rank and record of the week, which come with the state of the war.
void requestStanding();
void requestText(Text which, const std::string& text);
void requestLeave();

// -- Members

// As EventType_ClanMatesArrived tells them apart, by its "flag".
enum People { Members, Applicants };

void requestMembers();
void requestApplicants();
void requestAccept(std::uint64_t applicantId);
void requestRefuse(std::uint64_t applicantId);
void requestExpel(std::uint64_t memberId);
void requestHandOver(std::uint64_t memberId);
void requestPost(std::uint64_t memberId, int post);

// -- Construction

void requestSciences();
void requestSkills();
void requestDonate(int science, std::uint32_t silver);
void requestUpgrade(int skill);
void requestSignIn();

// -- Depot

// Also tells whether the player has signed in today.
void requestDepotState();
void requestDepotItems();
void requestHandOut(std::uint64_t memberId, int itemId, int count);
// The newest so many. The answer also says how many there are in all.
void requestDepotLog(int lines);

// -- Memo board, at the web service. Each is answered with the whole board.

void requestMemos();
void requestWriteMemo(const std::string& text);
void requestDeleteMemo(int memoId);

}  // namespace clan
