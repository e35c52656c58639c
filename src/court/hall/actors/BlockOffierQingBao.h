// The messenger: he comes in with the memorial of an event, lines up, presents it before the throne, and leaves.
#pragma once

#include "court/hall/actors/BaseOfficerAction.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class BlockOffierQingBao : public BaseOfficerAction {
public:
    // Sends a new one, if there is a hall; without a memorial he takes the oldest pending one.
    static void Send(const Memorial &memorial);
    // Whether any has yet to present a memorial of this kind.
    static bool IsWaiting(EventType kind);

    // Joins the registry.
    void FirstFrame() override;
    // Writes his running number on his badge.
    void SetNum(int number);
    // Stands at the door, unless he has been there.
    void ResetPosition();
    void OnReportPrepare(const Memorial &memorial) override;
    void OnReportingStart() override;
    // Presents what he carries.
    void GetQingBaoNote();
    void OnNoteStartDisplay(Memorial memorial) override;
    void OnNoteDisplay(Memorial memorial) override;
    void OnNoteDisplayFinished(const Memorial &memorial) override;
    void OnReporterBack() override;
    bool GetHurt(const Actor &, float value) override { return FallsTo(value); }
    // His blow lands.
    void SwordPlay();
    // Looks for somebody to fight, for ever.
    Routine SearchTarget();

    Ref<Label> tm_num;

    MORE_FIELDS(BaseOfficerAction, tm_num)
    METHODS(SwordPlay)

private:
    // The way to his place in the line, past those who stand in it.
    std::vector<Leg> WayIntoLine() const;
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
