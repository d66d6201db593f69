/*
 * Shows the seconds until the next game in the banner or on the scorecard, and ends the lobby when
 * the time has run out. lobbyTimeoutExpiration controls this: StartLobbyTimer does nothing without
 * it, and both StopLobbyTimer and the expiry clear it.
 */
#include "venue/room/VelMoraLobbyCommand.h"

#include "venue/play/PlayVelMoraGameCommand.h"
#include "venue/room/VelMoraMessageCommand.h"

Ref<VelMoraLobbyCommand> VelMoraLobbyCommand::Create(BaseCommand* parent, const SteadyTime& start,
                                                     VelMoraMessageCommand* messageCommand,
                                                     PlayVelMoraGameCommand* gameCommand) {
  const auto command = TypedBaseCommand::Create(parent);
  command->lobbyTimeoutExpiration = start;
  command->messageCommand = messageCommand;
  command->gameCommand = gameCommand;
  return command;
}

void VelMoraLobbyCommand::StartLobbyTimer() {
  if (!lobbyTimeoutExpiration) return;
  if (gameCommand && !gameCommand->IsLocalGameComplete()) ShowTimer(SecondsLeft());
  timer = StartRoutine(HandleLobbyTimer());
}

// Call only while a start time is set. The cast drops fractions, so 9.7 seconds give 9.
int VelMoraLobbyCommand::SecondsLeft() const { return int((*lobbyTimeoutExpiration - SteadyNow()).TotalSeconds()); }

void VelMoraLobbyCommand::ShowTimer(int seconds) {
  timerDisplayStarted = true;
  messageCommand->UpdateTimer(seconds);
  messageCommand->AddMessage(MessageState::GameStart);
}

// The scorecard shows the time while the player still looks at the last results.
Routine VelMoraLobbyCommand::HandleLobbyTimer() {
  while (lobbyTimeoutExpiration && SteadyNow() < *lobbyTimeoutExpiration) {
    if (gameCommand && gameCommand->IsLocalGameComplete()) {
      gameCommand->SetScoreCardTimer(SecondsLeft());
    } else {
      ShowTimer(SecondsLeft());
    }
    co_await Seconds(1);
  }
  if (gameCommand && gameCommand->IsLocalGameComplete()) gameCommand->SetScoreCardTimer(0);
  // If the banner never showed the countdown, for example because the scorecard did throughout,
  // the lobby expires without the extra ten seconds.
  if (timerDisplayStarted) {
    messageCommand->AddMessage(MessageState::WaitingOnGameStart);
    co_await Seconds(10);
  }
  result = Result::Expired;
  // Cleared after the wait, so StopLobbyTimer can still interrupt it, and before Exit, so a
  // StopLobbyTimer call made when the lobby completes leaves this routine alone.
  lobbyTimeoutExpiration.reset();
  Exit();
}

// Restarts the timer, because the old countdown may have ended.
void VelMoraLobbyCommand::ChangeStart(const SteadyTime& start) {
  // Must come first, because StopLobbyTimer clears the start time.
  StopLobbyTimer();
  lobbyTimeoutExpiration = start;
  StartLobbyTimer();
}

void VelMoraLobbyCommand::StopLobbyTimer() {
  if (!lobbyTimeoutExpiration) return;
  lobbyTimeoutExpiration.reset();
  if (timer) timer->Stop();
}

void VelMoraLobbyCommand::RefreshList(const std::vector<std::shared_ptr<Player>>& players) {
  messageCommand->ClearPlayerNames();
  for (const auto& player : players) messageCommand->PlayerJoinedRoom(*player);
}
