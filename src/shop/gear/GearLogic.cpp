#include "shop/gear/GearLogic.h"

#include "devices/SwingDeviceManager.h"
#include "options/PlayerPrefsHelper.h"
#include "player/PlayerLogic.h"
#include "shop/gear/GearConfig.h"

namespace GearLogic {
bool IsDefaultGear(std::string_view gearCode) {
  return std::ranges::any_of(GearConfigRepository::Config().defaultGear,
                             [&](const GearConfig::DefaultGear& gear) { return gear.gearCode == gearCode; });
}

static bool IsForSlot(std::string_view gearCode, std::string_view slot) {
  return std::ranges::any_of(GearConfigRepository::Config().gearDefs,
                             [&](const GearDef& def) { return def.code == gearCode && def.slot == slot; });
}
int GearCountForSlotCode(std::string_view slot) {
  const auto player = PlayerLogic::CurrentPlayer();
  if (!player) return 0;
  return int(std::ranges::count_if(player->playerGearProgress.allGearProgressData, [&](const auto& piece) {
    return IsForSlot(piece.gearCode, slot) && !IsDefaultGear(piece.gearCode);
  }));
}
int GearCountForAllSlotCodes() {
  if (SwingDeviceManager::IsDeviceMode()) return 0;
  static constexpr std::pair<const char*, const char*> slots[] = {{"Headwear", "apparel.headwearCount"},
                                                                  {"Shirt", "apparel.shirtCount"},
                                                                  {"Pants", "apparel.pantsCount"},
                                                                  {"Glove", "apparel.gloveCount"},
                                                                  {"Footwear", "apparel.footwearCount"}};
  int count = 0;
  for (const auto& [slot, seen] : slots) count += GearCountForSlotCode(slot) - PlayerPrefsHelper::GetInt(seen);
  return count;
}
}  // namespace GearLogic
