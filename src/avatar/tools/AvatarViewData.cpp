/*
 * Keeps the options of the avatar viewer and the index chosen in each list. LoadOptions fills the
 * lists from the avatar configuration, using the chosen gender for the wearables, and the panel
 * then changes them by Choose or ChooseSet. GetSelectedItemList turns the choices into the ids
 * from which a figure is built.
 */
#include "avatar/tools/AvatarViewData.h"

#include "avatar/AvatarLogic.h"
#include "avatar/AvatarLogicOptions.h"

void AvatarViewData::List::Choose(std::string_view option) {
  const auto found = std::ranges::find(options, option);
  index = found == options.end() ? 0 : std::size_t(found - options.begin());
}
// The choice is kept by position, not by name: index 3 stays 3 in a list of five, but becomes 0 in
// a list of two.
void AvatarViewData::List::Replace(std::vector<std::string> others) {
  options = std::move(others);
  if (index >= options.size()) index = 0;
}

bool AvatarViewData::LoadOptions() {
  if (!*AvatarAssetConfig::instance || !*AvatarCustomizationConfig::instance) return false;
  // Sets the flag and tests its old value in one step. Clearing the flag makes the next call read
  // the lists again.
  if (std::exchange(customConfigLoaded, true)) return true;
  // Comes before the wearables, which are looked up for the chosen gender.
  gender.Replace({AvatarLogic::MaleAvatarAssetId(), AvatarLogic::FemaleAvatarAssetId()});
  for (const WearableSlot slot : AllOf<WearableSlot>()) {
    if (slot != WearableSlot::Arms) wearables[slot].Replace(AvatarLogic::GetWearableStringList(slot, gender.Chosen()));
  }
  set.Replace(AvatarLogic::GetAllWearableSetsIds());
  return true;
}

std::string AvatarViewData::GetWearableConfig(WearableSlot slot) const {
  const auto found = wearables.find(slot);
  return found == wearables.end() ? "" : found->second.Chosen();
}

std::vector<std::string> AvatarViewData::GetSelectedItemList() const {
  std::vector<std::string> ids;
  for (const auto& [slot, list] : wearables) {
    if (!list.Chosen().empty()) ids.push_back(list.Chosen());
  }
  return ids;
}

// Changes nothing if the set or the definition for the chosen gender is unknown.
void AvatarViewData::ChooseSet(std::string_view id) {
  const auto* outfit = AvatarLogic::GetWearableSet(id);
  const auto def = AvatarLogic::FindAvatarAssetDef(gender.Chosen());
  if (!outfit || !def) return;
  set.Choose(id);
  const bool isFemale = gender.Chosen() == AvatarLogic::FemaleAvatarAssetId();
  for (const std::string& wearableId : isFemale ? outfit->femaleWearableSet : outfit->maleWearableSet) {
    const WearableDef* wearable = AvatarLogic::GetWearable(wearableId, *def);
    if (!wearable) return;
    const bool isLeftOut = wearable->slot == WearableSlot::Hair || wearable->slot == WearableSlot::Arms;
    if (!isLeftOut) wearables[wearable->slot].Choose(wearableId);
  }
}
