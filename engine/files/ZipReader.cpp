/*
 * Walks a zip archive by index with libzip, with at most one entry open at a time. Moving on or
 * opening something else closes the open entry first. A fresh open() already stands at the first
 * entry, and read() gives bytes after a successful openEntry().
 */
#include "files/ZipReader.h"

#include <zip.h>

ZipReader::~ZipReader() {
    // The entry reads from the archive, so it is closed first.
    closeEntry();
    if (archive_) zip_discard(archive_);
}

bool ZipReader::open(const std::string& path) {
    closeEntry();
    if (archive_) zip_discard(archive_);
    index_ = 0;
    archive_ = zip_open(path.c_str(), ZIP_RDONLY, nullptr);
    return archive_ != nullptr;
}

int ZipReader::getEntryCount() const {
    return archive_ ? int(zip_get_num_entries(archive_, 0)) : 0;
}

bool ZipReader::goToFirst() {
    closeEntry();
    index_ = 0;
    return getEntryCount() > 0;
}

bool ZipReader::goToNext() {
    closeEntry();
    // At the last entry the index stays, so getName() still gives the last name.
    if (index_ + 1 >= getEntryCount()) return false;
    ++index_;
    return true;
}

std::string ZipReader::getName() const {
    const char* name = archive_ ? zip_get_name(archive_, zip_uint64_t(index_), ZIP_FL_ENC_RAW) : nullptr;
    return name ? name : "";
}

bool ZipReader::openEntry() {
    closeEntry();
    entry_ = archive_ ? zip_fopen_index(archive_, zip_uint64_t(index_), 0) : nullptr;
    return entry_ != nullptr;
}

int ZipReader::read(void* buffer, unsigned size) {
    return entry_ ? int(zip_fread(entry_, buffer, size)) : -1;
}

void ZipReader::closeEntry() {
    if (entry_) zip_fclose(entry_);
    entry_ = nullptr;
}
