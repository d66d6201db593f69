/*
 * Shows the prices of both memberships, and adapts the buttons to the player's present status. A
 * Plus member sees the upgrade to Premier and the days left; others see a button for each
 * membership.
 */
#include "shop/store/membership/UpgradeMembershipPanel.h"

#include "core/strings/StringTable.h"
#include "core/terms/JexMembershipStatus.h"
#include "engine/data/Conversion.h"
#include "shop/gear/PowerUpItem.h"
#include "state/player/PlayerLogic.h"
#include "ui/ClickListener.h"

PANEL(CreateUpgradeMembershipPanel, UpgradeMembershipPanel, "InboxAndBonus/UpgradeMembershipPanel", BaseWidth)

void UpgradeMembershipPanel::Init(std::optional<std::int32_t> plusPrice, std::optional<std::int32_t> premierPrice) {
  // A missing price is shown as 0, and its button is disabled below so that the 0 can't be taken
  // for an offer.
  plusCostLabel->SetText(ToText(plusPrice.value_or(0), "N0"));
  premierCostLabel->SetText(ToText(premierPrice.value_or(0), "N0"));
  plusButton->SetEnabled(plusPrice.has_value());
  premierButton->SetEnabled(premierPrice.has_value());
  upgradeToPremierButton->SetEnabled(premierPrice.has_value());

  const bool isPlus = PlayerLogic::CurrentMembershipStatus() == JexMembershipStatus::Plus;
  plusButton->gameObject->SetActive(!isPlus);
  premierButton->gameObject->SetActive(!isPlus);
  alreadyPlusParent->SetActive(isPlus);
  upgradeToPremierButton->gameObject->SetActive(isPlus);
  if (!isPlus) return;
  const PowerUpItem* membership = PlayerLogic::GetPremierMembershipPowerUpItem(*PlayerLogic::CurrentPlayer());
  // The conversion drops the fraction, so 2.9 days are shown as 2. Without a membership or an
  // expiry date it is 0.
  const int days = membership && membership->expires ? int((*membership->expires - DateTime::UtcNow()).TotalDays()) : 0;
  timeLeftLabel->SetText(StringTable::GetFormattedString("Goals.Timer.Days", ToText(days)));
}

Ref<ClickListener> UpgradeMembershipPanel::CreateClickListener() const {
  return ListenTo(closeButton, plusButton, premierButton, upgradeToPremierButton);
}
