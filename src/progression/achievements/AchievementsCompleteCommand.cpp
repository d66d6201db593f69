/*
 * Runs the reveal of redeemed prizes as a modal step. While the panel reveals the cards, a second
 * routine waits for a click on the skip area and speeds the panel up. When the last card is there,
 * that routine is stopped and the command waits for a click or back.
 */
#include "progression/achievements/AchievementsCompleteCommand.h"

#include "progression/achievements/AchievementsCompleteModalPanel.h"
#include "ui/NoClickPanel.h"

Ref<AchievementsCompleteCommand> AchievementsCompleteCommand::Create(BaseCommand* parent,
                                                                     std::vector<AchievementPrizeData> achievements,
                                                                     const BalanceMark& balance) {
  const auto command = TypedBaseCommand::Create(parent);
  command->achievements = std::move(achievements);
  command->balance = balance;
  return command;
}

Routine AchievementsCompleteCommand::RunInternal() {
  // Redeeming everything can yield no prizes; then no panel appears.
  if (achievements.empty()) co_return;
  Own(CreateNoClickPanel());
  prizePanel = Own(CreateAchievementsCompletePanel());
  // Starts after prizePanel is set, because the watcher reads it.
  const auto skipWatcher = StartRoutine(WatchForSkip());
  co_await prizePanel->RevealPrizes(achievements, balance);
  skipWatcher->Stop();
  const auto clicks = prizePanel->CreateClickListener();
  co_await clicks->NextOrBack();
}

Routine AchievementsCompleteCommand::WatchForSkip() {
  const auto clicks = ListenTo(prizePanel->skipSection);
  co_await clicks;
  prizePanel->AccelerateAnimations();
}
