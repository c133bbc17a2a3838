/*
 * Looks up an alert by the received id, puts the received number into its text and shows it,
 * storing nothing in the model.
 */
#include "config/AlertConfig.h"
#include "config/ConfigManager.h"
#include "messages/ParserSupport.h"

// A line of the alert table, with a number of the server in it.
class AlertMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        body->readByte();
        const int id = body->readInt();
        const int value = body->readInt();
        const AlertInfo alert = tables().getAlertConfig()->GetAlertInfoById(id);
        if (alert.id != id || alert.msg.empty()) return;

        std::string text = alert.msg;
        // A value of 125 puts 2 for min, 5 for sec and 125 for msgData. Only the first occurrence
        // of each mark is replaced.
        for (const auto& [mark, number] : {std::pair("min", value / 60), {"sec", value % 60}, {"msgData", value}})
            if (const std::size_t at = text.find(mark); at != std::string::npos)
                text.replace(at, std::char_traits<char>::length(mark), std::to_string(number));
        showText(text);
    }
};
static const ParserEntry<AlertMsg> entry(Route::Main, 243);
