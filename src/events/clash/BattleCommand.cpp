/*
 * Runs the clash screen: it loads the club, shows the navigation bars and keeps one tab at a time
 * as a child command. Follow connects a tab to OnSubCommandComplete, which may leave the screen or
 * start a game. Beside the click loop, FollowClashes waits for the next clash, and incoming events
 * report battles; both lead to RefreshHome, which replaces the home tab in the background.
 * SelectTab and FollowClashes read the first entry of club->clubEvents, so the club must have one.
 */
#include "events/clash/BattleCommand.h"

#include "clubs/CCLogic.h"
#include "clubs/ClubLoading.h"
#include "clubs/CountryClubData.h"
#include "clubs/home/CC_NavbarPanel.h"
#include "clubs/joining/Membership.h"
#include "core/text/DateTimeHelper.h"
#include "events/clash/BattleHomeCommand.h"
#include "events/clash/BattleNavbarPanel.h"
#include "events/clash/BattleResultsCommand.h"
#include "events/clash/BattleTabs.h"
#include "events/clash/ClashGame.h"
#include "menu/header/HeaderEntry.h"
#include "net/api/clubs/GetCountryClubInfoRequest.h"
#include "net/events/EventCode.h"
#include "net/events/EventList.h"
#include "net/transport/Send.h"
#include "net/transport/game/RavorerRequestHandler.h"
#include "state/player/PlayerLogic.h"
#include "ui/ClickListener.h"
#include "ui/OwnPanel.h"
#include "ui/look/ColorLogic.h"

Routine BattleCommand::RunInternal() {
  club = co_await ClubLoading::Club(Ref<BaseCommand>(this), PlayerLogic::CurrentPlayer()->csCountryClubId);
  // Code further down calls front() on this list without asking again.
  if (!club || club->clubEvents.empty()) {
    result = Result::Fail;
    co_return;
  }
  navbarPanel = OwnPanel(this, CreateBattleNavbarPanel());
  HeaderEntry::Show(this, HeaderCommand::TemplateNone(), "ClashEventHomePanel.header", ColorLogic::JexGreen);
  cc_NavbarPanel = OwnPanel(this, CreateCC_NavbarPanel());
  cc_NavbarPanel->DisplayInfoWithoutButtons(*club);
  // A clash that is over opens on its results.
  SelectTab(club->clubEvents.front().timeToEndValue > 0 ? Tabs::Home : Tabs::Results);
  RavorerRequestHandler::Instance().onEventsReceived.Add(this, &BattleCommand::OnEventsReceived);
  StartRoutine(FollowClashes());

  const auto clicks = navbarPanel->CreateClickListener();
  // The back button shares the tabs' listener; FindTab finds no tab for it, which ends the loop
  // below.
  clicks->Attach(cc_NavbarPanel->backButton->gameObject);
  for (;;) {
    const auto clicked = co_await clicks->NextOrBack();
    const auto tab = navbarPanel->FindTab(clicked);
    if (!tab) co_return;  // the back button or key
    SelectTab(*tab);
  }
}
void BattleCommand::OnSuspend() { SuspendChildCommands(); }
void BattleCommand::OnResume() { ResumeChildCommands(); }

// ---- The tabs

