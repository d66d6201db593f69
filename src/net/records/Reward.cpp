#include "net/records/Reward.h"

#include "core/strings/StringTable.h"
#include "engine/data/Format.h"
#include "player/PlayerLogic.h"
#include "shop/equipment/EquipmentDefRepository.h"

static std::string GearName(const std::string& equipmentId) {
  const auto& player = PlayerLogic::CurrentPlayer();
  const bool isMale = player && player->gender == Gender::Male;
  return StringTable::GetString(
      Format("Gear_{0}_Name_{1}", {EquipmentDefRepository::GetGearCodeFromID(equipmentId), isMale ? "Vovi" : "Zori"}));
}

std::string Reward::GetDisplayName() const {
  switch (type) {
    case Type::AddCredits: return StringTable::GetString("Generic.Credits");
    case Type::AddCoins: return StringTable::GetString("Generic.Coins");
    case Type::AddSpins: return StringTable::GetString("ScratcherPanel.Spin");
    case Type::AddScratchers: return StringTable::GetString("ScratcherPanel.Scratcher");
    case Type::AddMysteryBox: return StringTable::GetString("TieredSpender.MysteryBox");
    case Type::AddItem:
    case Type::AddApparelPack: return EquipmentDefRepository::GetEquipmentItemName(code);
    case Type::AddGear: return GearName(code);
    default: return {};
  }
}

void Reward::Fields(XmlFields& f) {
  f.Attribute("Type", type);
  f.Attribute("Code", code);
  f.Attribute("Quantity", quantity);
  f.List("GearPacks", "e", gearPacks);
}
