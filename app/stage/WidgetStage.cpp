#include "app/stage/WidgetStage.h"

#include <vector>

#include "UI/common/StrokeLabel.h"
#include "UI/common/TextButton.h"
#include "UI/common/UIAdapter.h"

namespace {
struct Entry {
    std::string text;
    std::function<void(Node*)> press;
};
std::vector<Entry>& entries() {
    static std::vector<Entry> all;
    return all;
}
constexpr int columns = 6;
}  // namespace

StageButton::StageButton(const std::string& text, std::function<void(Node*)> press) {
    entries().push_back({text, std::move(press)});
}

void WidgetStage::init() {
    UIAdapter* ui = UIAdapter::sharedUIAdapter();
    addChild(ColourLayer::create({14, 34, 42}));
    auto* title = ui->createStrokeLabel("界面部件", 200, 16, 16, Align::Centre, UIAdapter::light);
    addChild(title);
    ui->setPosition(title, 50, 95);
    for (size_t i = 0; i < entries().size(); ++i) {
        auto press = entries()[i].press;
        auto* button = ui->createFlexibleTextButton(entries()[i].text, Press(this, [this, press] { press(this); }), 70,
                                                    eButtonStyle1);
        if (!button) continue;
        addChild(button);
        ui->setPosition(button, 10 + 80.0f / (columns - 1) * float(i % columns), 86 - 8.5f * float(i / columns));
    }
}
