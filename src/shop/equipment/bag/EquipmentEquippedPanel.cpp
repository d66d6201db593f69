/*
 * Keeps the bag as a set of places and moves inventory entries in and out of them. Init fills the
 * places from the equipped clubs, EquipOrUnEquip changes them, and EquippedClubs reads them back,
 * so the places themselves hold the current state. Bag, balls, putter and irons have fixed places;
 * another club goes to an optional place that the player clicks. While that choice is open,
 * selectingOptionalClub keeps normal clicks from selecting a place.
 */
#include "shop/equipment/bag/EquipmentEquippedPanel.h"

#include "core/logging/DebugUtils.h"
#include "engine/ui/touch/PointerEvents.h"
#include "shop/equipment/ClubDef.h"
#include "shop/equipment/EquipmentLogic.h"
#include "ui/ClickListener.h"

PANEL(CreateEquipmentEquippedPanel, EquipmentEquippedPanel, "Equipment/EquipmentEquippedPanel", BaseWidth)

void EquipmentBanner::SetGoodOrBad(const Color& color, Mood mood) {
  sprite->SetColor(color);
  goodLabel->SetActive(mood == Mood::Good);
  badLabel->SetActive(mood == Mood::Bad);
}

void EquipmentEquippedPanel::Created() {
  for (const Place& place : AllPlaces()) {
    PointerEvents::Of(place->gameObject)->onClick.Add(this, &EquipmentEquippedPanel::OnClick);
  }
}

std::vector<EquipmentEquippedPanel::Place> EquipmentEquippedPanel::AllPlaces() const {
  std::vector<Place> places{bag, balls, putter, irons};
  places.insert(places.end(), optionalClubs.begin(), optionalClubs.end());
  return places;
}

void EquipmentEquippedPanel::Init(std::shared_ptr<const PlayerInventory> newInventory) {
  inventory = std::move(newInventory);
  const auto& equipped = inventory->equippedClubs;
  // Clears first, because EquipmentBagItem::Init keeps the old entry when it gets null.
  for (const Place& place : AllPlaces()) place->ClearData();
  bag->Init(equipped.equippedBag);
  balls->Init(equipped.equippedBall);
  putter->Init(equipped.equippedPutter);
  irons->Init(equipped.equippedIronSet);
  // Stops at the shorter list: with 9 places and 7 clubs the last two places stay empty, and clubs
  // beyond the last place are not shown.
  for (std::size_t i = 0; i < std::min(optionalClubs.size(), equipped.optionalClubs.size()); ++i) {
    optionalClubs[i]->Init(equipped.optionalClubs[i]);
  }
  BannerHighlight();
}

PlayerInventory::EquippedClubs EquipmentEquippedPanel::EquippedClubs() const {
  using std::dynamic_pointer_cast;
  PlayerInventory::EquippedClubs equipped;
  equipped.equippedBag = dynamic_pointer_cast<PlayerInventory::BagData>(bag->entry);
  equipped.equippedBall = dynamic_pointer_cast<PlayerInventory::BallData>(balls->entry);
  equipped.equippedIronSet = dynamic_pointer_cast<PlayerInventory::ClubSetData>(irons->entry);
  equipped.equippedPutter = dynamic_pointer_cast<PlayerInventory::ClubData>(putter->entry);
  for (const Place& place : optionalClubs) {
    // An empty place adds null, so positions survive: clubs in the first and third of three places
    // give club, null, club.
    equipped.optionalClubs.push_back(dynamic_pointer_cast<PlayerInventory::ClubData>(place->entry));
  }
  return equipped;
}

// Returns null for an optional club.
EquipmentEquippedPanel::Place EquipmentEquippedPanel::FindFixedPlace(
    const PlayerInventory::InventoryData& entry) const {
  if (entry.type == PlayerInventory::EquipmentType::Bag) return bag;
  if (entry.type == PlayerInventory::EquipmentType::Ball) return balls;
  if (dynamic_cast<const PlayerInventory::ClubSetData*>(&entry)) return irons;
  return entry.optionType == PlayerInventory::OptionType::Putter ? Place(putter) : nullptr;
}

PlayerInventory::Entry EquipmentEquippedPanel::EquippedComparableItem(const Entry& entry) const {
  // There is nothing to compare for an entry that is already equipped, or for a bag.
  if (entry->isEquipped || entry->type == PlayerInventory::EquipmentType::Bag) return nullptr;
  const auto typeOf = [](const Entry& club) {
    const auto* data = dynamic_cast<const PlayerInventory::ClubData*>(club.get());
    // An empty place or a club without a definition has the type "". Such a match can lead to an
    // empty place, which the last line turns into null.
    return data && data->clubDef ? data->clubDef->type : "";
  };
  Place place = FindFixedPlace(*entry);
  if (!place && EquipmentLogic::IsOptionalComparableClub(entry->optionType)) {
    const auto same =
        std::ranges::find(optionalClubs, typeOf(entry), [&](const Place& one) { return typeOf(one->entry); });
    if (same != optionalClubs.end()) place = *same;
  }
  return place && place->entry && place->entry->id != entry->id ? place->entry : nullptr;
}

