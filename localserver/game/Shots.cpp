/*
 * Plays strokes and keeps the score of a round. HitBall reads the swing, lets CheckLie compare it
 * with the stored lie, computes the flight and hands it to Score, or to Measure in a challenge.
 * FinishHole or EndTurn then closes the stroke, and ShareShot passes it on to the others.
 * TakeGimme and PickUpBall end a hole without a flight. The round's lie and current card carry the
 * state from one stroke to the next, so they are read for the flight before the scoring changes
 * them.
 */
#include <algorithm>

#include "TournamentRecords.h"
#include "Xml.h"
#include "game/Answers.h"
#include "game/Party.h"
#include "game/Swing.h"

namespace {

constexpr double kSameSpot = 3;  // feet by which the two sides may differ about where the ball lies
constexpr int kExperienceOfHole = 12;
constexpr int kShotOfAnother = 102, kPickedUp = 131, kGimme = 137;  // events

void AddExperience(Player& player, int points, pugi::xml_node response) {
  auto profile = player.profile.first_child();
  const int experience = profile.attribute("Experience").as_int() + points;
  Set(profile, "Experience", experience);
  Set(response, "Experience", experience);
}

// Par is summed over all cards of the round, so this belongs after the last hole, when the strokes
// are complete too.
void PostRound(GameCall& call, const Round& round) {
  int par = 0;
  for (const HoleCard& card : round.cards) par += call.courses.FindHole(round.courseId, card.number)->par;
  PostScore(call.world, round.tournamentId, *call.player, round.TotalStrokes(), par);
}

void FinishHole(GameCall& call, Round& round, pugi::xml_node response) {
  round.Card().isComplete = true;
  // The card has to be marked first, since IsComplete looks at the last card. A challenge isn't
  // posted here: its strokes are distances, which can't be set against par.
  if (round.IsComplete() && !round.IsChallenge()) PostRound(call, round);
  AddExperience(*call.player, kExperienceOfHole, response);
  EndTurn(call, round, response);
}

// Takes back the last stroke for a mulligan, compares positions, and saves the state that the next
// mulligan returns to. There is one step of history: a mulligan right after another returns to the
// same spot.
void CheckLie(Round& round, const Swing& swing) {
  if (swing.isMulligan && round.before) {
    round.lie = round.before->lie;
    // Must precede the next line, because Card() picks the card by `current`, and the last stroke
    // may have belonged to an earlier hole.
    round.current = round.before->current;
    round.Card() = round.before->card;
  }
  const Vec2 offset{swing.from.x - round.lie.ball.x, swing.from.y - round.lie.ball.y};
  // Only the horizontal distance counts. An offset of (2, 2) is about 2.83 feet and passes; (3, 1)
  // is about 3.16 and is refused. In practice the ball may be played from anywhere.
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
  // Counted first, so that the tests below see 1 for the opening stroke.
  ++card.strokes;
  // Asks where the ball was struck from, so it has to run before the lie is replaced below.
  if (round.lie.surface == Surface::Green) {
    ++card.putts;
    if (flight.isHoled) card.longestPutt = std::max(card.longestPutt, flown);
  } else if (card.strokes == 1) {
    card.hitFairway = flight.surface == Surface::Fairway;
    card.longestDrive = flown;
  }
  // Leaves two putts for par: on a par 4 the green must be reached by the second stroke. The
  // penalty for this stroke isn't added yet, but earlier ones count.
  if (flight.surface == Surface::Green && card.strokes <= hole.par - 2) card.hitGreenInTime = true;

  const char* action = "Normal";
  // The lie stays as it was, so the next stroke is played from the same place.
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
    // Comes on top of the stroke itself: an opening shot that goes out leaves 2 on the card, and
    // the next one is the third.
    ++card.strokes;
    ++card.penalties;
    Set(response, "NewSurface", SurfaceId(round.lie.surface));
  }

