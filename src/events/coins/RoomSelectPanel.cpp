/*
 * Builds the row of tiles with their dots and passes taps on to whoever listens to
 * `OnPlayerSelection`. `rooms` holds each coin room for lookups by name, while `entries` holds
 * just the tiles visible at the start, and its indexes are what the last played room and the dots
 * refer to. `Init` must run first, as it creates `centerOnChild` and fills both lists;
 * `CenterObject` can then scroll.
 */
#include "events/coins/RoomSelectPanel.h"

#include "core/settings/PlayerPrefsHelper.h"
#include "core/settings/PlayerPrefsKey.h"
#include "engine/data/Format.h"
#include "engine/ui/templates/Template.h"
#include "events/coins/RoomDotEntry.h"
#include "events/coins/RoomSelectEntry.h"
#include "shop/gear/SponsorLogic.h"
#include "shop/gear/sponsors/SponsorStrip.h"
#include "state/player/PlayerLogic.h"
#include "tutorial/state/FTELogic.h"

RoomSelectPanel::RoomSelectPanel() = default;
RoomSelectPanel::~RoomSelectPanel() = default;

PANEL(CreateRoomSelectPanel, RoomSelectPanel, "RoomSelectPanel", BaseWidth)

void RoomSelectPanel::Init(const std::vector<RiskPool>& pools, RoomSelectEntryBase* shootoutsEntry) {
  centerOnChild = roomGrid->Add<CenterOnChild>();
  centerOnChild->keepsViewFilled = true;
  centerOnChild->onFinished.Add(this, &RoomSelectPanel::RefreshDots);
  if (shootoutsEntry) {
    shootoutsEntry->gameObject->SetParent(roomGrid);
    shootoutsEntry->gameObject->SetActive(true);
    // `AddEntry` names the dot, so it must exist by then.
    shootoutsEntry->dotEntry = Instantiate(roomDotEntryPrefab, dotGrid);
    shootoutsEntry->dotEntry->Init(false);
    AddEntry(shootoutsEntry, true);
  }
  for (const RiskPool& pool : pools) {
    const Ref<RoomSelectEntry> room = rooms.emplace_back(Instantiate(roomEntryPrefab, roomGrid));
    room->Init(pool, Instantiate(roomDotEntryPrefab, dotGrid));
    // `Init` of the tile has decided by now whether it is visible, be it for the player's tier or
    // for unreadable amounts.
    AddEntry(room, room->gameObject->IsActive());
  }
  ShowDivision();
  InitSponsor();
}

void RoomSelectPanel::ShowDivision() {
  // A negative division is shown as 0.
  division->SetDivisionProgress(std::max(PlayerLogic::CurrentPlayer()->currentWeeklyDivision, 0));
}

void RoomSelectPanel::AddEntry(RoomSelectEntryBase* entry, bool isVisible) {
  // Hidden tiles use up a number, too: if the second of three is hidden, `entries` holds 00 and
  // 02. So the number in a name isn't an index into `entries`.
  const std::string number = Format("{0:D2}", {m_EntryIndex++});
  entry->gameObject->name = "RoomEntry_" + number;
  entry->dotEntry->gameObject->name = "RoomDotEntry_" + number;
  // The plain pointer stays valid because `rooms` keeps the coin rooms and `entries` the shootout
  // tile.
  entry->button->onClick.Add(this, [this, entry](GameObject*) { OnEntryClick(entry); });
  if (isVisible) entries.emplace_back(entry);
}

// Taps on tiles don't arrive here, but through `OnPlayerSelection`.
Ref<ClickListener> RoomSelectPanel::CreateClickListener() const {
  const auto clicks = ListenTo(buttonBack, buttonLeaderboard);
  for (Button* button : sponsorStrip->Buttons()) clicks->Attach(button);
  return clicks;
}

void RoomSelectPanel::OnEntryClick(RoomSelectEntryBase* entry) {
  const auto place = std::ranges::find(entries, entry);
  PlayerPrefsHelper::SetInt(PlayerPrefsKey::lastPlayedRoom, place == entries.end() ? 1 : int(place - entries.begin()));
  OnPlayerSelection.Raise(entry);
}

void RoomSelectPanel::CenterObject() {
  const int count = int(entries.size());
  int last = PlayerPrefsHelper::GetInt(PlayerPrefsKey::lastPlayedRoom, 1);
  // The saved index may come from a longer row: with 4 tiles, a saved 4 becomes 1. From three
  // tiles on, 1 is a valid index.
  if (last < 0 || last >= count) last = 1;
  if (count >= 3) {
    centerOnChild->CenterOn(entries[std::size_t(last)]->gameObject);
  } else {
    // Nothing scrolls here, so `onFinished` can't be relied on to update the dots.
    RefreshDots();  // all tiles fit
  }
}

void RoomSelectPanel::RefreshDots() {
  const auto centered = std::ranges::find(entries, centerOnChild->CenteredObject(), [](const auto& entry) {
    return static_cast<GameObject*>(entry->gameObject);
  });
  const auto place = centered - entries.begin();
  for (std::ptrdiff_t i = 0; i < std::ptrdiff_t(entries.size()); ++i) {
    // Marks the centered tile and its neighbours: with tile 2 of five centered, dots 1 to 3 are
    // focused; with tile 0, just 0 and 1.
    entries[std::size_t(i)]->dotEntry->Focus(std::abs(i - place) <= 1);
  }
}

// ---- The sponsor
void RoomSelectPanel::InitSponsor() {
  sponsorStrip->Init(FTELogic::HasCompletedFirstBotGame());
  if (SponsorLogic::IsSponsorshipActive() && FTELogic::IsReadyForSecondBotGame()) {
    sponsorStrip->buttonActiveSponsor->SetEnabled(false);
  }
}

// ---- Tours
bool RoomSelectPanel::IsOpen(const RiskPool& pool) const {
  const auto* room = FindRoom(pool);
  // Both checks are needed, since a hidden tile doesn't count as locked.
  return room && room->gameObject->IsActive() && !room->IsLocked();
}
RoomSelectEntry* RoomSelectPanel::FindRoom(const RiskPool& pool) const {
  const auto room = std::ranges::find(rooms, pool.name, [](const auto& one) { return one->riskPool.name; });
  return room == rooms.end() ? nullptr : &**room;
}
void RoomSelectPanel::CenterOnFteRoom(const RiskPool& pool) {
  if (auto* room = FindRoom(pool)) centerOnChild->CenterOn(room->gameObject);
}
void RoomSelectPanel::LockNonFteRooms(const RiskPool& pool) {
  // The shootout tile isn't in `rooms`, so it stays as it is.
  for (const auto& room : rooms) {
    if (room->riskPool.name == pool.name) {
      room->KeepFrontForFTE();
    } else {
      room->LockForFTE();
    }
  }
}
void RoomSelectPanel::DisableFteRoom(const RiskPool& pool, bool disable) {
  if (auto* room = FindRoom(pool)) room->button->SetEnabled(!disable);
}
GameObject* RoomSelectPanel::FTEReference(const RiskPool& pool) const {
  const auto* room = FindRoom(pool);
  return room ? static_cast<GameObject*>(room->fteReference) : nullptr;
}
