/*
 * Takes a stroke from the client's swing to the replies for the player and the others, and closes
 * holes and rounds. PlayStroke turns a Swing into a Flight, a Shot and a Ruling; Count enters the
 * shot on the scorecard, and the ruling's lie is where the next stroke starts. Whatever ends a
 * hole goes through FinishHole, which pays experience and posts a finished solo round. ReportTurn
 * must come after it, because for a lone player it moves the round to the next hole. Between calls
 * the Round carries the state: cards, current hole, lie and lieBefore.
 */
#include "play/Shots.h"

#include <algorithm>
#include <cmath>
#include <iterator>

#include "common/Codes.h"
#include "common/Xml.h"
#include "course/Noise.h"
#include "game/Answers.h"
#include "match/Matches.h"
#include "match/Turns.h"
#include "play/Career.h"
#include "play/Feats.h"
#include "play/OrderedShot.h"
#include "play/Ruling.h"
#include "play/SwingDevices.h"
#include "play/Wager.h"
#include "play/Wear.h"
#include "play/WinnersCircle.h"
#include "world/Bonuses.h"
#include "world/Boosts.h"
#include "world/Clashes.h"
#include "world/ClubGrowth.h"
#include "world/ClubRecords.h"
#include "world/ClubWeek.h"
#include "world/Experience.h"
#include "world/Gear.h"
#include "world/TournamentRecords.h"

