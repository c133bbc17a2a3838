#include "UI/skill/SkillDlg.h"

#include "UI/common/base/NotBuilt.h"

SkillDlg* SkillDlg::create(Node*, int) {
    return notBuilt("SkillDlg");
}
