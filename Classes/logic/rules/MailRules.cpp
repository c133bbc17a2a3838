#include "logic/rules/MailRules.h"

#include "config/ConfigManager.h"
#include "config/ItemConfig.h"
#include "logic/Bag.h"
#include "logic/DataManager.h"
#include "logic/records/Mail.h"

// The server has four kinds of them, which are the same to the client.
bool MailRules::isRequest(int type) {
    return type == 19 || type == 34 || type == 147 || type == 162;
}

bool MailRules::isTrade(int type) {
    return type == 134;
}

bool MailRules::hasAttachment(int mailId) {
    const auto mail = model().getMailContents().find(mailId);
    return mail != model().getMailContents().end() && mail->second.hasAttachment == 1;
}

bool MailRules::fitIntoBag(const std::vector<int>& mailIds) {
    long long places = 0;
    for (int id : mailIds) {
        const auto mail = model().getMailContents().find(id);
        if (mail == model().getMailContents().end()) continue;
        // That an item without a pile size takes no room came with the game.
        for (const MailItem& item : mail->second.items)
            if (const int pile = tables().getItemConfig()->getItemInfo(item.itemId).pile; pile > 0)
                places += (item.count + pile - 1) / pile;
    }
    return places <= Bag::freeSlots();
}
