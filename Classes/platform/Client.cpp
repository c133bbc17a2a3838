/*
 * Answers what the game asks about the app and the phone, such as version, screen, storage, sound
 * and location. Many answers come from static Java methods through ask and tell, others from the
 * account, the settings or the files. addClientFields puts chosen answers into a request. The text
 * helpers at the end are used here too: getVersionEx needs split, and javaClass needs replace_all.
 */
#include "platform/Client.h"

#include <cctype>
#include <cstdlib>
#include <map>
#include <utility>

#include "base/Log.h"
#include "core/Account.h"
#include "core/Pair.h"
#include "core/StringUtil.h"
#include "files/Files.h"
#include "java/JavaBridge.h"
#include "logic/GameLogic.h"
#include "platform/Pellor.h"
#include "platform/PlatformSettings.h"

int Client::m_nSdk = 0;

// JNI wants slashes in class names: package "a.b" and name "UserInterface" give
// "a/b/UserInterface".
static std::string javaClass(const char* name) {
    std::string path = format("%s.%s", Client::getAndroidPackageName().c_str(), name);
    return replace_all(path, ".", "/");
}

// A static method of the app's class for device facts and services.
template <class T>
static T ask(const char* method, const char* signature, T fallback, const javaBridge::Arguments& arguments = {}) {
    // JNI finds a method by name and signature, so the signature must fit both the arguments and
    // T. Where T is not named it follows from fallback: 0.0 makes it a double. Texts name it, as a
    // literal alone would give const char*.
    return javaBridge::callStatic(Client::getAndroidUserInterface(), method, signature, arguments, std::move(fallback));
}
// For Java methods that return nothing, whose signatures end in V.
static void tell(const char* method, const char* signature, const javaBridge::Arguments& arguments = {}) {
    javaBridge::callStatic(Client::getAndroidUserInterface(), method, signature, arguments);
}

std::string Client::getAppUrl() {
    return PlatformSettings::get().webService;
}
std::string Client::getResUrl() {
    // An address from the update info goes before the one in the settings.
    const std::string& given = account().updateInfo.cdnroot;
    return given.empty() ? PlatformSettings::get().resources : given;
}

SDK* Client::getSDK() {
    return Pellor::getSingleton();
}

std::string Client::getVersion() {
    // The fallback has three parts as well, so getVersionEx turns it into 0.
    return ask<std::string>("GetVersion", "()Ljava/lang/String;", "0.0.0");
}

int Client::getVersionEx() {
    const std::vector<int> numbers = split(getVersion(), ".");
    // split leaves out empty pieces, so "1..2" has two numbers and gives 0 here.
    if (numbers.size() != 3) return 0;
    // The order in which the game server reads them at the login.
    return (numbers[0] & 0xFF) | (numbers[1] & 0xFF) << 8 | (numbers[2] & 0xFF) << 16;
}

std::string Client::getLang() {
    return account().clientInfo.lang;
}

std::string Client::getViaID() {
    // The distributor's number. That a later manifest does not change it came with the game.
    static const std::string id = std::to_string(account().clientInfo.via);
    return id;
}

std::string Client::getScreen() {
    const Size size = GameLogic::sharedGameLogic()->getScreenSize();
    // Fractions are cut off: 1080.5 by 1920 gives "1080_1920".
    return format("%d_%d", int(size.width), int(size.height));
}

std::string Client::getModel() {
    return ask<std::string>("GetDeviceModel", "()Ljava/lang/String;", "Unknow");
}
std::string Client::getUUID() {
    return Platform::getUUID();
}
std::string Client::getAndroidPackageName() {
    return files::getPackageName();
}
std::string Client::getAndroidUserInterface() {
    return javaClass("UserInterface");
}
std::string Client::getAndroidPlatformLogic() {
    return javaClass("PlatformLogic");
}

void Client::jumpURL(const std::string& url) {
    tell("JumpURL", "(Ljava/lang/String;)V", {url});
}
void Client::showAndroidAlertDialog() {
    tell("ShowAlertDialog", "()V");
}
void Client::setMessageServerInfo(std::uint64_t id, const std::string& host, int port, int pass) {
    // Java takes the id third, not first, so the arguments follow the signature and not the
    // parameters. J is a signed 64-bit number, hence the cast; ids from 2^63 on arrive negative.
    tell("SetMessageServerInfo", "(Ljava/lang/String;IJI)V", {host, port, std::int64_t(id), pass});
}

double Client::getLatitude() {
    return ask("GetLatitude", "()D", 0.0);
}
double Client::getLongitude() {
    return ask("GetLongitude", "()D", 0.0);
}
bool Client::getIsOpenLocationGPS() {
    return ask("GetIsOpenLocationGPS", "()Z", false);
}
bool Client::getIsOpenLocationNet() {
    return ask("GetIsOpenLocationNet", "()Z", false);
}
void Client::ShowOpenLactionDialog() {
    tell("ShowOpenLaction", "()V");
}

void Client::setAudioChatStorageLocation(const std::string& path) {
    // An empty path is ignored, and Java is not called.
    if (!path.empty()) tell("setAudioChatStorageLocation", "(Ljava/lang/String;)V", {path});
}
void Client::startRec() {
    tell("startRec", "()V");
}
void Client::stopRec() {
    tell("stopRec", "()V");
}
void Client::play(const std::string& path) {
    if (!path.empty()) tell("play", "(Ljava/lang/String;)V", {path});
}
void Client::stopPlaying() {
    tell("stopPlaying", "()V");
}
bool Client::isPlaying() {
    return ask("isPlaying", "()Z", false);
}
int Client::getWavLevel() {
    return ask("getWavLevel", "()I", 0);
}

