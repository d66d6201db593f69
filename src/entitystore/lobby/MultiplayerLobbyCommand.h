#pragma once
#include "entitystore/lobby/LobbyDebugView.h"
#include "entitystore/lobby/LobbyStates.h"
#include "multiplayer/lobby/LobbyEventQueue.h"
#include "multiplayer/match/identifier/MpGameIdentifier.h"
#include "net/records/GameRoomResponse.h"
#include "net/transport/game/PollingInterval.h"

// From a room of the game server to the first turn: the host invites friends and tees off, guests pack their bags.
// Everything lies in the model; developers see it and act on it in `LobbyDebugView`.
class MultiplayerLobbyCommand final : public LobbyController<MultiplayerLobbyCommand, LobbyModel> {
 public:
  enum class Side { Host, Guest };
  // `events` are those since the player has entered the room.
  static Ref<MultiplayerLobbyCommand> Create(BaseCommand* parent, Side side, const GameRoomResponse& room,
                                             Ref<LobbyEventQueue> events);

  MultiplayerLobbyCommandResult result = MultiplayerLobbyCommandResult::Invalid;

  // Each completes its promise at the end, a request only if it succeeds.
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
  void CompleteWhatWaitedForTime();
  void CompleteWhatWaitedFor(const News& event);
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
  std::deque<News> news;  // Each is dealt with after the states that the one before has led to.
  bool wasKicked = false;
  Ref<PollingInterval> polling;
};
