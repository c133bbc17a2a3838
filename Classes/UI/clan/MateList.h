#pragma once
#include <functional>
#include <vector>

#include "UI/common/base/TouchHost.h"
#include "UI/common/widgets/SpriteButton.h"
#include "logic/records/Clan.h"

class RowList;

// The clan's members, those online first, under the heads of their columns. The selected row shows what can be done
// about its member; the player's own shows nothing.
//   mates_ = MateList::create(this, 92.1f, [](const ClanMateInfo& mate) -> MateList::Buttons {
//       return {{"踢出帮派", [id = mate.uId] { clan::requestExpel(id); }}};
//   });
class MateList : public Node {
public:
    struct Button {
        std::string text;
        Press press;
    };
    using Buttons = std::vector<Button>;
    using ButtonsFor = std::function<Buttons(const ClanMateInfo&)>;

    // Fills a screen as wide as the clan dialog; the heads stand at that percent of its height.
    static MateList* create(TouchHost* screen, float headsY, ButtonsFor buttonsFor);
    // Shows the members that the model holds now, none of them selected.
    void reload();
    // A tap on the player's own row leaves the selection where it was.
    void ignoreOwnRow() { ignoresOwnRow_ = true; }

private:
    void onRowTapped(int index);
    void drawRow(Node* row, const ClanMateInfo& mate, bool selected);

    RowList* list_ = nullptr;  // the screen's child, like this one
    ButtonsFor buttonsFor_;
    std::vector<ClanMateInfo> mates_;
    int lastSelected_ = -1;
    bool ignoresOwnRow_ = false;
};
