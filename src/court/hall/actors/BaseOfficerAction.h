// An actor who walks in, reports to the emperor, and can leave his place for a fight.
#pragma once

#include <functional>

#include "court/hall/actors/BaseOfficerBlock.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

// The report is in BaseOfficerAction.cpp, the fight and the ways out in FightSteps.cpp.
class BaseOfficerAction : public BaseOfficerBlock {
public:
    // Where the door is, and where who walks out is gone.
    static constexpr float DoorY = 5, ExitY = 6;

    // ---- The report
    void OnStartEnter() override;
    void DisplayChatNote() override;
    void OnReportPrepare(const Memorial &memorial) override;
    void OnReportingStart() override;
    // Chooses what to present: what he carries, the emperor's impeachment, or his office's next memorial.
    virtual void GetNote();
    void OnNoteStartDisplay(Memorial memorial) override;
    void OnNoteDisplay(Memorial memorial) override;
    void OnNoteDisplayFinished(const Memorial &memorial) override;
    void OnReporterBack() override;
    // Tells the callback whether he is out of play.
    void CheckGameStatus(const std::function<void(bool)> &callback) const { callback(IsOutOfPlay()); }

    // ---- The fight
    void ToFighttingWay() override;
    // Takes a sword stance at his target, if he has one.
    void OnFightting(PeopleStatus swordStatus);
    void ToFighttingBack(float distance) override;
    void ToGroupFighting() override;
    void OnGoHome() override;
    void OnGoHome(float distance) override;

    // Memorials presented in this report.
    int noteNum = 0;

protected:
    // Presents what he carries or the impeachment, or ends a reign of neglect; false when none of that is due.
    bool PresentUrgentMatter();
    // Signs a memorial, says it, and hands it in.
    virtual void Present(HallNote memorial);
    // Stores a memorial, and opens it or lets it drop on the pile. True when the next one should follow it.
    bool HandIn(HallNote &memorial);
    // Notes in his row that he has reported this month.
    void StampReport();
    // Has the emperor dragged away a second from now if the memorial is a usurpation; true then.
    bool Usurps(const Memorial &memorial);
    // Writes why the reign ends.
    virtual void RecordUsurpation(const std::string &ending);
    // Frees the court for the next reporter, and logs the report.
    void ReleaseCourt();
    // Shows a rumour, and calls back when it has been read.
    void Spread(const HallNote &rumour, std::function<void()> done);
    // The walk towards the side of the hall on which his seat stands.
    PeopleStatus TowardsSeat() const;
    // Goes for the nearest officer unless he has a target; without one he may walk back to his seat.
    void LookForTarget(bool returns);

private:
    // Joins the idle officers, at his seat.
    void SitDown();
    // Ends the reign of an emperor who was impeached too often.
    void DeposeForNeglect();
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
