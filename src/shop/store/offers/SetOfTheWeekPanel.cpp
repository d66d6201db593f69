/*
 * Lists the clubs of a set and shows the selected one beside the list. Init() creates a slot for
 * each club; SetCurrentSelection() then marks one slot and rebuilds the pictures and the
 * statistics for it. The details are stored in the slot, so the command can select it again
 * without a request. The click listener covers the close button, the slots and the present
 * pictures, so it has to be requested again after a selection.
 */
#include "shop/store/offers/SetOfTheWeekPanel.h"

#include "core/strings/StringTable.h"
#include "data/images/ImageLoader.h"
#include "engine/data/Text.h"
#include "shop/catalogue/ZazUrazLogic.h"
#include "shop/gear/GearLogic.h"
#include "shop/store/card/ClubAttributesEntry.h"
#include "shop/store/card/TopShopItemCoreEntry.h"
#include "ui/tweens/PlayTweenHelper.h"

PANEL(CreateSetOfTheWeekPanel, SetOfTheWeekPanel, "TopEquipment/EquipmentSetPanel", BaseWidth)

static constexpr int animatePanelInTweenGroup = 10, animatePanelOutTweenGroup = -10;

// Compares the whole text, so "PW" isn't caught by the entry for "W" or "P". Both "W" and "SW"
// give the sand wedge's name, and an unknown type gives an empty string.
std::string SetOfTheWeekPanel::ClubSelection::GetClubType(std::string_view letter) {
  static constexpr std::pair<std::string_view, const char*> keys[] = {
      {"D", "Generic.driver"},    {"3W", "Generic.Wood"},          {"H", "Generic.hybrid"},
      {"I", "Generic.irons"},     {"W", "Generic.SandWedge"},      {"SW", "Generic.SandWedge"},
      {"LW", "Generic.LobWedge"}, {"PW", "Generic.PitchingWedge"}, {"P", "Generic.putter"}};
  for (const auto& [known, key] : keys) {
    if (letter == known) return ToUpper(StringTable::GetExpandedString(key));
  }
  return {};
}

void SetOfTheWeekPanel::ClubSelection::Init(const std::shared_ptr<Item>& club) {
  clubItem = club;
  const auto* stats = dynamic_cast<const Item::Club*>(club.get());
  clubLabel->SetText(club->name);
  // An item that isn't an Item::Club has no type to look up and gets an empty label.
  clubLetterLabel->SetText(stats ? GetClubType(stats->clubType) : "");
  ShowChosen(false);
  ImageLoader::Load(this, GearLogic::TextureUrl(*club), clubIconTexture);
}
// Init() loads the icon under this slot as its key, so the slot removes itself from the loader
// when it goes.
void SetOfTheWeekPanel::ClubSelection::Destroyed() { ImageLoader::Remove(this); }

void SetOfTheWeekPanel::Init(const ItemList& itemList) {
  for (const auto& club : itemList.items) {
    const Ref<ClubSelection> slot(PartOf<ClubSelection>(Instantiate(clubSelectionPrefab, clubList)));
    // Numbered by the slots made so far: Club_0, Club_1 and so on.
    slot->gameObject->name = "Club_" + std::to_string(clubSelection.size());
    slot->Init(club);
    clubSelection.push_back(slot);
  }
  nameLabel->SetText("");
}

Ref<ClickListener> SetOfTheWeekPanel::CreateClickListener() const {
  clickListener->Attach(closeButton);
  for (const auto& slot : clubSelection) clickListener->Attach(slot->gameObject);
  // Before the first selection there are no pictures, and so no thumbnails to add.
  if (currentImages) clickListener->Append(currentImages->CreateClickListener());
  return clickListener;
}

void SetOfTheWeekPanel::SetCurrentSelection(ClubSelection& slot, const std::shared_ptr<ItemWrapper>& wrapper) {
  if (!slot.itemWrapper) slot.itemWrapper = wrapper;
  // The old entries belong to the previous club; without this they would stay in the locators
  // beside the new ones.
  if (currentEntry) currentEntry->gameObject->Destroy();
  if (currentImages) currentImages->gameObject->Destroy();
  // Compares addresses, so the mark moves to this slot and leaves the others.
  for (ClubSelection* other : clubSelection) other->ShowChosen(other == &slot);

  ZazUrazLogic::SetSelectedItem(wrapper->item);
  currentImages = Instantiate<TopShopItemCoreEntry>(TopShopItemCoreEntry::templateName, clubImagesLocator);
  currentImages->Init(wrapper->item);
  currentEntry = Instantiate<ClubAttributesEntry>(ClubAttributesEntry::templateName, clubEntryLocator);
  currentEntry->Init(wrapper->item, ItemInfoOverlayEntry::storeTemplate);
  nameLabel->SetText(wrapper->item->name);
}

void SetOfTheWeekPanel::ChangeVariation(const TopShopItemVariationsEntry& entry) {
  // Does nothing until a club has been selected.
  if (currentImages) currentImages->ChangeVariation(entry);
}
// Hands the tween's routine to the caller, who must await it to know when the panel is in place.
Routine SetOfTheWeekPanel::AnimatePanelIn() {
  return PlayTweenHelper::PlayTweenAndWaitForFinish(playTween, animatePanelInTweenGroup);
}
Routine SetOfTheWeekPanel::AnimatePanelOut() {
  return PlayTweenHelper::PlayTweenAndWaitForFinish(playTween, animatePanelOutTweenGroup);
}
