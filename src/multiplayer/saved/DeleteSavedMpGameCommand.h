#pragma once
#include <optional>

#include "core/commands/TypedBaseCommand.h"
#include "net/records/SavedGame.h"

// Ends the player's part in a multiplayer game: deletes the saved game on the server and, depending on the flags,
// leaves the room and shows the result.
class DeleteSavedMpGameCommand final : public TypedBaseCommand<DeleteSavedMpGameCommand> {
 public:
  enum Flags : unsigned { None = 0, ShowResult = 1, Quit = 2 };
  enum class Result { GameDeleted, GameNotDeleted, GameNotFound };

  // Without `savedGame`, the command asks the server for one.
  static Ref<DeleteSavedMpGameCommand> Create(BaseCommand* parent, unsigned flags,
                                              std::optional<SavedMultiplayerGame> savedGame = {});

  bool showProgress = true;
  std::string reason;  // sent to the other players in the room

  Result result = Result::GameDeleted;

 private:
  Routine RunInternal() override;
  Routine Find();
  Routine Delete();

  unsigned flags = None;
  std::optional<SavedMultiplayerGame> savedGame, deletedSavedGame;
};
