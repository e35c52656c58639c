/*
 * Checks the shared stores of pictures, pooled objects, damage numbers and effects by what they
 * leave in the object tree. The tests start from a freshly entered BaseScene, call mostly static
 * functions of the controllers, let time run by seconds or by frames, and then walk the tree from
 * its roots. Because the pools hand the same objects out again, many checks compare references and
 * not just counts. Several tests also destroy a controller or enter the scene anew, since static
 * lists outlive both and must not return dead objects.
 */
#include <gtest/gtest.h>

#include "engine/game.h"
#include "engine/internal/world.h"
#include "engine/log.h"
#include "engine/resources.h"
#include "engine/storage.h"
#include "engine/time.h"
#include "engine/tween.h"
#include "foundation/ModeHooks.h"
#include "foundation/assets/BlockFormationFrame.h"
#include "foundation/assets/CollectAnimController.h"
#include "foundation/assets/DamageFlashController.h"
#include "foundation/assets/EffectsController.h"
#include "foundation/assets/IconResController.h"
#include "foundation/assets/ParticleHelper.h"
#include "foundation/assets/PopsController.h"
#include "foundation/assets/ResourcesController.h"
#include "foundation/util/AppConstant.h"
#include "support/SceneTest.h"

using namespace Orvane::Game::Lumbrell;

namespace {

// Every object of the tree of which the test wants to know.
std::vector<Ref<Object>> All(const std::function<bool(const Object &)> &wanted) {
    std::vector<Ref<Object>> found;
    // The visitor is a named std::function so that it can call itself. A parent comes before its
    // children and these in their order, inactive objects included; tests that index the result
    // rely on that.
    const std::function<void(Object &)> visit = [&](Object &object) {
        if (wanted(object)) found.push_back(&object);
        for (Object *child : object.Children()) visit(*child);
    };
    for (const Ref<Object> &root : Roots()) visit(*root);
    return found;
}

// The whole name has to match, so objects made from a template are asked for with their "(Clone)"
// ending.
std::vector<Ref<Object>> Shown(std::string_view name) {
    return All([&](const Object &object) { return object.IsActive() && object.name == name; });
}

class Assets : public SceneTest {
protected:
    void SetUp() override {
        World::Get().Enter("BaseScene");
        // A fixed seed makes random choices, such as that of GetHammer(-1), the same in every run.
        Random::Seed(7);
    }
};

// What a number looks like, digit after digit, from left to right.
std::string Read(const Ref<DamageText> &text) {
    std::vector<std::pair<float, char>> digits;
    // Unused slots are switched off but keep their old picture, so they must be skipped. The last
    // letter of a picture's name is what it shows: "sp_monsterNum3" reads 3. Sorting by x makes
    // the result independent of the order of the slots.
    for (const Ref<Sprite> &slot : text->sr_numbers)
        if (slot->object->IsActiveSelf()) digits.push_back({slot->object->LocalPosition().x, slot->picture.back()});
    std::sort(digits.begin(), digits.end());
    std::string result;
    for (const auto &[x, digit] : digits) result += digit;
    return result;
}

}  // namespace

TEST_F(Assets, EveryNamedTemplateAndPictureExists) {
    // Goes through the component's described fields, so a text field added later is covered
    // without a change here. A text may be empty, or else has to name a template or a picture.
    const auto check = [](Component &component) {
        for (const Field &field : component.Fields()) {
            if (field.type->kind != FieldType::Kind::Text) continue;
            const std::string value = field.type->write(field.at);
            EXPECT_TRUE(value.empty() || Resources::TemplateExists(value) || Pictures::Exists(value))
                << field.name << " " << value;
        }
    };
    check(*ResourcesController::Get());
    check(*DamageTextController::Get());
    check(*DeathEffectController::Get());
    check(*NewObject("effects")->Add<EffectsController>());
    // The hammers are a list of names, which the check of single text fields does not open.
    for (const std::string &hammer : ResourcesController::Get()->hammers)
        EXPECT_TRUE(Pictures::Exists(hammer)) << hammer;

    // Some kinds have no icon and give an empty name, which is allowed here, while the goods below
    // must each have a picture.
    for (const EnumMember &member : EnumMembers<BlockPropType>()) {
        const std::string icon = IconResController::GetIcon(BlockPropType(member.value));
        EXPECT_TRUE(icon.empty() || Pictures::Exists(icon)) << member.name << " " << icon;
    }
    for (const EnumMember &member : EnumMembers<GoodType>())
        EXPECT_TRUE(Pictures::Exists(IconResController::Goods(GoodType(member.value)))) << member.name;
    // The digits start at -2 because two negative values also have pictures of their own in each
    // of these sets.
    for (const HurtType type : {HurtType::HeroHp, HurtType::HeroDamage, HurtType::MonsterDamageNormal,
                                HurtType::MonsterDamageCrit, HurtType::MonsterDamageCritMax10})
        for (int digit = -2; digit <= 9; ++digit)
            EXPECT_TRUE(Pictures::Exists(DamageTextController::GetNum(type, digit)));
    // A type without digits and a digit above 9 both give an empty name instead of a wrong
    // picture.
    EXPECT_EQ(DamageTextController::GetNum(HurtType::MonsterDamageCritUp, 1), "");
    EXPECT_EQ(DamageTextController::GetNum(HurtType::HeroHp, 10), "");
}

