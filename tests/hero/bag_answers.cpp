// The actions of the bag and the tree, for the table of answers.
#include "hero/Answers.h"

namespace {

using Lines = std::vector<std::string>;

// Adds the rows of the bag and the tree to the tests of Answers, which do the tapping and
// checking. InBag and InTree build the lines that lead to a button: they fill the purse first,
// then open the scene, and end where the row's own button can be tapped. Prices are negative
// amounts, so paying twice falls below the least.
constexpr int Gold = 5, Keys = 9, Books = 11;

// Lines that open the bag on three blades of level 3, which the server takes over from the device, and go on from
// there.
Lines InBag(const Lines &more) {
    // The amounts of the rows rest on these numbers: of the 8000 gold one upgrade takes 3000 and
    // upgradeAll 7000, and the 1000 left pay for no more.
    Lines lines{"bag piece 80032 3",   "bag piece 80032 3",      "bag piece 80032 3",  "bag hold MainGold 8000",
                "bag hold DPWeapon 9", "bag hold MainGoldKey 3", "scene HeroEquipment"};
    lines.insert(lines.end(), more.begin(), more.end());
    return lines;
}

// Lines that buy so many steps and talents of the tree with gold, and then tap a node.
Lines InTree(const Lines &bought, const std::string &node) {
    Lines lines{"bag hold MainGold 90000", "scene HeroDevelopment", "wait 0.2"};
    for (const std::string &earlier : bought)
        lines.insert(lines.end(), {"scroll " + earlier, "tap " + earlier, "tap byGold", "wait 0.2"});
    // The last node is opened but not bought, since buying it is the action under test.
    lines.insert(lines.end(), {"scroll " + node, "tap " + node});
    return lines;
}

const std::string Card = "tap pieces/cards/card-0", Material = "tap candidates/cards/card-";
// The comparison gives 1 or 0, so wearing changes it by 1 and taking off by -1.
const std::string Worn = "SELECT eqid_weapon > 0 FROM HeroUser WHERE played = 1";
const std::string Pieces = "SELECT count(*) FROM HeroEquipment";
// The order is the one in which the nodes can be bought, up to just before step8 and talent3.
const Lines SevenSteps{"step1", "talent1", "step2", "step3", "step4", "talent2", "step5", "step6", "step7"};

// StepByVideo adds the gold to ck_up: the sum rises by exactly 14 only if the step is booked and
// no gold is taken for it. BoxByVideo counts pieces and is marked as coming with each video, so
// two videos may bring two.
INSTANTIATE_TEST_SUITE_P(
    Bag, Answers,
    testing::Values(
        Action{"Wear", "hero_equipments/change_equipment", InBag({Card}), "wear", Worn, 1, 1},
        Action{"TakeOff", "hero_equipments/change_equipment", InBag({Card, "tap wear", "wait 1", "tap slotWeapon"}),
               "takeOff", Worn, -1, -1},
        Action{"Upgrade", "hero_equipments/upgrade", InBag({Card}), "upgrade", Answers::Held(Gold), -3000, -3000},
        Action{"UpgradeAll", "hero_equipments/one_key_upgrade", InBag({Card}), "upgradeAll", Answers::Held(Gold), -7000,
               -7000},
        Action{"Downgrade", "hero_equipments/demote", InBag({Card, "tap downgrade"}), "confirm", Answers::Held(Gold),
               3000, 3000},
        Action{"Combine", "hero_equipments/compose",
               InBag({"tap combine", Material + "0", Material + "1", Material + "2"}), "start", Answers::Held(Gold),
               6000, 6000},
        Action{"BoxByKey", "hero_equipments/mystery_box", InBag({"tap boxes"}), "byKey", Answers::Held(Keys), -1, -1},
        Action{"BoxByVideo", "hero_equipments/mystery_box", InBag({"tap boxes"}), "byVideo", Pieces, 1, 1, {}, true},
        Action{"Step", "hero/report_evolution", InTree({}, "step1"), "byGold", Answers::Held(Gold), -250, -250},
        Action{"StepByVideo", "hero/report_evolution", InTree(SevenSteps, "step8"), "byVideo",
               "SELECT ck_up + (" + Answers::Held(Gold) + ") FROM HeroUser WHERE played = 1", 14, 14},
        Action{"Talent", "hero/report_evolution", InTree({"step1"}, "talent1"), "byGold", Answers::Held(Gold), -500,
               -500},
        Action{"TalentByBook", "hero/report_evolution", InTree(SevenSteps, "talent3"), "byBook", Answers::Held(Books),
               -1, -1}),
    Answers::Name);

}  // namespace
