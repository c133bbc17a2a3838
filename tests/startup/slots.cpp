/*
 * Checks that the slots, through which lower code calls functions registered from elsewhere, are
 * filled when the program is loaded. The slots are listed by hand, since code cannot enumerate
 * them, and their names are read from the sources. Both lists are then compared by position.
 */
#include <gtest/gtest.h>

#include "core/CoreSlots.h"
#include "core/Openers.h"
#include "logic/ModelSlots.h"
#include "tests/core/Sources.h"

// An empty one shows only when it is needed, perhaps on one channel's phones.
TEST(startup_slots, AllAreFilledOnceTheLibraryIsLoaded) {
    // Turns slots of different types into one list of whether each is filled, in the order of the
    // arguments.
    const auto states = [](const auto&... slot) { return std::vector<bool>{bool(slot)...}; };
    // In the order of their headers.
    const std::vector<bool> isFilled = states(
        slots::setNotchRect, slots::startGame, slots::keepAlive, slots::getAppUrl, slots::getResUrl, slots::getViaID,
        slots::decorate, slots::addClientFields, slots::getActId, slots::writeLocalVer, slots::getStoryRows,
        slots::isNewbie, slots::isGuiding, slots::doEndNewbie, slots::isGmNoticeDue, slots::isCampUnchosen,
        slots::isWorldBossDue, slots::playSceneMusic, slots::isLowResPhone, slots::hasUIObject, slots::getBuildingCity,
        slots::getFontName, slots::setPosition, slots::setLayerPosition, slots::getAndroidUserInterface,
        slots::getChannelId, slots::getAndroidPlatformLogic, slots::showAndroidAlertDialog, slots::getDevMode,
        slots::startLoveFx, slots::setShopSendFlag, openers::roseFx, openers::qiXiFx, openers::powerSprite,
        openers::luaScene, slots::stopMusic, slots::initUpdate, slots::initRedPoints, slots::notifyRedPoint,
        slots::getVersion, slots::getPlatformId, slots::getDeviceUUID, slots::addBattleData);

    std::vector<std::string> declared;
    // From "constinit Slot<void()> stopMusic{" it takes stopMusic. The greedy start runs to the
    // last "> ", past those inside the type.
    const std::regex name(R"(.*> (\w+)\{)");
    for (const auto& [file, text] : sources::below("Classes"))
        for (const std::string& slot : sources::behind("constinit Slot<", name, text)) declared.push_back(slot);
    // Must stop the test here, as the loop uses one list's size to index the other. An entry out
    // of order would put a failure under another slot's name.
    ASSERT_EQ(declared.size(), isFilled.size()) << "a slot is missing in the list above";
    for (std::size_t i = 0; i < declared.size(); ++i) EXPECT_TRUE(isFilled[i]) << declared[i];
}
