#pragma once
#include <cstdint>
#include <list>
#include <map>
#include <string>

struct Npc {
    std::uint16_t locID = 0;
    std::uint8_t type = 0;
    std::uint8_t flag = 0;
};

// The map the player is on.
struct City {
    std::uint8_t cityId = 0;
    std::uint16_t locID = 0;            // where the player stands
    std::uint16_t toLoc = 0;            // where the player is heading, 0 when standing
    std::map<std::uint32_t, Npc> npcs;  // by NPC id
};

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

struct UpdateTaskInfo {
    std::uint32_t flowId = 0;
    std::uint8_t taskItem = 0;    // the step
    std::uint32_t taskValue = 0;  // the count reached
    std::uint32_t taskStepType = 0;
};

struct DTaskNode {
    std::uint32_t tId = 0;
    std::uint8_t color = 0;
};

// Tasks that come again every day.
struct DailyTask {
    std::uint8_t cyc = 0;
    std::uint16_t refreshCount = 0;
    std::uint8_t finishCount = 0;
    std::uint8_t leftCount = 0;               // free refreshes that are used, not left
    std::map<std::int32_t, DTaskNode> Tasks;  // by place
};

struct NpcIssueTask {
    std::int16_t interactType = 0;
    std::uint8_t interactToken = 0;
    std::uint32_t interactId = 0;
    std::uint8_t interactStep = 0;
    std::string interactMsg;
};

// What an NPC offers when addressed.
struct NpcDialog_Start {
    std::uint32_t npcId = 0;
    std::int16_t actionType = 0;
    std::int16_t taskNum = 0;
    std::map<std::int32_t, NpcIssueTask> NpcIssueTaskList;  // by interactId
};

// One step of a talk.
struct NpcDialog_Interact {
    std::uint32_t npcId = 0;
    std::string npcMsg;
    std::uint8_t interactType = 0;
    std::uint8_t interactToken = 0;
    std::string interactMsg;
    std::uint32_t interactId = 0;
    std::uint8_t interactStep = 0;
};

// The dungeon being played. Counts come packed in one byte, paid ones in the upper half; both halves follow.
struct CurrentCopyInfo {
    std::uint8_t copyId = 0;
    std::uint8_t floorId = 0;
    std::uint8_t npcId = 0;
    std::uint8_t useTime = 0;  // entries used
    std::uint8_t useTime_pay = 0;
    std::uint8_t useTime_free = 0;
    std::uint8_t maxTime = 0;  // entries allowed
    std::uint8_t maxTime_pay = 0;
    std::uint8_t maxTime_free = 0;
    std::uint8_t duseTime = 0;
    std::uint8_t duseTime_blue = 0;
    std::uint8_t duseTime_yellow = 0;
    std::uint8_t dmaxTime = 0;
    std::uint8_t dmaxTime_blue = 0;
    std::uint8_t dmaxTime_yellow = 0;
    std::uint8_t vipUseTime = 0;
    std::uint8_t vipMaxTime = 0;
    std::uint8_t needNormalPass = 0;  // 1 while the normal mode has to be cleared first
};

struct CopyProgressInfo {
    std::uint8_t copyId = 0;
    std::uint8_t isPass0 = 0;  // normal mode cleared
    std::uint8_t isPass1 = 0;  // hard mode cleared
    std::uint8_t pass1 = 0;
    std::uint8_t pass2 = 0;
};

struct CurrentCopyProgressInfo {
    std::uint8_t count = 0;
    std::map<std::int32_t, CopyProgressInfo> ProgressInfos;
};

struct RoomMemberInfo {
    std::uint64_t Id = 0;
    std::string name;
    std::uint8_t lv = 0;
    std::uint8_t color = 0;
    std::uint16_t headId = 0;
};

struct RoomInfo {
    std::uint32_t roomId = 0;
    std::uint64_t leaderId = 0;
    std::uint8_t st = 0;
    std::uint8_t ed = 0;
    std::uint8_t hasPWD = 0;
    std::uint8_t count = 0;
    std::list<RoomMemberInfo> RoomMembers;
};

