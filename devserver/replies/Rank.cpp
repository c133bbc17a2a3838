/*
 * Builds a ranking as message 218: the list, the player's own place and the count, then one record
 * for each entry. The width of an entry's value depends on the list.
 */
#include "devserver/replies/Rank.h"

#include "devserver/replies/Fields.h"
#include "logic/records/Rank.h"

namespace replies {

Reply rankList(int list, int ownPlace, const std::vector<CTRanklistInfo>& entries) {
    // The one-byte count limits a list to 255 entries.
    Buffer body = fields(std::uint8_t(list), std::uint32_t(ownPlace), std::uint8_t(entries.size()));
    for (const CTRanklistInfo& entry : entries) {
        body.pushRaw(fields(entry.raw_name, entry.platform, entry.level, entry.country).data());
        // Only experience needs 64 bits.
        if (list == 0)
            body.push(entry.rankValue);
        else
            body.push(std::uint32_t(entry.rankValue));
        body.push(entry.clanName);
    }
    return plain(218, body);
}

}  // namespace replies
