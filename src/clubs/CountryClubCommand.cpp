/*
 * Runs a visit to a club from the first check to the way out. A player without a club goes through
 * the search or the finder first, then pending notices are shown, and then header, menu and tabs
 * start. Each tab runs to its end and its result becomes either the tab that follows or nullopt,
 * which ends the visit. Menu clicks don't switch tabs directly: they store a choice in `chosenTab`
 * and ask the running tab to exit. Where the player goes afterwards is left in `deepLink` for the
 * caller to read once the command has finished.
 */
#include "clubs/CountryClubCommand.h"

#include "clubs/CCLogic.h"
#include "clubs/boards/CCHomeLeaderboardsCommand.h"
#include "clubs/chat/CCHomeChatCommand.h"
#include "clubs/events/CCHomeEventsCommand.h"
#include "clubs/goals/CCHomeGoalsCommand.h"
#include "clubs/goals/ClubGoalNotices.h"
#include "clubs/home/CC_NavbarPanel.h"
#include "clubs/info/CCHomeInfoCommand.h"
#include "clubs/joining/CCAutoJoinHomeCommand.h"
#include "clubs/joining/JoiningHeader.h"
#include "clubs/joining/search/CountryClubSearchCommand.h"
#include "clubs/members/CCHomeMembersCommand.h"
#include "clubs/tools/CCHomeToolsCommand.h"
#include "core/settings/PlayerPrefsKey.h"
#include "core/strings/StringTable.h"
#include "engine/data/DateTime.h"
#include "engine/files/Settings.h"
#include "menu/header/HeaderEntry.h"
#include "menu/title/BackdropCoverCommand.h"
#include "net/api/clubs/GetCCLatestMilestoneRequest.h"
#include "net/api/clubs/GetCCLeaderboardResultsRequest.h"
#include "net/api/clubs/SetCCLeaderboardResultsViewedRequest.h"
#include "net/api/clubs/SetCCMilestoneViewedRequest.h"
#include "net/transport/Send.h"
#include "state/player/PlayerLogic.h"
#include "ui/OwnPanel.h"
#include "ui/dialogs/ConfirmPanel.h"

Ref<CountryClubCommand> CountryClubCommand::Create(BaseCommand* parent, const CountryClubsDeepLink& link) {
  // A rental link drops its `initDisplay` and `exitLink`: the search sets its own display and
  // `exitLink` keeps its default.
  if (link.clubRental) return CreateSearch(parent);
  const auto command = TypedBaseCommand::Create(parent);
  command->initDisplay = link.initDisplay;
  command->exitLink = link.exitLink;
  return command;
}
Ref<CountryClubCommand> CountryClubCommand::CreateSearch(BaseCommand* parent) {
  const auto command = TypedBaseCommand::Create(parent);
  command->initDisplay = InitDisplay::Search;
  // Written on creation, before the command runs, so links with `clubRental` update the date too.
  Settings::SetText(PlayerPrefsKey::ClubRequestDate, ToText(DateTime::Now()));
  return command;
}
Ref<CountryClubCommand> CountryClubCommand::CreateForClub(BaseCommand* parent, std::int32_t csClubId) {
  const auto command = TypedBaseCommand::Create(parent);
  // `RunInternal` keeps the id below only for this display. With another one it would replace the
  // id with that of the player's own club.
  command->initDisplay = InitDisplay::OtherClubInfo;
  command->clubId = csClubId;
  return command;
}

Routine CountryClubCommand::RunInternal() {
  // A function rather than a panel, so that the panel is built only after the notices are done.
  // Null means that there is no welcome.
  Ref<ConfirmPanel> (*createWelcome)() = nullptr;
  if (initDisplay != InitDisplay::OtherClubInfo) {
    if (!PlayerLogic::InCountryClub()) {
      const bool isFounder = co_await FindClub();
      // Membership is asked again because the finder may have changed it. A deep link set by the
      // search wins even if the player now has a club.
      if (!PlayerLogic::InCountryClub() || deepLink != DeepLinkType::None) co_return;
      createWelcome = isFounder ? CreateCCNewClubCreatedWelcomeMessage : CreateCCJoinMessage;
    }
    // Read after the finder, so that a club joined a moment ago is the one shown.
    clubId = PlayerLogic::CurrentPlayer()->csCountryClubId;
  }
  BackdropCoverCommand::CreateAndRun(this, ColorLogic::CountryClubs);
  // Both notices are awaited before the tabs start, because either can set `startsOnGoals`, which
  // picks the first tab below.
  if (GoalsConfig::Instance().pendingClaimedCCMilestone) co_await ShowMilestone();
  if (*GetCCLeaderboardResultsRequest::pendingWeeklySummary) co_await ShowWeeklyRanking();

  ShowHeader();
  ShowMenu();
  // Not awaited, so the first tab starts without waiting for the player to close the welcome.
  if (createWelcome) StartCoroutineWithSuspend(ShowWelcome(createWelcome()));
  const bool showsGoals = startsOnGoals || initDisplay == InitDisplay::Goals;
  co_await RunTabs(showsGoals ? Tab::Goals : Tab::Home);
}

