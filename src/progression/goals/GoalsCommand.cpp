/*
 * Runs the goals section: loads the definitions and goals, builds the list, then handles one click
 * after the other until the result is no longer Back. The goals of the last accepted reply are in
 * goalData; stars, claims and milestones are shared through GoalsConfig. Every redemption marks
 * the milestones as outdated, so that the next LoadGoals fetches them again. RedeemMilestone ends
 * in Refresh, which leads back to ShowGoals, and this round repeats until no further reward is due
 * and the entries can be created.
 */
#include "progression/goals/GoalsCommand.h"

#include "account/LoginCommand.h"
#include "core/strings/StringTable.h"
#include "core/text/DateTimeHelper.h"
#include "menu/header/HeaderEntry.h"
#include "menu/links/DeepLinkFactory.h"
#include "net/api/progression/GetPlayerGoalMilestonesRequest.h"
#include "net/api/progression/RedeemPlayerGoalMilestoneRequest.h"
#include "net/api/progression/RedeemPlayerGoalRequest.h"
#include "net/transport/Send.h"
#include "net/transport/SendTogether.h"
#include "net/transport/game/PollGameServerEventsCommand.h"
#include "progression/goals/AllRewardsCommand.h"
#include "progression/goals/GoalGames.h"
#include "progression/goals/GoalRewardsCommand.h"
#include "progression/goals/GoalRules.h"
#include "progression/goals/GoalsProgressEntry.h"
#include "progression/goals/ViewGoalsPanel.h"
#include "progression/rewards/NotificationManagerCommand.h"
#include "progression/rewards/RewardSection.h"
#include "services/EventLogic.h"
#include "services/RateAppLogic.h"
#include "shop/promotions/bonus/BonusLogic.h"
#include "shop/promotions/bonus/BonusMenuPanel.h"
#include "shop/store/membership/UpgradeMembershipCommand.h"
#include "state/player/PlayerLogic.h"
#include "tutorial/state/FTELogic.h"
#include "tutorial/tours/FTEGoalRewardsCommand.h"
#include "tutorial/tours/FTEGoalsCommand.h"
#include "ui/Covered.h"

GoalsCommand::GoalsCommand() : games(New<GoalGames>()) {}

Ref<GoalsCommand> GoalsCommand::Create(BaseCommand* parent, BonusMenuPanel* bonusMenuPanel) {
  const auto command = TypedBaseCommand::Create(parent);
  command->bonusMenuPanel = bonusMenuPanel;
  return command;
}

Routine GoalsCommand::RunInternal() {
  EventLogic::LogEvent("GoalsAndAchievements", "Goals", "Navigation", "GoalsPanel");
  GoalsConfig::Instance().shouldUpdateMilestones = true;  // Only the server credits the stars of goals that end.
  if (!co_await LoadGoalDefinitions() || !co_await LoadGoals()) {
    result = CommandResult::Error;
    co_return;
  }
  goalsPanel = Own(bonusMenuPanel->CreateGoalsEntry());
  goalsPanel->Init();
  bonusMenuPanel->SetHeaderLabels();
  co_await Enter();
  // Enter may already have set an error, in which case no click is awaited.
  while (result == CommandResult::Back) {
    const auto clicks = goalsPanel->CreateClickListener();
    // Started anew for each click, so that it waits for the end of the goals now in goalData.
    const auto following = StartRoutine(FollowGoals(clicks));
    const auto clicked = co_await RewardSection::NextClick(clicks);
    following->Stop();  // The click may change the goals, so a reply from before would be outdated.
    // A null click comes from FollowGoals, which has already replaced goalData, so the list is
    // rebuilt without loading. Zero means that no milestone was refused.
    co_await (clicked ? HandleClick(clicked) : RebuildPanel(0));
  }
}

