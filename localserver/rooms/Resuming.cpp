#include "rooms/Resuming.h"

#include <algorithm>

#include "common/Codes.h"
#include "common/Text.h"
#include "common/Xml.h"
#include "game/Answers.h"
#include "match/Matches.h"
#include "rooms/SavedMatches.h"
#include "rooms/Seats.h"
#include "rooms/Tidings.h"
#include "rooms/Venue.h"

namespace localserver {

namespace {

constexpr int kTimeToReturn = 120;  // seconds
constexpr int kGreen = 0;

bool IsAbsent(const Actor& actor) { return actor.player && actor.state == ActorState::Inactive; }

// The room of the caller's match, which is interrupted if it still runs.
Room& HaltedRoomOf(GameCall& call) {
  Room* room = FindRoomOf(call.world, *call.player);
  const auto match = room ? FindMatch(call.world, room->gameId) : nullptr;
  if (!match || FindMatchOf(call.world, *call.player) != match) throw GameError{kOutdatedName, "no game goes on"};
  if (!room->isHalted) Interrupt(*room, *match, call.player);
  if (call.Parameter("Name") != NameToResume(*room)) throw GameError{kOutdatedName, "the game has another name"};
  return *room;
}

void GoOn(GameCall& call, Room& room, pugi::xml_node response) {
  Match& match = *FindMatch(call.world, room.gameId);
  room.isHalted = false;
  ResumeMatch(match);
  DescribeMatch(call, match, response);
}

void AnnounceResume(const Room& room, const pugi::xml_node& game, const Player* except) {
  const auto event = EventFrom(game, kResumed, kOwnActor);
  for (Player* player : room.ActivePlayers()) {
    if (player != except) Tell(*player, event);
  }
}

}  // namespace

std::string NameToResume(const Room& room) {
  std::string name;
  for (const std::string& setting : Split(room.name, ';')) {
    const bool isPlain = setting.find('_') == setting.npos;
    name += (isPlain ? setting : setting.substr(0, setting.find('=')) + "=ANY") + ';';
  }
  return name + "Resume=" + std::to_string(room.interruptions) + "_" + room.gameId;
}

std::string NameOf(const Room& room) { return room.interruptions ? NameToResume(room) : room.name; }

void Interrupt(Room& room, Match& match, const Player* cause) {
  room.isHalted = true;
  ++room.interruptions;
  HaltMatch(match);
  auto event = MakeEvent(kResumable, kOwnActor);
  auto resumable = event.first_child();
  Set(resumable, "GameMode", match.seats.front().round->mode);
  Set(resumable, "GameStateId", room.gameId);
  Set(resumable, "Name", NameToResume(room));
  Set(resumable, "Type", match.type);
  std::erase_if(room.actors, [&](const Actor& actor) {  // players who are out of the match aren't awaited
    const Seat* seat = actor.player ? match.FindSeat(*actor.player) : nullptr;
    if (seat && seat->isOut) room.givenUp.push_back(actor.session);
    return seat && seat->isOut;
  });
  for (Actor& actor : room.actors) {
    if (!actor.player || actor.player->IsBot()) continue;
    if (actor.player != cause && actor.state == ActorState::Active) Tell(*actor.player, event);
    if (!actor.session.empty()) room.givenUp.push_back(std::exchange(actor.session, ""));
    actor.hasStayed = cause && actor.player != cause && (actor.hasStayed || actor.state == ActorState::Active);
    actor.state = ActorState::Inactive;
    actor.isInvited = false;
    actor.inviter = 0;
    actor.returnBy = AwakeMilliseconds() + kTimeToReturn * 1000;
  }
}

void LeaveRoomsAtSignIn(GameCall& call, Player& player) {
  const auto rooms = call.world.rooms;
  for (const auto& room : rooms) {
    const Actor* actor = room->FindActor(player);
    if (!actor) continue;
    if (actor->IsAwaited()) {  // the inviter still waits, but a restarted client has lost the invitation
      const bool isTold = actor->invitation.empty() || std::ranges::count(player.events, actor->invitation) > 0;
      if (!isTold) player.events.push_back(actor->invitation);
      continue;
    }
    if (room->IsVenue()) {
      MarkAwayFromVenue(*room, actor->number);
      continue;
    }
    const auto match = FindMatch(call.world, room->gameId);
    if (match && FindMatchOf(call.world, player) == match) {
      Interrupt(*room, *match, &player);
    } else {
      const Seat* seat = match && !match->isDropped ? match->FindSeat(player) : nullptr;
      if (seat && !seat->isOut && !seat->hasSeenEnd) KeepLostMatch(call.world, *match, player, EndReason::Regular);
      Leave(call, *room, actor->number);
    }
  }
}

bool HasOutdatedKey(GameCall& call) {
  return std::ranges::any_of(call.world.rooms, [&](const auto& room) {
    return !call.actorSession.empty() && std::ranges::count(room->givenUp, call.actorSession);
  });
}

// In a game of two sides, a real host's client sends the request to resume.
void ResumeIfComplete(GameCall& call, Room& room) {
  if (FindMatch(call.world, room.gameId)->phase == MatchPhase::Over) room.isHalted = false;
  if (!room.isHalted || std::ranges::any_of(room.actors, IsAbsent)) return;
  const Actor* host = room.Host();
  const bool isAskedFor = room.Type() == kMatchPlay || room.Type() == kAlternateShot;
  if (!host || (isAskedFor && !host->player->IsBot())) return;
  pugi::xml_document game;
  GoOn(call, room, game.append_child("response"));
  AnnounceResume(room, game.first_child(), nullptr);
}

void RemoveLatePlayers(World& world, Courses& courses, Room& room) {
  const auto isLate = [](const Actor& actor) { return IsAbsent(actor) && actor.returnBy <= AwakeMilliseconds(); };
  const auto match = FindMatch(world, room.gameId);
  std::vector<Actor> late;
  if (match && room.isHalted) std::ranges::copy_if(room.actors, std::back_inserter(late), isLate);
  if (late.empty()) return;
  std::vector<Player*> losers;  // removed together, so that no late player wins against another
  for (const Actor& actor : late) {
    if (FindMatchOf(world, *actor.player) == match) losers.push_back(actor.player);
  }
  const Fields none;
  GameCall call{.world = world, .courses = courses, .player = late.front().player, .parameters = none};
  LeaveTogether(call, *match, losers, EndReason::DisconnectTimeout);
  for (Player* player : losers) KeepLostMatch(world, *match, *player, EndReason::DisconnectTimeout);
  for (const Actor& actor : late) {
    call.player = actor.player;
    Leave(call, room, actor.number);
  }
}

void WaitForOpponent(GameCall& call, pugi::xml_node response) {
  Room& room = HaltedRoomOf(call);
  Actor& self = *room.FindActor(*call.player);
  const bool hasLostKey = std::exchange(self.state, ActorState::Inactive) == ActorState::Active;
  if (hasLostKey && !self.session.empty()) room.givenUp.push_back(std::exchange(self.session, ""));
  // Clients accept the new key from this reply or from "GetInv".
  if (self.session.empty()) InviteBack(room, self, NameToResume(room));
  DescribeTimeToReturn(call.world, room, response.append_child("TimeoutSeconds"));
}

void ResumeMpGame(GameCall& call, pugi::xml_node response) {
  const auto [room, actor] = PlaceOf(call);
  if (call.Parameter("Name") != NameToResume(room)) throw GameError{kOutdatedName, "the game has another name"};
  if (!room.isHalted || std::ranges::any_of(room.actors, IsAbsent)) throw GameError{kNotFound, "not everybody is back"};
  GoOn(call, room, response);
  AnnounceResume(room, response, call.player);
}

void DescribeTimeToReturn(const World& world, const Room& room, pugi::xml_node list) {
  const auto match = FindMatch(world, room.gameId);
  for (const Actor& actor : room.actors) {
    const Seat* seat = actor.player && match ? match->FindSeat(*actor.player) : nullptr;
    if (!seat || seat->isOut) continue;
    const auto left = (actor.returnBy - AwakeMilliseconds() + 999) / 1000;
    const bool isMissed = IsAbsent(actor) && !actor.hasStayed;
    const int seconds = !room.isHalted ? kTimeToReturn : isMissed ? static_cast<int>(std::max(left, 1l)) : -1;
    if (match->type == kAlternateShot) {
      const char* team = seat->side == kGreen ? "Green" : "Gold";
      auto entry = list.find_child_by_attribute("TeamId", team);
      if (!entry) Set(entry = list.append_child("e"), "TeamId", team);
      Set(entry, "Seconds", std::max(seconds, entry.attribute("Seconds").as_int(-1)));
    } else {
      auto entry = list.append_child("e");
      Set(entry, "UserId", actor.player->userId);
      Set(entry, "Seconds", seconds);
    }
  }
}

}  // namespace localserver
