/*
 * Creates a swatch for each variation of a piece and decides which one is marked. CreateSwatches
 * must run before AttachTo, which registers just the swatches that exist. In the styles row, a
 * choice is stored and marked by SetColorVariation, and RefreshStatus updates the locks, marks
 * again and reports whether the marked colour is worn.
 */
#include "avatar/wardrobe/entries/ApparelSwatches.h"

#include "engine/ui/templates/Template.h"
#include "shop/gear/GearLogic.h"
#include "ui/tweens/TweenSides.h"

void ApparelSwatches::CreateSwatches(const ApparelItem& shown) {
  item = shown;
  // Swatches are appended without clearing the list, so a second call would add them again.
  for (const auto& [code, position] : GearLogic::AllGearVariations(item)) {
    allSwatches.emplace_back(PartOf<Swatch>(Instantiate(swatchPrefab, swatchRow)));
    allSwatches.back()->Init(item, code, position);
  }
}

void ApparelSwatches::AttachTo(ClickListener& clicks) const {
  for (const auto& swatch : allSwatches) clicks.Attach(swatch->gameObject);
}

void ApparelSwatches::Refresh() {
  item.UpdateGearData();
  for (const auto& swatch : allSwatches) swatch->RefreshLockedState(item);
}

// ---- The row of styles
void ApparelEquipmentGearStylesEntry::Init(const ApparelItem& shown) {
  CreateSwatches(shown);
  colorName->SetText("");
}

void ApparelEquipmentGearStylesEntry::SetColorVariation(const std::string& code) {
  selectedCodeVariation = code;
  ResetHighlight(code);
}

bool ApparelEquipmentGearStylesEntry::RefreshStatus() {
  // The locks come first, because ChooseMarked reads them.
  Refresh();
  ResetHighlight(ChooseMarked());
  return GearLogic::IsAssetEquipped(markedVariation, true);
}

// Returns the chosen colour, else the worn one, else the newest unlocked one.
std::string ApparelEquipmentGearStylesEntry::ChooseMarked() const {
  if (!selectedCodeVariation.empty()) return selectedCodeVariation;
  std::string newest = item.assetId;
  for (const auto& swatch : allSwatches) {
    if (GearLogic::IsAssetEquipped(swatch->variationCode, true)) return swatch->variationCode;
    // Later swatches overwrite earlier ones: if A and B are unlocked, C is locked and none is
    // worn, B is marked. A lone swatch is taken even while locked.
    if (swatch->IsUnlocked() || allSwatches.size() == 1) newest = swatch->variationCode;
  }
  return newest;
}

void ApparelEquipmentGearStylesEntry::ResetHighlight(const std::string& code) {
  markedVariation = code;
  for (const auto& swatch : allSwatches) {
    // A code without a swatch leaves the name and highlight as they were.
    if (swatch->variationCode != code) continue;
    const std::string name = allSwatches.size() > 1 ? swatch->VariationDescription() : "";
    // Keeps the part before the first hyphen, so "Red-Home" gives "Red". Without a hyphen, find
    // returns npos and substr keeps the whole name.
    colorName->SetText(name.substr(0, name.find('-')));
    swatch->Highlight();
  }
}

// ---- The colour picker
void ApparelEquipmentColorPalette::Init(const ApparelItem& shown) {
  // Stays as the text unless a worn swatch below replaces it.
  SetDescription(GearLogic::GearAssetDescription(shown.assetId));
  CreateSwatches(shown);
  for (const auto& swatch : allSwatches) {
    if (!GearLogic::IsAssetEquipped(swatch->variationCode, false)) continue;
    SetDescription(swatch->VariationDescription());
    swatch->Highlight();
  }
}

Ref<ClickListener> ApparelEquipmentColorPalette::CreateClickListener() const {
  const auto clicks = ListenTo(backButton);
  AttachTo(*clicks);
  return clicks;
}

Routine ApparelEquipmentColorPalette::FadeOn() {
  gameObject->SetActive(true);
  co_await TweenSides::PlayAndWait(playTween, fadeOnTweenGroup);
}

Routine ApparelEquipmentColorPalette::FadeOff() {
  co_await TweenSides::PlayAndWait(playTween, fadeOffTweenGroup);
  // Deactivated only after the animation has ended, or the fade would not be seen.
  gameObject->SetActive(false);
}
