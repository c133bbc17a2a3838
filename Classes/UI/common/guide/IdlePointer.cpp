/*
 * Sends the place as its enum number under "id"; NewbieDlg turns it back into an IdlePointer.
 */
#include "UI/common/guide/IdlePointer.h"

#include "core/EventManager.h"
#include "core/Pair.h"

void moveIdlePointer(IdlePointer to) {
    Pair payload;
    payload.set("id", int(to));
    EventManager::sharedEventManager()->fire(EventType_NewbieIdlePointer, payload);
}
