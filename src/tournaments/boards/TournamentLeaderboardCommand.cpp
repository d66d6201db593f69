/*
 * Loads a tournament's record and ranking and shows them on the board for its kind. RunInternal
 * fetches the full record and hands over to the paged view where that is available; otherwise it
 * loads the rows, unless the creator has supplied them, and opens the ready-go or the calendar
 * board. The members tier, details and leaderboardData carry the state: the loading methods
 * replace them and the boards are drawn from them. If a load fails, the command ends with its
 * result unchanged.
 */
#include "tournaments/boards/TournamentLeaderboardCommand.h"

#include <algorithm>

#include "clubs/home/CC_NavbarPanel.h"
#include "engine/data/Conversion.h"
#include "menu/header/HeaderEntry.h"
#include "player/profile/ShowProfileCommand.h"
#include "services/ErrorTrackingManager.h"
#include "tournaments/FetchTournament.h"
#include "tournaments/ReadyGoTournamentData.h"
#include "tournaments/TournamentData.h"
#include "tournaments/TournamentLogic.h"
#include "tournaments/TournamentQuickStartCommand.h"
#include "tournaments/boards/LeaderboardPanels.h"
#include "ui/Covered.h"
#include "ui/OwnPanel.h"

// Breadcrumbs for crash reports. The numbers must match those in older reports.
static void LeaveStep(int number) {
  ErrorTrackingManager::LeaveBreadcrumb("TournamentLeaderboardCommand.RunInternal - Line " + ToText(number));
}

Routine TournamentLeaderboardCommand::RunInternal() {
  if (!selectedTournament) co_return;
  LeaveStep(std::dynamic_pointer_cast<TournamentData>(selectedTournament) ? 53 : 45);
  details = co_await FetchTournament::DetailsOf(Ref<BaseCommand>(this), selectedTournament);
  if (!details) co_return;
  if (TournamentLogic::GetTournamentTiers(*details).empty()) tier = Tier::Default;  // Everybody is in one ranking.
  LeaveStep(71);
  const bool hasPages = TournamentLogic::IsPagedLeaderboardAvailable(*details);
  LeaveStep(hasPages ? 74 : 88);
  if (hasPages) co_return co_await ShowPages();

  // Read before LoadFirst fills leaderboardData; after that, supplied rows couldn't be told from
  // loaded ones.
  const bool isLoaded = leaderboardData.has_value();
  if (!isLoaded && !co_await LoadFirst()) co_return;
  if (std::dynamic_pointer_cast<ReadyGoTournamentData>(selectedTournament)) {
    co_await ShowReadyGoBoard();
  } else {
    co_await ShowCalendarBoard(isLoaded);
  }
}

Routine TournamentLeaderboardCommand::ShowPages() {
  // LoadFirst hasn't run on this path, so a value here can only come from the creator.
  const bool isEndOfGame = leaderboardData.has_value();
  const auto pages = co_await Call(TournamentQuickStartCommand::Create(this, isEndOfGame, details));
  if (pages->result == TournamentQuickStartCommand::Result::Play) result = Result::Play;
}

// ---- The ranking
std::vector<Tier> TournamentLeaderboardCommand::Tiers() const {
  // A single tier leaves nothing to choose, so it gives an empty list, and the panel then shows
  // the tier as a text.
  const auto tiers = TournamentLogic::GetTournamentTiers(*details);
  return tiers.size() > 1 ? tiers : std::vector<Tier>();
}

// Players who have entered first see the ranking that they are in.
RoutineOf<bool> TournamentLeaderboardCommand::LoadFirst() {
  const auto tiers = TournamentLogic::GetTournamentTiers(*details);
  const auto hasPrizes = [&](Tier one) { return std::ranges::count(tiers, one) > 0; };
  // A tier without prizes gives way to the first that has them: if A and B have prizes and C was
  // asked for, A is shown.
  if (!tiers.empty() && !hasPrizes(tier)) tier = tiers.front();
  FetchTournament::RankingOptions options;
  // For a player who has entered, no tier is requested; it is taken from the rows that come back.
  if (!details->isPlayerEntered) options.tier = tier;
  if (!co_await FetchTournament::Ranking(Ref<BaseCommand>(this), details->id, options)) co_return false;
  leaderboardData = (*TournamentLogic::tournamentLeaderboardDataMap)[details->id];
  // The first row stands for the whole ranking. If there are no rows, or its tier has no prizes,
  // the tier stays as it was.
  const bool isOwnTier =
      details->isPlayerEntered && !leaderboardData->empty() && hasPrizes(leaderboardData->front().tier);
  if (isOwnTier) tier = leaderboardData->front().tier;
  co_return true;
}

