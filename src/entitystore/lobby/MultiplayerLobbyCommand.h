#pragma once
#include "entitystore/lobby/LobbyDebugView.h"
#include "entitystore/lobby/LobbyStates.h"
#include "multiplayer/lobby/LobbyEventQueue.h"
#include "multiplayer/match/identifier/MpGameIdentifier.h"
#include "net/records/GameRoomResponse.h"
#include "net/transport/game/PollingInterval.h"

// Runs the lobby from the opened room to the first turn. The host invites friends and starts the game; guests choose
// their equipment. The only view of the model is `LobbyDebugView`, for developers.
class MultiplayerLobbyCommand final : public LobbyController<MultiplayerLobbyCommand, LobbyModel> {
 public:
  enum class Side { Host, Guest };
  // `events` has collected the events since the player entered the room.
  static Ref<MultiplayerLobbyCommand> Create(BaseCommand* parent, Side side, const GameRoomResponse& room,
                                             Ref<LobbyEventQueue> events);

  MultiplayerLobbyCommandResult result = MultiplayerLobbyCommandResult::Invalid;

  // Completes `promise` at the end, if it exists. `LobbyStates` handles failed requests.
  void ExecuteRavorerRequest(LobbySlotPromiseArchetype promise, Ref<RavorerRequest> request);
  void ExecuteCommand(LobbySlotPromiseArchetype promise, Ref<BaseCommand> command);

 private:
  using Promise = LobbySlotPromiseArchetype;
  using News = std::shared_ptr<const BaseEvent>;

  Routine RunInternal() override;
  void Enabled() override;
  void Disabled() override;

  bool IsRoomValid() const;
  void Build();
  void BuildHost();
  void BuildGuest();

  MultiplayerLobbyCommandResult StepFrame();
  void CompleteExpiredPromises();
  void CompletePromisesFor(const News& event);
  bool Concerns(const Promise& promise, const BaseEvent& event) const;
  void CompleteKick();
  MultiplayerLobbyCommandResult LiveResult();
  void SendAway(const BaseEvent& event);

  Routine Execute(Promise promise, Ref<RavorerRequest> request);
  Routine Execute(Promise promise, Ref<BaseCommand> command);
  RoutineOf<bool> StartIntoGame();

  GameRoomResponse room;
  Side side = Side::Host;
  int maxSlot = 0;  // how many players there can be
  std::optional<MpGameIdentifier> gameIdentifier;
  News gameSetupEvent;  // with which the host has started the game

  LobbyDataViewContext lobbyDataViewContext{*model};
  LobbyDebugView lobbyDebugView{*model};
  std::unique_ptr<LobbyStates> states;

  Ref<LobbyEventQueue> newsBefore;
  std::deque<News> news;  // handled one by one, each after the state changes that the previous one caused
  bool wasKicked = false;
  Ref<PollingInterval> polling;
};
