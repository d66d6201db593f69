/*
 * Fills the panel once, on creation: the label names the tier from the settings, and the player's
 * right to create a club decides whether the create button or its disabled counterpart is visible.
 */
#include "clubs/joining/search/CC_WhyJoinPanel.h"

#include "core/config/MobileConfigRepository.h"
#include "core/strings/LocalizationLogic.h"
#include "core/strings/StringTable.h"
#include "state/player/PlayerRules.h"

PANEL(CreateCC_WhyJoinPanel, CC_WhyJoinPanel, "CC_WhyJoinPanel", BaseWidth)

void CC_WhyJoinPanel::Created() {
  const Tier tier = MobileConfigRepository::Vars().settings.clubCreationTier;
  unlockLabel->SetText(
      StringTable::GetFormattedString("UnlocksAtTier", LocalizationLogic::TierItemToLocalizedString(tier)));
  createClubButton->gameObject->SetActive(PlayerLogic::CanCreateCC());
  unableToCreateClubButton->SetActive(!PlayerLogic::CanCreateCC());
}