// The caller has already toggled isEquipped, so the flag tells the wanted state: true puts the
// entry in a place, false takes it out.
Routine EquipmentEquippedPanel::EquipOrUnEquip(Entry entry) {
  if (!std::ranges::count(inventory->inventory, entry->id, &PlayerInventory::InventoryData::id)) {
    co_return DebugUtils::LogError("No item found to equip/unequip");
  }
  if (const Place place = FindFixedPlace(*entry)) {
    if (entry->isEquipped) {
      Put(place, entry);
    } else {
      place->ClearData();
    }
    co_return BannerHighlight();
  }
  for (const Place& place : optionalClubs) {
    // Taking out an optional club needs no choice of place. The banners can stay as they are,
    // since AllMandatoryEquipment does not look at optional places.
    if (!entry->isEquipped && place->entry && place->entry->id == entry->id) co_return place->ClearData();
  }
  co_await OnOptionalClub(entry);
}

void EquipmentEquippedPanel::Put(const Place& place, const Entry& entry) {
  // The copy keeps the old item alive while its place is refilled. Its flag is cleared before the
  // event, so listeners see it as unequipped. Putting the same entry back raises no event.
  if (const Entry before = place->entry; before && before != entry) {
    before->isEquipped = false;
    OnUnEquip.Raise(before);
  }
  place->Init(entry);
}

// The entry is taken by value, so the coroutine holds it while it waits for the click.
Routine EquipmentEquippedPanel::OnOptionalClub(Entry entry) {
  ShowChoiceOfPlace(true);
  // The mask takes the clicks that miss the optional places, so these end the wait too.
  const auto clicks = ListenTo(slotMask);
  for (const Place& place : optionalClubs) clicks->Attach(place->gameObject);
  co_await clicks;
  if (auto* place = clicks->Pop()->Find<EquipmentBagItem>()) {
    Put(Place(place), entry);
  } else {
    // A click on the mask has no EquipmentBagItem and cancels the choice. The flag is toggled back
    // to undo the caller's change: a club marked as equipped becomes unequipped again.
    entry->isEquipped = !entry->isEquipped;
  }
  clicks->DetachAll();
  ShowChoiceOfPlace(false);
  // Must come last: ShowChoiceOfPlace(false) sets the required banner to Good and hides the marks
  // for missing items, and this restores both where something is missing.
  BannerHighlight();
}

void EquipmentEquippedPanel::ShowChoiceOfPlace(bool isChoosing) {
  using enum EquipmentBanner::Mood;
  selectingOptionalClub = isChoosing;
  slotMask->SetActive(isChoosing);
  for (const Place& place : std::vector<Place>{bag, balls, putter, irons}) {
    // During the choice the fixed places are dimmed, with pictures at half opacity, while the
    // optional ones are highlighted. Afterwards all return to the normal colour.
    place->SetColorAndAlpha(isChoosing ? disabledColor : normalItemColor, isChoosing ? 0.5F : 1);
  }
  for (const Place& place : optionalClubs) place->SetHighlight(isChoosing ? optionalColor : normalItemColor);
  bagHighlight->SetGoodOrBad(isChoosing ? disabledColor : normalColor, Good);
  requiredHighlight->SetGoodOrBad(isChoosing ? disabledColor : normalColor, Good);
  optionalHighlight->SetGoodOrBad(isChoosing ? optionalColor : normalColor, isChoosing ? Bad : Good);
  OnOptionalClubSelection.Raise(isChoosing);
}

void EquipmentEquippedPanel::BannerHighlight() {
  using enum EquipmentBanner::Mood;
  // With just the putter missing, the banner turns Bad and the putter is marked, while irons and
  // balls look normal. The bag itself is not required.
  const bool isComplete = AllMandatoryEquipment();
  requiredHighlight->SetGoodOrBad(isComplete ? normalColor : requiredColor, isComplete ? Good : Bad);
  for (const Place& place : std::vector<Place>{irons, balls, putter}) {
    if (place->entry) {
      place->SetHighlight(normalItemColor);
    } else {
      place->SetRequired(requiredColor);
    }
  }
}

void EquipmentEquippedPanel::OnClick(GameObject* clicked) {
  constexpr float selectedAlpha = 64 / 255.0F;
  // The places keep this handler during the choice, so without this test the click that picks a
  // place would also select it.
  if (selectingOptionalClub) return;
  auto* selected = clicked->Find<EquipmentBagItem>();
  // Places are matched by type, not identity, so several places with the same type are faded
  // together, to about a quarter opacity. An empty place still has the type of its last entry.
  for (const Place& place : AllPlaces()) place->background->SetAlpha(place->type == selected->type ? selectedAlpha : 1);
  OnClubSelection.Raise(selected);
}
