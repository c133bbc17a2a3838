/*
 * Closes the dialogs among a scene's direct children that lie in a fixed band of z and priority,
 * sparing the tutorial's helpers.
 */
#include "UI/Scene/Arrival.h"

#include "UI/common/base/Dialog.h"
#include "UI/common/guide/NewbieHelperDlg.h"

void makeRoomForArrival(Node* scene) {
    // Messages, battles and stories are served before any page, and stay.
    constexpr int lowestZ = 98, highestZ = 100, firstServed = -133;
    // Walks a copy of the list, so that a dialog leaving the scene as it closes cannot upset the
    // loop.
    for (const RefPtr<Node>& child : std::vector(scene->getChildren())) {
        auto* dialog = dynamic_cast<Dialog*>(child.get());
        if (!dialog || dynamic_cast<NewbieHelperDlg*>(dialog)) continue;
        if (dialog->getZ() >= lowestZ && dialog->getZ() <= highestZ && dialog->getPriority() >= firstServed)
            dialog->close();
    }
}
