/*
 * Checks how a fighter's attributes are summed from the sources that can feed them. The fixture
 * writes small configuration tables into a package of its own and resets the shared model to one
 * plain fighter. Tests then change the fighter or the model, let AttributeManager compute, and
 * compare fields by pointer to member, so that an unexpected gain in another field is noticed as
 * well as a missing one.
 */
#include <gtest/gtest.h>

#include <functional>
#include <vector>

#include "logic/AttributeManager.h"
#include "logic/DataManager.h"
#include "logic/records/Clan.h"
#include "logic/records/Fighter.h"
#include "logic/records/Form.h"
#include "tests/model/GameFiles.h"

namespace {

using Field = float Fighter_Attribute::*;
using A = Fighter_Attribute;

// Every attribute by its place, to see that nothing else has changed.
constexpr Field fields[] = {&A::life_base,          &A::life_extra,          &A::strength_base,
                            &A::strength_extra,     &A::endurance_base,      &A::endurance_extra,
                            &A::quick_base,         &A::quick_extra,         &A::intelligence_base,
                            &A::intelligence_extra, &A::willpower_base,      &A::willpower_extra,
                            &A::act_base,           &A::act_extra,           &A::act_add,
                            &A::attack_base,        &A::attack_extra,        &A::attack_add,
                            &A::attack_magic_base,  &A::attack_magic_extra,  &A::attack_magic_add,
                            &A::crit_base,          &A::crit_extra,          &A::crit_add,
                            &A::crit_times,         &A::broke_base,          &A::broke_extra,
                            &A::hit_base,           &A::hit_extra,           &A::repel_base,
                            &A::repel_extra,        &A::repel_add,           &A::init_aura,
                            &A::max_aura,           &A::defence_base,        &A::defence_extra,
                            &A::defence_magic_base, &A::defence_magic_extra, &A::defence_magic_add,
                            &A::dodge_magic_base,   &A::dodge_magic_extra,   &A::dodge_magic_add,
                            &A::dodge_base,         &A::dodge_extra,         &A::dodge_add,
                            &A::tough_base,         &A::tough_extra,         &A::tough_add};

// The model is shared and keeps its changes between tests, so the constructor resets it once the
// tables are written.
struct model_attributes : testing::Test {
    model_attributes() {
        // Rows refer to each other by id: item 10 has propId 1 and so gives the ATK, M_ATK and HP
        // of the first itemProp2 row. Missing rows matter too. Cases below use eqSoul level 9,
        // cittaNew id 999 and clan skill 9, which have no row here and must add nothing.
        const std::pair<const char*, const char*> tables[] = {
            {"fighter", "<f id='1' vocation='1'/><f id='50' vocation='0'/><f id='51' vocation='7'/>"},
            {"item_new",
             "<i id='10' type='1' color='5' level='60' propId='1'/><i id='11' type='7' color='5' level='60'/>"
             "<i id='12' type='1' color='4' level='60'/><i id='5003' type='60' color='3' propId='2'/>"
             "<i id='20' type='16' color='3' propId='3'/><i id='30' type='12' color='5' propId='4'/>"
             "<i id='31' type='12' color='3' propId='4'/><i id='41' type='2'/><i id='42' type='3'/><i id='43' "
             "type='4'/>"},
            {"itemProp2",
             "<p id='1' ATK='100' M_ATK='80' HP='5%'/><p id='2' STR='12'/>"
             "<p id='3' STR='10' VIT='10' MP='5' ATK='50'/><p id='4' DEF='100'/><p id='5' HIT='4%' SPD='7'/>"},
            {"equipSuit", "<s id='1' adds2='5' adds4='4' ids='41,42,43'/>"},
            {"eqSoul", "<s level='3' attack='20' hp='500'/>"},
            {"form", "<f id='1' grid1='0' prop1='4' grid2='7' prop2='5'/><f id='2' grid1='7' prop1='4' item1='3001'/>"},
            {"soulStrength", "<t need='0' addition='1'/><t need='1000' addition='1.2'/>"},
            {"SoulConfig", "<soul class='2' li='3'/>"},
            {"soulSkill", "<s id='1' level='2' value='0.1'/><s id='3' level='1' value='0.5'/>"},
            {"cittaNew", "<c id='101' effect='1'/><c id='201' effect='2'/>"},
            {"cittaEffect", "<e id='1' skill='0' cap='9' mp='5' patk='30'/><e id='2' skill='8' patk='30'/>"},
            {"clanSkillCfg", "<s id='5'><l level='2' main='200'/><l level='31' main='900'/></s>"},
        };
        // The package directory already points into the test's folder, because the member folder
        // is constructed before this body runs.
        for (auto [name, rows] : tables)
            folder.writeToPackage(std::string("config/") + name + ".xml", std::string("<t>") + rows + "</t>");
        reset();
    }
    // Brings back the state that the bare values are measured in: level 1, no equipment and a
    // first potential of 2. The other class of source, clan skills, is cleared by hand next to
    // init().
    void reset() {
        model.init();
        model.getClanSkills().clear();
        fighter() = Fighter();
        fighter().id = 1;
        fighter().level = 1;
        fighter().potential_1 = 2;
    }
    // Looks the fighter up anew each time and creates it if it is gone, so no reference has to
    // survive a call of init().
    Fighter& fighter() { return model.getFighters()[1]; }
    Fighter_Attribute compute() {
        return AttributeManager::sharedAttributeManager()->caculateFighterAttribute(fighter());
    }