// ---- For players without a club
RoutineOf<bool> CountryClubCommand::FindClub() {  // true: the player has founded a club
  // A search reports no founding, so a player who joins a club through it gets the join message.
  if (initDisplay == InitDisplay::Search) {
    co_await SearchForClub();
    co_return false;
  }
  const auto finder = co_await Call(CCAutoJoinHomeCommand::Create(this));
  co_return finder->result == CCAutoJoinHomeCommand::CommandResult::ClubCreated;
}

// Called for the menu's offer to find a club.
Routine CountryClubCommand::SearchForClub() {
  BackdropCoverCommand::CreateAndRun(this, ColorLogic::CountryClubs);
  const auto bar = OwnPanel(this, CreateCC_NavbarPanel());
  bar->HideBackButton();  // The header has a back button.
  const auto search = CountryClubSearchCommand::Create(this, bar, nullptr);
  // The callback captures a plain pointer instead of the Ref, so it doesn't keep the search alive
  // by itself.
  ShowJoiningHeader(search, [search = &*search] { search->HandleBack(); });
  co_await Call(search);
  bar->Destroy();
  // Translates the search's result into this command's own targets. Other results leave `deepLink`
  // at None, and `RunInternal` then goes on to the club's home if the player has joined a club.
  switch (search->result) {
    using Result = CountryClubInfoCommand::Result;
    case Result::Tournaments: deepLink = DeepLinkType::Tournaments; break;
    case Result::PlayClashEvent: deepLink = DeepLinkType::PlayClashEvent; break;
    case Result::PlayTurfWarGame: deepLink = DeepLinkType::TurfWarGame; break;
    case Result::ZazUraz: deepLink = DeepLinkType::ZazUraz; break;
    default: break;
  }
}

// ---- Notices
// Each notice is marked as seen first, so that it appears only once.
Routine CountryClubCommand::ShowMilestone() {
  GoalsConfig& goals = GoalsConfig::Instance();
  const auto latest = New<GetCCLatestMilestoneRequest>();
  // The server is asked only if no milestone is stored yet.
  if (!goals.lastClaimedCCMilestone &&
      !co_await Send(this, latest, StringTable::GetString("webrequest.checkCCGoalMilestones"))) {
    co_return;  // The notice is shown on the next visit.
  }
  // Cleared only after the request above has succeeded. Clearing it earlier would lose the notice
  // when that request fails.
  goals.pendingClaimedCCMilestone = false;
  // Takes the milestone out of the shared config, so a later visit can't show it again. If there
  // is none even now, the visit goes on without a notice.
  const auto milestone = std::exchange(goals.lastClaimedCCMilestone, std::nullopt);
  if (!milestone) co_return;

  const auto viewed = New<SetCCMilestoneViewedRequest>();
  viewed->milestoneID = milestone->id;
  viewed->claimDate = milestone->utcClaimDate;
  co_await Send(this, viewed, StringTable::GetString("webrequest.clearingCCGoalMilestone"));
  // `|=` keeps a true that another notice has set.
  startsOnGoals |= co_await ClubGoalNotices::ShowMilestone(Ref<BaseCommand>(this), *milestone);
}

Routine CountryClubCommand::ShowWeeklyRanking() {
  // Needs a pending summary, which `RunInternal` has checked. The shared slot is emptied before
  // the first wait, so the summary can't be taken twice.
  const auto summary = std::exchange(*GetCCLeaderboardResultsRequest::pendingWeeklySummary, nullptr);
  const auto viewed = New<SetCCLeaderboardResultsViewedRequest>();
  viewed->weekStart = summary->leaderboardWeekStart;
  co_await Send(this, viewed, StringTable::GetString("webrequest.clearingCCLeaderboardResults"));
  startsOnGoals |= co_await ClubGoalNotices::ShowWeeklyRanking(Ref<BaseCommand>(this), summary);
}

