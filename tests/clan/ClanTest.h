/*
 * Sets up a clan leader with known money, contribution, science and skill, on whose numbers the
 * clan tests rely, and gives them ways to open a tab and to receive server messages.
 */
#pragma once
#include "UI/clan/ClanDlg.h"
#include "devserver/replies/Clan.h"
#include "input/Keys.h"
#include "logic/rules/ClanRules.h"
#include "tests/panels/PanelTest.h"

// The leader of a clan of level 3.
struct ClanTest : PanelTest {
    ClanTest() {
        model.getLoginVars().uid = 10003;
        model.getLoginVars().sid = 1;
        model.getUser().tael = 900000;
        model.getClanSelfInfo() = {.pos = ClanRules::Leader, .count = 3, .level = 3, .proffer = 5000, .name = "青云帮"};
        model.getClanSciences() = {{4, 200}};
        model.getClanSkills() = {{1, 0}};
        model.getClanID() = 201;
    }

    // What it has asked for is forgotten.
    ClanDlg* openTab(int tab) {
        ClanDlg* dialog = ClanDlg::create(current());
        dialog->InitializeState(tab);
        pass(0.4f);
        sent();
        return dialog;
    }
    // Through the real parser.
    void hear(const Reply& reply) {
        // The readings of sent() keep the connection going but also discard what was sent, so
        // earlier requests must be checked before this call.
        connection.server.send(reply.id, reply.body);
        sent();
        sent();
        pass(0.1f);
    }
};