    GameFiles folder;
    DataManager& model = *DataManager::sharedDataManager();
};

}  // namespace

TEST_F(model_attributes, AFighterStartsWithWhatItsClassHas) {
    // Vocation 1 has these values at level 1, with nothing worn or learned.
    Fighter_Attribute bare = compute();
    for (auto [field, value] : std::vector<std::pair<Field, float>>{{&A::life_base, 75},
                                                                    {&A::attack_add, 10},
                                                                    {&A::attack_magic_add, 16},
                                                                    {&A::hit_base, 1},
                                                                    {&A::act_base, 11},
                                                                    {&A::crit_base, 5},
                                                                    {&A::crit_add, 1}})
        EXPECT_FLOAT_EQ(bare.*field, value);
    // Ten levels above the first, with potential 2, give 2 * 4 * 10 = 80 strength. A further 10
    // and the 3 from the first pill make 93. The critical base rises from 5 to 7 over the same
    // levels.
    fighter().level = 11;
    fighter().pills = {{1, 3}, {9, 20}};
    bare = compute();
    EXPECT_FLOAT_EQ(bare.strength_base, 2 * 4 * 10 + 10 + 3);
    EXPECT_FLOAT_EQ(bare.crit_base, 7);

    // Classes the rules do not know have nothing but their level.
    for (int id : {50, 51}) {
        // Fighter 50 has vocation 0 and fighter 51 has vocation 7. Both keep level 11 from above,
        // which is the 11 expected in hit_base.
        fighter().id = std::uint16_t(id);
        fighter().pills.clear();
        Fighter_Attribute nothing;
        nothing.hit_base = 11;
        const Fighter_Attribute other = compute();
        for (Field field : fields) EXPECT_EQ(other.*field, nothing.*field);
    }
}

