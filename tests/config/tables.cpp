/*
 * Checks the lookups of the configuration tables: which row wins among duplicates, how odd values
 * are read, and what comes back for an unknown key. A test writes small XML tables through the
 * fixture, then asks the shared ConfigManager for the table and compares the answers. The order
 * matters, because a table that is already loaded does not follow a later write without a restart.
 * Several tests also make lookups in a certain order, since some answers depend on what was looked
 * up before.
 */
#include <gtest/gtest.h>

#include <tuple>

#include "config/AcupointConfig.h"
#include "config/AutoFightConfig.h"
#include "config/BattleBuffConfig.h"
#include "config/BattleConfig.h"
#include "config/CittaDataConfig.h"
#include "config/CittaEffectConfig.h"
#include "config/CittaIds.h"
#include "config/CittaNewConfig.h"
#include "config/ClanScienceConfig.h"
#include "config/ClimbTowerConfig.h"
#include "config/ConfigManager.h"
#include "config/CopyConfig.h"
#include "config/EqSoulFormularConfig.h"
#include "config/EquipSuitConfig.h"
#include "config/FighterHunHaiConfig.h"
#include "config/FormConfig.h"
#include "config/FormMapConfig.h"
#include "config/GeneralConfig.h"
#include "config/HelpConfig.h"
#include "config/HotelQiYuanConfig.h"
#include "config/ItemConfig.h"
#include "config/ItemUpgradeConfig.h"
#include "config/LevelConfig.h"
#include "config/LuaMarketDlgConfig.h"
#include "config/LuaPageConfig.h"
#include "config/MapConfig.h"
#include "config/MapObjectConfig.h"
#include "config/MarketAvailableItemConfig.h"
#include "config/ModelAccess.h"
#include "config/MonsterConfig.h"
#include "config/NameConfig.h"
#include "config/PackExtendConfig.h"
#include "config/ScreenTables.h"
#include "config/ShenQiEmConfig.h"
#include "config/ShenQiSkillUpgradeConfig.h"
#include "config/SkillConfig.h"
#include "config/SkillDataConfig.h"
#include "config/SoulConfig.h"
#include "config/SoulStrengthConfig.h"
#include "config/SpecialBuffConfig.h"
#include "config/StoryAnimationConfig.h"
#include "config/StoryConfig.h"
#include "config/TaskConfig.h"
#include "config/TowerConfig.h"
#include "core/Account.h"
#include "core/Lang.h"
#include "tests/config/TableFiles.h"

// Gives each test its own TableFiles, while the manager behind "tables" is the shared one.
class config_tables : public testing::Test {
protected:
    TableFiles files;
    ConfigManager& tables = *ConfigManager::sharedConfigManager();
};

TEST_F(config_tables, CompiledInCurvesAreWhole) {
    auto* levels = tables.getLevelConfig();
    unsigned long sum = 0;
    // The range runs past both ends of the curve, so the total also covers what levels outside 1
    // to 250 give.
    for (int level = -1; level <= 251; ++level) sum += levels->getSumExpByLevel(level);
    EXPECT_EQ(sum, 2832109390628588374u);
    EXPECT_EQ(levels->getExpByLevel(2), 453u);
    // The experience of one level is the difference of two sums, here 355060436495764000. It needs
    // 64 bits.
    EXPECT_EQ(levels->getExpByLevel(250), 1000335596484620000u - 645275159988856000u);
    for (int level : {-1, 0, 251}) EXPECT_EQ(levels->getExpByLevel(level), 0u) << level;

    auto* chances = tables.getShenQiSkillUpgradeConfig();
    int total = 0;
    for (int row = 0; row < 8; ++row)
        for (int column = 0; column < 9; ++column) total += chances->getRatio(row, column);
    // The total covers the whole grid of 8 rows and 9 columns, so a change to a single number
    // shows, unless another one offsets it.
    EXPECT_EQ(total, 2408);
    EXPECT_EQ(chances->getRatio(3, 8), 24);
    // Outside the grid the answer is -1, which cannot be confused with a chance of 0.
    for (auto [row, column] : {std::pair(8, 0), std::pair(0, 9), std::pair(-1, 0)})
        EXPECT_EQ(chances->getRatio(row, column), -1);
}

