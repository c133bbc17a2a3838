#pragma once
#include <cstdlib>
#include <string>

#include "core/FileUtil.h"

// A directory of its own for one test. The path ends in "/".
struct Folder {
    Folder() {
        char name[] = "/tmp/client-test-XXXXXX";
        path = std::string(mkdtemp(name)) + "/";
    }
    ~Folder() { remove_directory(path.substr(0, path.size() - 1)); }
    Folder(const Folder&) = delete;
    std::string path;
};
