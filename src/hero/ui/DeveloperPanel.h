// The battle's log and its debug buttons. It is there only with --developer.
#pragma once

#include <string>
#include <vector>

#include "engine/ui.h"
#include "foundation/ui/SceneSingleton.h"

namespace Orvane::Game::Lumbrell::Hero {

class DeveloperPanel : public SceneSingleton<DeveloperPanel> {
public:
    // Switches the log on, or the panel off.
    void FirstFrame() override;
    // Switches the log off.
    void Destroyed() override;
    // Puts a numbered line at the head of the log.
    static void Info(const std::string &msg);
    // Empties the log.
    void OnClean();
    // Shows or hides the boss's place and health.
    void OnBoss();
    // Tells how many pieces the player owns.
    void OnCheckEquipments();
    // Puts the player's id on the clipboard.
    void OnCopyID();

    Ref<Text> tx_info, tx_equipmentInfo, tx_bossinfo;

    FIELDS(tx_info, tx_equipmentInfo, tx_bossinfo)
    METHODS(OnClean, OnBoss, OnCheckEquipments, OnCopyID)

private:
    std::vector<std::string> infos;
    int infoCount = 0;
    bool isshow = false;
};

}  // namespace Orvane::Game::Lumbrell::Hero
