#include "UI/practice/PracticeOpener.h"

#include "UI/common/kit/FindChild.h"
#include "UI/practice/PracticeDlg.h"
#include "UI/practice/PracticingDlg.h"
#include "logic/DataManager.h"
#include "logic/records/Practice.h"

void showPractice(Node* scene, EventType event) {
    if (event == EventType_PracticeInfo) {
        if (!findChild<PracticeDlg>(scene)) PracticeDlg::create(scene);
        return;
    }
    // The same answer comes again while the dialog is open.
    if (findChild<PracticingDlg>(scene)) return;
    // Who asks waits for the sites, which a practising player does not get.
    EventManager::sharedEventManager()->fire(EventType_PendingClose);
    const bool refused = model().getPracticeOccpuyInfo().result;
    if (!refused) PracticingDlg::create(scene);
}