TEST_F(config_tables, ItemNamedInOtherCharactersIsFoundToo) {
    files.write("item_new", "<item id='1' name='长剑' color='3'/>");
    Lang::sharedLang()->init();
    // The second spelling is the traditional form of the name in the table. Both must lead to the
    // same row while this language is set.
    account().clientInfo.lang = "tw";
    for (const char* name : {"长剑", "長劍"})
        EXPECT_EQ(tables.getItemConfig()->getItemInfoByName(name).color, 3) << name;
    // The account is shared, so the language must not stay set for the tests that follow.
    account().clientInfo.lang = "";
}

TEST_F(config_tables, ItemsAreFoundByIdAndByName) {
    // The rows carry a comment, stray text, a repeated id and a repeated name. The pile "1x" is
    // read up to the first character that is no digit, giving 1.
    files.write("item_new", R"(
        <!-- the first row of an id is the item -->
        <item id="1" name="剑" type="1" color="3" pile="1x" tips="利" imageId="g1"/> stray text
        <item id="1" name="旧剑" type="2"/>
        <item id="9" name="丹" type="20" pile="20"/>
        <item id="12" name="鼎" type="12"/>
        <item id="13" name="丹" type="20"/>)");
    files.write("onlyEq", "<r id='1'/>");
    // Id 1 is in groups 1 and 2 and id 9 is in group 2, so the two share a group although their
    // first rows differ.
    files.write("onlyEq2", "<r id='1' group='1'/><r id='9' group='2'/><r id='1' group='2'/>");
    files.write("ShenQiRestrictSanXianIdConfig", "<r shenqi_id='12' SanXianId='77'/><r shenqi_id='9' SanXianId='5'/>");
    auto* items = tables.getItemConfig();

    // The two kinds of miss differ: an unknown id gives type 0, an unknown name type -1. "旧剑"
    // counts as unknown because it stands on the second row of id 1.
    ItemInfo missing = items->getItemInfo(4), nameless = items->getItemInfoByName("旧剑");
    EXPECT_EQ(std::tuple(missing.id, missing.type, missing.career, missing.useable), std::tuple(0, 0, -1, -1));
    EXPECT_EQ(std::tuple(nameless.id, nameless.type, nameless.pile), std::tuple(0, -1, -1));
    // A chat line may name an item that nobody has looked at yet.
    EXPECT_EQ(items->getItemInfoByName("丹").pile, 20);
    EXPECT_EQ(items->getItemInfo(1).name, "剑");
    EXPECT_EQ(items->getItemInfo(1).pile, 1);
    // The table has four different ids, but the list has two entries, as many as the items found
    // so far, 9 and 1. More lookups before this line could change the count.
    EXPECT_EQ(items->getItemList().size(), 2u);

    EXPECT_TRUE(items->isOnlyEq(1) && !items->isOnlyEq(9));
    EXPECT_TRUE(items->onlyEq2GroupSame(1, 9));
    EXPECT_FALSE(items->onlyEq2GroupSame(1, 12) || items->isOnlyEq2(12));
    EXPECT_EQ(items->getShenQiRestrictSanXianId(12), 77);
    // The table has a row for 9 as well, yet the answer is -1. Item 9 is of type 20, while item 12
    // is of type 12.
    EXPECT_EQ(items->getShenQiRestrictSanXianId(9), -1);
}

TEST_F(config_tables, BooksTeachTheirMindArts) {
    // The pairs sit on the edges of two item ranges. From 1200 to 1409 the class is the item less
    // 1199; from 21001 to 29999 it is the item less 20790, so that 211 follows 210. Outside them
    // it is 0.
    for (auto [item, cittaClass] :
         {std::pair(1199u, 0u), {1200u, 1u}, {1409u, 210u}, {1410u, 0u}, {21001u, 211u}, {29999u, 9209u}, {30000u, 0u}})
        EXPECT_EQ(getCittaClassFromItemID(item), cittaClass) << item;
    // The way back divides by 100 first: 21099 gives class 210 and item 1409, while 21100 gives
    // class 211 and item 21001. Class 9210 is past the end and gives 0.
    for (auto [citta, item] : {std::pair(21099u, 1409u), {21100u, 21001u}, {920999u, 29999u}, {921000u, 0u}})
        EXPECT_EQ(getItemIDFromCittaID(citta), item) << citta;
    // Item 1200 has class 1, and level 1 of it is 1 * 100 + 1.
    EXPECT_EQ(getCittaIDLevel1FromItemID(1200), 101u);
}

