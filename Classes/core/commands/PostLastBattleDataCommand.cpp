#include "core/HttpConnect.h"

// Hands a stored battle to the service, which only says thanks.
class PostLastBattleDataCommand : public CommandConnect {};
static const CommandEntry<PostLastBattleDataCommand> entry(CommandType_PostLastBattleData);
