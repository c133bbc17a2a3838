#include "tools/Folders.h"

std::string sourceFolder() {
    return SOURCE_FOLDER;
}

std::string buildFolder() {
    return BUILD_FOLDER;
}
