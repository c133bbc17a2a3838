#pragma once

// Message 169. Answers come as EventType_LockEvilEvent, whose "type" is the request's.
namespace lockEvil {

enum Type { State, ViewLayer, Ranking, SpeedUp, SpiritPool, Fight, GiveUp, AutoSeal, Reward };
enum FightKind { Seal, Rob };

void requestState();
void requestLayer(int layer);
// The same with the layer in 32 bits, as jumps have always sent it.
void requestJump(int layer);
void requestRanking(int start, int count);
void requestSpeedUp();
void requestSpiritPool();
void requestFight(int layer, FightKind kind);
void requestGiveUp();
void requestAutoSeal(int layers);
void requestReward();

}  // namespace lockEvil
