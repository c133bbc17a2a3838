/*
 * Shows the text of a web page on a panel over the game, driven by Java calls that create, show,
 * hide and remove a web view. Markup takes two paths: libxml2 parses it into plain text, while the
 * background colour is searched for in the raw string. A page given by address shows that address
 * first and is filled again when the request succeeds. Opening a panel closes the one before, so
 * the static methods act on a single current panel, and do nothing when there is none.
 */
#include "app/WebPanel.h"

#include <libxml/HTMLparser.h>

#include <algorithm>
#include <climits>
#include <cstdlib>
#include <memory>
#include <set>

#include "UI/common/base/UIAdapter.h"
#include "core/CoreSlots.h"
#include "core/Network.h"
#include "input/ScrollView.h"
#include "java/JavaBridge.h"
#include "scene/Scene.h"
#include "scene/Stage.h"

namespace {

// Over everything but the text dialog.
constexpr int z = 90000, priority = INT_MIN + 1;
constexpr float margin = 12, fontSize = 22;

WeakPtr<WebPanel> current;

// Walks the siblings in a loop and goes down into children by recursion, so text comes out in the
// order of the page. The line break follows an element's children: "<p>Hi<br>you</p>" becomes
// "Hi", a break, "you" and a break.
void addText(const xmlNode* node, std::string& text) {
    static const std::set<std::string> unseen{"script", "style", "title"},
        lines{"br", "p", "div", "li", "tr", "h1", "h2", "h3", "h4", "h5", "h6"};
    for (; node; node = node->next) {
        if (node->type == XML_TEXT_NODE) text += reinterpret_cast<const char*>(node->content);
        if (node->type != XML_ELEMENT_NODE) continue;
        const std::string tag = reinterpret_cast<const char*>(node->name);
        // Passing over the element here leaves out everything below it too.
        if (unseen.count(tag)) continue;
        addText(node->children, text);
        if (lines.count(tag)) text += '\n';
    }
}

// Of the body's attribute, in the form "#04151D".
Colour backgroundOf(const std::string& html) {
    const std::string mark = "<body bgcolor=\"#";
    const std::size_t at = html.find(mark);
    if (at == html.npos) return Colour::white;
    // For "04151D" the number is 0x04151D, which splits into red 4, green 21 and blue 29. Digits
    // that are not hexadecimal end the number early.
    const int rgb = int(std::strtol(html.substr(at + mark.size(), 6).c_str(), nullptr, 16));
    return {rgb >> 16 & 255, rgb >> 8 & 255, rgb & 255};
}

std::string textOf(const std::string& html) {
    // The pointer frees the document on every way out. The options let the parser go on through
    // broken markup, quietly and without fetching anything; if there is still no document, the
    // text stays empty.
    std::unique_ptr<xmlDoc, decltype(&xmlFreeDoc)> page(
        htmlReadMemory(html.data(), int(html.size()), nullptr, "UTF-8",
                       HTML_PARSE_RECOVER | HTML_PARSE_NOERROR | HTML_PARSE_NOWARNING | HTML_PARSE_NONET),
        xmlFreeDoc);
    std::string text;
    if (page) addText(page->children, text);
    return text;
}

enum ContentMode { HtmlText = 1, Address = 2 };

javaBridge::Value createWebView(const javaBridge::Arguments& all) {
    const std::string& content = std::get<std::string>(all.at(0));
    const Rect pixels(std::get<float>(all.at(4)), std::get<float>(all.at(5)), std::get<float>(all.at(2)),
                      std::get<float>(all.at(3)));
    // A mode other than Address is taken as markup.
    std::get<int>(all.at(1)) == Address ? WebPanel::load(content, pixels) : WebPanel::show(content, pixels);
    return {};
}

// Initialised for its side effect: the handlers are registered when the program's static objects
// are set up.
const bool answers = [] {
    const std::string device = slots::getAndroidUserInterface();
    auto simple = [&](const char* method, void (*act)()) {
        javaBridge::answer(device, method, [act](const javaBridge::Arguments&) { return act(), javaBridge::Value(); });
    };
    javaBridge::answer(device, "CreateWebView", createWebView);
    simple("ShowWebView", [] { WebPanel::setShown(true); });
    simple("HiddenWebView", [] { WebPanel::setShown(false); });
    simple("RemoveWebView", [] { WebPanel::close(); });
    return true;
}();

}  // namespace

void WebPanel::show(const std::string& html, const Rect& pixels) {
    if (WebPanel* panel = open(pixels)) panel->showText(textOf(html), backgroundOf(html));
}

void WebPanel::load(const std::string& address, const Rect& pixels) {
    WebPanel* panel = open(pixels);
    if (!panel) return;
    panel->showText(address);
    // When the request fails, the address stays in view as the panel's text.
    Network::sharedNetwork()->requestUrl(address, "", {panel, [panel](bool done, const std::string& page) {
                                                           if (done) panel->showText(textOf(page), backgroundOf(page));
                                                       }});
}

void WebPanel::setShown(bool shown) {
    if (current) current->setVisible(shown);
}

void WebPanel::close() {
    if (current) current->removeFromParent();
    current = nullptr;
}

WebPanel* WebPanel::open(const Rect& pixels) {
    close();
    if (!Stage::get().getScene()) return nullptr;
    auto* panel = autoreleased(new WebPanel(pixels));
    current = panel;
    return panel;
}

WebPanel::WebPanel(const Rect& pixels) : Panel(Stage::get().getScene(), z, priority) {
    const Stage& stage = Stage::get();
    Size size = pixels.size() * (1 / stage.getViewScale());
    // The frame counts y downwards, so the lower left corner of the panel is at y plus height.
    setPosition(stage.fromFrame({pixels.x, pixels.y + pixels.height}));
    setContentSize(size);
    addChild(paper_ = ColourLayer::create(Colour::white, size));
    page_ = ScrollView::create({size.width - 2 * margin, size.height - 2 * margin});
    page_->setDirection(ScrollView::Direction::Vertical);
    page_->setPosition(margin, margin);
    addChild(page_);
    addToTouchList(page_);
}

void WebPanel::showText(const std::string& text, Colour background) {
    paper_->setColour(background);
    Size view = page_->getViewSize();
    auto* label =
        Label::create(text, UIAdapter::sharedUIAdapter()->getFontName(), fontSize, {view.width, 0}, Align::Left);
    // The channels together are compared with three times 128. The colour 4, 21, 29 adds up to 54,
    // so its text is white.
    const bool isDark = background.r + background.g + background.b < 3 * 128;
    label->setColour(isDark ? Colour::white : Colour(30, 30, 30));
    float height = std::max(view.height, label->getContentSize().height);
    // load fills the same panel twice, so the earlier label must go first.
    page_->getContainer()->removeAllChildren();
    page_->setContentSize({view.width, height});
    page_->addChild(label);
    // Text shorter than the view hangs from the top: with a view of 400 and a label of 100, the
    // label sits at 300.
    label->setPosition(0, height - label->getContentSize().height);
    page_->setContentOffset(page_->getMinOffset());
}
