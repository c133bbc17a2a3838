/*
 * Opens recorded battles on an otherwise empty scene and runs them frame by frame. A record is
 * turned into bytes and read back by the client's parser before the dialog gets it, so a test also
 * passes through the wire format. Tests look up the dialog or its result page anew and let time
 * pass until a condition holds. The model is a singleton, so the battle speed in it is reset
 * before and after each test.
 */
#pragma once
#include "UI/battle/BattleDlg.h"
#include "config/ConfigManager.h"
#include "core/Account.h"
#include "core/Packet.h"
#include "devserver/replies/BattleRecord.h"
#include "logic/BattleDataParser.h"
#include "logic/DataManager.h"
#include "logic/GameLogic.h"
#include "logic/records/Player.h"
#include "tests/common/DialogTest.h"
#include "time/Scheduler.h"

// Battles over an empty scene. Ann of server 7, at level 45, watches them.
class Battlefield : public DialogTest {
protected:
    Battlefield() {
        ConfigManager::sharedConfigManager()->init();
        model.init();
        model.getUser().name = "Ann";
        model.getUser().vipLevel = 5;
        model.getLoginVars().sid = 7;
        model.battleSpeed() = 1;
    }
    ~Battlefield() override {
        while (BattleDlg* dialog = shown()) dialog->removeFromParent();
        // Comes after the loop, because a dialog that goes can change the speed in the model.
        model.battleSpeed() = 1;
    }

    static Battle read(const BattleRecord& record) {
        Packet body(record.bytes());
        Battle battle;
        EXPECT_TRUE(BattleDataParser::parseBattleData(&body, battle));
        return battle;
    }
    BattleDlg* open(Battle battle) { return BattleDlg::create(ui->getCurrentScene(), battle, false); }
    BattleDlg* open(const BattleRecord& record) { return open(read(record)); }

    // The battle on the scene.
    BattleDlg* shown() {
        for (const auto& child : ui->getCurrentScene()->getChildren())
            if (auto* dialog = dynamic_cast<BattleDlg*>(child.get())) return dialog;
        return nullptr;
    }
    ResultPage* result() {
        if (BattleDlg* dialog = shown())
            for (const auto& child : dialog->getChildren())
                if (auto* page = dynamic_cast<ResultPage*>(child.get())) return page;
        return nullptr;
    }
    // Frames until it holds, for that many seconds at most.
    template <class Condition>
    static bool until(float seconds, Condition holds) {
        // The condition is tried before each frame, so one that already holds costs no time. One
        // that is always false simply lets the seconds pass.
        for (float passed = 0; passed < seconds; passed += step) {
            if (holds()) return true;
            frame(step);
        }
        return holds();
    }

    static constexpr float step = 0.02f;
    DataManager& model = *DataManager::sharedDataManager();
};
