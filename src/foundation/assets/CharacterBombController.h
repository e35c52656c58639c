// Throws the characters of idioms: at the enemies of the defence, and around the hero.
#pragma once

#include <string>

#include "foundation/assets/CharacterBomb.h"
#include "foundation/assets/ObjectPool.h"
#include "foundation/ui/SceneSingleton.h"

namespace Orvane::Game::Lumbrell::Defence {

class CharacterBombController : public LazySingleton<CharacterBombController> {
public:
    // One bomb of a volley, after a tenth of a second for each that comes before it.
    static void PlayBombAnim(int index, const std::string &word, Vec3 start, const Ref<Component> &block, float atk);
    // Four harmless bombs of one character that come down around a point.
    static void DisplayBomb(const std::string &word, Vec3 start, Vec3 end);

    // The bomb that has waited longest, or a new one.
    static Ref<Object> GetBombObj();
    // Lets a bomb wait out of sight.
    static void RecycleBomb(const Ref<Object> &obj);

    // The path of the bomb's template.
    std::string bombObj = "CharacterBomb";
    // Seconds that a launch lasts after its bomb has left.
    static inline float time = 0.06f;

    FIELDS(bombObj)

private:
    // What PlayBombAnim and DisplayBomb run.
    static Routine Launch(int index, std::string word, Vec3 start, Ref<Component> block, float atk);
    static Routine Spray(std::string word, Vec3 start, Vec3 end);
    // A bomb with its character, ready to fly.
    static Ref<CharacterBomb> Load(const std::string &word, Vec3 start, float scale);

    Parked<Object> _bombObjs;
};

}  // namespace Orvane::Game::Lumbrell::Defence