  Set(response, "Surface", flight.isHoled ? "Cup" : flight.isOut ? "OB" : SurfaceId(flight.surface));
  // This is where play goes on, which after a penalty differs from where the flight ended. The
  // distance below is still taken from the end of the flight, in hundredths of a foot.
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
  // In hundredths of a foot: 50 feet for a lost ball, 15 for sand, 10 for other ground off the
  // green and fringe. A ball in sand 12.5 feet from the pin scores 1250 + 1500 = 2750.
  const int penalty = isGone ? 50 * kFoot : isGood ? 0 : flight.surface == Surface::Sand ? 15 * kFoot : 10 * kFoot;
  const int distance = static_cast<int>(Length(Vec2{flight.end.x, flight.end.y} - pin) * kFoot);
  // Assigned, not added, since a challenge has one shot a hole.
  round.Card().strokes = distance + penalty;
  Set(response, "Surface", flight.isHoled ? "Cup" : flight.isOut ? "OB" : SurfaceId(flight.surface));
  Set(response, "EndPosition", ToText(flight.end));
  Set(response, "ResultAction", "Normal");
  Set(response, "Distance", distance);
  Set(response, "Penalty", penalty);
  Set(response, "HoleScore", round.Card().strokes);
  Set(response, "TotalScore", round.TotalStrokes());
}

// Expects a player with a round of at least one card, as it dereferences the one and divides by
// the number of the other.
void DescribePlay(GameCall& call, const Player& player, pugi::xml_node stats) {
  const Round& round = *player.round;
  Set(stats, "RavorerUserId", player.userId);
  Set(stats, "TierCode", player.profile.first_child().attribute("TierName").as_string("Hack"));
  int putts = 0, greens = 0, fairways = 0, longestPutt = 0, longestDrive = 0;
  for (const auto& card : round.cards) {
    putts += card.putts;
    greens += card.hitGreenInTime;
    fairways += card.hitFairway;
    longestPutt = std::max(longestPutt, card.longestPutt);
    longestDrive = std::max(longestDrive, card.longestDrive);
    // Putts, greens and fairways of an open hole count already, but its strokes can't be compared
    // with par yet.
    if (!card.isComplete) continue;
    static constexpr const char* names[] = {"EaglesOrBetter", "Birdies", "Pars", "Bogeys", "DblBogeysOrWorse"};
    const int overPar = card.strokes - call.courses.FindHole(round.courseId, card.number)->par;
    // Clamping to -2..2 and adding 2 gives an index from 0 to 4: 3 strokes on a par 5 give 0, and
    // 8 on a par 4 are 4 over, clamped to 2, and give 4.
    const char* name = names[std::clamp(overPar, -2, 2) + 2];
    // The attribute itself is the counter; a result that doesn't occur gets no attribute.
    Set(stats, name, stats.attribute(name).as_int() + 1);
  }
  // A double, so that the shares below aren't cut to whole numbers. They refer to all holes of the
  // round, played or not: 3 greens of 18 give about 0.17.
  const auto holes = static_cast<double>(round.cards.size());
  Set(stats, "TotalScore", round.TotalStrokes());
  Set(stats, "CurrentScore", round.TotalStrokes());
  Set(stats, "TotalPutts", putts);
  Set(stats, "GreenInRegulation", greens / holes);
  Set(stats, "DrivingAccuracy", fairways / holes);
  Set(stats, "LongestPuttMade", longestPutt);
  // Feet to whole yards: 750 becomes 250.
  Set(stats, "LongestDrive", longestDrive / 3);
  const auto players = PlayersOf(call.world, round);
  // Equal totals share a place: 70, 72, 72 and 75 stand 1, 2, 2 and 4.
  Set(stats, "Standing", 1 + std::count_if(players.begin(), players.end(), [&](const Player* other) {
                           return other->round->TotalStrokes() < round.TotalStrokes();
                         }));
}

// The others see the stroke as it was meant, too.
void ShareShot(GameCall& call, const Round& round, const Swing& swing, const pugi::xml_node& response) {
  // A document of its own, so that the added attributes don't end up in the caller's response.
  pugi::xml_document seen;
  auto shot = seen.append_copy(response);
  Set(shot, "AimXPos", swing.aim.x);
  Set(shot, "AimYPos", swing.aim.y);
  Set(shot, "AimZPos", swing.aim.z);
  Set(shot, "ClubId", swing.clubId);
  Set(shot, "SwingType", swing.kind);
  Set(shot, "Power", swing.power);
  Set(shot, "Accuracy", swing.accuracy);
  Set(shot, "AccuracyRegion", swing.region);
  ShareTurn(call, round, kShotOfAnother, shot);
}

}  // namespace

