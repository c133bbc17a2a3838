#pragma once
#include <map>
#include <string>
#include <unordered_map>
#include <utility>

struct _xmlDoc;
struct _xmlNode;
class Rows;

// One element of a table's file. A missing attribute reads as an empty text, and so as 0.
class Row {
public:
    explicit Row(const _xmlNode* element = nullptr) : element_(element) {}
    explicit operator bool() const { return element_ != nullptr; }
    bool operator==(const Row&) const = default;

    std::string text(const char* name) const;
    int integer(const char* name) const;
    float decimal(const char* name) const;
    bool has(const char* name) const;

    bool is(const char* elementName) const;
    // All text inside the element.
    std::string content() const;
    Rows children() const;
    // The next element beside this one.
    Row next() const;

private:
    const _xmlNode* element_;
};

// From one row to the last one beside it.
class Rows {
public:
    class Iterator {
    public:
        explicit Iterator(Row row) : row_(row) {}
        Row operator*() const { return row_; }
        Iterator& operator++() {
            row_ = row_.next();
            return *this;
        }
        bool operator==(const Iterator&) const = default;

    private:
        Row row_;
    };

    explicit Rows(Row first) : first_(first) {}
    Iterator begin() const { return Iterator(first_); }
    Iterator end() const { return Iterator(Row()); }

private:
    Row first_;
};

// The parsed file of a table, without rows when it is missing or damaged.
class TableReader {
public:
    explicit TableReader(const char* path);
    ~TableReader();
    TableReader(const TableReader&) = delete;
    TableReader& operator=(const TableReader&) = delete;

    Rows rows() const;
    auto begin() const { return rows().begin(); }
    auto end() const { return rows().end(); }

    // The first row whose attribute reads as the key.
    Row find(const char* attribute, int key) const;
    Row find(const char* attribute, const std::string& key) const;

private:
    _xmlDoc* document_;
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
