#pragma once
#include <span>

namespace mail {

// Ids on a page, and heads in one request.
constexpr int pageSize = 100;

void requestIds(int page);
void requestHeads(std::span<const int> ids);
void requestText(int id);
// Sent also when nothing is selected, which came with the game.
void requestDelete(std::span<const int> ids);
// Accepting takes the attachments, too.
enum Answer { Accept, Refuse };
void requestAnswer(int id, Answer answer);

}  // namespace mail