// Goals that end at 10:00 and 12:00 give 10:00. First-time goals and goals without an end time
// don't count; if no others are shown, the result is Latest.
static DateTime NextEnd(const GoalData& goals) {
  DateTime next = DateTime::Latest();
  for (const PlayerGoal& goal : GoalRules::ShownGoals(goals)) {
    if (!goal.fte && goal.utcActiveTo > 0) next = std::min(next, DateTime::FromUnixMilliseconds(goal.utcActiveTo));
  }
  return next;
}
// Waits until a goal has ended and the server has sent the new goals. Then fakes a click on null, which rebuilds the
// list.
Routine GoalsCommand::FollowGoals(Ref<ClickListener> clicks) {
  for (;;) {
    const DateTime end = NextEnd(goalData);
    // Latest means that no goal ends, so it is kept as it is and the wait lasts until RunInternal
    // stops this routine.
    const DateTime next = end < DateTime::Latest() ? DateTimeHelper::WhenToAsk(end) : end;
    co_await Until([next] { return next <= DateTime::UtcNow(); });
    const auto request = New<GetPlayerGoalsRequest>();
    const bool isThere = co_await Send(this, New<GetPlayerGoalMilestonesRequest>(), inSilence) &&
                         co_await Send(this, request, inSilence);
    // An unchanged earliest end means that the server still sends the old goals, so it is asked
    // again. If 10:00 has passed and the reply still says 10:00, the loop goes on; a reply with a
    // different end is accepted.
    if (!isThere || NextEnd(request->response->goalData) == end) continue;
    goalData = request->response->goalData;
    co_return clicks->FakeClick(nullptr);
  }
}

// Loading

RoutineOf<bool> GoalsCommand::LoadGoalDefinitions() {
  // The definitions are shared by the whole process, so later visits skip the download. After a
  // failure the optional stays empty and the next visit tries again.
  if (!GoalsConfig::Defs().goalDefs) {
    co_await RewardSection::LoadDefinitions<GoalsConfig::File>(
        Ref<BaseCommand>(this), "goals.xml", "Loading Goals",
        [](GoalsConfig::File file) { GoalsConfig::Defs().goalDefs = std::move(file.goalDefs); });
  }
  co_return GoalsConfig::Defs().goalDefs.has_value();
}

RoutineOf<bool> GoalsCommand::LoadGoals() {
  const Ref<BaseCommand> self(this);
  // If the milestones can't be loaded, the goals aren't requested and goalData keeps its previous
  // content.
  if (GoalsConfig::Instance().AreMilestonesOutdated() &&
      !co_await Send(self, New<GetPlayerGoalMilestonesRequest>(),
                     StringTable::GetString("webrequest.loadGoalMilestones"))) {
    co_return false;
  }
  const auto request = New<GetPlayerGoalsRequest>();
  if (!co_await Send(self, request, StringTable::GetString("webrequest.loadGoals"))) co_return false;
  goalData = request->response->goalData;
  co_return true;
}

static const GoalsConfig::Milestone* FindMissedMilestone() {
  return GoalsConfig::Instance().CatchUpMilestone(PlayerLogic::CurrentMembershipStatus());
}

// A newly reached milestone goes before a missed one. With milestones at 10, 20 and 30 and 10
// claimed, 25 stars give 20. With 15 stars, 20 isn't reached, and a Plus member whose Plus claim
// is still 0 gets 10 to catch up on.
static const GoalsConfig::Milestone* FindDueMilestone() {
  const GoalsConfig& goals = GoalsConfig::Instance();
  const auto* next = goals.NextMilestone();
  return next && goals.IsReadyToRedeem(*next, goals.currentStars) ? next : FindMissedMilestone();
}

Routine GoalsCommand::Enter() {
  co_await ShowGoals(0);
  StartTourIfDue();
}

