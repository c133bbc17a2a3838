#pragma once
#include <list>

class IPacket;
struct AthlTypeInfo;
struct FightInfo2;

// Lists of the daily challenges, which two messages bring.
void readChallengeTypes(IPacket& body, std::list<AthlTypeInfo>& types);
void readChallengeRivals(IPacket& body, std::list<FightInfo2>& rivals);
