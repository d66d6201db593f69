/*
 * Runs the goals tab: it loads the club, the goal definitions, the milestones and the goals in
 * turn, then builds the panel and handles one click at a time. A click either opens something on
 * top and returns to the loop, or sets the result, which ends the tab. The caller reads the
 * result, and for DeepLink also the deepLink field, to know where to go next.
 */
#include "clubs/goals/CCHomeGoalsCommand.h"

#include "clubs/ClubLoading.h"
#include "clubs/CountryClubData.h"
#include "clubs/goals/CCAllRewardsCommand.h"
#include "clubs/goals/CCHomeGoalsInfoPanel.h"
#include "clubs/goals/CCHomeGoalsPanel.h"
#include "clubs/goals/ClubGoals.h"
#include "core/settings/PlayerPrefsKey.h"
#include "core/strings/StringTable.h"
#include "core/strings/ZuzuStrings.h"
#include "engine/files/Settings.h"
#include "events/clash/BattleCommand.h"
#include "menu/links/DeepLinkFactory.h"
#include "net/api/clubs/GetCCGoalMilestonesRequest.h"
#include "net/api/clubs/GetCCGoalsRequest.h"
#include "net/errors/ErrorDialogCommand.h"
#include "net/transport/Send.h"
#include "progression/goals/GoalGames.h"
#include "progression/goals/GoalRules.h"
#include "progression/rewards/RewardSection.h"
#include "ui/OwnPanel.h"

CCHomeGoalsCommand::CCHomeGoalsCommand() : games(New<GoalGames>()) {}

Routine CCHomeGoalsCommand::RunInternal() {
  // The steps below use club and goalsPanel, which are set only if the load succeeds.
  if (!co_await Load()) {
    result = CommandResult::Error;
    co_return;
  }
  if (!Settings::Has(PlayerPrefsKey::DontShowCCGoalsInfo)) co_await ShowGoalsInfo();
  // Back is also the starting value, so the loop runs for as long as no click has chosen another
  // result.
  while (result == CommandResult::Back) {
    co_await HandleClick(co_await RewardSection::NextClick(goalsPanel->CreateClickListener()));
  }
}

RoutineOf<bool> CCHomeGoalsCommand::Load() {
  const Ref<BaseCommand> self(this);
  club = co_await ClubLoading::Club(self, csClubId);
  if (!club || !co_await ClubGoals::LoadDefinitions(self)) co_return false;
  ClubGoals::ReportPage(*club, "Goals");
  // The response isn't read here. The panel's header takes the milestones from GoalsConfig, so
  // this request has to finish before the panel is filled.
  if (!co_await Send(self, New<GetCCGoalMilestonesRequest>(),
                     StringTable::GetString("webrequest.loadGoalMilestones"))) {
    co_return false;
  }
  const auto goals = New<GetCCGoalsRequest>();
  if (!co_await Send(self, goals, StringTable::GetString("webrequest.loadGoals"))) co_return false;
  // The panel is created last, so a failed request leaves none behind.
  goalsPanel = OwnPanel(this, CreateCCHomeGoalsPanel());
  goalsPanel->Init(GoalRules::ShownGoals(goals->response->countryClubGoals), goals->response->ccGoalLeaderboardRank);
  co_return true;
}

Routine CCHomeGoalsCommand::HandleClick(Ref<GameObject> clicked) {
  const Button* button = clicked->Find<Button>();
  // The buttons in the list belong to a row, which is found through the parents of the clicked
  // object. The other two buttons have no such row.
  if (const Ref<CCGoalsProgressEntry> row(clicked->FindInParents<CCGoalsProgressEntry>()); row) {
    if (button == row->goButton) co_return co_await Go(row->goal);
    // Besides the go button, a row has only its leaderboard button among the clicks.
    result = CommandResult::GoalLeaderboard;
  } else if (button == goalsPanel->seeAllRewardsButton) {
    ClubGoals::ReportPage(*club, "RewardsPanel");
    co_await Call(CCAllRewardsCommand::Create(this));
  } else {
    co_await ShowGoalsInfo();
  }
}

// The goal is taken by value, so it stays valid across the waits even if its row goes away.
Routine CCHomeGoalsCommand::Go(PlayerGoal goal) {
  if (goal.goalType == "DAILY_CLASH_ROUNDS") co_return co_await RunClash();
  // Some goals need a game to be set up first. If that returns false, the result is unchanged and
  // the player stays on the tab.
  if (ClubGoals::NeedsGame(goal) &&
      !co_await games->SetUp(Ref<BaseCommand>(this), goal, Ref<BasePanel>(menuPanel), goalsPanel)) {
    co_return;
  }
  deepLink = DeepLinkFactory::GetGoalDeepLinkType(goal);
  // A goal without a link leaves the tab open.
  if (deepLink) result = CommandResult::DeepLink;
}

Routine CCHomeGoalsCommand::RunClash() {
  if (club->clubEvents.empty()) {
    co_await Call(
        ErrorDialogCommand::Create(this, ZuzuStrings::Sorry(), StringTable::GetString("error.text.inactiveEvent")));
    co_return;
  }
  const auto clash = BattleCommand::Create(this);
  co_await RunInPlaceOf(goalsPanel, Ref<CCHomeMenuPanel>(menuPanel), clash);
  // With any other result the clash just returns to the goals.
  if (clash->result == BattleCommand::Result::PlayGame) result = CommandResult::PlayClashEvent;
}

// Opens automatically until the player opts out, and then only on request.
Routine CCHomeGoalsCommand::ShowGoalsInfo() {
  const auto infoPanel = OwnPanel(this, CreateCCHomeGoalsInfoPanel());
  infoPanel->Init(!Settings::Has(PlayerPrefsKey::DontShowCCGoalsInfo));
  // The close button and the back key are treated alike, and both save the choice below.
  co_await infoPanel->CreateClickListener()->NextOrBack();
  if (infoPanel->ShouldShowAgain()) {
    Settings::Remove(PlayerPrefsKey::DontShowCCGoalsInfo);
  } else {
    // Only the existence of the key is tested, so its text doesn't matter. If the panel was opened
    // on request after an opt-out, this writes the key again and the opt-out stays.
    Settings::SetText(PlayerPrefsKey::DontShowCCGoalsInfo, "");
  }
  infoPanel->Destroy();
}
