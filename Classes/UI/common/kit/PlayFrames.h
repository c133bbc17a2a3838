#pragma once
#include <climits>
#include <string>
#include <vector>

#include "base/Handler.h"
#include "draw/SpriteFrames.h"

class Node;
class Sprite;

// Frames of a sheet by their numbers: {"zzz/pending.plist", "pending_%04d.png", 10}
struct FrameRange {
    // Loaded when it is not yet. Empty for frames that are there.
    std::string sheet;
    std::string format;
    int last = 1;
    int first = 1;
    // Gaps are skipped; from this number on, the first gap ends the range. 1 allows none.
    int stopsAtGapFrom = INT_MAX;
};
std::vector<RefPtr<SpriteFrame>> loadFrames(const FrameRange& range);

// A frame's name from a format with one "%d" or "%04d".
std::string numberedFrame(const std::string& format, int number);

constexpr int forever = 0;
struct PlayOptions {
    float frameTime = 0.1f;  // seconds
    int times = 1;           // or `forever`
    // Also comes, on the next frame, when there are no frames.
    Handler<Node*> end;
    bool removeAtEnd = false;
};

// A new sprite that shows the frames, for the caller to add. Never null; empty without frames.
Sprite* playFrames(const FrameRange& range, const PlayOptions& options = {});
// On a sprite that exists.
void playFrames(Sprite* sprite, const std::vector<RefPtr<SpriteFrame>>& frames, const PlayOptions& options = {});
