/*
 * Gives a test its own temporary folder, points the file layer and the table manager at it, and
 * removes it at the end.
 */
#include "tests/config/TableFiles.h"

#include <unistd.h>

#include <filesystem>

#include "config/ConfigManager.h"
#include "files/Files.h"

TableFiles::TableFiles() {
    // The process id keeps parallel runs apart, and the empty last part adds the slash that later
    // concatenations rely on.
    folder_ = std::filesystem::temp_directory_path() / ("tables_" + std::to_string(getpid())) / "";
    std::filesystem::remove_all(folder_);
    files::setWritableDirectory(folder_);
    files::setPackageDirectory(folder_ + "none/");
    ConfigManager::sharedConfigManager()->init();
}

TableFiles::~TableFiles() {
    ConfigManager::sharedConfigManager()->init();
    releasePool::drain();
    std::filesystem::remove_all(folder_);
}

void TableFiles::write(const std::string& name, const std::string& rows) const {
    writeRaw(name, "<?xml version=\"1.0\" encoding=\"UTF-8\"?>\n<table>\n" + rows + "\n</table>\n");
}

void TableFiles::writeRaw(const std::string& name, const std::string& text) const {
    files::write(folder_ + "config/" + name + ".xml", text);
}
