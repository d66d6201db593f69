/*
 * Lists the allowed tiers and marks two of them: the player's own, with their average, and the one
 * an award belongs to, with its credits. CreateTierEntries must run first, because Init looks up
 * both rows in the map it fills. Call Init once for a panel, as nothing here removes earlier rows.
 */
#include "progression/levels/CreditAwardTierPanel.h"

#include "core/strings/EnumConverter.h"
#include "core/text/StringHelper.h"
#include "engine/ui/templates/Template.h"
#include "progression/levels/TierLadder.h"
#include "state/player/PlayerLogic.h"

PANEL(CreateCreditAwardTierPanel, CreditAwardTierPanel, "CreditAwardTierPanel", BaseWidth)

// The list is ordered by names, so the highest tier gets the lowest number.
void CreditAwardTierPanel::CreateTierEntries() {
  for (int number = 0; number <= int(Tier::TourChampion); ++number) {
    const auto tier = Tier(number);
    if (!TierLadder::IsTierAllowed(tier)) continue;
    const auto& entry = tiers[tier] = Instantiate(rowTemplate, tierGrid->gameObject);
    entry->tierLabel->SetText(EnumConverter::TierItemToLocalizedString(tier));
    // TourChampion itself gets 0, and the tier with value 0 gets the number of TourChampion.
    entry->gameObject->name = ToText(int(Tier::TourChampion) - number) + "_" + entry->tierLabel->Text();
    entry->tierFooterSprite->SetActive(tier != Tier::Hack);
  }
}

void CreditAwardTierPanel::Init(const CreditAward* award) {
  CreateTierEntries();
  if (!award) return;
  const Player& player = *PlayerLogic::CurrentPlayer();
  earnsLabel->SetText(award->creditsAwarded);
  averageLabel->SetText(StringHelper::NumberOrDash(player.averageScore, "N1"));

  if (const auto next = tiers.find(EnumConverter::StringItemToTier(award->tier)); next != tiers.end()) {
    next->second->tierFooterSprite->SetActive(false);
    earnsParent->SetParent(next->second->markerSlot);
    // Hidden when the award belongs to the player's own tier, where the average goes into the same
    // slot.
    earnsParent->SetActive(next->first != player.tier);
  }
  if (const auto own = tiers.find(player.tier); own != tiers.end()) {
    // The map runs from the lowest tier up, so the third of eight tiers gives 3 / 8 = 0.375.
    highlightProgressBar->SetValue(float(std::distance(tiers.begin(), own) + 1) / float(tiers.size()));
    own->second->tierLabel->SetColor(colors::White);
    averageParent->SetParent(own->second->markerSlot);
    averageParent->SetActive(true);
    StartRoutine(CenterOn(Ref<GameObject>(own->second->gameObject)));
  }
}

Routine CreditAwardTierPanel::CenterOn(Ref<GameObject> entry) {
  // The rows were created just before this started, so the grid gets a frame to place them.
  co_await NextFrame();
  tierGrid->CenterOn(entry);
}
