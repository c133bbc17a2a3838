#include <algorithm>

#include "config/CittaIds.h"
#include "config/ConfigManager.h"
#include "config/FighterConfig.h"
#include "config/ItemConfig.h"
#include "config/TaskConfig.h"
#include "devserver/Goods.h"
#include "devserver/World.h"
#include "devserver/messages/Tutorial.h"
#include "devserver/replies/Fields.h"
#include "logic/GuideTasks.h"
#include "logic/records/ItemKinds.h"
#include "logic/rules/EmbedRules.h"
#include "logic/rules/FighterRules.h"
#include "logic/rules/PracticeRules.h"
#include "logic/rules/SkillRules.h"
#include "logic/rules/WearRules.h"

// The switch guide.task: a stand-in sends what the client would have sent, so the player is left as play leaves him.
namespace devserver::tutorial {
namespace {

using namespace replies::literals;  // 1_2 is a 1 of two bytes

ItemInfo itemOf(int itemId) {
    return tables().getItemConfig()->getItemInfo(itemId);
}

class StandIn {
public:
    StandIn(Player& player, const std::string& package) : player_(player), world_(package) {}

    void play(int task) {
        enum : std::uint8_t { Accept, HandIn };
        send(84, task, std::uint8_t(Accept), 0_4, 0_2);
        learn(task);
        for (Task& running : player_.tasks) running.isCompleted = 1;
        send(84, task, std::uint8_t(HandIn), choiceOf(task), 1_2);
    }

private:
    // What the guide has him do while this is his task. Items 18 to 21 are boxes of gear.
    void learn(int task) {
        const int book = vocation() == 1 ? 1200 : vocation() == 2 ? 1204 : 1207;
        constexpr int washingPill = 509, gainArtBook = 21202;
        switch (task) {
            case 2:
            case 201:
            case 18:
            case 21:
                return dress();
            case 13:
                return use(18);
            case recruitingTask:
                return send(209, 0_1);  // hires the first fighter in the tavern
            case 32:
                return enhance(worn(WornSlot::Weapon), false, 1);
            case 33:
                use(19);
                return dress();
            case 36:
                for (int slot = WornSlot::Weapon; slot <= WornSlot::Ring; ++slot) enhance(worn(slot), false, 1);
                return;
            case 47:
                return send(241, 0_1);  // chooses a camp
            case hookTask:
                use(20);
                return dress();
            case 55:
                enhance(swordNumber(), false, 4);
                return enhance(swordNumber(), true, 6);
            case 56:
                return setGem(EmbedRules::firstLessonGem);
            case 60:
                return setGem(EmbedRules::secondLessonGem);
            case 211:
                use(21);
                return dress();
            case 213:
                return send(237, std::uint8_t(2 * (vocation() - 1)));  // buys his book
            case 214:
                study(book);
                return train(Level, getCittaIDLevel1FromItemID(unsigned(book)), Upgrade);
            case 216:
                send(51, std::uint8_t(PracticeRules::commonSite));  // begins a practice, and takes part
                send(52, 0_1, me());
                return fillAcupoint(1);
            case 80:
                for (int acupoint = 2; acupoint <= 8; ++acupoint) {
                    // Before these two the guide has him fill up his cultivation.
                    if (acupoint == 2 || acupoint == 8) send(166, me());
                    fillAcupoint(acupoint);
                }
                return study(gainArtBook);
            case 90:
                return use(9577);  // calls the drummer
            case 221:
                // From this potential on the guide has no lesson in washing.
                while (player_.character().potential_1 < 1.2f && held(player_, washingPill))
                    send(223, me(), std::uint8_t(FighterRules::PotentialSafe));
                return;
            case 225:
                return send(180, 0_2, swordNumber(), 0_1);  // purifies it
        }
    }

    // -- Items and gear

    bool suits(const ItemInfo& item) { return !item.career || item.career == vocation(); }

    // The first award that suits him; the server looks at it only where there is a choice. Awards stand in threes, each
    // beginning with its item.
    int choiceOf(int task) {
        const std::vector<int> awards = tables().getTaskConfig()->GetTaskInfoById(task).awardToolList;
        for (std::size_t i = 0; i < awards.size(); i += 3)
            if (awards[i] && suits(itemOf(awards[i]))) return awards[i];
        return 0;
    }

    void use(int item) { send(195, item, /*bound*/ 0_1, /*count*/ 1_2, /*fighter*/ 0_4, /*mode*/ 0_1); }

    // Everybody puts on what is of a higher level than what he wears.
    void dress() {
        for (const Fighter& fighter : player_.fighters)
            for (int slot = WornSlot::TransformTrump; slot <= WornSlot::Implement; ++slot)
                for (const Equipment& piece : std::vector(player_.pieces)) {
                    const ItemInfo item = itemOf(piece.eqId);
                    const auto old = fighter.equipments.find(slot);
                    const bool isBetter =
                        old == fighter.equipments.end() || itemOf(old->second.eqId).level < item.level;
                    if (item.type == WearRules::typeOf(slot) && item.level <= fighter.level && isBetter)
                        send(208, int(fighter.id), std::uint8_t(WornSlot::code(slot)), piece.itemId);
                }
    }

    unsigned worn(int slot) { return player_.character().equipments.at(slot).itemId; }

    unsigned swordNumber() {
        const auto inBag = std::ranges::find(player_.pieces, sword.eqId, &Equipment::eqId);
        return inBag == player_.pieces.end() ? worn(WornSlot::Weapon) : inBag->itemId;
    }

    void enhance(unsigned piece, bool fineMaterial, std::uint8_t level) {
        send(176, 0_2, piece, std::uint8_t(fineMaterial), /*count*/ std::uint16_t(level), /*target*/ level);
    }

    // Punches a hole into the sword, and puts the gem into it.
    void setGem(std::uint16_t gem) {
        send(177, 0_2, swordNumber());
        send(178, 0_2, swordNumber(), gem, 0_1);
    }

    // -- Arts and acupoints

    enum Training { Acupoint = 41, Equip = 44, Level = 46 };
    enum LevelArgument : std::uint8_t { Upgrade = 1 };
    void train(Training what, unsigned value, std::uint8_t argument = 0) {
        send(126, me(), std::uint8_t(what), value, argument);
    }

    void study(int book) {
        use(book);
        train(Equip, getCittaIDLevel1FromItemID(unsigned(book)));
    }

    void fillAcupoint(int acupoint) {
        for (int level = 1; level <= SkillRules::fullLevel; ++level)
            train(Acupoint, unsigned((acupoint - 1) << 16 | level));
    }

    // -- The player, and his line to the handlers

    int me() { return player_.character().id; }
    int vocation() { return int(tables().getFighterConfig()->getFighterInfo(me()).type); }

    template <class... Fields>
    void send(int id, const Fields&... fields) {
        Request request{.id = id,
                        .compressed = false,
                        .body = Packet(replies::fields(fields...).data()),
                        .player = player_,
                        .world = world_,
                        .visit = visit_,
                        .answer = [](const Reply&) {},
                        .later = [](float, Handle) {}};
        (*handlerFor(id))(request);
    }

    Player& player_;
    World world_;  // of its own, since no switch is to make a lesson fail
    Visit visit_;
};

}  // namespace

void skipTo(Player& player, const World& world, int taskId) {
    StandIn standIn(player, world.package);
    for (int task : guideTasks) {
        if (task == taskId) return;
        standIn.play(task);
    }
}

}  // namespace devserver::tutorial
