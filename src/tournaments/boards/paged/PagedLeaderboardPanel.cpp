/*
 * Shows a paged ranking, the tabs beside it and the call to the next round. `Init` must run first:
 * it stores the settings that the tabs and `UpdateTournamentData` read, and through the latter the
 * tournament that `UpdatePage` needs. `UpdatePage` then takes each state of the page, loading or
 * loaded, and passes it to `RowsOf` for the board and to `UpdateButtons` for the navigation. New
 * tournament data can be set at any time after that, without a new `Init`.
 */
#include "tournaments/boards/paged/PagedLeaderboardPanel.h"

#include <algorithm>

#include "core/strings/ZuzuStrings.h"
#include "core/text/DateTimeHelper.h"
#include "engine/data/Conversion.h"
#include "engine/data/Text.h"
#include "engine/ui/templates/Template.h"
#include "play/hud/scorecard/SkillChallengeScorecardEntry.h"
#include "play/hud/scorecard/StrokePlayScorecardEntry.h"
#include "play/world/HoleSession.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "tournaments/ReadyGoTournamentData.h"
#include "tournaments/TournamentData.h"
#include "tournaments/TournamentLogic.h"
#include "tournaments/boards/TournamentBoard.h"
#include "tournaments/boards/TournamentStanding.h"
#include "tournaments/boards/paged/PagedLeaderboardCommand.h"
#include "tournaments/boards/paged/RoundCall.h"
#include "tournaments/lists/TournamentFacts.h"

// Constructor and destructor are defined here, where `TournamentBoard` is a complete type; the
// header only declares it.
PagedLeaderboardPanel::PagedLeaderboardPanel() = default;
PagedLeaderboardPanel::~PagedLeaderboardPanel() = default;

using StringTable::GetExpandedString, StringTable::GetFormattedString;

PANEL(CreatePagedLeaderboardPanel, PagedLeaderboardPanel, "PagedLeaderboardPanel", BaseWidth)

void PagedLeaderboardPanel::Init(const std::shared_ptr<TournamentData>& tournament, const Settings& to) {
  // Stored before anything else, because `HasScorecard`, `ShowTab` and `UpdateTournamentData` read
  // the member and not the parameter.
  settings = to;
  const bool isStrokePlay = tournament->type == TournamentType::StrokePlay;
  tournamentTypeLabel->SetText(isStrokePlay ? ZuzuStrings::strokePlay() : ZuzuStrings::closestToTheHole());
  tournamentIDParent->SetActive(settings.tournamentType == EventCalendarType::ReadyGo);
  tournamentIDLabel->SetText("# " + settings.adminID);
  prizeManager->Init(settings.tournamentType, *tournament);
  // A tab with nothing to show loses its toggle, so that it can't be chosen.
  prizesToggle->gameObject->SetActive(prizeManager->HasPrizes());
  scorecardToggle->gameObject->SetActive(HasScorecard());
  clicks->Attach(board->gameObject);
  clicks->Attach(&*callToActionButton);
  // All toggles share one handler that reads every value anew, so it doesn't matter which of them
  // reports its change first.
  for (Toggle* toggle : {&*leaderboardToggle, &*scorecardToggle, &*tiebreakerToggle, &*prizesToggle}) {
    toggle->onChange.Add(this, [this](Toggle*) { ShowTab(); });
  }
  pageCommandsGrid->SetActive(false);
  board->gameObject->SetActive(false);  // until the first page is there
  playersInfoLabel->gameObject->SetActive(false);
  // Brings the sections in line with the initial values of the toggles, before any of them has
  // changed.
  ShowTab();
  UpdateTournamentData(tournament);
}

