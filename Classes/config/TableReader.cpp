/*
 * Finds table rows by number through an index made once for each attribute, or by text through a
 * walk each time.
 */
#include "config/TableReader.h"

#include <libxml/tree.h>

#include "base/Complain.h"
#include "config/ListText.h"

float Row::decimal(const char* attribute) const {
    return float(ListText::decimal(text(attribute)));
}

std::string Row::content() const {
    // libxml hands over a copy that the caller must free, hence the std::string made before
    // xmlFree.
    xmlChar* inside = node_ ? xmlNodeGetContent(node_) : nullptr;
    if (!inside) return "";
    std::string copy = reinterpret_cast<const char*>(inside);
    xmlFree(inside);
    return copy;
}

TableReader::TableReader(const char* path) : document_(XMLParser::parserXmlFile(path)) {
    if (!document_) complain("Table \"%s\" is missing or cannot be read.", path);
}

Row TableReader::find(const char* attribute, int key) const {
    auto [index, fresh] = firstRows_.try_emplace(attribute);
    // try_emplace keeps the entry that is there, so of several rows with one key the first in the
    // file wins.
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
