#include "events/coins/WeeklyResultPanel.h"

#include "core/strings/StringTable.h"
#include "player/PlayerRules.h"
#include "player/ProfileNotices.h"

PANEL(CreateWeeklyResultPanel, WeeklyResultPanel, "WeeklyResultPanel", BaseWidth)

using StringTable::GetString;

static bool Contains(const std::string& text, const char* part) { return text.find(part) != std::string::npos; }
// The server tells it in English only.
static std::string WhyNotHigher(const std::string& body) {
  if (Contains(body, "highest active division.")) return GetString("weeklyResults.highest");
  return Contains(body, "unlocking soon") ? GetString("weeklyResults.top") : "";
}

void WeeklyResultPanel::Init(const SoftCurrencyMessage& message, bool hasAward) {
  rankLabel->SetText(ToText(message.position));
  const int drop = message.previousDivision.value_or(message.division) - message.division;
  const std::string capped = WhyNotHigher(message.body);
  const bool stays = message.previousDivision == message.division || (hasAward && !capped.empty());
  const bool isInactive = drop >= 2;
  const std::string division = isInactive ? "" : PlayerLogic::GetDivisionName(message.division);

  preLabel->SetText(GetString(isInactive ? "weeklyResults.inactive"
                              : drop > 0 ? "weeklyResults.down"
                              : stays    ? "weeklyResults.division"
                                         : "weeklyResults.up"));
  preLabel->gameObject->SetActive(isInactive || !division.empty());
  divisionLabel->SetText(division);
  divisionLabel->gameObject->SetActive(!division.empty());
  promotionCappedLabel->SetText(capped);
  promotionCappedLabel->gameObject->SetActive(!capped.empty());

  const bool canCollect = hasAward && drop <= 0;
  rewardPrizeLabel->SetText(ToText(message.coins, "N0"));
  rewardParent->SetActive(canCollect && message.coins > 0);
  collectButton->gameObject->SetActive(canCollect);
  closeButton->gameObject->SetActive(!canCollect);
  coinsAwardLabel->SetText(StringTable::GetFormattedString("weeklyResults.yougetcoins", ToText(message.coins, "N0")));
}

void WeeklyResultPanel::ShowAward() {
  offsetParent->SetActive(false);
  coinsAwardParent->SetActive(true);
}
