#pragma once
#include <map>
#include <string>
#include <unordered_map>
#include <utility>

#include "core/XmlParser.h"

// One element of a table's file, with its children. A missing attribute reads as an empty text, and so as 0.
class Row : public XmlElement {
public:
    Row(XmlElement element = XmlElement()) : XmlElement(element) {}
    float decimal(const char* attribute) const;
    // All text inside the element.
    std::string content() const;
};

// The parsed file of a table, without rows when it is missing or damaged.
class TableReader {
public:
    explicit TableReader(const char* path);

    auto begin() const { return document_.root().begin(); }
    auto end() const { return document_.root().end(); }

    // The first row whose attribute reads as the key.
    Row find(const char* attribute, int key) const;
    Row find(const char* attribute, const std::string& key) const;

private:
    XmlDocument document_;
    // By attribute, made when a lookup first asks for it.
    mutable std::map<std::string, std::unordered_map<int, Row>> firstRows_;
};

// Records made so far. References into it stay valid as long as the table lives.
template <class Record, class Key = int>
class CachedTable {
public:
    const Record* find(const Key& key) const {
        auto known = records_.find(key);
        return known == records_.end() ? nullptr : &known->second;
    }

    const Record& store(const Key& key, Record record) { return records_[key] = std::move(record); }

    // The record made by `read` from the first row whose attribute is the key. Null without such a row, which is not
    // remembered.
    template <class Read>
    const Record* find(const Key& key, const TableReader& file, const char* attribute, Read read) {
        if (const Record* known = find(key)) return known;
        Row row = file.find(attribute, key);
        return row ? &store(key, read(row)) : nullptr;
    }

    const std::map<Key, Record>& all() const { return records_; }

private:
    std::map<Key, Record> records_;
};

// A copy of what was found, else the record that stands for nothing.
template <class Record>
Record copyOr(const Record* found, Record absent = {}) {
    return found ? *found : absent;
}
