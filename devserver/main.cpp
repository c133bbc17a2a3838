#include <unistd.h>

#include <cstdio>
#include <cstdlib>
#include <cstring>

#include "base/Log.h"
#include "devserver/GameServer.h"
#include "devserver/WebService.h"
#include "devserver/World.h"
#include "files/Files.h"
#include "tools/Folders.h"

// The local servers as one program. The first line it prints is the address of the web service, which tells the client
// everything else. It ends with its standard input, and so with whoever started it.
int main(int count, char** arguments) {
    using namespace devserver;
    std::string package = buildFolder() + "/package/";
    int dropAfter = -1, port = 0;
    std::vector<std::string> settings;
    for (int i = 1; i < count; i += 2) {
        const char* name = arguments[i];
        const char* value = i + 1 < count ? arguments[i + 1] : nullptr;
        if (value && !std::strcmp(name, "--set")) {
            settings.push_back(value);
        } else if (value && !std::strcmp(name, "--drop-after")) {
            dropAfter = std::atoi(value);
        } else if (value && !std::strcmp(name, "--port")) {
            port = std::atoi(value);
        } else if (value && !std::strcmp(name, "--package")) {
            package = value;
            if (!package.ends_with('/')) package += '/';
        } else {
            std::fprintf(stderr,
                         "devserver [--set NAME=VALUE] [--drop-after MESSAGE] [--port N] [--package DIR]\n"
                         "  --set delay=300                      milliseconds before each answer of the game server\n"
                         "  --set offline=1                      gains from the time away, at login\n"
                         "  --set vipValue=0                     what the player has topped up\n"
                         "  --set boss=1                         a boss of the day waits on the map\n"
                         "  --set challenges=5                   a battle arrives every five seconds\n"
                         "  --set broadcast=TEXT                 crosses the top of the window\n"
                         "  --set run.end=2                      ends automatic runs after so many fights\n"
                         "  --set auth.errno=7                   a field of a web answer, by its action\n"
                         "  --set version.client.minimum=9.9.9\n");
            return 2;
        }
    }

    files::setPackageDirectory(package);  // for tables()
    World world(package);
    for (const std::string& setting : settings) world.set(setting);
    GameServer game(world);
    game.setDropAfter(dropAfter);
    WebService web(world, port);
    if (!game.getPort() || web.getAddress() == "/") return 1;
    std::printf("%s\n", web.getAddress().c_str());
    std::fflush(stdout);

    char ignored[64];
    while (read(STDIN_FILENO, ignored, sizeof ignored) > 0) continue;
    return 0;
}
