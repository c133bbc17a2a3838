/*
 * Builds the parts that the tavern's pages share: the face of an offer card, the name colour of a
 * class and the frame around portraits and buttons. They keep no state, and card leaves it to the
 * caller to place the sprite it returns.
 */
#include "UI/hotel/HotelPieces.h"

#include "UI/common/base/Palette.h"
#include "UI/common/kit/ScreenKit.h"
#include "base/Log.h"
#include "config/ConfigManager.h"
#include "config/GeneralConfig.h"
#include "logic/GameLogic.h"
#include "logic/rules/HotelRules.h"

Sprite* hotel::card(int fighterId) {
    if (!fighterId) return Sprite::create("hotel/has.png");  // recruited already
    const GeneralInfo general = tables().getGeneralConfig()->getGeneralInfo(fighterId);
    Sprite* card = Sprite::create(format("hotel/%d.png", HotelRules::classOf(fighterId)));
    putPicture(card, GameLogic::sharedGameLogic()->getHeadFile(fighterId), {50, 85.5f})->setScale(1.15f);
    putPicture(card, "common/item_bk2.png", {50, 85.5f});
    // The colour follows the fighter's potential here, not classColour, and the width of 72 keeps
    // long names within the card.
    putText(card, general.name, {50, 68.8f},
            {.size = 14, .colour = ui().getColorByFighterPotential(general.potential), .width = 72});
    putText(card, format("潜力%.2f", general.potential), {50, 62}, {.colour = UIAdapter::light});
    putText(card, format("资质%.1f", general.wit), {50, 56}, {.colour = UIAdapter::light});
    putPicture(card, format("hotel/type_%d.png", general.type), {50, 43});
    return card;
}

Colour hotel::classColour(int fighterClass) {
    switch (fighterClass) {
        case HotelRules::Green:
            return palette::green;
        case HotelRules::Blue:
            return palette::blue;
        case HotelRules::Purple:
            return palette::purple;
        case HotelRules::Orange:
            return palette::yellow;
    }
    // A class outside the four gets white rather than an error.
    return Colour::white;
}

void hotel::addFrame(Node* picture) {
    Sprite* frame = Sprite::create("common/item_bk8.png");
    picture->addChild(frame, 20);
    frame->setPosition(picture->getOwnBox().centre());
    // Fitted by width and made slightly larger: a picture 90 wide and a frame 100 wide give 0.95.
    // One factor serves both directions, so the height follows from the width.
    frame->setScale(picture->getContentSize().width / frame->getContentSize().width + 0.05f);
}
