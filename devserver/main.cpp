#include <unistd.h>

#include <cstdio>

#include "devserver/Servers.h"
#include "files/Files.h"
#include "tools/Folders.h"

// The local servers as one program. The first line it prints is the address of the web service, which tells the client
// everything else. It ends with its standard input, and so with whoever started it.
int main(int count, char** arguments) {
    using namespace devserver;
    ServerOptions options{buildFolder() + "/package/"};
    if (!options.read({arguments + 1, arguments + count})) {
        std::fprintf(
            stderr,
            "devserver [--set NAME=VALUE] [--drop-after MESSAGE] [--port N] [--package DIR]\n"
            "  --set delay=300                      every answer of the game server is so many milliseconds late\n"
            "  --set noise=SEED                     earlier replies come again unasked, many of them damaged\n"
            "  --set cut=8                          the connection breaks so many seconds after the login\n"
            "  --set offline=1                      gains from the time away, at login\n"
            "  --set vipValue=0                     what the player has topped up\n"
            "  --set guide.task=55                  a newcomer has come as far as this task of the tutorial\n"
            "  --set gifts=3                        time-limited gifts are on offer\n"
            "  --set trade.refuse=1                 the market sells nothing and gives nothing back\n"
            "  --set shenqi.result=2                every request about an artefact gets this result\n"
            "  --set upgrade.fail=1                 every try to upgrade a piece is paid for and fails\n"
            "  --set boss=1                         a boss of the day waits on the map\n"
            "  --set arena.wait=60                  seconds between two duels, or two fights of a trial\n"
            "  --set arena.mute=1                   challenges in the arena get no answer\n"
            "  --set abyss.floor=105                the floor of the tower challenge\n"
            "  --set card=3                         days that are left of the monthly card\n"
            "  --set campWar=1                      the camp war takes names (0), runs (1) or is closed (2)\n"
            "  --set challenges=5                   a battle arrives every five seconds\n"
            "  --set broadcast=TEXT                 crosses the top of the window\n"
            "  --set run.end=2                      ends automatic runs after so many fights\n"
            "  --set auth.errno=7                   a field of a web answer, by its action\n"
            "  --set version.client.minimum=9.9.9\n");
        return 2;
    }

    files::setPackageDirectory(options.package);  // for tables()
    const Servers servers(options, GameServer::Pace::OwnThread);
    if (!servers.areListening()) return 1;
    std::printf("%s\n", servers.web.getAddress().c_str());
    std::fflush(stdout);

    char ignored[64];
    while (read(STDIN_FILENO, ignored, sizeof ignored) > 0) continue;
    return 0;
}
