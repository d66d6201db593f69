/*
 * Copies an award's level and credits into two labels of a panel with a close button.
 */
#include "progression/levels/CreditAwardLevelPanel.h"

#include "state/player/ProfileNotices.h"

PANEL(CreateCreditAwardLevelPanel, CreditAwardLevelPanel, "CreditAwardLevelPanel", BaseWidth)

void CreditAwardLevelPanel::Init(const CreditAward& award) {
  levelLabel->SetText(award.level);
  earnsLabel->SetText(award.creditsAwarded);
}
