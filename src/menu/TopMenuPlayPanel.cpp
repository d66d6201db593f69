#include "menu/TopMenuPlayPanel.h"

#include "core/strings/StringTable.h"
#include "engine/ui/Widget.h"
#include "engine/ui/motion/Tweens.h"
#include "ui/ClickListener.h"

PANEL(CreateTopMenuPlayPanel, TopMenuPlayPanel, "TopMenuPlayPanel", BaseWidth)

// ---- A card
TopMenuPlayEntryMode TopMenuPlayEntry::Mode() const {
  return FindEnum<TopMenuPlayEntryMode>(*mode).value_or(TopMenuPlayEntryMode::None);
}
void TopMenuPlayEntry::Init(int place) {
  index = place;
  const auto properties = TopMenuLogic::FindProperties(Mode());
  if (!properties) return;
  panelName->SetText(properties->name);
  description->SetText(properties->description);
  type->SetText(StringTable::GetString(properties->isMultiplayer ? "Multiplayer.Multiplayer" : "Generic.Solo"));
  multiIcon->SetActive(properties->isMultiplayer);
  soloIcon->SetActive(!properties->isMultiplayer);
}
void TopMenuPlayEntry::SetFocus(bool isFocused) {
  const float size = isFocused ? 1 : 0.92f;
  TweenScale::Begin(gameObject, 0.12f, {size, size, 1});
}

// ---- The menu
void TopMenuPlayPanel::Init(const TopMenuLogic::Modes& modes) {
  for (const TopMenuPlayEntryMode mode : modes) {
    const auto prefab = std::ranges::find_if(roomEntryPrefab, [&](const auto& card) { return card->Mode() == mode; });
    if (prefab == roomEntryPrefab.end()) continue;
    const Ref<TopMenuPlayEntry> entry = Instantiate(*prefab, roomGrid);
    entry->Init(int(entries.size()));
    entries.push_back(entry);
    dots.push_back(Instantiate(roomEntryDotPrefab, dotGrid));
  }
  centerOnChild = roomGrid->Add<CenterOnChild>();
  centerOnChild->keepsViewFilled = true;
  centerOnChild->onCenter.Add(this, &TopMenuPlayPanel::OnCenter);
  StartRoutine(CenterFocusedCard());
}
Routine TopMenuPlayPanel::CenterFocusedCard() {
  if (entries.empty()) co_return;
  const std::size_t wanted = std::size_t(std::exchange(*TopMenuLogic::focusedCardIndex, 0));
  co_await EndOfFrame();  // the cards have their places
  centerOnChild->CenterOn(entries[wanted < entries.size() ? wanted : 0]->gameObject);
}
void TopMenuPlayPanel::OnCenter(GameObject* centered) {
  for (std::size_t i = 0; i < entries.size(); ++i) {
    const bool isFocused = entries[i]->gameObject == centered;
    entries[i]->SetFocus(isFocused);
    dots[i]->Find<Widget>()->SetAlpha(isFocused ? 1 : 0.35f);
  }
}

Ref<ClickListener> TopMenuPlayPanel::CreateClickListener() const {
  auto clicks = New<ClickListener>();
  for (const auto& entry : entries) clicks->Attach(&*entry->button);
  return clicks;
}
TopMenuPlayEntry* TopMenuPlayPanel::GetTopMenuPlayEntry(TopMenuPlayEntryMode mode) const {
  const auto found = std::ranges::find_if(entries, [&](const auto& entry) { return entry->Mode() == mode; });
  return found == entries.end() ? nullptr : &**found;
}
TopMenuPlayEntry* TopMenuPlayPanel::EntryOf(const GameObject* clicked) const {
  const auto found = std::ranges::find_if(entries, [&](const auto& entry) { return entry->gameObject == clicked; });
  return found == entries.end() ? nullptr : &**found;
}
