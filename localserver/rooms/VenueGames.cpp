/*
 * Runs the games of a venue's room as contests that follow each other, and builds the events that
 * tell clients about them. A room and its contest are tied only by the room's "gameId":
 * GoOnInVenue, called at each change of phase, finds the room by it, and GameOfVenue goes the
 * other way. Countdown leads to play and play to the results, after which EndVenueGame plans the
 * next game or lets the room wait. Times are in milliseconds, and the start of play follows from
 * how long the countdown lasts, so changing that length moves the start for everyone.
 */
#include "rooms/VenueGames.h"

#include <algorithm>
#include <cmath>

#include "common/Definitions.h"
#include "common/Text.h"
#include "common/Xml.h"
#include "course/Noise.h"
#include "game/CoinLeague.h"
#include "rooms/Tidings.h"
#include "rooms/Venue.h"
#include "world/Purse.h"

namespace localserver {

namespace {

// The pause between the end of a game and the next countdown, 10 seconds.
constexpr std::int64_t kLookAtResults = 10'000;
constexpr std::int64_t kLeastCountdown = 20'000;  // also after the last guest's answer

// Returns null for a game that its room has replaced, since WaitInVenue and BeginVenueGame give
// the room a new id. The shared pointer keeps the room alive for the caller.
std::shared_ptr<Room> FindRoomOfGame(const World& world, const std::string& id) {
  const auto found = std::ranges::find(world.rooms, id, [](const auto& room) { return room->gameId; });
  return found == world.rooms.end() ? nullptr : *found;
}

std::vector<std::string> TargetsOnRange(const World& world) {
  const auto& plan = Definitions(world.data / "server/courses" / (std::string(kVenueCourse) + ".xml"));
  std::vector<std::string> targets;
  for (const auto target : plan.first_child().child("hole").children("target")) {
    targets.emplace_back(target.attribute("id").value());
  }
  return targets;
}

// Every game has a wind of its own, and a bonus target for each ball. A server for tests has the same every time.
void RandomizeGame(const World& world, Contest& game) {
  Dice dice(world.isLasting ? static_cast<std::uint32_t>(UtcMilliseconds() / 1000) : 7);
  auto record = game.record.first_child();
  Set(record, "WindSpeed", static_cast<int>(dice.Roll(0, 9)));
  Set(record, "WindDirection", static_cast<int>(dice.Roll(0, 360)));
  Set(record, "WindSpeedJit", 1);  // even in calm air
  for (const char* steady : {"WindSpeedVar", "WindDirectionVar", "WindDirectionJit"}) Set(record, steady, 0);
  const auto targets = TargetsOnRange(world);
  auto bonus = record.append_child("BonusTargets");
  // Without targets the list of bonuses stays empty; the index below would otherwise point into an
  // empty vector.
  for (int ball = 1; ball <= BallsInGame(game) && !targets.empty(); ++ball) {
    auto entry = bonus.append_child("e");
    Set(entry, "ShotNumber", ball);
    // Scales the roll to an index, so Roll() must stay below 1. With 5 targets a roll of 0.5 gives
    // 2.5, which is cut to index 2.
    Set(entry, "TargetId", targets[static_cast<std::size_t>(dice.Roll() * static_cast<double>(targets.size()))]);
  }
}

// Copies the whole record of the game, so whatever RandomizeGame sets there reaches clients at the
// start and on a return alike.
void DescribeRules(const Contest& game, pugi::xml_node event) {
  const auto record = game.record.first_child();
  for (const auto attribute : record.attributes()) event.append_copy(attribute);
  event.append_copy(record.child("BonusTargets"));
}

// Of equal scores the name that sorts later is ahead, as clients have it.
std::vector<Standing> RankVenue(World& world, const Contest& game) {
  auto ranking = Ranking(game);
  const auto nameOf = [&](const Standing& one) { return LowerCase(world.FindByName(one.entrant->id)->username); };
  // Sorts from high to low by three keys: having a place at all, then the score, then the name in
  // lower case. With 50 points each, "Ben" comes before "anna", because "ben" is greater than
  // "anna".
  std::ranges::sort(ranking, std::greater(),
                    [&](const Standing& one) { return std::tuple(one.place > 0, one.score, nameOf(one)); });
  return ranking;
}

// Adds up the quantities of all prizes, whatever their kind, so the prizes of this contest have to
// be coins.
long long CoinsOf(const Winner& winner) {
  long long coins = 0;
  for (const Prize& prize : winner.prizes) coins += prize.quantity;
  return coins;
}

pugi::xml_document DescribeEnd(World& world, const Room& room, const Contest& game) {
  auto event = MakeEvent(kVenueEnd, kOwnActor);
  auto end = event.first_child();
  const auto ranking = RankVenue(world, game);
  const auto winners = Winners(game);
  // The best player counts as the winner only with a place other than 0. If nobody has one, the
  // event names no winner.
  const bool isWon = !ranking.empty() && ranking.front().place;
  const Player* best = isWon ? world.FindByName(ranking.front().entrant->id) : nullptr;
  const auto seat = std::ranges::find(room.actors, best, &Actor::player);
  // "best" is checked first, because a search for null could match an actor without a player. A
  // winner who has left the room gets the number 0 but is still named.
  Set(end, "WinnerActorNr", best && seat != room.actors.end() ? seat->number : 0);
  Set(end, "WinnerUsername", best ? best->username : "");
  Set(end, "UtcNow", UtcMilliseconds());
  auto rows = end.append_child("Players");
  for (const Standing& standing : ranking) {
    const auto winner =
        std::ranges::find(winners, standing.entrant, [](const Winner& one) { return one.standing.entrant; });
    const auto week = StandingInVenue(world, *world.FindByName(standing.entrant->id));
    auto row = rows.append_child("e");
    Set(row, "UserId", standing.entrant->id);
    Set(row, "Score", standing.score);
    Set(row, "CoinsEarned", winner == winners.end() ? 0 : CoinsOf(*winner));
    Set(row, "CoinsEarnedWeek", week ? week->score : 0);
    // Clients get a rank that starts at 0: place 1 is sent as 0, and -1 means no standing this
    // week.
    Set(row, "Rank", week ? week->place - 1 : -1);
  }
  return event;
}

void PayVenuePrizes(World& world, Contest&, const Winner& winner, Player& player) {
  const long long coins = CoinsOf(winner);
  // Without coins the player isn't counted for the week either.
  if (!coins) return;
  AddCoins(player, coins);
  CountForVenueWeek(world, player, coins);
}

// Bots get no prizes, but a place on the weekly board.
void CountBotWins(World& world, const Contest& game) {
  for (const Winner& winner : Winners(game)) {
    const Player* player = world.FindByName(winner.standing.entrant->id);
    if (player->IsBot() && CoinsOf(winner)) CountForVenueWeek(world, *player, CoinsOf(winner));
  }
}

// A private game waits until the last open invitation expires. Returns the resulting start, or nullopt if no invitation
// is open. Bots aren't waited for.
std::optional<std::int64_t> StartWithGuests(const Room& room, std::int64_t countdownBegan) {
  // The empty result lets FitCountdownToGuests tell "nobody to wait for" from a real start.
  if (!room.IsPrivateVenue()) return std::nullopt;
  std::int64_t last = 0;
  for (const Actor& actor : room.actors) {
    if (actor.IsAwaited() && !actor.player->IsBot()) last = std::max(last, actor.returnBy);
  }
  // An invitation that has just run out no longer holds up the game. This also covers the case
  // without guests, where "last" is still 0.
  if (last <= UtcMilliseconds()) return std::nullopt;
  // If the countdown began at 0 and the last invitation expires at 50,000, play starts at 50,000.
  // If it expires at 12,000, the least countdown wins and play starts at 20,000.
  return std::max(last, countdownBegan + kLeastCountdown);
}

// Prepares a game whose countdown has just begun. The length has to be settled before
// DescribeVenuePending, which computes the start from it.
void BeginCountdown(World& world, const Room& room, Contest& game) {
  RandomizeGame(world, game);
  const std::int64_t begun = game.StartOf(kVenueCountdown);
  if (const auto start = StartWithGuests(room, begun)) game.phases[kVenueCountdown].lasts = *start - begun;
  for (const Actor& actor : room.actors) {
    // Enters everybody who has been admitted, including those who came during the last game and
    // had to watch. Invited players have no color yet and are entered by AdmitToVenue.
    if (actor.color >= 0) AddEntrant(world, game.id, actor.player->userId);
  }
  TellVenue(room, DescribeVenuePending(game));
}

// Players who are still away lose their place.
void EndVenueGame(World& world, Room& room, const Contest& game) {
  // Comes before DescribeEnd, which sends the weekly scores and ranks; the bots' coins would be
  // missing there otherwise.
  CountBotWins(world, game);
  TellVenue(room, DescribeEnd(world, room, game));
  // A copy, because LeaveVenue removes actors from the room.
  for (const Actor& actor : std::vector(room.actors)) {
    if (!actor.player || actor.IsAwaited()) continue;
    if (IsAwayFromVenue(actor)) LeaveVenue(world, room, actor.number, {}, kNotInGame);
  }
  if (!FindRoomOfGame(world, game.id)) return;  // the room has closed without real players
  if (CountInVenue(room) > 1) {
    // More than one participant is left, so the next countdown begins after the results have been
    // shown for 10 seconds. A single one waits for company instead.
    BeginVenueGame(world, room, UtcMilliseconds() + kLookAtResults);
  } else {
    WaitInVenue(room);
  }
}

void GoOnInVenue(World& world, Contest& game) {
  // Holds the room by a shared pointer while EndVenueGame runs, because players who leave there
  // can make the world close it.
  const auto room = FindRoomOfGame(world, game.id);
  if (!room) return;
  if (game.phase == kVenueCountdown) {
    BeginCountdown(world, *room, game);
  } else if (game.phase == kVenuePlay) {
    TellVenue(*room, DescribeVenueStart(*room, game));
  } else {
    EndVenueGame(world, *room, game);
  }
}

}  // namespace

// The highest sum of a player's balls wins. The contest code calls GoOnInVenue and PayVenuePrizes
// through this table.
const ContestRules kVenueGameRules = {
    .lowestWins = false, .several = Several::Sum, .onPhase = GoOnInVenue, .award = PayVenuePrizes};

// A contest that is over counts as no game, so callers can take null to mean that the room is free
// for a new one.
const Contest* GameOfVenue(const World& world, const Room& room) {
  const Contest* game = FindContest(world, room.gameId);
  return game && !game->IsOver() ? game : nullptr;
}

void BeginVenueGame(World& world, Room& room, std::int64_t begins) {
  // The room needs the new id before the contest begins, as GoOnInVenue finds the room by it and
  // does nothing if there is no match.
  room.gameId = RandomId();
  BeginContest(world, world.plans.first_child().find_child_by_attribute("id", "venue-game"), room.gameId, begins);
}

// Moves the start of a private game when invitations are sent, answered or expire. It can be
// called at every round, since an unchanged start ends it early.
void FitCountdownToGuests(World& world, const Room& room) {
  const Contest* game = GameOfVenue(world, room);
  if (!game || game->phase != kVenueCountdown || !room.IsPrivateVenue()) return;
  const std::int64_t begun = game->StartOf(kVenueCountdown), planned = game->StartOf(kVenuePlay);
  // Once no invitation is open, play starts 20 seconds from now, but not later than planned. With
  // 40 seconds left it is brought forward to 20; with 10 left it stays. In later rounds the
  // planned time is the smaller one, so the start doesn't keep moving.
  const std::int64_t start =
      StartWithGuests(room, begun).value_or(std::min(planned, UtcMilliseconds() + kLeastCountdown));
  if (start == planned) return;
  ChangeContest(world, game->id).phases[kVenueCountdown].lasts = start - begun;
  TellVenue(room, DescribeVenuePending(*game));
}

void WaitInVenue(Room& room) {
  // The new id separates the room from its old contest, and the new "openSince" makes bots hold
  // off for a while.
  room.gameId = RandomId();
  room.openSince = UtcMilliseconds();
  TellVenue(room, DescribeVenueWait(room));
}

// Counts those with a color. This includes bots and players who are away but keep their place, and
// leaves out invited players.
int CountInVenue(const Room& room) {
  return static_cast<int>(std::ranges::count_if(room.actors, [](const Actor& actor) { return actor.color >= 0; }));
}

// Returns for how many milliseconds a player has been away. After stepping out, the time runs from
// that moment, which is "returnBy" less the time a place is kept; otherwise it runs from the last
// request.
std::int64_t AwayFromVenue(const Actor& actor) {
  if (actor.player->IsBot()) return 0;
  const bool hasSteppedOut = actor.state == ActorState::Inactive;  // the client may still send requests
  return UtcMilliseconds() - (hasSteppedOut ? actor.returnBy - kKeptInVenue : actor.player->lastCall);
}

bool IsAwayFromVenue(const Actor& actor) {
  constexpr std::int64_t kLongestSilence = 60'000;
  // Stepping out counts at once, mere silence only after more than a minute.
  return actor.state == ActorState::Inactive || AwayFromVenue(actor) > kLongestSilence;
}

void TellVenue(const Room& room, const pugi::xml_document& event) {
  for (Player* player : room.ActivePlayers()) Tell(*player, event);
}

// "UtcNow" is adjusted so that all clients compute the same start.
void SetTimeToStart(const Contest& game, pugi::xml_node event) {
  constexpr std::int64_t kSecond = 1000;
  const std::int64_t start = game.StartOf(kVenuePlay);
  // Rounds up to whole seconds and never goes below 0. With 12,300 ms left it gives 13, and
  // "UtcNow" becomes the start less 13,000, which is 700 ms before the real time. Adding the two
  // gives the exact start again.
  const std::int64_t seconds = std::max<std::int64_t>((start - UtcMilliseconds() + kSecond - 1) / kSecond, 0);
  Set(event, "TotalSecondsToStart", seconds);
  Set(event, "UtcNow", start - seconds * kSecond);
}

pugi::xml_document DescribeVenuePending(const Contest& game) {
  auto event = MakeEvent(kVenuePending, kOwnActor);
  Set(event.first_child(), "GameId", game.id);
  SetTimeToStart(game, event.first_child());
  return event;
}

pugi::xml_document DescribeVenueWait(const Room& room) {
  auto event = MakeEvent(kVenueAlone, kOwnActor);
  Set(event.first_child(), "GameId", room.gameId);
  return event;
}

pugi::xml_document DescribeVenueStart(const Room& room, const Contest& game) {
  auto event = MakeEvent(kVenueStart, kOwnActor);
  auto start = event.first_child();
  Set(start, "GameId", game.id);
  Set(start, "UtcNow", game.StartOf(kVenuePlay));
  auto players = start.append_child("Players");
  for (const Actor& actor : room.actors) {
    if (actor.color < 0) continue;
    auto entry = players.append_child("e");
    Set(entry, "UserId", actor.player->userId);
    // Players who came during the game are listed as well, but with 0, because they are no
    // entrants.
    Set(entry, "Active", game.Find(actor.player->userId) ? 1 : 0);
  }
  DescribeRules(game, start);
  return event;
}

pugi::xml_document DescribeVenueColors(const Room& room) {
  auto event = MakeEvent(kVenueColors, kOwnActor);
  auto colors = event.first_child().append_child("PlayerColors");
  for (const Actor& actor : room.actors) {
    if (actor.color < 0) continue;
    auto entry = colors.append_child("e");
    Set(entry, "UserId", actor.player->userId);
    Set(entry, "Color", actor.color);
  }
  return event;
}

pugi::xml_document DescribeVenueReturn(const Room& room, const Contest& game) {
  auto event = MakeEvent(kVenueReturn, kOwnActor);
  auto back = event.first_child();
  Set(back, "GameId", game.id);
  if (game.phase == kVenuePlay) {
    // Whole seconds, rounded down, and 0 once the end has passed.
    Set(back, "UtcSecondsToEnd", std::max<std::int64_t>((game.End() - UtcMilliseconds()) / 1000, 0));
  } else {
    SetTimeToStart(game, back);
    // This event has another name for the clock that SetTimeToStart writes. During play there is
    // no such attribute yet, and the line below adds the plain time.
    back.attribute("UtcNow").set_name("UtcTimeNow");
  }
  if (!back.attribute("UtcTimeNow")) Set(back, "UtcTimeNow", UtcMilliseconds());
  auto scores = back.append_child("PlayerScores");
  for (const Entrant& entrant : game.entrants) {
    auto player = scores.append_child("e");
    Set(player, "UserId", entrant.id);
    auto shots = player.append_child("Shots");
    // Balls are numbered from 1 in the order in which BallsOf returns them, like the "ShotNumber"
    // of the bonus targets.
    int number = 0;
    for (const VenueBall& ball : BallsOf(entrant)) {
      auto shot = shots.append_child("e");
      Set(shot, "Number", ++number);
      Set(shot, "Score", ball.score);
    }
  }
  // The inner first child is the "PlayerColors" element, so the colors are sent without the event
  // around them.
  back.append_copy(DescribeVenueColors(room).first_child().first_child());
  DescribeRules(game, back);
  return event;
}

}  // namespace localserver