TEST_F(config_tables, GearTables) {
    // Both suits hold 1002 and 1003. The first suit answers for 1003, but its 1002 has a space in
    // front and is passed over, so suit 2 answers for that one.
    files.write("equipSuit", "<s id='1' ids='1001, 1002,1003,'/><s id='2' adds2='7' ids='1003,1002'/>");
    EXPECT_EQ(tables.getEquipSuitConfig()->getEquipSuitInforByEqId(1003).id, 1);
    EquipSuitInfor second = tables.getEquipSuitConfig()->getEquipSuitInforByEqId(1002);
    EXPECT_EQ(std::tuple(second.id, second.adds2), std::tuple(2, 7));
    // A piece can belong to a suit other than the one that its lookup gives.
    EXPECT_TRUE(EquipSuitConfig::isEquipmentBelongToSuit(1003, second));
    EXPECT_EQ(tables.getEquipSuitConfig()->getEquipSuitInforByEqId(5).id, 0);

    files.write("eqSoulFormular", "<r type='1' formular='2' level='3' realItemId='7001' num='2.9'/>");
    // The fraction is cut off, not rounded: 2.9 becomes 2.
    EXPECT_EQ(tables.getEqSoulFormularConfig()->getESFByTypeFormulaItemId(1, 2, 3).num, 2);

    // Materials are ranges with both ends included. 15 lies in both rows and takes the first, 30
    // is the upper end of the second, and 31 lies in neither and gives zeros. The num stays text
    // because it may hold a list.
    files.write("itemUpgrade", R"(<r start_id="10" over_id="19" result_id="30" num="3"/>
                                  <r start_id="15" over_id="30" result_id="40" num="1,1"/>)");
    auto* recipes = tables.getItemUpgradeConfig();
    EXPECT_EQ(recipes->getItemUpgradeInfoByMaterial(15).result_id, 30);
    EXPECT_EQ(recipes->getItemUpgradeInfoByMaterial(30).num, "1,1");
    EXPECT_EQ(recipes->getItemUpgradeInfoByResult(30).start_id, 10);
    EXPECT_EQ(recipes->getItemUpgradeInfoByMaterial(31).over_id, 0);

    files.write("packextend", "<r capacity='150' gold='5'/><r capacity='200' gold='9'/>");
    // The lookup takes the present capacity and gives the next step: 150 leads to the row of 200
    // with its price of 9. At 200 nothing follows, so the result is empty.
    EXPECT_EQ(tables.getPackExtendConfig()->getPackExtendInfo(150).gold, 9);
    EXPECT_EQ(tables.getPackExtendConfig()->getPackExtendInfo(200).capacity, 0);

    files.write("shenqi_em", "<r goodId='1' extra_value3='5'/><r goodId='1' extra_value3='6'/>");
    // The first of two rows with the same goodId is kept. This getter returns a pointer, so
    // callers have to expect null for an unknown id.
    EXPECT_EQ(tables.getShenQiEmConfig()->getInfoByID(1)->extra_value3, 5);
    EXPECT_EQ(tables.getShenQiEmConfig()->getInfoByID(2), nullptr);
}