void HitBall(GameCall& call, pugi::xml_node response) {
  Round& round = RoundOf(call);
  const Swing swing = ReadSwing(call.Parameter("p"), round.gameId);
  const bool isPreview = swing.shotType == "Preview";
  // A finished round still accepts a mulligan, because CheckLie can bring back the open card.
  if (round.IsComplete() && !swing.isMulligan) throw Violation("the game is over");
  if (!isPreview) {
    // Actor 0 plays alone and has no turn to wait for.
    if (round.actor && NextActor(call, round) != round.actor) throw Violation("it is another player's turn");
    CheckLie(round, swing);
  }

  // Looked up after CheckLie, because a mulligan can change the current hole, and these references
  // would then belong to the wrong one.
  const Hole& hole = HoleOf(call, round);
  const HoleCard& card = round.Card();
  Strike strike = StrikeOf(swing, round.lie.surface, call.world.data);
  const double heading = card.windHeading * M_PI / 180;
  // Heading 0 gives (0, -1) and heading 90 gives (1, 0), scaled by the speed in the card's unit.
  strike.wind = Vec2{std::sin(heading), -std::cos(heading)} * card.windSpeed;
  const Flight flight = Fly(hole, strike, PinOf(hole, card.pinId), round.greenSpeed);

  std::string path;
  for (const auto& moment : flight.path) {
    // Gives "x,y,z,frame" for each moment, joined by "|". The path needs at least one moment, as
    // its last frame is read below.
    path += (path.empty() ? "" : "|") + ToText(moment.position) + "," + std::to_string(moment.frame);
  }
  Set(response, "GameFps", kFramesPerSecond);
  Set(response, "GameFrames", flight.path.back().frame);
  Set(response, "GamePath", path);
  Set(response, "GameEvents", flight.events);
  // A preview ends here, before anything is scored, so the lie, the card and the turn stay
  // untouched.
  if (isPreview) {
    Set(response, "Surface", SurfaceId(flight.surface));
    Set(response, "EndPosition", ToText(flight.end));
    return;
  }
  const auto balls = call.player->profile.first_child().child("BallIds");
  const auto ball = balls.find_child_by_attribute("e", "IsEquipped", "true");
  Set(response, "BallId", ball.attribute("BallId").value());
  // With no ball equipped the lookup yields a null node, which gives an empty id and a count of
  // -1.
  Set(response, "BallCount", ball.attribute("BallCount").as_int(-1));
  if (round.IsChallenge()) {
    Measure(round, flight, PinOf(hole, card.pinId), response);
  } else {
    Score(call, round, swing, flight, response);
  }
  if (flight.isHoled || round.IsChallenge()) {
    FinishHole(call, round, response);
  } else {
    // Adding 0 changes nothing but puts the present experience in the response, as FinishHole does
    // for a finished hole.
    AddExperience(*call.player, 0, response);
    EndTurn(call, round, response);
  }
  ShareShot(call, round, swing, response);
}

// The last putt counts as made.
void TakeGimme(GameCall& call, pugi::xml_node response) {
  Round& round = RoundOf(call);
  ++round.Card().strokes;
  ++round.Card().putts;
  // Read before FinishHole passes the round to EndTurn, since Card() depends on the current hole.
  Set(response, "TotalPutts", round.Card().putts);
  FinishHole(call, round, response);
  ShareTurn(call, round, kGimme, response);
}

void PickUpBall(GameCall& call, pugi::xml_node response) {
  Round& round = RoundOf(call);
  // At least twice the par: on a par 4, 3 strokes become 8, while 9 become 10.
  round.Card().strokes = std::max(round.Card().strokes + 1, 2 * HoleOf(call, round).par);
  FinishHole(call, round, response);
  Set(response, "UserId", call.player->userId);
  ShareTurn(call, round, kPickedUp, response);
}

void GetStatsInGame(GameCall& call, pugi::xml_node response) {
  auto stats = response.append_child("Stats");
  for (const Player* player : PlayersOf(call.world, RoundOf(call))) {
    DescribePlay(call, *player, stats.append_child("e"));
  }
}
