#include "net/transport/game/RavorerLogic.h"

#include "core/logging/DebugUtils.h"
#include "engine/web/WebForm.h"
#include "net/records/GameRoomResponse.h"
#include "venue/VelmoraEvents.h"

namespace RavorerLogic {
using DebugUtils::LogError, DebugUtils::LogWarning;

std::shared_ptr<RavorerGame> CreateGame(const GameRoomResponse& response) {
  auto game = std::make_shared<RavorerGame>();
  game->state = RavorerGameState::Setup;
  UpdateGame(*game, response);
  return game;
}

void UpdateGame(RavorerGame& game, const GameRoomResponse& response) {
  game.minAS = response.minAS;
  game.maxAS = response.maxAS;
  game.moderatorActorNum = response.moderator;
  game.name = response.name;
  game.pool = response.pool;
  game.reservedSlots = response.reservedSlots;

  std::erase_if(game.actors, [&](const ActorPtr& actor) {
    return std::none_of(response.actors.begin(), response.actors.end(),
                        [&](const RavorerActorData& data) { return data.actorNum == actor->actorNum; });
  });
  for (const RavorerActorData& data : response.actors) {
    if (const ActorPtr known = FindActorByNum(game, data.actorNum)) {
      UpdateActor(*known, data);
    } else {
      game.actors.push_back(CreateActor(data));
    }
  }
}

ActorPtr CreateActor(const RavorerActorData& data) {
  auto actor = std::make_shared<RavorerActor>();
  UpdateActor(*actor, data);
  return actor;
}

void UpdateActor(RavorerActor& actor, const RavorerActorData& data) {
  actor.actorNum = data.actorNum;
  actor.userId = data.userId;
  actor.username = data.username;
  actor.state = data.state;
  actor.isInvited = data.isInvited;
  actor.revision = data.revision;
  actor.SetEquipState(data.equipping);
  if (!data.shootoutBlock.empty()) actor.properties[RavorerActor::kPropertyShootoutBlock] = data.shootoutBlock;
}

ActorPtr HandleJoin(RavorerGame& game, const JoinEvent& event) {
  auto actor = std::make_shared<RavorerActor>();
  actor->actorNum = event.sourceActorNum;
  actor->userId = event.userId;
  actor->username = event.username;
  actor->state = event.status;
  actor->isInvited = event.isInvited;
  AddActor(game, actor);
  game.moderatorActorNum = event.moderatorActorNum;
  return actor;
}
ActorPtr HandleJoin(RavorerGame& game, const VelmoraJoinEvent& event) {
  auto actor = std::make_shared<RavorerActor>();
  actor->actorNum = event.gsActorNr;
  actor->userId = event.userId;
  actor->username = event.username;
  actor->velmoraState = event.playerState;
  AddActor(game, actor);
  return actor;
}

// Finds the actor that sent an event, and updates the moderator from the event.
template <class ActorEvent>
static ActorPtr FindSource(RavorerGame& game, const ActorEvent& event, const char* what) {
  const ActorPtr actor = FindActorByNum(game, event.sourceActorNum);
  if (actor) {
    game.moderatorActorNum = event.moderatorActorNum;
  } else {
    LogError("Received " + std::string(what) + " for unknown actor: " + std::to_string(event.sourceActorNum));
  }
  return actor;
}
void HandleActivate(RavorerGame& game, const ActivateEvent& event) {
  if (const ActorPtr actor = FindSource(game, event, "activate")) {
    actor->state = RavorerActorState::Active;
    actor->isInvited = event.isInvited;
  }
}
void HandleDeactivate(RavorerGame& game, const DeactivateEvent& event) {
  if (const ActorPtr actor = FindSource(game, event, "deactivate")) actor->state = RavorerActorState::Inactive;
}
void HandleQuit(RavorerGame& game, const QuitEvent& event) {
  const ActorPtr actor = FindSource(game, event, "quit");
  if (!actor) return;
  actor->hasStayedAway = actor->isInvited && actor->state == RavorerActorState::Inactive;
  actor->state = RavorerActorState::Left;
  if (game.state == RavorerGameState::Setup) RemoveActor(game, actor);  // a running game still shows the name
}
void HandleKicked(RavorerGame& game, const KickedEvent& event) {
  RemoveActorByNum(game, event.sourceActorNum);
  game.moderatorActorNum = event.moderatorActorNum;
}
void HandleStart(RavorerGame& game, const StartEvent& event) {
  game.state = RavorerGameState::Running;
  if (event.data) UpdateGameProperties(game, *event.data);
}

void HandlePropertyChanged(RavorerGame& game, const PropertyChangedEvent& event) {
  if (event.channelType != RavorerChannelType::InGame) {
    LogWarning("Ignoring property change with unexpected channel type: " + NameOf(event.channelType));
    return;
  }
  const ActorPtr actor = FindActorByNum(game, event.sourceActorNum);
  if (!actor) {
    LogWarning("Ignoring property change for unknown actor num: " + std::to_string(event.sourceActorNum));
    return;
  }
  if (event.revision != 0 && event.revision <= actor->revision) {
    LogWarning("Ignoring property change with old revision: " + std::to_string(event.revision));
    return;
  }
  if (!event.isDiff) actor->properties.clear();
  for (const auto& [name, value] : event.data) actor->properties[name] = value;
}

void UpdateGameProperties(RavorerGame& game, const GameProperties& properties) {
  for (const auto& [name, value] : properties) game.properties[name] = value;
}

void AddActor(RavorerGame& game, const ActorPtr& actor) {
  if (std::find(game.actors.begin(), game.actors.end(), actor) != game.actors.end()) {
    LogWarning("Ignoring actor already in game: " + actor->ToText());
  } else if (FindActorByNum(game, actor->actorNum)) {
    LogError("Trying to add actor with non-unique actorNum: " + actor->ToText());
  } else {
    game.actors.push_back(actor);
  }
}
void RemoveActor(RavorerGame& game, const ActorPtr& actor) {
  if (std::erase(game.actors, actor) == 0) LogWarning("Tried to remove non-existent actor: " + actor->ToText());
}
void RemoveActorByNum(RavorerGame& game, std::int32_t actorNum) {
  if (const ActorPtr actor = FindActorByNum(game, actorNum)) {
    RemoveActor(game, actor);
  } else {
    LogWarning("Tried to remove non-existent actor with number " + std::to_string(actorNum));
  }
}

ActorPtr FindActorByNum(const RavorerGame& game, std::int32_t actorNum) {
  for (const ActorPtr& actor : game.actors) {
    if (actor->actorNum == actorNum) return actor;
  }
  return nullptr;
}
int FindActorIndexByUserId(const RavorerGame& game, const std::string& userId) {
  for (std::size_t i = 0; i < game.actors.size(); ++i) {
    if (game.actors[i]->userId == userId) return int(i);
  }
  return -1;
}
ActorPtr FindActorByUserId(const RavorerGame* game, const std::string& userId) {
  const int index = game ? FindActorIndexByUserId(*game, userId) : -1;
  return index < 0 ? nullptr : game->actors[std::size_t(index)];
}

std::int32_t GetHostActorNum(const RavorerGame& game) {
  std::int32_t host = 0;
  for (const ActorPtr& actor : game.actors) {
    const bool isPlayer = actor->actorNum != RavorerGame::kVmActorNum;
    if (isPlayer && (host == 0 || actor->actorNum < host)) host = actor->actorNum;
  }
  return host;
}
bool IsHost(const RavorerGame& game, const std::string& userId) {
  const ActorPtr actor = FindActorByUserId(&game, userId);
  return actor && actor->actorNum == GetHostActorNum(game);
}
bool IsAlone(const RavorerGame& game, const std::string& userId) {
  return std::ranges::none_of(game.actors, [&](const ActorPtr& actor) {
    return actor->state == RavorerActorState::Active && actor->actorNum != RavorerGame::kVmActorNum &&
           actor->userId != userId;
  });
}
bool HasGuests(const RavorerGame& game, const std::string& hostId) {
  const bool hasFoundItsPlayers = game.moderatorActorNum == 0 && game.reservedSlots == 0;
  return game.state == RavorerGameState::Setup && !hasFoundItsPlayers && IsHost(game, hostId) && !IsAlone(game, hostId);
}
int GetNumActorsInState(const RavorerGame& game, RavorerActorState state) {
  return int(std::count_if(game.actors.begin(), game.actors.end(),
                           [state](const ActorPtr& actor) { return actor->state == state; }));
}

std::string GetQuitReason(const QuitEvent& event, const ActorPtr& quitter) {
  const auto reason = event.data.find(QuitEvent::kPropertyReason);
  if (reason != event.data.end() && !reason->second.empty()) return UnescapeUrl(reason->second);
  return quitter && quitter->hasStayedAway ? "Invite.Reason5" : "Invite.Reason4";
}
}  // namespace RavorerLogic
