/*
 * Shows the paged ranking of one tournament and lets the player enter its round from there.
 * RunInternal gets the record if it wasn't passed in, chooses the tier to show and creates the
 * panel and the page loader. Then two routines run side by side: ClickLoop handles the player's
 * clicks and ends the command, while FollowRounds waits for the round to end and looks for news.
 * Both replace the shared tournamentData and refresh the same pages. The outcome is left in
 * `result`, which stays None if the player goes back.
 */
#include "tournaments/TournamentQuickStartCommand.h"

#include "core/strings/ZuzuStrings.h"
#include "engine/data/Conversion.h"
#include "menu/header/HeaderEntry.h"
#include "net/errors/ErrorDialogCommand.h"
#include "player/profile/ShowProfileCommand.h"
#include "state/player/PlayerLogic.h"
#include "tournaments/FetchTournament.h"
#include "tournaments/ReadyGoTournamentData.h"
#include "tournaments/TournamentData.h"
#include "tournaments/TournamentLogic.h"
#include "tournaments/boards/TournamentBoard.h"
#include "tournaments/boards/paged/PagedLeaderboardCommand.h"
#include "tournaments/boards/paged/PagedLeaderboardPanel.h"
#include "tournaments/entry/TournamentEntryCommand.h"
#include "ui/Covered.h"
#include "ui/OwnPanel.h"

using StringTable::GetExpandedString;

Ref<TournamentQuickStartCommand> TournamentQuickStartCommand::Create(BaseCommand* parent, bool isEndOfGame,
                                                                     std::shared_ptr<TournamentData> tournament,
                                                                     EventCalendarType tournamentType,
                                                                     const std::string& adminID) {
  // The id has to be read before the record is moved on the next line. The tournament must not be
  // null.
  const auto command = Create(parent, isEndOfGame, tournament->id, nullptr);
  command->tournamentData = std::move(tournament);
  command->tournamentType = tournamentType;
  command->adminID = adminID;
  return command;
}

// Leaves tournamentData null, which makes RunInternal load it by id.
Ref<TournamentQuickStartCommand> TournamentQuickStartCommand::Create(BaseCommand* parent, bool isEndOfGame,
                                                                     const std::string& tournamentId,
                                                                     const std::shared_ptr<GameSession>& game) {
  const auto command = TypedBaseCommand::Create(parent);
  command->isEndOfGame = isEndOfGame;
  command->tournamentId = tournamentId;
  command->gameSession = game;
  return command;
}

Routine TournamentQuickStartCommand::RunInternal() {
  ShowHeader();
  // A record that was passed in isn't fetched again, so the calendar type and adminID also stay as
  // the caller gave them.
  if (!tournamentData && !co_await UpdateTournamentData()) co_return;
  navHandle->SetSubheader(tournamentData->name);

  std::optional<Tier> tier;  // not needed after entering: the server knows it
  if (!tournamentData->isPlayerEntered) {
    tier = TournamentLogic::TierOfRanking(*tournamentData, PlayerLogic::CurrentPlayer()->tier);
    // Happens if the tournament lists no tier codes. Players who have already entered skip this
    // check.
    if (!tier) {
      result = Result::Error;
      co_await Call(ErrorDialogCommand::Create(this, ZuzuStrings::Sorry(), GetExpandedString("tournamentIneligible")));
      co_return;
    }
  }
  // Creates `panel` and `pages`, which both routines below use, so it must come first.
  ShowRanking(tier);
  StartRoutine(FollowRounds());
  co_await ClickLoop();
}

void TournamentQuickStartCommand::ShowHeader() {
  navHandle = HeaderEntry::Show(this, HeaderCommand::TemplateAllVisible(), "Generic.Leaderboard");
}

