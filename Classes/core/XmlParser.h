#pragma once
#include <memory>
#include <string>
#include <string_view>

struct _xmlDoc;
struct _xmlNode;

// One element of a document, valid as long as the document. An absent one has no attributes and no children.
//   for (XmlElement row : document.root()) id = row.integer("id");
class XmlElement {
public:
    explicit XmlElement(_xmlNode* node = nullptr) : node_(node) {}
    explicit operator bool() const { return node_; }

    std::string name() const;
    bool has(const char* attribute) const;
    // Empty when missing.
    std::string text(const char* attribute) const;
    // The leading number of the text; 0 when there is none.
    int integer(const char* attribute) const;

    XmlElement firstChild() const;
    XmlElement next() const;

    class Iterator {
    public:
        explicit Iterator(_xmlNode* node) : node_(node) {}
        XmlElement operator*() const { return XmlElement(node_); }
        Iterator& operator++() {
            node_ = XmlElement(node_).next().node_;
            return *this;
        }
        bool operator!=(const Iterator& other) const { return node_ != other.node_; }

    private:
        _xmlNode* node_;
    };
    Iterator begin() const { return Iterator(firstChild().node_); }
    Iterator end() const { return Iterator(nullptr); }

protected:
    _xmlNode* node_;
};

class XmlDocument {
public:
    XmlDocument() = default;
    explicit operator bool() const { return document_ != nullptr; }
    XmlElement root() const;

private:
    friend class XMLParser;
    std::shared_ptr<_xmlDoc> document_;
};

class XMLParser {
public:
    // A file of the writable directory or the package. False as a document when it is missing or no XML.
    static XmlDocument parserXmlFile(const std::string& path);
    static XmlDocument parse(std::string_view text);
};
