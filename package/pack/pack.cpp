#include <zip.h>

#include <algorithm>
#include <cstdio>
#include <filesystem>
#include <fstream>
#include <string>
#include <vector>

#include "core/Digest.h"

// Makes an installable package of a folder: the manifest inside, and beside it the archive that the client unpacks.
//   packer FOLDER             FOLDER/Resources/client.xml, FOLDER.zip and its hash, FOLDER.zip.md5
//   packer FOLDER COPY NAME   first makes COPY without that resource; its manifest lists it as one to download
namespace fs = std::filesystem;

static const std::string manifest = "Resources/client.xml", resources = "Resources/640/";

struct File {
    std::string name, hash;
    std::uintmax_t size;
    bool isInside;
};

static std::vector<File> filesOf(const fs::path& folder, const std::string& missing) {
    std::vector<File> files;
    for (const auto& entry : fs::recursive_directory_iterator(folder)) {
        const std::string name = fs::relative(entry.path(), folder);
        // The build keeps notes of its own in the folder.
        if (!entry.is_regular_file() || name == manifest || name.starts_with("CMakeFiles") || name.ends_with(".cmake"))
            continue;
        files.push_back({name, Md5Util::getFileHash(entry.path()), entry.file_size(), name != resources + missing});
    }
    std::sort(files.begin(), files.end(), [](const File& a, const File& b) { return a.name < b.name; });
    return files;
}

static void writeManifest(const fs::path& folder, const std::vector<File>& files) {
    std::string all;
    for (const File& file : files) all += file.name + (file.isInside ? file.hash : "");
    // An edited file makes another version, so that the client unpacks it.
    std::ofstream out(folder / manifest);
    out << "<?xml version=\"1.0\" encoding=\"UTF-8\"?>\n"
        << "<client id=\"1\" name=\"sample\" via=\"1\" log=\"1\" height=\"640\" res=\"1\" lang=\"cn\" version=\"1.0.0."
        << Md5Util::getDataHash(all).substr(0, 12) << "\">\n";
    for (const File& file : files)
        if (file.name.starts_with(resources))
            out << "    <file name=\"" << file.name.substr(resources.size()) << "\" size=\"" << file.size
                << "\" hash=\"" << file.hash << "\" res=\"" << (file.isInside ? 1 : 2) << "\"/>\n";
    out << "</client>\n";
}

static bool writeArchive(const fs::path& folder, const std::vector<File>& files) {
    const std::string path = folder.string() + ".zip";
    zip_t* archive = zip_open(path.c_str(), ZIP_CREATE | ZIP_TRUNCATE, nullptr);
    if (!archive) return false;
    const auto add = [&](const std::string& name) {
        zip_source_t* source = zip_source_file(archive, (folder / name).c_str(), 0, -1);
        const zip_int64_t index = zip_file_add(archive, ("assets/" + name).c_str(), source, ZIP_FL_ENC_UTF_8);
        // Nearly everything is a picture, which would not get smaller.
        if (index >= 0) zip_set_file_compression(archive, zip_uint64_t(index), ZIP_CM_STORE, 0);
    };
    add(manifest);
    for (const File& file : files)
        if (file.isInside) add(file.name);
    return zip_close(archive) == 0 && std::ofstream(path + ".md5") << Md5Util::getFileHash(path);
}

int main(int count, char** arguments) {
    if (count != 2 && count != 4) return 2;
    const fs::path whole = arguments[1], folder = arguments[count == 4 ? 2 : 1];
    const std::string missing = count == 4 ? arguments[3] : "";
    const std::vector<File> files = filesOf(whole, missing);
    if (count == 4) {
        fs::remove_all(folder);
        for (const File& file : files) {
            if (!file.isInside) continue;
            fs::create_directories((folder / file.name).parent_path());
            fs::create_hard_link(whole / file.name, folder / file.name);
        }
    }
    fs::create_directories((folder / manifest).parent_path());
    writeManifest(folder, files);
    if (writeArchive(folder, files)) return 0;
    std::fprintf(stderr, "cannot write the archive of %s\n", folder.c_str());
    return 1;
}
