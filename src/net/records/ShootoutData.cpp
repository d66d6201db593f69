/*
 * Maps a shootout with its sections, rounds and phases to XML, and answers lookups on the loaded
 * data. Rounds are found through a section, sections by id, and the phases are unrolled into timer
 * events. The finders return pointers into the record's own vectors, so these pointers last only
 * while the record and those vectors stay unchanged.
 */
#include "net/records/ShootoutData.h"

#include "engine/data/Text.h"
#include "net/records/WireForms.h"

void ShootoutData::Fields(XmlFields& f) {
  f.Attribute("Id", id);
  f.Attribute("Name", name);
  f.Attribute("Theme", theme);
  // NameOrNumber lets the status be given as an enum name or as its number.
  f.Attribute("Status", NameOrNumber{status});
  f.Attribute("CurrentRound", currentRound);
  f.Attribute("CurrentCycle", currentCycle);
  f.Attribute("IsJoinable", NonZero{isJoinable});
  f.Attribute("UtcReference", UnixMilliseconds{utcReference});
  f.Attribute("UtcEnd", UnixMilliseconds{utcEnd});
  f.List("Sections", "e", sections);
  f.List("Phases", "e", phases);
}

void ShootoutData::Round::Fields(XmlFields& f) {
  f.Attribute("Number", number);
  f.Attribute("SpanHours", spanHours);
  f.Attribute("HoleCount", holeCount);
  f.Attribute("BucketSize", bucketSize);
  f.Attribute("CutoffRank", cutoffRank);
  f.Attribute("CutoffPercentage", cutoffPercentage);
  f.Attribute("UtcEnd", UnixMilliseconds{utcEnd});
}

void ShootoutData::Section::Fields(XmlFields& f) {
  f.Attribute("Id", id);
  f.Attribute("Name", name);
  f.Attribute("Title", title);
  f.Attribute("TierMin", tierMin);
  f.Attribute("EntryFee", entryFee);
  f.Attribute("EntryFeeType", entryFeeType);
  f.Attribute("RiskPool", riskPool);
  f.Attribute("PrizeDistributionId", prizeDistributionId);
  f.List("Rounds", "e", rounds);
}

void ShootoutData::Phase::Fields(XmlFields& f) {
  f.Attribute("UtcStart", UnixMilliseconds{utcStart});
  f.Attribute("UtcEnd", UnixMilliseconds{utcEnd});
  f.Attribute("RoundNumber", roundNumber);
  f.Attribute("RoundCycle", roundCycle);
}

// Matches the round's number, not its position in the vector; null if no round has it.
const ShootoutData::Round* ShootoutData::Section::FindRound(std::int32_t number) const {
  for (const Round& round : rounds) {
    if (round.number == number) return &round;
  }
  return nullptr;
}
std::int32_t ShootoutData::Section::GetLastRoundNumber() const {
  // With no rounds there is no sensible maximum, and front() on an empty vector would be
  // undefined, so this check must come first.
  if (rounds.empty()) throw std::logic_error("A shootout section has no rounds");
  std::int32_t last = rounds.front().number;
  // Takes the maximum so that the order of the rounds does not matter: numbers 2, 3, 1 give 3.
  for (const Round& round : rounds) last = std::max(last, round.number);
  return last;
}

const ShootoutData::Round* ShootoutData::FindRoundStaticData(std::int32_t number) const {
  // The first section stands for all of them. Null if there are no sections or the number is
  // unknown.
  return sections.empty() ? nullptr : sections.front().FindRound(number);
}
const ShootoutData::Section* ShootoutData::FindSection(std::string_view sectionId) const {
  for (const Section& section : sections) {
    // Ids are compared without regard to case, so "abc" finds a section stored as "ABC".
    if (EqualsIgnoringCase(section.id, sectionId)) return &section;
  }
  return nullptr;
}

std::vector<ShootoutsTimerEvent> ShootoutData::GetTimerEvents() const {
  using Kind = ShootoutsTimerEvent::Kind;
  std::vector<ShootoutsTimerEvent> events;
  for (const Phase& phase : phases) {
    // Each phase gives a start and then an end, in stored order, with no sorting here. Two phases
    // therefore give five events: start, end, start, end and the end of the shootout.
    events.push_back({Kind::StartRound, phase.utcStart, phase.roundNumber, phase.roundCycle});
    events.push_back({Kind::EndRound, phase.utcEnd, phase.roundNumber, phase.roundCycle});
  }
  events.push_back({Kind::EndShootout, utcEnd});
  return events;
}
