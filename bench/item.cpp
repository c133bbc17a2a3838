// An information window opens within one frame, and opening it again and again leaves nothing behind.
#include <cstdio>

#include "Benchmark.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/item/ItemInforEquipmentView.h"
#include "UI/item/ItemInforTrumpView.h"
#include "app/Window.h"
#include "files/Files.h"
#include "logic/DataManager.h"
#include "logic/records/Item.h"
#include "scene/Scene.h"
#include "scene/Stage.h"
#include "tools/Folders.h"

static const Benchmark item("item", [] {
    if (!Window::open({960, 640})) return;
    files::setPackageDirectory(buildFolder() + "/package/");
    files::setResourceDirectory("Resources/640/");
    auto* scene = Scene::create();
    Stage::get().showScene(scene);
    // The windows below ask for this piece and the next by their numbers, 30901 and 30902, so both
    // have to be in the model before a window opens.
    model().getEquipments()[30901] = {.eqId = 2301,
                                      .itemId = 30901,
                                      .binding = 1,
                                      .enhanceLevel = 10,
                                      .jewelIds = {5002, 0, 5501},
                                      .exProps = {{1, 300}, {3, 420}, {5, 720}},
                                      .soul = {.soul1 = 2}};
    model().getEquipments()[30902] = {
        .eqId = 1529, .itemId = 30902, .enhanceLevel = 1, .trump = {.currentLevel = 3, .currentExp = 3600}};

    // In the game, fonts and the sound device are open long before.
    auto* earlier = autoreleased(new Dialog(scene, Level::feature));
    // A text of Chinese and Latin characters makes the fonts load here, outside the times measured
    // below.
    putText(earlier, "背包 Lv.1", {50, 50});

    // The functions return a plain Node so that windows of different classes fit into one table.
    // The third is opened by a kind alone, 1590, for which the model holds no piece.
    const std::pair<std::string, std::function<Node*()>> windows[] = {
        {"a sword", [=] { return ItemInforEquipmentView::create(scene, 30901, ItemInforEquipmentView::InBag); }},
        {"a trump", [=] { return ItemInforTrumpView::create(scene, 30902, ItemInforTrumpView::InBag); }},
        {"a long preview", [=] { return ItemInforTrumpView::createWithEqId(scene, 1590); }}};
    // A window finds loaded whatever an earlier one has read, so the first times printed here
    // depend on the order of the table.
    for (const auto& [name, open] : windows) {
        auto openAndClose = [&] {
            // Takes the window from its parent, and the drain then gives up what the pool still
            // holds of it.
            open()->removeFromParent();
            releasePool::drain();
        };
        std::printf("item: %s, reading its tables and pictures: %.2f ms\n", name.c_str(), medianTime(1, openAndClose));
        report("item: " + name, medianTime(50, openAndClose), 16);
        // 24 KB over 500 openings is about 49 bytes for each, so even one small object lost per
        // opening shows.
        report("item: " + name + ", left behind by 500 more", kilobytesLeftBy(500, openAndClose), 24, "KB");
    }
});
