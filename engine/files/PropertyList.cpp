/*
 * Turns an XML property list into a tree of Property values by means of libxml2. The tree copies
 * its texts, so the document can be freed before the tree is returned. Looking up a missing entry
 * gives an empty Property, so lookups can be chained without checks.
 */
#include "files/PropertyList.h"

#include <libxml/parser.h>

#include <cstdlib>
#include <cstring>

namespace {
Property valueOf(const xmlNode* node) {
    Property value;
    auto named = [](const xmlNode* one, const char* name) { return std::strcmp((const char*)one->name, name) == 0; };
    // Truth values have no content; the element's name is the value.
    if (named(node, "true") || named(node, "false")) {
        value.text = (const char*)node->name;
    } else if (named(node, "dict")) {
        // A key counts for the value elements after it, until the next key. If a key comes twice,
        // the later value replaces the earlier.
        std::string key;
        for (const xmlNode* child = node->children; child; child = child->next) {
            if (child->type != XML_ELEMENT_NODE) continue;
            if (named(child, "key"))
                key = valueOf(child).text;
            else
                value.entries[key] = valueOf(child);
        }
    } else if (xmlChar* text = xmlNodeGetContent(node)) {
        value.text = (const char*)text;
        xmlFree(text);
    }
    return value;
}
}  // namespace

const Property& Property::operator[](const std::string& name) const {
    static const Property none;
    auto found = entries.find(name);
    return found == entries.end() ? none : found->second;
}

float Property::number(float fallback) const {
    return text.empty() ? fallback : std::strtof(text.c_str(), nullptr);
}

std::vector<float> Property::numbers(size_t count) const {
    std::vector<float> all(count);
    const char* at = text.c_str();
    // "1,2" with a count of 3 gives 1, 2 and 0: at the end strtof() takes nothing and returns 0.
    for (float& one : all) {
        char* end = nullptr;
        one = std::strtof(at, &end);
        at = *end == ',' ? end + 1 : end;
    }
    return all;
}

std::optional<Property> readPropertyList(const std::string& bytes) {
    constexpr int options = XML_PARSE_NOBLANKS | XML_PARSE_NONET | XML_PARSE_NOERROR | XML_PARSE_NOWARNING;
    xmlDoc* document = xmlReadMemory(bytes.data(), int(bytes.size()), nullptr, nullptr, options);
    if (!document) return {};
    std::optional<Property> list;
    const xmlNode* root = xmlDocGetRootElement(document);
    // The root is just the wrapper; its first child element is the list.
    for (const xmlNode* node = root ? root->children : nullptr; node && !list; node = node->next)
        if (node->type == XML_ELEMENT_NODE) list = valueOf(node);
    xmlFreeDoc(document);
    return list;
}
