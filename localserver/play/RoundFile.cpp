#include "play/RoundFile.h"

#include "common/Xml.h"

namespace {

// Each record names its members once, for writing and for reading.
void Members(auto& visit, Lie& lie) {
  visit("x", lie.ball.x), visit("y", lie.ball.y), visit("z", lie.ball.z);
  visit("surface", lie.surface), visit("depth", lie.depth);
}
void Members(auto& visit, Shot& shot) {
  visit("from", shot.from), visit("to", shot.to), visit("length", shot.length), visit("toPin", shot.toPin);
  visit("region", shot.region), visit("penalty", shot.penalty), visit("holed", shot.isHoled), visit("out", shot.isOut);
}
void Members(auto& visit, HoleCard& card) {
  visit("number", card.number), visit("par", card.par), visit("pin", card.pinId);
  visit("windSpeed", card.windSpeed), visit("windHeading", card.windHeading);
  visit("strokes", card.strokes), visit("complete", card.isComplete), visit("wager", card.wager);
  visit("givenUp", card.isGivenUp), visit("tieBreak", card.isTieBreak), visit("extra", card.isExtra);
}
void Members(auto& visit, Earnings& earned) {
  visit("hitBall", earned.hitBall), visit("completion", earned.completion);
  visit("holeInOne", earned.holeInOne), visit("video", earned.video);
  visit("birdies", earned.birdies), visit("eagles", earned.eagles), visit("chipIns", earned.chipIns);
}
void Members(auto& visit, Round& round) {
  visit("id", round.gameId), visit("course", round.courseId), visit("holes", round.holesText),
      visit("tee", round.teeId);
  visit("tournament", round.tournamentId), visit("mode", round.mode), visit("type", round.type);
  visit("greenSpeed", round.greenSpeed), visit("realisticTerrain", round.hasRealisticTerrain);
  visit("current", round.current), visit("startedAt", round.startedAt);
}

Surface SurfaceNamed(std::string_view id) {
  for (int number = 0; number <= static_cast<int>(Surface::OutOfBounds); ++number) {
    if (SurfaceId(static_cast<Surface>(number)) == id) return static_cast<Surface>(number);
  }
  return Surface::Fairway;
}

template <class Record>
pugi::xml_node WriteMembers(Record record, pugi::xml_node node) {
  auto write = [&]<class T>(const char* name, const T& value) {
    if constexpr (std::is_same_v<T, Surface>) {
      Set(node, name, SurfaceId(value));
    } else {
      Set(node, name, value);
    }
  };
  Members(write, record);
  return node;
}

template <class Record>
Record ReadMembers(pugi::xml_node node) {
  auto read = [&]<class T>(const char* name, T& value) {
    const auto attribute = node.attribute(name);
    if (!attribute) return;
    if constexpr (std::is_same_v<T, Surface>) {
      value = SurfaceNamed(attribute.value());
    } else if constexpr (std::is_same_v<T, std::string>) {
      value = attribute.value();
    } else if constexpr (std::is_same_v<T, bool>) {
      value = attribute.as_bool();
    } else if constexpr (std::is_same_v<T, double>) {
      value = attribute.as_double();
    } else {
      value = static_cast<T>(attribute.as_llong());
    }
  };
  Record record;
  Members(read, record);
  return record;
}

}  // namespace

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
