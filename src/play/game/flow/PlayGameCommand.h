#pragma once
#include <memory>

#include "core/commands/TypedBaseCommand.h"
#include "engine/data/Enumeration.h"
#include "net/transport/game/RavorerRequestQueueCommand.h"

class EndOfGameCommand;
class ILoadGamePanel;
class PlayHoleCommand;
struct BaseEvent;
struct CoverageDef;
struct GameSession;
struct NavHandle;

// Plays the active game, of whatever kind: loads it, runs its holes one after the other, and ends it.
class PlayGameCommand final : public TypedBaseCommand<PlayGameCommand> {
 public:
  NESTED_ENUM(Result,
              None,  // the game could not begin
              Complete,
              Ended,    // by the server, before its last hole
              Aborted,  // by the player
              JoinGame, Restarted,
              Resumable)  // the player left, and the server keeps the game
  NESTED_ENUM(GameCompletionState, None, GameComplete, SelfForfeit, SelfTimeout, OpponentLeft)

  using TypedBaseCommand::Create;
  static Ref<PlayGameCommand> Create(BaseCommand* parent, ILoadGamePanel* loadGamePanel);

  // Puts the players on their tees, prepares the first shot, and returns the view for it.
  static const CoverageDef* GetFirstCoverageDef();

  Result result = Result::None;

 private:
  Routine RunInternal() override;
  void OnExit() override;
  void Destroyed() override;

  // Before the first hole
  void ShowLoadingHeader();
  void RemoveLoadingHeader();
  void RegisterHandlers();
  void StartListeningToRavorerEvents();
  void LoadSponsorPictures();
  RoutineOf<bool> GetBattleInfo(std::string eventId);
  RoutineOf<bool> LoadGearProgress();
  Routine LoadGameAssets();
  void PrepareForPlay();

  // The holes
  RoutineOf<Result> PlayGame();
  RoutineOf<Result> PlayHole();
  void OnShowScorecard();
  Routine LoadNextHole();
  RoutineOf<Result> HandleEndOfGame();

  // Events during the game
  void UpdateChatCommand();
  void OnRavorerEvent(const BaseEvent& event);
  void OnRavorerRequestQueueNotification(RavorerRequestQueueCommand::Notification notification);

  std::shared_ptr<GameSession> game;
  Ref<ILoadGamePanel> loadGamePanel;
  Ref<PlayHoleCommand> playHoleCommand;
  Ref<EndOfGameCommand> endOfGameCommand;
  std::shared_ptr<NavHandle> navHandle;
  GameCompletionState gameCompletionState = GameCompletionState::None;
  double awaitedSince = Clock::RealTime();  // real time at which the others began to wait for the next hole
};
