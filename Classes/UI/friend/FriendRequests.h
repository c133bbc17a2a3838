#pragma once
#include <string>

// The lists themselves are asked for by ChatRules::requestRelations.
namespace friends {

enum Operation { Add = 1, Remove, Block, Unblock };
// The name as players see it.
void requestAction(Operation operation, const std::string& name);
// The name goes out as typed. That ".S36", for its server, is not turned into the server's tag came with the game.
void requestAddTyped(const std::string& typed);

enum SignatureRequest { AskSignature = 2, SetSignature };
void requestSignature();
void requestSetSignature(const std::string& text);

}  // namespace friends
