/*
 * Picks a notice by result code, and shows nothing for codes outside the list.
 */
#include "UI/common/kit/ResultText.h"

#include "UI/common/kit/ScreenKit.h"

void noticeResult(int result, std::initializer_list<const char*> texts) {
    if (result >= 0 && result < std::ssize(texts)) notice(texts.begin()[result]);
}
