#pragma once
#include "core/HttpConnect.h"

// Asks the makers' open platform to delete the account. EventType_AccountDelete tells what came of it; none comes when
// the request did not get through. It came with the game; today the dialog leaves this to the SDK.
class OpenMvAccountDeleteCommand : public CommandConnect, public CommandDecorator {
public:
    std::string getUrl() override;
    void decorate(Pair& get, Pair& post, Pair& extra) override;
    void process() override;
};
