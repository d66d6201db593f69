#include "progression/levels/LevelUpPanel.h"

#include "core/strings/StringTable.h"

PANEL(CreateLevelUpPanel, LevelUpPanel, "LevelUpPanel", BaseWidth)

static void Show(GameObject* parent, Label& label, std::int32_t amount) {
  parent->SetActive(amount > 0);
  label.SetText(ToText(amount, "N0"));
}

void LevelUpPanel::Init(Badge badge, const std::string& title, const std::string& reached, const Rewards& rewards) {
  starBadge->SetActive(badge == Badge::Player);
  clubBadge->SetActive(badge == Badge::Club);
  titleLabel->SetText(title);
  levelLabel->SetText(reached);
  Show(creditsParent, *creditsLabel, rewards.credits);
  Show(coinsParent, *coinsLabel, rewards.coins);
  itemNameLabel->gameObject->SetActive(rewards.items > 0);
  const char* ending = rewards.items == 1 ? "LevelUpItemsEndSingleExt" : "LevelUpItemsEndExt";
  itemNameLabel->SetText(ToText(rewards.items) + StringTable::GetString(ending));
}
