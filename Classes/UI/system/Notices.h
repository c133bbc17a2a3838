#pragma once
#include <string>

#include "UI/common/base/Dialog.h"
#include "core/EventManager.h"

// The start-up cannot go on: a reason and a restart. The text takes the place of the line with the code.
class FatalDlg : public Dialog {
public:
    static FatalDlg* create(Node* parent, int code, const std::string& text);

private:
    using Dialog::Dialog;
};

// The game server is gone or silent: Network::Lost or NoAnswer.
class DisconnectDlg : public Dialog, public EventHandler {
public:
    static DisconnectDlg* create(Node* parent, int reason);
    // Also tells who asks (EventType_QueryUIObject) that there is one already.
    void onEventFired(EventType type, IPair* payload) override;

private:
    using Dialog::Dialog;
};

// This client is too old; there is nothing but the download.
class ClientExpiredDlg : public Dialog {
public:
    static ClientExpiredDlg* create(Node* parent);

private:
    using Dialog::Dialog;
};

// There is a newer client.
class ClientUpdateDlg : public Dialog {
public:
    static ClientUpdateDlg* create(Node* parent);

private:
    using Dialog::Dialog;
};

// Files of the game are missing. The mode, a CommonUI::ResourceMode, says whether the player can do without them: then
// postponing the download leaves him where he is, or leads to the home scene. Otherwise it restarts the client.
class ResourceDlg : public Dialog {
public:
    static ResourceDlg* create(Node* parent, int mode, bool enterHomeOnPostpone);

private:
    using Dialog::Dialog;
};
