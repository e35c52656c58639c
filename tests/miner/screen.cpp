// The screens of the mine in their real scene: pools, praise, the bar and the bag, dialogs and sounds.
#include <gtest/gtest.h>

#include "app/ads/AdHelper.h"
#include "data/DBController.h"
#include "data/purse/UnclaimedReward.h"
#include "empire/Db.h"
#include "engine/draw.h"
#include "engine/game.h"
#include "engine/internal/world.h"
#include "engine/log.h"
#include "engine/time.h"
#include "foundation/util/CourtStatus.h"
#include "miner/core/DestoryManager.h"
#include "miner/core/GameController.h"
#include "miner/core/MapsController.h"
#include "miner/core/MinerLevel.h"
#include "miner/player/ItemsController.h"
#include "miner/player/MinerBag.h"
#include "miner/player/MinerUser.h"
#include "miner/player/Player.h"
#include "miner/player/PropsManager.h"
#include "miner/scenery/ParticlesLight.h"
#include "miner/ui/AudioManager.h"
#include "miner/ui/BagContentController.h"
#include "miner/ui/BagController.h"
#include "miner/ui/BottomBarController.h"
#include "miner/ui/HelperController.h"
#include "miner/ui/LoadResource.h"
#include "miner/ui/MinerGameOverController.h"
#include "miner/ui/PauseController.h"
#include "miner/ui/UIAction.h"
#include "miner/ui/UIController.h"
#include "miner/ui/UIPlayerHealth.h"
#include "miner/widgets/Show.h"
#include "miner/widgets/UILoading.h"
#include "miner/widgets/UISegmented.h"
#include "miner/widgets/UIUtil.h"
#include "support/SceneTest.h"

using namespace Orvane::Game::Lumbrell;
using namespace Orvane::Game::Lumbrell::Miner;
using enum BlockType;

