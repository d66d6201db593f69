#include "progression/rewards/GoalsAchievementsNotificationPanel.h"

#include "core/strings/StringTable.h"
#include "net/events/ClubEvents.h"

// Fills one banner layout for three kinds of news: a reached goal, a reached achievement and a won
// battle. The base class then shows it for a while. Each `Init` sets only what its kind needs and
// leaves the rest as in the template, so use a new panel for each piece of news.
PANEL(CreateRewardsNotificationPanel, GoalsAchievementsNotificationPanel, "InboxAndBonus/RewardsNotificationPanel",
      BaseWidth)

void GoalsAchievementsNotificationPanel::Init(EventCode code, const std::string& achievementId) {
  const auto text = [](const std::string& name) {
    return StringTable::GetExpandedString("GoalsAchievements.Notification." + name);
  };
  if (code == EventCode::GoalUpdateEvent) {
    headerLabel->SetText(text("GoalCompleteHeader"));
    largeMessageLabel->SetText(text("GoalCompleteMessage"));
    largeMessageLabel->SetColor(colors::White);
    messageBackground->SetActive(false);  // and the small message on it
  } else if (code == EventCode::AchievementUpdateEvent) {
    headerLabel->SetText(text("AchievementCompleteHeader"));
    largeMessageLabel->SetText(StringTable::GetExpandedString("Achievement.Name." + achievementId));
    smallMessageLabel->SetText(text("AchievementCompleteMessage"));
  }
}

void GoalsAchievementsNotificationPanel::Init(const BattleClosedEvent& won) {
  headerLabel->SetText(StringTable::GetString("CCUsePass.clashBanner"));
  largeMessageLabel->SetText(StringTable::GetString("Clash.Won"));
  smallMessageLabel->SetText(StringTable::GetString("Clash.PassWon"));
  // The background carries the small message, so a win without passes shows only the header and
  // the large text.
  messageBackground->SetActive(won.passWon > 0);
}
