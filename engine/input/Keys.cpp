/*
 * Passes key presses to one delegate, typed text to one client, and keyboard notices to the listed
 * delegates that are on the stage. Handlers may add or remove delegates, so the lists are copied
 * before they are walked. Nothing here is locked, so it all has to run on one thread.
 */
#include "input/Keys.h"

#include <algorithm>
#include <vector>

#include "base/Utf8.h"
#include "scene/Node.h"

namespace {
// A delegate that is no Node counts as on the stage.
template <class Delegate>
bool isOffStage(Delegate* delegate) {
    auto* node = dynamic_cast<Node*>(delegate);
    return node && !node->isOnStage();
}

// Never destroyed, since delegates take themselves out when the program ends.
std::vector<WeakPtr<KeyDelegate>>& keyDelegates() {
    static auto* all = new std::vector<WeakPtr<KeyDelegate>>;
    return *all;
}
std::vector<KeyboardDelegate*>& keyboardDelegates() {
    static auto* all = new std::vector<KeyboardDelegate*>;
    return *all;
}

// Goes from the newest to the oldest and stops at the first delegate that is alive and on the
// stage, even if its handler does nothing. The reference keeps it alive while it handles the key.
void press(void (KeyDelegate::*key)()) {
    std::vector<WeakPtr<KeyDelegate>> all = keyDelegates();
    for (auto next = all.rbegin(); next != all.rend(); ++next) {
        RefPtr<KeyDelegate> delegate(next->get());
        if (delegate && !isOffStage(delegate.get())) return (delegate.get()->*key)();
    }
}
}  // namespace

void keys::add(KeyDelegate* delegate) {
    // Adding again moves a delegate to the newest place instead of listing it twice.
    remove(delegate);
    keyDelegates().push_back(delegate);
}

void keys::remove(KeyDelegate* delegate) {
    std::erase_if(keyDelegates(), [delegate](const auto& other) { return !other || other == delegate; });
}

void keys::back() {
    press(&KeyDelegate::onKeyBack);
}

void keys::menu() {
    press(&KeyDelegate::onKeyMenu);
}

// --- The keyboard

namespace {
TextClient* client = nullptr;
bool shown = false;

void notify(void (KeyboardDelegate::*notice)(const KeyboardNotice&), const KeyboardNotice& how) {
    for (KeyboardDelegate* delegate : std::vector<KeyboardDelegate*>(keyboardDelegates())) {
        const auto& left = keyboardDelegates();
        // An earlier handler may have removed or destroyed this delegate. Its address is looked up
        // in the present list before the pointer is used.
        if (std::find(left.begin(), left.end(), delegate) == left.end() || isOffStage(delegate)) continue;
        RefPtr<KeyboardDelegate> hold(delegate);
        (delegate->*notice)(how);
    }
}
}  // namespace

TextClient::~TextClient() {
    // canDetach() of the derived class can no longer be asked here, so the keyboard is let go
    // without a question.
    letGo();
}

void TextClient::letGo() {
    if (client != this) return;
    // Cleared before the notices go out, so that their handlers see no client and may attach
    // another.
    client = nullptr;
    keyboard::setShown(false);
}

bool TextClient::attachKeyboard() {
    if (client == this) return true;
    // The newcomer is asked first; if it refuses, the old client keeps the keyboard. An old client
    // that refuses to detach keeps it too.
    if (!canAttach() || (client && !client->detachKeyboard())) return false;
    client = this;
    keyboard::setShown(true);
    return true;
}

bool TextClient::detachKeyboard() {
    if (client != this || !canDetach()) return false;
    letGo();
    return true;
}

bool TextClient::hasKeyboard() const {
    return client == this;
}

KeyboardDelegate::~KeyboardDelegate() {
    keyboard::removeDelegate(this);
}

void keyboard::addDelegate(KeyboardDelegate* delegate) {
    removeDelegate(delegate);
    keyboardDelegates().push_back(delegate);
}

void keyboard::removeDelegate(KeyboardDelegate* delegate) {
    std::erase(keyboardDelegates(), delegate);
}

TextClient* keyboard::getClient() {
    return client;
}

void keyboard::type(const std::string& text) {
    for (const std::string& character : utf8::split(text)) {
        // Asked again for each character, since insertText() may detach or change the client. The
        // rest then goes to the new one or is dropped.
        if (!client) return;
        RefPtr<TextClient> hold(client);
        std::string typed = character == "\r" ? "\n" : character;
        client->insertText(typed.c_str(), int(typed.size()));
    }
}

void keyboard::backspace() {
    if (!client) return;
    RefPtr<TextClient> hold(client);
    client->deleteBackward();
}

void keyboard::setShown(bool show, Rect rectangle) {
    // A second hide is silent, but a second show is passed on, as it may bring a new rectangle.
    if (!show && !shown) return;
    shown = show;
    KeyboardNotice notice{rectangle};
    notify(show ? &KeyboardDelegate::onKeyboardWillShow : &KeyboardDelegate::onKeyboardWillHide, notice);
    notify(show ? &KeyboardDelegate::onKeyboardDidShow : &KeyboardDelegate::onKeyboardDidHide, notice);
}
