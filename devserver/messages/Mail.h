#pragma once
#include <string>

#include "devserver/Player.h"

namespace devserver {

// Puts a letter into the inbox and sends nothing. Good until the next letter comes or goes.
MailContent& post(Player& player, int type, const std::string& sender, const std::string& title,
                  const std::string& text);

}  // namespace devserver
