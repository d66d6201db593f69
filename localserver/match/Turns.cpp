#include "match/Turns.h"

#include <algorithm>
#include <cmath>
#include <limits>

#include "common/Codes.h"
#include "common/Xml.h"
#include "course/Noise.h"
#include "game/Shootouts.h"
#include "match/Matches.h"
#include "match/rules/Rules.h"
#include "play/GameDescription.h"
#include "play/WinnersCircle.h"
#include "rooms/Resuming.h"
#include "rooms/Tidings.h"

namespace localserver {

namespace {

constexpr int kFoot = 100;  // distances are sent in 1/100 feet

const char* TeamIdOf(int side) { return side == 0 ? "Green" : "Gold"; }

// Partners take turns at one ball, and also at teeing off.
int StrikerOf(const Match& match, int side) {
  std::vector<int> actors;
  for (const Seat& seat : match.seats) {
    if (seat.side == side) actors.push_back(seat.round->actor);
  }
  const Round& round = *match.SeatOf(side).round;
  const auto turn = round.current ^ static_cast<std::size_t>(round.cards[round.current].strokes);
  return actors[turn % actors.size()];
}

// The winner of a hole tees off first, and goes on to do so until another side wins one.
std::vector<int> SidesByHonour(const Match& match) {
  auto sides = match.Sides();
  const auto isWon = [](const HoleResult& hole) { return hole.side >= 0; };
  const auto lastWon = std::find_if(match.holes.rbegin(), match.holes.rend(), isWon);
  const bool isThere = lastWon != match.holes.rend() && std::erase(sides, lastWon->side) > 0;
  if (isThere) sides.insert(sides.begin(), lastWon->side);
  return sides;
}

// Players who haven't teed off yet come first, then the one farthest from the pin.
int NextActor(GameCall& call, const Match& match) {
  int next = -1;
  double farthest = -1;
  for (const int side : SidesByHonour(match)) {
    const Round& round = *match.SeatOf(side).round;
    const HoleCard& card = match.CardOf(side);
    if (card.isComplete) continue;
    const double distance = card.shots.empty() ? std::numeric_limits<double>::max()
                                               : Length(OnMap(round.lie.ball) - PinOf(HoleOf(call, round), card.pinId));
    if (distance <= farthest) continue;
    farthest = distance;
    next = StrikerOf(match, side);
  }
  return next;
}

void ShareBall(Match& match, const Seat& active) {
  for (Seat& partner : match.seats) {
    if (partner.side != active.side || &partner == &active) continue;
    partner.round->cards = active.round->cards;
    partner.round->lie = active.round->lie;
  }
}

void AddTieBreak(const HoleCard& card, pugi::xml_node score) {
  if (!card.isTieBreak || card.shots.empty()) return;
  const Shot& shot = card.shots.back();
  const int distance = static_cast<int>(std::lround(shot.toPin * kFoot));
  auto data = score.append_child("CoinGameTieBreakData");
  Set(data, "Surface", shot.EndId());
  Set(data, "SurfacePenalty", shot.penalty);
  Set(data, "DistanceToPin", distance);
  Set(data, "Score", distance + shot.penalty);
}

void AddScores(const Match& match, pugi::xml_node update) {
  auto holeScores = update.append_child("HoleScores"), totals = update.append_child("TotalScores");
  std::vector<int> told;  // a team has one score
  for (const Seat& seat : match.seats) {
    if (std::ranges::count(told, seat.side)) continue;
    told.push_back(seat.side);
    const Round& round = *seat.round;
    auto hole = holeScores.append_child("e"), total = totals.append_child("e");
    if (match.IsTeamGame()) {
      for (auto node : {hole, total}) Set(node, "TeamId", TeamIdOf(seat.side));
    } else {
      for (auto node : {hole, total}) Set(node, "UserId", seat.player->userId);
      Set(total, "Username", seat.player->username);
    }
    Set(hole, "HoleScore", round.cards[round.current].strokes);
    AddTieBreak(round.cards[round.current], hole);
    Set(total, "TotalScore", RulesOf(match).total(match, seat.side));
    if (match.type != kSkins) continue;
    const bool hasWon = match.holes.size() > round.current && match.holes.back().side == seat.side;
    Set(hole, "SkinsWon", hasWon ? match.holes.back().skins : 0);
    Set(total, "TotalSkinsWon", SkinsWonBy(match, seat.side));
  }
}

// When a game is decided early, the loser doesn't finish the hole. The next stroke is counted, so that the totals
// differ.
void CountNextStroke(Match& match) {
  for (Seat& seat : match.seats) {
    if (!seat.isOut && !seat.round->Card().isComplete) ++seat.round->Card().strokes;
  }
}

// The single shot of a tie-break is played on the nearest par-3 hole that the game hasn't had yet. If the course has
// none, or consists of other courses' holes, the game's hole with the lowest par is used.
HoleCard HoleForOneShot(GameCall& call, const Round& round) {
  const int last = round.cards.back().number;
  std::vector<std::pair<int, int>> found;  // distance in holes, and the hole's number
  for (const auto hole : call.courses.FindPlan(round.courseId).children("hole")) {
    const int number = hole.attribute("number").as_int();
    const bool isShort = hole.attribute("par").as_int() == 3;
    if (isShort && !std::ranges::count(round.cards, number, &HoleCard::number)) {
      found.emplace_back(std::abs(number - last), number);
    }
  }
  if (found.empty()) return *std::ranges::min_element(round.cards, {}, &HoleCard::par);
  const auto hole = call.courses.FindHole(round.courseId, std::ranges::min(found).second);
  const std::string& pin = round.cards.back().pinId;
  return {.number = hole->number,
          .par = hole->par,
          .pinId = std::ranges::count(hole->pins, pin, &Pin::id) ? pin : hole->pins.front().id};
}

// About as strong as the last wind, from any direction.
void TurnWind(const World& world, const Round& round, HoleCard& card) {
  const auto seed = world.isLasting ? static_cast<std::uint32_t>(round.startedAt) : 0;
  Dice dice(seed + static_cast<std::uint32_t>(round.cards.size()));
  card.windSpeed = std::round(round.cards.back().windSpeed * dice.Roll(0.7, 1.3));
  card.windHeading = std::round(dice.Roll(0, 359));
}

void AddHole(GameCall& call, Match& match, pugi::xml_node update) {
  const bool isOneShot = RulesOf(match).decider == Decider::OneShot;
  const Round& round = *match.seats.front().round;
  const HoleCard model = isOneShot ? HoleForOneShot(call, round) : round.cards.front();
  HoleCard added{.number = model.number,
                 .par = model.par,
                 .courseId = model.courseId,
                 .pinId = model.pinId,
                 .windSpeed = model.windSpeed,
                 .windHeading = model.windHeading,
                 .isTieBreak = isOneShot,
                 .isExtra = !isOneShot};
  if (isOneShot) TurnWind(call.world, round, added);
  for (Seat& seat : match.seats) seat.round->cards.push_back(added);
  DescribeHole(call, round, added, update.append_child("HoleData").append_child("e"));
}

void GoToNextHole(GameCall& call, Match& match) {
  for (Seat& seat : match.seats) {
    ++seat.round->current;
    PlaceOnTee(call, *seat.round);
  }
}

// Tells clients what the next shot can achieve on the last hole of a coin game that the opponent has finished.
const char* PotentialOf(const Match& match) {
  const Seat* next = match.FindSeat(match.next);
  if (!match.IsCoinGame() || !next) return "None";
  const Round& round = *next->round;
  const auto other = std::ranges::find_if(match.seats, [&](const Seat& seat) { return &seat != next && !seat.isOut; });
  const HoleCard& card = round.cards[round.current];
  const bool isLast = round.current + 1 == round.cards.size() && !card.isTieBreak;
  if (!isLast || other == match.seats.end() || !other->round->IsComplete()) return "Regular";
  const int lead = other->round->TotalStrokes() - (round.TotalStrokes() + 1);
  const bool isPutt = round.lie.surface == Surface::Green;
  if (lead == 0) return isPutt ? "PuttToTie" : "ChipToTie";
  return lead > 0 && isPutt ? "PuttToWin" : "Regular";
}

// The only player left still finishes the holes that count for their shootout.
bool HasShootoutToFinish(const Match& match) {
  const auto sides = match.Sides();
  if (sides.size() != 1 || match.isDropped) return false;
  const Seat& seat = match.SeatOf(sides[0]);
  const auto isOpen = [](const HoleCard& card) { return !card.isTieBreak && !card.isExtra && !card.isComplete; };
  return seat.isInShootout && !seat.player->IsBot() && std::ranges::any_of(seat.round->cards, isOpen);
}

void EnterPhase(Match& match, MatchPhase phase) {
  match.phase = phase;
  match.phaseBegan = AwakeMilliseconds();
  match.aim.reset();
}

// Clients send this id back when they have loaded the next shot.
void NameTurn(Match& match) {
  match.stateId = RandomId();
  auto event = MakeEvent(kStateTransit, kOwnActor);
  Set(event.first_child(), "StateId", match.stateId);
  Set(event.first_child(), "StateType", "WaitingForPlayers");
  for (Player* player : match.Listeners()) Tell(*player, event);
}

// True if the round has ended, or if the player has left it or resumed it on another device. False if another player
// has interrupted the game: an event tells the client, which then returns.
bool IsOverHere(GameCall& call, const Round& round) {
  if (!round.actor) {
    const bool isElsewhere = round.session != call.session && call.world.IsIssued("session", round.session);
    const bool hasCircleEnded = round.type == kWinnersCircle && !FindCircle(call, round.circleId);
    return isElsewhere || hasCircleEnded || round.IsComplete();
  }
  Room* room = HasOutdatedKey(call) ? FindRoomOf(call.world, *call.player) : nullptr;
  return room && !(room->isHalted && room->FindActor(*call.player)->hasStayed);
}

// Deletes matches that no client shows any longer.
void ForgetOldMatches(World& world) {
  std::erase_if(world.matches, [](const auto& match) {
    return std::ranges::none_of(
        match->seats, [](const Seat& seat) { return !seat.player->IsBot() && seat.player->round == seat.round; });
  });
}

}  // namespace

void RequireCurrentHole(const std::string& meant, const Round& round) {
  if (!meant.empty() && meant != std::to_string(round.current + 1)) throw GameError{kTooLate, "another hole is played"};
}

// Until all clients have loaded the shot, any request was meant for an earlier one.
Seat* SeatOnTurn(GameCall& call) {
  const Round& round = RoundOf(call);
  if (IsOverHere(call, round)) throw GameError{kNoSavedGame, "it was finished or taken up on another device"};
  RequireCurrentHole(call.Parameter("HoleNumber"), round);
  if (!round.actor) return nullptr;
  const auto match = FindMatch(call.world, round.gameId);
  Seat* seat = match ? match->FindSeat(*call.player) : nullptr;
  if (!seat || match->phase != MatchPhase::Shot || match->next != round.actor) {
    throw GameError{kTooLate, "it is too late for that"};
  }
  return seat;
}

void BeginMatch(GameCall& call, std::shared_ptr<Match> match, const pugi::xml_node& setup) {
  ForgetOldMatches(call.world);
  call.world.matches.push_back(match);
  match->next = NextActor(call, *match);
  EnterPhase(*match, MatchPhase::Loading);
  const Seat& first = *match->FindSeat(match->next);
  auto turn = MakeEvent(kFirstTurn, kOwnActor);
  Set(turn.first_child(), "ActorNum", match->next);
  Set(turn.first_child(), "GameId", match->gameId);
  Set(turn.first_child(), "UserId", first.player->userId);
  Announce(call, *match, kSetup, call.player->round->actor, setup, call.player);
  for (Player* player : match->Listeners()) Tell(*player, turn);
}

void EndTurn(GameCall& call, Match& match, const Seat& active, pugi::xml_node update) {
  ShareBall(match, active);
  const GameRules& rules = RulesOf(match);
  const auto sides = match.Sides();
  const Round& round = *match.seats.front().round;
  Set(update, "IsPlayerHoleComplete", active.round->Card().isComplete);

  const bool playsOn = HasShootoutToFinish(match), isAlone = sides.size() < 2 && !playsOn;
  if (playsOn && match.lastSide < 0) {
    match.lastSide = sides.front();
    BookShootoutGame(call.world, match);  // for the player who has left
  }
  const bool isPlayed = std::ranges::all_of(sides, [&](int side) { return match.CardOf(side).isComplete; }) ||
                        (match.IsMatchPlay() && IsHoleWon(match));
  if (isPlayed && !isAlone) match.holes.push_back(rules.settleHole(match));
  // The only player left wins all remaining skins, even with the hole unfinished.
  if (match.type == kSkins && sides.size() == 1 && !match.isDropped)
    match.holes.push_back({sides.front(), SkinsLeft(match)});
  const bool isLast = round.current + 1 == round.cards.size();
  const bool isDecided = isAlone || rules.isDecided(match);
  if (match.IsCoinGame() && isDecided && !isAlone) CountNextStroke(match);
  AddScores(match, update);
  if (update.attribute("TotalScore")) Set(update, "TotalScore", rules.total(match, active.side));
  const bool needsDecider =
      isPlayed && isLast && !isDecided && rules.decider != Decider::None && rules.leaders(match).size() > 1;
  const bool isOver = isDecided || (isPlayed && isLast && !needsDecider);
  if (needsDecider) AddHole(call, match, update);
  if (isPlayed && !isOver) GoToNextHole(call, match);

  match.next = isOver ? -1 : NextActor(call, match);
  Set(update, "IsHoleComplete", isPlayed || isOver);
  Set(update, "IsGameComplete", isOver);
  Set(update, "NextUserActorNum", match.next);
  if (match.IsCoinGame()) Set(update, "NextShotPotential", PotentialOf(match));
  for (Seat& seat : match.seats) seat.hasLoaded = false;
  if (match.phase != MatchPhase::Halted) EnterPhase(match, MatchPhase::Loading);
  if (!isOver) PaintAhead(call, *match.FindSeat(match.next)->round);
}

void Announce(GameCall& call, Match& match, int code, int actor, const pugi::xml_node& update, const Player* except,
              EndReason reason) {
  BroadcastAndAdvance(call, match, EventFrom(update, code, actor), reason, except);
}

void BroadcastAndAdvance(GameCall& call, Match& match, const pugi::xml_document& event, EndReason reason,
                         const Player* except) {
  for (Player* player : match.Listeners()) {
    if (player != except) Tell(*player, event);
  }
  if (match.next < 0) {
    EndMatch(call, match, reason);
  } else {
    NameTurn(match);
  }
  for (Seat& seat : match.seats) seat.isThere &= !seat.isOut;  // removed players have got their last event
}

void SendAway(Match& match, Seat& seat) {
  for (Seat& one : match.seats) one.isOut |= one.side == seat.side;
}

// A player who has finished the hole only watches. The others wait for that client only while it keeps calling, and not
// for ever.
bool IsAwaited(const Match& match, const Seat& seat) {
  constexpr std::int64_t kLongestSilence = 10'000;
  if (seat.isOut || seat.hasLoaded || seat.player->IsBot()) return false;
  if (!match.CardOf(seat.side).isComplete) return true;
  return !HasLoadedForTooLong(match) && UtcMilliseconds() - seat.player->lastCall <= kLongestSilence;
}

bool HasLoadedForTooLong(const Match& match) {
  constexpr std::int64_t kLongestLoad = 90'000;
  return match.phase == MatchPhase::Loading && AwakeMilliseconds() - match.phaseBegan > kLongestLoad;
}

void StartShotOnceLoaded(Match& match) {
  const bool isAwaited = std::ranges::any_of(match.seats, [&](const Seat& seat) { return IsAwaited(match, seat); });
  if (match.phase != MatchPhase::Loading || isAwaited) return;
  for (Player* player : match.Listeners()) Tell(*player, MakeEvent(kShotStart, kOwnActor));
  EnterPhase(match, MatchPhase::Shot);
}

void ReportLoaded(GameCall& call, Match& match, Seat& seat) {
  seat.hasBegun = true;
  const std::string state = call.Parameter("GameStateId");
  if (!state.empty() && !match.stateId.empty() && state != match.stateId)
    return;  // the client hasn't heard of this turn yet
  if (match.phase == MatchPhase::Shot) return Tell(*seat.player, MakeEvent(kShotStart, kOwnActor));  // client is back
  seat.hasLoaded = true;
  const auto tell = [](Player& player, const Seat& ready) {
    auto event = MakeEvent(kLoaded, ready.round->actor);
    Set(event.first_child(), "ActorNum", ready.round->actor);
    Set(event.first_child(), "UserId", ready.player->userId);
    Tell(player, event);
  };
  for (Player* player : match.Listeners()) tell(*player, seat);
  // Repeats the other players' reports: a client discards those that came before it loaded the turn.
  for (const Seat& other : match.seats) {
    const bool isReady = !other.isOut && !IsAwaited(match, other);
    if (isReady && &other != &seat) tell(*seat.player, other);
  }
  StartShotOnceLoaded(match);
}

}  // namespace localserver
