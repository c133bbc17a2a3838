#pragma once

namespace rankList {

enum List { Level, Duel, Honour, Clan };
// The whole list comes as EventType_SortList.
void requestList(List list);
// The player's own places in all of them.
void requestOwnPlaces();

}  // namespace rankList
