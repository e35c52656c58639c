// A name that is taken twice logs an error, and a logged error fails ./check.
#include <gtest/gtest.h>

#include "engine/database.h"
#include "engine/game.h"
#include "engine/hook.h"
#include "engine/object.h"
#include "engine/resources.h"
#include "support/errors.h"

namespace {

// A second class for a component name that is already in use: registering it as "Sprite" has to
// log the clash.
class Impostor : public Component {};

// Each argument makes a distinct type with the same fields, so Twin<1>, Twin<2> and Twin<3> can
// compete for one table name.
template <int> struct Twin {
    int id = 0;
    FIELDS(id)
    KEY(id)
};

TEST(Names, OfComponentsCommandsAndHooksAreTakenOnce) {
    COMPONENT_NAMED(Impostor, "Sprite");
    EXPECT_TRUE(Logged("two component classes are called Sprite"));
    AddScriptCommand("tap", {});
    EXPECT_TRUE(Logged("two script commands are called tap"));
    static Hook<void()> hook;
    FILL(hook, [] {});
    FILL(hook, [] {});
    EXPECT_TRUE(Logged("is filled twice"));
}

TEST(Names, OfTablesAreSharedOnlyOnPurpose) {
    RECORD_NAMED(Twin<1>, "Twins");
    RECORD_SHARING(Twin<2>, "Twins");
    // Declared sharing is no clash. This check has to stand before Twin<3>, whose plain
    // registration does log an error.
    EXPECT_TRUE(NoUnexpectedErrors());
    RECORD_NAMED(Twin<3>, "Twins");
    EXPECT_TRUE(Logged("two records use the table Twins"));
}

TEST(Names, OfTemplatesScenesAndAnimatorsAreTakenOnce) {
    const std::pair<std::string, const char *> cases[] = {
        {"Toast", "<Node/>"},
        {"BaseScene", "<Scene/>"},
        {"figure", R"(<Animator><State name="a"/></Animator>)"},
        {"dialog", R"(<Animators><Animator name="dialog"><State name="a"/></Animator></Animators>)"},
    };
    for (const auto &[name, markup] : cases) {
        // The hero/ folder does not keep names apart: hero/Toast.xml still clashes as Toast.
        Resources::AddTemplates("hero/" + name + ".xml", markup);
        EXPECT_TRUE(Logged("the name " + name + " is taken"));
    }
}

TEST(Names, OfTheStatesOfAnAnimatorAreTakenOnce) {
    Resources::AddTemplates("echo.xml", R"(<Animator><State name="a"/><State name="a"/></Animator>)");
    EXPECT_EQ(std::ranges::count(Resources::CheckAll(), "echo.xml:1: a second state a"), 1);
}

TEST(Names, AnErrorThatNobodyExpectedFailsItsTest) {
    Log::Error("taken twice");
    EXPECT_FALSE(NoUnexpectedErrors());
}

}  // namespace
