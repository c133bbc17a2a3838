#pragma once
#include <vector>

#include "UI/common/base/Dialog.h"

// Reveals a renewed offer: the cards slide in face down and turn over one by one. It covers the window and closes
// itself.
class HotelFigherRefreshLayer : public Dialog {
public:
    static HotelFigherRefreshLayer* create(Node* parent) { return built(new HotelFigherRefreshLayer(parent)); }
    void init() override;
    void onExit() override;

private:
    explicit HotelFigherRefreshLayer(Node* parent) : Dialog(parent, Level{.z = 200, .priority = -180}) {}
    void doNextCardMove(size_t index);
    void doNextCardFlip(size_t index);
    Motion* createNextFlipAction(Node* card);
    void flashAndGoBack();

    Node* backdrop_ = nullptr;
    // Each has its fighter as its tag.
    std::vector<Node*> cards_;
};
