#pragma once
#include "devserver/Errands.h"
#include "devserver/Requests.h"

// The offices of the sect and the yamen, for whoever changes a task. A task of no office changes nothing here.
namespace devserver {

bool isOfAnOffice(const Errand& errand);
// Empties the task's slot. False when it is not on offer.
bool takeOffer(Request& request, const Errand& errand);
// What the offer has promised for its grade; the table's awards are not the office's affair.
void payFinished(Request& request, const Errand& errand);
void tellOfficeOf(Request& request, const Errand& errand);

}  // namespace devserver