TEST_F(config_tables, SkillsAndMindArts) {
    // The base name is what stands before "LV". A name without that mark gives an empty base name,
    // and so does one with a lone V or a skill that is not in the table.
    files.write("skill", "<s id='1' name='剑诀LV1' XXI='3'/><s id='2' name='剑诀'/><s id='3' name='V剑'/>");
    for (auto [id, name] : std::map<int, std::string>{{1, "剑诀"}, {2, ""}, {3, ""}, {4, ""}})
        EXPECT_EQ(tables.getSkillConfig()->getSkillInfo(id).baseName, name) << id;

    files.write("skillData",
                R"(<s id="0" specialbuff=""/><s id="102" specialbuff="3,,7"/><s id="-1" specialbuff="0"/>)");
    using Texts = std::vector<std::string>;
    // The family is the skill divided by 100 and cut towards zero: 10203 gives 102, 99 gives 0 and
    // -150 gives -1. Family 3 has no row, hence type -1. Empty parts of a list are dropped, so
    // "3,,7" has two entries.
    for (auto [skill, type, buffs] : std::vector<std::tuple<int, int, Texts>>{
             {10203, 0, {"3", "7"}}, {99, 0, {}}, {-150, 0, {"0"}}, {300, -1, {}}}) {
        SkillDataInfo family = tables.getSkillDataConfig()->getSkillDataInfoBySkillId(skill);
        EXPECT_EQ(std::tuple(family.type1, family.specialbuff), std::tuple(type, buffs)) << skill;
    }

    files.write("cittaNew", "<c id='101' effect='7' fighterID='12'/><c id='102' effect='7'/>");
    // Two rows share effect 7 and the first one answers. The second has no fighterID and reads as
    // 0, whereas an unknown row has effect -1.
    EXPECT_EQ(tables.getCittaNewConfig()->getCittaNewInforByEffect(7).fighterID, 12);
    EXPECT_EQ(tables.getCittaNewConfig()->getCittaNewInforById(102).fighterID, 0);
    EXPECT_EQ(tables.getCittaNewConfig()->getCittaNewInforById(1).effect, -1);
    // The skill is cut to 3 while the other values keep their fraction. The attribute antimagic
    // ends up in the slot SR.
    files.write("cittaEffect", "<c id='7' skill='3.9' str='12.5' antimagic='1'/>");
    CittaEffectInfor byId = tables.getCittaEffectConfig()->getCittaEffectInforById(7);
    EXPECT_EQ(std::tuple(byId.skill, byId.values[qv::STR], byId.values[qv::SR]), std::tuple(3, 12.5f, 1.0f));
    // Found by skill, the same row gives 12 where the lookup by id gives 12.5.
    EXPECT_EQ(tables.getCittaEffectConfig()->getCittaEffectInforBySkill(3).values[qv::STR], 12);
    EXPECT_EQ(tables.getCittaEffectConfig()->getCittaEffectInforById(8).id, -1);
    EXPECT_EQ(tables.getCittaDataConfig()->getCittaDataInforById(8).maxlevel, -1);

    // The numbers are wider than their fields: class 258 is kept as 258 - 256 = 2, and level 70000
    // as 4464.
    files.write("acupoint", "<a id='4' class='258' level='70000' plus='1'/>");
    AcupointInfo known = tables.getAcupointConfig()->getAcupointByIdAndClass(4, 2);
    AcupointInfo unknown = tables.getAcupointConfig()->getAcupointByIdAndClass(4, 3);
    EXPECT_EQ(std::tuple(known.plus, known.level), std::tuple(1, 70000 - 65536));
    // An unknown point still carries the id and class that were asked for, with the rest at zero.
    EXPECT_EQ(std::tuple(unknown.id, unknown.stage, unknown.plus), std::tuple(4, 3, 0));
}

TEST_F(config_tables, FightersAndSouls) {
    files.write("general", "<g id='3' model='5'/><g id='12' potential='1.3' model='9'>甲<b>乙</b></g><g id='11'/>");
    auto recruits = tables.getGeneralConfig()->getGeneralInfoList();
    // The list holds 12 and 11 in file order and leaves out 3, which can still be found by its id.
    ASSERT_EQ(recruits.size(), 2u);
    // The text is gathered from nested elements too, so the part inside the inner tag is not lost.
    EXPECT_EQ(std::tuple(recruits[0].id, recruits[0].potential, recruits[0].content), std::tuple(12, 1.3f, "甲乙"));
    EXPECT_EQ(recruits[1].model, 0);
    EXPECT_EQ(tables.getGeneralConfig()->getGeneralInfo(3).model, 5);

    files.write("hotelQiYuan", "<q id='1' itemId='57' price='3'/>");
    EXPECT_EQ(tables.getHotelQiYuanConfig()->getQiYuanItem(1).id, 0);
    // Called for its effect: before the list has been asked for, the lookup by id finds nothing.
    tables.getHotelQiYuanConfig()->getQiYuanItemList();
    EXPECT_EQ(tables.getHotelQiYuanConfig()->getQiYuanItem(1).itemId, 57);

    files.write("fighterHunHai", "<f fighterId='12' hun1='506,1' hun10='506,9'/><f fighterId='0' hun1='1,1'/>");
    auto* seas = tables.getFighterHunHaiConfig();
    const FighterHunHaiNeedInfo& sea = seas->getFighterHunHaiNeedInfo(12);
    // Comparing addresses shows that unknown fighters share one empty record. Fighter 0 gets it
    // too, so the row written for 0 must not fill it.
    EXPECT_EQ(&seas->getFighterHunHaiNeedInfo(0), &seas->getFighterHunHaiNeedInfo(99));
    EXPECT_TRUE(seas->getFighterHunHaiNeedInfo(0).needs[0].empty());
    // The attributes hun1 to hun10 become needs[0] to needs[9], and the second number of "506,9"
    // is the count.
    EXPECT_EQ(std::tuple(sea.fighterId, sea.needs[9][0][0].count), std::tuple(12, 9));

    files.write("SoulConfig",
                "<soul class='1' level='1' value='9' li='2'/><item level='1' class='1' value='50'/>"
                "<soul class='1' li='3'/>");
    // The level's value comes from the item row, 50, and not from the soul row with 9. Of the two
    // soul rows of class 1 the later one stands.
    EXPECT_EQ(tables.getSoulConfig()->getLevelupValueByLevel(1), 50);
    EXPECT_EQ(tables.getSoulConfig()->getSoulConfigAttributeByClass(1).li, 3);

    files.write("soulStrength", "<s need='100'/><s need='300'/><s need='600'/>");
    // The columns are the strength, the tier reached and the tier after it. 450 has reached 300
    // and heads for 600. Below the first tier both are 100, and from the last one on both are 600.
    for (auto [strength, reached, next] : std::vector<std::tuple<int, int, int>>{
             {50, 100, 100}, {100, 100, 300}, {450, 300, 600}, {600, 600, 600}, {9999, 600, 600}}) {
        auto* tiers = tables.getSoulStrengthConfig();
        EXPECT_EQ(tiers->getSoulStrengthConfigInforByNeed(strength, 0).need, reached) << strength;
        EXPECT_EQ(tiers->getSoulStrengthConfigInforByNeed(strength, 1).need, next) << strength;
    }
}

