/*
 * Reads XML through libxml2. XmlDocument shares ownership of the parsed tree, while XmlElement is
 * a bare pointer into it. Failure travels along as null: a failed parse gives an empty document,
 * that one an empty root, and an empty element answers with empty values, so calls can be chained
 * without a check between them.
 */
#include "core/XmlParser.h"

#include <libxml/parser.h>

#include <climits>
#include <cstdlib>

#include "base/Log.h"
#include "base/Numbers.h"
#include "files/Files.h"

// Skips text, comments and other nodes between elements. The given node itself counts, so next()
// has to start from its sibling.
static xmlNode* element(xmlNode* node) {
    while (node && node->type != XML_ELEMENT_NODE) node = node->next;
    return node;
}

std::string XmlElement::name() const {
    return node_ ? reinterpret_cast<const char*>(node_->name) : "";
}

bool XmlElement::has(const char* attribute) const {
    return node_ && xmlHasProp(node_, reinterpret_cast<const xmlChar*>(attribute));
}

std::string XmlElement::text(const char* attribute) const {
    if (!node_) return {};
    xmlChar* value = xmlGetProp(node_, reinterpret_cast<const xmlChar*>(attribute));
    if (!value) return {};
    std::string result = reinterpret_cast<const char*>(value);
    // xmlGetProp hands out a copy that belongs to the caller.
    xmlFree(value);
    return result;
}

int XmlElement::integer(const char* attribute) const {
    // Base 10 is fixed, so "010" is 10 and not octal; "12px" gives 12.
    return saturated(std::strtol(text(attribute).c_str(), nullptr, 10));
}

XmlElement XmlElement::firstChild() const {
    return XmlElement(node_ ? element(node_->children) : nullptr);
}
XmlElement XmlElement::next() const {
    return XmlElement(node_ ? element(node_->next) : nullptr);
}

XmlElement XmlDocument::root() const {
    return XmlElement(document_ ? xmlDocGetRootElement(document_.get()) : nullptr);
}

XmlDocument XMLParser::parse(std::string_view text) {
    XmlDocument result;
    // xmlReadMemory takes the length as an int.
    if (text.size() > INT_MAX) return result;
    // Per call, since other threads parse too. Nothing is fetched from the network.
    const int options = XML_PARSE_NOBLANKS | XML_PARSE_NONET | XML_PARSE_NOERROR | XML_PARSE_NOWARNING;
    if (xmlDoc* document = xmlReadMemory(text.data(), int(text.size()), nullptr, nullptr, options))
        result.document_ = std::shared_ptr<xmlDoc>(document, xmlFreeDoc);
    return result;
}

XmlDocument XMLParser::parserXmlFile(const std::string& path) {
    const auto text = files::read(path);
    // A file that can't be read ends here, without the log line below.
    if (!text) return {};
    XmlDocument document = parse(*text);
    // In the words that came with the game: the file is there, but it is no XML.
    if (!document) logLine("GameLogic::parserXmlPathAndData(): %s not exist!", path.c_str());
    return document;
}
