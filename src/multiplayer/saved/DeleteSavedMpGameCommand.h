#pragma once
#include <optional>

#include "core/commands/TypedBaseCommand.h"
#include "net/records/SavedGame.h"

// Ends the player's part in a game with others: deletes what the server has saved of it and, when asked to, leaves the
// room and shows how the game ended.
class DeleteSavedMpGameCommand final : public TypedBaseCommand<DeleteSavedMpGameCommand> {
 public:
  enum Flags : unsigned { None = 0, ShowResult = 1, Quit = 2 };
  enum class Result { GameDeleted, GameNotDeleted, GameNotFound };

  // Without a saved game it asks the server for one.
  static Ref<DeleteSavedMpGameCommand> Create(BaseCommand* parent, unsigned flags,
                                              std::optional<SavedMultiplayerGame> savedGame = {});

  bool showProgress = true;
  std::string reason;  // told to the others in the room

  Result result = Result::GameDeleted;

 private:
  Routine RunInternal() override;
  Routine Find();
  Routine Delete();

  unsigned flags = None;
  std::optional<SavedMultiplayerGame> savedGame, deletedSavedGame;
};
