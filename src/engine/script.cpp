// Scripts that play the game as a player would: by touching the screen and looking at it. What flaws.h finds
// fails them.
#include <algorithm>
#include <ctime>
#include <filesystem>
#include <map>
#include <sstream>

#include "engine/draw.h"
#include "engine/format.h"
#include "engine/game.h"
#include "engine/hand.h"
#include "engine/internal/events.h"
#include "engine/internal/flaws.h"
#include "engine/internal/targets.h"
#include "engine/log.h"
#include "engine/parse.h"
#include "engine/resources.h"
#include "engine/sound.h"
#include "engine/time.h"
#include "engine/ui.h"

namespace {

using Words = std::vector<std::string>;

struct Failure : std::runtime_error {
    using std::runtime_error::runtime_error;
};

struct Order {
    int number;
    Words words;
};

struct Play {
    std::string file;
    std::vector<Order> lines;
    size_t next = 0;
    std::optional<Routine> current;
    // Open repetitions: the line after "repeat", and how often it still runs.
    std::vector<std::pair<size_t, int>> loops;
    int errorsSeen = 0;
    std::vector<std::string> unexpected;
    bool running = false, failed = false;
    int restart = 0, frames = 0;
};
Play play;

// What answers "expect row", by name; the player's database has none.
std::map<std::string, ScriptQuery, std::less<>> databases;

// All commands by name.
std::map<std::string, ScriptRoutine, std::less<>> &Commands() {
    static auto *commands = new std::map<std::string, ScriptRoutine, std::less<>>;
    return *commands;
}

// ---- Words and numbers

// Splits a line at blanks; quotes keep them, and # begins a comment where a word could begin.
Words SplitWords(std::string_view line) {
    Words words;
    bool open = false, quoted = false;
    for (const char c : line) {
        const bool blank = c == ' ' || c == '\t' || c == '\r';
        if (c == '"') {
            quoted = !quoted;
            if (!open) words.emplace_back();
            open = true;
        } else if (blank && !quoted) {
            open = false;
        } else if (c == '#' && !open) {
            break;
        } else {
            if (!open) words.emplace_back();
            open = true;
            words.back() += c;
        }
    }
    if (quoted) throw Failure("a quote has no end");
    return words;
}

// The number that a word is, if it is one.
std::optional<double> Number(std::string_view text) { return ParseNumber<double>(text); }

// The number at an index; throws when there is none.
double NumberAt(const Words &words, size_t index) {
    const std::optional<double> value = index < words.size() ? Number(words[index]) : std::nullopt;
    if (!value) throw Failure("a number is missing" + (index < words.size() ? " at \"" + words[index] + "\"" : ""));
    return *value;
}

// The word at an index; throws when there is none.
const std::string &WordAt(const Words &words, size_t index) {
    if (index >= words.size()) throw Failure("a word is missing");
    return words[index];
}

// The words from an index on, with blanks between them.
std::string Rest(const Words &words, size_t from) {
    return Join({words.begin() + long(std::min(from, words.size())), words.end()}, " ");
}

// ---- Targets

// The point that two numbers name.
std::optional<Vec2> ReadPoint(const std::string &text) {
    std::istringstream numbers(text);
    Vec2 point;
    if (std::string more; numbers >> point.x >> point.y && !(numbers >> more)) return point;
    return {};
}

// Where to touch a point of the world; `problem` says why that is impossible.
std::optional<Vec2> WorldPoint(Vec2 world, const std::string &target, std::string &problem, bool onlyPlace) {
    const Vec2 point = Camera::WorldToScreen(world);
    if (onlyPlace || Hand::Reaches(world)) return point;
    const Ref<Object> cover = Input::ElementAt(point);
    problem = target + (cover ? " is covered by " + Targets::PathOf(*cover) : " is off the screen");
    return {};
}

// Where to touch a target; `problem` says why that is impossible.
std::optional<Vec2> PointOf(const std::string &target, std::string &problem, bool onlyPlace = false) {
    constexpr std::string_view World = "world ";
    if (const std::optional<Vec2> screen = ReadPoint(target)) return screen;
    if (target.starts_with(World))
        if (const std::optional<Vec2> world = ReadPoint(target.substr(World.size())))
            return WorldPoint(*world, target, problem, onlyPlace);
    Vec2 point;
    const std::vector<Object *> objects = Targets::Named(target);
    problem = objects.empty() ? "there is no " + target : "";
    // The topmost is drawn last.
    for (auto object = objects.rbegin(); object != objects.rend(); ++object) {
        const std::string reason = Targets::FindPoint(**object, point);
        if (reason.empty()) return point;
        problem = target + " " + reason;
    }
    if (!onlyPlace || objects.empty()) return {};
    return Targets::AreaOf(*objects.front()).Centre();
}

// Waits as a player waits for a dialog to open, at most a second.
Routine Reach(std::string target, std::shared_ptr<Vec2> point, bool onlyPlace) {
    constexpr int PatienceFrames = 60;
    std::string problem;
    for (int frame = 0;; ++frame) {
        if (const std::optional<Vec2> found = PointOf(target, problem, onlyPlace)) {
            *point = *found;
            co_return;
        }
        if (frame >= PatienceFrames) throw Failure(problem);
        co_await Unscaled{0};
    }
}

// ---- Comparing

// Whether a word is a sign like "<=".
bool IsComparison(const std::string &word) {
    return word == "<" || word == ">" || word == "<=" || word == ">=" || word == "=";
}

// Fails unless the value is what the words from an index on ask for: "100", "> 100".
void Compare(const std::string &what, const std::string &value, const Words &words, size_t index) {
    const std::string sign = index + 1 < words.size() && IsComparison(words[index]) ? words[index] : "=";
    const std::string wanted = Rest(words, index + (index + 1 < words.size() && IsComparison(words[index]) ? 1 : 0));
    const auto a = Number(value), b = Number(wanted);
    const bool fits = sign == "="    ? value == wanted || (a && b && *a == *b)
                      : !a || !b     ? false
                      : sign == "<"  ? *a < *b
                      : sign == ">"  ? *a > *b
                      : sign == "<=" ? *a <= *b
                                     : *a >= *b;
    if (!fits)
        throw Failure(what + " is \"" + value + "\", not " + (sign == "=" ? "" : sign + " ") + "\"" + wanted + "\"");
}

struct Member {
    Ref<Component> component;
    std::string name;
};

// "Canvas/hero.hp": the component of that object which has such a field or method.
Member FindMember(const std::string &text, bool method) {
    const size_t dot = text.rfind('.');
    if (dot == text.npos) throw Failure("\"" + text + "\" has no dot between object and name");
    const std::string name = text.substr(dot + 1);
    const std::vector<Object *> objects = Targets::Named(text.substr(0, dot));
    if (objects.empty()) throw Failure("there is no " + text.substr(0, dot));
    for (const Ref<Component> &component : objects.front()->GetAll<Component>())
        if (method ? component->HasMethod(name) : component->Fields().Find(name) != nullptr) return {component, name};
    throw Failure(objects.front()->name + (method ? " has no method " : " has no field ") + name);
}

// ---- The commands

// "tap start": taps a target once it is free.
Routine Tap(Words words) {
    const auto point = std::make_shared<Vec2>();
    co_await Reach(Rest(words, 0), point, false);
    co_await Hand::Tap(*point);
}

// How many words the target at an index has: "world 1 2", "100 200", or a name.
size_t TargetLength(const Words &words, size_t at) {
    const auto isPoint = [&](size_t i) { return i + 1 < words.size() && Number(words[i]) && Number(words[i + 1]); };
    if (words[at] == "world" && isPoint(at + 1)) return 3;
    return isPoint(at) ? 2 : 1;
}

// "drag A to B 0.5 2": the seconds of the way, and those that the finger stays at its end.
Routine Drag(Words words) {
    const size_t to = size_t(std::ranges::find(words, "to") - words.begin());
    if (to == 0 || to + 1 >= words.size()) throw Failure("drag … to …");
    const size_t end = to + 1 + TargetLength(words, to + 1);
    const float seconds = end < words.size() ? float(NumberAt(words, end)) : Hand::DragSeconds;
    const float hold = end + 1 < words.size() ? float(NumberAt(words, end + 1)) : 0;
    const auto start = std::make_shared<Vec2>(), goal = std::make_shared<Vec2>();
    co_await Reach(Rest({words.begin(), words.begin() + long(to)}, 0), start, false);
    co_await Reach(Rest({words.begin() + long(to) + 1, words.begin() + long(end)}, 0), goal, true);
    co_await Hand::Drag(*start, *goal, seconds, hold);
}

// "random 30 stay avoid quit text:退出"
Routine PlayAtRandom(Words words) {
    Hand::RandomPlay wish;
    wish.seconds = float(NumberAt(words, 0));
    wish.stay = words.size() > 1 && words[1] == "stay";
    const size_t rest = wish.stay ? 2 : 1;
    if (rest < words.size() && words[rest] != "avoid") throw Failure("random SECONDS [stay] [avoid NAME …]");
    if (rest < words.size()) wish.avoid.assign(words.begin() + long(rest) + 1, words.end());
    return Hand::PlayAtRandom(wish);
}

// "scroll row7": brings an element of a list into view.
Routine Scroll(Words words) {
    const std::vector<Object *> objects = Targets::Named(Rest(words, 0));
    if (objects.empty()) throw Failure("there is no " + Rest(words, 0));
    const Ref<ScrollView> view = objects.front()->GetAbove<ScrollView>();
    if (!view) throw Failure(objects.front()->name + " is in no scroll view");
    view->ScrollTo(objects.front()->GetRect());
    co_await Unscaled{0};
}

// "key left 0.5": presses a key, holds it, and releases it.
Routine Key(Words words) {
    const std::string name = WordAt(words, 0);
    const float seconds = words.size() > 1 ? float(NumberAt(words, 1)) : 0;
    Events::Key(name, true);
    co_await Unscaled{seconds};
    Events::Key(name, false);
    co_await Unscaled{0};
}

// "type 你好": types into the field that has the focus.
Routine Type(Words words) {
    if (!InputField::Focused()) throw Failure("no input field has the focus");
    Events::Type(Rest(words, 0));
    co_await Unscaled{0};
}

// Whether a player sees it.
bool IsThere(const std::string &target) {
    return std::ranges::any_of(Targets::Named(target), [](Object *object) { return Targets::Unseen(*object).empty(); });
}

// "wait 2" or "wait for start 5".
Routine Wait(Words words) {
    if (WordAt(words, 0) != "for") {
        co_await Unscaled{float(NumberAt(words, 0))};
        co_return;
    }
    constexpr double UsualPatience = 10;
    const std::string target = WordAt(words, 1);
    const double until = Time::UnscaledNow() + (words.size() > 2 ? NumberAt(words, 2) : UsualPatience);
    while (!IsThere(target)) {
        if (Time::UnscaledNow() > until) throw Failure(target + " did not come");
        co_await Unscaled{0};
    }
}

// "scene Login": enters a scene.
Routine EnterScene(Words words) {
    const std::string name = WordAt(words, 0);
    if (!Resources::SceneExists(name)) throw Failure("no scene " + name);
    Scenes::Load(name);
    co_await Unscaled{0};
}

// Claims a logged error that contains a text.
void ExpectError(const std::string &wanted) {
    const auto found = std::ranges::find_if(play.unexpected,
                                            [&](const std::string &error) { return error.find(wanted) != error.npos; });
    if (found == play.unexpected.end()) throw Failure("no error says \"" + wanted + "\"");
    play.unexpected.erase(found);
}

// The words from an index on are a query and what it shall give, after the name of a database if it has one.
void ExpectRow(const Words &words, size_t at) {
    const bool named = databases.contains(WordAt(words, at));
    const auto database = databases.find(named ? words[at] : "");
    if (database == databases.end()) throw Failure("no database answers");
    const std::string &sql = WordAt(words, at + named);
    Compare(sql, database->second(sql), words, at + named + 1);
}

// "expect …": fails unless the game is as the words say.
void Expect(const Words &words) {
    const bool no = WordAt(words, 0) == "no";
    const std::string &kind = WordAt(words, no);
    const size_t at = size_t(no) + 1;
    const auto is = [&](bool fact, const std::string &what) {
        if (fact == no) throw Failure(no ? "there is " + what : "there is no " + what);
    };
    if (no && kind != "object" && kind != "text") throw Failure("\"expect no\" knows objects and texts");
    if (kind == "object") {
        const std::vector<Object *> objects = Targets::Named(Rest(words, at));
        is(std::ranges::any_of(objects, &Object::IsActive), "object " + Rest(words, at));
    } else if (kind == "text") {
        is(IsThere("text:" + Rest(words, at)), "text \"" + Rest(words, at) + "\"");
    } else if (kind == "row") {
        ExpectRow(words, at);
    } else if (kind == "field") {
        const Member member = FindMember(WordAt(words, at), false);
        const FieldList fields = member.component->Fields();
        const Field *field = fields.Find(member.name);
        if (!field->type->write) throw Failure(member.name + " cannot be written as a text");
        Compare(words[at], field->type->write(field->at), words, at + 1);
    } else if (kind == "scene") {
        Compare("the scene", Scenes::Current(), words, at);
    } else if (kind == "date") {
        const WallClock::Date date = WallClock::Local(WallClock::Now());
        Compare("the date", Format("{0}-{1:D2}-{2:D2}", date.year, date.month, date.day), words, at);
    } else if (kind == "sound") {
        Compare("the last sound", Sound::LastPlayed(), words, at);
    } else if (kind == "error") {
        ExpectError(Rest(words, at));
    } else {
        throw Failure("nothing is known of \"" + kind + "\"");
    }
}

// "2026-12-26 12:00:30", as the wall clock of this place shows it.
void SetDate(const Words &words) {
    std::tm parts{};
    const std::string text = Rest(words, 0);
    const int read = std::sscanf(text.c_str(), "%d-%d-%d %d:%d:%d", &parts.tm_year, &parts.tm_mon, &parts.tm_mday,
                                 &parts.tm_hour, &parts.tm_min, &parts.tm_sec);
    if (read < 3) throw Failure("\"" + text + "\" is no date");
    parts.tm_year -= 1900;
    parts.tm_mon -= 1;
    parts.tm_isdst = -1;
    WallClock::Set(double(std::mktime(&parts)));
}

// "call hero.Hurt 3": calls a method that a class lists.
void CallMethod(const Words &words) {
    const Member member = FindMember(WordAt(words, 0), true);
    const std::string value = Rest(words, 1);
    const auto number = Number(value);
    const Argument argument = words.size() < 2 ? Argument() : number ? Argument(*number) : Argument(value);
    Log::Guard(member.component->Name(), [&] { member.component->Call(member.name, argument); });
}

// The path of a picture in the folder for shots, which is made if need be.
std::string PictureFile(const std::string &name) {
    const std::string &folder = GameOptions().shots;
    if (folder.empty()) return name;
    std::error_code ignored;
    std::filesystem::create_directories(folder, ignored);
    return folder + "/" + name;
}

// "shot menu.png": takes a picture.
void Shoot(const Words &words) {
    const std::string file = PictureFile(WordAt(words, 0));
    if (!TakePicture(file)) throw Failure("cannot write the picture " + file);
}

// "repeat 5": opens a repetition.
void Repeat(const Words &words) {
    const int times = int(NumberAt(words, 0));
    if (times < 1) throw Failure("repeat at least once");
    play.loops.emplace_back(play.next, times);
}

// "end": goes back to its beginning while it has rounds left.
void EndRepeat(const Words &) {
    if (play.loops.empty()) throw Failure("end without repeat");
    if (--play.loops.back().second > 0) play.next = play.loops.back().first;
    else play.loops.pop_back();
}

// "restart": ends this program, so that a new one goes on with the next line.
void Restart(const Words &) {
    play.restart = play.lines[play.next - 1].number + 1;
    play.next = play.lines.size();
    QuitGame();
}

const ScriptRoutineEntry tap("tap", Tap), drag("drag", Drag), scroll("scroll", Scroll), key("key", Key),
    type("type", Type), wait("wait", Wait), scene("scene", EnterScene), randomPlay("random", PlayAtRandom);
const ScriptCommandEntry expect("expect", Expect), date("date", SetDate), call("call", CallMethod), shot("shot", Shoot),
    repeat("repeat", Repeat), end("end", EndRepeat), restart("restart", Restart),
    seed("seed", [](const Words &words) { Random::Seed(uint64_t(NumberAt(words, 0))); }),
    print("print", [](const Words &words) { Log::Info(Rest(words, 0)); });

// A command that takes no time, as a routine.
Routine Instantly(ScriptCommand command, Words words) {
    command(words);
    co_return;
}

// The command of a name; the error for an unknown one lists all that there are.
const ScriptRoutine &CommandCalled(const std::string &name) {
    if (const auto found = Commands().find(name); found != Commands().end()) return found->second;
    Words known;
    for (const auto &command : Commands()) known.push_back(command.first);
    throw Failure(Format("no command {0}; there are: {1}", name, Join(known, " ")));
}

// The routine of a line.
Routine Begin(Words words) {
    const ScriptRoutine &command = CommandCalled(words.at(0));
    words.erase(words.begin());
    return command(std::move(words));
}

// ---- Running

// Whether the next line is "expect error".
bool NextExpectsError() {
    if (play.next >= play.lines.size()) return false;
    const Words &words = play.lines[play.next].words;
    return words.size() > 1 && words[0] == "expect" && words[1] == "error";
}

// Fails on a logged error, unless the next line expects one.
void CheckErrors() {
    for (std::string &error : Log::ErrorsSince(play.errorsSeen)) play.unexpected.push_back(std::move(error));
    play.errorsSeen = Log::Errors();
    if (!play.unexpected.empty() && !NextExpectsError()) throw Failure("an error: " + play.unexpected.front());
}

// Looks over the screen twice a second. What code puts there is not seen by the check of the templates.
void CheckScreen() {
    constexpr int FramesBetween = 30;
    if (++play.frames % FramesBetween != 0) return;
    for (const std::vector<std::string> &flaws : {Flaws::PaperCards(), Flaws::IllegibleTexts()})
        if (!flaws.empty()) throw Failure(flaws.front());
}

// Ends the script with an error that names its line, and takes a picture.
void Fail(const std::string &what) {
    play.running = false;
    play.failed = true;
    play.current.reset();
    // The line that runs is the one before the next.
    const int number = play.lines.empty() ? 0 : play.lines[play.next ? play.next - 1 : 0].number;
    const std::string picture = PictureFile(std::filesystem::path(play.file).stem().string() + "-failed.png");
    bool taken = false;
    Log::Guard(picture, [&] { taken = TakePicture(picture); });
    Log::Error(play.file + ":" + std::to_string(number) + ": " + what + (taken ? " (see " + picture + ")" : ""));
}

}  // namespace

