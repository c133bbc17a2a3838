#pragma once

class IPacket;
struct Battle;

// Reads the record of a battle, as it comes in several messages and from stored reports.
class BattleDataParser {
public:
    // Reads from the current position to the end. The caller has emptied the battle and set what came before the
    // record. False when the record is cut short: the battle must then be neither shown nor kept.
    // On success the record is also stored as it came, if the battle has a report id. Then switchAB() puts the player
    // on side A.
    static bool parseBattleData(IPacket* body, Battle& battle);

    // Exchanges the sides if the player is on side B.
    static void switchAB(Battle& battle);
};