TEST_F(config_tables, MonstersAndBattles) {
    files.write("monster", "<m id='7' name='狼' headImg='1' model='2' talk='嗷'/><m id='5' name='狼'/>");
    auto* monsters = tables.getMonsterConfig();
    // An unknown monster still gets a picture and a model to show, whether it is asked for by id
    // or by name.
    EXPECT_EQ(std::tuple(monsters->getMonsterInfo(1).headImg, monsters->getMonsterInfo("虎").model),
              std::tuple(5000, 1020));
    EXPECT_EQ(monsters->getMonsterInfo("狼").talk, "嗷");
    // Called for its effect: both monsters bear the same name, and after this lookup the name
    // leads to 5 instead of 7.
    monsters->getMonsterInfo(5);
    EXPECT_EQ(monsters->getMonsterInfo("狼").talk, "");

    files.write("playeroffset", "<p id='9999' x3='30' y1=''/>");
    files.write("skillsoundeffect", "<s id='5' effect='5' sound='hit'/>");
    files.write("battleSpeak", "<s id='1' fighterId='12' text='a'/><s id='1' fighterId='12' text='b'/>");
    auto* battle = tables.getBattleConfig();
    // Only x3 is given for the attack, so its y stays at the default of 20. The empty y1 counts as
    // not given, and the other actions get the default point (50, 20).
    EXPECT_EQ(battle->getPlayerOffset("9999", ActionType_Attack), Point(30, 20));
    for (int action : {0, 1, 5, 6, -1})
        EXPECT_EQ(battle->getPlayerOffset("9999", ActionType(action)), Point(50, 20)) << action;
    EXPECT_EQ(battle->getSkillSoundEffect(5).sound, "hit");
    // A skill without a row falls back to the common sound instead of silence.
    EXPECT_EQ(battle->getSkillSoundEffect(6).sound, "normalattack");
    EXPECT_EQ(battle->getModelSound("1"), "monster");
    // Of two rows for the same id and fighter, the first is used.
    EXPECT_EQ(battle->getBattleSpeak(1, 12).text, "a");
    EXPECT_EQ(battle->getBattleSpeak(1, 13).id, 0);

    files.write("BattleBuffConfig", "<b effectType1Idx='50'><s doType='1' imageId='9'/><s doType='10'/></b>");
    EXPECT_EQ(tables.getBattleBuffConfig()->getEffectInfoByEffectType1Index(50).size(), 2u);

    files.write("SpecialBuff", "<b id='3' pic='30'/><b id='7' pic='70'/><b id='8' pic='80'/>");
    auto* buffs = tables.getSpecialBuffConfig();
    // The reference is kept across further lookups and read at the end, so these must not move or
    // overwrite the record.
    const SpecialBuffInfo& held = buffs->getSpecialBuffInfo(7);
    EXPECT_EQ(buffs->getSpecialBuffFromPicId(80).id, 8);
    // A picture and an id that are both unknown give the same shared record.
    EXPECT_EQ(&buffs->getSpecialBuffFromPicId(1), &buffs->getSpecialBuffInfo(10000));
    EXPECT_EQ(held.pic, "70");

    files.write("autoFight", "<a level='10' id='1'/><a level='20' id='2'/>");
    // Level 15 lies between the two rows, and the answer is 5010 rather than the id of either.
    EXPECT_EQ(tables.getAutoFightConfig()->GetAutoFightID(15), 5010);
}