// Redeems due rewards before the goals are shown, except for the one that was just refused.
Routine GoalsCommand::ShowGoals(int starsRefused) {
  const auto* due = FindDueMilestone();
  // Passes the number of stars instead of the pointer, which is no longer valid once a reply
  // brings new milestones. Skipping the refused milestone keeps ShowGoals and RedeemMilestone from
  // calling each other without end.
  if (due && due->requiredStars != starsRefused) co_return co_await RedeemMilestone(due->requiredStars);
  goalsPanel->CreateEntries(GoalRules::ShownGoals(goalData));
}

void GoalsCommand::StartTourIfDue() {
  if (result == CommandResult::Error || !FTELogic::ForceToGoals()) return;
  fteCommand = FTEGoalsCommand::Create(this, goalsPanel, bonusMenuPanel);
  fteCommand->Run();
}

// If loading fails, the list stays empty and the section ends with an error.
Routine GoalsCommand::Refresh(int starsRefused) {
  goalsPanel->ClearEntries();
  if (co_await LoadGoals()) {
    co_await RebuildPanel(starsRefused);
  } else {
    result = CommandResult::Error;
  }
}
Routine GoalsCommand::RebuildPanel(int starsRefused) {
  goalsPanel->ClearEntries();
  bonusMenuPanel->ShowAchievementsButton();
  bonusMenuPanel->SetBlips();
  goalsPanel->Init();
  co_await ShowGoals(starsRefused);
}

// Clicks

Routine GoalsCommand::HandleClick(Ref<GameObject> clicked) {
  const Button* button = clicked->Find<Button>();
  const Ref<GoalsProgressEntry> row(clicked->FindInParents<GoalsProgressEntry>());
  if (row) {
    // In a row, a click on anything but the go button counts as collecting.
    co_await (button == row->goButton ? Go(row->goal) : Collect(row));
  } else if (button == goalsPanel->seeAllRewardsButton) {
    co_await ShowAndCatchUp(AllRewardsCommand::Create(this, bonusMenuPanel));
  } else {
    co_await ShowAndCatchUp(UpgradeMembershipCommand::Create(this));
  }
}

// The player may have become a member on that screen.
Routine GoalsCommand::ShowAndCatchUp(Ref<BaseCommand> screen) {
  co_await Call(screen);
  // Refresh also redeems whatever is due, so the catch-up below isn't needed then.
  if (GoalsConfig::Instance().AreMilestonesOutdated()) co_return co_await Refresh();  // The week has ended.
  goalsPanel->SetUpHeader();
  if (const auto* missed = FindMissedMilestone()) co_await RedeemMilestone(missed->requiredStars);
}

// Takes a copy of the goal, which stays valid during the waits whatever happens to the row.
Routine GoalsCommand::Go(PlayerGoal goal) {
  if (goal.goalType == "FTE_SAVE_JEX_ACCOUNT") co_return co_await SaveAccount();
  if (GoalRules::NeedsGame(goal) &&
      !co_await games->SetUp(Ref<BaseCommand>(this), goal, Ref<BasePanel>(bonusMenuPanel), goalsPanel)) {
    co_return;
  }
  // If the goal has no link, the result stays Back and the player remains in the list.
  deepLink = DeepLinkFactory::GetGoalDeepLinkType(goal);
  if (deepLink) result = CommandResult::DeepLink;
}

Routine GoalsCommand::SaveAccount() {
  if (co_await SignInToSave()) co_await Refresh();
}
RoutineOf<bool> GoalsCommand::SignInToSave() {
  const Covered below{bonusMenuPanel};
  const auto noHeader = HeaderEntry::ShowNone(this);
  const auto login = co_await Call(LoginCommand::Create(this, true, false));
  // Reached whether the login succeeded or not, so the header isn't left hidden.
  HeaderEntry::Remove(noHeader);
  co_return login->result == LoginCommand::Result::Success;
}

// Stars and rewards

Routine GoalsCommand::Collect(Ref<GoalsProgressEntry> row) {
  // Set only if StartTourIfDue has started the tour; otherwise collecting is just the redemption.
  if (fteCommand) fteCommand->HidePanel();
  co_await RedeemGoal(row);
  if (fteCommand && result != CommandResult::Error) fteCommand->CollectNextGoal();
}

