#pragma once
#include "config/ConfigManager.h"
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
    ~PackTest() override {
        files::setWritableDirectory("");
        tables().init();
    }

    void stock(int itemId, int free, int bound = 0) { model.getItems()[itemId] = {itemId, bound, free}; }
    void own(const Equipment& piece) { model.getEquipments()[int(piece.itemId)] = piece; }
    // In place of the package's.
    void setRecipes(const std::string& rows) {
        files::write(folder.path + "config/itemUpgrade.xml", "<recipes>" + rows + "</recipes>");
        tables().init();
    }

    Folder folder;
};