// ---- Tabs
void PagedLeaderboardPanel::ShowTab() {
  leaderboardSection->SetActive(leaderboardToggle->Value());
  scorecardLocator->SetActive(scorecardToggle->Value());
  // The scorecard is created when its tab is first opened and found among the children later. The
  // session is dereferenced, so this tab must stay unselected when `HasScorecard` is false.
  if (scorecardToggle->Value() && scorecardLocator->Children().empty()) ShowScorecard(*settings.gameSession);
  tiebreakerSection->SetActive(tiebreakerToggle->Value());
  prizeManager->gameObject->SetActive(prizesToggle->Value());
}

// The scorecard shows the active game. For stroke play it also needs the pars, which are missing if a saved round was
// abandoned while its course was loading.
bool PagedLeaderboardPanel::HasScorecard() const {
  const auto& game = settings.gameSession;
  if (!game || game != GameLogic::ActiveGameSession()) return false;
  return game->gameType != GameType::StrokePlay ||
         std::ranges::all_of(game->holeSessions, [](const auto& hole) { return hole->holeDef != nullptr; });
}

void PagedLeaderboardPanel::ShowScorecard(const GameSession& game) {
  if (game.gameType == GameType::StrokePlay) {
    Instantiate<StrokePlayScorecardEntry>("Scorecard/StrokePlay", scorecardLocator)->Init(game);
  } else if (game.gameType == GameType::SkillChallenge) {
    Instantiate<SkillChallengeScorecardEntry>("Scorecard/SkillChallenge", scorecardLocator)->Init();
  }
}

// ---- The round
void PagedLeaderboardPanel::UpdateTournamentData(const std::shared_ptr<TournamentData>& tournament) {
  tournamentData = tournament;
  // At the end of a game the empty call hides the status, the round, the time and the button in
  // the lines below.
  const RoundCall call = settings.isEndOfGame ? RoundCall() : RoundCall::Of(*tournament);
  statusLabel->SetText(call.status);
  statusLabel->gameObject->SetActive(!call.status.empty());
  // The frame is needed for either part: a round's name without a time, or a time without a name.
  roundInfoGameObject->SetActive(!call.round.empty() || call.until);
  roundInfoLabel->SetText(call.round);
  roundInfoLabel->gameObject->SetActive(!call.round.empty());
  // The old timer has to be stopped here, because a call without a time starts no new one below.
  timerLabel->CancelTimer();
  timerLabel->prependStringFromStringtable = call.isToBegin   ? "Generic.BeginsIn:"
                                             : call.isToEnter ? "Tournaments.EnterWithin"
                                                              : "";
  // Replaced on each update, so a time from the previous data can't make `IsRoundOver` true.
  nextLook = call.until ? std::optional(DateTimeHelper::WhenToAsk(*call.until)) : std::nullopt;
  if (call.until) timerLabel->InitAndStartTimer(*call.until);
  callToActionButton->gameObject->SetActive(!call.action.empty());
  callToActionLabel->SetText(call.action);
}

// Without a time to wait for, the round never counts as over.
bool PagedLeaderboardPanel::IsRoundOver() const { return nextLook && *nextLook <= DateTime::UtcNow(); }

// ---- Pages
bool PagedLeaderboardPanel::IsHidden() const {
  // Whether it is a ready-go tournament comes from the listed entry, but the status comes from the
  // latest `tournamentData`. A tournament that isn't listed as ready-go is never hidden.
  const auto listed =
      TournamentLogic::GetTournamentData(tournamentData->id, tournamentData->type, EventCalendarType::ReadyGo);
  const auto* readyGo = dynamic_cast<const ReadyGoTournamentData*>(listed.get());
  return readyGo && TournamentFacts::IsRankingSecret(*readyGo, tournamentData->status);
}

