// The base of the weather that nature's powers bring over a battle.
#pragma once

#include <string>
#include <string_view>

#include "engine/draw.h"
#include "foundation/assets/ObjectPool.h"
#include "foundation/ui/BaseDialogController.h"

namespace Orvane::Game::Lumbrell {

// Stands under the main camera, so that the weather follows the view.
class BaseEffectController : public Component {
public:
    // Begins and ends the weather.
    virtual void Show() {}
    virtual void OnClose() {}

    // A copy of a template at the scene's root.
    static Ref<Object> GetObj(std::string_view path) { return Instantiate(path); }
    // The controller itself while it lives, else a new one from the template under the main camera.
    static Ref<BaseEffectController> InitBase(const Ref<BaseEffectController> &instance, std::string_view path);
    // The dialog itself while it lives, else a new one from the template, at the scene's root.
    static Ref<BaseDialogController> InitBaseToSence(const Ref<BaseDialogController> &instance, std::string_view path) {
        return BaseDialogController::InitBaseToSence(instance, path);
    }

    // A strike for the caller to place and play: one that waits, or a new one that waits from 5 seconds on.
    Ref<Particles> GetFireEffect();

    // The path of the strike's template.
    std::string explosionFireballObj;

    FIELDS(explosionFireballObj)

protected:
    // Strikes down the enemies that are there now, one after the other, and then says so.
    Routine HurtAllEnemies();
    // Strikes one enemy down.
    void Strike(const Ref<Component> &enemy);

private:
    Parked<Particles> _effects;
};

}  // namespace Orvane::Game::Lumbrell