TEST_F(Assets, IconsByKind) {
    // Plain numbers are cast to the enum, so neighbours at the borders of a range can be tried:
    // 80034 still gives sp_yud and 80035 already sp_yud_super. Within the gates the picture's
    // number is the kind less 30101, so 30107 gives gate6.
    const struct {
        int kind;
        std::string_view icon;
    } cases[] = {{1, "sp_map"},
                 {5, "sp_gold"},
                 {20100, "sp_gold"},
                 {80014, "sp_gold"},
                 {26111, "animalDonkey"},
                 {362, "herb_virus"},
                 {-107, "goodsHerb"},
                 {-120, "sp_Defender"},
                 {30102, "gate1"},
                 {30107, "gate6"},
                 {30201, "sp_gold"},
                 {30204, "sword3"},
                 {30703, "goodsWeaponCannon3"},
                 {80031, "sp_yud"},
                 {80034, "sp_yud"},
                 {80035, "sp_yud_super"},
                 {80045, ""},
                 {80061, ""},
                 {80457, "sp_fistRH_super"},
                 {80558, ""},
                 {80200, ""},
                 {80023, ""}};
    for (const auto &[kind, icon] : cases) EXPECT_EQ(IconResController::GetIcon(BlockPropType(kind)), icon) << kind;
    EXPECT_EQ(IconResController::Goods(GoodType::Herb), "goodLonicera");
    EXPECT_EQ(IconResController::Goods(GoodType::GUINEA_PIG), "sp_gold");
    EXPECT_EQ(IconResController::Goods(GoodType::WEAPON_CANNON_GOLD_TYPE3), "goodsWeaponCannonGold3");

    // The lookup is static but needs its component in the scene. Without that it has to answer
    // with an empty name and not reach through a dead reference.
    Destroy(Ref<Object>(IconResController::Get()->object));
    EXPECT_EQ(IconResController::GetIcon(BlockPropType::MainLand), "");
}

TEST_F(Assets, PicturesOfTheRegistry) {
    EXPECT_EQ(ResourcesController::GetStatusIcon(0), "sp_statusOff");
    // Zero and below read as off, so a status of -1 needs no case of its own at the caller.
    EXPECT_EQ(ResourcesController::GetStatusIcon(-1), "sp_statusOff");
    EXPECT_EQ(ResourcesController::GetStatusIcon(5), "sp_statusOn");
    // Of three names just a and b take part in the draw that -1 asks for. The last is left out,
    // and index 2, where c lies, falls back to a.
    ResourcesController::Get()->hammers = {"a", "b", "c"};
    std::string drawn;
    for (int i = 0; i < 200; ++i) drawn += ResourcesController::GetHammer(-1);
    EXPECT_NE(drawn.find('a'), std::string::npos);
    EXPECT_NE(drawn.find('b'), std::string::npos);
    EXPECT_EQ(drawn.find('c'), std::string::npos);
    EXPECT_EQ(ResourcesController::GetHammer(2), "a");
}

TEST_F(Assets, BordersAndMarkersAreShared) {
    const Ref<Object> border = ResourcesController::GetCharacterBorder(true);
    // The flag sets whether the border is shown, not which one is given: the second call returns
    // the same object and hides it.
    EXPECT_EQ(ResourcesController::GetCharacterBorder(false), border);
    EXPECT_FALSE(border->IsActive());
    // The controller still refers to the destroyed border, so the next call has to notice this and
    // make another.
    Destroy(border);
    const Ref<Object> next = ResourcesController::GetCharacterBorder(true);
    EXPECT_TRUE(next);
    EXPECT_NE(next, border);

    const Ref<Sprite> land = NewObject("land")->Add<Sprite>();
    land->SetPosition({2, 3});
    const Ref<Object> marker = ResourcesController::GetActive(land, true);
    EXPECT_EQ(marker->Position(), Vec3(2, 3));
    // The clone takes over the role of the marker, but the old one stays alive where it was; it is
    // simply no longer the one that GetActive moves.
    const Ref<Object> clone = ResourcesController::GetActiveClone(4, 5, false);
    EXPECT_NE(clone, marker);
    EXPECT_TRUE(marker);
    EXPECT_EQ(ResourcesController::GetActive(land, true), clone) << "a clone becomes the scene's marker";
    // Without a land there is no place to mark, so the result is empty.
    EXPECT_FALSE(ResourcesController::GetActive({}, true));
}