void BattleCommand::SelectTab(Tabs tab) {
  // A tab that has ended leaves activeCommand null, so choosing it again opens it anew.
  if (shown == tab && activeCommand) return;
  EndSubTab();
  shown = tab;
  navbarPanel->ShowTab(tab);
  const CountryClubEvent& event = club->clubEvents.front();
  switch (tab) {
    case Tabs::Home: activeCommand = BattleHomeCommand::Create(this, club); break;
    case Tabs::Results: activeCommand = BattleResultsCommand::Create(this, event); break;
    case Tabs::Rewards: activeCommand = BattleRewardsCommand::Create(this, event); break;
    case Tabs::Leaderboards: activeCommand = BattleLeaderboardCommand::Create(this, *club); break;
    case Tabs::Help: activeCommand = BattleHelpCommand::Create(this); break;
  }
  // Connected before Run, so that a tab that completes at once is noticed.
  Follow(activeCommand);
  activeCommand->Run();
}
void BattleCommand::Follow(const Ref<BaseCommand>& tab) {
  tab->onComplete.Add(this, &BattleCommand::OnSubCommandComplete);
}
// Updates the home tab when a battle begins or ends.
void BattleCommand::OnEventsReceived(const EventList& events) {
  const bool hasChanged = std::ranges::any_of(events, [](const auto& event) {
    return event->Is(EventCode::BattleActive) || event->Is(EventCode::BattleClosed);
  });
  if (hasChanged) RefreshHome();
}
void BattleCommand::RefreshHome() {
  isHomeOutdated = true;
  // A routine already at work sees the flag in its loop, so a second one isn't started beside it.
  if (!renewing || renewing->HasEnded()) renewing = StartRoutine(RenewHome());
}
// Replaces the home tab in the background: the old one stays until the new one has loaded.
Routine BattleCommand::RenewHome() {
  const auto isHome = [this] { return shown == Tabs::Home && activeCommand; };
  for (const DateTime begin = DateTime::UtcNow(); isHomeOutdated && isHome();) {
    // Cleared before loading: a change that arrives meanwhile sets it again and causes another
    // round.
    isHomeOutdated = false;
    const auto home = BattleHomeCommand::Create(this, club);
    home->isUnasked = true;
    home->Run();
    // Ends when the new tab is shown, or when it has finished without being shown.
    co_await Until([home] { return home->IsShown() || !home->Wait().KeepWaiting(); });
    // The player may have changed tabs during the wait. Then the new tab is thrown away, and the
    // loop ends at its next check unless they have come back.
    if (home->IsShown() && isHome()) {
      EndSubTab();
      activeCommand = home;
      Follow(home);
      continue;
    }
    home->Destroy();
    isHomeOutdated = true;
    // `begin` stays the same for all tries, so the next time can depend on how long they have gone
    // on.
    const DateTime next = DateTimeHelper::WhenToAsk(begin);
    co_await Until([next] { return next <= DateTime::UtcNow(); });
  }
}
// The server doesn't announce the next clash.
Routine BattleCommand::FollowClashes() {
  constexpr double secondsBetweenLooks = 60;
  for (;;) {
    const DateTime next = DateTimeHelper::WhenServerKnows(club->clubEvents.front().endDate);
    // Both must hold at once, so if the time passes while the command isn't running, the request
    // follows as soon as it runs again.
    co_await Until([this, next] { return IsRunning() && DateTime::Now() >= next; });
    const auto request = New<GetCountryClubInfoRequest>(PlayerLogic::CurrentPlayer()->csCountryClubId);
    const bool isLoaded = co_await Send(this, request, {.showProgress = false, .showFailureMessage = false});
    if (isLoaded && request->response->IsCurrentEventOn()) {
      // A new object instead of a changed one, so whoever still holds the old pointer keeps its
      // data unchanged. The new end date sets the next wait.
      club = std::make_shared<CountryClubData>(*request->response);
      RefreshHome();
    } else {
      co_await Seconds(secondsBetweenLooks);
    }
  }
}
void BattleCommand::EndSubTab() {
  const auto ended = std::exchange(activeCommand, nullptr);
  if (!ended) return;
  // Removed first, so that destroying a tab here isn't taken for the tab ending by itself.
  ended->onComplete.RemoveAll(this);
  ended->Destroy();
}
void BattleCommand::OnSubCommandComplete(BaseCommand* tab) {
  const auto* home = dynamic_cast<const BattleHomeCommand*>(tab);
  // Read now, because EndSubTab destroys the tab.
  const bool wantsGame = home && home->result == BattleHomeCommand::Result::PlayGame;
  EndSubTab();
  if (!CCLogic::IsInClub()) return Exit();  // The player has seen that they are no longer a member.
  if (wantsGame) StartRoutine(LoadGame());
}
Routine BattleCommand::LoadGame() {
  const Ref<BaseCommand> self(this);
  const std::string battleId = PlayerLogic::CurrentPlayer()->currentBattleId;  // reloading clears it after the end
  // The server tells former members only that the battle is over.
  const bool isLoaded = co_await Membership::Reload(self);
  if (isLoaded && !CCLogic::IsInClub()) co_return co_await ClubLoading::EndMembership(self, club->name);
  const bool isReady =
      isLoaded && co_await SetUpClashGame(self, battleId, [this] { return Covered{navbarPanel, cc_NavbarPanel}; });
  // A failed reload and a failed set-up both end in Fail.
  result = isReady ? Result::PlayGame : Result::Fail;
  Exit();
}
