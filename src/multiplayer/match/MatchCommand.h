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

// The base of all ways into a match: looking for somebody, inviting a friend, accepting an invitation. They show the
// versus screen with the progress over it, and hold the place in the room. Suspended, they are out of sight but go on,
// since others wait for the player, and end once they are seen again. Whoever plays the game takes the versus screen
// over.
class MatchCommand : public BaseCommand {
 public:
  Ref<MPVersusPanel> versusPanel;

 protected:
  // The player doesn't want it any more, or it can't go on: requests and the lobby end at once, but never a farewell.
  void GiveUp();
  bool HasGivenUp() const { return hasGivenUp; }
  SendOptions UntilGivenUp() const;  // for requests behind the versus screen

  void ShowVersusPanel();
  // The header. Without a way back its arrow is missing.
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
  // `news` came with the room, and the queue has kept what came since.
  RoutineOf<Outcome> RunLobby(Ref<MPAutoLobbyCommand> opened, std::shared_ptr<const EventList> news,
                              Ref<LobbyEventQueue> meanwhile);
  Routine QuitGame(std::string reason, bool showProgress);  // the others are told the reason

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
