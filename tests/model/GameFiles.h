/*
 * Gives a test its own writable and package directories for the lifetime of one object, then
 * restores the former ones and reloads the configuration from them.
 */
#pragma once
#include <unistd.h>

#include <filesystem>
#include <string>

#include "base/Ref.h"
#include "config/ConfigManager.h"
#include "files/Files.h"

// The files of one test: an empty writable directory, and a package that holds only what the test puts there.
class GameFiles {
public:
    GameFiles() {
        std::filesystem::remove_all(path_);
        files::setWritableDirectory(path_ + "writable/");
        files::setPackageDirectory(path_ + "package/");
        ConfigManager::sharedConfigManager()->init();
    }
    // The directories are switched back before init(), so the configuration is not set up on a
    // folder about to be deleted.
    ~GameFiles() {
        files::setWritableDirectory(writable_);
        files::setPackageDirectory(package_);
        ConfigManager::sharedConfigManager()->init();
        releasePool::drain();
        std::filesystem::remove_all(path_);
    }
    GameFiles(const GameFiles&) = delete;

    void write(const std::string& name, const std::string& text) const {
        files::write(files::getWritableDirectory() + name, text);
    }
    void writeToPackage(const std::string& name, const std::string& text) const {
        files::write(files::getPackageDirectory() + name, text);
    }

private:
    // The process id keeps parallel test processes apart. The empty last part makes the path end
    // in a separator, which the constructor relies on when it appends names.
    std::string path_ = std::filesystem::temp_directory_path() / ("model_" + std::to_string(getpid())) / "";
    std::string writable_ = files::getWritableDirectory(), package_ = files::getPackageDirectory();
};
