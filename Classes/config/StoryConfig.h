#pragma once
#include <map>
#include <string>

#include "config/Config.h"
#include "config/TableReader.h"

struct StoryInfo {
    std::string name;
    std::string content;
};

class StoryConfig : public Config {
public:
    // The lines of the story, numbered from 1.
    std::map<int, StoryInfo> getStoryTexts(int id) const;

private:
    TableReader file_{"config/story.xml"};
};
