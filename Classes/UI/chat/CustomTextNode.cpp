#include "UI/chat/CustomTextNode.h"

#include "UI/common/kit/ScreenKit.h"

CustomTextNode* CustomTextNode::create(float width, float height, const std::string& text, float fontSize) {
    auto* block = autoreleased(new CustomTextNode({width, height}, /*container*/ nullptr));
    // The height is the label's least: a short text stands at the top of the block, a longer one grows past it.
    Label* label = Label::create(text, ui().getFontName(), fontSize, {width, height}, Align::Left);
    block->setDirection(Direction::Vertical);
    block->setContentSize(label->getContentSize());
    block->addChild(label);
    block->setContentOffset(block->getMinOffset());
    return block;
}
