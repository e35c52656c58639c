// Everybody who stands in the hall: his office and status, what he says, and how he is hurt, faints and dies.
#pragma once

#include <deque>
#include <optional>
#include <string>
#include <vector>

#include "court/hall/actors/Stepper.h"
#include "data/modes/CourtTypes.h"
#include "defence/board/BoardCell.h"
#include "empire/records/HallNote.h"
#include "empire/records/HallOfficer.h"
#include "empire/records/HallPlace.h"
#include "empire/records/OfficerTypes.h"
#include "engine/draw.h"
#include "engine/physics.h"
#include "foundation/ui/MessageBox.h"
#include "foundation/ui/ProgressBar.h"
#include "foundation/ui/TipBox.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class BasePlaceBlock;

// An actor's place is the middle of his body.
class BaseOfficerBlock : public Stepper {
public:
    using Actor = Ref<BaseOfficerBlock>;
    using Memorial = std::optional<HallNote>;

    // ---- Life
    // Takes his collider and his full health.
    void Created() override;
    // Reads the rows of his office and the hall's markers.
    void FirstFrame() override;
    // Draws him in front of all whose feet are further up.
    void LateFrame() override;
    // What he is doing.
    OfficerStatus Status() const { return status; }
    // Changes that, unless he is out of play. `Die` kills him.
    void SetStatus(OfficerStatus value);
    // Whether his status is `Gameover` or a later one.
    bool IsOutOfPlay() const { return status >= OfficerStatus::Gameover; }
    // Sets the number of his seat, and with it the depth of his body.
    void SetIndex(int value);
    // Takes the depth that belongs to his height.
    virtual void SetZ();
    // The depth of a step in a fight.
    virtual float GetLocalRootZ();
    // Starts or ends a slow wobble.
    void OnAnimition(bool play);

    // ---- The steps of a report and of a fight; those who take them fill them in
    // Walks from the door to his seat.
    virtual void OnStartEnter() {}
    // Begins what he does at his seat.
    virtual void OnStartWorking() {}
    // Sets out to report, with this memorial or one that he has yet to choose.
    virtual void OnReportPrepare(const Memorial &memorial) { note = memorial; }
    // It is his turn.
    virtual void OnReportingStart() {}
    // Says a memorial; without one he takes his next.
    virtual void OnNoteStartDisplay(Memorial) {}
    // Hands it in.
    virtual void OnNoteDisplay(Memorial) {}
    // Ends the report.
    virtual void OnNoteDisplayFinished(const Memorial &) {}
    // Walks back.
    virtual void OnReporterBack() {}
    // Takes a turn at the hall's talk.
    virtual void DisplayChatNote() {}
    // Marches to the battlefield.
    virtual void ToGroupFighting() {}
    // Goes for his target.
    virtual void ToFighttingWay() {}
    // Walks back to his seat, beginning with a step of this length.
    virtual void ToFighttingBack(float /*distance*/) {}
    // Walks out through the door.
    virtual void OnGoHome() {}
    // Walks to the home marker, beginning with a step of this length.
    virtual void OnGoHome(float /*distance*/) {}
    // Walks a road, which is listed from its end; without one he walks on.
    virtual void DisplayGoal(const std::vector<Path> & /*paths*/) {}

    // ---- Talk
    // Puts a question to him.
    virtual void AddQuestion(const HallNote &question) { questions.push_back(question); }
    // Takes the oldest question out.
    virtual Memorial GetQuestion();
    // Says a rumour, and gives the number of its lines.
    int ShowSpit(const HallNote &rumour);
    // Says a memorial and calls back; for an immediate one he only calls back.
    void ShowMessageBox(const HallNote &memorial, const MessageBox::Done &callback);
    // Says lines in the bubble that he has already; without lines he falls silent.
    void ChatShow(const std::vector<std::string> &lines, float duration);
    // Hides the bubble.
    void ChatClose();
    // Shows a short line above him.
    void ShowTipBox(const std::string &text);

    // ---- Harm
    // Sets full health.
    void InitHP(float health) { hp = _hp_original = health; }
    // His full health; below 0 until that is known.
    float HpOriginal() const { return _hp_original; }
    // A hit. Subclasses answer whether it was deadly; this one always answers true.
    virtual bool GetHurt(const Actor &attacker, float value);
    // Takes hit points, shows the bar, and gives what is left.
    virtual float Damage(float value);
    // Faints in a while, and dies of it unless he is revived.
    void OnFaint();
    // Falls to the floor.
    void OnFaintDelay();
    // Dies at his work.
    void OnFaintToDie();
    // Stops a faint at its next step.
    void OnRevive() { status = OfficerStatus::Revive; }
    // Dies and leaves his office vacant.
    void Kill();
    // Leaves the scene, as his kind does that.
    virtual void Clean() { OnDeath(); }
    // Leaves it without a trace.
    void OnDeath() { Destroy(object); }

    BlockType type = BlockType::Officer;
    BlockOfficerType sub_type{};
    OfficerAbilityType abilityType{};
    // The title of his office, and what the chronicle says when he kills the emperor.
    std::string name_value, reason;
    std::optional<HallPlace> placeData;
    OfficerRef officer;
    Ref<BasePlaceBlock> basePlace;
    // The memorial that he carries into his report.
    Memorial note;
    Ref<Label> info;
    Ref<Box> box;
    // The figure, which stands on its own place.
    Ref<SortingGroup> main_body;
    // Marks his seat as vacant.
    Ref<Object> empty;
    Ref<MessageBox> messageBox;
    Ref<TipBox> tipBox;
    Ref<ProgressBar> progress;
    // Whom or what he goes for, and the hall's markers.
    Actor target, homeObj;
    Ref<Object> battlefieldPos;
    // The number of his template and of his seat, and how many were ahead of him when he set out to report.
    int prefabId = 0, index = 0, lineIndex = 0, level = 1;
    // `distince` is how far he was from whoever saw him last.
    float hp = 1, atk = 1, positionZ = 0, distince = 0;
    bool isGobacking = false;

    MORE_FIELDS(Stepper, type, sub_type, info, main_body, empty, messageBox, prefabId, level, hp, atk)

protected:
    // Whether the reign has ended.
    static bool IsGameOver();
    // Takes a hit and leaves the scene if it is deadly; true then, or when he was gone before.
    bool DiesOf(float value);
    // Like DiesOf, at the game's speed and with a puff where he stood.
    bool FallsTo(float value);
    // Deletes the rows of his office and frees its seat.
    void Vacate();
    // Takes a sword stance at his target; `Empty` is the one that faces it.
    void TakeStance(PeopleStatus swordStatus);
    // The sword stance in the direction that he faces.
    PeopleStatus SwordAhead() const;
    // Hits his target and aims at it again.
    void Strike(float damage);

    OfficerStatus status{};

private:
    // Says lines on the side of the hall where he stands; a new bubble hangs at this height.
    void Say(std::vector<std::string> lines, float duration, float height, MessageBox::Done done);

    std::deque<HallNote> questions;
    float _hp_original = -1;
};

// The actor nearest to a point among those closer than a distance, but for one; of two as near, the earlier.
Ref<BaseOfficerBlock> NearestActor(const std::vector<Ref<BaseOfficerBlock>> &actors, Vec2 point, float distance,
                                   const Ref<BaseOfficerBlock> &except = {});

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