TEST_F(Assets, CoinsAreReusedOldestFirst) {
    const Ref<Object> first = ResourcesController::GetGoldObj(), second = ResourcesController::GetGoldObj();
    EXPECT_NE(first, second);
    const Ref<Object> canvas = Find("Canvas");
    first->SetParent(canvas);
    second->SetParent(canvas);
    first->SetPosition({-400, 20});
    // The order of return decides the order of reuse: first goes in before second and is handed
    // out before it.
    ResourcesController::RecycleGoldObj(first);
    ResourcesController::RecycleGoldObj(second);
    EXPECT_TRUE(first->IsActive());
    EXPECT_EQ(first->GetRect()->alpha, 0) << "a parked coin may still lie on the screen";
    EXPECT_EQ(ResourcesController::GetGoldObj(), first);
    // Parking moved the coin from x -400 to 600, and taking it out leaves it there while its alpha
    // goes back to 1. A caller has to place the coin itself.
    EXPECT_NEAR(first->Position().x, 600, 0.01);
    EXPECT_EQ(first->GetRect()->alpha, 1);
    // The second coin is still waiting in the queue when it is destroyed, so the next call meets a
    // dead entry and must pass over it.
    Destroy(second);
    EXPECT_TRUE(ResourcesController::GetGoldObj()) << "a coin that somebody destroyed is not handed out";

    const Ref<ProgressBar> bar = ResourcesController::GetProgressBar();
    ResourcesController::RecycleProgressBar(bar);
    // Unlike coins, which are parked active and transparent, bars are switched off while they
    // wait.
    EXPECT_FALSE(bar->object->IsActive());
    EXPECT_EQ(ResourcesController::GetProgressBar(), bar);
    ResourcesController::RecycleProgressBar(bar);
    World::Get().Enter("BaseScene");
    EXPECT_TRUE(ResourcesController::GetProgressBar()) << "the list outlives its scene, the bars don't";
    Destroy(Ref<Object>(ResourcesController::Get()->object));
    EXPECT_FALSE(ResourcesController::GetProgressBar());
    EXPECT_FALSE(ResourcesController::GetProgressBarOfficer());
}

// The first is taken at 0 seconds and the second at 1. At 4.9 neither is back, so a third is made;
// at 5.1 the first has returned, and at 6.1 the second. Nobody hands them in: the time since the
// taking does it.
TEST_F(Assets, DustReturnsFiveSecondsAfterItWasTaken) {
    const Ref<Particles> first = ResourcesController::GetDustDirtyEffect();
    RunSeconds(1);
    const Ref<Particles> second = ResourcesController::GetDustDirtyEffect();
    EXPECT_NE(first, second);
    RunSeconds(3.9);
    const Ref<Particles> third = ResourcesController::GetDustDirtyEffect();
    EXPECT_NE(third, first);
    RunSeconds(0.2);
    EXPECT_EQ(ResourcesController::GetDustDirtyEffect(), first);
    RunSeconds(1);
    EXPECT_EQ(ResourcesController::GetDustDirtyEffect(), second);
    // The soft ones have a queue of their own, and stand together.
    const Ref<Particles> soft = ResourcesController::GetDustDirtyPoofSoftEffect();
    EXPECT_EQ(soft->object->Parent()->name, "Effects");
    EXPECT_FALSE(soft->IsPlaying()) << "the caller plays it";
}

