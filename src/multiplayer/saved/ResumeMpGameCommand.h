#pragma once
#include <map>
#include <optional>

#include "core/commands/TypedBaseCommand.h"
#include "net/records/ResumeGameData.h"
#include "net/records/SavedGame.h"
#include "net/transport/SendOptions.h"
#include "net/transport/game/RavorerRequestQueueCommand.h"
#include "play/game/flow/IMPVersusPanel.h"

class PollingInterval;
class Request;
class WaitForOthers;
struct BaseEvent;
struct EventList;
struct GameSession;
struct MpLobbyShootoutsNavSession;
struct RavorerGame;

// Brings the player back into an interrupted multiplayer game once all players are there. A game that can't go on is
// deleted, and its result shown.
class ResumeMpGameCommand final : public TypedBaseCommand<ResumeMpGameCommand> {
 public:
  enum class Result { NoGame, PlayGame, Forfeit };

  static Ref<ResumeMpGameCommand> Create(BaseCommand* parent, const GameSession& interrupted);
  static Ref<ResumeMpGameCommand> Create(BaseCommand* parent, const SavedMultiplayerGame& savedGame);

  Result result = Result::NoGame;
  Ref<IMPVersusPanel> versusPanel;  // taken over by the caller if the result is PlayGame

 private:
  enum class Step {
    GetSavedGame,
    Quit,
    GetProfile,
    GetInvitations,
    WaitForOpponent,
    Activate,
    ResumeGame,
    GetShootout,
    Wait,  // for news from the server
    // Final steps
    PlayGame,
    TellThatNothingIsSaved,
    DeleteGame
  };

  Routine RunInternal() override;
  void OnSuspend() override { SuspendChildCommands(); }
  void OnResume() override { ResumeChildCommands(); }
  void OnExit() override;
  void Destroyed() override;

  Step ChooseStep();
  Routine Do(Step step);
  bool ResumeGame();

  void ShowWait();
  void AskToForfeit();
  void ShowHeader();
  void ShowGame();
  void ShowOpponents();
  void ShowReturnedPlayers();

  RoutineOf<bool> SendStep(Ref<Request> request, SendOptions options = {});
  Routine GetSavedGame();
  Routine GetProfile(std::string userId);
  Routine GetInvitations();
  Routine WaitForOpponent();
  Routine Activate();
  Routine GetShootout();
  Routine QuitWrongRoom();

  Routine DeleteGame();

  void StartListening();
  void StopListening();
  void OnEventsReceived(const EventList& events);
  bool HandleEvent(const BaseEvent& event);  // returns whether the next step may have changed
  void OnQueueNotification(RavorerRequestQueueCommand::Notification notification);
  void RestartResuming();  // starts over, ignoring a request in progress

  void AddPlayer(const std::shared_ptr<Player>& player);
  std::string UnknownUserId() const;  // of a player whose profile is missing
  std::string Invitation() const;     // actor session id of the saved game's room; empty: no invitation yet
  bool MustResumeByHand() const;

  std::optional<SavedMultiplayerGame> savedGame;
  std::string gameId;
  std::vector<std::shared_ptr<Player>> players;
  std::map<std::string, std::string> invitations;  // actor sessions by the name of the game
  bool requestedInvitations = false, isOpponentAwaited = false;
  std::shared_ptr<RavorerGame> ravorerGame;  // null until the player has joined the room
  std::optional<ResumeGameData> resumeGameData;
  std::shared_ptr<MpLobbyShootoutsNavSession> mpLobbyShootoutsNavSession;
  bool receivedShootoutData = false;

  bool receivedGameEndEvent = false, hasForfeited = false, hasNothingSaved = false;
  bool hasNews = false, isActivating = false;
  int beginnings = 0;
  Ref<WaitForOthers> waiting;
  Ref<PollingInterval> polling;  // while this command listens
};
