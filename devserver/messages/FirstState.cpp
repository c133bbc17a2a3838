#include "devserver/Requests.h"
#include "devserver/replies/Day.h"
#include "logic/records/Activity.h"

// While it loads, the client also asks how things stand in features that the player may open later. A feature that gets
// a file of its own takes its line from here.
namespace devserver {
namespace {

template <class Build>
Handle always(Build build) {
    return [build](Request& request) { request.answer(build()); };
}

const on handlers[] = {
    // On membership of the portal that some players come from: its gifts, and a note that wants no answer.
    {46, always([] {
         return replies::memberGifts({.list = {{/*level*/ 0, {{/*item*/ 14, /*count*/ 1}}}}});
     })},
    {230, [](Request&) {}},
};

}  // namespace
}  // namespace devserver
