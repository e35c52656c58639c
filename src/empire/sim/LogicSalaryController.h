// The monthly pay of army and craftsmen. Unpaid soldiers desert and then revolt; unpaid craftsmen leave.
#pragma once

#include "engine/fields.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

ENUM(Payments, SoldierSalary_gold = 0, SoldierSalary_food = 1)

// What so many men cost in a month.
struct Bill {
    int men = 0;
    float gold = 0, food = 0;
};

namespace LogicSalaryController {

// The month's pay of soldiers and guards, all at the soldiers' rates.
Bill ArmyBill();
// Its gold or its grain.
float GetSoldierSalary(Payments paymentsType);
// Pays the army.
void SoldierSalary();
// Pays each weapon factory for the months since its last pay, and gives the wages; 0 when the craftsmen left.
float WeaponWorkerSalary();
// Pays the gate workshops for a month, and gives the wages, paid or not.
float GateWorkerSalary();
// A month's wages of the weapon factories.
float WeaponMonthSalary();
// A month's wages of the gate workshops.
float GateMonthSalary();

}  // namespace LogicSalaryController

namespace LogicNoticeController {
// A harsher pay that no month runs: soldiers and guards at their own rates, and a revolt ends the reign.
void SoldierSalary();
}  // namespace LogicNoticeController

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
