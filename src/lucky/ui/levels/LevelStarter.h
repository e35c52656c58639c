// The base of the two dialogs from which a level begins.
#pragma once

#include "app/menus/MainButton.h"
#include "lucky/board/GameController.h"
#include "lucky/records/LuckyLevelDataHelper.h"
#include "lucky/records/LuckyUser.h"
#include "lucky/ui/BaseLuckyDialogController.h"

namespace Orvane::Game::Lumbrell::Lucky {

template <class T> class LevelStarter : public LuckyDialog<T> {
public:
    // Leaves for the menu.
    void OnExit() { MainButton::OnLogin(); }
    // Shows on the start button whether its request is open.
    void Frame() override { tx_start->text = request.expired() ? "开始" : "加载中…"; }

    Ref<Text> tx_start;

protected:
    // Fetches a level and starts it, also after a refusal. One request is open at a time, and its answer counts only
    // while the dialog is there.
    void Start(int lv) {
        if (!request.expired()) return;
        // A request that is given up never calls back; it only drops its callback, and this token with it.
        const auto token = std::make_shared<bool>();
        request = token;
        LuckyLevelDataHelper::Reset();
        LuckyUser::SetCurrentLvId(lv);
        LuckyLevelDataHelper::GetLuckyLevelByLvs(lv, [self = Ref(this), lv, token](const LuckyLevel &) {
            if (!self) return;
            GameController::Get()->StartGame(lv);
            self->OnClose();
        });
    }

private:
    std::weak_ptr<bool> request;
};

}  // namespace Orvane::Game::Lumbrell::Lucky
