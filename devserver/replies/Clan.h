/*
 * Declares the builders of clan replies, which turn records or single values into finished
 * messages with the numbers noted beside them. They take what they send as arguments, so whoever
 * calls them has to change the clan's data first and pass the result.
 */
#pragma once
#include <string>
#include <vector>

#include "devserver/replies/Reply.h"
#include "logic/records/Clan.h"

// The player's own clan, and others.
namespace replies {

Reply noClan();                        // 97
Reply clan(const ClanSelfInfo& clan);  // 97
// 96: a page of the list, from place `first`, or what a search found.
Reply clans(int total, int first, const std::vector<ClanItemInfo>& page);
Reply clanDetails(const ClanSomeOneInfo& clan);                          // 102
// The total is sent as given and is not derived from the entries, so a shortened list can still
// report the full number.
Reply clanRanks(int total, const std::vector<ClanRankItem>& best);       // 91
Reply clanJoined(int result);                                            // 99
Reply clanFounded(int result);                                           // 98
Reply clanMates(const std::vector<ClanMateInfo>& mates);                 // 103
Reply clanApplicants(const std::vector<ClanApplyInfo>& applicants);      // 103
// Carries the outcome of the operation for one member, success or not.
Reply clanMateOperated(int operation, bool done, std::uint64_t member);  // 100

// 104
Reply clanMatesChanged();
Reply clanMateExpelled(std::uint64_t member);
Reply clanNotice(const std::string& text);
Reply clanDeclaration(const std::string& text);
Reply clanContribution(std::uint32_t contribution);

// 105: the sciences of the clan, and what they give its members.
Reply clanSciences(const std::vector<ClanScienceItem>& sciences);
// Sends a single science with its new state, where clanSciences() sends the list.
Reply clanScienceGrown(const ClanScienceItem& science);
Reply clanSkills(const std::vector<ClanSKillItem>& skills);
Reply clanSkillGrown(const ClanSKillItem& skill);

Reply clanDepot(const ClanDepotBase& depot);                                    // 107
Reply clanDepotItems(const std::vector<ClanDepotItem>& items);                  // 107
Reply clanDepotTakenOut(const ClanDepotItem& item);                             // 107
// As with the ranks, the total is independent of how many lines are passed; at most 255 of those
// fit.
Reply clanDepotLog(int total, const std::vector<ClanDepotRecordItem>& newest);  // 108

}  // namespace replies
