/*
 * Declares a dialog that holds one shelf page at a time and replaces it when a new list comes.
 */
#pragma once
#include "UI/common/base/Dialog.h"
#include "core/EventManager.h"

// The book merchant: six goods for taels.
class BookDlg : public Dialog, public EventHandler {
public:
    static BookDlg* create(Node* parent) { return built(new BookDlg(parent)); }
    void init() override;
    void onEventFired(EventType type, IPair* payload) override;

private:
    explicit BookDlg(Node* parent) : Dialog(parent, Level::feature) {}
    void refreshPage();

    // Null until the first refreshPage.
    Node* page_ = nullptr;
};
