#pragma once
#include "base/Handler.h"
#include "core/HttpConnect.h"

// The text of the user agreement or of one of the policies, which the account keeps. Tells its result, 0 on success, by
// an event and to whoever has asked.
class PrivacyPolicyCommand : public CommandConnect, public CommandDecorator {
public:
    explicit PrivacyPolicyCommand(Handler<int> done = {}) : done_(std::move(done)) {}
    void decorate(Pair& get, Pair& post, Pair& extra) override;
    void process() override;

private:
    int read();

    Handler<int> done_;
};
