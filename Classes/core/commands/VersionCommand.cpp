/*
 * Turns the XML answer into the account's updateInfo and fires EventType_Version with result 0 if
 * it was complete, otherwise 1. read walks the parts under the root and hands each to the reader
 * for its name, skipping names it doesn't know. The readers store straight into updateInfo, so a
 * result of 1 can still come with new data.
 */
#include "core/Account.h"
#include "core/EventManager.h"
#include "core/HttpConnect.h"
#include "core/XmlParser.h"

// The client's newest version, where its files lie, and the list of servers. The only answer that is XML.
class VersionCommand : public CommandConnect {
public:
    void process() override {
        Pair payload;
        payload.set("result", succeeded() && read() ? 0 : 1);
        EventManager::sharedEventManager()->fire(EventType_Version, payload);
    }

private:
    // Whether the answer is complete. What it holds is stored in any case.
    bool read() {
        UpdateInfo& info = account().updateInfo;
        // The lists are emptied only once a request has succeeded; after a failed one the earlier
        // servers and files stay.
        info.servers.clear();
        info.sids.clear();
        info.files.clear();
        const XmlDocument document = XMLParser::parse(received_);
        bool hasClient = false, hasInstall = false;
        for (XmlElement part : document.root()) {
            const std::string name = part.name();
            if (name == "client") {
                readClient(part);
                hasClient = true;
            } else if (name == "server") {
                for (XmlElement server : part) readServer(server);
            } else if (name == "files") {
                readFiles(part);
            } else if (name == "install") {
                // readInstall stands first so that it runs for each install part, and a match
                // found earlier isn't lost.
                hasInstall = readInstall(part) || hasInstall;
            }
        }
        // Missing files don't make the answer incomplete.
        return hasClient && hasInstall && !info.servers.empty();
    }

    void readClient(XmlElement client) {
        UpdateInfo& info = account().updateInfo;
        info.version = client.text("version");
        info.minimum = client.text("minimum");
        info.download = client.text("download");
        info.download_size = client.integer("download_size");
        info.pack480 = client.integer("pack480");
        info.pack640 = client.integer("pack640");
        info.cdnroot = client.text("cdnroot");
    }

    void readServer(XmlElement entry) {
        UpdateInfo& info = account().updateInfo;
        ServerInfo server;
        server.sid = entry.integer("sid");
        server.name = entry.text("name");
        server.host = entry.text("host");
        server.port = entry.integer("port");
        server.push_host = entry.text("push_host");
        server.push_port = entry.integer("push_port");
        server.open = entry.integer("open");
        server.gateway = entry.integer("gateway");
        server.pass = entry.integer("pass");
        // An entry with any other state is dropped and doesn't take up its id.
        if (server.open != serverOpen && server.open != serverClosed) return;
        // The first entry of an id wins.
        if (info.servers.emplace(server.sid, server).second) info.sids.push_back(server.sid);
    }

    void readFiles(XmlElement files) {
        // The attributes are named by the client's height: at 960 a file needs both hash_960 and
        // size_960, or it is left out.
        const std::string height = std::to_string(account().clientInfo.height);
        const std::string hash = "hash_" + height, size = "size_" + height;
        for (XmlElement file : files)
            if (file.has(hash.c_str()) && file.has(size.c_str()))
                account().updateInfo.files[file.text("name")] = {file.text(hash.c_str()), file.integer(size.c_str())};
    }

    // Takes the first package made for the client's exact height; without one it returns false and
    // the stored install stays.
    bool readInstall(XmlElement packages) {
        for (XmlElement package : packages) {
            if (package.integer("height") != account().clientInfo.height) continue;
            account().updateInfo.install = {package.text("hash"), package.integer("size")};
            return true;
        }
        return false;
    }
};
static const CommandEntry<VersionCommand> entry(CommandType_Version);
