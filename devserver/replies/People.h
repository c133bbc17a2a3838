#pragma once
#include <vector>

#include "devserver/replies/Reply.h"

struct CTRelationInfo;
struct ChatAloneFriend;
struct ChatFlauntFighter;
struct ChatStruct;
struct Equipment;

// Chat and friends.
namespace replies {

Reply chatLine(const ChatStruct& line);  // 32
// 34: one of id 0 is nobody.
Reply foundPlayer(const ChatAloneFriend& player);
// 254/35: what a link leads to, and whose it is.
Reply shownOff(const ChatAloneFriend& owner, const Equipment& piece);
Reply shownOff(const ChatAloneFriend& owner, const ChatFlauntFighter& fighter);
Reply nothingShownOff();

// 216: the list of type 1 is the black list.
Reply friends(int type, const std::vector<CTRelationInfo>& people);
Reply friendActionDone(int operation);               // 217
Reply signature(int type, const std::string& text);  // 23: type 2 when he asked for it, 3 when he changed it

}  // namespace replies
