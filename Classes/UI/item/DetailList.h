#pragma once
#include "UI/item/DetailLine.h"
#include "input/ScrollView.h"

// In design units.
struct DetailListLook {
    float height = 193;
    float bottom = 3;  // its place on the panel
    float topMargin = 10;
    // Content of this height scrolls however few its lines are.
    float leastContent = 0;
};

// The scrolling lower part of an information window. Lines that are too wide wrap; it opens at its top.
class DetailList : public ScrollView {
public:
    // Joins the panel, as does its bar. The caller puts it into a touch list.
    static DetailList* create(Node* panel, const DetailLines& lines, const DetailListLook& look = {});

private:
    using ScrollView::ScrollView;
    void fill(const DetailLines& lines, const DetailListLook& look);
};
