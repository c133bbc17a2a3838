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
    {46, always([] {
         return replies::memberGifts({.list = {{/*level*/ 0, {{/*item*/ 14, /*count*/ 1}}}}});
     })},
    {230, [](Request&) {}},  // how the portal ranks the player
};

}  // namespace
}  // namespace devserver
