#pragma once
#include <string>

#include "input/ScrollView.h"

// A block of wrapped text that opens on its first line and scrolls. Sizes in points.
class CustomTextNode : public ScrollView {
public:
    static CustomTextNode* create(float width, float height, const std::string& text, float fontSize);

private:
    using ScrollView::ScrollView;
};
