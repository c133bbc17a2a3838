// A list opens within one frame, however long it is.
#include "Benchmark.h"
#include "UI/common/base/Dialog.h"
#include "UI/common/kit/RowList.h"
#include "app/Window.h"
#include "scene/Scene.h"
#include "scene/Stage.h"

static const Benchmark list("list", [] {
    if (!Window::open({960, 640})) return;
    auto* scene = Scene::create();
    Stage::get().showScene(scene);
    auto open = [scene] {
        // Opened without its sound, so that playing it is no part of the time.
        auto* dialog = autoreleased(new Dialog(scene, Level::feature, /*sound*/ false));
        auto* rows = RowList::create(dialog, {.size = {600, 480}, .cell = {0, 40}});
        // A view 480 high shows 12 cells of 40. Building all rows at once would mean 30,000
        // labels, so the limit holds only if rows are made as they are needed.
        rows->setRows(10000, [](Node* row, int index) {
            putText(row, std::to_string(index + 1), {10, 50});
            putText(row, "青云门下的散仙", {50, 50});
            putText(row, "战力 123456", {85, 50});
        });
        dialog->close();
        releasePool::drain();
    };
    report("list: opening 10,000 rows", medianTime(20, open), 16);
});
