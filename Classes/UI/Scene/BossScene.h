#pragma once
#include "UI/Scene/AvatarMapScene.h"
#include "UI/boss/AttackBossDlg.h"

// The map of the world boss. Who flies through the boss, or through the souls that come before it, attacks.
class BossScene : public AvatarMapScene, public AttackBossDlgDelegate {
public:
    BossScene();
    void init() override;
    void onEventFired(EventType type, IPair* payload) override;

    void onSwordPlayerFlyEnded(int) override {}
    void onAttackBossDlgEnded() override { attacking_ = false; }
    void onQuitPanelClick() override;

protected:
    const std::map<std::uint64_t, SwordPlayerInfo>& getPlayers() const override;
    void report(int x, int y) override;
    bool takesTaps() const override;
    void processMap(float dt) override;

private:
    void refreshBoss();
    void addBoss();
    void processAttack();
    void onPlayerMove(std::uint64_t id, bool isPutBack);

    std::map<int, RefPtr<Node>> souls_;
    RefPtr<Node> boss_;
    bool attacking_ = false, finished_ = false;
};
