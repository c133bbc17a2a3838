#pragma once
#include "scene/Layer.h"

class FaceNodeDelegate {
public:
    virtual ~FaceNodeDelegate() = default;
    virtual void onFaceNodeClick(int face) = 0;
};

// A moving emoticon, 0 to 99. With a delegate it is one of the picker's, which shows it at scale 2.5.
class FaceNode : public Layer {
public:
    // Joins the parent.
    static FaceNode* create(Node* parent, FaceNodeDelegate* delegate, int face);

    bool onTouchBegan(Touch& touch) override;
    void onTouchEnded(Touch& touch) override;
    void onTouchCancelled(Touch& touch) override;

private:
    FaceNode(FaceNodeDelegate* delegate, int face) : delegate_(delegate), face_(face) {}

    WeakPtr<FaceNodeDelegate> delegate_;
    int face_;
};
