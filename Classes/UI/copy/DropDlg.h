#pragma once
#include "UI/common/base/Dialog.h"

// Of the dungeon or formation map that the server has named last.
enum class DropType { Single, Team, Formation };

// Everything that a map can drop.
class DropDlg : public Dialog {
public:
    static DropDlg* creat(Node* parent, DropType type) { return built(new DropDlg(parent, type)); }

private:
    // Over the dungeon's own windows.
    DropDlg(Node* parent, DropType type)
        : Dialog(parent, Level{.z = 101, .priority = Level::team.priority}), type_(type) {}
    void init() override;

    DropType type_;
};
