#include "UI/practice/PracticeOpener.h"

#include "UI/practice/PracticeDlg.h"
#include "UI/practice/PracticingDlg.h"
#include "logic/DataManager.h"
#include "logic/records/Practice.h"

void showPractice(Node* scene, EventType event) {
    const bool isWanted = practiceWindow().takeAnswer(scene) != AwaitedWindow::Unwanted;
    if (event == EventType_PracticeInfo) {
        if (isWanted) PracticeDlg::create(scene);
        return;
    }
    // Who asks waits for the sites, which a practising player does not get.
    EventManager::sharedEventManager()->fire(EventType_PendingClose);
    // The same answer comes when the place was refused, and again while the dialog is open.
    static WeakPtr<Node> practising;
    if (!isWanted || model().getPracticeOccpuyInfo().result) return;
    if (!practising || !practising->getParent()) practising = PracticingDlg::create(scene);
}

AwaitedWindow& practiceWindow() {
    static AwaitedWindow window;
    return window;
}
