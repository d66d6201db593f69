#include "match/BotSwing.h"

#include <algorithm>

#include "common/Definitions.h"
#include "course/Noise.h"

namespace localserver {

namespace {

struct Option {
  std::string clubId, kind;
  double reach;  // feet
};

// The swings that the player's bag allows from this lie, the shortest first.
std::vector<Option> OptionsFor(const GameCall& call, const Lie& lie) {
  constexpr double kFeetInYard = 3, kPuttReach = 200;
  const double feetForYard = kFeetInYard * (1 - lie.depth / 100.0);
  const auto& document = Definitions(call.world.data / "media/clubs.xml");
  const auto clubs = document.child("response").child("clubs");
  std::vector<Option> options;
  for (const auto owned : call.player->profile.first_child().child("ClubIds").children("e")) {
    const auto club = clubs.find_child_by_attribute("clubDef", "id", owned.attribute("ClubId").value());
    const std::string kind = club.attribute("clubClass").value();
    const bool isPutter = kind == "P";
    const bool isFit = kind != "Driver" || lie.surface == Surface::Tee;
    if (!owned.attribute("IsInBag").as_bool() || isPutter != (lie.surface == Surface::Green) || !isFit) continue;
    const auto distances = club.child("clubDistances");
    for (const char* swing : {"Full", "Pitch", "Chip"}) {
      const double yards = distances.attribute(("max" + std::string(swing)).c_str()).as_double();
      if (yards > 0) options.push_back({club.attribute("id").value(), swing, yards * feetForYard});
    }
    if (isPutter) options.push_back({club.attribute("id").value(), "Putt", kPuttReach});
  }
  std::ranges::sort(options, {}, &Option::reach);
  return options;
}

// Where the ball should come to rest: at the pin, or on the way that the hole takes.
Vec2 AimFor(const Hole& hole, Vec2 ball, Vec2 pin, double reach) {
  if (Length(pin - ball) <= reach) return pin;
  return PointAlong(hole.line, Project(hole.line, ball).along + reach);
}

// The largest miss as a share of the stroke's length. The numbers are tuned to the players' averages: after a change to
// them or to the ground, measure again (`tests/contests/rivals_test.cpp`).
double MissOf(Surface ground, double skill) {
  const double lacking = 1 - skill;
  return ground == Surface::Green ? 0.06 + 0.26 * lacking : (0.02 + 0.31 * lacking) * ScatterFrom(ground);
}

// The error of a stroke of this length. If a hole is played twice in a round, the errors differ.
Vec2 ErrorOf(const Round& round, double feet, double skill) {
  const auto seed = static_cast<std::uint32_t>(round.startedAt / 1000) + static_cast<std::uint32_t>(round.actor) * 31u;
  const HoleCard& card = round.cards[round.current];
  const int hole = static_cast<int>(round.current), stroke = static_cast<int>(card.shots.size());
  const double turn = 2 * M_PI * Hash(hole, stroke, seed), part = std::sqrt(Hash(hole, stroke, seed + 7));
  return DirectionOf(turn) * (MissOf(round.lie.surface, skill) * part * std::pow(0.9, card.strokes) * feet);
}

const Option& ClubFor(const std::vector<Option>& options, double feet) {
  const auto enough = std::ranges::find_if(options, [&](const Option& option) { return option.reach >= feet; });
  return enough == options.end() ? options.back() : *enough;
}

Swing SwingWith(const Option& option, const Round& round) {
  return {.from = round.lie.ball,
          .clubId = option.clubId,
          .region = "Center",
          .kind = option.kind,
          .shotType = "Normal",
          .accuracy = 1,
          .hasFlagstick = option.kind != "Putt"};
}

struct SwingCandidate {
  Swing swing;
  Flight flight;

  bool IsLost() const {
    return flight.isOffTheMap || flight.surface == Surface::Water || flight.surface == Surface::OutOfBounds;
  }
};

// Simulates swings until the ball would stop close enough to the target.
SwingCandidate SolveFor(GameCall& call, const Round& round, const Hole& hole, const Option& option, Vec2 target) {
  constexpr int kThoughts = 5;
  constexpr double kCloseEnough = 0.3;  // feet
  const Vec2 ball = OnMap(round.lie.ball);
  SwingCandidate thought{.swing = SwingWith(option, round)};
  Vec2 aim = target;
  for (int i = 0; i < kThoughts; ++i) {
    thought.swing.aim = OnGround(hole, aim);
    thought.swing.power = std::clamp(Length(aim - ball) / option.reach, 0.005, 1.0);
    thought.flight = FlyFor(call, round, thought.swing);
    const Vec2 miss = target - OnMap(thought.flight.End());
    if (thought.flight.isHoled || Length(miss) < kCloseEnough) break;
    aim = aim + miss * 0.8;
  }
  return thought;
}

}  // namespace

Swing SwingTowards(GameCall& call, const Round& round, Vec2 target) {
  const auto options = OptionsFor(call, round.lie);
  if (options.empty()) throw GameError{kNotFound, "the bot has no club for this lie"};
  const double feet = Length(target - OnMap(round.lie.ball));
  const Option& option = ClubFor(options, feet);
  Swing swing = SwingWith(option, round);
  swing.aim = OnGround(HoleOf(call, round), target);
  swing.power = std::min(feet / option.reach, 1.0);
  return swing;
}

Swing ChooseSwing(GameCall& call, const Round& round, double skill) {
  const Hole& hole = HoleOf(call, round);
  const Vec2 ball = OnMap(round.lie.ball), pin = PinOf(hole, round.cards[round.current].pinId);
  const auto options = OptionsFor(call, round.lie);
  if (options.empty()) throw GameError{kNotFound, "the bot has no club for this lie"};
  const Vec2 goal = AimFor(hole, ball, pin, options.back().reach * 0.95);
  SwingCandidate thought;
  for (const double share : {1.0, 0.75, 0.5}) {  // shorter if the ball would be lost
    Vec2 target = ball + (goal - ball) * share;
    target = target + ErrorOf(round, Length(target - ball), skill);
    thought = SolveFor(call, round, hole, ClubFor(options, Length(target - ball)), target);
    if (!thought.IsLost()) break;
  }
  return thought.swing;
}

}  // namespace localserver
