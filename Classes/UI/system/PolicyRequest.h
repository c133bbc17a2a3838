#pragma once
#include "base/Handler.h"

class Node;

// Fetches one of the three policies and opens it over the current scene, one at a time. Each request knows its own
// kind, so nobody is asked for consent to another text. Nothing opens when the asker has left the stage meanwhile.
class PolicyRequest {
public:
    enum Kind { None = 0, Privacy = 1, UserAgreement = 2, PersonalInfo = 3 };

    static void send(Kind kind, Node* asker, Handler<> failed);
    // May be called again when no answer comes: what has been accepted by then is not opened once more.
    static void askForConsent(Kind kind, Node* asker);
    static bool isOpen();
    // Whether the account has agreed to it, or need not.
    static bool isAccepted(Kind kind);
};