TEST_F(config_tables, TravelGoesThroughTheRightPort) {
    files.write("city", "<c id='2' name='旧'/><c id='2' x='12.5' name='新'/><c id='1'/>");
    // Type 8 marks a port. City 1 has port 5 to city 2 and port 9 to city 3; no port leads to city
    // 4, and building 21 is not a port.
    files.write("building", R"(
        <b id="5" type="8" city="1" toBuildId="20"/><b id="9" type="8" city="1" toBuildId="40"/>
        <b id="20" type="8" city="2" toBuildId="5" copyID="300"/><b id="21" city="2"/>
        <b id="40" type="8" city="3"/><b id="41" type="8" city="3"/><b id="50" type="8" city="4"/>)");
    auto* map = tables.getMapConfig();
    EXPECT_EQ(map->getCityIDs(), (std::vector<int>{1, 2}));
    EXPECT_EQ(map->getCityInfo(2).name, "新");
    // The copyID keeps its lowest byte only, so 300 becomes 44.
    EXPECT_EQ(map->getBuildingInfo(20).copyID, 300 - 256);
    // 40 is where port 9 lands, and 41 is in the same city. 21 is reached through port 5. For 50
    // there is no way, so the first port of the city is given.
    for (auto [dest, port] : {std::pair(40, 9), {41, 9}, {21, 5}, {50, 5}})
        EXPECT_EQ(map->getPortByPath(1, dest), port) << dest;
    EXPECT_EQ(map->getPortByPath(7, 21), 0);
    // A destination that is itself a port is returned as it is; for another building the answer is
    // the port of the starting city.
    EXPECT_EQ(map->getPortByDest(1, 20), 20);
    EXPECT_EQ(map->getPortByDest(1, 21), 5);
    // Building 21 is the one row that is not a port, which leaves the random choice a single
    // outcome.
    EXPECT_EQ(map->getRandBuildingID(), 21);
    EXPECT_EQ(map->getCityIDByBuildingID(99), -1);

    files.write("mapobject", "<o id='2' location='9'/><o id='3' location='8'/><o id='1' location='9'/>");
    // The list is held by reference while another building is asked for, so each building needs a
    // list of its own. Its order is that of the file: 2, then 1.
    const auto& standing = tables.getMapObjectConfig()->GetMapObjectInfoByBuildID(9);
    tables.getMapObjectConfig()->GetMapObjectInfoByBuildID(8);
    ASSERT_EQ(standing.size(), 2u);
    EXPECT_EQ(standing[1].id, 1);
}

