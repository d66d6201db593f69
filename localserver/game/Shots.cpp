#include <algorithm>

#include "Xml.h"
#include "game/Answers.h"
#include "game/Round.h"
#include "game/Swing.h"

namespace {

constexpr double kSameSpot = 3;  // feet by which the two sides may differ about where the ball lies
constexpr int kExperienceOfHole = 12;

void AddScores(pugi::xml_node response, const Player& player, const Round& round, bool isHoleComplete) {
  Set(response, "IsHoleComplete", isHoleComplete);
  Set(response, "IsPlayerHoleComplete", isHoleComplete);
  Set(response, "IsGameComplete", round.IsComplete());
  auto holeScore = response.append_child("HoleScores").append_child("e");
  Set(holeScore, "UserId", player.userId);
  Set(holeScore, "HoleScore", round.cards[round.current].strokes);
  auto total = response.append_child("TotalScores").append_child("e");
  Set(total, "UserId", player.userId);
  Set(total, "Username", player.username);
  Set(total, "TotalScore", round.TotalStrokes());
}

void AddExperience(Player& player, int points, pugi::xml_node response) {
  auto profile = player.profile.first_child();
  const int experience = profile.attribute("Experience").as_int() + points;
  Set(profile, "Experience", experience);
  Set(response, "Experience", experience);
}

// Answers with the scores of the hole as it is left, then goes to the next one.
void FinishHole(GameCall& call, Round& round, pugi::xml_node response) {
  round.Card().isComplete = true;
  AddScores(response, *call.player, round, true);
  AddExperience(*call.player, kExperienceOfHole, response);
  if (round.IsComplete()) {
    Set(call.player->profile.first_child(), "LastGameFinishedDate", UtcMilliseconds());
  } else {
    ++round.current;
    PlaceOnTee(call, round);
  }
}

void CheckLie(Round& round, const Swing& swing) {
  if (swing.isMulligan && round.before) {
    round.lie = round.before->lie;
    round.current = round.before->current;
    round.Card() = round.before->card;
  }
  const Vec2 offset{swing.from.x - round.lie.ball.x, swing.from.y - round.lie.ball.y};
  if (Length(offset) > kSameSpot && round.mode != kPracticeMode) {
    throw Violation("the ball lies at " + ToText(round.lie.ball) + ", not at " + ToText(swing.from));
  }
  round.before = {round.lie, round.Card(), round.current};
}

// Counts the stroke and says where the next one is played from.
void Score(GameCall& call, Round& round, const Swing& swing, const Flight& flight, pugi::xml_node response) {
  const Hole& hole = HoleOf(call, round);
  HoleCard& card = round.Card();
  const Vec2 end{flight.end.x, flight.end.y};
  const int flown = static_cast<int>(Length(end - Vec2{swing.from.x, swing.from.y}));
  ++card.strokes;
  if (round.lie.surface == Surface::Green) {
    ++card.putts;
    if (flight.isHoled) card.longestPutt = std::max(card.longestPutt, flown);
  } else if (card.strokes == 1) {
    card.hitFairway = flight.surface == Surface::Fairway;
    card.longestDrive = flown;
  }
  if (flight.surface == Surface::Green && card.strokes <= hole.par - 2) card.hitGreenInTime = true;

  const char* action = "Normal";
  if (flight.isOut) {
    action = "Rehit";
  } else if (flight.surface == Surface::Water) {
    action = "Drop";
    round.lie = {flight.lastDry, hole.SurfaceAt({flight.lastDry.x, flight.lastDry.y})};
  } else {
    round.lie = {flight.end, flight.surface};
  }
  const bool isPenalty = flight.isOut || flight.surface == Surface::Water;
  if (isPenalty) {
    ++card.strokes;
    ++card.penalties;
    Set(response, "NewSurface", SurfaceId(round.lie.surface));
  }

  Set(response, "Surface", flight.isHoled ? "Cup" : flight.isOut ? "OB" : SurfaceId(flight.surface));
  Set(response, "EndPosition", ToText(round.lie.ball));
  Set(response, "ResultAction", action);
  Set(response, "Penalty", isPenalty ? 1 : 0);
  Set(response, "Distance", static_cast<int>(Length(end - PinOf(hole, card.pinId)) * 100));
  Set(response, "HoleScore", card.strokes);
  Set(response, "TotalScore", round.TotalStrokes());
  Set(response, "Putts", card.putts);
  Set(response, "Fairway", card.hitFairway);
  Set(response, "GIR", card.hitGreenInTime);
}

// In a challenge the distance to the pin is the score, and a bad lie adds to it.
void Measure(Round& round, const Flight& flight, Vec2 pin, pugi::xml_node response) {
  constexpr int kFoot = 100;
  const bool isGone = flight.isOut || flight.surface == Surface::Water;
  const bool isGood = flight.surface == Surface::Green || flight.surface == Surface::Fringe;
  const int penalty = isGone ? 50 * kFoot : isGood ? 0 : flight.surface == Surface::Sand ? 15 * kFoot : 10 * kFoot;
  const int distance = static_cast<int>(Length(Vec2{flight.end.x, flight.end.y} - pin) * kFoot);
  round.Card().strokes = distance + penalty;
  Set(response, "Surface", flight.isHoled ? "Cup" : flight.isOut ? "OB" : SurfaceId(flight.surface));
  Set(response, "EndPosition", ToText(flight.end));
  Set(response, "ResultAction", "Normal");
  Set(response, "Distance", distance);
  Set(response, "Penalty", penalty);
  Set(response, "HoleScore", round.Card().strokes);
  Set(response, "TotalScore", round.TotalStrokes());
}

}  // namespace

