#pragma once
#include <cstdint>
#include <string>

struct zip;
struct zip_file;

// Walks the entries of an archive, on any thread.
class ZipReader {
public:
    ZipReader() = default;
    ~ZipReader();
    ZipReader(const ZipReader&) = delete;
    ZipReader& operator=(const ZipReader&) = delete;

    bool open(const std::string& path);
    int getEntryCount() const;

    // False when there is no first or no further entry.
    bool goToFirst();
    bool goToNext();
    std::string getName() const;

    bool openEntry();
    // Bytes read, 0 at the end, negative when the entry is damaged.
    int read(void* buffer, unsigned size);
    void closeEntry();

private:
    zip* archive_ = nullptr;
    zip_file* entry_ = nullptr;
    std::int64_t index_ = 0;
};
