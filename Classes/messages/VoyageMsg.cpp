/*
 * Turns a reply about voyages into one event and keeps nothing in the model. The first byte picks
 * what is read and which keys the event gets; a kind without a case yields an event with repType
 * alone. Joined builds the texts: commas part the values of a record, bars part the records and
 * the automatically selected fighters. Counts lie directly before their lists unless noted, so the
 * order of the reads is that of the wire.
 */
#include <concepts>

#include "base/Log.h"
#include "core/Pair.h"
#include "messages/ParserSupport.h"

// The voyages of the fighters. Scripts show them and want all as numbers and joined texts.
class VoyageMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        Pair event;
        const int type = body->readByte();
        event.set("repType", type);
        switch (type) {
            case 1:
                processSlotInfo(*body, event);
                break;
            case 2:
                processAutoSelect(*body, event);
                break;
            case 3:
                event.set("voyageStartSuccess", body->readByte());
                break;
            case 4:
                event.set("voyageCancelSuccess", body->readByte());
                break;
            case 7:
                processAllHeroes(*body, event);
                break;
            case 8:
                event.set("satisfyJob", body->readByte());
                event.set("satisfyQuality", body->readByte());
                break;
            case 9:
                event.set("hasAtLeastOneCompletedVoyage", body->readByte());
                break;
        }
        announce(EventType_Voyage, event);
    }

private:
    // "1,2,300"
    class Joined {
    public:
        explicit Joined(char separator = ',') : separator_(separator) {}
        void add(const std::string& text) {
            // Entries are counted, not characters, so an empty text keeps its place: "" and then
            // "a" give ",a".
            if (count_++) text_ += separator_;
            text_ += text;
        }
        // Bytes come out as digits too: 65 gives "65", not "A".
        template <std::unsigned_integral Number>
        void add(Number number) {
            add(std::to_string(number));
        }
        // At most six significant digits, without trailing zeros: 1.0 gives "1", 0.25 gives
        // "0.25".
        void add(float number) { add(format("%g", number)); }
        // The number of entries, then these.
        void addCounted(const Joined& list, unsigned entries) {
            add(entries);
            // The list goes in as one text with its own separators. An empty one is left out, or a
            // stray comma would follow the number.
            if (list.count_) add(list.text_);
        }
        const std::string& text() const { return text_; }
        unsigned count() const { return count_; }

    private:
        char separator_;
        std::string text_;
        unsigned count_ = 0;
    };

    static void processSlotInfo(IPacket& body, Pair& event) {
        Joined slots('|');
        readList(body, body.readByte(), [&](IPacket& in) { slots.add(readSlot(in)); });
        event.set("slotInfo", slots.text());

        // Within a voyage the count of its last list is not written: "1,600,11,12|2,90,13" is two
        // voyages, with two listed numbers and one.
        Joined voyages('|');
        readList(body, body.readByte(), [&](IPacket& in) {
            Joined voyage;
            voyage.add(in.readByte());
            voyage.add(in.readUInt());
            readList(in, in.readByte(), [&](IPacket& each) { voyage.add(each.readUInt16()); });
            voyages.add(voyage.text());
        });
        event.set("onGoingExplores", voyages.text());
        event.set("voyageLevel", body.readByte());
        // Not sent, but counted from the voyages just read.
        event.set("exectuableVoyageNumber", int(voyages.count()));
        event.set("voyageDiamondConsumeCount", body.readByte());
        event.set("levelupCount", body.readUInt16());
        event.set("exploredCount", body.readInt());
    }

    // What its numbers mean, only scripts know.
    static std::string readSlot(IPacket& body) {
        Joined slot;
        slot.add(body.readByte());
        slot.add(body.readByte());
        slot.add(body.readUInt16());
        Joined pairs;
        // This counts pairs, not single numbers: (1,5) and (2,6) become "2,1,5,2,6".
        unsigned count = readList(body, body.readByte(), [&](IPacket& in) {
            pairs.add(in.readByte());
            pairs.add(in.readByte());
        });
        slot.addCounted(pairs, count);
        slot.add(body.readFloat());
        slot.add(body.readByte());
        Joined rewards;
        count = readList(body, body.readByte(), [&](IPacket& in) {
            rewards.add(in.readUInt());
            rewards.add(in.readUInt());
        });
        slot.addCounted(rewards, count);
        Joined fighters;
        count = readList(body, body.readByte(), [&](IPacket& in) { fighters.add(in.readUInt16()); });
        slot.addCounted(fighters, count);
        // These two numbers are on the wire only if fighters are. Reading them for an empty slot
        // would take bytes from what follows.
        if (count) {
            slot.add(body.readUInt());
            slot.add(body.readUInt());
        }
        return slot.text();
    }

    static void processAutoSelect(IPacket& body, Pair& event) {
        Joined fighters('|');
        readList(body, body.readByte(), [&](IPacket& in) { fighters.add(in.readUInt16()); });
        event.set("autoSelectedHeroes", fighters.text());
    }

    static void processAllHeroes(IPacket& body, Pair& event) {
        // Reads count entries into one text under key and returns their number, which the later
        // lists need.
        const auto fill = [&](const char* key, unsigned count, auto readOne) {
            Joined list;
            readList(body, count, [&](IPacket& in) { list.add(readOne(in)); });
            event.set(key, list.text());
            return list.count();
        };
        const auto id = [](IPacket& in) { return std::uint32_t(in.readUInt16()); };
        const auto name = [](IPacket& in) { return in.readString(); };

        unsigned all = 0;
        // The keys stand in the order of the wire, each list behind its own count.
        for (const char* key : {"idleExtraRewardHeroes", "idleHeroes", "busyHeroes"})
            all += fill(key, body.readUInt16(), id);
        // Kept out of the sum, since the rest of the message has only names for these fighters.
        const unsigned extra = fill("extraRewardHeroes", body.readByte(), id);
        // One entry for each fighter of the first three lists.
        all &= 0xFFFF;  // as the server counts them
        // The lists from here on carry no count. With 2, 3 and 1 fighters in the first three, six
        // jobs, six potentials and six names follow, then the extra names.
        fill("jobIds", all, [](IPacket& in) { return std::uint32_t(in.readByte()); });
        fill("potentials", all, [](IPacket& in) { return in.readFloat(); });
        fill("AllName", all, name);
        fill("extraName", extra, name);
    }
};
static const ParserEntry<VoyageMsg> entry(Route::Main, 59);
