/*
 * Reads the service's answer to a login into the account's loginVars and then fires
 * EventType_Vars, whether or not the login worked. parseLoginVars first resets the values that
 * must not survive from an earlier login, then stops early when the request or its answer failed,
 * so listeners find uid 0 in that case. With a good answer it goes on to the restrictions, feature
 * switches, activities, promotion, membership and payment settings. The helpers write into the
 * same LoginVars through vars_, or are handed a part of it.
 */
#include "core/Account.h"
#include "core/EventManager.h"
#include "core/HttpConnect.h"
#include "core/Json.h"

namespace {
// The features that the service can switch off, each by an object of this name.
struct Switch {
    const char* name;
    int LoginVars::*field;
    // The others keep the state of the previous login, which came with the game.
    bool isReset;
};
// A feature's object holds a number under disable, which goes to the field as it is: an arena
// object with disable 1 stores 1 in arena.
constexpr Switch switches[] = {
    {"arena", &LoginVars::arena, true},
    {"weeklyArena", &LoginVars::weeklyArena, true},
    {"abyss", &LoginVars::abyss, false},
    {"balancedArena", &LoginVars::balancedArena, false},
    {"expedition", &LoginVars::expedition, false},
    {"voyage", &LoginVars::voyage, false},
    {"trade", &LoginVars::trade, true},
    {"triggerGift", &LoginVars::triggerGift, false},
    {"giftPass", &LoginVars::giftPass, false},
    {"mortify", &LoginVars::mortify, true},
    {"onlineGift", &LoginVars::onlineGift, true},
};
}  // namespace

// What holds for the account on the chosen server. Uid and server_status tell the login flow how it went.
class LoginCommand : public CommandConnect {
public:
    void process() override {
        parseLoginVars();
        EventManager::sharedEventManager()->fire(EventType_Vars);
    }

private:
    // A reference into the account, so each assignment below is visible at once and nothing is
    // rolled back when parsing stops.
    LoginVars& vars_ = account().loginVars;

    void parseLoginVars() {
        vars_.uid = 0;
        vars_.server_status = serverOpen;
        vars_.server_tips.clear();
        vars_.land = {};
        vars_.fangxian = {};
        for (const Switch& feature : switches)
            if (feature.isReset) vars_.*feature.field = 0;

        Json::Value result;
        // Past the resets above, a failed login leaves the rest as it was: client_ip, activities,
        // promotion and membership still hold the previous login's values.
        if (!succeeded() || json::parseAnswer(received_, result) != 0) return;
        vars_.uid = json::integer(result, "uid");
        vars_.client_ip = json::text(result, "client_ip");
        json::read(result, "server_status", vars_.server_status);
        json::read(result, "server_tips", vars_.server_tips);
        readRestrict(result, "land", vars_.land);
        readRestrict(result, "fangxian", vars_.fangxian);
        // A feature that the answer doesn't name keeps what it has here: 0 if the loop above reset
        // it, otherwise the previous login's state.
        for (const Switch& feature : switches)
            if (json::has(result, feature.name))
                vars_.*feature.field = json::integer(json::member(result, feature.name), "disable");
        readActivities(result);
        readPromotion(json::member(result, "promotion"));
        readVip(json::member(result, "vip"));

        const Json::Value& pay = json::member(result, "pay");
        vars_.item_config = json::member(pay, "item_config");
        // Unlike item_config, which a good answer replaces in any case, product_config survives an
        // answer that lacks it.
        if (json::has(pay, "product_config")) vars_.product_config = pay["product_config"];
        const Json::Value& system = json::member(result, "system");
        vars_.home = json::integer(system, "home");
        vars_.bbs = json::integer(system, "bbs");
        json::read(result, "voice", vars_.voice);
        json::read(result, "voice_url", vars_.voice_url);
        json::read(result, "huangong", vars_.huangong);  // inheritance
        json::read(result, "fuwen", vars_.fuwen);
    }

    // An absent restriction leaves limits as parseLoginVars cleared them. The three numbers fill
    // CrowdRestrict by position, so their order must follow its fields.
    static void readRestrict(const Json::Value& result, const char* name, CrowdRestrict& limits) {
        if (!json::has(result, name)) return;
        const Json::Value& value = result[name];
        limits = {json::integer(value, "disable"), json::integer(value, "high"), json::integer(value, "low")};
    }

    void readActivities(const Json::Value& result) {
        vars_.act_home.clear();
        if (const Json::Value& menus = json::member(result, "act_home"); menus.isArray()) {
            // Positions count from 1 in the order of the answer, so the first menu is act_home[1].
            int position = 0;
            for (const Json::Value& menu : menus)
                vars_.act_home[++position] = {json::text(menu, "file"), json::integer(menu, "layer"),
                                              json::integer(menu, "w"), json::integer(menu, "h"),
                                              json::integer(menu, "x"), json::integer(menu, "y"),
                                              json::text(menu, "type"), json::integer(menu, "subid")};
        }
        vars_.acts.clear();
        if (const Json::Value& acts = json::member(result, "act_list"); acts.isArray())
            for (const Json::Value& act : acts)
                vars_.acts.push_back({json::integer(act, "id"), json::integer(act, "type"), json::text(act, "icon"),
                                      json::text(act, "name"), json::member(act, "data"), json::integer(act, "level")});
    }

    // For scripts: pairs of an id and its value, in a list or under names that nobody reads.
    void readPromotion(const Json::Value& promotion) {
        // A pair such as [7, 3] becomes promotion[7] = 3. A later pair with the same id replaces
        // the earlier one, and entries that aren't arrays are passed over.
        vars_.promotion.clear();
        for (const Json::Value& entry : promotion)
            if (entry.isArray()) vars_.promotion[std::uint16_t(json::integer(entry[0u]))] = json::integer(entry[1u]);
    }

    void readVip(const Json::Value& value) {
        // It outlives an answer without a membership, as the game always had it.
        const int useGameVip = vars_.vip.usegamevip;
        vars_.vip = {};
        vars_.vip.usegamevip = useGameVip;
        const int type = json::integer(value, "type");
        // Any other type leaves the cleared membership, with just usegamevip put back; for these
        // two types the answer's own usegamevip takes over.
        if (type != vipOfPortal && type != vipOfOtherPlatform) return;
        vars_.vip = {type,
                     json::integer(value, "level"),
                     json::integer(value, "year"),
                     json::integer(value, "usegamevip"),
                     json::text(value, "name"),
                     json::text(value, "vipname"),
                     json::integer(value, "discount"),
                     json::integer(value, "openpackage")};
    }
};
static const CommandEntry<LoginCommand> entry(CommandType_Login);
