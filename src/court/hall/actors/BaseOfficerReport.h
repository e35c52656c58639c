// A minister. He wears the robe of his office, and holds the court until he turns back to his seat.
#pragma once

#include <string>

#include "court/hall/actors/BaseOfficerAction.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class BaseOfficerReport : public BaseOfficerAction {
public:
    // Dresses, shows his title, and joins the registries.
    void FirstFrame() override;
    // Shows his title only while he is away from the banner of his seat, and not in the file of those who come in.
    void LateFrame() override;
    // Waits for his next turn at his seat, and then sets out with this memorial.
    void Summon(const HallNote &memorial) { Run(WaitAndReport(memorial)); }
    // His usurpation or resignation comes before all but what he carries.
    void GetNote() override;
    void OnNoteDisplayFinished(const Memorial &memorial) override;
    void OnReporterBack() override;
    // A minister who is cut down leaves his office vacant.
    bool GetHurt(const Actor &attacker, float value) override;

protected:
    void Present(HallNote memorial) override;
    void RecordUsurpation(const std::string &ending) override;

private:
    // The routine of `Summon`.
    Routine WaitAndReport(HallNote memorial);
};

// One of the three great officers.
class BlockOffierGong : public BaseOfficerReport {
public:
    // His label also counts the holders of his office.
    void FirstFrame() override;
    // Looks for somebody to fight, from now on.
    void OnStartWorking() override { Run(SearchTarget()); }
    // The routine of that.
    Routine SearchTarget();
    // His blow lands.
    void SwordPlay();

    METHODS(SwordPlay)
};

// One of the nine ministers.
class BlockOffierQing : public BaseOfficerReport {
public:
    // Looks for somebody to fight, from now on.
    void OnStartWorking() override { Run(SearchTarget()); }
    // The routine of that.
    Routine SearchTarget();
    // His blow lands, and always takes one point.
    void SwordPlay();

    METHODS(SwordPlay)
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