void TournamentQuickStartCommand::ShowRanking(std::optional<Tier> tier) {
  panel = OwnPanel(this, CreatePagedLeaderboardPanel());
  panel->Init(tournamentData, {tournamentType, adminID, gameSession, isEndOfGame});
  // The callback writes to the panel, so the panel is created before the loader. Run() comes last,
  // when the buttons are connected too.
  pages = PagedLeaderboardCommand::Create(
      this, tournamentId, tier,
      [this](const PagedLeaderboardPage& page, bool refreshing) { panel->UpdatePage(page, refreshing); });
  panel->previousPageButton->onClick.Add(this, [this](GameObject*) { pages->LoadPreviousPage(); });
  panel->nextPageButton->onClick.Add(this, [this](GameObject*) { pages->LoadNextPage(); });
  panel->myPageButton->onClick.Add(this, [this](GameObject*) {
    // Set before the request, so that it already applies when the page arrives.
    panel->SetSnapToPlayer();
    pages->LoadPage(PlayerLogic::CurrentPlayer()->userId);
  });
  pages->Run();
}

// Ends on the back key, after a successful entry or if the record can't be reloaded. Closing a
// profile returns to the ranking.
Routine TournamentQuickStartCommand::ClickLoop() {
  for (;;) {
    const Ref<GameObject> clicked = co_await panel->clicks->NextOrBack();
    if (clicked == panel->board->gameObject) {
      const Covered below{panel};
      co_await Call(ShowProfileCommand::Create(this, panel->board->SelectedPlayer()));
      continue;
    }
    if (clicked != panel->callToActionButton->gameObject) co_return;  // the back key
    if (co_await Enter()) {
      result = Result::Play;
      co_return;
    }
    // The player came back without starting a round, so the record and the ranking are loaded
    // again. On failure, UpdateTournamentData has already set the error result.
    if (!co_await UpdateTournamentData()) co_return;
    panel->UpdateTournamentData(tournamentData);
    pages->Refresh();
  }
}

// Reloads the ranking only if the server reports a new round or status.
Routine TournamentQuickStartCommand::FollowRounds() {
  for (;;) {
    co_await Until([this] { return panel->IsRoundOver(); });
    const auto record = co_await FetchTournament::DetailsInSilence(Ref<BaseCommand>(this), tournamentId);
    // Taken after the fetch, because ClickLoop may have replaced the record in the meantime.
    const auto former = tournamentData;
    // If the silent fetch fails, the old record stays and there is no news. The panel is updated
    // even so: without a new time to wait for, the loop could ask the server again at once.
    if (record) tournamentData = record;
    panel->UpdateTournamentData(tournamentData);  // also sets the time of the next look
    const bool isNews =
        former->currentRound != tournamentData->currentRound || former->status != tournamentData->status;
    if (isNews) pages->Refresh();
  }
}

RoutineOf<bool> TournamentQuickStartCommand::Enter() {
  const Covered below{panel};
  const auto entry = co_await Call(TournamentEntryCommand::Create(this, tournamentData));
  co_return entry->result == TournamentEntryCommand::Result::PLAY;
}

// A failed fetch keeps the former record and sets the error result.
RoutineOf<bool> TournamentQuickStartCommand::UpdateTournamentData() {
  const auto record = co_await FetchTournament::Details(Ref<BaseCommand>(this), tournamentId);
  if (!record) {
    result = Result::Error;
    co_return false;
  }
  tournamentData = record;
  // Looks for the ready-go entry only until adminID is known. The test for active ready-go
  // tournaments matters, as GetTournamentData would otherwise search the calendar's list.
  const auto listed =
      adminID.empty() && !TournamentLogic::activeReadyGoTournaments->empty()
          ? TournamentLogic::GetTournamentData(tournamentId, tournamentData->type, EventCalendarType::ReadyGo)
          : nullptr;
  // The cast gives null for a null pointer too, so a tournament that isn't listed keeps its type
  // and adminID.
  if (const auto* readyGo = dynamic_cast<const ReadyGoTournamentData*>(listed.get())) {
    tournamentType = EventCalendarType::ReadyGo;
    adminID = ToText(readyGo->shortId);
  }
  co_return true;
}
