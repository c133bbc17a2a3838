#pragma once
#include <string>
#include <vector>

#include "UI/common/base/Page.h"
#include "UI/common/kit/ItemCell.h"
#include "UI/common/kit/ResultText.h"
#include "UI/common/kit/RowList.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/shenqi/ShenQiInterData.h"
#include "config/ConfigManager.h"
#include "config/ItemConfig.h"
#include "core/EventManager.h"
#include "logic/records/Item.h"

// A page that works on the selected artefact: that one in the head, and below it an area that is drawn anew as a whole.
// What a pop-up will send is settled when it opens, and goes out without the page.
class ShenQiBasePage : public Page, public EventHandler {
public:
    explicit ShenQiBasePage(Dialog* dialog);
    void init() override { displaySelectItem(); }
    void onEventFired(EventType type, IPair* payload) override;

protected:
    virtual void displaySelectItem() = 0;
    // Of any artefact request, by the event's "type".
    virtual void onResult(const std::string& type, int result) = 0;

    static const Equipment* artefact() { return ShenQiInterData::get()->artefact(); }
    // The same as requests name it: by who wears it, and its running number.
    static shenqi::Piece selected() { return ShenQiInterData::get()->selected(); }

    // The artefact with up to three lines, or the hint that there is none.
    void showHead(const std::vector<std::string>& lines);
    // In a frame over the page's width; `bottom` in design units, the height as a share of the page's.
    RowList* addList(float bottom, float heightShare);

    // Where the texts of a row begin, in percent.
    static constexpr float textX = 27.5f;
    // An item, with its count from 1 on, and the line under the row. Returns the item's cell.
    static ItemCell* beginRow(Node* row, int itemId, int count = 0);
    // Beside the item, from the top: two lines, or three of however many there are.
    static void putTwoLines(Node* row, const std::string& first, const std::string& second);
    static void putLines(Node* row, const std::vector<std::string>& lines, float size = 12);

    Node *head_, *area_;

private:
    Node* hint_;
};
