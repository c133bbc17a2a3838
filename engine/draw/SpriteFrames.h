#pragma once
#include <string>

#include "base/Geometry.h"
#include "base/RefPtr.h"
#include "draw/Texture.h"

// A rectangle of a texture, perhaps trimmed and turned.
class SpriteFrame : public Ref {
public:
    SpriteFrame(Texture* texture, Rect part) : SpriteFrame(texture, part, {}, part.size(), false) {}
    SpriteFrame(Texture* texture, Rect part, Point offset, Size source, bool turned)
        : texture(texture), part(part), offset(offset), source(source), turned(turned) {}

    const RefPtr<Texture> texture;
    const Rect part;     // pixels, y down, upright size
    const Point offset;  // of the trimmed picture's centre from the whole picture's, y up
    const Size source;   // of the untrimmed picture
    const bool turned;   // stored turned by 90 degrees clockwise
};

// Frames of all loaded sheets, by their global names.
namespace spriteFrames {
// A property list beside its texture. Loading one again costs nothing. False when missing or broken.
bool addSheet(const std::string& name);
bool addSheet(const std::string& name, const std::string& textureName);
// Null when no sheet has it.
SpriteFrame* get(const std::string& frameName);
}  // namespace spriteFrames
