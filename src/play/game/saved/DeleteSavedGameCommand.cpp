/*
 * Deletes a saved game, optionally takes the player out of the room, and optionally shows how the
 * deleted game stood. RunInternal looks the game up if none was given, Delete sends the request
 * and fills result, and the panel appears only if result was filled. The flags combine as bits:
 * ShowResult with Quit is 3, and both tests then hold.
 */
#include "play/game/saved/DeleteSavedGameCommand.h"

#include "core/strings/StringTable.h"
#include "multiplayer/RoomPlace.h"
#include "play/game/saved/ResumeGamePanel.h"
#include "play/game/saved/SavedGameSteps.h"
#include "social/chat/ChatLogic.h"
#include "state/game/GameLogic.h"
#include "ui/OwnPanel.h"

Ref<DeleteSavedGameCommand> DeleteSavedGameCommand::Create(BaseCommand* parent, unsigned flags,
                                                           std::optional<SavedGame> savedGame) {
  const auto command = TypedBaseCommand::Create(parent);
  command->flags = flags;
  command->savedGame = std::move(savedGame);
  return command;
}

Routine DeleteSavedGameCommand::RunInternal() {
  const Progress progress = showProgress ? Progress::Shown : Progress::Hidden;
  if (!savedGame) {
    savedGame = co_await LookUpSavedGame(Ref<BaseCommand>(this), StringTable::GetString("webrequest.gettingsavedgame"),
                                         progress);
  }
  // With onlyGameId "A", a saved game "B" is left alone; with an empty onlyGameId, whichever game
  // was found is deleted. Quit still takes effect if nothing was deleted.
  const bool isMeant = savedGame && (onlyGameId.empty() || savedGame->id == onlyGameId);
  if (isMeant) co_await Delete();
  if ((flags & Quit) != 0) {
    co_await RoomPlace::Leave(Ref<BaseCommand>(this),
                              {.message = StringTable::GetString("webrequest.sendquit"), .showProgress = showProgress});
  }
  // Empty if the deletion failed, if no standing was asked for, or if the returned game counts as
  // empty.
  if (!result) co_return;

  panel = OwnPanel(this, CreateResumeGamePanel());
  panel->Init(*result, false);
  co_await panel->CreateClickListener();
  panel->Destroy();
}

Routine DeleteSavedGameCommand::Delete() {
  const auto request = CreateDeleteRequest(*savedGame);
  request->returnResult = (flags & ShowResult) != 0;
  const auto runner = CreateSavedGameRunner(this, request, StringTable::GetString("webrequest.deletingsavedgame"));
  runner->showProgress = showProgress;
  co_await Call(runner);
  if (runner->result == ExecuteRequestCommand::Result::Success && request->returnResult) {
    const auto& deleted = request->response->game;
    if (deleted && !GameLogic::IsEmptySavedGame(&*deleted)) result = deleted;
  }
  // The chat ends whether or not the request succeeded.
  ChatLogic::EndChat();
}
