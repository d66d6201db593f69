#pragma once
#include <optional>

#include "core/commands/TypedBaseCommand.h"
#include "net/records/SavedGame.h"

class ResumeGamePanel;

// Deletes the given saved game, or else the one that the server keeps for the player.
class DeleteSavedGameCommand final : public TypedBaseCommand<DeleteSavedGameCommand> {
 public:
  enum Flags : unsigned {
    None = 0,
    ShowResult = 1,  // then shows the standing of the deleted game
    Quit = 2         // the player also leaves the room
  };

  static Ref<DeleteSavedGameCommand> Create(BaseCommand* parent, unsigned flags,
                                            std::optional<SavedGame> savedGame = {});

  bool showProgress = true;
  std::string onlyGameId;                      // if not empty, a saved game with another id is kept
  std::optional<SavedMultiplayerGame> result;  // the deleted game, if `ShowResult` is set and the server returned it

 private:
  Routine RunInternal() override;
  Routine Delete();

  unsigned flags = None;
  std::optional<SavedGame> savedGame;
  Ref<ResumeGamePanel> panel;
};