// One page of the hall in which teams gather.
struct CopyHallRoomsInfo {
    std::uint32_t max = 0;    // rooms in the hall
    std::uint32_t index = 0;  // first place of the page
    std::uint8_t type = 0;
    std::uint8_t count = 0;  // rooms in the page
    std::map<std::int32_t, RoomInfo> CopyHallRooms;
};

struct HeroInfo {
    std::uint32_t Id = 0;
    std::uint8_t lv = 0;
    std::uint8_t color = 0;
};

struct CurrentRoomMemberInfo {
    std::uint64_t Id = 0;
    std::string name;
    std::uint8_t status = 0;
    std::uint8_t lv = 0;
    std::uint8_t color = 0;
    std::uint16_t headId = 0;
    std::uint16_t rankId = 0;
    std::uint8_t count = 0;
    std::list<HeroInfo> HeroInfos;
};

// The team room the player is in.
struct CopyCurrentRoomInfo {
    std::uint32_t roomId = 0;
    std::uint64_t leaderId = 0;
    std::uint8_t st = 0;
    std::uint8_t count = 0;
    std::map<std::int32_t, CurrentRoomMemberInfo> CurrentRoomMemberInfos;
};

struct CopyAutoFightDropInfo {
    std::uint16_t itemID = 0;
    std::uint8_t itemNum = 0;
};

// Report of automatic fights in a dungeon. Drops add up over successive reports.
struct CopyAutoFightInfo {
    std::uint8_t type = 0;
    std::uint8_t copyID = 0;
    std::uint8_t floorID = 0;
    std::uint8_t npcID = 0;
    std::uint8_t itemCount = 0;
    std::map<std::int32_t, std::int32_t> FightDrops;  // item to count
    std::uint8_t flag = 0;
    std::uint16_t gold = 0;
    std::uint16_t coupon = 0;
};

// Idle fights on the map.
struct HookInfo {
    std::uint32_t npcId = 0;
    std::uint8_t type = 0;
    std::uint16_t count = 0;
    std::uint32_t time = 0;
    std::uint8_t max = 0;
};

// A place to practise at.
struct JebelInfo {
    std::uint8_t type = 0;
    std::uint16_t speed = 0;
    std::uint16_t cost = 0;
    std::string owner;
    std::uint8_t totalSpace = 0;   // seats
    std::uint8_t occupySpace = 0;  // seats taken
    std::string protector;
    std::uint8_t protectorLevel = 0;
    std::uint8_t protectorCareer = 0;
    std::uint8_t protectorGender = 0;
    std::uint16_t enemyCount = 0;
    std::uint16_t winCount = 0;
};

struct PracticeInfos {
    std::uint8_t num = 0;
    std::map<std::int32_t, JebelInfo> JebelInfoList;
};

// The practice place the player occupies.
struct PracticeOccpuyInfo {
    std::uint8_t result = 0;
    std::uint32_t time = 0;
    std::uint8_t protectType = 0;
    std::uint8_t remainTimes = 0;
    std::uint8_t type = 0;
    std::string typeName;
    std::uint8_t fighterNum = 0;
    std::list<std::uint32_t> PracticingfighterList;
};

struct FormationFlagInfo {
    std::uint8_t flag = 0;
    std::uint8_t num = 0;
};

// A formation dungeon.
struct FormationInfo {
    std::uint8_t type = 0;
    std::uint8_t formationID = 0;
    std::uint8_t leftTime = 0;
    std::uint8_t leftTime_pay = 0;
    std::uint8_t leftTime_free = 0;
    std::uint8_t len = 0;
    std::list<FormationFlagInfo> FlagInfos;
    std::uint8_t result = 0;
    std::uint8_t flag = 0;
    std::uint8_t num = 0;
};

struct FormationAutoFightInfo {
    std::uint8_t type = 0;
    std::uint8_t fID = 0;
    std::uint8_t flagID = 0;
    std::uint8_t itemCount = 0;
    std::map<std::int32_t, std::int32_t> FightDrops;  // item to count
    std::uint8_t flag = 0;
    std::uint16_t gold = 0;
    std::uint16_t coupon = 0;
};