// The panel is taken by value: a coroutine copies its parameters into its frame, so the Ref stays
// valid although the caller doesn't wait for this routine.
Routine CountryClubCommand::ShowWelcome(Ref<ConfirmPanel> welcome) {
  OwnPanel(this, welcome);
  welcome->SetHeaderLabel(PlayerLogic::CurrentPlayer()->countryClub);
  co_await ConfirmPanel::RunConfirmPanel(welcome);
}

// ---- Header and menu
void CountryClubCommand::ShowHeader() {
  // Depends on the player being in some club, not on the club shown. A member who looks at another
  // club gets the same header as at home.
  const auto handle =
      PlayerLogic::InCountryClub() ? HeaderCommand::TemplateAllExceptProfile() : HeaderCommand::TemplateCurrency();
  handle->Init("Generic.CountryClubs", HeaderMode::Sub, ColorLogic::JexGreen);
  handle->forceFullAnimation = true;
  handle->onBackButton.Add(this, [this] { Exit(); });
  HeaderEntry::Show(this, handle);
}

void CountryClubCommand::ShowMenu() {
  menuPanel = OwnPanel(this, CreateCCHomeMenuPanel());
  // True if the club shown is the player's own.
  menuPanel->Init(clubId == PlayerLogic::CurrentPlayer()->csCountryClubId);
  menuPanel->onTab.Add(this, &CountryClubCommand::Open);
}

// ---- Tabs
Routine CountryClubCommand::RunTabs(Tab first) {
  // Fixed on entry, because membership can end while a tab runs. For the player's own club the
  // loop checks membership before each tab; for another club only nullopt ends it.
  const bool isOwn = CCLogic::IsMemberOfClubWithClubId(clubId);
  for (Next tab = first; tab && (!isOwn || CCLogic::IsInClub());) {
    // Clears the choice that led here. Otherwise a tab that ends by itself would be followed by
    // the same tab again instead of the home tab.
    chosenTab.reset();
    menuPanel->SetActiveButton(*tab);
    tab = co_await Run(*tab);
  }
  // Membership has ended other than through the tools tab, and this replaces a target that the
  // last tab may have set. After leaving through the tools, `hasLeft` keeps `deepLink` at None.
  if (isOwn && !CCLogic::IsInClub() && !hasLeft) LeaveFor(DeepLinkType::CountryClub);  // to find another club
}

// The running tab has to exit first.
void CountryClubCommand::Open(Tab tab) {
  // Only stores the choice. The switch happens in `RunTabs`, once the exiting tab has returned and
  // `ChosenTab` has read it. If the player clicks twice before that, the later choice wins.
  chosenTab = tab;
  if (activeTab && activeTab->GetState() < State::Exited) activeTab->Exit();
}

template <class T>
Call<T> CountryClubCommand::RunTab(Ref<T> tab) {
  // Set before the tab is awaited, so that `Open` can reach it while it runs. The caller awaits
  // the returned call and gets the finished tab with its result.
  activeTab = tab;
  return Call(tab);
}

RoutineOf<CountryClubCommand::Next> CountryClubCommand::Run(Tab tab) {
  // There is no default, so a compiler can warn when a new tab has no case. Tools are run after
  // the switch to give every path a return value.
  switch (tab) {
    case Tab::Home: return RunInformation();
    case Tab::Goals: return RunGoals();
    case Tab::Events: return RunEvents();
    case Tab::Leaderboards: return RunLeaderboards();
    case Tab::Members: return RunMembers();
    case Tab::Chat: return RunChat();
    case Tab::Tools: break;
  }
  return RunTools();
}

// A tab that ends by itself is followed by the home tab.
CountryClubCommand::Next CountryClubCommand::ChosenTab() const { return chosenTab.value_or(Tab::Home); }
// Returns nullopt, so a tab can set the target and end the loop in one statement.
CountryClubCommand::Next CountryClubCommand::LeaveFor(DeepLinkType target) {
  deepLink = target;
  return std::nullopt;
}

