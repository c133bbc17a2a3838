#pragma once

namespace rankList {

enum List { Level, Duel, Honour, Clan };
// The whole list comes as EventType_SortList.
void requestList(List list);

}  // namespace rankList
