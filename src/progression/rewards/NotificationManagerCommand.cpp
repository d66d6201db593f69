/*
 * Turns server events into a queue of banners. The event handler copies relevant events into
 * `eventQueue`, or club news into `delayedEventQueue` while a delay is on. The endless loop in
 * `RunInternal` takes one at a time, when nothing pauses it, and waits for its banner to end.
 * Releasing the delay moves the held news to the end of the main queue.
 */
#include "progression/rewards/NotificationManagerCommand.h"

#include "clubs/goals/CCGoalsNotificationCommand.h"
#include "net/events/ClubEvents.h"
#include "net/events/PlayerEvents.h"
#include "net/transport/game/RavorerRequestHandler.h"
#include "progression/goals/GoalsConfig.h"
#include "progression/rewards/GoalsAchievementsNotificationCommand.h"
#include "progression/rewards/GoalsAchievementsNotificationPanel.h"
#include "tutorial/state/FTELogic.h"
#include "ui/OwnPanel.h"

NotificationManagerCommand* NotificationManagerCommand::CreateAndRun() {
  if (!*instance) {
    // `instance` is weak, so it is empty again once the manager is gone, and a new one is made. It
    // is set before `Run`, so that code started by the manager already finds it.
    const auto manager = Create(nullptr);
    *instance = manager;
    manager->Run();
  }
  return *instance;
}

void NotificationManagerCommand::PauseNotifications() {
  // A count rather than a flag, so that pauses can overlap: after two pauses, one resume still
  // leaves the queue waiting.
  if (auto* manager = Instance()) ++manager->pauses;
}
void NotificationManagerCommand::ResumeNotifications() {
  // The count stays at 0 or above, even if the matching pause came before the manager existed and
  // was not counted.
  if (auto* manager = Instance(); manager && manager->pauses > 0) --manager->pauses;
}
void NotificationManagerCommand::EnableDelayedNotifications() {
  if (auto* manager = Instance()) manager->shouldDelayEvents = true;
}
void NotificationManagerCommand::ReleaseDelayedNotifications() {
  auto* manager = Instance();
  if (!manager) return;
  manager->shouldDelayEvents = false;
  for (News& news : std::exchange(manager->delayedEventQueue, {})) manager->eventQueue.push_back(std::move(news));
}

// Goals and achievements have no banners until the tutorial has introduced them.
static bool DeservesBanner(const BaseEvent& event) {
  if (event.Is(EventCode::AchievementUpdateEvent)) return FTELogic::ShowAchievements();
  return event.Is(EventCode::GoalUpdateEvent) && !FTELogic::ShowGoals();
}

void NotificationManagerCommand::OnRavorerEventReceived(const BaseEvent& event) {
  if (const auto* update = event.As<AchievementUpdateEvent>(); update && DeservesBanner(event)) {
    // The queue keeps its own copy, because the banner may appear long after this call has
    // returned.
    eventQueue.push_back(std::make_shared<AchievementUpdateEvent>(*update));
  } else if (const auto* clubGoal = event.As<CCGoalsUpdateEvent>()) {
    (shouldDelayEvents ? delayedEventQueue : eventQueue).push_back(std::make_shared<CCGoalsUpdateEvent>(*clubGoal));
  } else if (const auto* battle = event.As<BattleClosedEvent>(); battle && battle->win) {
    (shouldDelayEvents ? delayedEventQueue : eventQueue).push_back(std::make_shared<BattleClosedEvent>(*battle));
  } else if (event.As<CountryClubMilestoneUpdateEvent>()) {
    // A milestone has no banner here; it only leaves a mark for other code.
    GoalsConfig::Instance().pendingClaimedCCMilestone = true;
  }
}

Routine NotificationManagerCommand::RunInternal() {
  RavorerRequestHandler::Instance().onEventReceived.Add(this, &NotificationManagerCommand::OnRavorerEventReceived);
  while (true) {
    // Pauses are checked only between banners, so a pause does not cut off one that is already
    // visible.
    co_await Until([this] { return pauses == 0 && !eventQueue.empty(); });
    const News news = eventQueue.front();
    eventQueue.pop_front();
    co_await ShowBanner(news);
  }
}

// Checks queued news again, because a game or a new week of goals may have begun.
Routine NotificationManagerCommand::ShowBanner(News news) {
  if (const auto* update = news->As<AchievementUpdateEvent>()) {
    if (!DeservesBanner(*update)) co_return;
    co_await Call(GoalsAchievementsNotificationCommand::Create(this, EventCode(update->code), update->achievementId));
  } else if (shouldDelayEvents) {
    // The delay may have begun after this club news was queued, so it moves to the other queue
    // until the release.
    delayedEventQueue.push_back(news);
  } else if (const auto* battle = news->As<BattleClosedEvent>()) {
    const auto banner = OwnPanel(this, CreateRewardsNotificationPanel());
    banner->Init(*battle);
    co_await banner->ShowForAWhile();
    // The manager owns the banner and runs on, so the banner must be removed here.
    banner->Destroy();
  } else {
    // Only three kinds of event enter the queues, so what remains here is a club goal.
    co_await Call(CCGoalsNotificationCommand::Create(this, *news->As<CCGoalsUpdateEvent>()));
  }
}
