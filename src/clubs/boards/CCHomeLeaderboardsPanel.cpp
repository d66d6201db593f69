/*
 * Shows one of three things: the overview cards, the locked weekly goal or a single leaderboard.
 * Tabs, cards and pages are tied together by index, with the cards one behind because the overview
 * has none. ShowBoard sets up header, week, buttons and first rows, and keeps isOfMembers for the
 * pages that AddPage brings later. The panel loads nothing itself: it raises onPageNeeded and
 * takes the reply, or the news of a failure, through AddPage.
 */
#include "clubs/boards/CCHomeLeaderboardsPanel.h"

#include "clubs/boards/ClubPrizesEntry.h"
#include "core/strings/StringTable.h"
#include "engine/data/Conversion.h"
#include "engine/data/Text.h"
#include "net/api/clubs/GetCCGoalLeaderboardRequest.h"
#include "net/api/clubs/GetCCLeaderboardOverviewRequest.h"
#include "state/player/PlayerLogic.h"
#include "state/session/GlobalFlagsManager.h"
#include "ui/widgets/RankingList.h"
#include "ui/widgets/RankingRow.h"

PANEL(CreateCCHomeLeaderboardsPanel, CCHomeLeaderboardsPanel, "CountryClubs/CCHomeLeaderboardsPanel", BaseWidth)

using StringTable::GetExpandedString;

static constexpr int kPageSize = 100;  // the server's page size

void CCHomeLeaderboardsPanel::Created() {
  const bool hasXP = GlobalFlagsManager::Flags().isCCXPLeaderboardsEnabled;
  for (const ClubBoardPage page : {ClubBoardPage::XP, ClubBoardPage::MyClubXP}) {
    pageButtons[std::size_t(page)]->gameObject->SetActive(hasXP);
    // XP is page 3 and so card 2; MyClubXP is page 4 and so card 3.
    overviews[std::size_t(page) - 1]->gameObject->SetActive(hasXP);
  }
  ranking->onFill = [](RankingRow& row, const Standing& standing) {
    PartOf<ClubPrizesEntry>(row.gameObject)->Show(standing.columns);
  };
  ranking->onSelect.Add(this, [this](const Standing& entry) { onEntrySelection.Raise(entry); });
  // The week can run out while the board is open, and the label then appears without a reload.
  timerLabel->onTimerComplete.Add(this, [this] { endedLabel->SetActive(true); });
  ranking->onPageNeeded.Add(this, [this](int page) { onPageNeeded.Raise(page); });
}

// ---- Buttons
Ref<ClickListener> CCHomeLeaderboardsPanel::CreateClickListener() const {
  const auto clicks =
      ListenTo(lastWeekButton, myRankButton, addPrizesButton, giftPassesButton, goButton, goalEntry->goButton);
  for (const auto& toggle : pageButtons) clicks->Attach(toggle);
  for (const auto& card : overviews) clicks->Attach(card->overviewButton);
  return clicks;
}
std::optional<ClubBoardPage> CCHomeLeaderboardsPanel::PageOf(const GameObject* clicked) const {
  // So a click on any toggle is answered with the tab that is on, which need not be the one
  // clicked.
  if (clicked->Find<Toggle>()) {  // The toggle that switches off also sends a click.
    const auto on = std::ranges::find_if(pageButtons, [](const auto& toggle) { return toggle->Value(); });
    // The index is the page: the third tab, index 2, is MyClubGoal. This relies on one tab being
    // on.
    return ClubBoardPage(on - pageButtons.begin());
  }
  const auto card =
      std::ranges::find_if(overviews, [&](const auto& one) { return clicked == one->overviewButton->gameObject; });
  if (card == overviews.end()) return std::nullopt;
  // Card 0 belongs to Goal, which is page 1, as Overview has no card.
  return ClubBoardPage(card - overviews.begin() + 1);
}
void CCHomeLeaderboardsPanel::SelectPage(ClubBoardPage page) {
  pageButtons[std::size_t(page)]->Set(true, Toggle::Notify::No);
}

void CCHomeLeaderboardsPanel::Show(Shown part) {
  overviewParent->SetActive(part == Shown::Overview);
  // The locked goal and the leaderboard share this parent, which is why it is tested against
  // Overview.
  boardParent->SetActive(part != Shown::Overview);
  lockedParent->SetActive(part == Shown::Locked);
  leaderboardParent->SetActive(part == Shown::Board);
  sideButtons->SetActive(part == Shown::Board);
}

// ---- Overview
void CCHomeLeaderboardsPanel::ShowOverview(const GetCCLeaderboardOverviewResponse& overview) {
  Show(Shown::Overview);
  // Must keep the order of the cards: goal boards first, and in each pair all clubs before the own
  // club.
  const CCOverviewData* const boards[] = {&overview.allClubsGoalOverview, &overview.myClubGoalOverview,
                                          &overview.allClubsXPOverview, &overview.myClubXPOverview};
  for (std::size_t i = 0; i < overviews.size(); ++i) {
    // Only card 0, the goal board of all clubs, waits for the goal to be completed.
    const bool isLocked = i == 0 && !overview.isGoalComplete;
    overviews[i]->Init(*boards[i], !isLocked);
  }
}

// ---- Single leaderboard
void CCHomeLeaderboardsPanel::ShowLockedGoalLeaderboard(const PlayerGoal& weeklyGoal) {
  Show(Shown::Locked);
  ShowHeader(weeklyGoal.goalType, weeklyGoal.replacements);
  ShowWeek(true, weeklyGoal.utcActiveTo);
  const GoalsConfig::Goal* definition = GoalsConfig::GetCountryClubGoal(weeklyGoal.goalType);
  // A goal without a definition still gets an entry, from a bare definition that has just its id.
  goalEntry->Init(weeklyGoal, definition ? *definition : GoalsConfig::Goal{.id = weeklyGoal.goalType});
}

