#pragma once
#include <string>
#include <vector>

#include "config/Config.h"
#include "config/TableReader.h"

struct StoryAnimationInfo {
    int id = 0;
    std::string oldtarge;  // the story that the scene replaces; empty for one that a task starts
    int taskId = 0;
    int playCondition = 0;  // 1 when the task can be taken, 2 when it has been, 3 when it is handed in
    std::string script;
};

class StoryAnimationConfig : public Config {
public:
    StoryAnimationConfig();
    // Scenes are started while this list is walked, so it never changes.
    const std::vector<StoryAnimationInfo>& GetStoryInfoList() const { return scenes_; }
    StoryAnimationInfo GetStoryInfoById(int id) const;

private:
    TableReader file_{"config/storyAnimationConfig.xml"};
    std::vector<StoryAnimationInfo> scenes_;
};
