/*
 * Starts the local web and game servers, prints where to find them and then waits for the end of
 * its input. The options are read first, then the package directory is set, and only then do the
 * servers start, since they depend on both. The exit code is 2 for options that cannot be read, 1
 * if the servers do not listen and 0 after a normal end.
 */
#include <unistd.h>

#include <cstdio>

#include "devserver/Servers.h"
#include "files/Files.h"
#include "tools/Folders.h"

// Handlers look the switches up by name, as Arena.cpp does with arena.wait, so this text has to be
// kept in step with them by hand.
static const char usage[] = R"(devserver [--set NAME=VALUE]... [--drop-after MESSAGE] [--port N] [--package DIR]

With --port the web service has that port and the game server the next, so that a game goes on after a restart.

The line
  delay=300           every answer of the game server is so many milliseconds late
  noise=SEED          earlier replies come again unasked, many of them damaged
  flood=1             the line is always full of messages that say nothing
  cut=8               the connection breaks so many seconds after the login
  mute=17             this message gets no answer, or 38/3 for one that begins with a 3; with mute.after=N it does
                      for N seconds
  lateCity=1          a city comes three seconds after the player's place in it
  auth.errno=7        a field of a web answer, by its action; also version.client.minimum=9.9.9
  auth.silent=1       this action gets no answer; in a tour it fails at once
  oversized=NAME      this file of the update unpacks to gigabytes, say update/notice.xml
  redirected=NAME     this one leads to itself for ever

The player
  guide.task=55       a newcomer has come as far as this task of the tutorial
  vipValue=0          what he has topped up; gold=N for his purse
  offline=1           gains from the time away, at login
  card=3              days that are left of the monthly card
  tasks=1             tao has tasks
  points=130          the day's activity points
  discipline=1        the discipline has news
  weekday=3           the day of the week; makeup=N for the missed world boss
  practice.time=60    seconds that a practice lasts; reward.wait=N until the online gift
  cauldron=9000       how full it is
  gifts=3             time-limited gifts are on offer; gifts.time=N for seconds

Refusals
  upgrade.fail=1      every try to upgrade a piece is paid for and fails
  shenqi.result=2     every request about an artefact gets this result
  trade.refuse=1      the market sells nothing and gives nothing back
  clanRefuses=1       signing in, handing over and deleting a memo fail

Fights
  challenges=5        a battle arrives every five seconds
  run.end=2           ends automatic runs after so many fights
  boss=1              a boss of the day waits on the map; souls=N says how many it has
  arena.wait=60       seconds between two duels, or two fights of a trial
  abyss.floor=105     the floor of the tower challenge
  lockevil.reward=1   a reward of the lock-evil tower waits
  campWar=1           the camp war takes names (0), runs (1) or is closed (2)
  copy.used=2         entries into the dungeons that are used up; team.spent=N for teams
  team.rooms=13       rooms in the team hall
  gsb.phase=N         the stage of the tournament; more in messages/Tournament.cpp

Other players
  clanPost=0          the post of tao, up to 4; clanMembers=N with him
  clanWar=3           the stage of the clan war; more in messages/ClanWar.cpp and ClanLand.cpp
  chat.lines=1        sample lines in the chat; more in messages/Chat.cpp
  mail.count=100      so many mails; with mail.later=N one more after N seconds
  broadcast=TEXT      crosses the top of the window
)";

// The local servers as one program. The first line it prints is the address of the web service, which tells the client
// everything else. It ends with its standard input, and so with whoever started it.
int main(int count, char** arguments) {
    using namespace devserver;
    // This package directory stands unless the options name another.
    ServerOptions options{buildFolder() + "/package/"};
    // The range leaves out arguments[0], the name of the program.
    if (!options.read({arguments + 1, arguments + count})) {
        // Goes to stderr, because whoever started the program expects the address on stdout.
        std::fputs(usage, stderr);
        return 2;
    }

    files::setPackageDirectory(options.package);  // for tables()
    // Lives until main returns, so the servers are there for the whole wait below.
    const Servers servers(options, GameServer::Pace::OwnThread);
    if (!servers.areListening()) return 1;
    std::printf("%s\n", servers.web.getAddress().c_str());
    // Into a pipe, stdout is fully buffered: without the flush the address would stay in the
    // buffer while read() blocks, and the starter would wait for it in vain.
    std::fflush(stdout);

    // What arrives is thrown away. read() gives 0 at the end of the input and -1 on an error, and
    // both end the loop, so /dev/null as input ends the program at once.
    char ignored[64];
    while (read(STDIN_FILENO, ignored, sizeof ignored) > 0) continue;
    return 0;
}
