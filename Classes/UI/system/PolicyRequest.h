#pragma once

// Fetches one of the three policies and opens it. There is one request at a time, which remembers its kind, so a dialog
// never shows an old text or asks for consent to another.
class PolicyRequest {
public:
    enum Kind { None = 0, Privacy = 1, UserAgreement = 2, PersonalInfo = 3 };

    // Sends the request, unless one is under way.
    static bool send(Kind kind);
    static Kind getPending();
    // At event 4003, by the screen that sent it: its "ret". The kind whose text has arrived, None for a failure.
    static Kind finish(int ret);
};
