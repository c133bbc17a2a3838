/*
 * Shows the practice sites as buttons on a picture and lets the player ask for one. A tap brings
 * up a refusal or sends a request, and the dialog stays open until an event finds the practice
 * granted. The site number joins the parts: it picks the place, the button's picture and the entry
 * in the model.
 */
#include "UI/practice/PracticeDlg.h"

#include "UI/common/dialogs/ChoiceDlg.h"
#include "UI/common/kit/DrawnPieces.h"
#include "UI/common/kit/GuideSteps.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/practice/PracticeRequests.h"
#include "base/Log.h"
#include "logic/DataManager.h"
#include "logic/records/Clan.h"
#include "logic/records/Practice.h"
#include "logic/rules/PracticeRules.h"

using PracticeRules::commonSite;

namespace {
constexpr Point sitePlaces[PracticeRules::siteCount]{{57.4f, 60.3f}, {26.5f, 79}, {38.3f, 34.7f},  {82.6f, 46.7f},
                                                     {82.5f, 71.8f}, {62, 24.2f}, {16.14f, 45.93f}};

JebelInfo siteInfo(int site) {
    const auto& sites = model().getPracticeInfos().JebelInfoList;
    // A site without an entry gets a default JebelInfo, where at() alone would throw.
    return sites.contains(site) ? sites.at(site) : JebelInfo();
}

void chooseSite(int site) {
    // Owner and clan are looked up at the tap, so the check uses what the model holds then.
    if (const char* refusal = PracticeRules::siteRefusal(site, siteInfo(site).owner, model().getClanSelfInfo()))
        ChoiceDlg::createForPrompt(refusal);
    else
        practice::requestOccupy(site);
}
}  // namespace

void PracticeDlg::init() {
    registerEvent(EventType_PracticeOccupy);
    fitInto(putPicture(this, "practice/practiceBG.jpg", {50, 50}), getContentSize(), Fit::Both);
    for (int site = 0; site < PracticeRules::siteCount; ++site) addSite(site);
    ui().dock(putPictureButton(this, "common/btn_close.png", {this, &Dialog::close}, {}), 0, 0, DockType_CornerTR);
}

void PracticeDlg::addSite(int site) {
    const Point place = sitePlaces[site];
    auto* button = putPictureButton(
        this, format("practice/type%d.png", site), [site] { chooseSite(site); }, place);
    if (site == commonSite) GuideSteps::create(this)->add({2402}, button);
    // Every site has its button, but only those numbered below the list's size get texts: with 5
    // entries, sites 5 and up stay bare.
    if (site >= std::ssize(model().getPracticeInfos().JebelInfoList)) return;

    const JebelInfo info = siteInfo(site);
    const TextLook look{.size = 9, .colour = UIAdapter::light, .outline = true};
    // The common site has this line alone, 3.5 below its place. The others have it at 1.4, to
    // leave room for the owner at 5.5.
    putText(this, format("修炼速度  %d %%", info.speed), place - Point(0, site == commonSite ? 3.5f : 1.4f), look);
    if (site != commonSite)
        putText(this, "占领帮派  " + (info.owner.empty() ? "无" : info.owner), place - Point(0, 5.5f), look);
}

// A refusal leaves the time of the practice before it.
void PracticeDlg::onEventFired(EventType, IPair*) {
    const PracticeOccpuyInfo& own = model().getPracticeOccpuyInfo();
    if (own.result == 0 && own.time) close();
}
