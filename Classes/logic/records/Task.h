#pragma once
#include <cstdint>
#include <map>

// What has last become of a task.
enum TaskAction { TaskAccepted, TaskDone, TaskGivenUp };

// An accepted task.
struct Task {
    std::uint32_t flowId = 0;  // this task
    std::uint8_t taskType = 0;
    std::uint32_t taskId = 0;  // the row of the task table
    std::uint32_t acceptTime = 0;
    std::map<std::int32_t, std::uint16_t> steps;  // step to count reached
    std::uint32_t validStartTime = 0;
    std::uint32_t validEndTime = 0;
    std::uint8_t isCompleted = 0;
    std::uint8_t isSubmit = 0;
};

// The last progress of a task.
struct UpdateTaskInfo {
    std::uint32_t flowId = 0;        // here the row of the task table
    std::uint8_t taskItem = 0;       // the step
    std::uint32_t taskValue = 0;     // the count reached
    std::uint32_t taskStepType = 0;  // 0 when the task is complete
};

// A task on offer.
struct DTaskNode {
    std::uint32_t tId = 0;
    std::uint8_t color = 0;
};

// Tasks that come again every day.
struct DailyTask {
    std::uint8_t cyc = 0;  // see TaskOffice
    std::uint16_t refreshCount = 0;
    std::uint8_t finishCount = 0;
    std::uint8_t leftCount = 0;               // free refreshes that are used, not left
    std::map<std::int32_t, DTaskNode> Tasks;  // by place
};
