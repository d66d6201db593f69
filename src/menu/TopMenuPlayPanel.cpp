/*
 * Builds the cards of the play menu and, on mobile, keeps a row of dots in step with them.
 * ShowModes replaces the whole set, attaches the new buttons to the shared click listener and then
 * raises onNewCards; a card's index equals its position in entries, also after a removal. The
 * mobile panel centres a card once the grid is laid out, and OnCenter enlarges the centred card
 * and brightens the dot at the same position.
 */
#include "menu/TopMenuPlayPanel.h"

#include "core/strings/StringTable.h"
#include "data/images/ImageLoader.h"
#include "engine/ui/Widget.h"
#include "engine/ui/motion/Tweens.h"
#include "multiplayer/settings/GameModeLogic.h"

PANEL(CreateTopMenuPlayPanel, TopMenuPlayPanel, "TopMenuPlayPanel", BaseWidth)

// ---- A card
void TopMenuPlayEntry::Init(const TopMenuPlayEntryProperties& properties, int place) {
  mode = properties.mode;
  index = place;
  gameObject->name = NameOf(mode);
  panelName->SetText(properties.name);
  description->SetText(properties.description);
  type->SetText(StringTable::GetString(properties.isMultiplayer ? "Multiplayer.Multiplayer" : "Generic.Solo"));
  typeIcon->SetName(properties.isMultiplayer ? "account-multiple" : "account");
  modeIcon->SetName(properties.icon);
  ImageLoader::Load(this, GameModeLogic::ModeTexture(mode), roomTexture1, ImageLoader::SetActive);
}
void TopMenuPlayEntry::SetFocus(bool isFocused) {
  const float size = isFocused ? 1 : 0.92f;
  TweenScale::Begin(gameObject, 0.12f, {size, size, 1});
}

// ---- Cards
void TopMenuPlayBasePanel::ShowModes(const TopMenuLogic::Modes& modes, TopMenuPlayEntry* prefab,
                                     TopMenuPlayEntry* shootoutPrefab, GameObject* grid) {
  for (const auto& entry : entries) {
    clicks->Detach(&*entry->button);
    entry->gameObject->Destroy();
  }
  entries.clear();
  for (const TopMenuPlayEntryMode mode : modes) {
    const auto properties = TopMenuLogic::FindProperties(mode);
    if (!properties) continue;
    const bool isShootout = mode == TopMenuPlayEntryMode::Shootout;
    const Ref<TopMenuPlayEntry> entry = Instantiate(isShootout ? shootoutPrefab : prefab, grid);
    // Skipped modes leave no gap, as the number of cards so far is the index: if the second of
    // three modes has no properties, the third gets index 1.
    entry->Init(*properties, int(entries.size()));
    clicks->Attach(&*entry->button);
    entries.push_back(entry);
  }
  onNewCards.Raise();
}
TopMenuPlayEntry* TopMenuPlayBasePanel::GetTopMenuPlayEntry(TopMenuPlayEntryMode mode) const {
  const auto found = std::ranges::find_if(entries, [&](const auto& entry) { return entry->mode == mode; });
  return found == entries.end() ? nullptr : &**found;
}
TopMenuPlayEntry* TopMenuPlayBasePanel::EntryOf(const GameObject* clicked) const {
  const auto found = std::ranges::find_if(entries, [&](const auto& entry) { return entry->gameObject == clicked; });
  return found == entries.end() ? nullptr : &**found;
}

void TopMenuPlayBasePanel::RemoveTopMenuPlayEntry(TopMenuPlayEntryMode mode) {
  const auto* entry = GetTopMenuPlayEntry(mode);
  if (!entry) return;
  clicks->Detach(&*entry->button);
  entry->gameObject->Destroy();
  std::erase_if(entries, [&](const auto& one) { return &*one == entry; });
  // Closes the gap: when card 0 of three goes, cards 1 and 2 become 0 and 1, so that a click
  // stores the right place.
  for (std::size_t i = 0; i < entries.size(); ++i) entries[i]->index = int(i);
}

// ---- Panel with cards side by side
void TopMenuPlayPanel::Init(const TopMenuLogic::Modes& modes) {
  ShowModes(modes, roomEntryPrefab, shootoutEntryPrefab, roomGrid);
  // Made before OnCenter is connected, because it reads the dots by card position and needs one
  // for each card.
  for (std::size_t i = 0; i < entries.size(); ++i) dots.push_back(Instantiate(roomEntryDotPrefab, dotGrid));
  centerOnChild = roomGrid->Add<CenterOnChild>();
  centerOnChild->keepsViewFilled = true;
  centerOnChild->onCenter.Add(this, &TopMenuPlayPanel::OnCenter);
  StartRoutine(CenterFocusedCard());
}
void TopMenuPlayPanel::RemoveTopMenuPlayEntry(TopMenuPlayEntryMode mode) {
  TopMenuPlayBasePanel::RemoveTopMenuPlayEntry(mode);
  // Nothing to do if no card was removed. Otherwise the last dot goes, whichever card it was,
  // since the dots are all made alike.
  if (dots.size() <= entries.size()) return;
  dots.back()->Destroy();
  dots.pop_back();
}
Routine TopMenuPlayPanel::CenterFocusedCard() {
  if (entries.empty()) co_return;
  // Taking the index also resets it to 0, and does so before the wait. An index past the end falls
  // back to card 0, and a hidden card passes the focus to the next shown one: with 1 stored and
  // card 1 hidden, card 2 is centred. If no card from there on is shown, none is centred.
  const std::size_t wanted = std::size_t(std::exchange(*TopMenuLogic::focusedCardIndex, 0));
  co_await EndOfFrame();  // the grid has placed the cards
  // The shootout's card is inactive until its data is loaded.
  const auto isShown = [](const auto& entry) { return entry->gameObject->IsActive(); };
  const auto from = entries.begin() + std::ptrdiff_t(wanted < entries.size() ? wanted : 0);
  const auto shown = std::find_if(from, entries.end(), isShown);
  if (shown != entries.end()) centerOnChild->CenterOn((*shown)->gameObject);
}
void TopMenuPlayPanel::OnCenter(GameObject* centered) {
  for (std::size_t i = 0; i < entries.size(); ++i) {
    const bool isFocused = entries[i]->gameObject == centered;
    entries[i]->SetFocus(isFocused);
    dots[i]->Find<Widget>()->SetAlpha(isFocused ? 1 : 0.35f);
  }
}
