#include "logic/records/Task.h"
#include "messages/ParserSupport.h"

// The daily tasks on offer, always six.
class GetEspTaskList : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        DailyTask& offer = model().getDailyTask();
        offer.cyc = body->readByte();  // one of TaskOffice
        offer.refreshCount = body->readUInt16();
        offer.finishCount = body->readByte();
        offer.leftCount = body->readByte();  // free refreshes that are used
        offer.Tasks.clear();
        for (int place = 0; place < 6; ++place) {
            DTaskNode& task = offer.Tasks[place];
            task.tId = body->readUInt();
            task.color = body->readByte();
        }
        announce(EventType_DailyTask);
    }
};
static const ParserEntry<GetEspTaskList> entry(Route::Main, 87);
