/*
 * Turns the rows of a text table into events with random figures, stores them for the empire, and
 * makes memorials of them. DrawEvent sets an event's fields from its row, then Reckon derives the
 * dependent figures and completes the summary. Init keeps its draws both in lists and in the
 * table, so Reset has to clear the two together; Draw works from a fresh catalogue and touches
 * neither.
 */
#include "court/events/EmpEventHelper.h"

#include "court/events/Answering.h"
#include "court/events/CourtTexts.h"
#include "data/modes/CourtTypes.h"
#include "data/purse/EmpResourceHelper.h"
#include "empire/Db.h"
#include "empire/records/Labels.h"
#include "empire/records/ZurezaDeruHelper.h"
#include "engine/fields.h"
#include "engine/format.h"
#include "engine/maths.h"
#include "engine/resources.h"
#include "engine/time.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru::EmpEventHelper {

namespace {

// A table with more rows than this is not seeded again.
constexpr int FullTable = 990;

constexpr Label<EventType> eventNames[] = {
    {EventType::Empty, "强敌"},
    {EventType::Rob, "强盗"},
    {EventType::Miner, "采矿"},
    {EventType::NaturalDrought, "旱灾"},
    {EventType::NaturalFloods, "涝灾"},
    {EventType::NaturalEarthquake, "地震"},
    {EventType::NaturalSeaWave, "海啸"},
    {EventType::Plague, "瘟疫"},
    {EventType::LocustPlague, "蝗灾"},
    {EventType::InvadeDefence, "防御"},
    {EventType::ForeignWar, "战争"},
    {EventType::GreatBloodsshed, "大屠杀"},
    {EventType::DisplacedWar, "战争难民"},
    {EventType::DisplacedCivilStrife, "内乱难民"},
    {EventType::DisplacedDisaster, "饥荒难民"},
    {EventType::ArmyMutiny, "军队政变"},
    {EventType::ArmyWeak, "军队衰弱"},
    {EventType::ArmyDefection, "军队叛逃"},
    {EventType::GuardLow, "宫殿警卫懈怠"},
    {EventType::WarHorseOld, "军队战马太老"},
    {EventType::JudicialCorrupt, "司法腐败"},
    {EventType::Illegal, "非法事件"},
    {EventType::ForeignPayIntribute, "外国进贡"},
    {EventType::Rumours, "谣言"},
};

// The events that this run has stored for the present empire.
std::vector<HallEvent> lists;

// Works out the figures that follow from others, and puts them into the summary.
void Reckon(HallEvent &event) {
    // The info text is a pattern whose places are filled here, so this runs once for each event,
    // after its fields are set. Kinds without a case keep their info as it was read.
    constexpr float GoldForOneSick = 10;
    switch (event.event_type) {
    case EventType::Plague:
        // A popul of -300 gives a gold of -3,000, while the summary turns the sign and shows 300.
        event.gold = GoldForOneSick * float(event.popul);
        event.info = Format(event.info, -event.popul, -100 * event.ap);
        break;
    case EventType::InvadeDefence:
        // Taken from the land held at the moment of drawing: 1,000,000 with a draw of 0.1 stores
        // -100,000 and tells 100,000.
        event.land = float(-ToInt(EmpResourceHelper::LandValue() * Random::Range(0.05f, 0.12f)));
        event.info = Format(event.info, ToInt(-event.land));
        break;
    case EventType::Rob: event.info = Format(event.info, event.food, event.gold); break;
    case EventType::NaturalDrought: event.info = Format(event.info, 100 * event.ap); break;
    case EventType::NaturalEarthquake: event.info = Format(event.info, Percent(event.ap), event.popul); break;
    case EventType::NaturalSeaWave: event.info = Format(event.info, event.popul); break;
    // This percentage, from 50 to 100, is drawn for the text alone and is stored in no other
    // field.
    case EventType::LocustPlague: event.info = Format(event.info, 100 * Random::Range(0.5f, 1.f)); break;
    default: break;
    }
}

// Draws the event of a text from its row of the catalogue.
HallEvent DrawEvent(const Resources::Row &source, const std::string &text) {
    HallEvent event;
    FieldList fields;
    event.CollectFields(fields);
    event.event_type = EnumValue<EventType>(source.at("type")).value();
    event.note = text;
    event.info = CourtTexts::Cell(source, "info");
    CourtTexts::Assign(fields, source.at("sets"));
    Reckon(event);
    return event;
}

// What both forms of memorial take from an event.
HallNote NoteOf(const HallEvent &event) {
    HallNote note(BlockOfficerType::BingQingBao);
    note.from_type = FromType::EmpEvent;
    note.income = IncomeType::WaitAppropriation;
    note.duration = 1;
    note.event_type = event.event_type;
    note.name = event.name;
    note.day = event.day;
    note.rate = event.rate;
    note.land = event.land;
    note.popul = event.popul;
    note.gold = event.gold;
    note.food = event.food;
    note.civil = event.civil;
    note.biz = event.biz;
    note.hon = event.hon;
    note.st = event.st;
    note.ap = event.ap;
    return note;
}

}  // namespace

