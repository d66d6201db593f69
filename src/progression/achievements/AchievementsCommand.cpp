/*
 * Runs the achievements section from loading to leaving. RunInternal loads the definitions and the
 * player's progress, then handles one click at a time for as long as the result is Back. A click
 * may start a round or a deep link, redeem one or all achievements, or change the category. Both
 * ways of redeeming mark the balance, send a request, pass the prizes to AwardPrizes and then
 * reload the progress. Whichever step sets another result ends the loop after the current click.
 */
#include "progression/achievements/AchievementsCommand.h"

#include "core/strings/StringTable.h"
#include "menu/links/DeepLinkFactory.h"
#include "net/api/progression/RedeemAchievementRewardsRequest.h"
#include "net/api/progression/RedeemAllAchievementRewardsRequest.h"
#include "net/transport/Send.h"
#include "net/transport/game/PollGameServerEventsCommand.h"
#include "player/LoadProfileCommand.h"
#include "progression/achievements/ViewAchievementsPanel.h"
#include "progression/rewards/NotificationManagerCommand.h"
#include "progression/rewards/RewardSection.h"
#include "services/EventLogic.h"
#include "services/RateAppLogic.h"
#include "shop/promotions/bonus/BonusLogic.h"
#include "shop/promotions/bonus/BonusMenuPanel.h"
#include "state/player/PlayerLogic.h"

// Needs loaded definitions: value() throws on an empty optional. RunInternal leaves before any use
// if LoadDefinitions fails.
static const std::vector<AchievementsConfig::Achievement>& AchievementDefs() {
  return AchievementsConfig::instance->value().achievementDefs;
}

Ref<AchievementsCommand> AchievementsCommand::Create(BaseCommand* parent, BonusMenuPanel* bonusMenuPanel) {
  const auto command = TypedBaseCommand::Create(parent);
  command->bonusMenuPanel = bonusMenuPanel;
  return command;
}

Routine AchievementsCommand::RunInternal() {
  EventLogic::LogEvent("GoalsAndAchievements", "Achievements", "Navigation", "AchievementsPanel");
  achievementsPanel = Own(bonusMenuPanel->CreateAchievementsEntry());
  bonusMenuPanel->SetHeaderLabels();
  if (!co_await LoadDefinitions()) {
    result = CommandResult::Error;
    co_return;
  }
  co_await LoadAndShowProgress();
  achievementsPanel->ResetScrollView();
  // A failed reload inside HandleClick sets Error, which ends the loop here as well.
  while (result == CommandResult::Back) {
    co_await HandleClick(co_await RewardSection::NextClick(achievementsPanel->CreateClickListener()));
  }
}

// Loading

RoutineOf<bool> AchievementsCommand::LoadDefinitions() {
  // The definitions are shared by the whole process, so opening the section again doesn't download
  // them a second time.
  if (!*AchievementsConfig::instance) {
    co_await RewardSection::LoadDefinitions<AchievementsConfig>(
        Ref<BaseCommand>(this), "achievements.xml", "Loading Achievements",
        [](AchievementsConfig file) { *AchievementsConfig::instance = std::move(file); });
  }
  // Still empty if the load failed, because only the callback above fills it.
  co_return AchievementsConfig::instance->has_value();
}

Routine AchievementsCommand::LoadAndShowProgress() {
  const auto request = New<GetPlayerAchievementProgressRequest>();
  if (!co_await Send(this, request, StringTable::GetString("webrequest.loadAchievements"))) {
    result = CommandResult::Error;
    co_return;
  }
  // Kept as a member because a category change rebuilds the view from it without a new request.
  progress = request->response->achievements;
  achievementsPanel->ClearEntries();  // Not earlier: an empty list would lose its scroll position.
  achievementsPanel->CreateEntries(AchievementDefs(), progress);
}

Routine AchievementsCommand::Refresh() {
  // The blips come first so that they show the status from a redeem reply even if the reload below
  // fails.
  bonusMenuPanel->SetBlips();
  co_await LoadAndShowProgress();
}

// Clicks

