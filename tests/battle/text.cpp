/*
 * Compares the written account of a battle with what its figures show. The first test has
 * BattleDebug describe a battle, replays the lines into sets of buffs and animations for each
 * step, then runs the same battle in the dialog and compares the figures with those sets. The
 * second calls the shared rule directly and notes which pictures each kind of effect adds or
 * removes. It is needed because the first cannot notice a mistake that both sides share.
 */
#include <filesystem>
#include <fstream>
#include <set>
#include <sstream>

#include "UI/battle/BattleDebug.h"
#include "base/Log.h"
#include "tests/battle/Battlefield.h"
#include "tests/core/Folder.h"

namespace {

struct battle_text : Battlefield {
    // The pictures of buffs on a figure.
    static std::set<std::string> buffs(Player* figure) {
        // A set, so two nodes with the same picture count once, just as a repeated line does in
        // Told.
        std::set<std::string> names;
        for (const auto& child : figure->getChildren())
            if (child->getShownText().starts_with("battle/buff/")) names.insert(child->getShownText());
        return names;
    }
    // Its animations: those over the head, on the body and beside the bar.
    static int animations(Player* figure) {
        int count = 0;
        for (const auto& child : figure->getChildren()) count += child->getZ() == 3;
        return count;
    }
};

// What the lines about a figure say that it shows.
struct Told {
    std::set<std::string> buffs;
    std::set<std::string> animations;
};

}  // namespace

TEST_F(battle_text, WordsTellWhatTheFiguresShow) {
    const BattleRecord record = replies::greatBattle("Ann", 7);
    const Folder folder;
    const auto back = std::filesystem::current_path();
    // The record is written under a relative name, so the working directory is changed for the
    // writing and the reading. It is set back before the first check, so that a failure cannot
    // leave later tests in this folder.
    std::filesystem::current_path(folder.path);
    BattleDebug words;
    words.debugBattle(read(record));
    std::ifstream file("battleRecord.txt");
    std::stringstream text;
    text << file.rdbuf();
    std::filesystem::current_path(back);
    EXPECT_EQ(text.str(), words.getText());
    EXPECT_TRUE(
        text.str().starts_with("战斗调试第1步：(己方2 Ann.S7)(attack逻辑)发动普通攻击 \n"
                               "战斗调试第1步：(敌方2 寨主)(defend逻辑)受击 \n"
                               "战斗调试第1步：(敌方2 寨主)(血量变化)HP: -260 \n"))
        << text.str();

    // The entry for a step holds what is on the figures once the lines of that step have been
    // applied.
    std::map<int, std::map<std::string, Told>> steps;  // by step and figure
    std::map<std::string, Told> now;
    int step = 1;
    // Taking str() above has not moved the read position, so this starts at the first line.
    for (std::string line; std::getline(text, line);) {
        const int number = std::atoi(line.c_str() + std::string("战斗调试第").size());
        // A line of a later step closes those before it. If step 2 is open and the line says 4,
        // then 2 and 3 both get the present state, as nothing changed in 3.
        for (; step < number; ++step) steps[step] = now;
        const std::size_t open = line.find('('), close = line.find(')');
        // The label runs from the bracket to the first space: "(己方2 Ann.S7)" gives "己方2", the side
        // and the slot. The reference also creates an entry for a figure that shows nothing, so
        // that it is compared too.
        Told& told = now[line.substr(open + 1, line.find(' ', open) - open - 1)];
        const std::string rest = line.substr(close + 1);
        const std::size_t id = rest.find("id: ");
        if (id == std::string::npos) continue;
        const std::string value = std::to_string(std::atoi(rest.c_str() + id + 4));
        const bool isBuff = rest.find("buff，") != std::string::npos;
        // The first six bytes are 添加 or 移除, two characters of three bytes each. The four after
        // them name the place, so the same id in two places counts as two animations.
        const std::string name = isBuff ? "battle/buff/" + value + ".png" : rest.substr(6, 4) + value;
        auto& shown = isBuff ? told.buffs : told.animations;
        if (rest.starts_with("添加")) shown.insert(name);
        if (rest.starts_with("移除")) shown.erase(name);
    }
    // The last step, and any after the last line, have no later line to close them.
    for (; step <= int(record.steps.size()); ++step) steps[step] = now;

    BattleDlg* dialog = open(record);
    int compared = 0;
    for (int at = 1; at <= int(record.steps.size()); ++at) {
        ASSERT_TRUE(until(9, [&] { return int(dialog->getCurrentStep()) == at; }));
        // A speech comes first in the sixth step; the shortest one lasts 0.6 seconds.
        until(at == 6 ? 1.1f : 0.3f, [] { return false; });
        // The figures are compared while the step is still running, so they must already show its
        // final state by now.
        for (const auto& [label, told] : steps[at]) {
            const bool own = label.starts_with("己方");
            const int slot = std::atoi(label.c_str() + std::string("己方").size());
            Player* figure = own ? dialog->getAttPlayer(slot) : dialog->getDefPlayer(slot);
            ASSERT_TRUE(figure) << label;
            // The fallen have faded with all they showed.
            if (figure->isDead()) continue;
            EXPECT_EQ(buffs(figure), told.buffs) << label << " in step " << at;
            // Animations are compared by number alone, buffs by their pictures.
            EXPECT_EQ(animations(figure), int(told.animations.size())) << label << " in step " << at;
            compared += int(told.buffs.size() + told.animations.size());
        }
    }
    // Without this the test would also pass if nothing had been shown or told.
    EXPECT_GT(compared, 5);
}

