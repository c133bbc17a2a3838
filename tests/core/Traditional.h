#pragma once
#include <utility>

#include "core/Account.h"
#include "core/Lang.h"

// While it lives, the client is one for traditional characters.
struct Traditional {
    Traditional() { Lang::sharedLang()->init(); }
    ~Traditional() { account().clientInfo.lang = before; }

    const std::string before = std::exchange(account().clientInfo.lang, "tw");
};
