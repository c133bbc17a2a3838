/*
 * Answers create with what notBuilt returns, reading neither parent nor prices.
 */
#include "UI/copy/FormationPayChoiceDlg.h"

#include "UI/common/base/NotBuilt.h"

FormationPayChoiceDlg* FormationPayChoiceDlg::create(Node*, int, int) {
    return notBuilt("FormationPayChoiceDlg");
}
