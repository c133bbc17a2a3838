/*
 * Finds files by name in four folders, reads them whole and writes them by way of a temporary
 * file. Found places are remembered under a mutex, and a changed directory or a successful write()
 * forgets them, because a new file may hide another of the same name. The directories have no
 * lock, so they must be set before other threads look up names.
 */
#include "files/Files.h"

#include <sys/stat.h>
#include <unistd.h>

#include <cerrno>
#include <cstdio>
#include <mutex>
#include <unordered_map>

#include "base/Log.h"

namespace {
struct Directories {
    std::string writable = "./", package = "./", resources = "Resources/640/";
};
Directories& directories() {
    static auto* one = new Directories;
    return *one;
}

// Every sprite asks for its picture, which would cost up to four questions to the file system.
struct Places {
    std::mutex mutex;
    std::unordered_map<std::string, std::string> paths;
    // Counts the calls of forgetPlaces(), so that a search running without the lock can tell that
    // its result may be out of date.
    unsigned changes = 0;
};
Places& places() {
    static auto* one = new Places;
    return *one;
}

// An empty path stays empty, as a "/" would turn it into the root of the file system.
std::string closed(std::string path) {
    if (!path.empty() && path.back() != '/') path += '/';
    return path;
}

// A directory does not count, so one with the wanted name does not end the search in fullPath().
bool isFile(const std::string& path) {
    struct stat info;
    return stat(path.c_str(), &info) == 0 && S_ISREG(info.st_mode);
}

std::optional<std::string> readPath(const std::string& path) {
    if (!isFile(path)) return std::nullopt;
    FILE* file = std::fopen(path.c_str(), "rb");
    if (!file) return std::nullopt;
    std::string bytes;
    char block[65536];
    while (size_t count = std::fread(block, 1, sizeof block, file)) bytes.append(block, count);
    // fread() returns 0 at the end and on an error alike. Asking here keeps half a file from
    // passing as a whole one.
    bool whole = !std::ferror(file);
    std::fclose(file);
    if (!whole) return std::nullopt;
    return bytes;
}

// For "/a/b/c.png" this makes "/a" and "/a/b"; starting at 1 skips the root. Results are ignored
// because most directories exist already, and a real failure shows when the file is opened.
void makeParents(const std::string& path) {
    for (size_t slash = path.find('/', 1); slash != std::string::npos; slash = path.find('/', slash + 1))
        mkdir(path.substr(0, slash).c_str(), 0775);
}
}  // namespace

void files::setWritableDirectory(std::string path) {
    directories().writable = closed(std::move(path));
    forgetPlaces();
}
const std::string& files::getWritableDirectory() {
    return directories().writable;
}
void files::setPackageDirectory(std::string path) {
    directories().package = closed(std::move(path));
    forgetPlaces();
}
const std::string& files::getPackageDirectory() {
    return directories().package;
}
std::string files::getPackageArchive() {
    const std::string& directory = directories().package;
    // Drops the closing "/": "/data/package/" becomes "/data/package.zip".
    return directory.substr(0, directory.size() - 1) + ".zip";
}
void files::setResourceDirectory(std::string path) {
    directories().resources = closed(std::move(path));
    forgetPlaces();
}
std::string files::getPackageName() {
    return "com.morvane.qv.pe";
}

// The first folder that has the file wins. The lock is not held while the file system is asked, so
// other threads can look up names meanwhile.
std::string files::fullPath(const std::string& name) {
    if (name.empty() || name[0] == '/') return name;
    Places& known = places();
    unsigned changes = 0;
    {
        const std::lock_guard lock(known.mutex);
        if (const auto place = known.paths.find(name); place != known.paths.end()) return place->second;
        changes = known.changes;
    }
    const Directories& d = directories();
    for (const std::string& folder : {d.writable + d.resources, d.writable, d.package + d.resources, d.package}) {
        if (!isFile(folder + name)) continue;
        const std::lock_guard lock(known.mutex);
        // A file may have landed during the search.
        if (changes == known.changes) known.paths[name] = folder + name;
        return folder + name;
    }
    return name;
}

void files::forgetPlaces() {
    const std::lock_guard lock(places().mutex);
    places().paths.clear();
    // Counted even if nothing was remembered, since a search may be under way.
    ++places().changes;
}

bool files::exists(const std::string& name) {
    return isFile(fullPath(name));
}

std::string files::downloadPath(const std::string& name) {
    return directories().writable + directories().resources + name;
}

std::optional<std::string> files::read(const std::string& name) {
    return readPath(fullPath(name));
}

std::optional<std::string> files::readFromPackage(const std::string& name) {
    const Directories& d = directories();
    // Goes past fullPath(), which may have remembered a copy in the writable directory.
    auto bytes = readPath(d.package + d.resources + name);
    return bytes ? bytes : readPath(d.package + name);
}

std::string files::temporaryPath(const std::string& path) {
    return path + ".part";
}

bool files::write(const std::string& path, std::string_view bytes) {
    makeParents(path);
    const std::string temporary = temporaryPath(path);
    FILE* file = std::fopen(temporary.c_str(), "wb");
    if (!file) {
        logLine("Cannot write %s", path.c_str());
        return false;
    }
    bool written = std::fwrite(bytes.data(), 1, bytes.size(), file) == bytes.size();
    // Flushed to the disk before the rename, so that after a power cut the final name does not
    // stand for missing bytes. Calls stand before "written" so that they run even after a failure;
    // without fclose() the file would stay open.
    written = std::fflush(file) == 0 && fsync(fileno(file)) == 0 && written;
    written = std::fclose(file) == 0 && written;
    // The rename replaces an older file in one step. If anything failed before it, the older file
    // is untouched.
    if (written && std::rename(temporary.c_str(), path.c_str()) == 0) {
        forgetPlaces();
        return true;
    }
    std::remove(temporary.c_str());
    logLine("Cannot write %s", path.c_str());
    return false;
}

// Backslashes are turned first, so that "..\x" is caught too. A zero byte is refused because it
// would end the path early in system calls.
std::optional<std::string> files::safeRelativePath(std::string_view name) {
    std::string path(name);
    for (char& letter : path)
        if (letter == '\\') letter = '/';
    if (path.empty() || path[0] == '/' || path.find('\0') != std::string::npos) return std::nullopt;
    for (size_t start = 0; start <= path.size();) {
        size_t end = std::min(path.find('/', start), path.size());
        // Compares whole segments: "a/../b" is refused, "a..b" passes.
        if (path.compare(start, end - start, "..") == 0) return std::nullopt;
        start = end + 1;
    }
    return path;
}
