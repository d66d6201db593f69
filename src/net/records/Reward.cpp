/*
 * Turns a reward into a localised name and maps its fields to XML. The type decides whether the
 * name comes from the string table, the equipment repository or the gear logic.
 */
#include "net/records/Reward.h"

#include "core/strings/StringTable.h"
#include "shop/equipment/EquipmentDefRepository.h"
#include "shop/gear/GearLogic.h"

std::string Reward::GetDisplayName() const {
  switch (type) {
    case Type::AddCredits: return StringTable::GetString("Generic.Credits");
    case Type::AddCoins: return StringTable::GetString("Generic.Coins");
    // The plural needs more than one: a quantity of 2 takes "spins", while 1 and also 0 take the
    // singular key.
    case Type::AddSpins: return StringTable::GetString(quantity > 1 ? "spins" : "ScratcherPanel.Spin");
    case Type::AddScratchers: return StringTable::GetString(quantity > 1 ? "scratchers" : "ScratcherPanel.Scratcher");
    case Type::AddMysteryBox: return StringTable::GetString("TieredSpender.MysteryBox");
    case Type::AddItem:
    case Type::AddApparelPack: return EquipmentDefRepository::GetEquipmentItemName(code);
    case Type::AddGear: return GearLogic::GearNameFromEquipmentID(code);
    // Subscriptions, gear levels and invalid rewards end here with an empty name.
    default: return {};
  }
}

void Reward::Fields(XmlFields& f) {
  f.Attribute("Type", type);
  f.Attribute("Code", code);
  f.Attribute("Quantity", quantity);
  f.List("GearPacks", "e", gearPacks);
}
