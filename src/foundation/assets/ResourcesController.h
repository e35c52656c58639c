// What every scene shares: objects made from templates, some of them pooled, and a few pictures.
#pragma once

#include <string>
#include <vector>

#include "engine/draw.h"
#include "foundation/assets/ObjectPool.h"
#include "foundation/ui/MessageBox.h"
#include "foundation/ui/ProgressBar.h"
#include "foundation/ui/SceneSingleton.h"
#include "foundation/ui/TipBox.h"

namespace Orvane::Game::Lumbrell {

ENUM(ContainerType, EFFECTS = 0, PATHS = 1, DUST = 2)

// A scene brings it along. Pictures are fields by name, templates by path; a mode's scene may name its own.
class ResourcesController : public SceneSingleton<ResourcesController> {
public:
    // ---- Pictures
    // The lamp that is on from status 1.
    static std::string GetStatusIcon(int status);
    // Below 0 any but the last one, else the first.
    static std::string GetHammer(int level);
    // The pictures of a character's tile.
    static std::string CharacterStyleBlack();
    static std::string CharacterStyleWhite();
    static std::string CharacterStyleForSelect();

    // ---- New copies. What stands on a tile or a coin block belongs to the modes, which get their component from it.
    // A tile for a character.
    static Ref<Object> GetCharacter();
    // A coin block.
    static Ref<Object> GetGold();
    // A speech bubble.
    static Ref<MessageBox> GetMessageBox();
    // A bubble for a short line.
    static Ref<TipBox> GetTipBox();
    // An officer's bar; nothing where the scene names none.
    static Ref<ProgressBar> GetProgressBarOfficer();
    // Effects that play by themselves where they are put, and are gone after 5 seconds.
    static Ref<Particles> GetMatchSuccessedEffect();
    static Ref<Particles> GetMatchFailedEffect();
    static Ref<Object> GetGainEffect();
    static Ref<Object> GetGainMagicBuffYellow();
    // The border of a tile.
    static Ref<Object> GetBorder();
    // Destroys it.
    static void RecycleBorder(const Ref<Object> &border) { Destroy(border); }

    // ---- One of each in a scene
    // The border around a person, shown or hidden.
    static Ref<Object> GetPeopleBorder(bool isShow);
    // That around a character.
    static Ref<Object> GetCharacterBorder(bool isShow);
    // The marker on a block; nothing without a block.
    static Ref<Object> GetActive(const Ref<Component> &land, bool isShow);
    // A new marker, which becomes the scene's.
    static Ref<Object> GetActiveClone(const Ref<Component> &block, bool isShow);
    static Ref<Object> GetActiveClone(int x, int y, bool isShow);
    static Ref<Object> GetActiveClone();
    // Shows the scene's missile.
    static void MissilePlay() { Get()->missile->SetActive(true); }
    // Hides it.
    static void MissileStop() { Get()->missile->SetActive(false); }
    // The missile itself.
    static Ref<Object> Missile() { return Get()->missile; }

    // Puts an object where others of its kind are; DUST is the scene's root.
    static void SetParent(ContainerType type, const Ref<Object> &obj);

    // ---- Pooled
    // A puff of dust; the caller places and plays it. It is there for others again after 5 seconds.
    static Ref<Particles> GetDustDirtyEffect();
    static Ref<Particles> GetDustDirtyPoofSoftEffect();
    // Flying coins and notes wait far to the right of where they landed. The caller places and moves them.
    static Ref<Object> GetGoldObj();
    static void RecycleGoldObj(const Ref<Object> &obj);
    static Ref<Object> GetCashObj();
    static void RecycleCashObj(const Ref<Object> &obj);
    // A unit's bar; nothing where the scene names none.
    static Ref<ProgressBar> GetProgressBar();
    // Hides a bar and lets it wait.
    static void RecycleProgressBar(const Ref<ProgressBar> &bar);

    std::string sp_hungryBasket = "sp_hungryBasket", sp_hungryKnife = "sp_hungryKnife", sp_statusOn = "sp_statusOn",
                sp_statusOff = "sp_statusOff", sp_musicOn = "sp_musicOn", sp_musicOff = "sp_musicOff",
                sp_tabNormal = "sp_tabNormal", sp_tabSelected = "sp_tabSelected", sp_increase = "sp_increase",
                sp_decrease = "sp_decrease", characterStyleBlack = "characterStyleBlack",
                characterStyleWhite = "characterStyleWhite", characterStyleForSelect = "characterStyleForSelect";
    std::vector<std::string> hammers{"hammer_1", "hammer_2", "hammer_3", "hammer_4"};

    std::string messageBoxObj = "MessageBox", tipBox = "TipBox", progressBarOfficerObj = "ProgressBarOfficer",
                progressBarObj = "ProgressBar", cashObj = "CashAnim", goldAnimObj = "GoldAnim",
                blockBorderObj = "BlockBorder", blockPeopleBorderObj = "BlockPeopleBorder", goldObj = "GoldBlock",
                activeObj = "LandMarker", soldierSelectObj = "SoldierSelect", characterObj = "CharacterTile",
                dustDirtyPoofObj = "DustDirtyPoof", dustDirtyPoofSoftObj = "DustDirtyPoofSoft",
                gainEffectObj = "GainEffect", gainMagicBuffYellowObj = "GainMagicBuffYellow",
                matchSuccessedEffectObj = "MatchSuccessedEffect", matchFailedEffectObj = "MatchFailedEffect";
    // An object of the scene.
    Ref<Object> missile;

    FIELDS(sp_hungryBasket, sp_hungryKnife, sp_statusOn, sp_statusOff, sp_musicOn, sp_musicOff, sp_tabNormal,
           sp_tabSelected, sp_increase, sp_decrease, characterStyleBlack, characterStyleWhite, characterStyleForSelect,
           hammers, messageBoxObj, tipBox, progressBarOfficerObj, progressBarObj, cashObj, goldAnimObj, blockBorderObj,
           blockPeopleBorderObj, goldObj, activeObj, soldierSelectObj, characterObj, dustDirtyPoofObj,
           dustDirtyPoofSoftObj, gainEffectObj, gainMagicBuffYellowObj, matchSuccessedEffectObj, matchFailedEffectObj,
           missile)

private:
    Ref<Object> people_border, border, active;
    Parked<Particles> _dustDirtyEffects, _dustDirtyPoofSoftEffects;
    Parked<Object> _goldObjs;
    static inline Ref<Object> effectContainer, pathsContainer;
    static inline Parked<Object> cashObjs;
    static inline Parked<ProgressBar> progressBarObjs;
};

}  // namespace Orvane::Game::Lumbrell
