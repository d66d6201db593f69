/*
 * Drives the leaderboards tab: it loads the club, its goals and the overview, then handles one
 * click at a time until result is no longer None. Show loads a page before it changes the shown
 * view, so that this state matches what the panel displays. Further ranks and selected entries
 * arrive through panel events, outside the click loop. Goal and experience boards come from
 * different requests, but LoadBoard brings both into one response type for the panel.
 */
#include "clubs/boards/CCHomeLeaderboardsCommand.h"

#include "clubs/CCLogic.h"
#include "clubs/ClubLoading.h"
#include "clubs/CountryClubCommand.h"
#include "clubs/boards/CCHomeLeaderboardsAddPrizesCommand.h"
#include "clubs/boards/CCHomeLeaderboardsPanel.h"
#include "clubs/goals/ClubGoals.h"
#include "clubs/passes/CCBuyPassesCommand.h"
#include "core/strings/StringTable.h"
#include "menu/links/DeepLinkFactory.h"
#include "net/api/clubs/GetCCGoalLeaderboardRequest.h"
#include "net/api/clubs/GetCCGoalsRequest.h"
#include "net/api/clubs/GetCCLeaderboardOverviewRequest.h"
#include "net/transport/Send.h"
#include "net/transport/SendTogether.h"
#include "player/profile/ShowProfileCommand.h"
#include "progression/goals/GoalGames.h"
#include "progression/rewards/RewardSection.h"
#include "ui/OwnPanel.h"
#include "ui/widgets/RankingRow.h"

using StringTable::GetString;

CCHomeLeaderboardsCommand::CCHomeLeaderboardsCommand() : games(New<GoalGames>()) {}

Ref<CCHomeLeaderboardsCommand> CCHomeLeaderboardsCommand::Create(BaseCommand* parent, std::int32_t csClubId,
                                                                 CCHomeMenuPanel* menuPanel, Page initialPage) {
  const auto tab = ClubTabCommand::Create(parent, csClubId, menuPanel);
  // Only stores the wanted page; RunInternal takes it out once the overview is up.
  tab->shown.page = initialPage;
  return tab;
}

Routine CCHomeLeaderboardsCommand::RunInternal() {
  if (!co_await Load()) {
    result = Result::Error;
    co_return;
  }
  leaderboardPanel = OwnPanel(this, CreateCCHomeLeaderboardsPanel());
  leaderboardPanel->onEntrySelection.Add(this, &CCHomeLeaderboardsCommand::ShowEntry);
  leaderboardPanel->onPageNeeded.Add(this, &CCHomeLeaderboardsCommand::LoadPage);
  leaderboardPanel->ShowOverview(*overview);
  // Takes out the page that Create stored and resets the view to this week's overview, which the
  // panel displays by now. Should the first page fail to load, the view is still right.
  const Page first = std::exchange(shown, View()).page;
  if (first != Page::Overview) co_await Show({first});
  while (result == Result::None) {
    co_await HandleClick(co_await RewardSection::NextClick(leaderboardPanel->CreateClickListener()));
  }
}

// ---- Loading
RoutineOf<bool> CCHomeLeaderboardsCommand::Load() {
  const Ref<BaseCommand> self(this);
  club = co_await ClubLoading::Club(self, csClubId);
  if (!club || !co_await ClubGoals::LoadDefinitions(self)) co_return false;
  const auto goals = New<GetCCGoalsRequest>();
  if (!co_await ClubLoading::SendAsMember(self, goals, {.message = GetString("webrequest.loadGoals")})) co_return false;
  const auto& weekly = goals->response->countryClubGoals.weeklyGoals;
  // Only the first weekly goal is used. The flag is set on the copy that emplace returns, not in
  // the response. Without a goal, the locked page is not shown and PlayGoal does nothing.
  if (!weekly.empty()) weeklyGoal.emplace(weekly.front()).weekly = true;
  co_return co_await LoadOverview();
}

RoutineOf<bool> CCHomeLeaderboardsCommand::LoadOverview() {
  const auto request = New<GetCCLeaderboardOverviewRequest>();
  const SendOptions options{.message = GetString("webrequest.getclubinfo")};
  if (!co_await ClubLoading::SendAsMember(Ref<BaseCommand>(this), request, options)) co_return false;
  overview = request->response;
  // Reported here and not in TryToShow, so that the overview loaded at the start counts too.
  ClubGoals::ReportPage(*club, TraitsOf(Page::Overview).reportedAs);
  co_return true;
}

RoutineOf<CCHomeLeaderboardsCommand::Board> CCHomeLeaderboardsCommand::LoadBoard(View wanted, int page,
                                                                                 bool showProgress) {
  const ClubBoardTraits board = TraitsOf(wanted.page);
  const SendOptions options =
      showProgress ? SendOptions{.message = GetString("webrequest.getclubleaderboard")} : inSilence;
  if (board.isGoal) {  // The goal leaderboards have a single page.
    const auto request = New<GetCCGoalLeaderboardRequest>(wanted.week, board.isOfMembers);
    co_return co_await Send(this, request, options) ? request->response : nullptr;
  }
  // Pages count from 0 in this class and from 1 in the request, so page 0 asks for 1.
  const auto request = New<GetCCXPLeaderboardRequest>(wanted.week, board.isOfMembers, page + 1);
  if (!co_await Send(this, request, options)) co_return nullptr;
  const auto reply = std::make_shared<GetCCGoalLeaderboardResponse>();
  // The goal response derives from the experience one. Assigning through the base reference copies
  // the common part and leaves the goal fields at their defaults.
  static_cast<GetCCXPLeaderboardResponse&>(*reply) = *request->response;
  co_return reply;
}

