/*
 * Keeps the look of a seat in step with the row of its office and ties an actor to it. The ways to
 * fill a seat first call IsHeld, which refreshes place_data, then ShowVacant, and then Seat, which
 * copies from that row to the actor. LoadOfficer and CreateOfficer choose the actor by office,
 * Display by the template number in the row. An officer who enters is queued to walk in, while one
 * who is there at once goes straight onto the mat.
 */
#include "court/hall/BlockPlace.h"

#include "court/hall/OfficerResourceController.h"
#include "court/hall/OfficersController.h"
#include "court/hall/OfficersReportController.h"
#include "court/hall/actors/BaseOfficerBlock.h"
#include "data/player/EmpUser.h"
#include "empire/records/OfficerHelper.h"
#include "engine/format.h"
#include "engine/tween.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(BlockPlace, "ZurezaDeru.BlockPlace");

void BlockPlace::FirstFrame() {
    // Before a reign the labels are left alone, and OnStart shows them later; the vacancy marks
    // are set in both cases.
    if (EmpUser::IsStart()) ShowLabels();
    ShowVacant(!IsHeld());
}

void BlockPlace::OnStart() {
    ShowLabels();
    // The cast keeps the fraction: a delay of 5 waits 0.5 seconds, where whole numbers would give
    // 0.
    After(float(delay) / 10, [this] { PlayAnim(); });
}

void BlockPlace::ShowLabels() {
    furniture->SetActive(true);
    const OfficerInfo office = OfficerHelper::GetOfficerInfo(sub_type);
    WriteBanner(office);
    tx_name->text = Utf8::Cut(office.name, 0, 1);
    tx_status->colour = ststus_color;
}

void BlockPlace::WriteBanner(const OfficerInfo &office) {
    // The largest type on a banner, and what all its characters may take together.
    constexpr float BannerFont = 0.34f, BannerHeight = 0.98f;
    // A longer title would be too small in one column: it stands in two lines on a wider banner.
    constexpr int MostInColumn = 3, HalfTitle = 2;
    constexpr float WideFont = 0.29f, WideBanner = 1.04f;
    const std::string &title = office.full_name;
    const int length = int(Utf8::Length(title));
    if (length <= MostInColumn) {
        tx_fullName->text = office.name;
        // Two characters could take 0.49 apiece and are held to 0.34; three get about 0.327, so
        // that the column still fits.
        tx_fullName->font = std::min(BannerFont, BannerHeight / float(length));
        return;
    }
    // A title of four characters is split two and two.
    tx_fullName->text = Utf8::Cut(title, 0, HalfTitle) + "\n" + Utf8::Cut(title, HalfTitle, HalfTitle);
    tx_fullName->font = WideFont;
    banner->size.x = WideBanner;
}

void BlockPlace::ShowVacant(bool isVacant) {
    // The collider is on while the seat is vacant and off while it is held.
    box->SetEnabled(isVacant);
    empty->SetActive(isVacant);
    // The seat of BingShouWei never asks for an officer, even when it is vacant.
    enemyObj->SetActive(isVacant && sub_type != BlockOfficerType::BingShouWei);
}

Ref<BaseOfficerBlock> BlockPlace::LoadOfficer(bool isEntering) {
    // He may have been appointed while the others were still coming in.
    if (officerBlock) return officerBlock;
    const bool isHeld = IsHeld();
    ShowVacant(!isHeld);
    // For a vacant office nothing is seated, officerBlock stays empty, and the next line ends the
    // call.
    if (isHeld) Seat(OfficerResourceController::GetOfficerBlock(sub_type));
    if (!officerBlock) return {};
    if (isEntering) {
        // He is not put on the mat here, nor listed as idle, since he still has to walk in.
        OfficersController::PushEntering(officerBlock);
        return officerBlock;
    }
    PutOnMat();
    OfficersReportController::AddIdler(officerBlock);
    officerBlock->OnStartWorking();
    return officerBlock;
}

Ref<BaseOfficerBlock> BlockPlace::CreateOfficer() {
    ShowVacant(!IsHeld());
    // The row must exist by now: value() throws when IsHeld found none.
    place_data.value().place_index = index;
    Seat(OfficerResourceController::GetOfficerBlock(sub_type));
    return officerBlock;
}

void BlockPlace::Display() {
    const bool isHeld = IsHeld();
    ShowVacant(!isHeld);
    // Past this line the row is known to exist, so place_data can be read without a further test.
    if (!isHeld || officerBlock) return;
    Seat(OfficerResourceController::GetOfficerById(place_data->prefab_id));
    if (officerBlock) PutOnMat();
}

// Needs a filled place_data, which IsHeld provides beforehand. An empty actor is stored too, which
// leaves the seat without an officer.
void BlockPlace::Seat(const Ref<BaseOfficerBlock> &actor) {
    officerBlock = actor;
    if (!actor) return;
    actor->sub_type = sub_type;
    actor->name_value = place_data->name;
    actor->basePlace = this;
    actor->SetIndex(index);
}

void BlockPlace::PutOnMat() {
    officerBlock->object->SetParent(object);
    // The depth grows by 20 per seat, so index 3 lies at 60. It is relative to the seat, which is
    // why the parent is set first.
    officerBlock->object->SetLocalPosition({0, 0, float(index * 20)});
}

// Lets go of the actor without destroying him, and marks the seat vacant without reading the row.
void BlockPlace::Reset() {
    ShowVacant(true);
    officerBlock = {};
}

void BlockPlace::Display(Colour colour) {
    Tweens::ColourTo(background->object, colour, 1);
    tx_name->colour = Palette::White;
}

void BlockPlace::BackgroundBlink() {
    background->colour = Palette::Clear;
    Tweens::Rewind(object);
}

void BlockPlace::BackgroundBlinkStop() {
    Tweens::Rewind(object);
    Tweens::Rewind(background->object);
    // Set last, so that rewinding the fade that Display(Colour) started cannot replace it. 64 of
    // 255 is about a quarter opaque.
    background->colour = Palette::White.WithAlpha(64 / 255.f);
}

void BlockPlace::SetTextValue(const std::string &text) {
    if (tx_name) tx_name->text = text;
}

void BlockPlace::SetTextTipValue(const std::string &text) {
    if (tx_status) tx_status->text = text;
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
