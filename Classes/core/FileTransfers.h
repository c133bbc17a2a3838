#pragma once
#include <string>

#include "core/HttpConnect.h"
#include "core/IntervalManager.h"

// Whether the client would run a file of this name. Such a file is only taken with a hash.
bool isScriptFile(const std::string& path);
// Before the player has logged in at a wireless network, its login page answers every address. What is stored is never
// fetched again, so such a page must not be.
bool isWebPage(const std::string& content);

// A resource file from the resource address: into memory, inflated, checked, and written whole or not at all.
class FileConnect : public HttpConnect {
public:
    FileConnect(const std::string& path, const std::string& localFile, const std::string& hash);
    std::string getUrl() override;
    void process() override;
    // False for a file that must not come from outside, or must not go where it is wanted.
    bool isAllowed() const;

private:
    bool unpack();

    std::string path_, localFile_;
};

// A large file from any address, appended to disk while it arrives and resumed after a break.
class DataConnect : public HttpConnect, public IntervalHandler {
public:
    DataConnect(const std::string& dataFile, const std::string& url, int size, const std::string& hash);
    std::string getUrl() override { return getEntireURL(); }
    void process() override;
    void update(float dt) override;

private:
    float elapsed_ = 0;
};
