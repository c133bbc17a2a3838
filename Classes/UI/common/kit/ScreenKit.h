#pragma once
#include <string>
#include <vector>

#include "UI/common/widgets/MultiColorLabel.h"
#include "core/Callback.h"

class Node;

// Adds a node at that place, in percents of the parent. Null is ignored.
void put(Node* parent, Node* node, Point place, int z = 0);

// The yellow line that floats over the middle of the screen.
void notice(const std::string& text);

// A question over the current scene. Yes hands the values back:
//   ask("确定取出该物品？", [id](Pair&) { clan::requestTakeOut(id); });
// An answer that only sends a request needs no target and goes out even when the page that asked is gone.
Node* ask(const std::string& text, Callback yes, const Pair& values = Pair());

// The framed question, with a title and what else it needs.
struct Question {
    std::string title;
    std::string text;
    Callback yes;
    Callback no = {};
    Pair values = {};
    std::string yesText = {};  // "确 定"
    std::string noText = {};   // "取 消"
    std::vector<MultiColorInforText> runs = {};
    bool closeButton = false;
};
Node* ask(const Question& question);
