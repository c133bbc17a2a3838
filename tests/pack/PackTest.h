/*
 * Base for tests of the bag and the panels around it: it gives a player of level 70 a temporary
 * folder for tables, and helpers to stock the bag and tap nodes. Tables are read again whenever
 * the folder or its contents change, since they would otherwise keep the old rows.
 */
#pragma once
#include "app/Hand.h"
#include "config/ConfigManager.h"
#include "logic/records/Pack.h"
#include "tests/core/Folder.h"
#include "tests/panels/PanelTest.h"

// A player for whom the cauldron is open, with a bag that each test fills by hand.
class PackTest : public PanelTest {
protected:
    PackTest() {
        files::setWritableDirectory(folder.path);
        tables().init();
        setLevel(70);
    }
    // Leaves the folder before it is destroyed and reloads, so that later tests do not see its
    // recipes.
    ~PackTest() override {
        files::setWritableDirectory("");
        tables().init();
    }

    // The record takes the bound count before the free one, the reverse of the parameters.
    void stock(int itemId, int free, int bound = 0) { model.getItems()[itemId] = {itemId, bound, free}; }
    void own(const Equipment& piece) { model.getEquipments()[int(piece.itemId)] = piece; }
    // In place of the package's.
    void setRecipes(const std::string& rows) {
        files::write(folder.path + "config/itemUpgrade.xml", "<recipes>" + rows + "</recipes>");
        tables().init();
    }

    void taps(std::initializer_list<const char*> texts, Line line = Line::current()) {
        for (const char* text : texts) {
            // Scrolls only if the text is not found at once.
            Node* node = Target{text}.find();
            if (!node) node = Target{text}.scrollTo();
            press(node, text, line);
            pass(0.1f);
        }
    }
    // Children are searched first, so a match deeper down wins over its parent.
    static Node* tagged(int tag, Node* below = Stage::get().getScene()) {
        for (Node* child : below->getChildren())
            if (Node* found = tagged(tag, child)) return found;
        return below->getTag() == tag && below->isShown() ? below : nullptr;
    }
    void tapTag(int tag, Line line = Line::current()) {
        press(tagged(tag), std::to_string(tag), line);
        pass(0.1f);
    }

    Folder folder;
};
