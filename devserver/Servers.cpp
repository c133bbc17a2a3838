/*
 * Turns command words into options and starts both servers on one shared world. The constructor
 * and change apply settings through the same helper, but change does so under the world's lock,
 * because the servers may already be using it.
 */
#include "devserver/Servers.h"

#include <cstdlib>

namespace devserver {

// Words come in pairs of name and value. An unknown name ends the reading, yet the pairs before it
// stay applied. The package gets a closing slash, since paths are made by appending to it.
bool ServerOptions::read(const std::vector<std::string>& words) {
    if (words.size() % 2) return false;
    for (std::size_t i = 0; i < words.size(); i += 2) {
        const std::string &name = words[i], &value = words[i + 1];
        if (name == "--set")
            settings.push_back(value);
        else if (name == "--drop-after")
            dropAfter = std::atoi(value.c_str());
        else if (name == "--port")
            port = std::atoi(value.c_str());
        else if (name == "--package")
            package = value.ends_with('/') ? value : value + '/';
        else
            return false;
    }
    return true;
}

// Before the first server listens.
static World& withSettings(World& world, const ServerOptions& options) {
    for (const std::string& setting : options.settings) world.set(setting);
    return world;
}

// Members are built in the order of their declaration, so the world exists first and has its
// settings before the game server receives it. Port 8000 gives the game server 8001; 0 stays 0 for
// both.
Servers::Servers(const ServerOptions& options, GameServer::Pace pace)
    : world(options.package),
      game(withSettings(world, options), pace, options.port ? options.port + 1 : 0),
      web(world, options.port) {
    game.setDropAfter(options.dropAfter);
}

void Servers::change(const ServerOptions& options) {
    const std::lock_guard lock(world.mutex);
    withSettings(world, options);
    game.setDropAfter(options.dropAfter);
}

}  // namespace devserver
