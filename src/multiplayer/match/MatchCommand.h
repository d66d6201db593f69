#pragma once
#include "core/commands/BaseCommand.h"
#include "multiplayer/match/MPAutoLobbyCommand.h"
#include "net/transport/SendOptions.h"
#include "net/transport/game/RavorerRequestQueueCommand.h"

class LobbyEventQueue;
class MPVersusPanel;
class MultiLoader;
class OpenGameRequest;
struct EventList;

// The base of the commands that set up a match: search, invitation, joining. While suspended they keep running in the
// background, since other players wait, and finish once they are visible again. The command that plays the game takes
// over the versus screen.
class MatchCommand : public BaseCommand {
 public:
  Ref<MPVersusPanel> versusPanel;

 protected:
  // Cancels the requests and the lobby immediately. QuitGame() still completes.
  void GiveUp();
  bool HasGivenUp() const { return hasGivenUp; }
  SendOptions UntilGivenUp() const;  // for requests behind the versus screen

  void ShowVersusPanel();
  void ShowHeader(const std::string& headerLine, bool hasWayBack);
  void ShowProgress(const std::string& message, const std::string& buttonLabel, bool canCancel);
  void HideProgress();

  RoutineOf<bool> OpenRoom(Ref<OpenGameRequest> request);
  // How a lobby has ended, or why there was none.
  enum class End { NotOpened, PlayGame, Failed, RoomLost };
  struct Outcome {
    End end = End::NotOpened;
    MPAutoLobbyCommand::FailureReason failureReason = MPAutoLobbyCommand::FailureReason::None;
    std::string quitReason;
  };
  // `news` are the events that came with the room; `meanwhile` has queued the later ones.
  RoutineOf<Outcome> RunLobby(Ref<MPAutoLobbyCommand> opened, std::shared_ptr<const EventList> news,
                              Ref<LobbyEventQueue> meanwhile);
  Routine QuitGame(std::string reason, bool showProgress);  // the reason is sent to the other players

  void ShowOpponent();  // of the game that is about to be played

  void OnRun() override;
  void Destroyed() override;
  virtual bool IsPlayed() const = 0;

 private:
  Routine RunUntilInSight();
  void EndLobby();
  void LoseRoom();
  void OnQueueNotification(RavorerRequestQueueCommand::Notification notification);

  Ref<MPAutoLobbyCommand> lobby;
  Ref<MultiLoader> progress;
  bool hasGivenUp = false, hasLostRoom = false;
};