namespace {

// Plays the mine's main scene through its singletons and checks what the player would see, own or
// hear. Each test enters the scene anew, changes the bag, the level or a switch by calling the
// controllers directly, lets game time pass with RunSeconds or single frames, and then reads
// widgets, the database or the sound log. Time moves only in those steps, so a check made before
// one sees the state in the middle of a slide or a praise. Values that are drawn at random, such
// as the multiple of a reward, are checked by their range and by agreement with each other.
class MinerScreen : public SceneTest {
protected:
    void SetUp() override {
        // The seed is set before the scene is entered, so what the scene draws while it is being
        // built is covered by it too.
        Random::Seed(3);
        Enter("MinerMain");
    }
    // The entry is dereferenced at once, so ask only for kinds that have a button.
    static Ref<UIPropsItem> Button(BlockType kind) {
        return PropsManager::Instance()->dicPropsItems[kind]->Get<UIPropsItem>();
    }
    // Read from the database and not from a controller, so a payment counts here only once it is
    // written. The cast drops any fraction.
    static int Gold() { return int(DBController::DB().Int("SELECT num FROM EmpResource WHERE prop_type = 5")); }
};

// Looks at the roots only: an object of this name that hangs under a parent is not counted.
int CountNamed(std::string_view name) {
    int count = 0;
    for (const Ref<Object> &root : Roots()) count += root->name == name;
    return count;
}

TEST_F(MinerScreen, BlocksAndEffectsAreUsedAgain) {
    const Ref<LoadResource> resources = LoadResource::Instance();
    const Ref<Object> blue = resources->getBlockBlue();
    DestoryManager::Instance()->destroyObj(blue);
    EXPECT_FALSE(blue->IsActive());
    // This must come while the returned block still waits in the pool. Asked later, getBlock could
    // not show that it passes a waiting block over, which getBlockBlue then takes.
    EXPECT_NE(resources->getBlock(block_Blue), blue) << "this one is always new";
    EXPECT_EQ(resources->getBlockBlue(), blue);
    EXPECT_TRUE(blue->IsActive());

    const Ref<Object> stone = resources->getBlock(block_Bronze);
    // The hit marks the block before it goes back, so the 5 below speaks of a reset and not of a
    // block that was never touched. It was made by getBlock, yet the pool of getBlockBronze takes
    // it.
    stone->Get<Block>()->hit();
    DestoryManager::Instance()->destroyObj(stone);
    EXPECT_EQ(resources->getBlockBronze(), stone);
    EXPECT_EQ(stone->Get<Block>()->Health, 5) << "as new";

    // The last field is how many effects of a kind may exist at once. A kind with 0 must add no
    // object to the scene at all.
    const struct {
        BlockType kind;
        std::string_view effect;
        int most;
    } cases[] = {{block_Blue, "32_blue(Clone)", 10}, {block_Bronze, "32_purple(Clone)", 20}, {diamond_Purple, "", 0}};
    for (const auto &[kind, effect, most] : cases) {
        const Ref<Block> block = resources->getBlock(kind)->Get<Block>();
        // Counted after the block is made, so that the block itself is not part of the difference.
        const int before = int(Roots().size());
        // Five calls more than the limit. With a limit of 10, the calls for x = 0 to 9 make ten
        // effects, the call for x = 10 moves the first of them there, and x = 11 to 14 move the
        // next four. The first one found therefore stands at 10, which is the limit itself.
        for (int i = 0; i < most + 5; ++i) {
            block->SetPosition({float(i), 0});
            resources->loadEffect(block);
        }
        EXPECT_EQ(int(Roots().size()) - before, most) << effect;
        if (most) {
            EXPECT_EQ(CountNamed(effect), most);
            EXPECT_EQ(Find(effect)->Position().x, float(most)) << "the oldest is played again elsewhere";
        }
    }
}

TEST_F(MinerScreen, TheGuideIsForBeginners) {
    // Tells whether the guide is still there after the miner has reached the row. The reference
    // turns false when its object is destroyed, so nothing has to be searched for. The first wait
    // gives the guide its start before the row changes.
    const auto guide = [](int dives, int row) {
        MinerUser::Data().play = dives;
        const Ref<Object> made = Instantiate("MinerGuide");
        RunSeconds(0.1);
        Player::Instance()->Y = row;
        RunSeconds(0.1);
        return bool(made);
    };
    // Nothing moves the miner to another row meanwhile.
    Player::Instance()->isMoveing = true;
    EXPECT_TRUE(guide(1, 5));
    EXPECT_TRUE(guide(1, 13)) << "the lesson has not ended yet";
    // The same row 5 kept the guide alive above, so here it is the number of dives that ends it.
    EXPECT_FALSE(guide(2, 5)) << "he has been down before, however he left";
}

TEST_F(MinerScreen, LargeBreaksArePraised) {
    const Ref<UIAction> praise = UIAction::Instance();
    const struct {
        int blocks;
        std::string_view sign;
    } cases[] = {{3, ""}, {4, "good"}, {6, "great"}, {9, "excellent"}, {11, "impressive"}, {30, "awsome"}};
    for (const auto &[blocks, sign] : cases) {
        // The sign of the case before would otherwise still be there, and a case that praises
        // nothing could not be told from one that does.
        praise->sprite->picture.clear();
        praise->onAttack(blocks);
        EXPECT_EQ(praise->sprite->picture, sign) << blocks;
        // One at a time.
        RunSeconds(0.5);
        praise->onAttack(5);
        // Three blocks give no praise, so there the five blocks are the first to be praised and
        // rightly set a sign of their own. That case is left out.
        if (blocks > 3) { EXPECT_EQ(praise->sprite->picture, sign) << blocks; }
        // In the first case the praise for five blocks begins only after the half second. These
        // 1.6 seconds must be enough for it to end, or the case of four blocks would be ignored.
        RunSeconds(1.6);
    }
    // Small falls add up to a praise.
    praise->sprite->picture.clear();
    // The setter praises the rise and not the total: four more than before give the same sign as
    // an attack on four blocks.
    praise->SetFallingNumber(praise->FallingNumber() + 4);
    EXPECT_EQ(praise->sprite->picture, "good");
    RunSeconds(2);
    praise->sprite->picture.clear();
    // The two seconds above have ended the last praise, so it is the status alone that keeps these
    // eight blocks without a sign.
    GameController::SetStatus(Miner::GameStatus::GameOver);
    praise->onAttack(8);
    EXPECT_EQ(praise->sprite->picture, "");
}

TEST_F(MinerScreen, TheBarShowsFiveAndUsedOnesGoToItsEnd) {
    // Six kinds for five places. The order in which they are taken becomes their Index, so the
    // last one gets 5 and stays hidden.
    const BlockType kinds[] = {diamond_Blue, diamond_Green, diamond_Purple, diamond_Red, diamond_Yellow, diamond_Gray};
    for (const BlockType kind : kinds) PropsManager::Instance()->Take(kind, 1, true, false);
    const Ref<BottomBarController> bar = BottomBarController::Instance();
    for (int i = 0; i < 6; ++i) {
        EXPECT_EQ(Button(kinds[i])->Index, i);
        EXPECT_EQ(Button(kinds[i])->object->IsActive(), i < 5) << i;
    }
    // There was only one, so its use empties the button. It goes from place 0 to place 5, and
    // those behind it move up, as green does from 1 to 0.
    Button(diamond_Blue)->use();
    EXPECT_EQ(Button(diamond_Blue)->Index, 5);
    EXPECT_EQ(Button(diamond_Blue)->prompt->colour.a, 0) << "no badge without a number";
    EXPECT_FALSE(Button(diamond_Blue)->object->IsActive());
    EXPECT_EQ(Button(diamond_Green)->Index, 0);
    // It slides there, 600 pixels a second.
    const float way = bar->itemSize / 600;
    // Half way through, the button must still be well to the right of its new place, which tells a
    // slide from a jump. The tenth of a second added below lets the last frame arrive.
    RunSeconds(way * 0.5f);
    EXPECT_GT(Button(diamond_Green)->object->LocalPosition().x, bar->GetLocationAppear(0).x + 10);
    RunSeconds(way * 0.5f + 0.1f);
    EXPECT_NEAR(Button(diamond_Green)->object->LocalPosition().x, bar->GetLocationAppear(0).x, 0.5f);

    // One red crystal was taken at the start, and of the 25 only ten are accepted: 1 + 10 = 11.
    Button(diamond_Red)->take(25);
    EXPECT_EQ(Button(diamond_Red)->Number(), 11) << "at most ten at once";
    EXPECT_FALSE(bar->Add(crystal_Energy_Yellow)) << "no button is made for it";
}

TEST_F(MinerScreen, TheBagTellsWhenItIsNearlyFull) {
    const Ref<BagController> bag = BagController::Instance();
    PropsManager::Instance()->Take(diamond_Blue, 8, true, false);
    bag->DisplayNumber();
    EXPECT_EQ(bag->numberText->text, "8");
    EXPECT_EQ(bag->bagPromptNumber->picture, "Textrues/props_item_number_background2");
    // The ninth crystal changes the background, so the border lies between 8 and 9.
    PropsManager::Instance()->Take(diamond_Blue, 1, true, false);
    bag->DisplayNumber();
    EXPECT_EQ(bag->bagPromptNumber->picture, "Textrues/props_item_number_background1");
}

TEST_F(MinerScreen, TheOpenBagExplainsCrystalsAndUsesThemOnce) {
    // Opened while empty for its message, and closed again so that the next Show lays out the
    // crystals taken in between.
    BagController::Instance()->Show();
    EXPECT_EQ(BagContentController::Get()->tx_messages->text, "目前背包是空的。");
    BagContentController::Get()->OnClose();

    // The energy crystal is taken last and so is the sixth: hidden on the bar, but visible while
    // the bag is open, and hidden again after it closes.
    for (const BlockType kind :
         {diamond_Blue, diamond_Green, diamond_Purple, diamond_Red, diamond_Yellow, crystal_Energy_Blue})
        PropsManager::Instance()->Take(kind, 2, false, false);
    // The single stone goes in before the four books. With the book found first below, the order
    // must come from the numbers and not from the arrival.
    MinerBag::Add(Item_Stone, 1, true, 1);
    MinerBag::Add(Item_Book, 4, true, 1);
    BagController::Instance()->Show();
    const Ref<BagContentController> content = BagContentController::Get();
    EXPECT_EQ(content->tx_messages->text, "普通背包");
    EXPECT_EQ(content->tf_container->ChildCount(), 6);
    EXPECT_TRUE(Button(crystal_Energy_Blue)->object->IsActive());
    ASSERT_EQ(content->tf_contentCollected->ChildCount(), 2);
    EXPECT_EQ(content->tf_contentCollected->Child(0)->Get<CollectedItemView>()->blockType, Item_Book) << "most first";

    Button(diamond_Yellow)->OnClick();
    EXPECT_EQ(content->tx_tipTitle->text, "震荡水晶");
    EXPECT_EQ(content->tx_tipInfo->text, "击碎可见黄色方块");
    // Lowered so that the crystal's 20 points can be seen. At full health a use might leave no
    // trace.
    Player::Instance()->health = 50;
    // A click on a button only selects and explains. The click on the tip is what uses the
    // crystal: health goes from 50 to 70, the number from 2 to 1, and the bag closes.
    Button(crystal_Energy_Blue)->OnClick();
    EXPECT_EQ(content->tx_tipTitle->text, "能量水晶");
    EXPECT_EQ(Player::Instance()->health, 50);
    content->OnTipClick();
    EXPECT_EQ(Player::Instance()->health, 70);
    EXPECT_EQ(Button(crystal_Energy_Blue)->Number(), 1);
    EXPECT_FALSE(content->object->IsActive());
    // Asks for the tip's own switch. The bag around it is closed by now, so IsActive would be
    // false even if the tip had been left on and came back with the next opening.
    EXPECT_FALSE(content->tipObj->IsActiveSelf());
    EXPECT_TRUE(Button(diamond_Blue)->object->IsUnder(BottomBarController::Instance()->content->object));
    EXPECT_FALSE(Button(crystal_Energy_Blue)->object->IsActive()) << "the sixth waits hidden again";

    // The scene may end with the bag open; props work in the next one.
    BagController::Instance()->Show();
    World::Get().Enter("MinerMain");
    // Both are static and outlive the scene, so they have to be reset when the next one begins.
    // Left as they were, a click there would still be taken for one in the bag.
    EXPECT_FALSE(BagContentController::IsBag);
    EXPECT_TRUE(BagController::ListPropsItems.empty());
}

TEST_F(MinerScreen, WhatFallsOnTheMinerJoinsTheOpenBag) {
    const auto find = [](BlockType kind) { return LoadResource::Instance()->getBlock(kind)->Get<Block>(); };
    const Ref<BagController> bag = BagController::Instance();
    // The content can be had before the bag is shown, and the same object is filled while it is
    // open.
    const Ref<BagContentController> content = BagContentController::Get();
    bag->Show();
    // Collected things and crystals have containers of their own. An egg adds a view to the
    // collected ones and leaves the message alone, while the first crystal changes it.
    bag->GetItem(ItemsController::Get()->GetBlockItem(Item_Egg, false)->Get<Block>());
    EXPECT_EQ(content->tf_contentCollected->ChildCount(), 1);
    EXPECT_EQ(content->tx_messages->text, "目前背包是空的。") << "this is said of the crystals";
    bag->Get(find(diamond_Blue));
    EXPECT_EQ(content->tx_messages->text, "普通背包");
    bag->Get(find(diamond_Green));
    EXPECT_EQ(content->tf_container->ChildCount(), 2);

    // Closing gives the buttons back to the bar instead of destroying them, so the container must
    // end empty.
    content->OnClose();
    EXPECT_EQ(content->tf_container->ChildCount(), 0);
    EXPECT_TRUE(Button(diamond_Green)->object->IsUnder(BottomBarController::Instance()->content->object));
}

TEST_F(MinerScreen, ButtonsComeBackFromTheBagInTheirOwnSize) {
    PropsManager::Instance()->Take(diamond_Blue, 1, true, false);
    const Ref<Rect> button = Button(diamond_Blue)->GetRect();
    // Measured on the canvas, so a scale picked up from the bag's container would show even if the
    // button's local values looked right.
    const Area before = button->CanvasArea();
    BagController::Instance()->Show();
    RunSeconds(0.5);
    BagContentController::Get()->OnClose();
    RunSeconds(0.5);
    EXPECT_NEAR(button->CanvasArea().Width(), before.Width(), 0.01);
    EXPECT_NEAR(button->CanvasArea().top, before.top, 0.01);
}

TEST_F(MinerScreen, ThePauseDialogStopsTheMineAndSwitchesSound) {
    RunSeconds(0.1);
    UIController::Instance()->OnPause();
    const Ref<PauseController> pause = PauseController::Get();
    EXPECT_EQ(GameController::Status(), Miner::GameStatus::Pause);
    // The dialog's two switches are independent: turning the music off shows its own sign and
    // leaves that of the sounds hidden. A second click takes it back.
    pause->onClickMusic();
    EXPECT_EQ(MinerUser::Data().music, 0);
    EXPECT_TRUE(pause->musicClose->IsActive());
    EXPECT_FALSE(pause->soundClose->IsActive());
    pause->onClickMusic();
    EXPECT_FALSE(pause->musicClose->IsActive());
    pause->onClickContinuePlay();
    EXPECT_FALSE(pause->object->IsActive());
    EXPECT_EQ(GameController::Status(), Miner::GameStatus::Playing);
    // There are two types called GameStatus, hence the full names. The pause has to be lifted for
    // the mine and for the court, or one of them would stay stopped.
    EXPECT_EQ(CourtStatus::Get(), Orvane::Game::Lumbrell::GameStatus::Playing);
    EXPECT_FALSE(BaseDialogController::IsDialogShowed());

    UIController::Instance()->OnHelp();
    const Ref<HelperController> help = HelperController::Get();
    // The pause dialog is only switched off when it closes, but the help is destroyed, so the
    // reference itself turns false.
    help->OnClose();
    EXPECT_FALSE(help) << "each help is a new one";
}

TEST_F(MinerScreen, ThePassRewardIsPaidOnce) {
    // The gold must be set before PassLevel, which records it for the level. Keep(1) then finds
    // these 120 as the reward of level 1.
    UIController::gold = 120;
    MinerLevel::PassLevel(1);
    const int before = Gold();
    const Ref<MinerGameOverController> result = MinerGameOverController::Get();
    result->ShowSuccess(PassReward::Keep(1));
    EXPECT_EQ(result->tx_goldValue->text, "过关奖励：120");
    result->OnGetClose();
    // A second tap on the button must add nothing: 120 and not 240, in the purse and in the ledger
    // below.
    result->OnGetClose();
    EXPECT_EQ(Gold() - before, 120);
    EXPECT_EQ(Orvane::Game::Lumbrell::Db().Int("SELECT sum(gold) FROM HallFinance WHERE type = 10"), 120);
    EXPECT_FALSE(result->object->IsActive());

    result->ShowSuccess(PassReward::Keep(1));
    result->OnGetAdClose();
    // Takes off the 120 paid above. If the multiple drawn is 3, the purse has grown by 480, won is
    // 360 and times is 3. The remainder is checked too, since the division would hide a payment
    // that is no whole multiple.
    const int won = Gold() - before - 120, times = won / 120;
    EXPECT_EQ(won % 120, 0);
    EXPECT_GE(times, 2);
    EXPECT_LE(times, 9);
    // The texts reach their final values only after a while, though the gold is in the purse at
    // once.
    RunSeconds(2.2);
    EXPECT_EQ(result->tx_mainTip->text, "膨胀了" + std::to_string(times) + "倍 ");
    // Only the last three digits are looked for, so a separator after the thousands does not
    // matter: for 1080 this is 80.
    EXPECT_NE(result->tx_takeGoldValue->text.find(std::to_string(won % 1000)), std::string::npos);
    EXPECT_FALSE(result->contentSuccessObj->IsActive());
    result->OnCloseAdReward();

    // Should the miner die while it is on show, he still gets his due.
    const int rich = Gold();
    result->ShowSuccess(PassReward::Keep(1));
    // Show is the screen of a lost game. It replaces the success screen, and the reward that is
    // still open is paid once, without a multiple.
    result->Show();
    EXPECT_EQ(Gold() - rich, 120);

    // A level without a record pays nothing.
    result->ShowSuccess(PassReward::Keep(7));
    EXPECT_EQ(result->tx_goldValue->text, "过关奖励：0");
}

TEST_F(MinerScreen, AVideoPaysWhateverHappensWhileItRuns) {
    UIController::gold = 100;
    MinerLevel::PassLevel(1);
    for (const bool dies : {true, false}) {
        const int before = Gold();
        const Ref<MinerGameOverController> result = MinerGameOverController::Get();
        result->ShowSuccess(PassReward::Keep(1));
        result->OnAd();
        // In one round the miner dies during the video, in the other the whole dialog is
        // destroyed, so the payment cannot depend on the dialog being there.
        if (dies) result->Show();
        else Destroy(result->object);
        RunSeconds(8);
        // The reward is 100 and the multiple lies between 2 and 9. What the death screen pays by
        // itself is part of the sum and must not come on top of it.
        EXPECT_GE(Gold() - before, 200) << dies;
        EXPECT_LE(Gold() - before, 900) << dies;
        // The order matters: in the second round the dialog is gone, and the first half keeps its
        // fields from being touched.
        EXPECT_TRUE(!dies || result->contentFailedObj->IsActive());
    }
}

TEST_F(MinerScreen, TheStartScreenAndAVideoTogetherPayNoMoreThanTheMultiple) {
    UIController::gold = 100;
    MinerLevel::PassLevel(1);
    const int before = Gold();
    PassReward reward = PassReward::Keep(1);
    UnclaimedReward::PayAll();
    EXPECT_EQ(Gold() - before, 100);
    // The multiple arrives after the plain reward has been paid, so the second PayAll may add only
    // the rest. With a multiple of 3 that is 200, for 300 in all and not 400.
    reward.Multiply();
    UnclaimedReward::PayAll();
    EXPECT_EQ(Gold() - before, 100 * reward.Times());
}

TEST_F(MinerScreen, DeathEmptiesTheBag) {
    MinerBag::Add(Item_Stone, 3, true, 1);
    MinerBag::Add(diamond_Blue, 2, false, 1);
    MinerUser::AddGold(7);
    MapsController::SetCurrentLvId(4);
    const Ref<MinerGameOverController> result = MinerGameOverController::Get();
    result->Show();
    // Three stones and two crystals give a count of 1 and a single view: things are counted by
    // kind, and crystals are not among them.
    EXPECT_EQ(result->tx_gameOver->text, "<color=#ff0000>第4关</color>\n已收集宝贝为1个，下面有更多宝藏！！!");
    EXPECT_EQ(result->contentCollected->ChildCount(), 1);
    EXPECT_TRUE(MinerBag::getBackpack().empty());
    EXPECT_EQ(MinerUser::Gold(), 0);
    // The gold of the dive is lost with the bag, but the level reached stays in the database as
    // the best one.
    EXPECT_EQ(DBController::DB().Int("SELECT best_lv FROM MinerUser"), 4);
}

TEST_F(MinerScreen, SoundsFollowTheSwitches) {
    const Ref<AudioManager> sounds = AudioManager::Instance();
    using Type = AudioManager::AudioType;
    using Sword = AudioManager::SwordToward;
    // If all three clips could be drawn evenly, forty draws would miss the third less than once in
    // a million runs.
    for (int i = 0; i < 40; ++i) {
        sounds->PlayAudio(Type::Block);
        EXPECT_NE(Sound::LastPlayed(), "audioClipBlock3") << "the last of several is never drawn";
    }
    sounds->PlayAudioSword(Sword::down);
    EXPECT_EQ(Sound::LastPlayed(), "audioClipSword2");
    // Downward strokes use the second clip. With a list of one there is none, and the call must
    // play nothing instead of reading past the end.
    sounds->audioClipSword = {"audioClipSword1"};
    const int before = Sound::PlayedCount();
    sounds->PlayAudioSword(Sword::down);
    sounds->PlayAudio(Type::Smash);
    EXPECT_EQ(Sound::PlayedCount(), before);

    // This switch silences the effects only; the background music plays on until the end of the
    // game stops it.
    sounds->setSound(0);
    sounds->PlayAudio(Type::Diamond);
    sounds->PlayAudioaudioGoldCoin();
    EXPECT_TRUE(sounds->AudioSourceBackground->IsPlaying());
    sounds->PlayAudioGameOver();
    EXPECT_EQ(Sound::PlayedCount(), before);
    EXPECT_FALSE(sounds->AudioSourceBackground->IsPlaying());
    // Volumes are held between 0 and 1, so 3 becomes 1. A volume above zero starts the music
    // again, and one below zero stops it.
    sounds->setBackgroundMusic(3);
    EXPECT_EQ(sounds->backgroundMusicVolume, 1);
    EXPECT_TRUE(sounds->AudioSourceBackground->IsPlaying());
    sounds->setBackgroundMusic(-1);
    EXPECT_FALSE(sounds->AudioSourceBackground->IsPlaying());
    sounds->setSound(1);
    sounds->PlayAudio(Type::Diamond);
    EXPECT_EQ(Sound::LastPlayed(), "audioClipDiamond");
}

TEST_F(MinerScreen, SmallWidgets) {
    const Ref<Show> message = Show::Instance();
    message->show("一");
    RunSeconds(1);
    message->show("二");
    EXPECT_EQ(message->messagesText->text, "二");
    // Now 2.05 seconds have passed since the first call but only 1.05 since the second, which did
    // not start the time anew.
    RunSeconds(1.05);
    EXPECT_FALSE(message->object->IsActive()) << "the first call's time is over";

    const Ref<UILoading> loading = UILoading::Instance();
    loading->show();
    const float angle = loading->loadingImage->object->LocalAngle();
    // Exactly one frame, in which the picture turns by six degrees.
    World::Get().Frame();
    EXPECT_NEAR(loading->loadingImage->object->LocalAngle() - angle, -6, 0.01);
    RunSeconds(5.1);
    EXPECT_FALSE(loading->object->IsActive());

    const Ref<Object> panel = NewObject("panel", Find("Canvas"));
    panel->Add<Image>();
    // The leading colons are needed, since inside the tests Button means the helper of the
    // fixture.
    const Ref<::Button> button = NewObject("button", panel)->Add<::Button>();
    const Ref<Text> label = NewObject("label", button->object)->Add<Text>();
    UIUtil::Instance()->ButtonDisable(panel);
    EXPECT_FALSE(button->interactable);
    EXPECT_EQ(button->colour, Palette::White.WithAlpha(0.5f));
    EXPECT_EQ(label->colour, Palette::White.WithAlpha(0.2f));
    UIUtil::Instance()->ButtonRestore(panel);
    EXPECT_TRUE(button->interactable);
    EXPECT_EQ(label->colour, Palette::White);

    const Ref<UISegmented> tabs = panel->Add<UISegmented>();
    // Only one picture and one text are set. The click has to cope with the fields that stay
    // empty.
    tabs->segmented0 = panel->Get<Image>();
    tabs->textSegmented1 = label;
    tabs->onClickSegmented(1);
    EXPECT_EQ(tabs->segmented0->picture, "Textrues/shop_ditutou2");
    EXPECT_EQ(label->colour, Colour::Hex(0xF07B37));
    // Painted by hand, so that a second click on the same tab would betray itself by painting it
    // over.
    label->colour = Palette::Ink;
    tabs->onClickSegmented(1);
    EXPECT_EQ(label->colour, Palette::Ink) << "it is selected already";

    UIPlayerHealth::Instance()->display(-3);
    EXPECT_EQ(UIPlayerHealth::Instance()->healthText->text, "0");
    EXPECT_NEAR(Camera::Main()->size, 4.6f, 1e-5f);
}

TEST_F(MinerScreen, TheOrbOfLightShinesFromItsFirstFrameUntilItIsStopped) {
    const Ref<Object> orb = NewObject("orb"), trail = NewObject("trail");
    const Ref<::Particles> sparks = orb->Add<::Particles>();
    sparks->Stop();
    // Trail and sparks are both put out beforehand, so whatever shines after one frame was lit by
    // the light itself. Its fields are filled after Add, so it cannot have used them before that
    // frame.
    trail->SetActive(false);
    const Ref<ParticlesLight> light = NewObject("light")->Add<ParticlesLight>();
    light->particleArcaneOrb = orb;
    light->particleArcaneTrail = trail;
    RunFrames(1);
    EXPECT_TRUE(trail->IsActive());
    EXPECT_TRUE(sparks->IsPlaying());
    light->stop();
    EXPECT_FALSE(orb->IsActive() || trail->IsActive());
}

}  // namespace