TEST_F(config_tables, DungeonsFormationsAndTowers) {
    // Both floors have level 1. The later one replaces the earlier as a whole, so the figure of
    // floor "a" is gone. A position with one number gets 0 as its second.
    files.write("copy", R"(
        <c id="1" buildId="776" enterlevel="4" goods5="502,5001">
            <f level="1" map="a"><n id="1" pos="12.5,30.5"/></f>
            <f level="1" map="b"><n id="2" pos="7"/></f>
        </c><c id="100"/><c id="151"/>)");
    auto* copies = tables.getCopyConfig();
    CopyInfo copy = copies->GetCopyInfoById(1);
    // The lookup by id gives buildId 0, while the same dungeon in the list further down has 776.
    EXPECT_EQ(std::tuple(copy.buildId, copy.floors.size(), copy.floors[1].map), std::tuple(0, 1u, "b"));
    EXPECT_EQ(copy.floors[1].npcs.count(1), 0u);
    EXPECT_EQ(copy.floors[1].npcs[2].posValues, (std::vector<float>{7, 0}));
    EXPECT_EQ(copy.goods5Values, (std::vector<float>{502, 5001}));
    EXPECT_EQ(copies->GetCopyInfoList().size(), 2u);
    EXPECT_EQ(copies->GetCopyInfoList()[1].buildId, 776);
    // The three dungeons are split between two lists, two in the common one and one here.
    EXPECT_EQ(copies->GetStarCopyInfoList().size(), 1u);

    // A formation has five positions even if the row describes fewer, so grid6 has no place. Grid
    // 260 is kept as 260 - 256 = 4.
    files.write("form", "<f id='101' name='阵' grid3='260' prop3='6' grid6='1' item1='3001'/>");
    FormInfo form = tables.getFormConfig()->getFormInfo(101);
    EXPECT_EQ(std::tuple(form.positions.size(), form.positions[3].grid, form.item1, form.level),
              std::tuple(5u, 4, 3001, 0));

    // In one byte 257 would turn into 1. The row must neither be found nor take the place of map
    // 1. Of two flags on the same spot the later one stands.
    files.write("formMap", R"(<m id="1" name="一"><f spot="2" pos="12.5,30.5"/><f spot="2" npcID="5"/></m>
                              <m id="257" name="二"/>)");
    auto* maps = tables.getFormMapConfig();
    EXPECT_EQ(maps->GetFormMapInfById(257).name, "");
    EXPECT_EQ(maps->GetFormMapInfById(1).name, "一");
    EXPECT_EQ(maps->GetFormMapInfById(1).flags[2].npcID, 5);
    EXPECT_EQ(maps->GetFormMapInfoList().size(), 1u);

    files.write("climbTower", "<t id='1' fighterID='1'/><t id='1' fighterID='2'/>");
    EXPECT_EQ(tables.getClimbTowerConfig()->getSize(), 1);
    // The second row with id 1 replaces the first, so the size stays 1.
    EXPECT_EQ(tables.getClimbTowerConfig()->getClimbTowerInfo(1).fighterID, 2);
    EXPECT_EQ(tables.getClimbTowerConfig()->getClimbTowerInfo(2).id, -1);
    // Three rows make two floors. A level of "3.0" is not taken for 3: its row answers for layer
    // 0.
    files.write("towerCfg", "<t level=' 1' itemId='12 '/><t level='1' itemId='5'/><t level='3.0' itemId='9'/>");
    EXPECT_EQ(tables.getTowerConfig()->getMaxTowerFloors(), 2);
    EXPECT_EQ(tables.getTowerConfig()->getTowerInfoByLayer(1).itemId, 0);
    EXPECT_EQ(tables.getTowerConfig()->getTowerInfoByLayer(0).itemId, 9);
}

TEST_F(config_tables, TasksStoriesAndTexts) {
    files.write("ClientTaskConf",
                "<t id='1' playerLevel='3' step='0,5001' awardTools='101,2,0,102,1,0'/>"
                "<t id='2' playerLevel='3'/>");
    TaskInfo task = tables.getTaskConfig()->GetTaskInfoByLevel(3);
    // The step list is filled up with zeros to four entries and the award list to 24. The current
    // step is the first that is not 0, here 5001. Two tasks share level 3 and the first one is
    // given.
    EXPECT_EQ(std::tuple(task.id, task.stepList, task.step), std::tuple(1, std::vector<int>{0, 5001, 0, 0}, "5001"));
    EXPECT_EQ(std::tuple(task.awardToolList.size(), task.awardToolList[3]), std::tuple(24u, 102));
    EXPECT_EQ(tables.getTaskConfig()->GetTaskInfoByLevel(4).id, 0);

    files.write("story", "<s id='1'><a name='甲' content='你好'/><b content='走'/></s>");
    // Texts are counted from 1 in the order of the child elements, whatever these are called.
    EXPECT_EQ(tables.getStoryConfig()->getStoryTexts(1)[2].content, "走");
    EXPECT_TRUE(tables.getStoryConfig()->getStoryTexts(2).empty());
    files.write("storyAnimationConfig", "<s id='0' script='x'/><s id='11' oldtarge='11'/>");
    // The list takes one of the two scenes, yet the scene with id 0 can be found by its id.
    EXPECT_EQ(tables.getStoryAnimationConfig()->GetStoryInfoList().size(), 1u);
    EXPECT_EQ(tables.getStoryAnimationConfig()->GetStoryInfoById(0).script, "x");

    files.write("help", "<h id='1' text='a'/><h id='2'/><h id='1' text='b'/>");
    // Rows with the same id are pages of one help text here, not duplicates. They are counted from
    // 1.
    EXPECT_EQ(tables.getHelpConfig()->getHelpInfo(1).size(), 2u);
    EXPECT_EQ(tables.getHelpConfig()->getHelpInfo(1)[2].text, "b");

    files.write("clanSkillCfg", "<s id='1'><l level='1' main='4'/><l level='2' main='5'/><l level='2' main='6'/></s>");
    files.write("clanScienceCfgInfo", "<s id='1' name='a'/><s id='1' name='b'/>");
    // Level 2 is there twice and the later row stands.
    EXPECT_EQ(tables.getClanScienceConfig()->GetClanSkillDatas(1).datas[2].main, 6);
    EXPECT_TRUE(tables.getClanScienceConfig()->GetClanScienceDatas(1).datas.empty());
    EXPECT_EQ(tables.getClanScienceConfig()->GetClanScienceInfo(1).name, "b");

    files.write("name", "<s id='5' d='李'/><f id='5' d='白'/><x id='6' d='?'/>");
    // The s and f rows are numbered separately, so 5 can be used in both. An element of another
    // kind is ignored.
    EXPECT_EQ(tables.getNameConfig()->getSecondNameByID(5) + tables.getNameConfig()->getFirstNameByID(5), "李白");
    EXPECT_EQ(tables.getNameConfig()->getFirstNameByID(6), "");
    using namespace ScreenTables;
    EXPECT_EQ(std::string(at(levelStrings, 15)) + at(m_szEmbedJewlTabs, 7, 9), "十五身法");
    // These indexes lie just outside the tables, below and above in either dimension, and must
    // give an empty text and not a null pointer.
    for (const char* beyond :
         {at(levelStrings, -1), at(levelStrings, 16), at(m_szEmbedJewlTabs, 8, 0), at(m_szEmbedJewlTabs, 0, 10)})
        EXPECT_STREQ(beyond, "");
    EXPECT_EQ(at(rivalPlatformPos, 5).x, 0);
    EXPECT_EQ(at(roomMemberColors, 4).r, 255);
}

