/*
 * Builds the prize reel, spins it and brings it to rest at a chosen cell. Init lays out the
 * shuffled prizes and records the stopping cell for each kind and quantity, which FindCell looks
 * up. A spin goes through StartSpin, FinishSpin, ShowPrize and ResetSpinner in that order:
 * FinishSpin sets the winner, ShowPrize reads it and ResetSpinner clears it. Clips move the reel
 * until it winds down, then SettleAt moves the grid itself.
 */
#include "shop/promotions/bonus/games/SpinnerEntry.h"

#include <algorithm>

#include "core/logging/DebugUtils.h"
#include "engine/data/Format.h"
#include "engine/data/Random.h"
#include "engine/sound/SoundSource.h"
#include "engine/ui/templates/Template.h"
#include "services/EventLogic.h"
#include "ui/ClickListener.h"
#include "ui/sound/SoundLogic.h"

// These values must match the template's animation clips.
static constexpr float reelCellHeight = 124, reelRestPosition = 124, windDownDistance = 1488;
// Half of this, rounded down to 2, is the number of prizes whose stopping place is their repeated
// cell. The other repeats only fill the view below.
static constexpr std::size_t repeatedCells = 5;

void SpinAnimator::OnMessage(std::string_view message, const std::any& /*argument*/) {
  if (message == "OnIntroAnimationDone") OnAnimationEnd->Raise(AnimState::INTRO);
  if (message == "CheckForNextState") OnAnimationEnd->Raise(AnimState::LOOP);
  if (message == "OnEndAnimationDone") OnAnimationEnd->Raise(AnimState::END);
}

// Works on its own copy and removes each prize it draws, so every prize turns up exactly once. The
// upper bound of the range must be exclusive, or the draw could point past the last prize.
static std::vector<SpinnerEntry::Prize> Shuffled(std::vector<SpinnerEntry::Prize> remaining) {
  std::vector<SpinnerEntry::Prize> shuffled;
  while (!remaining.empty()) {
    const auto drawn = remaining.begin() + Random::Range(0, std::int32_t(remaining.size()));
    shuffled.push_back(*drawn);
    remaining.erase(drawn);
  }
  return shuffled;
}

// The first prizes are repeated at the end of the reel. The reel stops there for the first two, so that every winner
// has neighbours above and below.
void SpinnerEntry::Init(std::vector<Prize> prizes) {
  prizes = Shuffled(std::move(prizes));
  for (std::size_t i = 0; i < prizes.size(); ++i) {
    const auto cell = AddCell(Format("PrizeEntry_{0:D2}", {int(i)}), prizes[i]);
    // If a kind and quantity occur twice, try_emplace keeps the cell that was entered first.
    if (i >= repeatedCells / 2) cells.try_emplace({prizes[i].prizeItem, prizes[i].quantity}, cell);
  }
  // With 8 prizes, the repeats are cells 8 to 12 counted from 0. Prizes 0 and 1 stop at cells 8
  // and 9, the others at their own cells 2 to 7.
  for (std::size_t i = 0; i < std::min(repeatedCells, prizes.size()); ++i) {
    const auto cell = AddCell(Format("PrizeExtraEntry_{0:D2}", {int(i)}), prizes[i]);
    if (i < repeatedCells / 2) cells.try_emplace({prizes[i].prizeItem, prizes[i].quantity}, cell);
  }
  ResetSpinner();
}

// The children are counted before the new cell joins them: with two already in the grid, it goes
// 248 below the prefab's place.
Ref<SpinnerPrizeEntry> SpinnerEntry::AddCell(const std::string& name, const Prize& prize) {
  const float below = reelCellHeight * float(grid->Children().size());
  const auto cell = Instantiate(prizeEntryPrefab, grid);
  cell->gameObject->name = name;
  cell->gameObject->Find<Widget>()->MoveFromPlace({0, -below});
  cell->Init(prize);
  return cell;
}

