#pragma once
#include "core/MsgParser.h"

// Message 111: a battle the server has resolved. Stored battles are played through the same parser.
class FightStartMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair* event) override;
};
