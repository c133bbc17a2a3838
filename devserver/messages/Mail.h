#pragma once
#include <string>

#include "devserver/Player.h"

namespace devserver {

enum class MailType { Private = 3, Invitation = 19, System = 33, Trade = 134 };

// Puts a letter into the inbox and sends nothing. Good until the next letter comes or goes.
MailContent& post(Player& player, MailType type, const std::string& sender, const std::string& title,
                  const std::string& text);

}  // namespace devserver
