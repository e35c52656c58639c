// Presses every button of every memorial. Whoever derives from it says how: without a hall, or by real taps in one.
#pragma once

#include <regex>

#include "court/CourtTest.h"

class EveryOption : public CourtTest {
protected:
    // Puts the books into the state from which each press starts.
    virtual void Prepare() { Found(); }
    // Presents a memorial and presses a button; gives the lines that were told, and whether the dialog has ended.
    virtual bool PresentAndPress(HallNote note, int index, Texts &told) = 0;

    // Goes through all memorials whose place in the list is `part` modulo `parts`, and gives the presses that left the
    // dialog open.
    Texts PressAll(size_t part = 0, size_t parts = 1) {
        Texts leftOpen;
        const std::vector<StagedMemorial> all = StagedMemorials::All();
        for (size_t place = part; place < all.size(); place += parts) PressEach(all[place], leftOpen);
        return leftOpen;
    }

private:
    // Fails for a text that still has a placeholder, a number that is none, or the tail of a rounding error.
    static void ExpectFinished(const std::string &text) {
        static const std::regex unfinished(R"(\$[a-z]|\{\d|xxx|@|nan|NaN|inf|\d\.\d{4})");
        EXPECT_FALSE(std::regex_search(text, unfinished)) << text;
    }

    // Presses each button of one memorial, every time in a new empire.
    void PressEach(const StagedMemorial &staged, Texts &leftOpen) {
        SCOPED_TRACE(staged.name);
        Prepare();
        const HallNote note = staged.make().value();
        EXPECT_NE(note.note, "");
        ExpectFinished(Join({note.title, note.sub_title, note.note, note.idea, note.info, note.place, note.data}, " "));
        int buttons = 0;
        for (int index = 0; index < OptionCount; ++index) {
            if (OptionLabel(note, index).empty()) continue;
            if (buttons++ > 0) Prepare();
            Texts told = {OptionLabel(note, index)};
            if (!PresentAndPress(note, index, told)) leftOpen.push_back(staged.name + " " + told.front());
            for (const auto &row : Db().Rows("SELECT note FROM HallHistory UNION SELECT info || note FROM HallMessage "
                                             "UNION SELECT name || info FROM HallTask"))
                told.push_back(row[0]);
            ExpectFinished(Join(told, "\n"));
        }
        EXPECT_TRUE(buttons > 0 || note.show_type == NoteShowType::Submitted) << "it could not be left";
    }
};
