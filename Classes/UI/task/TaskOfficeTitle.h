#pragma once
#include <cstdint>
#include <optional>

#include "UI/common/base/Page.h"
#include "base/Handler.h"

// One card of a task office: an offer in the colour of its grade, or the stamp on one that was taken.
class TaskOfficeTitle : public Page {
public:
    static TaskOfficeTitle* create(Dialog* dialog, int office, Handler<std::uint32_t> accept);

    // Without a task or without a grade the slot was taken. An offer that stays keeps its button, and a finger on it.
    void show(std::uint32_t taskId, int grade);

private:
    TaskOfficeTitle(Dialog* dialog, int office, Handler<std::uint32_t> accept)
        : Page(dialog), office_(office), accept_(std::move(accept)) {}
    void toChangeIntoAccepted();
    void toChangeIntoNewTask(std::uint32_t taskId, int grade);
    void showTexts(const std::string& name, Colour colour, const std::string& reward, const std::string& description);

    int office_;
    Handler<std::uint32_t> accept_;
    std::optional<std::pair<std::uint32_t, int>> shown_;
};
