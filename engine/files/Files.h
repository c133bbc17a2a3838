#pragma once
#include <optional>
#include <string>
#include <string_view>

// Where files come from. A name is looked up in the writable directory under the resource directory, in the writable
// directory, in the package under the resource directory, and in the package. All directories end in "/".
namespace files {

void setWritableDirectory(std::string path);
const std::string& getWritableDirectory();
void setPackageDirectory(std::string path);
const std::string& getPackageDirectory();
// The installed package as one archive beside the directory: package.zip. It holds the same below "assets/".
std::string getPackageArchive();
// The sub-directory of pictures and sounds, for instance "Resources/640/".
void setResourceDirectory(std::string path);
// The app's name on the phone, which has nothing to do with the package above.
std::string getPackageName();

// The path of a name, or the name itself when there is no such file.
std::string fullPath(const std::string& name);
bool exists(const std::string& name);
// Where a name was found is remembered, a miss never. Whoever writes or deletes files past write() says so here: a
// download hides the package's file of the same name. From any thread.
void forgetPlaces();
// The path that a name has in the download area, whether or not it is there.
std::string downloadPath(const std::string& name);

// Whole files. Nothing, and no log line, when missing.
std::optional<std::string> read(const std::string& name);
// From the package alone, never a newer copy in the writable directory.
std::optional<std::string> readFromPackage(const std::string& name);

// Writes to a temporary name and renames, so that a file is there whole or not at all. Makes missing directories.
bool write(const std::string& path, std::string_view bytes);
// The name that a file has until it is whole. What a killed run has left there is written over.
std::string temporaryPath(const std::string& path);

// The one gate for names from outside: no absolute path, no "..", "\" turned into "/". Nothing when refused.
std::optional<std::string> safeRelativePath(std::string_view name);

}  // namespace files
