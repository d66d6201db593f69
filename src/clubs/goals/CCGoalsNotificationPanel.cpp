/*
 * Fills the banner from the event alone, taking the kind of goal from its id and the number from
 * its points.
 */
#include "clubs/goals/CCGoalsNotificationPanel.h"

#include "core/strings/StringTable.h"
#include "net/events/ClubEvents.h"

PANEL(CreateCCGoalsNotificationPanel, CCGoalsNotificationPanel, "CountryClubs/CCGoalsNotificationPanel", BaseWidth)

void CCGoalsNotificationPanel::Init(const CCGoalsUpdateEvent& goalEvent) {
  // The search is case-sensitive, and an id without this word counts as daily.
  const bool isWeekly = goalEvent.goalId.find("WEEKLY") != std::string::npos;
  dailyWeeklyLabel->SetText(
      StringTable::GetExpandedString(isWeekly ? "CCGoals.WeeklyNotification" : "CCGoals.DailyNotification"));
  gemCountLabel->SetText("+" + ToText(goalEvent.points, "N0"));
}
