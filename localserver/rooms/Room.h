#pragma once
#include <optional>
#include <string>
#include <vector>

#include "game/GameServer.h"
#include "match/Match.h"

inline constexpr int kOwnActor = 1;  // the server itself takes part in every game

enum class ActorState { Active = 1, Inactive };

struct Actor {
  int number = kOwnActor;
  Player* player = nullptr;  // none for the server's own
  std::string session;       // the key this player takes part with; none after an interruption
  ActorState state = ActorState::Active;
  bool isInvited = false;
  int inviter = 0;               // the number of the actor who invited them
  std::string invitation;        // the event that told them of it
  bool hasReservedSeat = false;  // one of those that are kept for the invited
  bool isWelcome = false;        // knows the id of the game
  std::optional<bool> agrees;    // to the stakes, once they have answered
  int revision = 0;
  Fields properties;
  std::int64_t returnBy = 0;  // when the others stop waiting: by AwakeMilliseconds, in a venue by UtcMilliseconds
  bool hasStayed = false;     // though interrupted: another one's client had ended
  int color = -1;             // in a venue, from 0; none before they have come through the door
  bool isMissed = false;      // in a venue: the others have heard that they are away

  bool IsAwaited() const { return isInvited && state == ActorState::Inactive; }
  std::string Equipping() const { return Find(properties, "Equipping"); }
};

// Where players find each other before they play together, and wait for who lost the connection.
struct Room {
  std::string name;  // "Type=1;CourseId=LARK;...", by which others find it
  std::string gameId;
  std::string rematchOf;  // the id of the game that this one follows
  int pool = 0, leastActors = 0, mostActors = 0, reserved = 0, moderator = 0;
  bool isSearch = false;      // opened by somebody who looks for a game like this
  bool wantsCompany = false;  // at once
  bool isRunning = false, isHalted = false;
  int interruptions = 0;
  std::int64_t openSince = 0;  // when the host gave a seat free for anybody; in a venue, when the last one came
  int lastNumber = kOwnActor;  // none is given twice
  Stakes stakes;               // that all have agreed to
  int proposal = 0;            // credits that the host has proposed, and that nobody has answered yet
  Fields properties;
  std::vector<Actor> actors;
  std::vector<std::string> removed;  // the keys of those who were sent away
  std::vector<std::string> givenUp;  // those from before an interruption

  Actor* FindActor(const std::string& session);
  Actor* FindActor(const Player& player);
  Actor* FindActor(int number);
  Actor* Host();  // the player who has been here longest; none when all have left
  bool Has(const Player& player) const;
  std::vector<Player*> ActivePlayers() const;
  int FreeSeats() const;  // for whoever wants to play

  std::string Setting(std::string_view key) const;  // of the name, in either spelling: "MobileClient"
  int Type() const { return std::atoi(Setting("Type").c_str()); }
  bool IsVenue() const { return Setting("Velmora") == "1"; }  // VENUE.md
  bool IsPrivateVenue() const { return IsVenue() && !Setting("VelmoraRoomId").empty(); }
  bool IsQuick() const { return Setting("MobileClient") == "1" && !IsVenue(); }  // begins without a lobby to see
};

// What its players have told each other about the course, as "GameSetup" names it.
Fields ConditionsOf(const Room& room);

Room* FindRoom(GameCall& call);                              // the one that the caller's actor session belongs to
Room* FindRoomOf(const World& world, const Player& player);  // where they are, and not just invited to

// The caller's room and who they are in it; throws GameError.
struct Place {
  Room& room;
  Actor& actor;
};
Place PlaceOf(GameCall& call, int error = kNotInGame);

int Number(const GameCall& call, std::string_view name);
Fields TakeList(const GameCall& call, const std::string& prefix);  // what stands behind it as the names
void Merge(Fields& into, const Fields& changes);