// The row's csId is a user's or a club's, depending on the board, so isOfMembers chooses which id
// of the player marks the own row.
static Standing StandingOf(const CCLeaderboardData& row, bool isOfMembers) {
  const Player& player = *PlayerLogic::CurrentPlayer();
  return {.id = ToText(row.csId),
          .place = ToText(row.rank, "N0"),
          .name = row.name,
          .level = ToText(row.level, "N0"),
          .score = ToText(row.score, "N0"),
          .columns = ClubPrizesEntry::TextsOf(row.rewards),
          .isOwn = row.csId == (isOfMembers ? player.csUserId : player.csCountryClubId)};
}
static std::vector<Standing> StandingsOf(const GetCCGoalLeaderboardResponse& board, bool isOfMembers) {
  std::vector<Standing> standings;
  const auto& pages = board.countryClubLeaderboardData.pages;
  // No pages gives an empty list, which ShowBoard takes to mean that nobody is ranked yet.
  // Otherwise only the first page of the reply is read.
  if (pages.empty()) return standings;
  for (const auto& row : pages.front().leaderboard) standings.push_back(StandingOf(row, isOfMembers));
  return standings;
}

void CCHomeLeaderboardsPanel::ShowBoard(ClubBoardPage page, bool isThisWeek, const GetCCGoalLeaderboardResponse& board,
                                        const std::string& goalName) {
  const ClubBoardTraits traits = TraitsOf(page);
  const SharedFlags& flags = GlobalFlagsManager::Flags();
  isOfMembers = traits.isOfMembers;
  Show(Shown::Board);
  // The empty name makes ShowHeader choose the experience texts.
  ShowHeader(traits.isGoal ? goalName : "", board.goalReplacements);
  ShowWeek(isThisWeek, board.utcEndTime);
  nameColumnLabel->SetText(GetExpandedString(isOfMembers ? "CCBoards.Member" : "CCBoards.Club"));
  goButton->gameObject->SetActive(traits.isGoal && isThisWeek);  // Both buttons only apply to the current week.
  addPrizesButton->gameObject->SetActive(isOfMembers && isThisWeek);
  lastWeekButton->gameObject->SetActive(traits.isGoal ? flags.isPastCCLeaderboardsEnabled
                                                      : flags.isPastCCXPLeaderboardsEnabled);

  // Both checks on the rows come before the list is moved into the ranking below, which leaves it
  // unusable.
  auto first = StandingsOf(board, isOfMembers);
  const bool isListed = std::ranges::any_of(first, &Standing::isOwn);
  noOneCTAParent->SetActive(first.empty());
  const int pageCount = board.countryClubLeaderboardData.pageCount;
  if (traits.isGoal || pageCount <= 1) {
    ranking->Show(std::move(first));
  } else {
    // The size is counted in whole pages: 3 pages make 300 places, even if the last page is not
    // full. The first page is already loaded and is set at once.
    ranking->ShowPages(pageCount * kPageSize, kPageSize);
    ranking->SetPage(0, std::move(first));
  }
  const auto& own = board.myCountryClubLeaderboardData;
  // An own entry with a score of 0 counts as unranked, so it gets no row of its own and no button
  // to scroll to it.
  const bool isRanked = own && own->score > 0;
  // The index is approximate, as ranks can be shared.
  if (isRanked && !isListed) ranking->SetOwn(StandingOf(*own, isOfMembers), own->rank - 1);
  myRankButton->gameObject->SetActive(isRanked);
}

void CCHomeLeaderboardsPanel::AddPage(int page, const GetCCGoalLeaderboardResponse* board) {
  if (board) {
    // Uses isOfMembers as the last ShowBoard left it, so the page must belong to the board now
    // displayed.
    ranking->SetPage(page, StandingsOf(*board, isOfMembers));
  } else {
    ranking->GiveUpPage();
  }
}

void CCHomeLeaderboardsPanel::ScrollToMyRank() { ranking->ScrollToOwn(); }

void CCHomeLeaderboardsPanel::ShowHeader(const std::string& goalName,
                                         const std::vector<PlayerGoal::Replacement>& replacements) {
  std::string header = GetExpandedString(goalName.empty() ? "CCBoards.XPHeader" : "CCLeaderboard.Header." + goalName);
  // A replacement with key "count" and value "5" turns "{{count}}" in the header into "5".
  for (const auto& [key, value] : replacements) header = ReplaceAll(header, "{{" + key + "}}", value);
  headerLabel->SetText(header);
  scoreColumnLabel->SetText(
      GetExpandedString(goalName.empty() ? "CCBoards.XPColumn" : "CCLeaderboard.Column." + goalName));
}

void CCHomeLeaderboardsPanel::ShowWeek(bool isThisWeek, std::int64_t utcWeekEnd) {
  // The button names the week it leads to, not the week on display.
  lastWeekLabel->SetText(
      GetExpandedString(isThisWeek ? "CC.Leaderboards.ViewLastWeek" : "CC.Leaderboards.ViewThisWeek"));
  thisWeekParent->SetActive(isThisWeek);
  // Also hides the label again if an earlier timer had run out and switched it on.
  endedLabel->SetActive(!isThisWeek);
  // The time is in milliseconds. A past week needs no countdown, so the timer starts only for the
  // current one.
  if (isThisWeek) timerLabel->InitAndStartTimer(DateTime::FromUnixMilliseconds(utcWeekEnd));
}
