#include <zip.h>

#include <algorithm>
#include <cstdio>
#include <filesystem>
#include <fstream>
#include <map>
#include <string>
#include <vector>

#include "core/Digest.h"

// packer PACKAGE PICTURE
// Finishes a package as a release would: writes its manifest, Resources/client.xml, and packs all of it into
// PACKAGE.zip, the archive that a phone installs. PACKAGE-partial is the same without one picture, which is left to a
// download.
namespace {

namespace fs = std::filesystem;

const std::string resources = "Resources/640/", manifest = "Resources/client.xml";

void writeFile(const fs::path& path, const std::string& text) {
    std::ofstream(path, std::ios::binary) << text;
}

std::vector<std::string> listFiles(const fs::path& folder) {
    std::vector<std::string> names;
    for (const auto& entry : fs::recursive_directory_iterator(folder))
        if (entry.is_regular_file()) names.push_back(fs::relative(entry.path(), folder).generic_string());
    std::sort(names.begin(), names.end());
    return names;
}

using Files = std::map<std::string, std::string>;  // name to hash

// The version ends in a digest of everything: a client with another one unpacks its package anew.
std::string makeManifest(const fs::path& package, const Files& files, const std::string& missing) {
    MD5 all;
    std::string list;
    for (const auto& [name, hash] : files) {
        all.update(name + hash);
        if (!name.starts_with(resources)) continue;
        list += "    <file name=\"" + name.substr(resources.size()) + "\" size=\"" +
                std::to_string(fs::file_size(package / name)) + "\" hash=\"" + hash + "\" res=\"" +
                (name == missing ? "2" : "1") + "\"/>\n";
    }
    all.update(missing);
    return "<?xml version=\"1.0\" encoding=\"UTF-8\"?>\n"
           "<client id=\"1\" name=\"sample\" via=\"1\" log=\"1\" height=\"640\" res=\"1\" lang=\"cn\" "
           "version=\"1.0.0." +
           all.toString().substr(0, 12) + "\">\n" + list + "</client>\n";
}

bool pack(const fs::path& package, const std::vector<std::string>& names) {
    const std::string archive = package.string() + ".zip";
    fs::remove(archive);
    zip_t* zip = zip_open(archive.c_str(), ZIP_CREATE | ZIP_TRUNCATE, nullptr);
    if (!zip) return false;
    for (const std::string& name : names) {
        zip_source_t* source = zip_source_file(zip, (package / name).c_str(), 0, -1);
        const zip_int64_t index = zip_file_add(zip, ("assets/" + name).c_str(), source, ZIP_FL_ENC_UTF_8);
        if (index < 0) return false;
        // Pictures and sounds are as small as they get.
        zip_set_file_compression(zip, zip_uint64_t(index), ZIP_CM_STORE, 0);
    }
    return zip_close(zip) == 0;
}

void makePartial(const fs::path& package, const fs::path& partial, const Files& files, const std::string& missing) {
    fs::remove_all(partial);
    for (const auto& [name, hash] : files) {
        if (name == missing) continue;
        fs::create_directories((partial / name).parent_path());
        fs::create_hard_link(package / name, partial / name);
    }
    writeFile(partial / manifest, makeManifest(package, files, missing));
}

}  // namespace

int main(int count, char** arguments) {
    if (count != 3) return 1;
    const fs::path package = arguments[1], partial = package.string() + "-partial";
    Files files;
    for (const std::string& name : listFiles(package))
        if (name != manifest) files[name] = Md5Util::getFileHash((package / name).string());
    writeFile(package / manifest, makeManifest(package, files, ""));
    makePartial(package, partial, files, resources + arguments[2]);
    return pack(package, listFiles(package)) && pack(partial, listFiles(partial)) ? 0 : 1;
}