Routine GoalsCommand::RedeemGoal(Ref<GoalsProgressEntry> row) {
  GoalsConfig& goals = GoalsConfig::Instance();
  goals.shouldUpdateMilestones = true;  // The server may count the stars even if its reply is lost.
  const auto request = New<RedeemPlayerGoalRequest>();
  request->goalID = row->goal.goalID;
  request->goalType = row->goal.goalType;
  if (!co_await Send(this, request, StringTable::GetString("webrequest.collectGoalStars"))) {
    co_return co_await Refresh();
  }
  // Refers into the request, which this routine holds until its end, so the reply survives the
  // waits below.
  const RedeemPlayerGoalResponse& reply = *request->response;
  BonusLogic::UpdateGoalsAchievementsStatus(reply.isGoalsReadyToClaim, reply.isAllMilestoneGoalsComplete,
                                            reply.isAchievementsReadyToClaim);
  // Has to finish first, because both ways below end in Refresh, which clears the rows.
  co_await goalsPanel->AwardStars(row, row->goalDef.stars);

  const auto* next = goals.NextMilestone();
  // Uses the stars from this reply, as the milestones haven't been reloaded yet. If 10 is claimed
  // and the next milestone is 20, a reply with 22 stars redeems it at once.
  const bool isReached = next && goals.IsReadyToRedeem(*next, reply.currentStars);
  co_await (isReached ? RedeemMilestone(next->requiredStars) : Refresh());
}

// The popup needs the old claims, so they are reloaded only after it has closed.
Routine GoalsCommand::RedeemMilestone(int requiredStars) {
  GoalsConfig& goals = GoalsConfig::Instance();
  goals.shouldUpdateMilestones = true;
  // The size check guards the index. With milestones at 10, 20 and 30, redeeming 30 or anything
  // higher sets the trigger.
  if (goals.goalMilestones.size() > 2 && requiredStars >= goals.goalMilestones[2].requiredStars) {
    RateAppLogic::SetRateAppTrigger();
  }
  // Taken before the request is sent, so that it marks the balance from before the rewards.
  const auto balance = BalanceMark::Now();
  const auto request = New<RedeemPlayerGoalMilestoneRequest>();
  request->milestoneStars = requiredStars;
  bool hasPaid = false;
  if (co_await Send(this, request, StringTable::GetString("webrequest.collectGoalMilestone"))) {
    const auto& redeemed = request->response->rewards;
    // A reply without rewards counts as a refusal, just like a failed request. ShowGoals then
    // passes over this milestone instead of requesting it again.
    hasPaid = !redeemed.empty();
    if (goals.isFte) {
      co_await Call(FTEGoalRewardsCommand::Create(this, goalsPanel->multpleRewardsEntry, redeemed, balance));
    } else {
      co_await Call(GoalRewardsCommand::Create(this, redeemed, balance));
    }
    co_await OpenPacks(redeemed);
  }
  // A player who has become a member from the popup can claim another reward of the same milestone.
  co_await Refresh(hasPaid ? 0 : requiredStars);
}

Routine GoalsCommand::OpenPacks(std::vector<GoalsConfig::Milestone> redeemed) {
  co_await Until([this] { return !IsSuspended(); });
  // Lives until the routine ends, and so covers the opening of the packs as well.
  const NotificationManagerCommand::Pause pause;
  std::vector<ItemInboxMessageAttachment> rewards;
  // Joins the rewards of all the milestones, so that their packs are opened in a single call.
  for (const auto& milestone : redeemed) {
    for (const auto& level : milestone.rewardLevels) rewards.push_back(level.reward);
  }
  PollGameServerEventsCommand::PollEventsImmediately();  // Credits only arrive as a server event.
  co_await RewardSection::OpenPacks(Ref<BaseCommand>(this), std::move(rewards));
  PlayerLogic::PlayerUpdate();
}
