#include "UI/Scene/PracticeOpener.h"

#include "core/Openers.h"
#include "logic/DataManager.h"
#include "logic/records/Map.h"
#include "scene/Node.h"

void showPractice(Node* scene, EventType event) {
    if (event == EventType_PracticeInfo) {
        open("PracticeDlg", scene);
        return;
    }
    // The same answer comes when the place was refused, and again while the dialog is open.
    static WeakPtr<Node> practising;
    if (model().getPracticeOccpuyInfo().result) return;
    if (!practising || !practising->getParent()) practising = open("PracticingDlg", scene);
}