// Words and figures follow the same rule, so they would agree on a wrong one too.
TEST_F(battle_text, KindsOfEffectsShowTheirOwnPictures) {
    // Writes down each call in the order it arrives. The strings below are compared whole, so a
    // missing, additional or reordered call fails.
    struct Notes : battleRules::Figure {
        std::string text;
        void note(const char* what, int id) { text += format(" %s%d", what, id); }
        void buff_add(int id) override { note("buff+", id); }
        void buff_remove(int id) override { note("buff-", id); }
        void body_add(int id) override { note("body+", id); }
        void body_remove(int id) override { note("body-", id); }
        void icon_add(int id) override { note("icon+", id); }
        void icon_remove(int id) override { note("icon-", id); }
        void head_add(int id) override { note("head+", id); }
        void head_remove(int id) override { note("head-", id); }
        void change_model(int id) override { note("model", id); }
        void remove_model() override { text += " own model"; }
        void showBuffName(int id) override { note("name", id); }
    };
    // An ending kind removes the picture of its beginning, often the number before it: 31 removes
    // 30, 24 removes 23 and 110 removes 109. Others do not follow this, as 158 removes 154 and 167
    // adds 155. Kind 48 adds an icon and two buffs, and 49 takes all three away. For 131 the
    // model's number comes from the damage field, here 5000.
    for (auto [kind, shown] : std::vector<std::pair<int, std::string>>{{3, ""},
                                                                       {9, " head+9"},
                                                                       {31, " head-30"},
                                                                       {24, " icon-23"},
                                                                       {44, " icon+44"},
                                                                       {38, " body+38"},
                                                                       {71, " body-70"},
                                                                       {48, " icon+48 buff+48 buff+49"},
                                                                       {49, " icon-48 buff-48 buff-49"},
                                                                       {110, " buff-109"},
                                                                       {148, " name146"},
                                                                       {153, " buff+152"},
                                                                       {158, " buff-154"},
                                                                       {167, " buff+155"},
                                                                       {131, " model5000"},
                                                                       {132, " own model"}}) {
        Effect effect;
        effect.effectType1 = std::uint8_t(kind);
        effect.damage = 5000;
        Notes figure;
        battleRules::show(effect, figure);
        EXPECT_EQ(figure.text, shown) << kind;
    }
}
