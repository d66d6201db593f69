/*
 * Fills the panel from one tier message: texts first, then a card in the grid for each unlock that
 * has a known definition and is not an avatar. Without tier data the grid gets no cards.
 */
#include "progression/levels/TierUpPanel.h"

#include "engine/data/Text.h"
#include "engine/ui/templates/Template.h"
#include "shop/equipment/EquipmentDefRepository.h"

PANEL(CreateTierUpPanel, TierUpPanel, "TierUpPanel", BaseWidth)

void TierUpPanel::Init(const NewTierMessage& message) {
  tier->SetText(ToUpper(message.displayName));
  credits->SetText(ToText(message.credits, "N0"));
  if (message.tierData) CreateEntries(message.tierData->tier.unlocks);
}

void TierUpPanel::CreateEntries(const std::vector<NewLevelMessage::Item>& unlocks) {
  for (const auto& [id] : unlocks) {
    const auto definition = EquipmentDefRepository::Find(id);
    if (!definition || EqualsIgnoringCase(definition->zazUrazData.objectType, "avatar")) continue;
    Instantiate(cardTemplate, grid)->Init(definition, nullptr);
  }
}
