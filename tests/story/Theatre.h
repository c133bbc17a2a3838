/*
 * Prepares everything a story needs to run in a test: configuration, data, the script host and a
 * temporary folder for its files. A test hands play() some Lua, which becomes the body of a story,
 * and then looks at the running player, the time scale or the collected log.
 */
#pragma once
#include "UI/story/AnimationEffectScene.h"
#include "base/Log.h"
#include "config/ConfigManager.h"
#include "core/Openers.h"
#include "draw/Label.h"
#include "draw/Sprite.h"
#include "logic/DataManager.h"
#include "script/ScriptHost.h"
#include "tests/common/DialogTest.h"
#include "tests/core/Folder.h"
#include "time/Scheduler.h"

// Stories over an empty scene, and what the log says meanwhile.
class Theatre : public DialogTest {
protected:
    Theatre() {
        ConfigManager::sharedConfigManager()->init();
        DataManager::sharedDataManager()->init();
        ScriptHost::get().start();
        files::setWritableDirectory(folder.path);
        setLogReader([this](const std::string& line) { log += line + "\n"; });
    }
    // Both settings are global and would outlive the fixture. The reader also writes into its log.
    ~Theatre() override {
        setLogReader(nullptr);
        files::setWritableDirectory("");
    }

    // Looks only at direct children of the current scene and gives null once the story has left.
    AnimationEffectScene* player() {
        for (const auto& child : ui->getCurrentScene()->getChildren())
            if (auto* found = dynamic_cast<AnimationEffectScene*>(child.get())) return found;
        return nullptr;
    }
    // Plays a story whose script does that.
    AnimationEffectScene* play(const std::string& script) {
        // The script runs inside init, so it can use the argument player and the global story.
        files::write(folder.path + "scripts/story/story_404.lua",
                     "story_404 = {} function story_404:init(player)\n"
                     "story = AnimationEffectCreator:sharedAnmationEffectCreator()\n" +
                         script + "\nend");
        return AnimationEffectScene::create(ui->getCurrentScene(), 404);
    }
    static float timeScale() { return FrameLoop::get().getScheduler()->getTimeScale(); }

    const Folder folder;
    std::string log;
};
