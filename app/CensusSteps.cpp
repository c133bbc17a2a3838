// "census" counts what is alive, "census unchanged" fails where that has changed since.
#include "app/Tour.h"
#include "base/Census.h"
#include "base/Log.h"
#include "script/ScriptHost.h"

namespace {

std::string count() {
    // What scripts have made and dropped lives until their collector comes round.
    if (ScriptHost::get().isRunning()) ScriptHost::get().runText("collectgarbage()");
    return format("%d objects, %d touch delegates and %d subscribers", census::objects.load(),
                  census::touchDelegates.load(), census::subscribers.load());
}

std::string counted;

const TourStep steps[] = {
    {"census", [](const std::string&) { logLine("%s", (counted = count()).c_str()); }},
    {"census unchanged",
     [](const std::string&) {
         if (count() != counted) throw StepFailed("there were " + counted + ", now there are " + count());
     }},
};

}  // namespace
