// The chat builds its page anew several times a second, one label for each character.
#include <cstdio>

#include "Benchmark.h"
#include "app/Window.h"
#include "base/Utf8.h"
#include "draw/Label.h"
#include "scene/Scene.h"
#include "scene/Stage.h"

namespace {
// 40 letters of 20 by 16 rows of 30 cover 800 by 480, which fits into the window.
constexpr int rows = 16, letters = 40, fontSize = 20;

const Benchmark text("text", [] {
    Window* window = Window::open({960, 640});
    if (!window) return;
    auto* scene = Scene::create();
    Stage::get().showScene(scene);
    auto characters =
        utf8::split("道可道非常道名可名非常名无名天地之始有名万物之母故常无欲以观其妙常有欲以观其徼 Lv.30 abc");
    auto rebuild = [&] {
        // Removing the 640 labels of the previous run is part of the time, as it is for a chat
        // that replaces its page.
        scene->removeAllChildren();
        for (int row = 0; row < rows; ++row) {
            for (int i = 0; i < letters; ++i) {
                // Each row starts seven characters further on and wraps around at the end, so the
                // same characters keep coming back in other places.
                auto* label = Label::create(characters[size_t(row * 7 + i) % characters.size()], "DroidSansFallback",
                                            fontSize, {fontSize, fontSize + 10});
                label->setPosition(float(i * fontSize), float(row * (fontSize + 10)));
                scene->addChild(label);
            }
        }
        releasePool::drain();
    };
    // The order of the two counts: the first run meets characters not drawn before, and the
    // hundred after it repeat them.
    double first = medianTime(1, rebuild), later = medianTime(100, rebuild);
    std::printf("text: %d labels in %.2f ms at first\n", rows * letters, first);
    // A tenth of a frame.
    report("text: the same again", later, 1000.0 / 60 / 10);
});
}  // namespace
