/*
 * Shows the game servers in tabs and reports the one that is picked. The page inside the dialog
 * reads the server list of the account, works out which blocks of ids get a tab, and rebuilds the
 * buttons on the right whenever a tab is pressed. A press on a server runs from its button through
 * the page's handler to the dialog, which tells its delegate and closes. The blocks must be known
 * before the tabs are built, and the tabs before one of them can be shown.
 */
#include "UI/system/ServerDlg.h"

#include "UI/common/base/Page.h"
#include "UI/common/base/UIAdapter.h"
#include "UI/common/kit/DialogFrame.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/common/widgets/TextButton.h"
#include "base/Log.h"
#include "core/Account.h"
#include "draw/Sprite.h"
#include "input/ScrollView.h"

namespace {

constexpr int serversInTab = 50, recentServers = 10, mostTabs = 200;

// Counted from 1.
int blockOf(int serverId) {
    // Ids 1 to 50 give 1, and 51 gives 2. Id 0 would give 1 as well, since the division drops the
    // fraction, so callers sort out ids below 1 first.
    return (serverId - 1) / serversInTab + 1;
}

// Lengths in whole points.
int points(float length) {
    return int(ui().getSize(length));
}

// The recommended server, a column of tabs, and the servers of the chosen tab. Tab 0 has the player's own; the others
// hold the ids in blocks, the newest first.
class ServerListPage : public Page {
public:
    ServerListPage(Dialog* dialog, Handler<int> pick) : Page(dialog), pick_(std::move(pick)) {}

    void init() override {
        setContentSize(Size(float(points(350)), float(points(218))));
        setPosition(ui().getSize(2), ui().getSize(19));
        putPicture(this, "login/hot.png", {14, 86});

        const auto& servers = account().updateInfo.servers;
        // The server with the highest id is the recommended one. With an empty list the id is 0,
        // makeServer finds nothing, and no button is placed beside the picture.
        highestId_ = servers.empty() ? 0 : servers.rbegin()->first;
        if (TextButton* button = makeServer(highestId_, 140, eButtonStyle2)) {
            putControl(this, button, {53.5f, 85}, 0);
        }
        findBlocks();
        addTabs();
        showTab(0);
    }

private:
    // All up to the highest id, unless that is far out: then only those that hold a server.
    void findBlocks() {
        const int highest = highestId_ > 0 ? blockOf(highestId_) : 0;
        // Id 10000 lies in block 200 and still gets the full row of tabs, with empty blocks among
        // them. Id 10001 lies in block 201, and then empty blocks are left out.
        if (highest <= mostTabs) {
            for (int block = highest; block >= 1; --block) blocks_.push_back(block);
            return;
        }
        const auto& servers = account().updateInfo.servers;
        // The ids come in descending order, so servers of one block are neighbours, and a
        // comparison with the last block is enough to avoid doubles.
        for (auto server = servers.rbegin(); server != servers.rend() && server->first > 0; ++server)
            if (blocks_.empty() || blocks_.back() != blockOf(server->first)) blocks_.push_back(blockOf(server->first));
    }

    void addTabs() {
        const int blocks = int(blocks_.size());
        // One row more than there are blocks, for tab 0. The factor 1.1 leaves a gap between rows
        // and must agree with getTabPlace.
        const float width = ui().getSize(90), height = float(int(float(rowHeight_ * (blocks + 1)) * 1.1f));
        tabs_ = Layer::create();
        tabs_->setContentSize({width, height});
        addScrollView(tabs_, {width, float(listHeight_)}, {ui().getSize(7.5f), -ui().getSize(5)}, 0);
        for (int i = 0; i <= blocks; ++i) {
            auto* tab = SpriteButton::buttonWithSingleFile({this, [this, i] { showTab(i); }},
                                                           i ? "login/uncheckTab.png" : "login/uncheckTab_r.png");
            tabs_->addChild(tab);
            tab->setPosition(getTabPlace(i));
            addToTouchList(tab);
            Sprite* name =
                Sprite::tryCreate(i ? format("login/qu_%d.png", blocks_[std::size_t(i - 1)]) : "login/recent.png");
            // A block without a picture of its name keeps a tab that can be pressed.
            if (!name) continue;
            tabs_->addChild(name, 3);
            name->setPosition(getTabPlace(i));
        }
    }

    // The middle of a tab, counted down from the top of the column. With a row height of 30 and
    // two blocks the column is 99 high, and tabs 0, 1 and 2 lie at 84, 51 and 18.
    Point getTabPlace(int tab) const {
        const Size column = tabs_->getContentSize();
        return {float(int(column.width * 0.47f)),
                float(int(column.height - float(tab * rowHeight_) * 1.1f - float(rowHeight_ / 2)))};
    }

