/*
 * Wraps the POSIX calls for files and directories, with free functions for strings and FSUtil for
 * paths that may be null. Existence and length follow links, but the tests for a directory or a
 * plain file do not, so a link counts as neither. Removing and listing a tree share forEachEntry()
 * and recurse through its callback, where any result other than 0 stops the walk.
 */
#include "core/FileUtil.h"

#include <dirent.h>
#include <unistd.h>

#include <algorithm>
#include <cerrno>
#include <climits>
#include <cstring>
#include <functional>

#include "base/Log.h"
#include "core/Account.h"
#include "files/Files.h"

int do_mkdir(const std::string& path, mode_t mode) {
    struct stat record;
    if (!isFileExist(path, record)) {
        // Another thread may have made it meanwhile.
        return mkdir(path.c_str(), mode) == 0 || (errno == EEXIST && FSUtil::isDirectory(path.c_str())) ? 0 : -1;
    }
    // Something that exists but is no directory is a failure, and errno is set by hand because the
    // stat before it succeeded.
    if (S_ISDIR(record.st_mode)) return 0;
    errno = ENOTDIR;
    return -1;
}

// Starts at 1 to pass over a leading slash, and skips doubled ones: "a//b/c" makes "a", then
// "a//b", then the whole path. Directories made before a failure stay.
int mkpath(const std::string& path, mode_t mode) {
    for (std::size_t i = 1; i < path.size(); ++i)
        if (path[i] == '/' && path[i - 1] != '/' && do_mkdir(path.substr(0, i), mode)) return -1;
    return do_mkdir(path, mode);
}

// Gives only the type bits, or 0 for a null, empty or missing path. lstat looks at a link itself,
// which keeps remove_directory() from descending into its target.
static mode_t kind(const char* path) {
    struct stat record;
    return path && *path && lstat(path, &record) == 0 ? record.st_mode & S_IFMT : 0;
}

// Calls the function with the path of each entry; the first result other than 0 ends the walk.
static int forEachEntry(const std::string& path, const std::function<int(const std::string&)>& visit) {
    DIR* directory = opendir(path.c_str());
    if (!directory) return -1;
    int result = 0;
    // The result is tested before the next entry is read, so a failed visit still reaches
    // closedir().
    while (dirent* entry = result ? nullptr : readdir(directory))
        if (!FSUtil::isSpecialDir(entry->d_name)) result = visit(FSUtil::getFullFilePath(path, entry->d_name));
    closedir(directory);
    return result;
}

int remove_directory(const std::string& path) {
    // Without this, opendir() would follow the link and the files of its target would be deleted.
    if (kind(path.c_str()) == S_IFLNK) return unlink(path.c_str());
    const int result = forEachEntry(path, [](const std::string& entry) {
        return FSUtil::isDirectory(entry.c_str()) ? remove_directory(entry) : unlink(entry.c_str());
    });
    // rmdir() takes only an empty directory, so it is left out once an entry could not be removed.
    return result ? result : rmdir(path.c_str());
}

bool isFileExist(const std::string& path) {
    struct stat record;
    return isFileExist(path, record);
}

bool isFileExist(const std::string& path, struct stat& record) {
    return stat(path.c_str(), &record) == 0;
}

int getFileLength(const std::string& path) {
    struct stat record;
    return isFileExist(path, record) ? int(record.st_size) : 0;
}

bool isXXXFile(const std::string& path, const std::string& suffix) {
    // The comparison of sizes comes first, since the subtraction would wrap around for a path
    // shorter than the suffix.
    return suffix.size() < path.size() && path.compare(path.size() - suffix.size(), suffix.size(), suffix) == 0;
}

// The blocks came with the game. So did the look for the end of the file before writing.
constexpr std::size_t blockSize = 1024;

// Returns the bytes really read, which are fewer than asked for at the end of the file or after an
// error. Missing arguments or a count of 0 give -1.
ssize_t fread_by_block(std::FILE* file, void* buffer, std::size_t count) {
    if (!file || !buffer || !count) return -1;
    std::size_t done = 0;
    while (done < count && !std::feof(file)) {
        const std::size_t moved =
            std::fread(static_cast<char*>(buffer) + done, 1, std::min(blockSize, count - done), file);
        if (!moved) break;
        done += moved;
    }
    return ssize_t(done);
}

ssize_t fwrite_by_block(std::FILE* file, const void* data, std::size_t count) {
    if (!file || !data || !count) return -1;
    std::size_t done = 0;
    while (done < count && !std::feof(file)) {
        const std::size_t moved =
            std::fwrite(static_cast<const char*>(data) + done, 1, std::min(blockSize, count - done), file);
        if (!moved) break;
        done += moved;
    }
    return ssize_t(done);
}

// Adds to the list without clearing it, which the recursion relies on.
int enumDir(const std::string& path, std::list<std::string>& files) {
    // Absolute, so that the result stays valid whatever becomes the working directory.
    char absolute[PATH_MAX];
    if (!realpath(path.c_str(), absolute)) {
        logLine("cannot open directory: %s", path.c_str());
        return -1;
    }
    return forEachEntry(absolute, [&](const std::string& entry) {
        // A name that begins with a dot is passed over, and for a directory that leaves out
        // everything below it.
        if (entry[entry.rfind('/') + 1] == '.') return 0;
        // The result of the inner call is dropped, so a subdirectory that cannot be opened does
        // not end the listing.
        if (FSUtil::isDirectory(entry.c_str()))
            enumDir(entry, files);
        else
            files.push_back(entry);
        return 0;
    });
}

void removePathToken(std::string& text, const std::string& token) {
    const std::size_t found = text.find(token);
    if (!token.empty() && found != std::string::npos) text.erase(found, token.size());
}

std::string getDirPart(const std::string& path) {
    // A dot anywhere in the path counts, even in a directory's name: "a.b/c" gives "a.b". A lone
    // "/" keeps its slash.
    if (path.find('.') == std::string::npos) {
        const bool closed = path.size() >= 2 && path.back() == '/';
        return closed ? path.substr(0, path.size() - 1) : path;
    }
    const std::size_t slash = path.rfind('/');
    // A file directly below the root, such as "/a.txt", gives "/" and not an empty text.
    return slash == 0 ? "/" : path.substr(0, slash);
}

std::string resourcePath(const std::string& name) {
    const auto safe = files::safeRelativePath(name);
    return safe ? format("Resources/%d/", account().clientInfo.height) + *safe : std::string();
}

bool FSUtil::isFileExist(const char* path) {
    // The leading colons reach the free function, which the member of the same name hides.
    return path && *path && ::isFileExist(std::string(path));
}

void FSUtil::createPathRecursive(const char* path) {
    if (path && *path) mkpath(path, 0775);
}

std::string FSUtil::getWritableDir() {
    return files::getWritableDirectory();
}

bool FSUtil::isDirectory(const char* path) {
    return kind(path) == S_IFDIR;
}
bool FSUtil::isFile(const char* path) {
    return kind(path) == S_IFREG;
}
bool FSUtil::isSpecialDir(const char* name) {
    return name && (!std::strcmp(name, ".") || !std::strcmp(name, ".."));
}

std::string FSUtil::getFullFilePath(const std::string& directory, const std::string& name) {
    if (directory.empty()) return name;
    return directory.back() == '/' ? directory + name : directory + '/' + name;
}

int FSUtil::deletePath(const char* path) {
    if (!path || !*path) return 0;
    const int result = isDirectory(path) ? remove_directory(path) : unlink(path);
    // Also after a failure, since a removal that broke off may already have taken some files.
    files::forgetPlaces();
    return result;
}
