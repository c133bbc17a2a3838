#pragma once
#include <string>
#include <vector>

#include "devserver/GameServer.h"
#include "devserver/WebService.h"
#include "devserver/World.h"

namespace devserver {

// What the servers are started with; main.cpp tells what each means.
struct ServerOptions {
    std::string package;
    std::vector<std::string> settings;
    int dropAfter = 0;
    // Of the web service; the game server takes the next one, so that a running client finds both again after a
    // restart.
    int port = 0;

    // False for a word that it does not know.
    bool read(const std::vector<std::string>& words);
};

// Both servers and what they share, as a program of their own or inside the desktop program.
struct Servers {
    Servers(const ServerOptions& options, GameServer::Pace pace);
    // Those of the options that can be changed on the way: the settings and the drop.
    void change(const ServerOptions& options);
    // Without a port the web service has no address but the slash.
    bool areListening() const { return game.getPort() && web.getAddress() != "/"; }

    World world;
    GameServer game;
    WebService web;
};

}  // namespace devserver