TEST_F(Assets, PoolsKeepObjectsUnderTheirTemplatesName) {
    const Ref<Object> original = NewObject("arrow");
    std::vector<Ref<Object>> arrows;
    for (int i = 0; i < 3; ++i) arrows.push_back(Hero::ObjectPool::GetObject(original));
    EXPECT_EQ(arrows[0]->Parent(), Find("ObjectPool/arrowPool"));
    // An object may carry the "(Clone)" ending when it comes back. It still has to reach the pool
    // of "arrow", or GetObject(original) would not find it again.
    arrows[1]->name = "arrow(Clone)";
    for (const int i : {1, 0, 2}) Hero::ObjectPool::PushObject(arrows[size_t(i)]);
    EXPECT_FALSE(arrows[1]->IsActiveSelf());
    // This arrow already waits in the pool. A second entry would surface after the three below
    // have been taken, and two users would then hold one object.
    Hero::ObjectPool::PushObject(arrows[1]);
    for (const int i : {1, 0, 2}) EXPECT_EQ(Hero::ObjectPool::GetObject(original), arrows[size_t(i)]);
    EXPECT_EQ(std::count(arrows.begin(), arrows.end(), Hero::ObjectPool::GetObject(original)), 0)
        << "handed in twice, given to one";

    const Ref<Object> monster = Hero::ObjectPool::GetObject(original);
    monster->name = "arrow(Clone)";
    // This way of handing in keeps the name and files the object under a parent called
    // "arrow(Clone)Pool", yet the queue is still that of "arrow", as the next GetObject shows.
    Hero::ObjectPool::PushObject_Monster(monster);
    EXPECT_EQ(monster->name, "arrow(Clone)");
    EXPECT_EQ(monster->Parent()->name, "arrow(Clone)Pool");
    EXPECT_EQ(Hero::ObjectPool::GetObject(original), monster);

    Hero::ObjectPool::PushObject(monster);
    // The pool holds an object of the scene that ends here. A request afterwards must give one
    // that hangs two levels below the ObjectPool of the new scene.
    World::Get().Enter("BaseScene");
    const Ref<Object> later = Hero::ObjectPool::GetObject("MonsterNumber");
    EXPECT_EQ(later->Parent()->Parent(), Find("ObjectPool"));
    EXPECT_FALSE(Hero::ObjectPool::GetObject(Ref<Object>()));
}

TEST_F(Assets, NumbersReadAsTheyShould) {
    // From 1000 on whole thousands are shown, cut and not rounded, so 9999 reads 9k. Above 99999
    // the text stays at 99k.
    const struct {
        int num;
        std::string_view text;
    } cases[] = {{0, "0"},       {7, "7"},       {10, "10"},      {42, "42"},         {100, "100"},
                 {999, "999"},   {1000, "1k"},   {1500, "1k"},    {9999, "9k"},       {10000, "10k"},
                 {12345, "12k"}, {99999, "99k"}, {100000, "99k"}, {2000000000, "99k"}};
    const Ref<DamageText> text = DamageTextController::GetMonsterDamageNormalPrefab();
    for (const auto &[num, reads] : cases) {
        // One text shows the numbers in turn, so going from 999 to 1k also proves that a slot no
        // longer needed is switched off; left on, it would be read as a third digit.
        text->Display(HurtType::MonsterDamageNormal, num);
        EXPECT_EQ(Read(text), reads);
    }
    // The older form shows 12345 without the k and leaves 100000 blank, so the two are not
    // interchangeable for large numbers.
    for (const auto &[num, reads] : {std::pair{999, "999"}, {12345, "12"}, {100000, ""}}) {
        text->OldDisplay(HurtType::MonsterDamageNormal, num);
        EXPECT_EQ(Read(text), reads);
    }
    text->Display(HurtType::MonsterDamageNormal, 123);
    // Three digits are centred, which puts the first one offset to the left of the middle.
    EXPECT_EQ(text->sr_numbers[0]->object->LocalPosition(), Vec3(-text->offset, 0, -0.1f));
    EXPECT_EQ(text->sr_numbers[2]->picture, "sp_monsterNum3");
    const int before = text->sr_numbers[0]->order;
    const Ref<DamageText> newer = DamageTextController::GetHeroHpPrefab();
    newer->Display(HurtType::HeroHp, 12);
    // Every Display in this test takes the next sorting order, so a newer number is drawn above an
    // older one.
    EXPECT_EQ(newer->sr_numbers[0]->order, before + 1);
    newer->sr_numbers.resize(1);
    newer->Display(HurtType::HeroHp, 34);
    EXPECT_EQ(Read(newer), "3") << "a template with fewer slots shows what it can";
}

