#pragma once
#include "base/Handler.h"

class Node;

// Fetches one of the three policies and opens it over the current scene. There is one request at a time, which
// remembers its kind, so a dialog never shows an old text or asks for consent to another.
class PolicyRequest {
public:
    enum Kind { None = 0, Privacy = 1, UserAgreement = 2, PersonalInfo = 3 };

    // Does nothing while another one is under way or open. Nothing opens when the asker has left the stage meanwhile.
    static void send(Kind kind, Node* asker, Handler<> failed);
    // Whether the account has agreed to it, or need not.
    static bool isAccepted(Kind kind);
};