// Sizes come as a Java long, since an int ends just below 2 GiB.
static std::int64_t bytes(const char* method) {
    return ask(method, "()J", std::int64_t(0));
}
std::int64_t Client::getExternalStorageTotalCapacity() {
    return bytes("getSDCardTotalCapacity");
}
std::int64_t Client::getExternalStorageAvailableCapacity() {
    return bytes("getSDCardAvailableCapacity");
}
std::int64_t Client::getInternalStorageTotalCapacity() {
    return bytes("getInternalStorageTotalCapacity");
}
std::int64_t Client::getInternalStorageAvailableCapacity() {
    return bytes("getInternalStorageAvailableCapacity");
}
std::int64_t Client::getPathSize(const std::string& path) {
    return path.empty() ? 0 : ask("getPathSize", "(Ljava/lang/String;)J", std::int64_t(0), {path});
}
std::int64_t Client::getDeviceFreeMemory() {
    return bytes("GetFreeMemory");
}

Device* Device::sharedDevice() {
    // Made at the first call and never deleted, so it can still be used while static objects are
    // destroyed at exit.
    static auto* device = new Device;
    return device;
}

void Device::setToken(const std::string& token) {
    logLine("Device::setToken");
    token_ = token;
}

std::string Platform::getUUID() {
    return ask<std::string>("GetUUID", "()Ljava/lang/String;", "");
}
float Platform::getNotchWidth() {
    // The method belongs to PlatformLogic, while ask calls UserInterface, so the bridge is called
    // directly.
    return javaBridge::callStatic(Client::getAndroidPlatformLogic(), "getNotchWidth", "()F", {}, 0.0f);
}

void addClientFields(Pair& request, std::initializer_list<const char*> names) {
    // Functions instead of values, so that Java and the SDK are asked only for the fields a
    // request names, and anew each time.
    static const std::map<std::string, void (*)(Pair&, const char*)> fields{
        {"platform_id", [](Pair& out, const char* name) { out.set(name, Client::getPlatformId()); }},
        {"channel_id", [](Pair& out, const char* name) { out.set(name, int(Client::getSDK()->channelID())); }},
        {"version", [](Pair& out, const char* name) { out.set(name, Client::getVersion()); }},
        {"device", [](Pair& out, const char* name) { out.set(name, Client::getDeviceType()); }},
        {"deviceToken", [](Pair& out, const char* name) { out.set(name, Device::sharedDevice()->getToken()); }},
        {"via", [](Pair& out, const char* name) { out.set(name, Client::getViaID()); }},
        {"screen", [](Pair& out, const char* name) { out.set(name, Client::getScreen()); }},
        {"model", [](Pair& out, const char* name) { out.set(name, Client::getModel()); }},
        {"uuid", [](Pair& out, const char* name) { out.set(name, Platform::getUUID()); }},
        {"package", [](Pair& out, const char* name) { out.set(name, Client::getAndroidPackageName()); }},
    };
    // Each name must be a key of the table; for others at throws std::out_of_range.
    for (const char* name : names) fields.at(name)(request, name);
}

std::string convertTime(int seconds) {
    constexpr int day = 86400;
    std::string text;
    // Days appear only from a full one on: 90061 gives "01天:01:01:01", 59 gives "00:00:59".
    if (seconds >= day) {
        text = format("%02d天:", seconds / day);
        seconds %= day;
    }
    // That a negative count cuts the text short, as in "00:", came with the game.
    for (int unit : {3600, 60, 1}) {
        // Division rounds toward zero, so -5 passes as 0 hours and 0 minutes and stops at the
        // seconds, which gives "00:00:".
        if (seconds / unit < 0) break;
        text += format("%02d%s", seconds / unit, unit > 1 ? ":" : "");
        seconds %= unit;
    }
    return text;
}

// That signs are dropped, even a minus, and that a piece which begins with a letter is 0, came with the game.
std::vector<int> split(const std::string& text, const std::string& separator) {
    std::vector<int> numbers;
    for (const std::string& piece : StringUtility::splitStringByString(text, separator)) {
        std::string kept;
        // Unsigned, because isalnum must not be given negative values. Bytes from 0x80 on, the
        // parts of UTF-8 letters such as Chinese ones, are dropped.
        for (unsigned char letter : piece)
            if (letter < 0x80 && std::isalnum(letter)) kept += char(letter);
        // A piece with nothing left adds no number, so the result can be shorter than the number
        // of pieces.
        if (!kept.empty()) numbers.push_back(int(std::strtol(kept.c_str(), nullptr, 10)));
    }
    return numbers;
}

std::string& replace_all(std::string& text, const std::string& from, const std::string& to) {
    // An empty text is found at every position, so the loop would not end.
    if (from.empty()) return text;
    // The search goes on behind the inserted text, so a replacement that contains from is not
    // replaced again: "a" to "aa" turns "aba" into "aabaa".
    for (std::size_t at = 0; (at = text.find(from, at)) != std::string::npos; at += to.size())
        text.replace(at, from.size(), to);
    return text;
}
