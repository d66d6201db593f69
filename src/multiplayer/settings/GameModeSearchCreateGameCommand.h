#pragma once
#include "multiplayer/lobby/GameModeBaseLobbyCommand.h"
#include "multiplayer/settings/GameModeData.h"

class GameModeZaraRUSlotCommand;

// The temporary slot of a player who joins during the search. The lobby creates the final slot.
class GameModePendingAnonymousSlotCommand final : public GameModeBaseSlotCommand {
 public:
  static Ref<GameModePendingAnonymousSlotCommand> Create(BaseCommand* parent, const std::shared_ptr<RavorerGame>& game,
                                                         const std::shared_ptr<RavorerActor>& actor);
  bool IsReadyValid() const override { return false; }
  bool IsResultError() const override { return false; }

 private:
  void OnRun() override {}
};

// Puts the player into a game: a host into a new one, a guest into one that matches the search, or into a new one to
// wait for others.
class GameModeSearchCreateGameCommand final : public GameModeBaseLobbyCommand, public IGameModeOpenGameSessionCommand {
 public:
  enum class Result { None, Success, Timeout, Error };
  static constexpr double timeoutSeconds = 30;

  static Ref<GameModeSearchCreateGameCommand> Create(BaseCommand* parent);

  void Init(const std::shared_ptr<GameModeData>& data) override { gameModeData = data; }
  const std::shared_ptr<RavorerGame>& GetRavorerGame() const override { return ravorerGame; }
  bool IsResultKeepGameOpen() const override { return result == Result::Success; }

  Result result = Result::None;
  Ref<GameModeZaraRUSlotCommand> zaraRuSlotCommand;  // holds the welcome event if it has already arrived

 private:
  Routine RunInternal() override;
  void Destroyed() override { StopListeningToRavorerEvents(); }
  RoutineOf<bool> OpenGame();
  RoutineOf<bool> Activate();
  bool IsSearching() const { return gameModeData->playerMode == GameModeData::PlayerMode::Guest; }
  bool HasOtherPlayers() const;

  Slots AllSlotsCommand() const override;
  Slots PlayerSlotsCommand() const override;
  bool HandleJoinEvent(const JoinEvent& event, bool handled) override;
  void AttemptStateTransition() override {}  // RunInternal() polls the game's state
  void HandleTeeOff() override {}
  bool IsResultPlayGame() const override { return false; }
  bool IsWaitingForTeeOff() const override { return false; }
  int DefaultSort(const GameModeBaseSlotCommand&, const GameModeBaseSlotCommand&) const override { return -1; }

  std::shared_ptr<GameModeData> gameModeData;
  std::int32_t localActorNum = 0;
  std::vector<Ref<GameModePendingAnonymousSlotCommand>> pendingAnonymousSlotCommands;
};
