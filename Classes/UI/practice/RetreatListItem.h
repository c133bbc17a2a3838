#pragma once
#include "scene/Node.h"

class Label;
class RowList;
struct CTRetreatHeroInfoStruct;

// A fighter in retreat. When his time is over it asks for the list anew.
class RetreatListItem : public Node {
public:
    // The list serves its buttons.
    static RetreatListItem* create(RowList* list, const CTRetreatHeroInfoStruct& retreat);

private:
    RetreatListItem() = default;
    void init(RowList* list, const CTRetreatHeroInfoStruct& retreat);
    void showTime(int seconds);

    int ground_ = 0;  // one of RetreatRules::Ground
    int wholeHours_ = -1;
    Label *time_ = nullptr, *expected_ = nullptr;
};
