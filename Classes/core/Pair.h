#pragma once
#include <cstdint>
#include <map>
#include <string>

#include "base/Ref.h"

// A bag of named values: the payload of events, the fields of web requests, the arguments of scenes and dialogs.
// Reading never fails: a missing key, or one of another type, gives 0, an empty text or null.
// Only an int can be read as a text, too.
class IPair {
public:
    virtual void set(const std::string& key, int value) = 0;
    virtual void set(const std::string& key, const std::string& text) = 0;
    // Not owned.
    virtual void set(const std::string& key, void* pointer) = 0;
    virtual int getInt(const std::string& key) const = 0;
    virtual std::string getString(const std::string& key) const = 0;
    virtual void* getPtr(const std::string& key) const = 0;
    // The flag only tells this store from the one for plain numbers.
    virtual void set(const std::string& key, std::uint64_t value, bool) = 0;
    virtual std::uint64_t getUInt(const std::string& key) const = 0;

    // Without this one a text of type char* would be stored as a pointer.
    void set(const std::string& key, const char* text) { set(key, std::string(text ? text : "")); }
    // A 64-bit number takes the form with the flag: as an int, a player's id would lose its server.
    void set(const std::string& key, std::uint64_t) = delete;
    void set(const std::string& key, std::int64_t) = delete;
    void set(const std::string& key, std::uint32_t value) { set(key, int(value)); }

protected:
    ~IPair() = default;
};

struct PairValue {
    enum Type { Integer = 1, Text = 2, Unsigned = 3, Pointer = 100 };

    int type = Pointer;
    int intValue = 0;
    std::string text;
    std::uint64_t ulValue = 0;
    void* ptr = nullptr;
};

class Pair : public Ref, public IPair {
public:
    void init() { values_.clear(); }

    using IPair::set;
    void set(const std::string& key, int value) override;
    void set(const std::string& key, const std::string& text) override;
    // An existing key keeps its number or text beside the pointer.
    void set(const std::string& key, void* pointer) override;
    void set(const std::string& key, std::uint64_t value, bool) override;
    int getInt(const std::string& key) const override;
    std::string getString(const std::string& key) const override;
    void* getPtr(const std::string& key) const override;
    std::uint64_t getUInt(const std::string& key) const override;
    bool find(const std::string& key) const { return values_.count(key) != 0; }

    // The bag as the query of an address: "a=7&name=x+y%2F%E4%B8%AD".
    std::string getUrl() const;

    void setLuaInt(const std::string& key, int value) { set(key, value); }
    void setLuaString(const std::string& key, const std::string& text) { set(key, text); }
    std::string getLuaString(const std::string& key) const { return getString(key); }
    int getLuaInt(const std::string& key) const { return getInt(key); }

private:
    const PairValue& value(const std::string& key) const;

    std::map<std::string, PairValue> values_;
};