    void showTab(int tab) {
        if (marker_) marker_->removeFromParent();
        marker_ = Sprite::create(tab ? "login/checkTab.png" : "login/checkTab_r.png");
        // Between the tab at 0 and its name at 3, so that the marker covers the tab but not the
        // name.
        tabs_->addChild(marker_, 2);
        marker_->setPosition(getTabPlace(tab) + Point(float(rowHeight_) * 0.1f, 0));

        // Buttons and list leave the touch list before they are dropped, or it would go on holding
        // controls of the tab shown before.
        for (const auto& button : buttons_) removeFromTouchList(button);
        buttons_.clear();
        if (list_) {
            removeFromTouchList(list_);
            list_->removeFromParent();
        }
        for (int id : getServers(tab))
            if (TextButton* button = makeServer(id, 100, eButtonStyle0)) buttons_.push_back(button);
        placeButtons(tab);
    }

    std::vector<int> getServers(int tab) const {
        std::vector<int> ids;
        const auto& servers = account().updateInfo.servers;
        if (tab == 0) {
            // Keeps the order of the account's own list, skips servers that are no longer offered,
            // and stops at ten.
            for (int id : account().authInfo.sid)
                if (servers.count(id) && ids.size() < recentServers) ids.push_back(id);
        } else {
            for (const auto& [id, server] : servers)
                if (id > 0 && blockOf(id) == blocks_[std::size_t(tab - 1)]) ids.push_back(id);
        }
        return ids;
    }

    // In two columns, from the top.
    void placeButtons(int tab) {
        // Rounded up: five buttons need three rows.
        const int rows = int(buttons_.size() + 1) / 2, width = points(310);
        // Tab 0 needs no more than the visible height, because ten servers fill five rows. A full
        // block of 50 has 25 rows and scrolls. If recentServers grows, tab 0 needs the other
        // formula too.
        const int height = tab ? std::max(listHeight_, points(6) + rows * rowHeight_) : listHeight_;
        auto* content = Layer::create();
        content->setContentSize(Size(float(width), float(height)));
        list_ =
            addScrollView(content, Size(float(width), float(listHeight_)), {ui().getSize(102.5f), -ui().getSize(4)}, 5);
        for (int i = 0; i < int(buttons_.size()); ++i) {
            const float column = i % 2 ? 0.6f : 0.21f;
            content->addChild(buttons_[std::size_t(i)]);
            // Even indexes go to the left column and odd ones to the right. The integer division i
            // / 2 gives both buttons of a pair the same row.
            buttons_[std::size_t(i)]->setPosition(float(int(column * float(width))),
                                                  float(height - points(20) - i / 2 * rowHeight_));
            addToTouchList(buttons_[std::size_t(i)]);
        }
    }

    // The content must have its size before this call, because the offset is worked out from it.
    ScrollView* addScrollView(Layer* content, Size size, Point place, int z) {
        auto* view = ScrollView::create(size, content);
        view->setDirection(ScrollView::Direction::Vertical);
        addChild(view, z);
        view->setPosition(place);
        // Lines up the upper edges, so the view starts at the top. A content of 756 in a view of
        // 160 gets -596; one that is shorter than the view gets a positive offset.
        view->setContentOffset({0, size.height - content->getContentSize().height});
        addToTouchList(view);
        return view;
    }

    // Null for a server that is not in the list, or has no name.
    TextButton* makeServer(int id, int width, eButtonImageStyle style) {
        const auto& servers = account().updateInfo.servers;
        const auto server = servers.find(id);
        if (server == servers.end() || server->second.name.empty()) return nullptr;
        // A closed server stays visible, but its button is marked and disabled.
        const bool closed = server->second.open == serverClosed;
        auto* button = ui().createFlexibleTextButton(server->second.name + (closed ? "[维护中]" : ""),
                                                     {this, [this, id] { pick_(id); }}, width, style);
        button->setTag(id);
        button->setDisable(closed);
        return button;
    }

    Handler<int> pick_;
    const int rowHeight_ = points(30), listHeight_ = points(160);
    int highestId_ = 0;
    std::vector<int> blocks_;  // of the tabs from 1 on
    Layer* tabs_ = nullptr;
    Sprite* marker_ = nullptr;
    ScrollView* list_ = nullptr;
    // Holds the buttons from makeServer until placeButtons has a content to add them to, and
    // afterwards so that showTab can take them off the touch list.
    std::vector<RefPtr<TextButton>> buttons_;
};

}  // namespace

ServerDlg* ServerDlg::create(Node* parent, ServerDlgDelegate* delegate) {
    auto* dialog = autoreleased(new ServerDlg(parent, Level::feature));
    DialogFrame::small(dialog, {.size = {374, 234}, .opacity = 255});
    ui().drawFrameInRect(dialog, ui().getSize(105, 10, 250, 170));
    dialog->delegate_ = delegate;
    autoreleased(new ServerListPage(dialog, {dialog, &ServerDlg::pick}))->init();
    return dialog;
}

// The delegate is held weakly: if it is gone, the pick only closes the dialog.
void ServerDlg::pick(int serverId) {
    if (delegate_) delegate_->onServerDlgServerChanged(serverId);
    close();
}
