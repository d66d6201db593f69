/*
 * Lets the player give up a game while waiting, deletes it, and shows the winner, stats and
 * rewards of a game that has ended in the meantime. Forfeit records the player's answer in
 * hasForfeited, and DeleteGame reads it to decide whether the end screens follow. The question and
 * the wait screen take turns: HideWait makes room for the one and brings back the other.
 */
#include "core/strings/StringTable.h"
#include "events/coins/CollectCoinGameRewardsCommand.h"
#include "multiplayer/end/MPWinnerCommand.h"
#include "multiplayer/saved/DeleteSavedMpGameCommand.h"
#include "multiplayer/saved/ForfeitQuestion.h"
#include "multiplayer/saved/ResumeMpGameCommand.h"
#include "net/api/game/GetStatsInGameRequest.h"
#include "net/errors/ErrorDialogCommand.h"
#include "net/transport/ClientSession.h"
#include "net/transport/Send.h"
#include "player/experience/ExperienceMenuCommand.h"
#include "shop/gear/GearProgressCommand.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/player/StatLogic.h"
#include "ui/PanelLogic.h"
#include "ui/dialogs/ConfirmDialogCommand.h"

// How a game ends that isn't resumed.

Routine ResumeMpGameCommand::Forfeit() {
  HideWait(true);
  hasForfeited = co_await AskToForfeit(Ref<BaseCommand>(this), savedGame, "ReconnectLobbyForfeit");
  HideWait(false);
  if (!hasForfeited) co_return;
  hasNews = true;
  // Comes last, so that whatever the cancelled request wakes already finds hasForfeited and
  // hasNews set.
  CancelRequest();
}

// It would lie over the question.
void ResumeMpGameCommand::HideWait(bool isHidden) {
  isHidden ? progress->Hide() : progress->Show();
  if (versusPanel) versusPanel->Hide(isHidden);
}

// A game that goes on or is over can't be given up here any more.
void ResumeMpGameCommand::CloseQuestion() {
  if (!IsAskingToForfeit()) return;
  forfeiting->Stop();
  if (auto* question = FindCommand<ConfirmDialogCommand>(gameObject)) question->Destroy();
  // Forfeit is stopped at its question and no longer gets to its own HideWait(false), so the wait
  // is shown again here.
  HideWait(false);
}

Routine ResumeMpGameCommand::DeleteGame() {
  PanelLogic::DestroyPanel(versusPanel);
  progress->Destroy();
  using Deletion = DeleteSavedMpGameCommand;
  co_await Call(Deletion::Create(this, Deletion::ShowResult | Deletion::Quit, savedGame));
  if (hasForfeited) {
    result = Result::Forfeit;
  } else if (ClientSession::Instance().gameEndResultObtained && players.size() > 1) {
    co_await Call(MPWinnerCommand::Create(this, players));
    co_await ShowEndOfGame();
  }
}

Routine ResumeMpGameCommand::ShowEndOfGame() {
  // Keeps what follows the first underscore: ab_12 gives 12. Without an underscore find returns
  // npos, and npos + 1 is 0, so the whole id stays.
  const std::string id = gameId.substr(gameId.find('_') + 1);
  if (id.empty()) co_return;  // the server never told it
  const auto request = New<GetStatsInGameRequest>(id);
  const bool hasStats = co_await ::Send(this, request, StringTable::GetString("webrequest.getgamestats"));
  if (!hasStats) co_return;
  // Without a game session there is nothing to update, and the experience menu is skipped too; the
  // reward below is still checked.
  if (GameLogic::HasGameSession()) {
    StatLogic::UpdateEndGameSessionStats(GameLogic::Game(), request->response->stats);
    co_await Call(ExperienceMenuCommand::Create(this, request->response));
  }
  if (!request->response->shouldCollectCoinGameReward) co_return;
  const auto rewards = co_await Call(CollectCoinGameRewardsCommand::Create(this, id));
  // Gear progress is shown only after the rewards were collected; any other result ends in an
  // error dialog.
  if (rewards->result == CollectCoinGameRewardsCommand::Result::Success) {
    co_await Call(GearProgressCommand::Create(this));
  } else {
    co_await ShowFailure("purchaseGenericErrorHeader", "unableToDisplayGameCompleteSequence", "continueTxt");
  }
}

Routine ResumeMpGameCommand::ShowFailure(const char* titleKey, const char* textKey, const char* buttonKey) {
  using StringTable::GetExpandedString;
  co_await Call(ErrorDialogCommand::Create(this, GetExpandedString(titleKey), GetExpandedString(textKey),
                                           GetExpandedString(buttonKey)));
}
