#pragma once
#include "net/events/SessionEvents.h"
#include "net/transport/game/RavorerGame.h"

struct GameRoomResponse;
struct VelmoraJoinEvent;

// Updates the client's copy of a multiplayer game from the server's replies and events, and looks up its actors. The
// server names the moderator; the host is the player who joined first.
namespace RavorerLogic {
using ActorPtr = std::shared_ptr<RavorerActor>;

std::shared_ptr<RavorerGame> CreateGame(const GameRoomResponse& response);
void UpdateGame(RavorerGame& game, const GameRoomResponse& response);
ActorPtr CreateActor(const RavorerActorData& data);
void UpdateActor(RavorerActor& actor, const RavorerActorData& data);

ActorPtr HandleJoin(RavorerGame& game, const JoinEvent& event);
ActorPtr HandleJoin(RavorerGame& game, const VelmoraJoinEvent& event);
void HandleActivate(RavorerGame& game, const ActivateEvent& event);
void HandleDeactivate(RavorerGame& game, const DeactivateEvent& event);
void HandleQuit(RavorerGame& game, const QuitEvent& event);
void HandleKicked(RavorerGame& game, const KickedEvent& event);
void HandleStart(RavorerGame& game, const StartEvent& event);
void HandlePropertyChanged(RavorerGame& game, const PropertyChangedEvent& event);
void UpdateGameProperties(RavorerGame& game, const GameProperties& properties);

void AddActor(RavorerGame& game, const ActorPtr& actor);
void RemoveActor(RavorerGame& game, const ActorPtr& actor);
void RemoveActorByNum(RavorerGame& game, std::int32_t actorNum);
ActorPtr FindActorByNum(const RavorerGame& game, std::int32_t actorNum);
ActorPtr FindActorByUserId(const RavorerGame* game, const std::string& userId);
int FindActorIndexByUserId(const RavorerGame& game, const std::string& userId);  // -1: none

std::int32_t GetHostActorNum(const RavorerGame& game);  // 0: no player is there
bool IsHost(const RavorerGame& game, const std::string& userId);
bool IsAlone(const RavorerGame& game, const std::string& userId);    // no other player is active
bool HasGuests(const RavorerGame& game, const std::string& hostId);  // players have joined at the host's invitation
int GetNumActorsInState(const RavorerGame& game, RavorerActorState state);
// Returns a string table key, or plain text from another client, for `StringTable::GetExpandedString`. Call it after
// `HandleQuit`.
std::string GetQuitReason(const QuitEvent& event, const ActorPtr& quitter);
}  // namespace RavorerLogic
