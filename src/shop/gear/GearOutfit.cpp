/*
 * Keeps the current player's two outfits, one for stats and one for looks, and reads, changes,
 * saves and reports them. Slot access goes through the outfitSlots table, which ties a slot's name
 * to its code and asset id in PlayerEquippedGear. Changes are made in place on the player;
 * CreateSaveRequest copies them into a request, and HandlePlayerGearChange overwrites both outfits
 * with those of the reply.
 */
#include "avatar/ApparelItem.h"
#include "core/logging/DebugUtils.h"
#include "net/api/equipment/SetPlayerEquippedGearRequest.h"
#include "shop/gear/GearLogic.h"
#include "shop/gear/SponsorLogic.h"
#include "state/player/PlayerLogic.h"
#include "state/player/PlayerRules.h"

namespace GearLogic {
struct OutfitSlot {
  std::string_view name;
  const char* reportedAs;  // name in analytics events
  std::string PlayerEquippedGear::* code;
  std::string PlayerEquippedGear::* assetId;
};
// A slot missing here would drop out everywhere the table is used: lookups would give an empty
// string, equipping would do nothing, and gender switches and analytics would pass it by.
static constexpr OutfitSlot outfitSlots[] = {
    {"Headwear", "Hat", &PlayerEquippedGear::headwearCode, &PlayerEquippedGear::headwearAssetId},
    {"Glove", "Glove", &PlayerEquippedGear::gloveCode, &PlayerEquippedGear::gloveAssetId},
    {"Footwear", "Shoes", &PlayerEquippedGear::footwearCode, &PlayerEquippedGear::footwearAssetId},
    {"Shirt", "Shirt", &PlayerEquippedGear::shirtCode, &PlayerEquippedGear::shirtAssetId},
    {"Pants", "Pants", &PlayerEquippedGear::pantsCode, &PlayerEquippedGear::pantsAssetId},
};
static const OutfitSlot* FindOutfitSlot(std::string_view name) {
  const auto found = std::ranges::find(outfitSlots, name, &OutfitSlot::name);
  return found == std::end(outfitSlots) ? nullptr : found;
}

// Gives a reference into the current player, so callers can assign through it. Without a player it
// hands out one shared outfit that is emptied on each call: writes to it don't last, and both
// outfits are then the same object.
static PlayerEquippedGear& OwnOutfit(PlayerEquippedGear Player::* which) {
  static ProcessWide<PlayerEquippedGear> nobodys;
  const auto& player = PlayerLogic::CurrentPlayer();
  return player ? *player.*which : *nobodys = {};
}
PlayerEquippedGear& EquippedGear() { return OwnOutfit(&Player::playerEquippedGear); }
PlayerEquippedGear& AppearanceGear() { return OwnOutfit(&Player::playerAppearanceGear); }
PlayerEquippedGear& GearForView() {
  const auto& player = PlayerLogic::CurrentPlayer();
  return player && player->viewState == Player::ApparelViewState::Stats ? EquippedGear() : AppearanceGear();
}
// Unlike GearForView, this serves whichever player is given, and the looks outfit must be enabled
// as well as in view to be chosen.
const PlayerEquippedGear& AvatarVisualGear(const Player& player) {
  const bool showsLooks = player.apparelAppearanceEnabled && player.viewState == Player::ApparelViewState::Appearance;
  return showsLooks ? player.playerAppearanceGear : player.playerEquippedGear;
}

void SetGear(const PlayerEquippedGear& gear) { EquippedGear() = gear; }
void SetAppearanceGear(const PlayerEquippedGear& gear) { AppearanceGear() = gear; }
Ref<SetPlayerEquippedGearRequest> CreateSaveRequest() {
  const auto request = New<SetPlayerEquippedGearRequest>();
  request->playerEquippedGear = EquippedGear();
  // Without the unlock, the looks outfit in the request stays as it was when the request was
  // created.
  if (PlayerLogic::HasAppearanceGearUnlocked()) request->playerAppearanceGear = AppearanceGear();
  return request;
}
void HandlePlayerGearChange(const SetPlayerEquippedGearResponse& reply) {
  SetGear(reply.playerEquippedGear);
  SetAppearanceGear(reply.playerAppearanceGear);
}

std::string GearCodeForSlot(const PlayerEquippedGear& gear, std::string_view slot) {
  const OutfitSlot* found = FindOutfitSlot(slot);
  return found ? gear.*found->code : "";
}
std::string EquippedAssetIdForSlot(const PlayerEquippedGear& gear, std::string_view slot) {
  const OutfitSlot* found = FindOutfitSlot(slot);
  return found ? gear.*found->assetId : "";
}
bool IsEquipped(const GearDef& def, const PlayerEquippedGear& gear) {
  return std::ranges::any_of(outfitSlots, [&](const OutfitSlot& slot) { return gear.*slot.code == def.code; });
}
bool IsAssetEquipped(std::string_view assetId, bool checkView) {
  const PlayerEquippedGear& gear = checkView ? GearForView() : EquippedGear();
  return std::ranges::any_of(outfitSlots, [&](const OutfitSlot& slot) { return gear.*slot.assetId == assetId; });
}
ApparelItem EquippedItemForSlot(std::string_view slot, bool checkView) {
  const PlayerEquippedGear& gear = checkView ? GearForView() : EquippedGear();
  const GearDef* def = GearDefFor(GearCodeForSlot(gear, slot));
  // The error doesn't end the call: the item returned then has a null gear, which callers must
  // check for.
  if (!def) DebugUtils::LogError("No equipped item for slot : " + std::string(slot));
  return {def, EquippedAssetIdForSlot(gear, slot)};
}

void EquipGear(PlayerEquippedGear& gear, const std::string& gearCode, const std::string& assetId,
               std::string_view slot) {
  const OutfitSlot* found = FindOutfitSlot(slot);
  if (!found) return;
  gear.*found->code = gearCode;
  gear.*found->assetId = assetId;
}
// An item without gear changes nothing. The slot comes from the gear's definition, and a non-empty
// override replaces the item's own asset id.
void EquipGear(PlayerEquippedGear& gear, const ApparelItem& item, const std::string& assetIdOverride) {
  if (!item.gear) return;
  EquipGear(gear, item.gear->code, assetIdOverride.empty() ? item.assetId : assetIdOverride, item.gear->slot);
}

// Returns the same look for the given figure, or null. Each level lists the men's wearable first.
static const std::string* FindCounterpart(const GearDef& def, const std::string& assetId, bool isMale) {
  const std::string* counterpart = nullptr;
  for (const GearDef::GearLevel& level : def.levels) {
    const std::vector<std::string>& unlocks = level.assetUnlocks;
    // Index 0 is the men's wearable and 1 the women's; a lone entry serves both. With unlocks {A,
    // B}, wearing B gives A for a man and B for a woman. The loop runs on after a match, so the
    // last level that lists the asset decides.
    if (std::ranges::find(unlocks, assetId) != unlocks.end())
      counterpart = &unlocks[isMale || unlocks.size() < 2 ? 0 : 1];
  }
  return counterpart;
}
// True means that a counterpart was found, even if it is the asset already worn. The gear code
// stays the same; only the asset id is replaced.
static bool SwitchSlotForGender(PlayerEquippedGear& gear, const OutfitSlot& slot, bool isMale) {
  const GearDef* def = GearDefFor(gear.*slot.code);
  if (!def) return false;
  const std::string* counterpart = FindCounterpart(*def, gear.*slot.assetId, isMale);
  if (!counterpart) {
    DebugUtils::LogError("Unable to find gender matching gear for: " + def->code);
    return false;
  }
  gear.*slot.assetId = *counterpart;
  return true;
}
static bool SwitchForGender(PlayerEquippedGear& gear, PlayerEquippedGear& appearanceGear, bool isMale) {
  bool hasSwitched = false;
  for (const OutfitSlot& slot : outfitSlots) {
    // The operator |= doesn't short-circuit, so both outfits are handled in every slot; with ||
    // the first success would skip the rest.
    hasSwitched |= SwitchSlotForGender(gear, slot, isMale);
    hasSwitched |= SwitchSlotForGender(appearanceGear, slot, isMale);
  }
  return hasSwitched;
}
bool SwitchGearForGender(bool isMale) { return SwitchForGender(EquippedGear(), AppearanceGear(), isMale); }
// Works on the player it is given, whereas SwitchGearForGender changes the current one.
void FitClothes(Player& player) {
  if (player.mobileAvatarAssetId.empty()) return;  // the player's figure is unknown
  SwitchForGender(player.playerEquippedGear, player.playerAppearanceGear, PlayerLogic::IsMale(player));
}

std::map<std::string, std::string> PlayerGearData() {
  std::map<std::string, std::string> data;
  data["Sponsor"] = SponsorLogic::IsSponsorshipActive()        ? PlayerLogic::CurrentPlayer()->activeSponsorCode
                    : SponsorLogic::IsSponsorInWaitingPeriod() ? "OnCooldown"
                                                               : "NotActivated";
  for (const OutfitSlot& slot : outfitSlots) {
    const std::string code = EquippedGear().*slot.code, name = slot.reportedAs;
    data[name + "Apparel"] = code;
    // Default gear is reported as level 0 without asking for its level. Headwear at level 3 gives
    // "HatApparel" with its code and "HatLevel" with "3".
    data[name + "Level"] = std::to_string(IsDefaultGear(code) ? 0 : CurrentLevelForGearCode(code));
  }
  return data;
}
}  // namespace GearLogic