// ---- Pages
// If loading fails, the current page stays.
Routine CCHomeLeaderboardsCommand::Show(View wanted) {
  if (co_await TryToShow(wanted)) shown = wanted;
  // Also runs after a failure, to put the tab selection back on the page that is still displayed.
  leaderboardPanel->SelectPage(shown.page);
}

RoutineOf<bool> CCHomeLeaderboardsCommand::TryToShow(View wanted) {
  if (wanted.page == Page::Overview) {
    if (!co_await LoadOverview()) co_return false;
    leaderboardPanel->ShowOverview(*overview);
    co_return true;
  }
  // Only the goal board of all clubs can be locked. Without a weekly goal there is no progress to
  // show, so the board is loaded instead.
  if (wanted.page == Page::Goal && !overview->isGoalComplete && weeklyGoal) {
    leaderboardPanel->ShowLockedGoalLeaderboard(*weeklyGoal);
  } else {
    const Board board = co_await LoadBoard(wanted, 0, true);
    if (!board) co_return false;
    // An experience board has no goal name and gets the weekly one here, which ShowBoard then
    // ignores.
    const std::string goalName = board->goalName.empty() && weeklyGoal ? weeklyGoal->goalType : board->goalName;
    leaderboardPanel->ShowBoard(wanted.page, wanted.week == 0, *board, goalName);
  }
  ClubGoals::ReportPage(*club, TraitsOf(wanted.page).reportedAs);
  co_return true;
}

Routine CCHomeLeaderboardsCommand::AddPage(int page) {
  // The player can change page or week during the load. The copy lets a late reply for another
  // view be dropped, which would otherwise put its rows into the wrong board.
  const View loading = shown;
  const Board board = co_await LoadBoard(loading, page, false);
  if (loading == shown) leaderboardPanel->AddPage(page, board.get());
}

// ---- Clicks
Routine CCHomeLeaderboardsCommand::HandleClick(Ref<GameObject> clicked) {
  CCHomeLeaderboardsPanel& panel = *leaderboardPanel;
  const auto is = [&](const Ref<Button>& button) { return clicked == button->gameObject; };
  if (const auto page = panel.PageOf(clicked)) {
    // A change of tab can send two clicks, and the second then names the page already shown. The
    // new view leaves week at 0, so changing the page returns to this week.
    if (*page != shown.page) co_await Show({*page});
  } else if (is(panel.lastWeekButton)) {
    // Switches between week 0 and week -1 on the same page.
    co_await Show({shown.page, shown.week == 0 ? -1 : 0});
  } else if (is(panel.myRankButton)) {
    panel.ScrollToMyRank();
  } else if (is(panel.addPrizesButton)) {
    co_await AddPrize();
  } else if (is(panel.giftPassesButton)) {
    co_await Call(CCBuyPassesCommand::Create(this, club, "MembersPanel"));
  } else {
    // The buttons left in the panel's listener are the go buttons of the board and of the locked
    // goal.
    co_await PlayGoal();
  }
}

Routine CCHomeLeaderboardsCommand::PlayGoal() {
  if (!weeklyGoal) co_return;
  // If the goal needs a game and none gets set up, the tab stays open.
  if (ClubGoals::NeedsGame(*weeklyGoal) &&
      !co_await games->SetUp(Ref<BaseCommand>(this), *weeklyGoal, Ref<BasePanel>(menuPanel), leaderboardPanel)) {
    co_return;
  }
  deepLink = DeepLinkFactory::GetGoalDeepLinkType(*weeklyGoal);
  // Setting the result ends the click loop; without a link the tab stays open.
  if (deepLink) result = Result::DeepLink;
}

Routine CCHomeLeaderboardsCommand::AddPrize() {
  using Prizes = CCHomeLeaderboardsAddPrizesCommand;
  const bool isGoal = TraitsOf(shown.page).isGoal;
  const auto source = isGoal ? Prizes::PurchaseSource::Goal : Prizes::PurchaseSource::XP;
  const auto prizes = co_await Call(Prizes::Create(this, club, source));
  // Loads the same page and week again, so that the board reflects the purchase.
  if (prizes->result == Prizes::Result::Success) co_await Show(shown);
}

void CCHomeLeaderboardsCommand::ShowEntry(const Standing& entry) {
  // StandingOf wrote the id as text. It is a user's id on a members' board and a club's id on the
  // others; text that is no number becomes 0.
  const std::int32_t csId = FromText<std::int32_t>(entry.id).value_or(0);
  if (!TraitsOf(shown.page).isOfMembers && CCLogic::IsInClub() && csId == CCLogic::GetClubId()) {
    result = Result::OwnClub;  // The club's home is already open below.
    // The click loop looks at result only after handling a click, so setting it is not enough
    // here.
    return Exit();
  }
  const auto screen = TraitsOf(shown.page).isOfMembers
                          ? Ref<BaseCommand>(ShowProfileCommand::Create(this, csId))
                          : Ref<BaseCommand>(CountryClubCommand::CreateForClub(this, csId));
  StartRoutine(RunInPlaceOf(leaderboardPanel, menuPanel, screen));
}