Routine AchievementsCommand::HandleClick(Ref<GameObject> clicked) {
  const Button* button = clicked->Find<Button>();
  // Rows are checked first, as their buttons belong to an entry and not to the panel. Within a
  // row, whatever isn't the go button counts as collecting.
  if (const auto* row = clicked->FindInParents<AchievementsProgressEntry>()) {
    co_await (button == row->goButton ? Go(row->achievement) : RedeemOne(row->achievement.id));
  } else if (button == achievementsPanel->collectAllButton) {
    co_await RedeemAll();
  } else if (button == achievementsPanel->dropdownButton) {
    achievementsPanel->OpenDropdown();
  } else {
    // Any other click closes the dropdown, and a click on an option also applies its category.
    achievementsPanel->CloseDropdown();
    const auto* option = clicked->Find<AchievementDropdownOption>();
    if (option) achievementsPanel->SetCategory(*option, AchievementDefs(), progress);
  }
}

// Takes a copy, so it doesn't depend on the row while it waits.
Routine AchievementsCommand::Go(AchievementsConfig::Achievement achievement) {
  if (achievement.NeedsGame()) {
    // Without a course there is no round to set up, so the click does nothing.
    if (achievement.CourseId().empty()) co_return;
    const auto request = RewardSection::RankedRoundOn(achievement.CourseId());
    const Ref<BasePanel> menuPanel(bonusMenuPanel);
    if (!co_await RewardSection::SetUpGame(Ref<BaseCommand>(this), request, menuPanel, achievementsPanel)) co_return;
  }
  deepLink = DeepLinkFactory::GetAchievementDeepLinkType(achievement.id, achievement.CoinRoomEntryFee());
  // Without a deep link the result stays Back and the player remains in the section.
  if (deepLink) result = CommandResult::DeepLink;
}

// Rewards

Routine AchievementsCommand::RedeemOne(std::string id) {
  // Replies to the request may change the balance, so the mark comes first; the reveal credits
  // each reward against it.
  const auto balance = BalanceMark::Now();
  const auto request = New<RedeemAchievementRewardsRequest>();
  request->achievementID = id;
  if (co_await Send(this, request, StringTable::GetString("webrequest.redeemAchievement"))) {
    const RedeemAchievementRewardsResponse& reply = *request->response;
    BonusLogic::UpdateGoalsAchievementsStatus(reply.isGoalsReadyToClaim, reply.isAchievementsReadyToClaim);
    co_await AwardPrizes({{id, reply.level, reply.reward}}, balance);
  }
  // Runs after a failed request too, so that the rows show the server's state again.
  co_await Refresh();
}

Routine AchievementsCommand::RedeemAll() {
  const auto balance = BalanceMark::Now();
  const auto request = New<RedeemAllAchievementRewardsRequest>();
  if (co_await Send(this, request, StringTable::GetString("webrequest.redeemAchievement"))) {
    const RedeemAllAchievementRewardsResponse& reply = *request->response;
    BonusLogic::UpdateGoalsAchievementsStatus(reply.isGoalsReadyToClaim, reply.isAchievementsReadyToClaim);
    Prizes prizes;
    for (const RedeemedAchievement& achievement : reply.redeemedAchievements) {
      // Each level becomes a prize of its own: an achievement redeemed at levels 2 and 3 gives two
      // cards.
      for (const auto& [level, reward] : achievement.levels) prizes.push_back({achievement.id, level, reward});
    }
    co_await AwardPrizes(std::move(prizes), balance);
  }
  co_await Refresh();
}

// Shows the prizes, then brings the rest of the client up to date. The order matters: the reveal
// uses the old balance mark, packs open after their cards were shown, and PlayerUpdate comes last
// so that it follows a possible profile reload.
Routine AchievementsCommand::AwardPrizes(Prizes prizes, BalanceMark balance) {
  std::vector<ItemInboxMessageAttachment> rewards;
  for (const auto& prize : prizes) {
    // From level 3 on, a prize sets the trigger for the rating prompt.
    if (prize.level > 2) RateAppLogic::SetRateAppTrigger();
    rewards.push_back(prize.reward);
  }
  co_await Until([this] { return !IsSuspended(); });
  // Lives until the routine ends, so the pause also covers opening packs and reloading the
  // profile.
  const NotificationManagerCommand::Pause pause;
  co_await Call(AchievementsCompleteCommand::Create(this, prizes, balance));
  PollGameServerEventsCommand::PollEventsImmediately();  // Credits only arrive as a server event.
  co_await RewardSection::OpenPacks(Ref<BaseCommand>(this), rewards);
  // The inventory is only reloaded if at least one reward adds an item.
  if (std::ranges::count(rewards, AttachmentType::AddItem, &ItemInboxAttachment::type) > 0) {
    co_await Call(LoadProfileCommand::CreateWithInventory(this));
  }
  PlayerLogic::PlayerUpdate();
}
