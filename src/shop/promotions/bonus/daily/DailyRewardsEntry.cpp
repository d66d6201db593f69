/*
 * Draws one calendar day and keeps its look in step with the clock. Init stores the period, sets
 * the labels and calls ShowState, which works out the state afresh each time. In the Soon state a
 * timer runs to the start of the day and calls ShowState again when it completes, so the day
 * changes without a reload. The picture loads in a routine of its own, and `loading` lets the
 * panel wait for it.
 */
#include "shop/promotions/bonus/daily/DailyRewardsEntry.h"

#include "core/logging/DebugUtils.h"
#include "core/strings/StringTable.h"
#include "data/LoadAssetsCommand.h"
#include "engine/data/Format.h"
#include "engine/data/Text.h"
#include "engine/draw/Texture.h"
#include "events/shootouts/prizes/ShootoutsPrizesInfoPopup.h"
#include "ui/tweens/PlayTweenHelper.h"

DailyRewardsEntry::DailyRewardsEntry() = default;

void DailyRewardsEntry::Created() { timer->onTimerComplete.Add(this, &DailyRewardsEntry::ShowState); }

void DailyRewardsEntry::Init(const LoginCalendarPeriod& shown) {
  // Has to be worked out before `period` is overwritten. A redraw after collecting finds the same
  // artwork and so doesn't load the picture again.
  const bool hasItsPicture = image->Texture() && shown.artworkUri == period.artworkUri;
  period = shown;
  gameObject->name = Format("Day{0}", {int(period.day)});
  gameObject->SetActive(true);
  dayLabel->SetText(Format(StringTable::GetExpandedString("FTE2023.7DayPrefab.DynamicDay"), {int(period.day)}));
  unlocksLabel->SetText(
      Format(StringTable::GetExpandedString("FTE2023.7DayPrefab.UnlocksDynamicDay"), {int(period.day)}));
  ShowState();
  if (!hasItsPicture) loading = StartRoutine(LoadImage(period.artworkUri));
}

// Checks the current time, because the day may have begun since the calendar was loaded.
DailyRewardsEntry::State DailyRewardsEntry::StateNow() const {
  if (period.isClaimed) return State::Claimed;
  if (period.CanCollect()) return State::Collect;
  // Compares whole days: a start 5 hours ahead gives 0 and thus Soon, while one 30 hours ahead
  // gives 1 and thus Locked.
  return (period.start - DateTime::UtcNow()).Days() == 0 ? State::Soon : State::Locked;
}

void DailyRewardsEntry::ShowState() {
  const State state = StateNow();
  for (const auto& object : whenLocked) object->SetActive(state == State::Locked);
  for (const auto& object : whenSoon) object->SetActive(state == State::Soon);
  for (const auto& object : whenCollectable) object->SetActive(state == State::Collect);
  for (const auto& object : whenClaimed) object->SetActive(state == State::Claimed);
  image->SetAlpha(state == State::Locked || state == State::Claimed ? 0.5f : 1.0f);
  if (state == State::Soon) timer->InitAndStartTimer(period.start);
  PlayTweenHelper::PlayTweenGroup(playTween, int(state), false);
}

void DailyRewardsEntry::ToggleInfo() {
  if (infoPopup->gameObject->IsActive()) return infoPopup->gameObject->SetActive(false);
  // The calendar's text holds the plain words "Coins" and "Credits", which are exchanged here for
  // the entries of the string table.
  const std::string text = ReplaceAll(period.displayText, "Coins", StringTable::GetExpandedString("Generic.Coins"));
  infoPopup->Init(ReplaceAll(text, "Credits", StringTable::GetExpandedString("Generic.Credits")));
}

// Takes the path by value, so the routine keeps its own copy if `period` changes while it waits.
Routine DailyRewardsEntry::LoadImage(std::string artworkUri) {
  const std::vector<std::string> parts = Split(artworkUri, "\\");
  // The first two parts name the bundle and the third the picture: a\b\c becomes picture c in
  // bundle a/b. With fewer parts the routine ends, which counts as loaded.
  if (parts.size() < 3) co_return DebugUtils::LogError("DailyReward ArtworkUri Malformed");
  const AssetRef picture = BundleRef(parts[0] + "/" + parts[1], parts[2]);
  const auto assets = Own(LoadAssetsCommand::Create(nullptr));
  assets->importance = Importance::Decoration;
  assets->Add(picture);
  co_await assets->RunAndWait();
  image->SetTexture(assets->GetTexture(picture));
  assets->Destroy();
}
