#include "match/Matches.h"

#include <algorithm>

#include "common/Codes.h"
#include "common/Xml.h"
#include "match/BotTurns.h"
#include "match/Turns.h"
#include "play/Shots.h"
#include "play/WinnersCircle.h"
#include "rooms/SavedMatches.h"
#include "rooms/Tidings.h"

namespace localserver {

namespace {

constexpr std::int64_t kSecond = 1000;
// A client's own clock starts later, perhaps after the offer of a gimme, and the client reports when it has run out.
constexpr std::int64_t kGrace = 30 * kSecond;

template <class Get>
std::string JoinOf(const std::vector<Seat*>& seats, Get get) {
  std::string text;
  for (const Seat* seat : seats) text += (text.empty() ? "" : ";") + get(*seat);
  return text;
}

void TellOfLeaving(GameCall& call, Match& match, Seat& seat, EndReason reason) {
  pugi::xml_document document;
  auto update = document.append_child("e");
  Set(update, "ActorNum", seat.round->actor);
  Set(update, "UserId", seat.player->userId);
  Set(update, "ResultReason", static_cast<int>(reason));
  EndTurn(call, match, seat, update);
  Announce(call, match, kOutOfGame, seat.round->actor, update, nullptr, reason);
}

void SendAwayWhoDidNotLoad(GameCall& call, Match& match) {
  std::vector<Seat*> late;
  for (Seat& seat : match.seats) {
    if (IsAwaited(match, seat)) late.push_back(&seat);
  }
  if (late.empty()) return;
  for (Seat* seat : late) SendAway(match, *seat);
  pugi::xml_document document;
  auto update = document.append_child("e");
  EndTurn(call, match, *late.front(), update);
  auto event = EventFrom(update, kLoadTimeout, kOwnActor);
  Set(event.first_child(), "ActorNums", JoinOf(late, [](const Seat& s) { return std::to_string(s.round->actor); }));
  Set(event.first_child(), "UserIds", JoinOf(late, [](const Seat& s) { return s.player->userId; }));
  const bool goesOn = match.next >= 0;
  BroadcastAndAdvance(call, match, event, EndReason::ShotLoadTimeouts);
  for (const Seat* seat : late) {
    KeepLostMatch(call.world, match, *seat->player, EndReason::ShotLoadTimeouts);
    auto farewell = MakeEvent(kOutOfGame, seat->round->actor);  // without it the client would wait for the next shot
    Set(farewell.first_child(), "ActorNum", seat->round->actor);
    Set(farewell.first_child(), "UserId", seat->player->userId);
    Set(farewell.first_child(), "ResultReason", static_cast<int>(EndReason::ShotLoadTimeouts));
    Set(farewell.first_child(), "NextUserActorNum", match.next);
    if (goesOn) Tell(*seat->player, farewell);
  }
}

void PassTime(World& world, Courses& courses, Match& match) {
  static const Fields kNothing;
  const auto listeners = match.Listeners();
  if (listeners.empty()) match.phase = MatchPhase::Over;
  if (!match.IsRunning()) return;
  GameCall call{.world = world, .courses = courses, .player = listeners.front(), .parameters = kNothing};
  if (match.phase == MatchPhase::Loading) {
    if (HasLoadedForTooLong(match)) SendAwayWhoDidNotLoad(call, match);
    StartShotOnceLoaded(match);  // an awaited client may have gone silent
  } else if (AwakeMilliseconds() - match.phaseBegan > match.shotTimeout * kSecond + kGrace) {
    TimeOut(call, match, *match.FindSeat(match.next));
  }
  if (match.IsRunning()) PlayBots(world, courses, match);
}

// A game of two is cancelled at no cost if a player leaves before seeing the first shot, unless the opponent has
// already left.
bool IsCalledOff(Match& match, const std::vector<Player*>& leavers, EndReason reason) {
  const auto hasSeenIt = [&](const Player* player) { return player->IsBot() || match.FindSeat(*player)->hasBegun; };
  return reason == EndReason::Forfeit && match.seats.size() == 2 && match.lastSide < 0 &&
         std::ranges::none_of(leavers, hasSeenIt);
}

}  // namespace

std::shared_ptr<Match> FindMatch(const World& world, const std::string& gameId) {
  const auto found = std::ranges::find(world.matches, gameId, [](const auto& match) { return match->gameId; });
  return found == world.matches.end() ? nullptr : *found;
}

std::shared_ptr<Match> FindMatchOf(const World& world, const Player& player) {
  const auto found = std::ranges::find_if(world.matches, [&](const auto& match) {
    const Seat* seat = match->FindSeat(player);
    return match->phase != MatchPhase::Over && seat && !seat->isOut;
  });
  return found == world.matches.end() ? nullptr : *found;
}
bool CountsForClub(const World& world, const Round& round) {
  const auto match = round.actor ? FindMatch(world, round.gameId) : nullptr;
  return round.mode != kPracticeMode || (match && match->IsCoinGame());
}

void AdvanceMatches(World& world, Courses& courses) {
  for (const auto& match : std::vector(world.matches)) PassTime(world, courses, *match);
}

void LeaveMatch(GameCall& call, Player& player, EndReason reason) {
  if (const auto match = FindMatchOf(call.world, player)) LeaveTogether(call, *match, {&player}, reason);
}

void LeaveTogether(GameCall& call, Match& match, const std::vector<Player*>& players, EndReason reason) {
  if (IsCalledOff(match, players, reason)) {
    match.isDropped = true;
    reason = EndReason::Drop;
  }
  for (const Player* player : players) {
    Seat& seat = *match.FindSeat(*player);
    seat.isThere = false;
    SendAway(match, seat);
  }
  for (const Player* player : players) {
    if (match.phase != MatchPhase::Over) TellOfLeaving(call, match, *match.FindSeat(*player), reason);
  }
}

// The first timeout is free, the next ones cost a stroke, and after the last one the player is out.
void TimeOut(GameCall& call, Match& match, Seat& seat) {
  const int left = seat.triesLeft--;
  const int penalty = left > 0 && left < match.triesAllowed ? 1 : 0;
  const Round& round = *seat.round;
  if (!round.cards[round.current].isTieBreak) seat.round->Card().strokes += penalty;
  const double feet = Length(OnMap(round.lie.ball) - PinOf(HoleOf(call, round), round.cards[round.current].pinId));
  if (left <= 0) SendAway(match, seat);

  auto event = MakeEvent(kShotTimeout, round.actor);
  auto update = event.first_child();
  Set(update, "ActorNum", round.actor);
  Set(update, "UserId", seat.player->userId);
  Set(update, "PenaltyShot", penalty);
  Set(update, "RemainingTries", std::max(left, 0));
  Set(update, "DistanceToPin", static_cast<int>(feet * 100));
  Set(update, "LastCompletedShotFinishSurface", SurfaceId(round.lie.surface));
  EndTurn(call, match, seat, update);
  BroadcastAndAdvance(call, match, event, EndReason::HitBallTimeouts);
  if (left <= 0) KeepLostMatch(call.world, match, *seat.player, EndReason::HitBallTimeouts);
}

void HaltMatch(Match& match) {
  if (match.IsRunning()) match.phase = MatchPhase::Halted;
}

void ResumeMatch(Match& match) {
  if (match.phase != MatchPhase::Halted) return;
  match.phase = MatchPhase::Loading;
  match.phaseBegan = AwakeMilliseconds();
  match.stateId.clear();
  match.aim.reset();
  for (Seat& seat : match.seats) seat.hasLoaded = false;
}

// The clock of the next shot starts when everybody sees the hole.
void ShotLoadComplete(GameCall& call, pugi::xml_node) {
  const Round& round = RoundOf(call);
  if (!round.actor) return;
  const auto match = FindMatchOf(call.world, *call.player);
  if (!match || match->gameId != round.gameId) throw GameError{kHasEnded, "the game has ended"};
  if (match->IsRunning()) ReportLoaded(call, *match, *match->FindSeat(*call.player));
}

// The client's own clock has run out.
void HitBallClientTimeout(GameCall& call, pugi::xml_node) {
  Round& round = RoundOf(call);
  if (Seat* seat = SeatOnTurn(call)) return TimeOut(call, *FindMatch(call.world, round.gameId), *seat);
  if (round.shotClock > 0) PenalizeTimeout(call, round);
  if (round.type != kWinnersCircle) return;
  round.Card().isComplete = true;
  JudgeCircleShot(call, round, nullptr);
}

}  // namespace localserver
