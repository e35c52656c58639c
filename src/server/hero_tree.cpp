// The development tree: how far each guest has come along its steps and its talents.
#include "server/hero_tree.h"

#include "hero/data/TalentColumns.h"
#include "hero/growth/HeroDevelopment.h"
#include "server/endpoint.h"
#include "server/hero_held.h"

namespace Orvane::Game::Lumbrell {

namespace {

using Hero::HeroDevelopment;

struct ServerTree {
    int user_id = 0, main_index = 0, master_index = 0;
    FIELDS(user_id, main_index, master_index)
    GIVEN_KEY(user_id)
};
RECORD(ServerTree);

// The answer to a purchase. The game reads the talents from it, or the base values.
struct Evolution : Hero::HeroDevelopmentMaster {
    float ck_up = 0, hp = 0, def = 0, atk = 0;
    MORE_FIELDS(Hero::HeroDevelopmentMaster, ck_up, hp, def, atk)
};

// How far the device knows the player to be.
ServerTree DevicesTree(Call &call) {
    return {call.user.id, int(call.Player().Int("SELECT max(main_index) FROM HeroDevelopment WHERE main_status > 0")),
            int(call.Player().Int("SELECT max(master_index) FROM HeroDevelopment WHERE master_status > 0"))};
}

// The caller's progress; a new guest begins with the device's.
ServerTree TreeOf(Call &call) {
    if (const auto tree = call.db.First<ServerTree>("SELECT * FROM ServerTree WHERE user_id = ?", call.user.id))
        return *tree;
    ServerTree tree = DevicesTree(call);
    call.db.Insert(tree);
    return tree;
}

// All steps, marked as far as they are bought.
std::vector<HeroDevelopment> Steps(Call &call, const ServerTree &tree) {
    auto steps = call.Shipped().List<HeroDevelopment>("SELECT * FROM HeroDevelopment ORDER BY main_index");
    for (HeroDevelopment &step : steps) {
        step.main_status = step.main_index <= tree.main_index;
        step.master_status = step.HasTalent() && step.master_index <= tree.master_index;
    }
    return steps;
}

// Every step and talent, and the progress.
Hero::HeroDevelopments GetTree(Call &call) {
    call.Enum<Hero::HeroPlayerType>("hero_type");
    Hero::HeroData grown;
    AddTree(call, grown);
    Hero::HeroDevelopments reply;
    reply.lists = Steps(call, TreeOf(call));
    reply.master_data = std::make_shared<Hero::HeroDevelopmentMaster>(grown.master_data);
    reply.main_index = grown.master_data.main_index;
    reply.master_index = grown.master_data.master_index;
    return reply;
}
const AddEndpoint getTree("hero_evolutions/get", "hero_type", GetTree);

// Refuses a price that the purse does not cover.
void RequirePrice(Call &call, Hero::DevelopmentUpgradeType kind, int price) {
    if (kind == Hero::DevelopmentUpgradeType::Gold)
        Require(AmountHeld(call, BlockPropType::MainGold) >= price, "金币不足！");
    if (kind == Hero::DevelopmentUpgradeType::Book)
        Require(AmountHeld(call, BlockPropType::MainBookWar) >= price, "秘籍不足！");
}

// Moves a line on to its next place.
void Advance(Call &call, int ServerTree::*line, int place) {
    ServerTree tree = TreeOf(call);
    Require(place > tree.*line, "已经解锁过了！");
    Require(place <= tree.*line + 1, "请先解锁前一项！");
    tree.*line = place;
    call.db.Update(tree);
}

// Sells a step of the main line.
void BuyMain(Call &call, const HeroDevelopment &step) {
    Advance(call, &ServerTree::main_index, call.Int("main_index", step.main_index, step.main_index));
    RequirePrice(call, step.main_upgtype, step.main_upgvalue);
}

// Sells the talent of a step.
void BuyMaster(Call &call, const HeroDevelopment &step) {
    const auto *talent = Hero::TalentColumns::TalentOf(step.master_type);
    Require(talent && call.Text("field") == talent->name, "没有这项天赋！");
    Require(step.main_index <= TreeOf(call).main_index + 1, "请先进化到这一步！");
    Advance(call, &ServerTree::master_index, call.Int("master_index", step.master_index, step.master_index));
    RequirePrice(call, step.master_upgtype, step.master_upgvalue);
}

// The chosen hero's shipped values with the whole tree.
Evolution Grown(Call &call) {
    const auto type = call.Player().Int("SELECT hero_type FROM HeroUser ORDER BY played > 0 DESC, hero_user_id");
    Hero::HeroData grown;
    grown.hero_data = call.Shipped().First<Hero::HeroUser>("SELECT * FROM HeroUser WHERE hero_type = ?", type).value();
    AddTree(call, grown);
    const Hero::HeroUser &hero = grown.hero_data;
    return {grown.master_data, hero.ck_up, hero.hp, hero.def, hero.atk};
}

// Sells a step, or its talent.
Evolution ReportEvolution(Call &call) {
    const auto step =
        call.Shipped().First<HeroDevelopment>("SELECT * FROM HeroDevelopment WHERE id = ?", call.Int("id", 1));
    Require(step.has_value(), "没有这一步进化！");
    if (call.Has("master_index")) BuyMaster(call, *step);
    else BuyMain(call, *step);
    return Grown(call);
}
const AddEndpoint reportEvolution("hero/report_evolution", "id", ReportEvolution);

}  // namespace

void AddTree(Call &call, Hero::HeroData &reply) {
    const ServerTree tree = TreeOf(call);
    for (const HeroDevelopment &step : Steps(call, tree)) {
        if (step.main_status > 0) reply.hero_data.*step.Column() += step.main_value;
        if (step.master_status > 0) Hero::TalentColumns::TalentOf(step.master_type)->Set(reply.master_data, 1);
    }
    reply.hero_data.main_index = reply.master_data.main_index = tree.main_index;
    reply.hero_data.master_index = reply.master_data.master_index = tree.master_index;
}

}  // namespace Orvane::Game::Lumbrell
