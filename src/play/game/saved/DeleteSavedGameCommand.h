#pragma once
#include <optional>

#include "core/commands/TypedBaseCommand.h"
#include "net/records/SavedGame.h"

class ResumeGamePanel;

// Deletes a saved game; without one, whichever the server has kept for the player.
class DeleteSavedGameCommand final : public TypedBaseCommand<DeleteSavedGameCommand> {
 public:
  enum Flags : unsigned {
    None = 0,
    ShowResult = 1,  // the game as it ended
    Quit = 2         // the player leaves its room, too
  };

  static Ref<DeleteSavedGameCommand> Create(BaseCommand* parent, unsigned flags,
                                            std::optional<SavedGame> savedGame = {});

  bool showProgress = true;
  std::string onlyGameId;                      // Any other game that the server has kept stays.
  std::optional<SavedMultiplayerGame> result;  // when it was asked for, and the server has told it

 private:
  Routine RunInternal() override;
  Routine Delete();

  unsigned flags = None;
  std::optional<SavedGame> savedGame;
  Ref<ResumeGamePanel> panel;
};