std::vector<HallEvent> DrawCatalogue() {
    // The table is read once a run, but each call draws the random figures anew, so two catalogues
    // can differ in their numbers.
    static const std::vector<Resources::Row> sources = Resources::Table("assets/texts/court/catalogue.tsv");
    std::vector<HallEvent> events;
    for (const Resources::Row &source : sources)
        for (const std::string &text : CourtTexts::Texts(source.at("texts"))) events.push_back(DrawEvent(source, text));
    return events;
}

HallEvent Draw(EventType type) {
    std::vector<HallEvent> events = DrawCatalogue();
    std::erase_if(events, [type](const HallEvent &event) { return event.event_type != type; });
    // The type is set even when nothing matches, so the caller still gets an event of the kind
    // asked for, with all else at its defaults.
    return events.empty() ? HallEvent{.event_type = type} : Random::Pick(events);
}

void Init() {
    const std::vector<HallEvent> drawn = DrawCatalogue();
    // Tested once before storing, so it is no cap: a table of 990 rows still takes the whole
    // batch.
    if (Db().Int("SELECT count(*) FROM HallEvent") > FullTable) return;
    lists.insert(lists.end(), drawn.begin(), drawn.end());
    // Goes over all of lists and not just the new draws: with 40 texts a first call adds 40 events
    // and a second one 80.
    for (HallEvent &event : lists) {
        event.tags = EnumName(event.event_type);
        event.day = 1;
        HallEvent::Add(event);
    }
}

void Reset() {
    lists.clear();
    HallEvent::Reset();
}

HallNote GetNote(const HallEvent &event) {
    HallNote note = NoteOf(event);
    note.note = event.note;
    note.info = event.info;
    note.idea = event.idea;
    note.place = event.place;
    note.pow = event.pow;
    note.task_type = event.task_type;
    note.task_num = event.task_num;
    SetOption(note, 0, event.opt1, event.opt1_type);
    SetOption(note, 1, event.opt2, event.opt2_type);
    return note;
}

// The text comes from the caller, and the summary is just the name of the event's type; idea,
// place and task are not carried over. pow is fixed at 0.2, whatever the event holds.
HallNote GetNote(const HallEvent &event, const std::string &text) {
    HallNote note = NoteOf(event);
    note.note = text;
    note.info = ZurezaDeruHelper::GetNoteTypeName(event.event_type);
    note.pow = 0.2f;
    note.show_type = NoteShowType::Immediately;
    SetOption(note, 0, "即刻去办", OptionType::PayAgree);
    // This kind gets no button to refuse by.
    if (event.event_type != EventType::MinerClearPlague)
        SetOption(note, 1, "国库空虚,先发展生产", OptionType::PayDisagree);
    return note;
}

std::string GetEventName(EventType type) { return LabelOf(eventNames, type); }

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru::EmpEventHelper
