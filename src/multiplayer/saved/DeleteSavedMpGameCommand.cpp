/*
 * Looks up the player's saved multiplayer game unless the caller supplied it, deletes it on the
 * server, leaves the room if asked to and finally shows the result. Find and Delete hand over
 * their data in two fields: savedGame is what is to be deleted, and deletedSavedGame is what the
 * panel shows at the end. If the server has no game, Find can fill the second field from the
 * running game instead.
 */
#include "multiplayer/saved/DeleteSavedMpGameCommand.h"

#include "core/strings/StringTable.h"
#include "multiplayer/RoomPlace.h"
#include "multiplayer/game/TeamGameSession.h"
#include "multiplayer/saved/ResumeMPGamePanel.h"
#include "net/api/multiplayer/GetSavedMpGameRequest.h"
#include "net/transport/game/RavorerRequestQueueCommand.h"
#include "play/game/saved/SavedGameSteps.h"
#include "social/chat/ChatLogic.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/player/PlayerLogic.h"
#include "state/session/SessionLogic.h"
#include "ui/OwnPanel.h"

namespace {
// Builds the result from the running game if the player has forfeited it and the server has no saved game.
std::optional<SavedMultiplayerGame> ForfeitedGame() {
  // These checks come first, since the code below reads the running game and its sessions.
  if (!SessionLogic::InGame() || !GameLogic::IsMultiplayer()) return std::nullopt;
  const auto local = GameLogic::LocalMultiplayerSession();
  if (!local || !local->isForfeited) return std::nullopt;

  const GameSession& game = GameLogic::Game();
  SavedMultiplayerGame result;
  for (const auto& session : game.playerGameSessions) {
    TotalScore score;
    score.userId = session->player->userId;
    score.username = session->player->username;
    score.totalScore = session->totalScore;
    const auto team = game.IsTeamGame() ? game.FindTeamSessionByUserId(score.userId) : nullptr;
    // In a team game the team's id replaces both the player's id as a team and the name. Two
    // partners therefore give two scores with the same teamId.
    if (team) score.teamId = score.username = team->teamId;
    result.totalScores.push_back(std::move(score));
  }
  result.tournamentRoundType = game.tournamentRoundType;
  result.type = game.gameType;
  result.holeNumber = GameLogic::CurrentHoleNumber();
  result.courseId = game.courseId;
  // No winner and no teams are filled in, so for this reason ResumeMPGamePanel picks the text for
  // a player who lost by disconnecting.
  result.resultReason = GameResultReason::DisconnectMaxReached;
  return result;
}
}  // namespace

Ref<DeleteSavedMpGameCommand> DeleteSavedMpGameCommand::Create(BaseCommand* parent, unsigned flags,
                                                               std::optional<SavedMultiplayerGame> savedGame) {
  const auto command = TypedBaseCommand::Create(parent);
  command->flags = flags;
  command->savedGame = std::move(savedGame);
  return command;
}

Routine DeleteSavedMpGameCommand::RunInternal() {
  // Otherwise a session recovery could find the saved game and ask for a restart.
  RavorerRequestQueueCommand::Instance().AddSavedGameHandler(this);
  if (!savedGame) co_await Find();
  if (savedGame) co_await Delete();
  // The room is left even if no game was found or the deletion failed, and before the result is
  // shown, so the others don't wait for this player to close the panel.
  if ((flags & Quit) != 0) {
    co_await RoomPlace::Leave(Ref<BaseCommand>(this),
                              {reason, StringTable::GetString("webrequest.quittinggame"), showProgress});
  }
  if (!deletedSavedGame) co_return;

  const auto panel = OwnPanel(this, CreateResumeMPGamePanel());
  panel->Init(*deletedSavedGame);
  co_await panel->CreateClickListener()->NextOrBack();
  panel->Destroy();
}

Routine DeleteSavedMpGameCommand::Find() {
  const auto request = New<GetSavedMpGameRequest>();
  const auto runner = CreateSavedGameRunner(this, request, StringTable::GetString("webrequest.gettingsavedgame"));
  runner->showProgress = showProgress;
  co_await Call(runner);
  // A failed request and an empty game are treated alike: both end as GameNotFound and skip
  // Delete.
  if (runner->result == ExecuteRequestCommand::Result::Success) savedGame = request->response->game;
  if (savedGame && !GameLogic::IsEmptySavedGame(&*savedGame)) co_return;
  savedGame.reset();
  result = Result::GameNotFound;
  deletedSavedGame = ForfeitedGame();
}

Routine DeleteSavedMpGameCommand::Delete() {
  const auto request = CreateDeleteRequest(*savedGame);
  request->gameName = savedGame->gameName;
  // The server returns the final game only if it is asked to, so without ShowResult a deletion
  // leaves nothing for the panel.
  request->returnResult = (flags & ShowResult) != 0;
  const auto runner = CreateSavedGameRunner(this, request, StringTable::GetString("webrequest.deletingsavedgame"));
  runner->showProgress = showProgress;
  co_await Call(runner);

  if (runner->result == ExecuteRequestCommand::Result::Success) {
    const auto& deleted = request->response->game;
    // An empty game in the response counts as no result, and no panel opens.
    if (request->returnResult && deleted && !GameLogic::IsEmptySavedGame(&*deleted)) deletedSavedGame = deleted;
    for (const std::string& userId : savedGame->SelectAllUserIds()) PlayerLogic::RemoveUserStatData(userId);
    result = Result::GameDeleted;
  } else {
    result = Result::GameNotDeleted;
  }
  // The chat ends whether or not the deletion succeeded, but not if Find came up empty, because
  // Delete doesn't run then.
  ChatLogic::EndChat();
}