// Requests the chosen tier even for a player who has entered, unlike LoadFirst. The tier changes
// before the rows do, so after false the two may not match and the caller has to stop.
RoutineOf<bool> TournamentLeaderboardCommand::LoadTier(Tier chosen) {
  tier = chosen;
  // If the record can't be refreshed, the one at hand stays in use.
  if (const auto newest = co_await FetchTournament::Details(Ref<BaseCommand>(this), details->id)) details = newest;
  const FetchTournament::RankingOptions options{.tier = chosen};
  if (!co_await FetchTournament::Ranking(Ref<BaseCommand>(this), details->id, options)) co_return false;
  leaderboardData = (*TournamentLogic::tournamentLeaderboardDataMap)[details->id];
  co_return true;
}

// ---- The boards
void TournamentLeaderboardCommand::ShowHeader() {
  HeaderEntry::Show(this, HeaderCommand::TemplateCurrency(), "Generic.Leaderboard");
}

Routine TournamentLeaderboardCommand::ShowCalendarBoard(bool isLoaded) {
  if (!isLoaded) ShowHeader();
  const auto panel =
      OwnPanel(this, isLoaded ? CreateLeaderboardEndOfGamePanel() : CreateLeaderboardEventCalendarPanel());
  // Supplied rows come without a choice of tiers, so the menu is hidden and they stay as they are.
  panel->Init(selectedTournament->name, isLoaded ? std::vector<Tier>() : Tiers(), tier);
  const auto clicks = panel->CreateClickListener();
  if (cc_navbarPanel) {
    panel->MakeWayForClubBar();
    cc_navbarPanel->DisplayBackOnly();
    // Clicks on the bar join the same listener. They match neither the board nor the menu, so they
    // end the loop below.
    clicks->Append(cc_navbarPanel->CreateClickListener());
  }
  // Reads the members at each call, so it can draw the board again after LoadTier has replaced
  // them.
  const auto show = [&] {
    panel->board->Show(BoardContent::OfCalendar({*selectedTournament, details.get(), *leaderboardData}, tier));
  };
  show();
  for (;;) {
    const Ref<GameObject> clicked = co_await clicks->NextOrBack();
    if (clicked == panel->board->gameObject) {
      co_await ShowPlayer(panel, panel->board);
    } else if (clicked == panel->sortMenu->gameObject) {
      // Choosing the current tier again costs no request.
      if (panel->SelectedTier() == tier) continue;
      if (!co_await LoadTier(panel->SelectedTier())) co_return;
      show();
    } else {
      co_return;  // the way out, or the back key
    }
  }
}

Routine TournamentLeaderboardCommand::ShowReadyGoBoard() {
  ShowHeader();
  const auto panel = OwnPanel(this, CreateLeaderboardReadyGoPanel());
  panel->Init(selectedTournament->name, tier);
  // Drawn once, because this board has no choice of tiers that could change its rows.
  panel->board->Show(BoardContent::OfReadyGo({*selectedTournament, details.get(), *leaderboardData}));
  const auto clicks = panel->CreateClickListener();
  while (co_await clicks->NextOrBack() == panel->board->gameObject) co_await ShowPlayer(panel, panel->board);
}

Routine TournamentLeaderboardCommand::ShowPlayer(Ref<BasePanel> panel, Ref<TournamentBoard> board) {
  // Has to be a named variable: it then lasts until the profile command has ended, while a
  // temporary would be gone before the call.
  const Covered below{panel, cc_navbarPanel};
  co_await Call(ShowProfileCommand::Create(this, board->SelectedPlayer()));
}