void AddScriptRoutine(std::string_view name, ScriptRoutine routine) {
    if (!Commands().emplace(name, std::move(routine)).second)
        Log::Error("two script commands are called " + std::string(name));
}

void AddScriptCommand(std::string_view name, ScriptCommand command) {
    AddScriptRoutine(name,
                     [command = std::move(command)](Words words) { return Instantly(command, std::move(words)); });
}

Routine ScriptLine(std::string line) { return Begin(SplitWords(line)); }

void SetScriptDatabase(ScriptQuery query, std::string_view name) { databases[std::string(name)] = std::move(query); }

bool Script::Start(const std::string &file) {
    play = {};
    play.file = file;
    const std::optional<std::string> text = Resources::ReadFile(file);
    if (!text) {
        Log::Error("cannot read the script " + file);
        play.failed = true;
        return false;
    }
    std::istringstream lines(*text);
    int number = 0;
    for (std::string line; std::getline(lines, line);) {
        if (++number < GameOptions().from) continue;
        const bool whole = Log::Guard(file + ":" + std::to_string(number), [&] {
            Words words = SplitWords(line);
            if (words.empty()) return;
            CommandCalled(words[0]);
            play.lines.push_back({number, std::move(words)});
        });
        if (!whole) play.failed = true;
    }
    play.errorsSeen = Log::Errors();
    play.running = !play.failed;
    return play.running;
}

void Script::Step() {
    if (!play.running) return;
    try {
        CheckScreen();
        for (;;) {
            if (play.current && play.current->Step()) return CheckErrors();
            play.current.reset();
            CheckErrors();
            if (play.next >= play.lines.size()) break;
            const Order &line = play.lines[play.next++];
            play.current = Begin(line.words);
        }
        if (!play.loops.empty()) throw Failure("repeat without end");
        play.running = false;
    } catch (const std::exception &error) { Fail(error.what()); }
}

bool Script::Running() { return play.running; }
bool Script::Failed() { return play.failed; }
int Script::RestartLine() { return play.restart; }