void HitBall(GameCall& call, pugi::xml_node response) {
  Round& round = RoundOf(call);
  const Swing swing = ReadSwing(call.Parameter("p"), round.gameId);
  const bool isPreview = swing.shotType == "Preview";
  if (round.IsComplete() && !swing.isMulligan) throw Violation("the game is over");
  if (!isPreview) CheckLie(round, swing);

  const Hole& hole = HoleOf(call, round);
  const HoleCard& card = round.Card();
  Strike strike = StrikeOf(swing, round.lie.surface, call.world.data);
  const double heading = card.windHeading * M_PI / 180;
  strike.wind = Vec2{std::sin(heading), -std::cos(heading)} * card.windSpeed;
  const Flight flight = Fly(hole, strike, PinOf(hole, card.pinId), round.greenSpeed);

  std::string path;
  for (const auto& moment : flight.path) {
    path += (path.empty() ? "" : "|") + ToText(moment.position) + "," + std::to_string(moment.frame);
  }
  Set(response, "GameFps", kFramesPerSecond);
  Set(response, "GameFrames", flight.path.back().frame);
  Set(response, "GamePath", path);
  Set(response, "GameEvents", flight.events);
  if (isPreview) {
    Set(response, "Surface", SurfaceId(flight.surface));
    Set(response, "EndPosition", ToText(flight.end));
    return;
  }
  const auto balls = call.player->profile.first_child().child("BallIds");
  const auto ball = balls.find_child_by_attribute("e", "IsEquipped", "true");
  Set(response, "BallId", ball.attribute("BallId").value());
  Set(response, "BallCount", ball.attribute("BallCount").as_int(-1));
  if (round.IsChallenge()) {
    Measure(round, flight, PinOf(hole, card.pinId), response);
    return FinishHole(call, round, response);
  }
  Score(call, round, swing, flight, response);
  if (flight.isHoled) return FinishHole(call, round, response);
  AddScores(response, *call.player, round, false);
  AddExperience(*call.player, 0, response);
}

// The last putt counts as made.
void TakeGimme(GameCall& call, pugi::xml_node response) {
  Round& round = RoundOf(call);
  ++round.Card().strokes;
  ++round.Card().putts;
  Set(response, "TotalPutts", round.Card().putts);
  FinishHole(call, round, response);
}

void PickUpBall(GameCall& call, pugi::xml_node response) {
  Round& round = RoundOf(call);
  round.Card().strokes = std::max(round.Card().strokes + 1, 2 * HoleOf(call, round).par);
  FinishHole(call, round, response);
}

void GetStatsInGame(GameCall& call, pugi::xml_node response) {
  const Round& round = RoundOf(call);
  auto stats = response.append_child("Stats").append_child("e");
  Set(stats, "RavorerUserId", call.player->userId);
  Set(stats, "TierCode", call.player->profile.first_child().attribute("TierName").as_string("Hack"));
  int putts = 0, greens = 0, fairways = 0, longestPutt = 0, longestDrive = 0;
  for (const auto& card : round.cards) {
    putts += card.putts;
    greens += card.hitGreenInTime;
    fairways += card.hitFairway;
    longestPutt = std::max(longestPutt, card.longestPutt);
    longestDrive = std::max(longestDrive, card.longestDrive);
    if (!card.isComplete) continue;
    static constexpr const char* names[] = {"EaglesOrBetter", "Birdies", "Pars", "Bogeys", "DblBogeysOrWorse"};
    const int overPar = card.strokes - call.courses.FindHole(round.courseId, card.number)->par;
    const char* name = names[std::clamp(overPar, -2, 2) + 2];
    Set(stats, name, stats.attribute(name).as_int() + 1);
  }
  const auto holes = static_cast<double>(round.cards.size());
  Set(stats, "TotalScore", round.TotalStrokes());
  Set(stats, "CurrentScore", round.TotalStrokes());
  Set(stats, "TotalPutts", putts);
  Set(stats, "GreenInRegulation", greens / holes);
  Set(stats, "DrivingAccuracy", fairways / holes);
  Set(stats, "LongestPuttMade", longestPutt);
  Set(stats, "LongestDrive", longestDrive / 3);
  Set(stats, "Standing", 1);
}
