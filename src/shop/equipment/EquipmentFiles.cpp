#include "shop/equipment/EquipmentFiles.h"

#include "avatar/AvatarDef.h"
#include "shop/equipment/BallSetDef.h"
#include "shop/equipment/EquipmentDefRepository.h"
#include "shop/gear/GearItemDef.h"
#include "shop/gear/PowerUpDef.h"

namespace {
using Defs = std::vector<std::shared_ptr<EquipmentDef>>;

// The elements that stand for definitions. Files hold them in lists of different names, or without one.
const XmlKinds<EquipmentDef>& Kinds() {
  static const XmlKinds<EquipmentDef> kinds{
      {"avatarDef", Make<EquipmentDef, AvatarDef>},
      {"clubDef", Make<EquipmentDef, ClubDef>},
      {"bagDef", Make<EquipmentDef, BagDef>},
      {"ballSet", Make<EquipmentDef, BallSetDef>},
      {"powerUpDef", Make<EquipmentDef, PowerUpDef>},
      {"bagOptionSet", Make<EquipmentDef, BagOptionSetDef>},
      {"ballOptionSet", Make<EquipmentDef, BallOptionSetDef>},
      {"clubSet", Make<EquipmentDef, ClubSetDef>},
      {"clubOptionSet", Make<EquipmentDef, ClubOptionSetDef>},
      {"powerUpOptionSet", Make<EquipmentDef, PowerUpDef>},
      {"gearPackDef", Make<EquipmentDef, GearPackDef>},
      {"gearItemDef", Make<EquipmentDef, GearItemDef>},
  };
  return kinds;
}
struct EquipmentConfig {
  Defs defs;
  void Fields(XmlFields& f) {
    f.Kinds(nullptr, defs, Kinds());
    for (const char* list : {"clubs", "balls", "powerUps", "itemSets", "gearPacks", "gearItems"}) {
      f.Kinds(list, defs, Kinds());
    }
  }
};

// A file replaces what it holds: `Old` are the kinds that are only there.
template <class... Old>
DefinitionFile File(std::string path) {
  return {std::move(path), DefinitionFile::Store::Media,
          LoadServerAssetsCommand::HandleXml<EquipmentConfig>([](const EquipmentConfig& config) {
            EquipmentDefRepository::RemoveAll<Old...>();
            for (const auto& def : config.defs) EquipmentDefRepository::Add(def);
          })};
}
}  // namespace

std::vector<DefinitionFile> EquipmentFiles() {
  return {File<AvatarDef>("avatars.xml"),
          File<ClubDef>("clubs.xml"),
          File<BagDef>("bags.xml"),
          File("balls.xml"),
          File("PowerUps.xml"),
          File("zazuraz.xml"),
          File<GearPackDef, GearItemDef>("GearItems.xml")};
}
void RemoveStoreDefinitions() {
  EquipmentDefRepository::RemoveAll<BagOptionSetDef, BallSetDef, ClubSetDef, PowerUpDef>();
}