// An unknown kind gives null quietly, while a known kind that isn't on the reel is also logged as
// an error.
Ref<SpinnerPrizeEntry> SpinnerEntry::FindCell(Prize::PrizeItem kind, int quantity) const {
  if (kind == Prize::PrizeItem::Unknown) return nullptr;
  const auto found = cells.find({kind, quantity});
  if (found != cells.end()) return found->second;
  DebugUtils::LogError(Format("ERROR: Unable to find key {0} in category {1}!", {quantity, kind}));
  return nullptr;
}

Routine SpinnerEntry::StartSpin() {
  SoundLogic::PlayGUIAudioEvent("leverPullRelease");
  spinnerHandleAnim->Reset();
  while (spinnerHandleAnim->IsPlaying()) co_await NextFrame();
  spinAudioSource = SoundLogic::LoopGUIAudioEvent(gameObject, "spinningLoop");
  animation->Play("Spinner_start");
  while (animation->IsPlaying()) co_await NextFrame();
  animation->Play("Spinner_loop");
}

Routine SpinnerEntry::FinishSpin(Ref<SpinnerPrizeEntry> cell) {
  winner = cell;
  EventLogic::LogCoinsEvent(ToText(cell->prize.prizeItem), "CoinsMinigame", "SpinWin", cell->prize.quantity);
  // Cells lie below the grid's origin, so the grid has to rise by as much as the cell is down: a
  // cell at -496 needs the grid at 496.
  const float position = -cell->gameObject->transform.LocalPosition().y;
  co_await WindDownTo(position);
  StopSound();
  co_await SettleAt(position);
  SoundLogic::PlayGUIAudioEvent("prizeHighlight");
  cell->Highlight(true);
  co_await Seconds(0.5);
}

Routine SpinnerEntry::WindDownTo(float position) {
  animation->Play("Spinner_complete");
  // The whole clip covers 1488 units, so the time to stop is the same fraction of its length. For
  // position 744, a clip of 3 seconds is stopped after 1.5. SettleAt then closes whatever gap the
  // last frame left.
  const double stopsAt = animation->clip->length * position / windDownDistance;
  while (animation->IsPlaying() && animation->Time() < stopsAt) co_await NextFrame();
  animation->Stop();
}

// Each frame covers a growing share of the remaining distance.
Routine SpinnerEntry::SettleAt(float position) {
  // The share grows by the frame time, so settling takes about a second. With frames of 0.1
  // seconds, 0.9 of the distance is left after the first and 0.72 after the second. The cap at 1
  // makes the last step land exactly on the position.
  for (float share = 0; share < 1;) {
    share = std::min(share + float(Clock::DeltaTime()), 1.0f);
    grid->transform.SetLocalPosition(glm::mix(grid->transform.LocalPosition(), Vector3(0, position, 0), share));
    co_await NextFrame();
  }
}

// Needs the winner that FinishSpin has set.
Routine SpinnerEntry::ShowPrize() {
  SoundLogic::PlayGUIAudioEvent(winner->prize.prizeItem == Prize::PrizeItem::Coins ? "coinsAward" : "otherAward");
  const auto popup = Own(CreateSpinnerWinnerPopupPanel());
  popup->Init(winner->prize);
  co_await popup->CreateClickListener()->NextOrBack();
  popup->Destroy();
}

// Also called by Init and after a failed request, when there is no winner. The animation is
// stopped first, so that it doesn't move the grid away from its rest position.
void SpinnerEntry::ResetSpinner() {
  animation->Stop();
  StopSound();
  grid->transform.SetLocalPosition({0, reelRestPosition, 0});
  if (winner) winner->Highlight(false);
  winner = nullptr;
}

// The check allows a call when no sound was started, as from Init.
void SpinnerEntry::StopSound() {
  if (!spinAudioSource) return;
  spinAudioSource->Stop();
  spinAudioSource->Remove();
}