BoardContent PagedLeaderboardPanel::RowsOf(const PagedLeaderboardPage& page) const {
  BoardContent content{.roundColumns = TournamentStanding::RoundColumns(&*tournamentData),
                       .isInFeet = tournamentData->type == TournamentType::SkillChallenge};
  // With 120 entries at 50 a page, index 2 starts at 100 and has 20 rows. A start beyond the total
  // gives 0 rows instead of a negative length.
  const int first = page.pageIndex * page.pageSize, length = std::clamp(page.totalSize - first, 0, page.pageSize);
  for (int i = 0; i < length; ++i) {
    if (!page.rows) {
      // Placeholder rows have their places and as many empty columns as loaded rows, so the table
      // keeps its shape when the scores arrive. On the second page of 50 the first place is 51.
      const std::vector<std::string> noScores(std::size_t(content.roundColumns));
      content.standings.push_back({.place = ToText(first + i + 1), .columns = noScores});  // still loading
    } else if (i < int(page.rows->size())) {
      content.standings.push_back(
          TournamentStanding::Of((*page.rows)[std::size_t(i)], tournamentData->type, &*tournamentData));
    }
  }
  // The player's own row is added separately only if it isn't on this page. With the player on
  // index 0 and index 2 shown, it goes above the rows.
  if (page.myEntry && page.pageIndex != page.myPageIndex) {
    content.own = TournamentStanding::Of(*page.myEntry, tournamentData->type, &*tournamentData);
    content.isOwnAbove = page.myPageIndex < page.pageIndex;
  }
  return content;
}

void PagedLeaderboardPanel::UpdatePage(const PagedLeaderboardPage& page, bool refreshing) {
  loading->SetActive(!page.rows);
  loadingLabel->SetText(
      GetExpandedString(refreshing && page.pageSize > 0 ? "Generic.Refreshing..." : "Generic.Loading..."));
  if (page.pageSize == 0) return;  // the first page is still loading
  // Asked on every update, since new tournament data can change the status on which the secrecy
  // depends.
  const bool isHidden = IsHidden();
  readyGoReveal->SetActive(isHidden);
  board->gameObject->SetActive(!isHidden);
  if (!isHidden) board->Show(RowsOf(page));
  UpdateButtons(page);
  // The flag is only read and cleared once rows are there, so the updates during loading don't use
  // it up. Scrolling comes after `Show`, when the board has the new rows.
  if (page.rows && std::exchange(shouldSnapToPlayer, false)) board->ScrollToOwn();
}

// During loading `pageIndex` is already the page to come, so labels and buttons count from there
// and a further press moves on from it.
void PagedLeaderboardPanel::UpdateButtons(const PagedLeaderboardPage& page) {
  const auto ranksOf = [&](int index) {
    // At 50 a page, index 1 gives "51 - 100". The index is clamped because the neighbours of the
    // first and last page, and a missing own page, lie outside the range.
    const int first = std::clamp(index, 0, std::max(page.pageCount - 1, 0)) * page.pageSize;
    return ToText(first + 1) + " - " + ToText(first + page.pageSize);
  };
  pageCommandsGrid->SetActive(page.pageCount > 1);
  previousPageLabel->SetText(ranksOf(page.pageIndex - 1));
  nextPageLabel->SetText(ranksOf(page.pageIndex + 1));
  myPageLabel->SetText(ranksOf(page.myPageIndex));
  previousPageButton->SetEnabled(page.pageIndex > 0);
  nextPageButton->SetEnabled(page.pageIndex + 1 < page.pageCount);
  // Without a row of the player the button is hidden; on the player's own page it stays visible
  // but is disabled.
  myPageButton->gameObject->SetActive(page.myPageIndex >= 0);
  myPageButton->SetEnabled(page.myPageIndex != page.pageIndex);
  // For example "57/120". A secret ranking must not give the rank away here either, so the text
  // stays empty and the label is hidden.
  const std::string rank =
      page.myEntry && !IsHidden() ? ToText(page.myEntry->Position()) + "/" + ToText(page.totalSize) : std::string();
  playersInfoLabel->gameObject->SetActive(!rank.empty());
  playersInfoLabel->SetText(GetFormattedString("Generic.Labelled", ToUpper(GetExpandedString("Generic.Rank")), rank));
}
