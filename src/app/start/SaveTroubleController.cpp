/*
 * Finds the words for the reported trouble in a table and puts them on the scene's texts when it
 * is created. Whether the saves are stopped then decides the path's caption, the button's label
 * and what the button does, so these three must stay in step.
 */
#include "app/start/SaveTroubleController.h"

#include <algorithm>

#include "engine/game.h"
#include "engine/saves.h"

namespace Orvane::Game::Lumbrell {

COMPONENT(SaveTroubleController);

namespace {

using enum Saves::Trouble;

struct Telling {
    Saves::Trouble trouble;
    const char *title, *message;
};

constexpr Telling tellings[] = {
    {SetAside, "存档已损坏", "原来的存档无法读取，\n游戏只能从头开始。\n损坏的文件已为您保留。"},
    {LatestLost, "部分进度丢失", "存档中最近的记录已损坏，\n游戏将从较早的进度继续。\n损坏的文件已为您保留。"},
    {AlreadyRunning, "游戏已在运行", "请回到已经打开的游戏窗口。\n为免存档互相覆盖，\n本窗口即将关闭。"},
    {NotWritable, "无法保存进度", "存档文件夹无法写入。\n请检查它的权限后重新打开游戏，\n已保存的进度不受影响。"},
    {DiskFull, "磁盘空间不足", "磁盘已满，进度无法保存。\n请腾出空间后重新打开游戏，\n已保存的进度不受影响。"},
    {SaveIsNewer, "请更新游戏", "这份存档来自更新的版本。\n请用新版本的游戏打开，\n存档未作任何改动。"},
    {CannotUpgrade, "存档升级失败", "存档未能升级到当前版本。\n请重新安装或更新游戏后再试，\n已保存的进度不受影响。"},
};

// How long a second start says that the game is running.
constexpr float SecondStartSeconds = 6;

}  // namespace

void SaveTroubleController::Created() {
    const Saves::Report &report = Saves::Reported();
    const auto telling = std::ranges::find(tellings, report.trouble, &Telling::trouble);
    // A trouble without a row leaves the scene's own texts as they are and sets no timer.
    if (telling == std::end(tellings)) return;
    tx_title->text = telling->title;
    tx_message->text = telling->message;
    tx_path->text = (Saves::Stopped() ? "存档位置\n" : "保留的文件\n") + report.path;
    tx_confirm->text = Saves::Stopped() ? "退出游戏" : "继续游戏";
    // A second start closes by itself after 6 seconds, even if nobody presses the button.
    if (report.trouble == AlreadyRunning) After(SecondStartSeconds, QuitGame);
}

void SaveTroubleController::OnConfirm() {
    if (Saves::Stopped()) QuitGame();
    else Saves::GoOn();
}

}  // namespace Orvane::Game::Lumbrell
