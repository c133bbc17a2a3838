#pragma once
#include <vector>

#include "devserver/replies/Reply.h"

struct CTRelationInfo;
struct ChatStruct;

// Chat and friends.
namespace replies {

Reply chatLine(const ChatStruct& line);  // 32
// 216: the list of type 1 is the black list.
Reply friends(int type, const std::vector<CTRelationInfo>& people);

}  // namespace replies