TEST_F(Assets, HitsChooseTheirNumbersAndTheseReturnToThePool) {
    const struct {
        int type;
        std::string_view shown, digits;
    } cases[] = {{0, "MonsterNumber", "sp_monsterNum5"},
                 {2, "MonsterNumber", "sp_monsterNum5"},
                 {5, "MonsterNumber", "sp_monsterNum5"},
                 {6, "MonsterCritNumber", "sp_monsterCritNum5"},
                 {7, "MonsterCritNumber", "sp_monsterCritNum5"},
                 {9, "MonsterHeavyCritNumber", "sp_monsterHeavyCritNum5"},
                 {10, "MonsterHeavyCritNumber", "sp_monsterHeavyCritNum5"}};
    // Numbers waiting in the pool are inactive and do not count, so an empty list means that they
    // have finished, not that they were destroyed.
    const auto numbers = [] {
        return All([](const Object &object) { return object.IsActive() && object.Get<DamageText>(); });
    };
    for (const auto &[type, shown, digits] : cases) {
        // The fraction is cut off, so 5.9 shows the digit 5. The type picks the template, and
        // those from 6 on in the table have a background as well.
        FlashsController::HeroPush({1, 2}, 5.9f, HurtType(type));
        ASSERT_EQ(numbers().size(), 1u) << type;
        const Ref<DamageText> text = numbers()[0]->Get<DamageText>();
        EXPECT_EQ(text->Name(), shown);
        EXPECT_EQ(text->sr_numbers[0]->picture, digits);
        EXPECT_EQ(text->sr_background && text->sr_background->object->IsActive(), type >= 6);
        RunSeconds(1);
        EXPECT_TRUE(numbers().empty()) << "its own animation ends it";
    }
    // None of these shows a number: a type of Clear, a damage of 0, and amounts as small as 0.005
    // for the hero's damage and health.
    FlashsController::HeroPush({}, 5, HurtType::Clear);
    FlashsController::HeroPush({}, 0, HurtType::MonsterDamageNormal);
    FlashsController::PushHeroDamage({}, 0.005f);
    FlashsController::PushHeroHp({}, 0.005f);
    EXPECT_TRUE(numbers().empty());

    // Half size is set on the root of a pooled number. The hero's damage then gets the very same
    // object, so its scale has to be set afresh on each use.
    FlashsController::PushScreen(1, 2, 88, 0.5f);
    const Ref<DamageText> small = numbers().at(0)->Get<DamageText>();
    EXPECT_EQ(small->root->LocalScale().x, 0.5f);
    RunSeconds(1);
    FlashsController::PushHeroDamage({}, 3);
    ASSERT_EQ(numbers().at(0), small->object);
    EXPECT_EQ(small->root->LocalScale().x, 1) << "a reused number has its full size again";
}

TEST_F(Assets, ALongLineOfTheHerosDamageIsSummedUp) {
    for (int hit = 0; hit < 100; ++hit) DamageFlashController::PushDamage({}, 1);
    int most = 0;
    // Looking after each frame catches numbers that are replaced soon. Waiting hits are merged: a
    // single number reaches 91, which leaves 9 of the 100 for the others.
    for (int frame = 0; frame < 180; ++frame) {
        World::Get().Frame();
        for (const Ref<Object> &number : All([](const Object &object) { return bool(object.Get<DamageText>()); }))
            most = std::max(most, number->Get<DamageText>()->num);
    }
    EXPECT_EQ(most, 91);
}

TEST_F(Assets, DamageOfTheHeroWaitsInLine) {
    // Too small to be shown, so of the eleven pushes ten remain: 0.5 and the whole numbers 1 to 9.
    // Ten are few enough to be shown one by one.
    DamageFlashController::PushDamage({}, 0.005f);
    DamageFlashController::PushDamage({}, 0.5f);
    for (int i = 1; i < 10; ++i) DamageFlashController::PushDamage({}, float(i));
    std::vector<double> times;
    // The counter is static and keeps its value between tests, so just its growth is used. It is
    // read after the pushes, as the numbers appear in the frames and not at the push itself.
    int last = DamageText::sortingOrder;
    for (int frame = 0; frame < 240; ++frame) {
        World::Get().Frame();
        if (DamageText::sortingOrder == last) continue;
        // A step of exactly one means that no frame shows two numbers, so the times collected here
        // are those of single numbers.
        EXPECT_EQ(DamageText::sortingOrder, last + 1);
        last = DamageText::sortingOrder;
        times.push_back(Time::Now());
    }
    ASSERT_EQ(times.size(), 10u);
    for (size_t i = 1; i < times.size(); ++i) {
        EXPECT_GE(times[i] - times[i - 1], 0.08);
        EXPECT_LE(times[i] - times[i - 1], 0.29);
    }

    const Ref<Object> hero = NewObject("hero");
    hero->SetPosition({5, 5});
    // The number becomes a child of the hero and so moves along, but the place given is one in the
    // world: x stays 1 although the hero stands at 5.
    DamageFlashController::PushHeroHp(hero, {1, 1}, 30);
    ASSERT_EQ(hero->ChildCount(), 1);
    EXPECT_NEAR(hero->Child(0)->Position().x, 1, 1e-4);
}

