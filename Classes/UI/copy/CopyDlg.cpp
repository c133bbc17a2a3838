#include "UI/copy/CopyDlg.h"

#include "UI/common/kit/FindChild.h"
#include "UI/copy/CopyPieces.h"
#include "UI/copy/CopyUIDlg.h"
#include "config/ConfigManager.h"
#include "config/CopyConfig.h"

CopyDlg* CopyDlg::create(Node* parent, int copyId) {
    // A chat link into a team's room leads here too, even from within a team hall. Two halls would both open the room.
    if (auto* open = findChild<CopyDlg>(parent)) open->close();

    auto* dialog = autoreleased(new CopyDlg(parent));
    auto floors = tables().getCopyConfig()->GetCopyInfoById(copyId).floors;
    const int last = int(floors.size());  // they count from 1
    dungeon::putBackdrop(dialog, "copy/" + floors[last].map + ".jpg", "copy/1_3.jpg");
    CopyUIDlg::create(dialog, copyId);
    return dialog;
}
