#pragma once
#include <sys/stat.h>

#include <cstdio>
#include <list>
#include <string>

// Creates every missing directory of a path. 0 on success, -1 with errno on failure.
int mkpath(const std::string& path, mode_t mode);
int do_mkdir(const std::string& path, mode_t mode);
// Removes a directory and everything below it. Links are removed, not followed.
int remove_directory(const std::string& path);
// A bare stat: the caller resolves names of resources first.
bool isFileExist(const std::string& path);
bool isFileExist(const std::string& path, struct stat& record);
// 0 when there is no such file.
int getFileLength(const std::string& path);
// Whether the path ends with the suffix and is longer than it.
bool isXXXFile(const std::string& path, const std::string& suffix);
// These two came with the game, and nothing calls them.
ssize_t fread_by_block(std::FILE* file, void* buffer, std::size_t count);
ssize_t fwrite_by_block(std::FILE* file, const void* data, std::size_t count);
// The full paths of everything below a directory that is no directory itself, without hidden entries.
int enumDir(const std::string& path, std::list<std::string>& files);
// Takes out where the token stands first.
void removePathToken(std::string& text, const std::string& token);
// "dir" of "dir/file.txt". A path without a dot names a directory itself, and only loses a slash at its end.
std::string getDirPart(const std::string& path);

// "Resources/640/item/12.jpg" for "item/12.jpg": where a resource lies below the writable directory and the resource
// address. Empty for a name that leads elsewhere.
std::string resourcePath(const std::string& name);

// Paths may be null here.
class FSUtil {
public:
    static bool isFileExist(const char* path);
    static void createPathRecursive(const char* path);
    static std::string getWritableDir();
    static bool isDirectory(const char* path);
    static bool isFile(const char* path);
    static bool isSpecialDir(const char* name);  // "." and ".."
    static std::string getFullFilePath(const std::string& directory, const std::string& name);
    // A file, or a directory with everything below it. 0 when it is gone.
    static int deletePath(const char* path);
};
