// The seat of an office: its banner, its mat, and the sign that asks for an officer while it is vacant.
#pragma once

#include <string>

#include "court/hall/BasePlaceBlock.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

struct OfficerInfo;

class BlockPlace : public BasePlaceBlock {
public:
    static constexpr Colour df_color = Colour::Hex(0x602810), ststus_color = Colour::Hex(0x5A1E1E, 200 / 255.f);

    // Takes its collider.
    void Created() override { box = Get<Box>(); }
    // Shows itself once a reign has begun.
    void FirstFrame() override;
    // Shows itself, and springs up after its delay.
    void OnStart();
    // Springs up.
    void PlayAnim() { PlayAnimatorTrigger("play", 1); }

    // ---- Its officer
    Ref<BaseOfficerBlock> InitOfficer() override { return LoadOfficer(true); }
    // Makes the actor of the stored officer, who walks in or is there at once.
    Ref<BaseOfficerBlock> LoadOfficer(bool isEntering);
    // Makes the actor of a new officer.
    Ref<BaseOfficerBlock> CreateOfficer();
    // Shows the actor that its row names, or that it is vacant.
    void Display();
    void Reset() override;

    // ---- Its look
    void Display(Colour colour) override;
    // Hides the mat.
    void BackgroundBlink();
    // Lets the mat show faintly.
    void BackgroundBlinkStop();
    // The character on the mat.
    std::string TextValue() const { return tx_name ? tx_name->text : ""; }
    // Writes that.
    void SetTextValue(const std::string &text);
    // The remark below it.
    std::string TextTipValue() const { return tx_status ? tx_status->text : ""; }
    // Writes that.
    void SetTextTipValue(const std::string &text);
    // Gives the character its usual colour.
    void SetDefaultColor() { tx_name->colour = df_color; }

    // All that is seen of it; its officer stays when that is hidden.
    Ref<Object> furniture;
    // The sign that asks for an officer.
    Ref<Object> enemyObj;
    Ref<Sprite> banner;
    Ref<Label> tx_name, tx_fullName, tx_status;
    // In tenths of a second.
    int delay = 0;

    MORE_FIELDS(BasePlaceBlock, furniture, enemyObj, banner, tx_name, tx_fullName, tx_status, delay)

private:
    // Shows the furniture with the office's name.
    void ShowLabels();
    // Writes the title on the banner.
    void WriteBanner(const OfficerInfo &office);
    // Shows or hides the marks of a vacant seat.
    void ShowVacant(bool isVacant);
    // Makes an actor its officer.
    void Seat(const Ref<BaseOfficerBlock> &actor);
    // Puts its officer on the mat.
    void PutOnMat();
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
