#include "config/TableReader.h"

#include <libxml/tree.h>

#include "config/ListText.h"
#include "core/XMLParser.h"

namespace {
const xmlNode* elementFrom(const xmlNode* node) {
    while (node && node->type != XML_ELEMENT_NODE) node = node->next;
    return node;
}

std::string taken(xmlChar* text) {
    if (!text) return "";
    std::string copy(reinterpret_cast<const char*>(text));
    xmlFree(text);
    return copy;
}
}  // namespace

std::string Row::text(const char* name) const {
    return element_ ? taken(xmlGetProp(element_, BAD_CAST name)) : "";
}

int Row::integer(const char* name) const {
    return ListText::integer(text(name));
}

float Row::decimal(const char* name) const {
    return float(ListText::decimal(text(name)));
}

bool Row::has(const char* name) const {
    return element_ && xmlHasProp(element_, BAD_CAST name);
}

bool Row::is(const char* elementName) const {
    return element_ && xmlStrEqual(element_->name, BAD_CAST elementName);
}

std::string Row::content() const {
    return element_ ? taken(xmlNodeGetContent(element_)) : "";
}

Rows Row::children() const {
    return Rows(Row(element_ ? elementFrom(element_->children) : nullptr));
}

Row Row::next() const {
    return Row(element_ ? elementFrom(element_->next) : nullptr);
}

TableReader::TableReader(const char* path) : document_(XMLParser::parserXmlFile(path)) {}

TableReader::~TableReader() {
    if (document_) xmlFreeDoc(document_);
}

Rows TableReader::rows() const {
    return Row(document_ ? xmlDocGetRootElement(document_) : nullptr).children();
}

Row TableReader::find(const char* attribute, int key) const {
    auto [index, fresh] = firstRows_.try_emplace(attribute);
    if (fresh)
        for (Row row : *this) index->second.try_emplace(row.integer(attribute), row);
    auto found = index->second.find(key);
    return found == index->second.end() ? Row() : found->second;
}

Row TableReader::find(const char* attribute, const std::string& key) const {
    for (Row row : *this)
        if (row.text(attribute) == key) return row;
    return Row();
}
