#pragma once
#include <string>
#include <vector>

#include "game/GameServer.h"
#include "match/Match.h"

inline constexpr int kOwnActor = 1;  // the server itself takes part in every game

enum class ActorState { Active = 1, Inactive };

struct Actor {
  int number = kOwnActor;
  Player* player = nullptr;  // none for the server's own
  std::string session;       // the key this player takes part with
  ActorState state = ActorState::Active;
  bool isInvited = false;
  int inviter = 0;  // the number of the actor who invited them
  int revision = 0;
  Fields properties;
};

// Where players find each other before they play together.
struct Room {
  std::string name, gameId;
  std::string rematchOf;  // the id of the game that this one follows
  int pool = 0, leastActors = 0, mostActors = 0, reserved = 0, moderator = 0;
  bool isRunning = false;
  Stakes stakes;  // that all have agreed to
  Fields properties;
  std::vector<Actor> actors;

  Actor* FindActor(const std::string& session);
  bool Has(const Player& player) const;
  std::vector<Player*> ActivePlayers() const;
};

Room* FindRoom(GameCall& call);  // the one that the caller's actor session belongs to

// An element "e", to be filled and told.
pugi::xml_document MakeEvent(int code, int actor);
void Tell(Player& player, const pugi::xml_document& event);
