#pragma once
#include <algorithm>
#include <map>
#include <memory>
#include <string>
#include <vector>

#include "net/records/ActorData.h"

enum class VelmoraActorState;

using GameProperties = std::map<std::string, std::string>;

// A participant of a multiplayer game. The properties are shared with the other players.
struct RavorerActor {
  static constexpr const char* kPropertyEquipping = "Equipping";
  static constexpr const char* kPropertyChatSession = "ChatSession";
  static constexpr const char* kPropertyShootoutBlock = "ShootoutBlock";
  static constexpr const char* kPropertyChallengeCredits = "ChallengeCredits";

  std::int32_t actorNum = 0;
  std::int32_t revision = 0;  // of the properties, at their last full update
  std::string userId, username;
  RavorerActorState state = RavorerActorState::None;
  VelmoraActorState velmoraState{};  // in a venue's game
  bool isInvited = false;
  bool hasStayedAway = false;  // was invited but never joined
  GameProperties properties;

  MpPlayerEquipState EquipState() const;
  void SetEquipState(MpPlayerEquipState state);
  std::string ShootoutBlock() const;
  std::string ToText() const;  // for log lines
};

// The client's copy of a multiplayer game on the game server.
struct RavorerGame {
  static constexpr const char* kPropertyKeyGameKey = "GameKey";
  static constexpr std::int32_t kVmActorNum = 1;  // the server's own actor, never a player

  std::string name;
  RavorerGamePool pool = RavorerGamePool::Random;
  RavorerGameState state = RavorerGameState::None;
  std::int32_t minAS = 0, maxAS = 0, reservedSlots = 0, moderatorActorNum = 0;
  std::vector<std::shared_ptr<RavorerActor>> actors;  // in the order they came
  GameProperties properties;
};
