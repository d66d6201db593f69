#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "core/terms/SwingDeviceType.h"
#include "ui/BasePanel.h"

// Finds a game that waits for the player who has just signed in, and asks whether to go on with it.
class ResumePendingGameCommand final : public TypedBaseCommand<ResumePendingGameCommand> {
 public:
  bool play = false;    // the game takes the place of the main menu
  bool rejoin = false;  // the game is in a venue
  bool hasAsked = false;
  Ref<BasePanel> versusPanel;

  static Routine CheckSwingDeviceSession(Ref<BaseCommand> parent);

 private:
  Routine RunInternal() override;
  Routine AskToResumeGame();
  Routine AskToResumeMultiplayerGame();
  Routine AskToRejoinVenueGame();
  RoutineOf<bool> ConnectTo(SwingDeviceType device);  // false if the player gives up
  Routine ShowDeviceNotSupported(std::string device);
};
