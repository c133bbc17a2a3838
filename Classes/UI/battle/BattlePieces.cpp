/*
 * Builds small things that both the battle dialog and its figures use. The two picture makers
 * return nodes without a parent, which the caller has to add and place.
 */
#include "UI/battle/BattlePieces.h"

#include "UI/common/kit/ScreenKit.h"
#include "UI/common/widgets/StrokeLabel.h"
#include "base/Log.h"
#include "core/DownloadLogic.h"
#include "draw/Sprite.h"
#include "logic/rules/SkillRules.h"
#include "scene/Layer.h"
#include "scene/Motions.h"

Layer* speechBubble(const std::string& text, float seconds) {
    // Wide enough for Chinese letters, which take three bytes each.
    constexpr int fontSize = 11;
    // Four Chinese letters are 12 bytes and give 12 / 3 * 11 + 11 = 55; the extra letter is slack.
    const float textWidth = float(text.size() / 3 * fontSize + fontSize);
    StrokeLabel* label = ui().createStrokeLabel(text, textWidth, 0, fontSize);

    Sprite* left = Sprite::create("battle/speak_left.png");
    Sprite* middle = Sprite::create("battle/speak_mid.png");
    Sprite* right = Sprite::create("battle/speak_right.png");
    const float leftWidth = left->getContentSize().width, rightWidth = right->getContentSize().width;
    const Size piece = middle->getContentSize();
    const float width = float(int(label->getContentSize().width + 15));

    Layer* bubble = Layer::create();
    bubble->setContentSize({width, piece.height});
    for (Sprite* part : {left, middle, right}) bubble->addChild(part);
    left->setPosition(leftWidth / 2, piece.height / 2);
    right->setPosition(width - rightWidth / 2, piece.height / 2);
    ui().setPosition(middle, 50, 50);
    // Only the middle is stretched, so the ends keep their shape. With a width of 100, ends of 20
    // and a middle of 10 the scale is 60 / 10 = 6.
    middle->setScaleX((width - leftWidth - rightWidth) / piece.width);
    put(bubble, label, {50, 61}, 20);
    bubble->runMotion(Sequence::create({Delay::create(seconds), RemoveSelf::create()}));
    return bubble;
}

Sprite* skillPicture(int skillId) {
    const std::string name = format("battle/skill/skill_%d.png", SkillRules::classOf(skillId));
    Sprite* picture = Sprite::tryCreate(name);
    // Nothing waits for the download. A later call finds the picture once it has arrived.
    if (!picture) DownloadLogic::sharedDownloadLogic()->downloadFile(name);
    return picture;
}

int hpPercent(std::uint32_t now, std::uint32_t maximum) {
    if (maximum == 0) return now ? 100 : 0;
    // Rounded down, so 999 of 1000 is 99 and only full points give 100. The double keeps the
    // product from overflowing 32 bits.
    return now >= maximum ? 100 : int(double(now) / maximum * 100);
}
