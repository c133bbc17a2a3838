/*
 * Keeps one table of frames by name, filled from all loaded sheets. addSheet() reads a property
 * list, loads its texture and enters a frame for each entry; get() looks them up. The table is
 * shared by the whole program, so frame names have to be unique across sheets: a later one
 * replaces an earlier one of the same name.
 */
#include "draw/SpriteFrames.h"

#include <map>
#include <set>

#include "base/Complain.h"
#include "files/Files.h"
#include "files/PropertyList.h"

namespace spriteFrames {
namespace {
// Never destroyed: at exit the textures' device goes first.
struct Sheets {
    std::map<std::string, RefPtr<SpriteFrame>> frames;
    std::set<std::string> loaded;  // by full path
    // Names already complained about, so that each is reported once.
    std::set<std::string> missing;
};
Sheets& sheets() {
    static auto* all = new Sheets;
    return *all;
}

// Returns false so that callers can report and leave in one statement.
bool fail(const std::string& name, const char* what) {
    if (sheets().missing.insert(name).second) complain("Frame sheet \"%s\" %s.", name.c_str(), what);
    return false;
}

std::string withoutEnding(const std::string& name) {
    // A dot before the last slash belongs to a folder: "a.b/c" stays whole, "a/c.d" becomes "a/c".
    size_t dot = name.rfind('.'), slash = name.rfind('/');
    return dot == std::string::npos || (slash != std::string::npos && dot < slash) ? name : name.substr(0, dot);
}

// The texture lies beside its sheet. Sheets that name none have one of their own base name.
std::string textureOf(const std::string& sheet, const Property& list) {
    const std::string& name = list["texture"].text;
    if (name.empty()) return withoutEnding(sheet) + ".png";
    size_t slash = sheet.rfind('/');
    return slash == std::string::npos ? name : sheet.substr(0, slash + 1) + name;
}
}  // namespace

bool addSheet(const std::string& name) {
    return addSheet(name, {});
}

bool addSheet(const std::string& name, const std::string& textureName) {
    std::string path = files::fullPath(name);
    // A sheet already loaded keeps its texture, even if another one is named now.
    if (sheets().loaded.contains(path)) return true;

    auto bytes = files::read(path);
    if (!bytes) return fail(name, "is missing");
    auto list = readPropertyList(*bytes);
    if (!list || (*list)["frames"].entries.empty()) return fail(name, "cannot be read");
    RefPtr<Texture> texture = textures::load(textureName.empty() ? textureOf(name, *list) : textureName);
    if (!texture) return false;

    // Noted only once list and texture are there, so a failed sheet can be tried again.
    sheets().loaded.insert(path);
    for (const auto& [frameName, frame] : (*list)["frames"].entries) {
        auto part = frame["rect"].numbers(4), offset = frame["offset"].numbers(2), source = frame["source"].numbers(2);
        // Without a source size the frame counts as untrimmed.
        if (source[0] <= 0 || source[1] <= 0) source = {part[2], part[3]};
        sheets().frames[frameName] = RefPtr<SpriteFrame>::adopt(
            new SpriteFrame(texture, {part[0], part[1], part[2], part[3]}, {offset[0], offset[1]},
                            {source[0], source[1]}, frame["rotated"].isTrue()));
    }
    return true;
}

// Null for an unknown name. Who keeps the frame should hold a RefPtr, as Sprite does, since a
// later sheet may replace the entry.
SpriteFrame* get(const std::string& frameName) {
    auto found = sheets().frames.find(frameName);
    return found == sheets().frames.end() ? nullptr : found->second.get();
}
}  // namespace spriteFrames
