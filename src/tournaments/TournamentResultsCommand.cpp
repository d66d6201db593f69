#include "tournaments/TournamentResultsCommand.h"

#include "engine/data/Guid.h"
#include "menu/links/NotBuiltFeature.h"
#include "net/api/tournaments/GetTournamentInfoRequest.h"
#include "net/transport/RequestHandler.h"
#include "state/player/PlayerLogic.h"
#include "tournaments/TournamentResultsPanel.h"
#include "ui/OwnPanel.h"

void TournamentResultsCommand::OnRun() { StartRoutine(RunWithExit(LoadAndShow())); }

// In the background: what fails isn't missed.
Routine TournamentResultsCommand::LoadAndShow() {
  const auto results = New<GetTournamentResultsRequest>();
  co_await RequestHandler::Execute(results);
  Guid id;
  const bool hasResult = results->state == Request::State::Ok && results->response &&
                         ReadText(results->response->tournamentId, id) && id != Guid();
  if (!hasResult) co_return;

  const auto tournament =
      New<GetTournamentInfoRequest>(results->response->tournamentId, PlayerLogic::CurrentPlayer()->csUserId);
  co_await RequestHandler::Execute(tournament);
  if (tournament->state != Request::State::Ok) co_return;
  co_await Until([this] { return isPopupAllowed; });
  co_await ShowPanel(results->response);
}

Routine TournamentResultsCommand::ShowPanel(std::shared_ptr<PlayerTournamentResult> result) {
  panel = OwnPanel(this, CreateTournamentResultsPanel());
  panel->Init(*result);
  for (bool isClosed = false; !isClosed;) {
    const auto clicks = panel->CreateClickListener();
    isClosed = (co_await clicks->NextOrBack())->name != "ButtonLeaderboard";
    if (isClosed) continue;
    panel->Hide(true);
    co_await NotBuiltFeature(Ref<BaseCommand>(this), "tournaments: the leaderboard of one that has ended");
    panel->Hide(false);
  }
  panel->Destroy();
}