namespace localserver {

namespace {

constexpr double kSameSpot = 3;   // feet by which client and server may differ on the ball's position
constexpr int kMostStrokes = 12;  // then the hole is forfeit
constexpr int kFoot = 100;        // in a challenge's score

// The four bonus accounts hold points times percent, the way Earn() adds them: 10 points at 25
// percent are kept as 250. So each goes through WholePoints() before it joins the sum.
int TotalOf(const Earnings& earned) {
  int total = earned.hitBall + earned.completion + earned.holeInOne + earned.birdies + earned.eagles + earned.chipIns;
  for (const int bonus : {earned.boosts, earned.club, earned.membership, earned.apparel}) total += WholePoints(bonus);
  return total;
}

void Earn(GameCall& call, Earnings& earnings, int Earnings::* account, const char* event) {
  if (call.player->IsBot()) return;
  const int before = TotalOf(earnings), usual = ExperienceFor(call.world, event);
  const auto add = [&](int& bonus, double percent) { bonus += static_cast<int>(std::lround(usual * percent)); };
  earnings.*account += usual;
  add(earnings.boosts, BoostedExperience(call.world, *call.player));
  add(earnings.club, MemberBonusPercent(call.world, *call.player));
  add(earnings.membership, ExperienceOfMembership(call.world, *call.player));
  add(earnings.apparel, ExperienceOfGear(call.world, *call.player));
  // The player gets the growth of the whole total, not this event's share alone, so that what is
  // paid keeps matching TotalOf() however the bonuses round.
  AddExperience(call.world, *call.player, TotalOf(earnings) - before);
}

void EarnForHole(GameCall& call, Round& round) {
  const HoleCard& card = round.Card();
  const auto earn = [&](int Earnings::* account, const char* event) { Earn(call, round.earnings, account, event); };
  earn(&Earnings::completion, "HoleComplete");
  if (round.IsComplete() && round.cards.size() >= 9) earn(&Earnings::completion, "RoundComplete");
  // A hole that was forfeited, picked up or ended by a single shot beside the cup pays for
  // completion only.
  if (card.shots.empty() || !card.shots.back().isHoled) return;
  // Returns early, or an ace on a par 3 would also pay as an eagle, since 1 is less than 3 - 1.
  if (card.shots.size() == 1) return earn(&Earnings::holeInOne, "HoleInOne");
  if (card.strokes == card.par - 1) earn(&Earnings::birdies, "Birdie");
  if (card.strokes < card.par - 1) earn(&Earnings::eagles, "Eagle");
  if (!card.shots.back().IsPutt()) earn(&Earnings::chipIns, "ChipIn");
}

// Experience earned on a hole also counts for the player's club.
void EarnForClub(GameCall& call, const Round& round, int points) {
  const auto club = ClubOf(call.world, *call.player);
  if (!club || !CountsForClub(call.world, round)) return;
  const bool hasPass = round.hasPass || round.hasSuperPass;
  CountForClub(call.world, ClubBoard::Experience, *call.player, ExperienceForClub(call.world, club, points, hasPass));
  if (round.IsComplete()) AddClubRound(club, *call.player);
}

// Players choose the holes of a walk-in challenge. Fewer holes would make a better score, so such rounds don't count.
bool IsPartOfChallenge(GameCall& call, const Round& round) {
  const Contest* tournament = FindTournament(call.world, round.tournamentId);
  const auto holes = call.courses.FindPlan(round.courseId).children("hole");
  // With 9 holes in the plan, a round of 8 cards is only a part. A contest that is not found or is
  // not a walk-in gives false, and then the score is posted as usual.
  return tournament && IsWalkIn(*tournament) && std::ssize(round.cards) < std::distance(holes.begin(), holes.end());
}

void PostRound(GameCall& call, const Round& round) {
  if (!round.battleId.empty()) PostBattleRound(call.world, *call.player, round);
  int par = 0;
  for (const HoleCard& card : round.cards) par += card.par;
  // Decides only about the tournament's tables. The career gets the round in any case.
  const bool counts = StillCounts(call.world, round);
  if (counts && !round.IsChallenge()) {
    PostScore(call.world, round.tournamentId, *call.player, round.TotalStrokes(), par);
  } else if (counts && !IsPartOfChallenge(call, round)) {
    PostChallenge(call.world, round.tournamentId, *call.player, round.TotalStrokes());
  }
  AddToCareer(call.world, *call.player, round, CourseNameOf(call, round));
}

void RewardHole(GameCall& call, Round& round) {
  if (call.player->IsBot()) return;
  // Taken here, after PlayStroke has already paid for the hit, so the club gets a share of what
  // the hole earns but not of the "HitBall" points.
  const int earnedBefore = TotalOf(round.earnings);
  EarnForHole(call, round);
  EarnForClub(call, round, TotalOf(round.earnings) - earnedBefore);
  CountFeats(call.world, *call.player, round);
  // Rounds with an actor belong to a match and are not posted from here, nor are those of the
  // winner's circle.
  if (round.IsComplete() && !round.actor && round.type != kWinnersCircle) PostRound(call, round);
}

void FinishHole(GameCall& call, Round& round) {
  // Must precede RewardHole(), which asks whether the round is complete and would otherwise miss
  // the last hole.
  round.Card().isComplete = true;
  // Without a saved lie TakeBack() does nothing, so a mulligan can't reopen a finished hole.
  round.lieBefore.reset();
  RewardHole(call, round);
  const auto match = round.actor ? FindMatch(call.world, round.gameId) : nullptr;
  if (!match || !match->IsTeamGame()) return;
  const int side = match->FindSeat(*call.player)->side;
  for (const Seat& seat : match->seats) {
    if (seat.side != side || seat.player == call.player) continue;
    // Copied before the partner is rewarded, because RewardHole() reads the cards of the round it
    // is given.
    seat.round->cards = round.cards;  // Partners share their scorecards.
    GameCall ofPartner = call;
    ofPartner.player = seat.player;
    RewardHole(ofPartner, *seat.round);
  }
}

// `seat` is null for a player who plays alone.
void ReportTurn(GameCall& call, Round& round, const Seat* seat, pugi::xml_node response) {
  if (IsBattleOver(call.world, round)) Set(response, "IsBattleOver", 1);
  if (seat) {
    EndTurn(call, *FindMatch(call.world, round.gameId), *seat, response);
  } else {
    FinishSoloTurn(call, round, response);
    PaintAhead(call, round);
  }
  // Read after the hole has been rewarded, so that the reply includes what this stroke earned.
  Set(response, "Experience", call.player->profile.first_child().attribute("Experience").as_int());
}

// Sends the reply to the other players as an event.
void ShareTurn(GameCall& call, const Round& round, int eventCode, const pugi::xml_node& response) {
  if (!round.actor) return;
  Announce(call, *FindMatch(call.world, round.gameId), eventCode, round.actor, response, call.player);
}

void TakeBack(Round& round) {
  if (!round.lieBefore) return;  // the hole of that stroke is complete
  HoleCard& card = round.Card();
  card.strokes -= 1 + card.shots.back().penalty;
  card.shots.pop_back();
  // The exchange also clears lieBefore, so a second mulligan in a row finds nothing to take back
  // until Count() saves a lie again.
  round.lie = *std::exchange(round.lieBefore, std::nullopt);
}

// On the practice green a ball lies where the player drops it; anywhere else where it was left.
void CheckLie(const Hole& hole, Round& round, const Swing& swing) {
  // Heights are left out of the comparison. Within the tolerance the server keeps its own lie and
  // ignores the small difference.
  if (Length(OnMap(swing.from - round.lie.ball)) <= kSameSpot && round.type != kPracticePutting) return;
  if (round.mode != kPracticeMode || round.actor) {
    throw Violation("the ball lies at " + ToText(round.lie.ball) + ", not at " + ToText(swing.from));
  }
  // Only solo practice gets here. The lie is looked up anew, so that surface and depth fit the
  // spot the player chose.
  round.lie = LieAt(hole, OnMap(swing.from));
}

bool CountsApparel(const Round& round, const Swing& swing) { return !round.ignoresApparel && !swing.IsMeasured(); }

Strike StrikeFor(GameCall& call, const Round& round, const Swing& swing) {
  // If no ball is equipped the id is empty. When FindBall() has no entry for an id, its statistics
  // read as 0, are clamped to 0 after subtracting 2, and give factors of 1, as for the practice
  // ball.
  const auto ball = call.player->profile.first_child().child("BallIds").find_child_by_attribute("IsEquipped", "true");
  const GearHelp gear = CountsApparel(round, swing) ? HelpOfGear(call.world, *call.player, swing.clubId) : GearHelp();
  return StrikeOf(swing, ball.attribute("BallId").value(), gear, round.lie, call.world.data);
}

Flight FlyOrObey(GameCall& call, const Round& round, const Swing& swing) {
  auto& orders = call.world.orderedShots;
  // Previews leave before the queue is touched; otherwise looking at a shot would use up the order
  // meant for the stroke.
  if (swing.shotType == "Preview") return FlyFor(call, round, swing);
  const Hole& hole = HoleOf(call, round);
  const Vec2 pin = PinOf(hole, round.cards[round.current].pinId);
  if (orders.empty()) {
    const auto forced = FlyAsForced(swing, hole, StrikeFor(call, round, swing), pin);
    return forced ? *forced : FlyFor(call, round, swing);
  }
  const auto ordered = FlyAsOrdered(call.world.data, orders.front(), hole, StrikeFor(call, round, swing), pin);
  // Removed before the result is checked, so an order that doesn't fit this hole fails once and
  // doesn't block the strokes after it.
  orders.pop_front();
  if (!ordered) throw Violation("this hole has no place as it was ordered");
  return *ordered;
}

// Length is the straight line on the map from start to rest, not the path flown. A holed ball has
// distance 0 even if it stopped beside the pin's exact point, so that a challenge adds nothing for
// it.
Shot ShotOf(const Swing& swing, const Flight& flight, Surface from, Vec2 pin) {
  return {.from = from,
          .to = flight.surface,
          .length = Length(OnMap(flight.End() - swing.from)),
          .toPin = flight.isHoled ? 0 : Length(OnMap(flight.End()) - pin),
          .region = swing.region,
          .isHoled = flight.isHoled,
          .isOut = flight.isOffTheMap};
}

void DescribeFlight(const Flight& flight, const Shot& shot, pugi::xml_node response) {
  Set(response, "GameFps", kFramesPerSecond);
  // Needs a path with at least one point.
  Set(response, "GameFrames", flight.path.back().frame);
  Set(response, "GamePath", flight.PathText());
  Set(response, "GameEvents", flight.EventsText());
  Set(response, "Surface", shot.EndId());
  // This is where the ball came to rest, and a preview leaves it at that. For a stroke
  // DescribeScore() sets it to where the next one starts, and HitFromBay() to the unchanged lie.
  Set(response, "EndPosition", ToText(flight.End()));
  Set(response, "Distance", static_cast<int>(shot.toPin * kFoot));
}

// In a challenge the distance to the pin is the score, and a bad lie adds to it.
int ChallengePenalty(const Shot& shot, const Ruling& ruling) {
  if (ruling.penalty) return 50 * kFoot;
  if (shot.to == Surface::Green || shot.to == Surface::Fringe) return 0;
  return (shot.to == Surface::Sand ? 15 : 10) * kFoot;
}

// Works on its own copy of the shot, so the penalty is stored on the card but not in the caller's
// shot.
void Count(Round& round, Shot shot, const Ruling& ruling) {
  HoleCard& card = round.Card();
  const bool isByDistance = round.IsChallenge() || card.isTieBreak;
  shot.penalty = isByDistance ? ChallengePenalty(shot, ruling) : ruling.penalty;
  // A challenge adds hundredths of a foot: a ball in the sand 20.5 feet from the pin costs 1500 +
  // 2050 = 3550. Elsewhere a stroke adds 1 plus its penalty, except in a tie-break, where the
  // penalty is kept on the shot but left out of the strokes.
  card.strokes += round.IsChallenge() ? shot.penalty + static_cast<int>(shot.toPin * kFoot)
                                      : 1 + (card.isTieBreak ? 0 : shot.penalty);
  card.shots.push_back(std::move(shot));
  // The round's lie is still the one the stroke was played from; PlayStroke() replaces it only
  // after this call.
  round.lieBefore = round.lie;
}

void DescribeScore(Round& round, const Ruling& ruling, pugi::xml_node response) {
  const HoleCard& card = round.Card();
  if (ruling.isMoved) Set(response, "NewSurface", SurfaceId(ruling.next.surface));
  Set(response, "EndPosition", ToText(ruling.next.ball));
  Set(response, "FinalSurfaceDepth", ruling.next.depth);
  Set(response, "ResultAction", ruling.action);
  // The card may have no shots when the round doesn't count strokes.
  Set(response, "Penalty", card.shots.empty() ? 0 : card.shots.back().penalty);
  Set(response, "HoleScore", card.strokes);
  Set(response, "TotalScore", round.TotalStrokes());
  Set(response, "Putts", card.Putts());
  Set(response, "Fairway", card.HitFairway());
  Set(response, "GIR", card.HitGreenInRegulation());
}

// A lost ball is sometimes found again, more often if the player wears a set with that bonus.
BallFate FateOf(const GameCall& call, const Round& round, const Swing& swing, const Ruling& ruling) {
  if (!ruling.isLost) return swing.kind == "Putt" ? BallFate::Rolled : BallFate::Struck;
  std::string setId;
  const auto chance = BonusesOfWornSet(call.world, *call.player, setId).attribute("saveLostBallChance");
  const bool isKept = chance && CountsApparel(round, swing) && call.world.IsLucky(chance.as_double());
  // The hash depends only on whole feet of the aim and thousandths of the power, so the same swing
  // has the same fate, and about one lost ball in five turns up. The worn set's chance is drawn
  // separately and comes first.
  const bool isFound = isKept || Hash(static_cast<int>(swing.aim.x), static_cast<int>(swing.power * 1000), 6) < 0.2;
  return isFound ? BallFate::LostButFound : BallFate::Lost;
}

// Training allows no aids, and a swing that a device measures has no use for them.
void WearAndUseAids(GameCall& call, const Round& round, const Swing& swing, BallFate fate, pugi::xml_node response) {
  const bool hasAids = round.type != kTraining && !swing.IsMeasured();
  const Helper helper = !hasAids ? Helper::None : swing.kind == "Putt" ? Helper::ForPutts : Helper::ForShots;
  // Equipment is passed on for wear even where aids are not allowed; Helper::None only leaves out
  // the aid.
  WearEquipment(call, fate, helper, response);
  if (hasAids) UseSlowMeter(*call.player);
}

void ShareShot(GameCall& call, const Round& round, const Swing& swing, const pugi::xml_node& response) {
  // A copy, so that the swing's details go to the others and not into the player's own reply.
  pugi::xml_document seen;
  auto shot = seen.append_copy(response);
  DescribeSwing(swing, shot);
  ShareTurn(call, round, kShotOfAnother, shot);
}

}  // namespace

void FinishSoloTurn(GameCall& call, Round& round, pugi::xml_node response) {
  const bool isHoleComplete = round.Card().isComplete;
  // Nobody else is on the hole, so the player's state and the hole's are the same.
  Set(response, "IsPlayerHoleComplete", isHoleComplete);
  Set(response, "IsHoleComplete", isHoleComplete);
  Set(response, "IsGameComplete", round.IsComplete());
  auto hole = response.append_child("HoleScores").append_child("e");
  Set(hole, "UserId", call.player->userId);
  Set(hole, "HoleScore", round.Card().strokes);
  Set(hole, "PointsAwarded", BattlePoints(round, round.Card()));
  auto total = response.append_child("TotalScores").append_child("e");
  Set(total, "UserId", call.player->userId);
  Set(total, "Username", call.player->username);
  Set(total, "TotalScore", round.TotalStrokes());
  // Ends here without advancing, so round.current stays on the last card instead of pointing past
  // it.
  if (round.IsComplete()) return NoteGameFinished(call.world, *call.player, round);
  if (!isHoleComplete) return;
  // Comes after all scores are written, because round.Card() means the next hole from here on.
  ++round.current;
  PlaceOnTee(call, round);
}

Flight FlyFor(GameCall& call, const Round& round, const Swing& swing) {
  const Hole& hole = HoleOf(call, round);
  const HoleCard& card = round.cards[round.current];
  // The heading is in degrees, and 90 becomes about 1.571 radians. The result is a vector as long
  // as the wind is fast.
  const Vec2 wind = DirectionOf(card.windHeading * M_PI / 180) * card.windSpeed;
  return Fly(hole, StrikeFor(call, round, swing),
             {wind, round.greenSpeed, PinOf(hole, card.pinId), swing.hasFlagstick});
}

void PlayStroke(GameCall& call, Round& round, const Swing& swing, pugi::xml_node response) {
  const bool isPreview = swing.shotType == "Preview";
  // A preview neither needs the turn nor takes it. For strokes the seat is null if the player is
  // alone, and later steps tell a match by that.
  Seat* seat = isPreview ? nullptr : SeatOnTurn(call);
  if (round.IsComplete()) throw Violation("the game is over");
  const Hole& hole = HoleOf(call, round);
  const Vec2 pin = PinOf(hole, round.Card().pinId);
  if (!isPreview) {
    if (round.CountsStrokes()) RequireCurrentHole(swing.hole, round);
    if (swing.isMulligan && seat) throw Violation("a mulligan against others");
    // The lie has to be final before CheckLie() compares it with the swing, so the mulligan and
    // the training tee come first.
    if (swing.isMulligan) TakeBack(round);
    if (round.type == kTraining) PlaceOnTee(call, round);  // every training shot starts from the tee
    CheckLie(hole, round, swing);
  }

  const Flight flight = FlyOrObey(call, round, swing);
  // The surface is read now, since round.lie soon holds the ruling's next lie.
  const Shot shot = ShotOf(swing, flight, round.lie.surface, pin);
  DescribeFlight(flight, shot, response);
  if (isPreview) return;

  const Ruling ruling = RuleOn(hole, flight, round.lie, pin);
  const bool counts = round.CountsStrokes();
  if (counts) Count(round, shot, ruling);
  round.lie = ruling.next;
  DescribeScore(round, ruling, response);
  // Training shots count as rolled, so a ball hit out of bounds there is not treated as lost.
  const BallFate fate = round.type == kTraining ? BallFate::Rolled : FateOf(call, round, swing, ruling);
  WearAndUseAids(call, round, swing, fate, response);
  SettleWager(*call.player, round.Card(), response);
  if (counts) {
    const bool isSingleShot = round.IsSingleShot() || round.Card().isTieBreak;
    // Compared with >= because a penalty can jump over the limit: 11 strokes and a shot with one
    // penalty stroke make 13. Holes of a single shot end anyway and are not called forfeit.
    const bool isForfeit = !shot.isHoled && !isSingleShot && round.Card().strokes >= kMostStrokes;
    Set(response, "IsHoleForfeit", isForfeit);
    // A mulligan pays nothing for the hit, or repeating a stroke would earn the points again.
    if (!swing.isMulligan) Earn(call, round.earnings, &Earnings::hitBall, "HitBall");
    if (shot.isHoled || isForfeit || isSingleShot) FinishHole(call, round);
    if (round.type == kWinnersCircle) JudgeCircleShot(call, round, &shot);
  }
  ReportTurn(call, round, seat, response);
  // Has to follow ReportTurn(), so that the others also see the scores and the turn, and precede
  // RepeatNotices(), whose additions are for this player's reply.
  ShareShot(call, round, swing, response);
  RepeatNotices(*call.player, response);
}

void DescribeSwing(const Swing& swing, pugi::xml_node shot) {
  Set(shot, "AimXPos", swing.aim.x);
  Set(shot, "AimYPos", swing.aim.y);
  Set(shot, "AimZPos", swing.aim.z);
  Set(shot, "ClubId", swing.clubId);
  Set(shot, "SwingType", swing.kind);
  // Back to the client's percent: ReadSwing() turned 85 into 0.85. Since it also limits power to
  // 1.2, a sent 130 comes out as 120.
  Set(shot, "Power", swing.power * 100);
  Set(shot, "Accuracy", swing.accuracy);
  Set(shot, "AccuracyRegion", swing.region);
}

Vec2 HitFromBay(GameCall& call, Round& round, const Swing& swing, std::optional<Vec2> end, pugi::xml_node response) {
  const Hole& hole = HoleOf(call, round);
  CheckLie(hole, round, swing);
  // With a given end the flight is fitted to that point and leaves the ordered shots alone;
  // without one, a bay shot uses up an order like any stroke.
  const Flight flight = end ? FlyTo(hole, StrikeFor(call, round, swing), *end, false) : FlyOrObey(call, round, swing);
  DescribeFlight(flight, ShotOf(swing, flight, round.lie.surface, PinOf(hole, round.Card().pinId)), response);
  // The next ball is hit from the same bay, so the reply names the old lie although the flight
  // ended elsewhere.
  Set(response, "EndPosition", ToText(round.lie.ball));
  Set(response, "NewSurface", SurfaceId(round.lie.surface));
  Set(response, "ResultAction", "Normal");
  Set(response, "Experience", call.player->profile.first_child().attribute("Experience").as_int());
  WearAndUseAids(call, round, swing, BallFate::OfRange, response);
  return OnMap(flight.End());
}

void HitBall(GameCall& call, pugi::xml_node response) {
  Round& round = RoundOf(call);
  // The round must be found first, because its game id is the key that deciphers the swing.
  PlayStroke(call, round, ReadSwing(call.Parameter("p"), round.gameId), response);
}

// Enters the given number of putts without any flight and ends the hole. The loop's test has
// already lowered the count when the body reads it: for 2, the first putt sees 1 and stays out,
// the second sees 0 and is holed.
static void FinishOnGreen(GameCall& call, int strokes, pugi::xml_node response) {
  Round& round = RoundOf(call);
  const Seat* seat = SeatOnTurn(call);
  while (strokes-- > 0) Count(round, {.from = Surface::Green, .to = Surface::Green, .isHoled = strokes == 0}, {});
  Set(response, "TotalPutts", round.Card().Putts());
  FinishHole(call, round);
  ReportTurn(call, round, seat, response);
  ShareTurn(call, round, kGimme, response);
}

void TakeGimme(GameCall& call, pugi::xml_node response) { FinishOnGreen(call, 1, response); }
void TakeAutoPutt(GameCall& call, pugi::xml_node response) {
  RequireDeviceSession(call, call.Parameter("SwingDeviceType"));
  const Round& round = RoundOf(call);
  // The distance left decides how many putts are entered, so it is measured before FinishOnGreen()
  // can move the round to the next tee.
  const double feet = Length(OnMap(round.lie.ball) - PinOf(HoleOf(call, round), round.cards[round.current].pinId));
  FinishOnGreen(call, StrokesOfAutoPutt(call.world, feet), response);
}

// For players who can no longer win the hole.
void PickUpBall(GameCall& call, pugi::xml_node response) {
  Round& round = RoundOf(call);
  const Seat* seat = SeatOnTurn(call);
  // A player without a seat is alone and has nobody to concede the hole to.
  if (!seat || round.type != kSkins) throw GameError{kNotFound, "only in a game for skins"};
  // At least twice par, and always worse than before: on a par 4, 3 strokes become 8, and 9 become
  // 10.
  round.Card().strokes = std::max(round.Card().strokes + 1, 2 * round.Card().par);
  round.Card().isGivenUp = true;
  FinishHole(call, round);
  ReportTurn(call, round, seat, response);
  // Added before sharing, so that the others learn who picked up.
  Set(response, "UserId", call.player->userId);
  ShareTurn(call, round, kPickedUp, response);
}

}  // namespace localserver
