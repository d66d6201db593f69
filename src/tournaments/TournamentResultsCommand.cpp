#include "tournaments/TournamentResultsCommand.h"

#include "engine/data/Guid.h"
#include "menu/TopHomeMenuCommand.h"
#include "net/api/tournaments/GetTournamentInfoRequest.h"
#include "net/api/tournaments/GetTournamentResultsRequest.h"
#include "net/transport/ClientSession.h"
#include "net/transport/RequestHandler.h"
#include "net/transport/store/ZazUrazRequestHandler.h"
#include "shop/promotions/spender/TieredSpenderAwardCommand.h"
#include "shop/promotions/spender/TieredSpenderBlockNotificationSectionCommand.h"
#include "state/player/PlayerLogic.h"
#include "state/player/PlayerWide.h"
#include "tournaments/FetchTournament.h"
#include "tournaments/TournamentLogic.h"
#include "tournaments/TournamentResultsPanel.h"
#include "tournaments/boards/TournamentLeaderboardCommand.h"
#include "ui/Covered.h"
#include "ui/OwnPanel.h"

// The server sends each result only once, so it is kept here until the home screen can show it.
static PlayerWide<std::shared_ptr<PlayerTournamentResult>> unseenResult;

void TournamentResultsCommand::OnRun() { StartRoutine(RunWithExit(LoadAndShow())); }

// Closes the leaderboard when a link leads to another screen. The result is shown again with the home screen.
void TournamentResultsCommand::OnSuspend() {
  if (leaderboard) leaderboard->Destroy();
}

// Several tournaments may have ended while the player was away. The remaining results are shown at the next visit.
Routine TournamentResultsCommand::LoadAndShow() {
  constexpr int mostAtOnce = 3;
  for (int told = 0; told < mostAtOnce && co_await Load(); ++told) {
    // The tiered spender award may already be on the screen.
    co_await Until([this] { return isPopupAllowed && !FindCommand<TieredSpenderAwardCommand>(Root()); });
    co_await ShowPanel(std::exchange(*unseenResult, nullptr));
  }
}

static Routine FetchResult(std::string userId) {
  const auto results = New<GetTournamentResultsRequest>();
  co_await RequestHandler::Execute(results);
  Guid id;
  const bool hasResult = results->state == Request::State::Ok && results->response &&
                         ReadText(results->response->tournamentId, id) && id != Guid();
  if (hasResult && userId == ClientSession::Instance().userId) *unseenResult = results->response;
}

// Runs in the background, so errors are ignored. The request handler owns the request, so the result is kept even if
// the menu closes.
RoutineOf<bool> TournamentResultsCommand::Load() {
  if (!*unseenResult) {
    co_await ZazUrazRequestHandler::Instance().StartRoutine(FetchResult(ClientSession::Instance().userId));
  }
  if (!*unseenResult) co_return false;

  const auto tournament =
      New<GetTournamentInfoRequest>((*unseenResult)->tournamentId, PlayerLogic::CurrentPlayer()->csUserId);
  co_await RequestHandler::Execute(tournament);
  if (tournament->state != Request::State::Ok || !tournament->response->tournamentData) co_return false;
  tournamentData = tournament->response->tournamentData;
  co_return true;
}

Routine TournamentResultsCommand::ShowPanel(std::shared_ptr<PlayerTournamentResult> result) {
  TieredSpenderBlockNotificationSectionCommand::Create(this)->Run();  // the award would lie over the result
  // The player's portrait may be newer than the result's picture.
  const std::string& portrait = PlayerLogic::CurrentPlayer()->DisplayImageUrl();
  if (!portrait.empty()) result->playerImage = portrait;
  panel = OwnPanel(this, CreateTournamentResultsPanel());
  panel->Init(*result);
  const auto clicks = panel->CreateClickListener();
  for (;;) {
    const Ref<GameObject> clicked = co_await clicks->NextOrBack();
    if (clicked == panel->showResultsButton->gameObject) {
      panel->ShowResults();
    } else if (clicked == panel->leaderBoardButton->gameObject) {
      const Covered below{panel};
      co_await ShowLeaderboard();
    } else {
      break;  // the close button, or the back key
    }
  }
  panel->Destroy();
}

Routine TournamentResultsCommand::ShowLeaderboard() {
  const Tier tier = TournamentLogic::GetPlayerLeaderboardTier(*PlayerLogic::CurrentPlayer(), *tournamentData);
  const FetchTournament::RankingOptions options{.numberOfItems = 50, .tier = tier};
  if (!co_await FetchTournament::Ranking(Ref<BaseCommand>(this), tournamentData->id, options)) co_return;
  const auto board = TournamentLeaderboardCommand::Create(this);
  board->selectedTournament = tournamentData;
  board->leaderboardData = (*TournamentLogic::tournamentLeaderboardDataMap)[tournamentData->id];
  board->tier = tier;
  // Profiles opened from the leaderboard need the whole screen.
  const Ref<BaseCommand> home(FindCommand<TopHomeMenuCommand>(Root()));
  SuspendMany({home});
  leaderboard = board;
  co_await Call(board);
  if (!IsSuspended()) ResumeMany({home});
}