TEST_F(Assets, DeathsLeaveAPuffThatIsReused) {
    const Ref<Object> victim = NewObject("victim");
    victim->SetPosition({1, 2});
    DeathEffectController::Display(victim);
    ASSERT_EQ(Shown("PeopleDeath(Clone)").size(), 1u);
    const Ref<Object> puff = Shown("PeopleDeath(Clone)")[0];
    // The puff stands half a unit above its victim, at 2 + 0.5. It must not hang on the victim,
    // which is destroyed next while the puff plays on.
    EXPECT_EQ(puff->Position(), Vec3(1, 2.5f));
    Destroy(victim);
    RunSeconds(0.5);
    EXPECT_TRUE(puff->Get<Particles>()->IsPlaying());
    EXPECT_FALSE(puff->Child("sparks")->Get<Particles>()->bits.empty()) << "all layers play";
    RunSeconds(0.6);
    EXPECT_FALSE(puff->IsActive());
    const Ref<Object> other = NewObject("other");
    DeathEffectController::Display(other);
    // The finished puff was only switched off, and the next death switches the same object on
    // again.
    EXPECT_TRUE(puff->IsActive());

    DeathEffectController::DisplayMonsterBeAttack(other, 2);
    EXPECT_EQ(Shown("MonsterBeAttack(Clone)").at(0)->LocalScale().x, 2);
    DeathEffectController::DisplayMonsterBossBeAttack(other);
    DeathEffectController::DisplayKO(other);
    EXPECT_EQ(Shown("KnockOut(Clone)").size(), 1u);
    // The knock-out is over by 2.1 seconds, while an effect of an attack still shows then and is
    // gone by 5.1.
    RunSeconds(2.1);
    EXPECT_TRUE(Shown("KnockOut(Clone)").empty());
    EXPECT_EQ(Shown("MonsterBeAttack(Clone)").size(), 1u);
    RunSeconds(3);
    EXPECT_TRUE(Shown("MonsterBeAttack(Clone)").empty());
    // An empty victim has no place to show a puff at; the call has to return quietly.
    DeathEffectController::Display({});
}

TEST_F(Assets, CoinsFlyInAStream) {
    // The hook below gives the counter's place for this type of game alone, so the type must be
    // set before the coins ask for it.
    AppConstant::gameType = GameSceneType::Defence;
    ModeHooks::goldCounter.Replace(
        [](GameSceneType game) { return game == GameSceneType::Defence ? Vec3(-400, 800) : Vec3(); });
    const auto coins = [] { return Shown("GoldAnim(Clone)"); };
    // From 360.6 pixels below and to the right of the counter.
    CollectAnimController::PlayCollectGoldAnim({540 - 400 + 300, 960 + 800 - 200}, 3, 8);
    ASSERT_EQ(coins().size(), 1u) << "the first starts at once";
    // The start is a point of the screen and is turned into one of the canvas by taking off 540
    // and 960: 440 - 540 = -100 and 1560 - 960 = 600.
    EXPECT_EQ(coins()[0]->Position().xy(), Vec2(-100, 600));
    RunSeconds(0.05);
    EXPECT_EQ(coins().size(), 1u);
    RunSeconds(0.1);
    // Three coins show at 0.15 seconds, before the first has landed; the first is then between its
    // start at x -100 and the counter at -400.
    EXPECT_EQ(coins().size(), 3u);
    EXPECT_GT(coins()[0]->Position().x, -400);
    EXPECT_LT(coins()[0]->Position().x, -100);
    RunSeconds(0.07);
    EXPECT_NEAR(coins()[0]->Position().x, 600, 0.1) << "parked after 0.176 seconds";
    RunSeconds(0.3);
    // By now the coins have landed, and the one that was parked first is the first to be handed
    // out.
    EXPECT_EQ(ResourcesController::GetGoldObj(), coins()[0]);

    // Crops take twice as long.
    CollectAnimController::PlayCollectCropAnim({540 + 300, 960 - 200}, 1, 8);
    // Two times 0.176 is 0.352 seconds, which lies between the checks at 0.33 and 0.38. A crop
    // that has arrived is no longer shown, whereas a coin stays active.
    RunSeconds(0.33);
    EXPECT_EQ(Shown("CropAnim(Clone)").size(), 1u);
    RunSeconds(0.05);
    EXPECT_TRUE(Shown("CropAnim(Clone)").empty());

    // A count of 0 starts nothing, and without the controller a count of 5 starts nothing either.
    CollectAnimController::PlayCollectGoldAnim({}, 0, 8);
    Destroy(Ref<Object>(CollectAnimController::Get()->object));
    CollectAnimController::PlayCollectGoldAnim({}, 5, 8);
    EXPECT_TRUE(coins().empty());
}

TEST_F(Assets, ATappedSourceGivesEightCoins) {
    AppConstant::gameType = GameSceneType::Challenge;
    // So far away that none lands before the last one starts.
    ModeHooks::goldCounter.Replace(
        [](GameSceneType game) { return game == GameSceneType::Challenge ? Vec3(-5000, 0) : Vec3(); });
    const Ref<Fee> fee = NewObject("fee")->Add<Fee>();
    fee->Tapped({1, 1});
    // The eight coins do not start together: some are still missing after 0.4 seconds, and the
    // last has started by 1.
    RunSeconds(0.4);
    EXPECT_LT(Shown("GoldAnim(Clone)").size(), 8u);
    RunSeconds(0.6);
    EXPECT_EQ(Shown("GoldAnim(Clone)").size(), 8u);
}

