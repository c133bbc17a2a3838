/*
 * Passes the one-byte answer to a join request on with a table of texts, in which codes 2 and 3
 * read the same.
 */
#include "messages/ParserSupport.h"

class ClanRequestJoinMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        showResult(body->readByte(), {{0, "申请已经发出 !"},
                                      {1, "还没有选择阵营哦，无法申请加入帮派 !"},
                                      {2, "该帮派成员已满，无法申请加入 !"},
                                      {3, "该帮派成员已满，无法申请加入 !"},
                                      {4, "申请已提交，请等待帮派管理员处理 !"}});
    }
};
static const ParserEntry<ClanRequestJoinMsg> entry(Route::Main, 99);
