#include "play/RoundFile.h"

#include "common/Members.h"

namespace localserver {

static void Members(auto& visit, Lie& lie) {
  visit("x", lie.ball.x), visit("y", lie.ball.y), visit("z", lie.ball.z);
  visit("surface", lie.surface), visit("depth", lie.depth);
}
static void Members(auto& visit, Shot& shot) {
  visit("from", shot.from), visit("to", shot.to), visit("length", shot.length), visit("toPin", shot.toPin);
  visit("region", shot.region), visit("penalty", shot.penalty), visit("holed", shot.isHoled), visit("out", shot.isOut);
}
static void Members(auto& visit, HoleCard& card) {
  visit("number", card.number), visit("par", card.par), visit("pin", card.pinId);
  visit("course", card.courseId);
  visit("windSpeed", card.windSpeed), visit("windHeading", card.windHeading);
  visit("strokes", card.strokes), visit("complete", card.isComplete), visit("wager", card.wager);
  visit("givenUp", card.isGivenUp), visit("cutShort", card.isCutShort), visit("tieBreak", card.isTieBreak),
      visit("extra", card.isExtra);
}
static void Members(auto& visit, Earnings& earned) {
  visit("hitBall", earned.hitBall), visit("completion", earned.completion);
  visit("holeInOne", earned.holeInOne), visit("video", earned.video);
  visit("birdies", earned.birdies), visit("eagles", earned.eagles), visit("chipIns", earned.chipIns);
  visit("daysInARow", earned.daysInARow), visit("streak", earned.streak);
  visit("boosts", earned.boosts), visit("club", earned.club);
  visit("membership", earned.membership), visit("apparel", earned.apparel);
}
static void Members(auto& visit, Round& round) {
  visit("id", round.gameId), visit("course", round.courseId), visit("holes", round.holesText);
  visit("tee", round.teeId), visit("tournament", round.tournamentId), visit("battle", round.battleId),
      visit("mode", round.mode);
  visit("type", round.type), visit("device", round.device), visit("greenSpeed", round.greenSpeed),
      visit("clubSet", round.clubSet);
  visit("realisticTerrain", round.hasRealisticTerrain), visit("shotClock", round.shotClock);
  visit("ignoresApparel", round.ignoresApparel);
  visit("pass", round.hasPass), visit("superPass", round.hasSuperPass), visit("hasArmedClub", round.hasArmedClub);
  visit("timeoutsLeft", round.timeoutsLeft), visit("current", round.current), visit("startedAt", round.startedAt);
}

// Surfaces are written by name.
static void WriteValue(pugi::xml_node node, const char* name, Surface surface) { Set(node, name, SurfaceId(surface)); }
static void ReadValue(pugi::xml_attribute attribute, Surface& surface) {
  surface = Surface::Fairway;
  for (int number = 0; number <= static_cast<int>(Surface::OutOfBounds); ++number) {
    if (SurfaceId(static_cast<Surface>(number)) == std::string_view(attribute.value())) {
      surface = static_cast<Surface>(number);
    }
  }
}

void WriteRound(const Round& round, pugi::xml_node node) {
  WriteMembers(round, node);
  WriteMembers(round.lie, node.append_child("lie"));
  if (round.lieBefore) WriteMembers(*round.lieBefore, node.append_child("lieBefore"));
  WriteMembers(round.earnings, node.append_child("earnings"));
  for (const HoleCard& card : round.cards) {
    auto hole = WriteMembers(card, node.append_child("hole"));
    for (const Shot& shot : card.shots) WriteMembers(shot, hole.append_child("shot"));
  }
}

std::optional<Round> ReadRound(pugi::xml_node node) {
  auto round = ReadMembers<Round>(node);
  round.lie = ReadMembers<Lie>(node.child("lie"));
  if (const auto before = node.child("lieBefore")) round.lieBefore = ReadMembers<Lie>(before);
  round.earnings = ReadMembers<Earnings>(node.child("earnings"));
  for (const auto hole : node.children("hole")) {
    HoleCard& card = round.cards.emplace_back(ReadMembers<HoleCard>(hole));
    for (const auto shot : hole.children("shot")) card.shots.push_back(ReadMembers<Shot>(shot));
  }
  return round.current < round.cards.size() ? std::optional(std::move(round)) : std::nullopt;
}

}  // namespace localserver