TEST_F(model_attributes, EverySourceAddsItsOwnAndNothingElse) {
    // A case changes the fighter or, through the captured fixture, the model. Its gain lists what
    // is added to the bare fighter, and an empty gain says that the source must not count at all.
    struct Case {
        const char* name;
        std::function<void(Fighter&)> give;
        std::vector<std::pair<Field, float>> gain;
    };
    // Enhance level 3 multiplies the weapon's attacks by 1.16, so 100 becomes 116 and 80 becomes
    // 92.8, while its HP of 5% stays 0.05. Item 11 has no propId, so the 360 life of the ring
    // comes from enhancing alone.
    const std::vector<Case> cases{
        {"enhanced weapon",
         [](Fighter& f) { f.equipments[2] = {.eqId = 10, .enhanceLevel = 3}; },
         {{&A::attack_base, 116}, {&A::attack_magic_base, 92.8f}, {&A::life_extra, 0.05f}}},
        {"enhanced ring",
         [](Fighter& f) { f.equipments[8] = {.eqId = 11, .enhanceLevel = 3}; },
         {{&A::life_base, 360}}},
        {"gem beside an empty hole",
         [](Fighter& f) {
             // An id of 0 is an empty hole and must not stop the gem after it. The gem's 12
             // strength also adds 12 to attack_add and a tenth of it, 1.2, to crit_add.
             f.equipments[8] = {.eqId = 11, .jewelIds = {0, 5003}};
         },
         {{&A::strength_base, 12}, {&A::attack_add, 12}, {&A::crit_add, 1.2f}}},
        {"gem without a piece", [](Fighter& f) { f.equipments[8] = {.jewelIds = {5003}}; }, {}},
        {"extra attributes",
         [](Fighter& f) {
             // The two entries of 25 arrive as 25 in act_add and 2.5 in dodge_add; the 9 of the
             // third entry appears nowhere.
             f.equipments[8] = {.eqId = 11, .exProps = {{4, 25}, {2, 25}, {10, 9}}};
         },
         {{&A::dodge_add, 2.5f}, {&A::act_add, 25}}},
        {"equipment soul",
         [](Fighter& f) { f.equipments[8] = {.eqId = 11, .soul = {.soul1 = 3, .soul2 = 3, .soul3 = 9}}; },
         {{&A::attack_base, 20}, {&A::life_base, 500}}},
        {"equipment soul of colour 4", [](Fighter& f) { f.equipments[2] = {.eqId = 12, .soul = {.soul1 = 3}}; }, {}},
        {"trump as it is",
         [](Fighter& f) {
             // At 199 the trump still gives its table row unchanged. Its 10 endurance brings 50
             // life, five for each point.
             f.equipments[10] = {.eqId = 20, .trump = {0, 199}};
         },
         {{&A::strength_base, 10},
          {&A::endurance_base, 10},
          {&A::max_aura, 5},
          {&A::attack_base, 50},
          {&A::attack_add, 10},
          {&A::crit_add, 1},
          {&A::life_base, 50}}},
        {"melted trump",
         [](Fighter& f) {
             // At 1800 the attributes have grown, and the 50 attack of the table row no longer
             // counts. Life still follows endurance: 48.6 * 5 = 243.
             f.equipments[10] = {.eqId = 20, .trump = {0, 1800}};
         },
         {{&A::strength_base, 21.6f},
          {&A::endurance_base, 48.6f},
          {&A::max_aura, 20},
          {&A::attack_add, 21.6f},
          {&A::crit_add, 2.16f},
          {&A::life_base, 243}}},
        {"divine weapon with seals",
         [](Fighter& f) {
             // Level 4 raises the table's 100 defence to 120, and the two seals add 50 each to
             // their own attributes.
             f.equipments[13] = {.eqId = 30,
                                 .god_weapon = {.currentLevel = 4, .mosaicInfos = {{1, {{8, 50}, {19, 50}}}}}};
         },
         {{&A::defence_base, 120}, {&A::max_aura, 50}, {&A::crit_times, 50}}},
        {"divine weapon of colour 3",
         [](Fighter& f) {
             // The same kind of seal as above adds nothing to an item of colour 3, so just the
             // table's defence is left.
             f.equipments[13] = {.eqId = 31, .god_weapon = {.mosaicInfos = {{1, {{8, 50}}}}}};
         },
         {{&A::defence_base, 100}}},
        {"set of three",
         [](Fighter& f) {
             // Slots 2, 3 and 4 get items 41, 42 and 43, the whole set. Three pieces reach adds2,
             // which names property row 5, but not adds4, so the 100 defence of row 4 is absent.
             // The HIT of 4% counts as 4 here, unlike the HP of 5% above, which counts as 0.05.
             for (int slot : {2, 3, 4}) f.equipments[slot].eqId = std::uint16_t(39 + slot);
         },
         {{&A::hit_extra, 4}, {&A::act_add, 7}}},
        {"talents",
         [](Fighter& f) { f.type1 = 1, f.value1 = 2500, f.type2 = 8, f.value2 = 500, f.type3 = 11, f.value3 = 50; },
         {{&A::strength_base, 2.5f},
          {&A::attack_add, 2.5f},
          {&A::crit_add, 0.25f},
          {&A::hit_extra, 0.05f},
          {&A::crit_times, 0.5f}}},
        {"mind arts",
         [](Fighter& f) {
             // Both known arts lead to an effect with an attack of 30, yet 30 is gained once and
             // not twice. The mp of an effect goes to init_aura, whereas the MP of an item goes to
             // max_aura.
             f.citta = {101, 201, 999};
         },
         {{&A::init_aura, 5}, {&A::attack_base, 30}}},
        {"clan skill",
         [this](Fighter&) {
             model.getClanSkills() = {{5, 2}, {9, 2}};
         },
         {{&A::life_base, 200}}},
        {"clan skill above its last level",
         [this](Fighter&) {
             // The table does have a row for level 31, with 900, but it must not be used.
             model.getClanSkills() = {{5, 31}};
         },
         {}},
        {"place in the formation",
         [this](Fighter&) {
             // The data maps a place to a fighter's id. Fighter 1 stands on place 7, which is
             // grid2 of this formation, and so gets property row 5.
             model.getForm().id = 1;
             model.getForm().data = {{7, 1}};
         },
         {{&A::hit_extra, 4}, {&A::act_add, 7}}},
        {"not in the formation",
         [this](Fighter&) {
             // Place 7 now belongs to fighter 2, so fighter 1 gets nothing from the formation.
             model.getForm().id = 1;
             model.getForm().data = {{7, 2}};
         },
         {}},
        {"formation made of materials",
         [this](Fighter&) {
             // Fighter 1 stands on a place that has a property row, but this formation's row also
             // names an item1, and then the place adds nothing.
             model.getForm().id = 2;
             model.getForm().data = {{7, 1}};
         },
         {}},
        {"soul",
         [this](Fighter&) {
             SoulInfor& soul = model.getSoulInforMap()[1];
             // Strength is the table's 3 times practice level 10, times 1.2 because state_exp just
             // reaches the 1000 needed, times 1.1 for the 0.1 of the first skill: 39.6.
             soul._class = 2, soul.skill2 = 4, soul.practice_level = 10, soul.state_exp = 1000;
             soul.skillDataList = {{1, 2}, {3, 1}};
         },
         {{&A::strength_base, 39.6f}, {&A::attack_add, 39.6f}, {&A::crit_add, 3.96f}, {&A::life_base, 120}}},
    };
    // Measured once, before any case has changed the model; the gains of all cases are added to
    // it.
    const Fighter_Attribute bare = compute();
    for (const Case& test : cases) {
        SCOPED_TRACE(test.name);
        // Without this, equipment, clan skills or the formation of one case would count in the
        // next.
        reset();
        test.give(fighter());
        Fighter_Attribute expected = bare;
        for (auto [field, value] : test.gain) expected.*field += value;
        const Fighter_Attribute found = compute();
        // All fields are compared, not just those with a gain, which is what catches a source that
        // leaks into another attribute.
        for (std::size_t i = 0; i < std::size(fields); ++i)
            EXPECT_NEAR(found.*fields[i], expected.*fields[i], 1e-3) << "attribute " << i;
    }
}
