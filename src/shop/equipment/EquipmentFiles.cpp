/*
 * Turns an equipment XML file into definitions in the repository. `EquipmentFile` describes the
 * file and its handler; the handler gets an `EquipmentConfig`, in which all kinds of definitions
 * are gathered in one list, and adds them one by one. `Kinds` links the element names to the types
 * to create.
 */
#include "shop/equipment/EquipmentFiles.h"

#include "avatar/AvatarDef.h"
#include "shop/equipment/BallSetDef.h"
#include "shop/equipment/ClubSetDef.h"
#include "shop/equipment/EquipmentDefRepository.h"
#include "shop/gear/GearItemDef.h"
#include "shop/gear/PowerUpDef.h"

namespace {
using Defs = std::vector<std::shared_ptr<EquipmentDef>>;

// The XML elements that hold definitions. Some files put them into a list element, whose name varies.
const XmlKinds<EquipmentDef>& Kinds() {
  // Built at the first call and then shared. Two names, `powerUpDef` and `powerUpOptionSet`,
  // create the same type. A new kind of definition needs an entry here to be read.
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
  static constexpr const char* XmlName = "avatars|bags|response|zazUraz";

  Defs defs;
  void Fields(XmlFields& f) {
    // Null stands for definitions without a list element around them. The loop below reads the
    // lists and appends to the same `defs`.
    f.Kinds(nullptr, defs, Kinds());
    for (const char* list : {"clubs", "balls", "powerUps", "itemSets", "gearPacks", "gearItems"}) {
      f.Kinds(list, defs, Kinds());
    }
  }
};

}  // namespace

DefinitionFile EquipmentFile(std::string path, std::string attemptText, void (*removeOld)()) {
  return {std::move(path), DefinitionFile::Store::Media, std::move(attemptText),
          LoadServerAssetsCommand::HandleXml<EquipmentConfig>([removeOld](const EquipmentConfig& config) {
            // Must run before the loop: afterwards it would also remove the definitions just
            // added. As it sits in the handler, the old ones stay available until the new file has
            // been read.
            removeOld();
            for (const auto& def : config.defs) EquipmentDefRepository::Add(def);
          })};
}
void RemoveStoreDefinitions() {
  // The test is a dynamic cast, so derived types go as well: `ClubSetDef` covers
  // `ClubOptionSetDef`, and `PowerUpDef` covers the entries read from `powerUpOptionSet`.
  EquipmentDefRepository::RemoveAll<BagOptionSetDef, BallSetDef, ClubSetDef, PowerUpDef>();
}
