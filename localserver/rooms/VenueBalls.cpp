// Scores on the range, and shots of bots.
#include <algorithm>
#include <cmath>

#include "common/Codes.h"
#include "common/Text.h"
#include "common/Xml.h"
#include "course/Noise.h"
#include "game/Answers.h"
#include "match/BotSwing.h"
#include "match/Bots.h"
#include "play/RangeTargets.h"
#include "play/Shots.h"
#include "rooms/Tidings.h"
#include "rooms/Venue.h"
#include "world/Purse.h"

namespace localserver {

namespace {

constexpr int kPointsOfRing = 10;

// A rule missing from the game's record reads as 0.
int RuleOf(const Contest& game, const char* name) { return game.record.first_child().attribute(name).as_int(); }

// The bonus target for the ball with this index.
std::string BonusTargetOf(const Contest& game, std::size_t ball) {
  const auto list = game.record.first_child().child("BonusTargets");
  // Balls are indexed from 0 but ShotNumber starts at 1, so the first ball looks up "1".
  return list.find_child_by_attribute("ShotNumber", std::to_string(ball + 1).c_str()).attribute("TargetId").value();
}

// Built anew for every ball as a single par 3 hole. Wind comes from the game's record, so players
// and bots face the same conditions.
Round RoundOnRange(GameCall& call, const Contest& game) {
  Round round{.courseId = kVenueCourse, .teeId = "BlackTee"};
  round.cards.push_back({.number = 1,
                         .par = 3,
                         .pinId = "Pin1",
                         .windSpeed = double(RuleOf(game, "WindSpeed")),
                         .windHeading = double(RuleOf(game, "WindDirection"))});
  PlaceOnTee(call, round);
  return round;
}

// A hit on the bonus target counts twice, and right after another one three times.
VenueBall ScoreOf(const Contest& game, const std::vector<VenueBall>& before, const std::optional<TargetHit>& hit) {
  if (!hit) return {};
  // With two rings around the one hit, a ball scores 30, on the bonus target 60, and right after
  // another bonus hit 90. A multiplier of 0 marks a ball that missed the bonus target and so ends
  // the streak.
  VenueBall ball{.score = kPointsOfRing * (hit->ringsAround + 1)};
  if (hit->target == BonusTargetOf(game, before.size())) {
    ball.multiplier = !before.empty() && before.back().multiplier ? 3 : 2;
    ball.score *= ball.multiplier;
  }
  // Added after the multiplication, so these points are never doubled or tripled. A miss has
  // already returned and doesn't get them.
  if (static_cast<int>(before.size()) + 1 == RuleOf(game, "BonusShot")) ball.score += RuleOf(game, "BonusShotPoints");
  return ball;
}

// Used for players and bots alike. Bots pass the spot they aim at as the end, players pass none.
void Hit(GameCall& call, const Room& room, const Actor& actor, const Contest& game, const Swing& swing,
         std::optional<Vec2> end, pugi::xml_node response) {
  Round round = RoundOnRange(call, game);
  const Vec2 rest = HitFromBay(call, round, swing, end, response);
  const auto hit = FindTargetAt(call.world.data, HoleOf(call, round), rest);
  // Must be read before PostResult: the streak, the bonus target and the check for the last ball
  // all count the balls before this one.
  const auto before = BallsOf(*game.Find(actor.player->userId));
  const VenueBall ball = ScoreOf(game, before, hit);
  // The card entry has the form score:multiplier, such as "60:2", which BallsOf takes apart again.
  PostResult(call.world, game.id, actor.player->userId, ball.score,
             std::to_string(ball.score) + ":" + std::to_string(ball.multiplier));
  const TargetHit place = hit.value_or(TargetHit());
  if (hit && response.attribute("Surface").value() != std::string_view("Cup")) {
    Set(response, "Surface", "Target Velmora");
  }
  Set(response, "Target", place.target);
  Set(response, "Ring", place.ring);
  Set(response, "Segment", place.segment);
  Set(response, "ShotScore", ball.score);
  Set(response, "StreakMultiplier", ball.multiplier);
  Set(response, "TotalScore", StandingOf(game, actor.player->userId)->score);
  Set(response, "GSActorNr", actor.number);
  const bool isLast = static_cast<int>(before.size()) + 1 == BallsInGame(game);
  for (const char* part : {"IsPlayerHoleComplete", "IsHoleComplete", "IsGameComplete"}) Set(response, part, isLast);

  // Made last, because it copies the finished response for the other players.
  auto event = EventFrom(response, kShotOfAnother, actor.number);
  DescribeSwing(swing, event.first_child());
  TellOthers(room, actor, event);
}

// ---- Bots
// Milliseconds between two balls, short enough to hit them all in time.
std::int64_t PaceOf(const Player& bot) { return 11'000 + bot.csUserId % 5 * 500; }

// Mostly for the bonus target, and the better the player, the nearer its middle.
Vec2 AimOfBot(const Hole& hole, const Contest& game, const Player& bot, std::size_t ball) {
  constexpr double kMiss = 55;  // feet: beside every target
  // The seed depends on the game's start, the bot and the ball, so each ball gets its own rolls
  // without any state being kept.
  Dice dice(static_cast<std::uint32_t>(game.starts.back() / 1000 + bot.csUserId * 100) +
            static_cast<std::uint32_t>(ball));
  const auto bonus = std::ranges::find(hole.targets, BonusTargetOf(game, ball), &RangeTarget::id);
  const bool isForBonus = bonus != hole.targets.end() && dice.Roll() < 0.7;
  const auto any = static_cast<std::size_t>(dice.Roll() * static_cast<double>(hole.targets.size()));
  const RangeTarget& target = isForBonus ? *bonus : hole.targets.at(any);
  // The square root spreads the balls evenly over the circle instead of crowding them in its
  // middle. A skill of 1 keeps them within 35 feet, a skill of 0 within 80.
  const double error = (35 + 45 * (1 - SkillOf(bot))) * std::sqrt(dice.Roll());
  return target.position + DirectionOf(dice.Roll(0, 2 * M_PI)) * (bot.mood == Mood::Loses ? kMiss : error);
}

void HitAsBot(World& world, Courses& courses, const Room& room, const Actor& actor, const Contest& game) {
  static const Fields kNothing;
  // Stands in for a request, as Hit and its helpers work on a GameCall; it has no parameters.
  GameCall call{.world = world, .courses = courses, .player = actor.player, .parameters = kNothing};
  const Round round = RoundOnRange(call, game);
  const auto ball = BallsOf(*game.Find(actor.player->userId)).size();
  const Vec2 end = AimOfBot(HoleOf(call, round), game, *actor.player, ball);
  pugi::xml_document answer;
  Hit(call, room, actor, game, SwingTowards(call, round, end), end, answer.append_child("response"));
}

}  // namespace

std::vector<VenueBall> BallsOf(const Entrant& entrant) {
  std::vector<VenueBall> balls;
  // Results are indexed by phase, so an entrant without one for the play phase has hit nothing
  // yet.
  if (entrant.results.size() <= kVenuePlay) return balls;
  for (const std::string& ball : Split(entrant.results[kVenuePlay].card, ' ')) {
    balls.push_back({std::atoi(ball.c_str()), std::atoi(ball.c_str() + ball.find(':') + 1)});
  }
  return balls;
}

int BallsInGame(const Contest& game) { return RuleOf(game, "MaxShots"); }

// True once the last ball has landed. Players who have been away for long are ignored.
bool HaveAllHit(const Room& room, const Contest& game) {
  constexpr std::int64_t kFlight = 8'000;
  std::int64_t last = 0;
  for (const Actor& actor : room.actors) {
    const bool isThere = actor.color >= 0 && AwayFromVenue(actor) < kKeptInVenue;
    const Entrant* entrant = isThere ? game.Find(actor.player->userId) : nullptr;
    if (!entrant) continue;
    // With at least one ball per game, passing this check also proves that the result read below
    // exists.
    if (static_cast<int>(BallsOf(*entrant).size()) < BallsInGame(game)) return false;
    last = std::max(last, entrant->results[kVenuePlay].time);
  }
  // If nobody counted, last is still 0 and the answer is false.
  return last && UtcMilliseconds() - last >= kFlight;
}

void HitForBots(World& world, Courses& courses, Room& room, const std::string& gameId) {
  const Contest& game = *FindContest(world, gameId);
  // Loops over a copy, because LeaveVenue can change the room's actors on the way.
  for (const Actor& actor : std::vector(room.actors)) {
    const bool isPlaying = actor.player && actor.player->IsBot() && game.Find(actor.player->userId);
    if (!isPlaying || actor.player->mood == Mood::Stalls) continue;
    const std::int64_t pace = PaceOf(*actor.player), begun = game.starts.back(), now = UtcMilliseconds();
    auto hit = static_cast<std::int64_t>(BallsOf(*game.Find(actor.player->userId)).size());
    // Catches up on all balls due since the last call. At a pace of 12,000 the first is due 12
    // seconds after the start and the second after 24, so a first call at 30 seconds hits both.
    for (; hit < BallsInGame(game) && begun + (hit + 1) * pace <= now; ++hit) {
      const TimeOf then(begun + (hit + 1) * pace);
      HitAsBot(world, courses, room, actor, game);
    }
    if (hit && actor.player->mood == Mood::Leaves) LeaveVenue(world, room, actor.number);
  }
}

void HitBallInVenue(GameCall& call, pugi::xml_node response) {
  Room* room = FindRoom(call);
  if (!room || !room->IsVenue()) throw GameError{kPlaceIsLost, "the player has no place in a venue"};
  const Contest* game = GameOfVenue(call.world, *room);
  const Entrant* entrant = game && game->phase == kVenuePlay ? game->Find(call.player->userId) : nullptr;
  // The id must match as well, so a ball meant for an earlier game isn't counted in this one.
  if (!entrant || game->id != call.Parameter("GameId")) throw GameError{kNoVenueGame, "no such game is played"};
  const auto balls = static_cast<int>(BallsOf(*entrant).size());
  if (balls >= BallsInGame(*game)) throw GameError{kNoVenueGame, "no ball is left"};
  const Swing swing = ReadSwing(call.Parameter("p"), game->id);
  AnnouncePresence(call.world, *room);                    // the others may still see this player as away
  const int fee = balls ? 0 : game->fees.front().amount;  // charged once, with the first ball
  if (call.player->profile.first_child().attribute("Coins").as_llong() < fee) {
    throw GameError{kTooFewCoins, "too few coins"};
  }
  Hit(call, *room, *room->FindActor(call.actorSession), *game, swing, std::nullopt, response);
  // Paid after the hit, so if Hit throws, the player keeps the coins. The balance was checked
  // above, before the ball was posted.
  Pay(*call.player, "Coins", fee);
}

}  // namespace localserver
