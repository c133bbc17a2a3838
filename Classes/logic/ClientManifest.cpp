/*
 * Reads the package's client.xml into the account's ClientInfo: the root's attributes describe the
 * client, and each child element becomes an entry of files, keyed by its name. A missing or
 * unreadable manifest is logged and leaves files empty.
 */
#include "base/Log.h"
#include "core/Account.h"
#include "core/XmlParser.h"
#include "files/Files.h"
#include "logic/DataManager.h"

void DataManager::loadClientInfo() {
    ClientInfo& info = getClientInfo();
    // After a failed load files is still empty, so the next call tries again.
    if (!info.files.empty()) return;

    // A newer copy in the writable directory describes other files, so only the package's own manifest counts.
    const char* const path = "Resources/client.xml";
    const auto text = files::readFromPackage(path);
    if (!text) {
        logLine("Error loading Package res : %s", path);
        return;
    }
    const XmlDocument document = XMLParser::parse(*text);
    const XmlElement root = document.root();
    if (!root) {
        logLine("GameLogic::parserXmlPathAndData(): 读取%s出错 !", path);
        return;
    }
    info.id = root.integer("id");
    info.name = root.text("name");
    info.via = root.integer("via");
    info.log = root.integer("log");
    info.height = root.integer("height");
    info.res = root.integer("res");
    info.lang = root.text("lang");
    info.version = root.text("version");
    for (XmlElement file : root) {
        // A name that occurs twice keeps the values of its last element.
        ClientFileInfo& entry = info.files[file.text("name")];
        entry.size = file.integer("size");
        entry.hash = file.text("hash");
        entry.res = file.integer("res");
    }
}
