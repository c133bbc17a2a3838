#include "UI/practice/PracticeRequests.h"

#include "UI/common/base/NotBuilt.h"

void requestPractice() {
    notBuilt("requestPractice");
}
