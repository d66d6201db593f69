#include <algorithm>
#include <cmath>
#include <map>
#include <random>
#include <span>

#include "game/Answers.h"
#include "match/Records.h"
#include "play/Round.h"
#include "rooms/Bots.h"
#include "rooms/Resuming.h"
#include "rooms/Seats.h"
#include "rooms/Venue.h"

namespace localserver {

namespace {

constexpr std::int64_t kPatience = 10'000;  // milliseconds that real players wait for each other first

// A search needs only enough players to start. A host determines the number of seats.
int MissingPlayers(const Room& room) {
  if (!room.isSearch) return room.FreeSeats();
  const int least = room.Type() == kAlternateShot ? 4 : 2;
  return std::min(room.FreeSeats(), least - static_cast<int>(room.ActivePlayers().size()));
}

bool HasWaited(std::int64_t since) { return since && UtcMilliseconds() - since >= kPatience; }

bool IsDue(const Room& room) {
  if (room.isRunning) return false;
  if (!room.isSearch) return room.FreeSeats() > 0 && HasWaited(room.openSince);
  return room.wantsBots || std::ranges::any_of(room.ActivePlayers(),
                                               [](const Player* player) { return HasWaited(player->searchedSince); });
}

void Fill(const World& world, Room& room) {
  const auto present = room.ActivePlayers();
  if (present.empty()) return;
  int missing = MissingPlayers(room);
  for (Player* partner : PartnersFor(world, *present.front(), room.Setting("SWD"))) {
    if (missing-- <= 0) return;
    AddActor(room, *partner, ActorState::Active);
  }
}

bool HasBegun(const Room& room) {
  return std::ranges::any_of(room.ActivePlayers(), [&](const Player* player) {
    return player->round && player->round->gameId == room.gameId;
  });
}

int TeamPlace(const Room& room, const char* name) { return std::atoi(Find(room.properties, name, "-1").c_str()); }

// The two players whom the host hasn't chosen form the gold team. The first one becomes its captain.
bool HasChosenCaptain(World& world, Courses& courses, const Room& room, const Actor& self) {
  const int captain = TeamPlace(room, "captainGreen"), partner = TeamPlace(room, "partnerGreen");
  if (room.Type() != kAlternateShot || partner <= kOwnActor || TeamPlace(room, "captainGold") > kOwnActor) return false;
  std::vector<int> gold;
  for (const Actor& actor : room.actors) {
    if (actor.player && actor.number != captain && actor.number != partner) gold.push_back(actor.number);
  }
  if (gold.size() != 2 || gold.front() != self.number) return false;
  SetTeams(world, courses, self, {captain, partner, gold[0], gold[1]});
  return true;
}

bool HasAnsweredStakes(World& world, Courses& courses, const Room& room, const Actor& self) {
  if (room.Setting("challenge") != "1" || self.agrees) return false;
  if (Find(self.properties, "ChallengeCredits").empty()) {
    SetOwn(world, courses, self, "ChallengeCredits", "ok");
  } else if (room.proposal) {
    ActAs(world, courses, self, AcceptProposal, {{"Credits", std::to_string(room.proposal)}, {"GameId", room.gameId}});
  } else if (room.stakes.skinValue) {
    const std::string price = std::to_string(room.stakes.price);
    ActAs(world, courses, self, AcceptSkinsChallenge, {{"CreditsNeededToPlay", price}, {"GameId", room.gameId}});
  } else {
    return false;
  }
  return true;
}

// Gets ready step by step, so that the others see it. Without a lobby the last step waits for the start.
void ActAsGuest(World& world, Courses& courses, const Room& room, const Actor& self) {
  if (self.IsAwaited()) return AnswerInvitation(world, courses, room, self);
  if (HasAnsweredStakes(world, courses, room, self) || HasChosenCaptain(world, courses, room, self)) return;
  const std::string equipping = self.Equipping();
  if (equipping.empty() && !room.IsQuick()) {
    ActAs(world, courses, self, SetEquipping, {{"Equipping", "settingUp"}, {"IsHost", "0"}});
  } else if (equipping != "done" && equipping != "readyToPlay") {
    SetOwn(world, courses, self, "Equipping", "done");
  } else if (equipping == "done" && (room.isRunning || !room.IsQuick())) {
    SetOwn(world, courses, self, "Equipping", "readyToPlay");
  }
}

}  // namespace

// Offline players don't answer, except to a rematch.
void AnswerInvitation(World& world, Courses& courses, const Room& room, const Actor& self) {
  const bool isThere = self.player->presence != Presence::Offline || !room.rematchOf.empty();
  if (!isThere || !world.hasBots) return;
  const bool isFree = std::ranges::count(FreeBots(world), self.player) && !FindRoomOf(world, *self.player);
  if (isFree && self.player->presence != Presence::Busy) {
    ActAs(world, courses, self, Activate, {{"Values", ""}});
  } else {
    ActAs(world, courses, self, Quit, {{"Data_String_Reason", isFree ? "Invite.Reason1" : "Invite.Reason2"}});
  }
}

std::vector<Player*> PartnersFor(const World& world, const Player& player, const std::string& device) {
  constexpr const char* kDevices[] = {"", "SkyTrak", "Phigolf"};
  const auto number = static_cast<std::size_t>(std::clamp(std::atoi(device.c_str()), 0, 2));
  auto partners = FreeBots(world);
  std::erase_if(partners, [&](const Player* other) {
    return FindRoomOf(world, *other) || player.TieTo(*other) == Tie::Blocked ||
           (number && other->swingDevice != kDevices[number]);
  });
  const double skill = SkillOf(player);
  const std::string last = LastOpponentOf(player);
  const auto distanceTo = [&](const Player* other) {
    return std::abs(SkillOf(*other) - skill) + (other->userId == last);
  };
  std::ranges::sort(partners, {}, [&](const Player* other) { return std::pair(distanceTo(other), other->csUserId); });

  // Skill differences below kLuck, about seven strokes in the average score, are left to chance. A server for tests,
  // which keeps nothing, gets the same order every time.
  constexpr double kLuck = 0.2;
  constexpr std::size_t kDrawnFrom = 5;
  std::mt19937 chance(world.isLasting ? static_cast<unsigned>(UtcMilliseconds()) : 0);
  const auto nearest = std::span(partners).first(std::min(partners.size(), kDrawnFrom));
  std::map<const Player*, double> places;
  for (const Player* other : nearest) places[other] = distanceTo(other) + kLuck * (chance() % 1000) / 1000;
  std::ranges::sort(nearest, {}, [&](const Player* other) { return places[other]; });
  return partners;
}

bool ActAs(World& world, Courses& courses, const Actor& bot, GameOperation operation, const Fields& parameters) {
  Player& player = *bot.player;  // the actor may move in the list of its room
  const std::string session = bot.session;
  try {
    CallAs(world, courses, player, session, operation, parameters);
    return true;
  } catch (const GameError&) {
    return false;
  }
}

static void SetProperties(World& world, Courses& courses, const Actor& bot, Fields parameters) {
  parameters.insert(parameters.end(), {{"IsDiff", "1"}, {"RaiseEvent", "1"}});
  ActAs(world, courses, bot, SetProperty, parameters);
}

void SetOwn(World& world, Courses& courses, const Actor& bot, const std::string& name, const std::string& value) {
  SetProperties(world, courses, bot, {{"ActorNr", "0"}, {"Properties_String_" + name, value}});
}

void SetTeams(World& world, Courses& courses, const Actor& bot, const std::array<int, 4>& actors) {
  constexpr const char* kNames[] = {"captainGreen", "partnerGreen", "captainGold", "partnerGold"};
  Fields parameters;
  for (std::size_t i = 0; i < actors.size(); ++i) {
    parameters.emplace_back(std::string("Properties_String_") + kNames[i], std::to_string(actors[i]));
  }
  SetProperties(world, courses, bot, parameters);
}

void AdvanceRooms(World& world, Courses& courses) {
  const auto rooms = world.rooms;
  for (const auto& room : rooms) {
    if (room->IsVenue()) {
      AdvanceVenue(world, courses, *room);
      continue;
    }
    RemoveLatePlayers(world, courses, *room);
    if (room->isHalted || HasBegun(*room)) continue;
    if (IsDue(*room)) Fill(world, *room);
    for (const Actor& actor : std::vector(room->actors)) {
      const Actor* self = actor.player && actor.player->IsBot() ? room->FindActor(actor.number) : nullptr;
      if (!self) continue;
      if (self == room->Host()) {
        ActAsHost(world, courses, *room, *self);
      } else {
        ActAsGuest(world, courses, *room, *self);
      }
      actor.player->events.clear();
    }
  }
}

}  // namespace localserver