TEST_F(Assets, GainsRiseOneAfterTheOther) {
    NewObject("pops")->Add<PopsController>();
    RunSeconds(0.1);
    PopsController::Pop(BlockPropType::NaturePowerWind, 3);
    // A kind without a text of its own still gives a tip, with an empty line and the coin as its
    // picture. The third call hands in a text, which is used as it is.
    PopsController::Pop(BlockPropType(999), 1);
    PopsController::Pop(BlockPropType::MainFood, 1, "粮食入库");
    // The tips exist at once but wait inactive, so they are looked up by component and not with
    // Shown.
    const std::vector<Ref<Object>> tips = All([](const Object &object) { return bool(object.Get<PopItem>()); });
    ASSERT_EQ(tips.size(), 3u);
    EXPECT_EQ(tips[0]->Get<PopItem>()->info->text, "获得3个超强风暴特效！");
    EXPECT_EQ(tips[0]->Get<PopItem>()->icon->picture, "sp_natureWind");
    EXPECT_EQ(tips[1]->Get<PopItem>()->info->text, "");
    EXPECT_EQ(tips[1]->Get<PopItem>()->icon->picture, "sp_gold");
    EXPECT_EQ(tips[2]->Get<PopItem>()->info->text, "粮食入库");
    EXPECT_FALSE(tips[0]->IsActive());

    RunSeconds(0.95);
    EXPECT_TRUE(tips[0]->IsActive());
    EXPECT_FALSE(tips[1]->IsActive());
    RunSeconds(0.65);
    EXPECT_NEAR(tips[0]->LocalPosition().y, -2.6f, 0.02);
    RunSeconds(2);
    // Each new tip starts from the bottom and lifts the earlier ones by 1.6. After two lifts the
    // first is at -2.6 + 3.2 = 0.6, the second at -1 and the third at -2.6.
    EXPECT_NEAR(tips[0]->LocalPosition().y, 0.6f, 0.02);
    EXPECT_NEAR(tips[1]->LocalPosition().y, -1, 0.02);
    EXPECT_NEAR(tips[2]->LocalPosition().y, -2.6f, 0.02);
    RunSeconds(6);
    EXPECT_FALSE(tips[0]) << "faded tips go";
    // The earlier tips are destroyed by now, so a new one must rise without touching them.
    PopsController::Pop(BlockPropType::MainGold, 1);
    RunSeconds(2);
}

TEST_F(Assets, ColouredEffectsGoRound) {
    NewObject("effects")->Add<EffectsController>();
    const auto count = [](std::string_view name) { return int(Shown(name).size()); };
    // Ten red effects are kept. The eleventh call, with i at 10, takes the oldest again, so the
    // first in the tree moves from x 0 to 10. Purple does the same with twenty.
    for (int i = 0; i < 11; ++i) EffectsController::LoadEffect(EffectType::Red, {float(i), 0});
    EXPECT_EQ(count("EffectRed(Clone)"), 10);
    EXPECT_EQ(Shown("EffectRed(Clone)")[0]->Position().x, 10);
    for (int i = 0; i < 21; ++i) EffectsController::LoadEffect(EffectType::Purple, {float(i), 0});
    EXPECT_EQ(count("EffectPurple(Clone)"), 20);
    EXPECT_EQ(Shown("EffectPurple(Clone)")[0]->Position().x, 20);
    EffectsController::LoadEffect(EffectType::Gray, {});

    const Ref<Sprite> block = NewObject("block")->Add<Sprite>();
    bool done = false;
    EffectsController::GetEffect(
        EffectType::Blue, block, [&](bool value) { done = value; }, 0.5f);
    // The block moves after the effect was asked for, and the effect still ends up at the new
    // place, so the position cannot be one copied at the call.
    block->SetPosition({3, 3});
    RunSeconds(0.4);
    EXPECT_FALSE(done);
    RunSeconds(0.2);
    EXPECT_TRUE(done);
    EXPECT_EQ(Shown("EffectBlue(Clone)").at(0)->Position(), Vec3(3, 3));

    std::vector<Ref<Object>> traces;
    for (int i = 0; i < 20; ++i) traces.push_back(EffectsController::GetLightTrace());
    // The traces form a ring of 19, so the twentieth call above already gave the first one again.
    // The next call, with i at 1, therefore returns traces[1], and i at 19 returns traces[0].
    for (int i = 1; i <= 40; ++i) EXPECT_EQ(EffectsController::GetLightTrace(), traces[size_t(i % 19)]) << i;
    EXPECT_EQ(EffectsController::loadWaveEffect(EffectType::Red)->Parent(), Camera::Main()->object);
    const Ref<Object> soul = EffectsController::getSoul();
    // Nobody hands the soul back; it is destroyed by itself within 10.1 seconds.
    RunSeconds(10.1);
    EXPECT_FALSE(soul);
}

