/*
 * Turns numbered frames of a sheet into a playing sprite. numberedFrame makes each name,
 * loadFrames collects the frames that exist, and playFrames shows the first at once and runs the
 * rest as a motion. A finite run ends with the caller's handler and, if asked, the sprite's
 * removal; an endless one has neither.
 */
#include "UI/common/kit/PlayFrames.h"

#include <algorithm>
#include <cstdlib>

#include "draw/Sprite.h"
#include "scene/Motions.h"

// Formats come from scripts and tables too, so printf must not see them.
std::string numberedFrame(const std::string& format, int number) {
    for (size_t at = format.find('%'); at != std::string::npos; at = format.find('%', at + 1)) {
        size_t end = format.find_first_not_of("0123456789", at + 1);
        // A percent sign not followed by optional digits and a d is left as text, and the search
        // goes on behind it.
        if (end == std::string::npos || format[end] != 'd') continue;
        // For "%04d" this reads 4, so number 7 becomes "0007"; "%d" reads 0 and pads nothing.
        // Padding is capped at 20 digits.
        size_t length = std::min(std::atoi(format.c_str() + at + 1), 20);
        std::string digits = std::to_string(number);
        if (digits.size() < length) digits.insert(0, length - digits.size(), '0');
        return format.substr(0, at) + digits + format.substr(end + 1);
    }
    return format;
}

std::vector<RefPtr<SpriteFrame>> loadFrames(const FrameRange& range) {
    if (!range.sheet.empty()) spriteFrames::addSheet(range.sheet);
    std::vector<RefPtr<SpriteFrame>> frames;
    for (int number = range.first; number <= range.last; ++number) {
        // With stopsAtGapFrom 5, a missing frame 3 is skipped, but a missing frame 6 ends the
        // loop.
        if (SpriteFrame* frame = spriteFrames::get(numberedFrame(range.format, number)))
            frames.push_back(frame);
        else if (number >= range.stopsAtGapFrom)
            break;
    }
    return frames;
}

Sprite* playFrames(const FrameRange& range, const PlayOptions& options) {
    Sprite* sprite = Sprite::create();
    playFrames(sprite, loadFrames(range), options);
    return sprite;
}

void playFrames(Sprite* sprite, const std::vector<RefPtr<SpriteFrame>>& frames, const PlayOptions& options) {
    if (!sprite) return;
    Motion* animation = nullptr;
    if (!frames.empty()) {
        sprite->setFrame(frames.front());
        animation = Animate::create(frames, options.frameTime, options.times > 0 ? options.times : 1);
        if (options.times <= 0) {
            sprite->runMotion(RepeatForever::create(animation));
            return;
        }
    } else if (options.times <= 0) {
        return;
    }
    sprite->runMotion(Sequence::create({animation, options.end ? Call::create(options.end) : nullptr,
                                        options.removeAtEnd ? RemoveSelf::create() : nullptr}));
}
