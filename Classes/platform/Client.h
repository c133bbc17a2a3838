#pragma once
#include <cstdint>
#include <initializer_list>
#include <string>
#include <vector>

class Pair;
class SDK;

// What is known of the app and its device, and the calls into the app's Java part. A Java method that is missing gives
// 0, false or an empty text.
class Client {
public:
    // Of the web service, and of the resource files.
    static std::string getAppUrl();
    static std::string getResUrl();

    static SDK* getSDK();
    // Scripts may ask for another SDK by its number, but there is only that one.
    static void setSdk(int sdk) { m_nSdk = sdk; }

    // What the web service is told of this app and its kind of device.
    static int getPlatformId() { return 102; }
    static int getDeviceType() { return 2; }
    // Shorter waits and debugging texts.
    static bool getDevMode() { return false; }
    static std::string getAppID() { return "0"; }
    static std::string getAccountName() { return "ZW"; }
    static std::string getAccountType() { return "ZW"; }
    static std::string getDevMacAddress() { return {}; }
    static void checkNetworkFlow() {}  // does nothing; scripts may call it

    // "1.2.3", and the same as one number; 0 unless there are three.
    static std::string getVersion();
    static int getVersionEx();
    static std::string getLang();
    static std::string getViaID();
    // "1920_1080", in pixels
    static std::string getScreen();
    static std::string getModel();
    static std::string getUUID();
    // The app's package, and the paths of two classes of its Java part.
    static std::string getAndroidPackageName();
    static std::string getAndroidUserInterface();
    static std::string getAndroidPlatformLogic();

    // Opens an address outside the game.
    static void jumpURL(const std::string& url);
    // The device asks the player whether to quit.
    static void showAndroidAlertDialog();
    // Where push messages come from, after a login. `pass` is that of the server's ServerInfo.
    static void setMessageServerInfo(std::uint64_t id, const std::string& host, int port, int pass);

    static double getLatitude();
    static double getLongitude();
    static bool getIsOpenLocationGPS();
    static bool getIsOpenLocationNet();
    static void ShowOpenLactionDialog();

    // Voice messages
    static void setAudioChatStorageLocation(const std::string& path);
    static void startRec();
    static void stopRec();
    static void play(const std::string& path);
    static void stopPlaying();
    static bool isPlaying();
    static int getWavLevel();

    static std::int64_t getExternalStorageTotalCapacity();
    static std::int64_t getExternalStorageAvailableCapacity();
    static std::int64_t getInternalStorageTotalCapacity();
    static std::int64_t getInternalStorageAvailableCapacity();
    static std::int64_t getPathSize(const std::string& path);
    static std::int64_t getDeviceFreeMemory();

private:
    static int m_nSdk;
};

class Device {
public:
    static Device* sharedDevice();
    // For push messages.
    void setToken(const std::string& token);
    std::string getToken() const { return token_; }

private:
    std::string token_;
};

class Platform {
public:
    static std::string getUUID();
    // Of the display's cut-out, in pixels.
    static float getNotchWidth();
};

// What requests to the web service say about app and device, each under its name there. Some leave a few out.
void addClientFields(Pair& request, std::initializer_list<const char*> names = {"platform_id", "channel_id", "version",
                                                                                "device", "deviceToken", "via",
                                                                                "screen", "model", "uuid", "package"});

// "01天:02:03:04"; without the days below one.
std::string convertTime(int seconds);
// The whole numbers between the separators.
std::vector<int> split(const std::string& text, const std::string& separator);
// Changes the text in place and returns it. Inserted text is not searched again.
std::string& replace_all(std::string& text, const std::string& from, const std::string& to);
