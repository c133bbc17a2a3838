/*
 * Shows one SpriteFrame, mirrored if asked. Whole textures and parts of them are wrapped in a
 * frame of their own, so draw() knows a single case, and each change of picture goes through
 * setFrame(), which also takes over the size. Setters given null keep what was there, which lets
 * the creators set a stand-by size first.
 */
#include "draw/Sprite.h"

#include <set>

#include "base/Complain.h"
#include "files/Files.h"

namespace {
// What a sprite without its picture measures.
constexpr Size missingSize{32, 32};
}  // namespace

Sprite::Sprite() {
    setAnchor({0.5f, 0.5f});
}

Sprite* Sprite::create() {
    return autoreleased(new Sprite);
}

Sprite* Sprite::create(const std::string& name) {
    auto* sprite = create();
    if (!sprite->setPicture(name)) sprite->setContentSize(missingSize);
    // Kept for a missing picture too, so getShownText() still tells which one was asked for.
    sprite->name_ = name;
    return sprite;
}

Sprite* Sprite::tryCreate(const std::string& name) {
    // The caller has another picture in mind, so this one is not missed.
    if (!files::exists(name)) return nullptr;
    auto* sprite = create();
    return sprite->setPicture(name) ? sprite : nullptr;
}

Sprite* Sprite::createWithFrame(SpriteFrame* frame) {
    auto* sprite = create();
    // Remains only if the frame is null, for otherwise setFrame() replaces it.
    sprite->setContentSize(missingSize);
    sprite->setFrame(frame);
    return sprite;
}

Sprite* Sprite::createWithFrameName(const std::string& frameName) {
    SpriteFrame* frame = spriteFrames::get(frameName);
    static std::set<std::string> told;
    if (!frame && told.insert(frameName).second) complain("Frame \"%s\" is in no loaded sheet.", frameName.c_str());
    auto* sprite = createWithFrame(frame);
    sprite->name_ = frameName;
    return sprite;
}

Sprite* Sprite::createWithTexture(Texture* texture) {
    auto* sprite = create();
    sprite->setContentSize(missingSize);
    sprite->setTexture(texture);
    return sprite;
}

bool Sprite::setPicture(const std::string& name) {
    Texture* texture = textures::load(name);
    if (!texture) return false;
    setTexture(texture);
    name_ = name;
    return true;
}

void Sprite::setFrame(SpriteFrame* frame) {
    if (!frame) return;
    frame_ = frame;
    // The source size includes the margins cut off in the sheet, so trimmed frames keep their
    // place in a layout.
    setContentSize(frame->source);
}

void Sprite::setTexture(Texture* texture) {
    if (!texture) return;
    setFrame(autoreleased(new SpriteFrame(texture, {{}, texture->getSize()})));
}

void Sprite::setTextureRect(Rect part) {
    if (!frame_) return;
    // Makes a new frame, because the present one may belong to a sheet and be shown by other
    // sprites. The part counts from the texture's corner, not from the part shown before.
    setFrame(autoreleased(new SpriteFrame(frame_->texture, part.common({{}, frame_->texture->getSize()}))));
}

void Sprite::draw(Renderer& renderer) {
    if (!frame_) return;
    const SpriteFrame& frame = *frame_;
    // The part lies around the centre of the source, moved by the offset, which mirrors along.
    // With a source width of 100, a part of 60 and an offset of 5 it covers 25 to 85, and flipped
    // 15 to 75.
    Point shift(flipX_ ? -frame.offset.x : frame.offset.x, flipY_ ? -frame.offset.y : frame.offset.y);
    Rect box((frame.source.width - frame.part.width) / 2 + shift.x,
             (frame.source.height - frame.part.height) / 2 + shift.y, frame.part.width, frame.part.height);
    // Starting at the far edge with a negative width mirrors the picture in the same place.
    if (flipX_) box = {box.right(), box.y, -box.width, box.height};
    if (flipY_) box = {box.x, box.top(), box.width, -box.height};
    if (frame.turned)
        renderer.turnedQuad(frame.texture, frame.part, box, drawnAt(), drawnTint());
    else
        renderer.quad(frame.texture, frame.part, box, drawnAt(), drawnTint());
}