TEST_F(Assets, FramesCloseTheHeroIn) {
    using Hero::BlockFormationType, Hero::BlockFormationMaterialType;
    ModeHooks::heroPosition.Replace([] { return Vec3(3, 4); });
    const auto build = [](int type, float damage = 0) {
        const Ref<BlockFormationFrame> frame = Make<BlockFormationFrame>("BlockFormationFrame");
        frame->Display(BlockFormationType(type), BlockFormationMaterialType::Stone1, damage);
        return frame;
    };
    const Ref<BlockFormationFrame> square = build(800, 35);
    std::map<std::pair<int, int>, int> places;
    for (const Object *block : square->object->Children()) {
        const Vec3 place = block->LocalPosition();
        // The places are rounded to whole numbers so that small errors of float do not split one
        // place into two keys.
        ++places[{int(std::lround(place.x)), int(std::lround(place.y))}];
        EXPECT_EQ(block->Get<BlockFrame>()->atk, 35);
    }
    // A ring 13 wide and 21 high has 2 * 13 + 2 * 21 - 4 = 64 places. The 66 blocks therefore
    // double two of them, one being the corner at -6, -10.
    EXPECT_EQ(square->object->ChildCount(), 66);
    EXPECT_EQ((places[{-6, -10}]), 2);
    EXPECT_EQ((places[{6, 10}]), 1);
    EXPECT_EQ((places[{6, 9}]), 1);
    EXPECT_EQ((places[{0, 10}]), 1);
    EXPECT_EQ(places.size(), 64u);
    square->Hide();
    EXPECT_FALSE(square);

    const struct {
        int type, blocks;
        float radius;
    } circles[] = {{830, 36, 8}, {831, 45, 10}, {832, 60, 12}, {810, 0, 0}, {826, 0, 0}, {807, 0, 0}};
    // A full ring of 36, 45 or 60 blocks has steps of 10, 8 or 6 degrees, beginning at the right
    // of the hero. The last three types build no blocks, and without a child there is nothing more
    // to look at.
    for (const auto &[type, blocks, radius] : circles) {
        const Ref<BlockFormationFrame> frame = build(type);
        ASSERT_EQ(frame->object->ChildCount(), blocks) << type;
        if (blocks == 0) continue;
        EXPECT_EQ(frame->Position(), Vec3(3, 4));
        EXPECT_EQ(frame->object->Child(0)->LocalPosition(), Vec3(radius, 0));
        EXPECT_EQ(frame->object->Child(0)->Get<BlockFrame>()->atk, 10)
            << "without damage of its own the blocks keep theirs";
        frame->Hide();
    }

    // The same frame from pieces, 2 seconds after its flash.
    const Ref<BlockFormationFrame> slow = Make<BlockFormationFrame>("BlockFormationFrame");
    // Show leaves the frame empty at first and fills it later, whereas Display has its blocks in
    // place when it returns.
    slow->Show(BlockFormationType::RailFitTop1, BlockFormationMaterialType::Wood1);
    EXPECT_EQ(slow->object->ChildCount(), 0);
    EXPECT_EQ(slow->offset, 10);
    RunSeconds(2.1);
    EXPECT_EQ(slow->object->ChildCount(), 2 * 10 + 2 * 19 - 4) << "10 wide, 19 high";
}

TEST_F(Assets, BlocksTurnSolidAndFlash) {
    const Ref<BlockFrame> block = BlockFormationFrame::GetFrameMat(Hero::BlockFormationMaterialType::Wood2);
    RunSeconds(1.9);
    // For the first 2 seconds the block is just particles; the stone is switched on after that.
    EXPECT_TRUE(block->particleObj->IsActive());
    EXPECT_FALSE(block->stroneObj->IsActive());
    RunSeconds(0.2);
    EXPECT_TRUE(block->stroneObj->IsActive());
    // With the game's time stopped the flash still has to run, so it cannot depend on scaled time.
    Time::SetScale(0);
    block->Display();
    RunSeconds(0.28);
    EXPECT_NEAR(block->sr_stone->flash, 0.47f, 0.03f);
    RunSeconds(0.1);
    EXPECT_NEAR(block->sr_stone->flash, 0.14f, 0.03f) << "the second run begins at 0";
    RunSeconds(0.4);
    EXPECT_EQ(block->sr_stone->flash, 0);

    block->UpdateFade();
    // The maps are compared whole, so a setting too many fails the test just as a missing one
    // does.
    const std::map<std::string, float> expected{{"_AddColorFade", 1}, {"_Hue", 0.5f},     {"_Brightness", 3},
                                                {"_Contrast", 2.5f},  {"_Saturation", 0}, {"_EnableAddColorFade", 1}};
    EXPECT_EQ(block->material, expected);
}
