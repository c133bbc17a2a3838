#pragma once
#include <string>

// What a tour tells whoever runs it: nothing while all is well, else the line, the reason and a picture.
namespace tourReport {
// Empties the folder, which takes the pictures and, in place of the terminal, the log. Complaints count from now on.
bool open(const std::string& folder);
// Ends in "/"; empty outside a tour.
const std::string& getFolder();

void beginStep(const std::string& file, int number, const std::string& line);
// Complaints that contain the text no longer count.
void allow(const std::string& text);
// Tells the complaints that have come since the last call. The tour goes on, so that one run shows them all.
void tellComplaints();
void tellFailure(const std::string& why);
// The texts on the stage, or the pictures, that are drawn last.
std::string topmost(bool pictures = false);
// The last words. False when the tour has failed.
bool close();
}  // namespace tourReport
