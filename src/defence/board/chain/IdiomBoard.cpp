/*
 * Runs a chain of idioms in which each new one shares a character, the link, with the one before.
 * `Start` lays the first idiom; `Continue` finds candidates, deals their characters to the buttons
 * and opens cells around the link. `OnSelected` fills the cells of one direction, and when none is
 * empty `Judge` compares the word with the candidates. A match goes through `Accept`, which moves
 * the link on, and a miss ends in `OnError`. The steps share `chain`, where `_dragon` is the link
 * and `_explorerList` holds the open cells.
 */
#include "defence/board/chain/IdiomBoard.h"

#include <algorithm>
#include <array>

#include "data/idioms/IdiomExplainController.h"
#include "defence/board/AreasController.h"
#include "defence/board/BoardHud.h"
#include "defence/board/Layers.h"
#include "defence/board/chain/IdiomsController.h"
#include "defence/board/land/ItemsController.h"
#include "engine/format.h"
#include "engine/time.h"
#include "engine/tween.h"
#include "foundation/assets/ResourcesController.h"
#include "foundation/ui/AudioController.h"
#include "foundation/ui/CameraController.h"
#include "foundation/ui/Toast.h"
#include "foundation/util/CallIfThere.h"

namespace Orvane::Game::Lumbrell {

namespace Supply = Defence::IdiomsController;

namespace {

constexpr int IdiomLength = 4, LastSlot = IdiomLength - 1;

// Idioms read to the right or downwards, so only in these directions the link is their first character.
bool ReadsOutwards(DirectionType direction) {
    return direction == DirectionType::Right || direction == DirectionType::Bottom;
}

// A fresh tile on a cell.
Ref<Character> MakeTile(BoardCell cell, DirectionType direction, int slot) {
    const Ref<Character> tile = ResourcesController::GetCharacter()->Get<Character>();
    tile->PutAt(cell, BlockDepth);
    tile->direction = direction;
    tile->index = slot;
    return tile;
}

// Makes a tile a lasting part of an idiom, and a wall of the board.
void Fix(const Ref<Character> &tile, int idiomId, const std::string &word) {
    // A link passes through here once for each of its idioms: `idiomIds` gathers both ids, while
    // `idiom_id` and `idiom` keep the later one.
    tile->finish = true;
    tile->idiomIds.insert(idiomId);
    tile->idiom_id = idiomId;
    tile->idiom = word;
    tile->idiom_index = tile->index;
    tile->SetStatus(CharacterStatus::SUCCESSFUL);
    tile->object->layer = BoardLayer::Block;
    AreasController::Push(tile, true);
}

// The characters that the player may need for the candidates.
std::vector<IdiomData> CharactersOf(const std::vector<Idiom> &candidates) {
    std::vector<IdiomData> entries;
    for (const Idiom &idiom : candidates) {
        // The link's own character is on the board already and is left out: a candidate that
        // starts with it gives slots 1 to 3, one that ends with it slots 0 to 2. An idiom of
        // neither type gives all four.
        const bool ends = idiom.type == Supply::EndsWithLink;
        const int first = idiom.type == Supply::StartsWithLink ? 1 : 0;
        for (int slot = first; slot < (ends ? LastSlot : IdiomLength); ++slot)
            if (!idiom.Character(slot).empty())
                entries.emplace_back(idiom.id, idiom.Character(slot), slot, ends ? "B" : "A", idiom);
    }
    return entries;
}

// Ends the highlight of some tiles and forgets them.
void ClearHighlights(IdiomBoard::Tiles &tiles) {
    for (const Ref<Character> &tile : tiles) CallIfThere(tile, &Character::ClearHighlight);
    tiles.clear();
}

// Highlights tiles in a random one of the house colours.
void Highlight(const IdiomBoard::Tiles &tiles) {
    const Colour colour = Random::Range(0, 2) ? Colour::Hex(0xCC3A2E) : Colour::Hex(0x3E8F6E);
    for (const Ref<Character> &tile : tiles) tile->Display(colour);
}

// Hides the border of the cell that a click fills.
void HideWaitingBorder() { ResourcesController::GetCharacterBorder(false); }

}  // namespace

void IdiomBoard::Reset() {
    // Pending delayed steps are stopped before the chain is emptied, as they would otherwise run
    // on a chain without a link.
    StopAll();
    chain = {};
    if (ResourcesController::Get()) HideWaitingBorder();
}

// ---- Opening a step

void IdiomBoard::Start(const DefenceLevelIdiom &first, int idiomId, int line, bool horizontal) {
    ItemsController::Add(first.items);
    chain._idiomIdsUsed.push_back(idiomId);
    int slot = 0;
    for (const std::string &character : Utf8::Characters(first.word)) {
        const BoardCell cell = horizontal ? BoardCell{slot, line} : BoardCell{line, LastSlot - slot};
        chain._dragon = MakeTile(cell, DirectionType::Bottom, slot++);
        // The character must be set before `Fix`, which shows what `textValue` holds. The loop
        // leaves `_dragon` on the last tile, which becomes the first link.
        chain._dragon->textValue = character;
        Fix(chain._dragon, idiomId, first.word);
    }
    chain._dragon->tail = true;
    chain._group_id = 1;
    CameraController::InitCamera(GetDragonPosition().x, GetDragonPosition().y);
    After(0.5f, [this] { Continue(); });
    // The link's place is taken now, because the chain goes on after half a second and may have
    // another link when this runs.
    After(1, [first, idiomId, place = GetDragonPosition()] {
        AreasController::CalculateTerritory(false);
        boardHooks.grantAbility(first.prop_type, idiomId, first.word, place);
    });
}

void IdiomBoard::Continue() {
    if (IsFinishedIdiom()) return;
    GetIdiomOptions();
    if (chain._idiomsSelected.empty()) return OnDeadEnd();
    Exploring();
}

void IdiomBoard::GetIdiomOptions() {
    chain._idiomsSelected = Candidates(chain._group_id, chain._dragon->textValue, chain._idiomIdsUsed);
    std::vector<IdiomData> entries = CharactersOf(chain._idiomsSelected);
    BoardHud::BindDragings(entries, !IsFirstLevel());
}

void IdiomBoard::Exploring() {
    using enum DirectionType;
    Supply::Directions directions;
    // Each direction with room gets its cells before the hints are chosen from the list. That
    // order works because a cell asks for its hint only after a delay.
    for (const DirectionType direction : {Right, Left, Bottom, Top})
        if (Open(direction)) directions.push_back(direction);
    const bool canGoOn =
        IsFirstLevel() ? Supply::SetHintsGuideWord(directions) : Supply::SetHintsRandomWord(directions);
    KeepExplorers(directions);
    if (!canGoOn) OnDeadEnd();
}

bool IdiomBoard::Open(DirectionType direction) {
    const BoardCell link = chain._dragon->Cell();
    // All three cells are checked before one is made, so a blocked direction leaves no half-built
    // row behind.
    for (int step = 1; step <= LastSlot; ++step)
        if (!Allows(link.Towards(direction, step)) || AreasController::At(link.Towards(direction, step))) return false;
    for (int step = 1; step <= LastSlot; ++step) {
        // To the right, steps 1, 2, 3 are slots 1, 2, 3 and the link is slot 0. To the left they
        // are slots 2, 1, 0 and the link is slot 3.
        const int slot = ReadsOutwards(direction) ? step : LastSlot - step;
        const Ref<Character> cell = MakeTile(link.Towards(direction, step), direction, slot);
        cell->SetStatus(CharacterStatus::EXPLORE);
        // This has to follow the change of state, which gives the background a colour of its own.
        cell->BackgroundBlink();
        chain._explorerList.push_back(cell);
    }
    return true;
}

void IdiomBoard::KeepExplorers(const std::vector<DirectionType> &directions) {
    // An empty list of directions removes every open cell. A reference whose object is destroyed
    // compares equal to null, and the erase below relies on that.
    for (const Ref<Character> &cell : chain._explorerList)
        if (std::ranges::count(directions, cell->direction) == 0) Destroy(cell->object);
    std::erase(chain._explorerList, nullptr);
}

Ref<Character> IdiomBoard::IsBound(Vec2 point) const {
    // A cell at x = 2 takes points between 1.5 and 2.5, both ends excluded, so a drop exactly on
    // an edge hits nothing.
    for (const Ref<Character> &cell : chain._explorerList)
        if (std::abs(point.x - float(cell->x)) < 0.5f && std::abs(point.y - float(cell->y)) < 0.5f) return cell;
    return {};
}

std::optional<std::string> IdiomBoard::HintFor(DirectionType direction, int slot) {
    return Supply::GetHintsWord(direction, slot);
}

void IdiomBoard::ShowExploerHints() {
    for (const Ref<Character> &cell : chain._explorerList)
        if (cell->Status() == CharacterStatus::EXPLORE) cell->ShowHints();
}

void IdiomBoard::PointOut(const Idiom &candidate) {
    // Both candidates may be pointed out at once, so the colour tells which button belongs to which cell.
    const bool starts = candidate.type == Supply::StartsWithLink;
    const Colour colour = starts ? Colour::Hex(0xFF7A1A) : Colour::Hex(0x1E90FF);
    for (const Ref<Character> &cell : chain._explorerList) {
        // Candidates that start with the link fit only the cells to the right or below, the others
        // only those to the left or above. Slots with a hint need no button and are passed over.
        if (ReadsOutwards(cell->direction) != starts || candidate.GetHintsWord(cell->index)) continue;
        cell->Beckon(colour);
        BoardHud::PointOut(candidate.Character(cell->index), colour);
    }
}

// ---- Placing a character

bool IdiomBoard::OnSelected(const Ref<DragingButton> &button, CharacterActionType act) {
    // The target is looked up first, since a drop is located by the button's position and the next
    // line resets that.
    const Ref<Character> target = TargetOf(button, act);
    BoardHud::ResetButtonPos(button);
    if (!target) return false;
    // The first character commits the player to its direction: of up to twelve open cells, three
    // remain.
    KeepExplorers({target->direction});
    button->SetActive(false);
    target->Active(button->NewWord());
    target->draging = button;
    target->SetStatus(CharacterStatus::SELECTED);
    target->PlayAnim();
    AudioController::Get()->Play("board_place");
    // While a cell is still empty the answer is false. It is true only when this character
    // completed a right idiom.
    return !WaitForNext() && Judge();
}

Ref<Character> IdiomBoard::TargetOf(const Ref<DragingButton> &button, CharacterActionType act) {
    if (act == CharacterActionType::Click) {
        // Only `WaitForNext` makes a cell wait, so a click finds no target until a first character
        // has been dragged in.
        const auto waiting = std::ranges::find(chain._explorerList, CharacterStatus::WAITING_FOR_SELECT,
                                               [](const Ref<Character> &cell) { return cell->Status(); });
        return waiting == chain._explorerList.end() ? Ref<Character>() : *waiting;
    }
    const Ref<Character> cell = IsBound(button->WorldPoint());
    if (!cell) return {};
    // A quick player drops before the hints have come, which would then cover his character.
    ShowExploerHints();
    if (!cell->HasHint()) return cell;
    Toast::Show("这是正确的文字，无需选择！", 2);
    return {};
}

bool IdiomBoard::WaitForNext() {
    for (const Ref<Character> &cell : chain._explorerList) {
        // A hinted cell holds its hint in `textValue` and is skipped, so the player is asked only
        // for the characters that are missing.
        if (!cell->textValue.empty()) continue;
        cell->SetStatus(CharacterStatus::WAITING_FOR_SELECT);
        return true;
    }
    HideWaitingBorder();
    return false;
}

bool IdiomBoard::Judge() {
    // Every slot starts with the link's character and the three cells overwrite their own, which
    // leaves it in the one slot they do not have. To the right that is slot 0, to the left slot 3.
    std::vector<std::string> slots(IdiomLength, chain._dragon->textValue);
    for (const Ref<Character> &cell : chain._explorerList) {
        slots[size_t(cell->index)] = cell->textValue;
        cell->SetStatus(CharacterStatus::EXPLORE_COMPLETED);
    }
    const auto match = std::ranges::find(chain._idiomsSelected, Join(slots, ""), &Idiom::word);
    if (match != chain._idiomsSelected.end()) {
        // A copy is passed on, so the idiom stays valid if the list of candidates is filled anew
        // while the success is handled.
        Accept(Idiom(*match));
        return true;
    }
    // Only the characters that the player chose are marked as wrong; hinted cells keep their look.
    for (const Ref<Character> &cell : chain._explorerList)
        if (!cell->HasHint()) cell->ShowError();
    AudioController::Get()->Play("board_wrong");
    OnError();
    return false;
}

void IdiomBoard::Accept(const Idiom &idiom) {
    Tiles tiles = std::exchange(chain._explorerList, {});
    // The outermost cell, last in the list, becomes the new link, and the old link joins the tiles
    // at the end. From a link at (3, 0) to the right, the tiles are x = 4, 5, 6, 3 and the new
    // link is at 6.
    tiles.push_back(std::exchange(chain._dragon, tiles.back()));
    chain._dragon->tail = true;
    // Old highlights end before the new one begins, because the old link is in both groups and
    // would lose its colour again.
    ClearHighlights(chain._preList);
    ClearHighlights(chain._listCharactersTemp);
    for (const Ref<Character> &tile : tiles) Fix(tile, idiom.id, idiom.word);
    // Comes after `Fix`, which paints the tiles white and enters the ids without which `Display`
    // does not pulse.
    Highlight(tiles);
    chain._preList = tiles;
    chain._idiomIdsUsed.push_back(idiom.id);
    chain._group_id = idiom.group_id + 1;
    OnSuccess(idiom, tiles);
}

void IdiomBoard::RunMissile(const Tiles &tiles) {
    const Ref<Object> missile = ResourcesController::Missile();
    // It starts on the last tile and then visits them in order, so it ends where it began, after
    // 0.2 seconds per tile.
    missile->SetPosition(tiles.back()->Position());
    ResourcesController::MissilePlay();
    TweenSequence run(missile);
    for (const Ref<Character> &tile : tiles) {
        run.Append(Tweens::Move(missile, tile->Position(), 0.2f).Ease(Ease::Linear));
        run.Call([tile] { CallIfThere(tile, &Character::PlayAnim); });
    }
    run.Call(ResourcesController::MissileStop);
}

// ---- Taps on tiles

void IdiomBoard::CleanQAError() {
    bool isUntouched = true;
    for (const Ref<Character> &cell : chain._explorerList) {
        using enum CharacterStatus;
        // Marked cells return to their placed look with their characters kept, so the player can
        // exchange just the one he doubts.
        if (cell->Status() == EXPLORE_ERROR) cell->SetStatus(SELECTED);
        if (cell->Status() != EXPLORE && cell->Status() != WAITING_FOR_SELECT) isUntouched = false;
    }
    // If a cell is in any state but open or waiting, the chosen direction stands. Otherwise the
    // step starts over and the other directions are offered again.
    if (!isUntouched) return;
    // The old cells must go before `Exploring`, which appends new ones to the same list.
    KeepExplorers({});
    BoardHud::ResetButtonPos({});
    HideWaitingBorder();
    Exploring();
}

void IdiomBoard::SelectSames(const std::set<int> &idiomIds) {
    ClearHighlights(chain._listCharactersTemp);
    for (const int id : idiomIds)
        for (const Ref<BaseBlock> &tile : AreasController::SelectSame(id))
            chain._listCharactersTemp.push_back(tile->Get<Character>());
    Highlight(chain._listCharactersTemp);
    // A link belongs to two idioms and highlights both. An explanation is shown only where the
    // tile leaves no doubt which idiom is meant.
    if (idiomIds.size() != 1) return;
    if (const auto idiom = Supply::SelectsIdiom(*idiomIds.begin()))
        After(0.1f, [idiom] { IdiomExplainController::Get()->Show(*idiom); });
}

}  // namespace Orvane::Game::Lumbrell
