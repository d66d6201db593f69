/*
 * Fills in the announcement of a new club level and fades the panel out before destroying it.
 */
#include "clubs/levels/CC_LevelUpPanel.h"

#include "clubs/CCLogic.h"
#include "clubs/CountryClubNewLevelMessage.h"
#include "core/strings/StringTable.h"
#include "ui/tweens/PlayTweenHelper.h"

PANEL(CreateCC_LevelUpPanel, CC_LevelUpPanel, "CC_LevelUpPanel", BaseWidth)

void CC_LevelUpPanel::Init(const CountryClubNewLevelMessage& message) {
  clubNameLabel->SetText(CCLogic::GetClubPublicName());
  congratsLevelLabel->SetText(StringTable::GetString("LevelUpLevel") + ToText(message.level));
  medalionLevelLabel->SetText(ToText(message.level));
}

Routine CC_LevelUpPanel::ClosePanel() {
  constexpr int fadeOut = -10;
  // Destroy has to wait for the tween, or the panel would vanish before the fade was seen.
  co_await PlayTweenHelper::PlayTweenAndWaitForFinish(closePanelAlpha, fadeOut);
  Destroy();
}
