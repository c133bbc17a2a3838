#pragma once
#include "core/MsgParser.h"

// The first ten of the newcomers. Scripts know this parser by name.
class NewPlayerRankInfoMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair* event) override;
};