RoutineOf<CountryClubCommand::Next> CountryClubCommand::RunInformation() {
  using Result = CCHomeInfoCommand::Result;
  const auto tab = co_await RunTab(CCHomeInfoCommand::Create(this, clubId, menuPanel));
  switch (tab->result) {
    case Result::None: break;
    // Ends the visit after a quarter of a second, with `deepLink` still None.
    case Result::Back: co_await Seconds(0.25); co_return std::nullopt;
    case Result::Tournaments: co_return LeaveFor(DeepLinkType::Tournaments);
    case Result::PlayClashEvent: co_return LeaveFor(DeepLinkType::PlayClashEvent);
    case Result::PlayTurfWarGame: co_return LeaveFor(DeepLinkType::TurfWarGame);
    case Result::LeaveClub: co_return LeaveFor(DeepLinkType::CountryClub);
    case Result::ZazUraz: co_return LeaveFor(DeepLinkType::ZazUraz);
    // Goes straight to the tools, whatever `chosenTab` holds.
    case Result::ToolsSection: co_return Tab::Tools;
  }
  co_return ChosenTab();
}

RoutineOf<CountryClubCommand::Next> CountryClubCommand::RunGoals() {
  using Result = CCHomeGoalsCommand::CommandResult;
  const auto tab = co_await RunTab(CCHomeGoalsCommand::Create(this, clubId, menuPanel));
  switch (tab->result) {
    // Unlike on the home tab, going back doesn't end the visit: it leads to the chosen tab, or
    // home if there is none.
    case Result::Back: break;
    case Result::Error: co_return Tab::Home;
    case Result::DeepLink: goalsDeepLink = tab->deepLink; co_return LeaveFor(DeepLinkType::GoalsLink);
    case Result::PlayClashEvent: co_return LeaveFor(DeepLinkType::PlayClashEvent);
    // The flag is picked up by `RunLeaderboards`, which the returned tab starts next.
    case Result::GoalLeaderboard: opensGoalBoard = true; co_return Tab::Leaderboards;
  }
  co_return ChosenTab();
}

RoutineOf<CountryClubCommand::Next> CountryClubCommand::RunEvents() {
  using Result = CCHomeEventsCommand::Result;
  const auto tab = co_await RunTab(CCHomeEventsCommand::Create(this, clubId, menuPanel));
  if (tab->result == Result::PlayTurfWarGame) co_return LeaveFor(DeepLinkType::TurfWarGame);
  if (tab->result == Result::PlayClashEvent) co_return LeaveFor(DeepLinkType::PlayClashEvent);
  co_return ChosenTab();
}

RoutineOf<CountryClubCommand::Next> CountryClubCommand::RunLeaderboards() {
  using Page = CCHomeLeaderboardsCommand::Page;
  using Result = CCHomeLeaderboardsCommand::Result;
  // Reading the flag also clears it, so the following visit opens the overview again.
  const Page page = std::exchange(opensGoalBoard, false) ? Page::Goal : Page::Overview;
  const auto tab = co_await RunTab(CCHomeLeaderboardsCommand::Create(this, clubId, menuPanel, page));
  if (tab->result == Result::Error) co_return Tab::Home;
  // If the player's own club is already shown, its home tab follows. Otherwise the visit to the
  // other club ends without a deep link. `Next(...)` is needed because a plain Tab and nullopt
  // have no common type.
  if (tab->result == Result::OwnClub) co_return clubId == CCLogic::GetClubId() ? Next(Tab::Home) : std::nullopt;
  if (tab->result == Result::DeepLink) {
    goalsDeepLink = tab->deepLink;
    co_return LeaveFor(DeepLinkType::GoalsLink);
  }
  co_return ChosenTab();
}

RoutineOf<CountryClubCommand::Next> CountryClubCommand::RunMembers() {
  co_await RunTab(CCHomeMembersCommand::Create(this, clubId, menuPanel));
  co_return ChosenTab();
}
RoutineOf<CountryClubCommand::Next> CountryClubCommand::RunChat() {
  co_await RunTab(CCHomeChatCommand::Create(this, clubId, menuPanel));
  co_return ChosenTab();
}

RoutineOf<CountryClubCommand::Next> CountryClubCommand::RunTools() {
  const auto tab = co_await RunTab(CCHomeToolsCommand::Create(this, clubId, menuPanel));
  // Set before returning, because `RunTabs` reads it right after the loop to tell a chosen
  // departure from a lost membership.
  hasLeft = tab->result == CCHomeToolsCommand::Result::LeftClub;
  co_return hasLeft ? std::nullopt : ChosenTab();
}
