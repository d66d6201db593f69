#pragma once
#include <optional>
#include <string>
#include <vector>

#include "game/GameServer.h"
#include "match/Match.h"

namespace localserver {

inline constexpr int kOwnActor = 1;  // the server's own actor, present in every room

enum class ActorState { Active = 1, Inactive };

struct Actor {
  int number = kOwnActor;
  Player* player = nullptr;  // null for the server's own actor
  std::string session;       // session key; empty after an interruption
  ActorState state = ActorState::Active;
  bool isInvited = false;
  int inviter = 0;               // the number of the actor who invited them
  std::string invitation;        // the invitation as an event
  bool hasReservedSeat = false;  // uses a seat reserved for invited players
  bool isWelcome = false;        // knows the id of the game
  std::optional<bool> agrees;    // to the stakes; empty until the player answers
  int revision = 0;
  Fields properties;
  std::int64_t returnBy = 0;  // the others wait until then: AwakeMilliseconds(), in a venue UtcMilliseconds()
  bool hasStayed = false;     // was present when another player caused the interruption
  int color = -1;             // in a venue, from 0; -1 until the player has entered
  bool isMissed = false;      // in a venue: the others know that the player is away

  bool IsAwaited() const { return isInvited && state == ActorState::Inactive; }
  std::string Equipping() const { return Find(properties, "Equipping"); }
};

// A room in which players meet before a game and wait for disconnected players.
struct Room {
  std::string name;  // "Type=1;CourseId=LARK;...", by which others find it
  std::string gameId;
  std::string rematchOf;  // id of the previous game if this is a rematch
  int pool = 0, leastActors = 0, mostActors = 0, reserved = 0, moderator = 0;
  bool isSearch = false;   // opened by somebody who looks for a game like this
  bool wantsBots = false;  // bots join at once
  bool isRunning = false, isHalted = false;
  int interruptions = 0;
  std::int64_t openSince = 0;  // when the host opened a seat to everybody; in a venue, when the last player came
  int lastNumber = kOwnActor;  // highest number given to an actor
  Stakes stakes;               // that all have agreed to
  int proposal = 0;            // credits; proposed by the host, not yet answered
  Fields properties;
  std::vector<Actor> actors;
  std::vector<std::string> removed;  // session keys of players who were removed
  std::vector<std::string> givenUp;  // session keys from before an interruption

  Actor* FindActor(const std::string& session);
  Actor* FindActor(const Player& player);
  Actor* FindActor(int number);
  Actor* Host();  // the player who has been here longest; none when all have left
  bool Has(const Player& player) const;
  std::vector<Player*> ActivePlayers() const;
  int FreeSeats() const;  // open to everybody

  std::string Setting(std::string_view key) const;  // a value from the name, by its long key: "MobileClient"
  int Type() const { return std::atoi(Setting("Type").c_str()); }
  bool IsVenue() const { return Setting("Velmora") == "1"; }  // VENUE.md
  bool IsPrivateVenue() const { return IsVenue() && !Setting("VelmoraRoomId").empty(); }
  bool IsQuick() const { return Setting("MobileClient") == "1" && !IsVenue(); }  // begins without a lobby to see
};

// The course conditions agreed on in the lobby, named as in "GameSetup".
Fields ConditionsOf(const Room& room);

Room* FindRoom(GameCall& call);                              // the one that the caller's actor session belongs to
Room* FindRoomOf(const World& world, const Player& player);  // ignores pending invitations

// The caller's room and who they are in it; throws GameError.
struct Place {
  Room& room;
  Actor& actor;
};
Place PlaceOf(GameCall& call, int error = kNotInGame);

int Number(const GameCall& call, std::string_view name);
Fields TakeList(const GameCall& call, const std::string& prefix);  // the parameters with this prefix, named without it
void Merge(Fields& into, const Fields& changes);

}  // namespace localserver
