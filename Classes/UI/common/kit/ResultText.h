#pragma once
#include <initializer_list>

// Shows the text of that number, from 0. A result without one passes in silence.
//   noticeResult(payload->getInt("result"), {"报名成功", "等级不够", "已经报名"});
void noticeResult(int result, std::initializer_list<const char*> texts);
