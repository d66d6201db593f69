/*
 * Declares the lobby's countdown: Create stores the start time, running the command starts the
 * timer, and ChangeStart replaces the time while the lobby stays open.
 */
#pragma once
#include <memory>
#include <optional>

#include "core/commands/TypedBaseCommand.h"
#include "core/text/SteadyTime.h"

class PlayVelMoraGameCommand;
class VelMoraMessageCommand;
struct Player;

// Counts down to the next game, which the server starts. Ends with `Expired` if no game starts in time.
class VelMoraLobbyCommand final : public TypedBaseCommand<VelMoraLobbyCommand> {
 public:
  enum class Result { Aborted, Expired };

  static Ref<VelMoraLobbyCommand> Create(BaseCommand* parent, const SteadyTime& start,
                                         VelMoraMessageCommand* messageCommand, PlayVelMoraGameCommand* gameCommand);
  void ChangeStart(const SteadyTime& start);
  void StopLobbyTimer();
  void RefreshList(const std::vector<std::shared_ptr<Player>>& players);

  // Stays Aborted unless the countdown runs out, so BetweenGames can tell the two endings apart.
  Result result = Result::Aborted;

 private:
  void OnRun() override { StartLobbyTimer(); }
  void StartLobbyTimer();
  Routine HandleLobbyTimer();
  int SecondsLeft() const;
  void ShowTimer(int seconds);

  // Empty once the countdown has been stopped or has expired.
  std::optional<SteadyTime> lobbyTimeoutExpiration;
  Weak<VelMoraMessageCommand> messageCommand;
  Weak<PlayVelMoraGameCommand> gameCommand;
  // Set once the banner has shown the time.
  bool timerDisplayStarted = false;
  Ref<::Run> timer;
};