TEST_F(config_tables, ScriptPagesAndMarketFollowThePlayer) {
    // Static, because the hooks below capture nothing and stay set after the test has returned, so
    // what they reach has to live on.
    static std::map<int, LuaPageTab> groups;
    static int level;
    files.write("luaPage",
                R"(<p id="1" type="3"/><p id="1" type="10"><t id="2" luaName="a.lua" valueTypes="1,gold"/></p>)");
    files.write("LuaMarketDlg", "<p icon='a'/><p icon='b'><t id='1' luaName='m.lua'/></p>");
    files.write("market", "<m id='502' minLevel='30' maxLevel='40'/><m id='7' minLevel='0' maxLevel='150'/>");
    // Without the hooks there is no player to follow: the refresh must do nothing harmful and the
    // market must be empty.
    ModelAccess::luaPageTabs = nullptr;
    ModelAccess::majorFighterLevel = nullptr;
    tables.getLuaPageConfig()->refreshLuaPageTabs();
    EXPECT_TRUE(tables.getMarketAvailableItemConfig()->getAvailableItemsId().empty());

    ModelAccess::luaPageTabs = [] { return &groups; };
    ModelAccess::majorFighterLevel = [] { return level; };
    groups[8].type = 5;
    tables.getLuaPageConfig()->refreshLuaPageTabs();
    // Group 8, put in by hand, stays beside the page from the file. Of the two rows with id 1 the
    // later one gives the type, and "1,gold" becomes the key "1" with the value "gold".
    EXPECT_EQ(std::tuple(groups.size(), groups[1].type, groups[1].tabs[2].valueTypes["1"]), std::tuple(2u, 10, "gold"));
    auto market = tables.getLuaMarketDlgConfig()->getLuaMarketDlgInfo();
    // The page without a tab is left out, and the remaining one gets number 1.
    EXPECT_EQ(std::tuple(market.size(), market[1].icon, market[1].tabs[1].luaName), std::tuple(1u, "b", "m.lua"));
    // Both ends of a level range count. Item 502 is offered from 30 to 40 and item 7 from 0 to
    // 150, so level 40 gives two and level 41 one.
    for (auto [fighter, items] : {std::pair(-1, 0u), {29, 1u}, {30, 2u}, {40, 2u}, {41, 1u}}) {
        level = fighter;
        EXPECT_EQ(tables.getMarketAvailableItemConfig()->getAvailableItemsId().size(), items) << fighter;
    }
}
