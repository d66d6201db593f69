#include <algorithm>

#include "Xml.h"
#include "game/Answers.h"
#include "game/Round.h"
#include "game/Swing.h"

namespace {

void AddScores(pugi::xml_node response, const Player& player, const Round& round) {
  auto holeScore = response.append_child("HoleScores").append_child("e");
  Set(holeScore, "UserId", player.userId);
  Set(holeScore, "HoleScore", round.cards[round.current].strokes);
  auto total = response.append_child("TotalScores").append_child("e");
  Set(total, "UserId", player.userId);
  Set(total, "Username", player.username);
  Set(total, "TotalScore", round.TotalStrokes());
}

// Counts the stroke and moves the game on: to where the ball lies, or to the next hole.
void Score(GameCall& call, Round& round, const Swing& swing, const Flight& flight, pugi::xml_node response) {
  const Hole& hole = HoleOf(call, round);
  HoleCard& card = round.Card();
  const Vec2 pin = PinOf(hole, card.pinId), end{flight.end.x, flight.end.y};
  const double flown = Length(end - Vec2{swing.from.x, swing.from.y});
  ++card.strokes;
  if (round.lie == Surface::Green) {
    ++card.putts;
    if (flight.isHoled) card.longestPutt = std::max(card.longestPutt, static_cast<int>(flown));
  } else if (card.strokes == 1) {
    card.hitFairway = flight.surface == Surface::Fairway;
    card.longestDrive = static_cast<int>(flown);
  }
  if ((flight.surface == Surface::Green || flight.isHoled) && card.strokes <= hole.par - 2) card.hitGreenInTime = true;

  Vec3 next = flight.end;
  Surface lie = flight.surface;
  std::string action = "Normal";
  if (flight.isOut) {
    action = "Rehit";
    next = swing.from;
    lie = round.lie;
  } else if (flight.surface == Surface::Water) {
    action = "Drop";
    next = flight.lastDry;
    lie = hole.SurfaceAt({next.x, next.y});
  }
  if (action != "Normal") {
    ++card.strokes;
    ++card.penalties;
  }
  round.ball = next;
  round.lie = lie;
  card.isComplete = flight.isHoled;

  Set(response, "Surface", flight.isHoled ? "Cup" : flight.isOut ? "OB" : SurfaceId(flight.surface));
  if (action != "Normal") Set(response, "NewSurface", SurfaceId(lie));
  Set(response, "EndPosition", ToText(next));
  Set(response, "ResultAction", action);
  Set(response, "Penalty", action == "Normal" ? 0 : 1);
  Set(response, "Distance", static_cast<int>(flight.isHoled ? 0 : Length(end - pin) * 100));
  Set(response, "HoleScore", card.strokes);
  Set(response, "TotalScore", round.TotalStrokes());
  Set(response, "Putts", card.putts);
  Set(response, "Fairway", card.hitFairway);
  Set(response, "GIR", card.hitGreenInTime);
  Set(response, "IsHoleComplete", card.isComplete);
  Set(response, "IsPlayerHoleComplete", card.isComplete);
  Set(response, "IsGameComplete", round.IsComplete());
  AddScores(response, *call.player, round);
  if (card.isComplete && round.current + 1 < round.cards.size()) {
    ++round.current;
    PlaceOnTee(call, round);
  }
}

}  // namespace

void HitBall(GameCall& call, pugi::xml_node response) {
  Round& round = RoundOf(call);
  const Swing swing = ReadSwing(call.Parameter("p"), round.gameId);
  const Hole& hole = HoleOf(call, round);
  const HoleCard& card = round.Card();
  Strike strike = StrikeOf(swing, round.lie, call.world.data);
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
  Set(response, "Experience", call.player->profile.first_child().attribute("Experience").as_int());
  const auto ball =
      call.player->profile.first_child().child("BallIds").find_child_by_attribute("e", "IsEquipped", "true");
  Set(response, "BallId", ball.attribute("BallId").value());
  Set(response, "BallCount", ball.attribute("BallCount").as_int(-1));
  if (swing.shotType == "Preview") {
    Set(response, "Surface", SurfaceId(flight.surface));
    Set(response, "EndPosition", ToText(flight.end));
    return;
  }
  Score(call, round, swing, flight, response);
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
    const int overPar = card.strokes - call.courses.FindHole(round.courseId, card.number)->par;
    const char* name = overPar <= -2   ? "EaglesOrBetter"
                       : overPar == -1 ? "Birdies"
                       : overPar == 0  ? "Pars"
                       : overPar == 1  ? "Bogeys"
                                       : "DblBogeysOrWorse";
    Set(stats, name, stats.attribute(name).as_int() + 1);
  }
  Set(stats, "TotalScore", round.TotalStrokes());
  Set(stats, "CurrentScore", round.TotalStrokes());
  Set(stats, "TotalPutts", putts);
  Set(stats, "GreenInRegulation", static_cast<double>(greens) / static_cast<double>(round.cards.size()));
  Set(stats, "DrivingAccuracy", static_cast<double>(fairways) / static_cast<double>(round.cards.size()));
  Set(stats, "LongestPuttMade", longestPutt);
  Set(stats, "LongestDrive", longestDrive / 3);
  Set(stats, "Standing", 1);
}
