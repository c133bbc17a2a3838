#pragma once
#include <string>

class Dialog;

// What dialogs that give the player something to read have in common: a title and a framed text to scroll through, or a
// web page. The buttons below it are the dialog's own.
namespace longText {

enum Kind : int { Plain = 1, Html = 2, WebAddress = 3 };
// Any other kind shows the title only.
void show(Dialog* dialog, const std::string& title, int kind, const std::string& content);

}  // namespace longText
