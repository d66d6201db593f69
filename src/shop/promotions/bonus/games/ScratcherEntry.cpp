/*
 * Builds a card of twelve covered cells and plays its reveal. Init creates the cells and one tween
 * on the cover material they share. ShowScratcherResults places the winning amount, fills the
 * remaining cells from the results and plays that tween. A cell's coin total doubles as its state,
 * with zero meaning free, so the cells have to be reset before the next card is filled.
 */
#include "shop/promotions/bonus/games/ScratcherEntry.h"

#include "core/text/StringHelper.h"
#include "engine/data/Format.h"
#include "engine/data/Random.h"
#include "engine/object/Waits.h"
#include "engine/ui/templates/Template.h"
#include "ui/ClickListener.h"
#include "ui/sound/SoundLogic.h"
#include "ui/tweens/TweenMaterial.h"

static constexpr int scratchCells = 12, winningCells = 3;

// Disabling comes last, because PlayForward sets the tween going.
static void Rewind(Tween& tween) {
  tween.PlayForward();
  tween.ResetToBeginning();
  tween.SetEnabled(false);
}

void ScratcherPrizeEntry::SetCoinTotal(int coins) {
  totalCoins = coins;
  amount->SetActive(coins != 0);
  labelCoinsAmount->SetText(StringHelper::GetAbbreviatedNumber(float(coins), 5, coins > 999 ? 1 : 0));
}

void ScratcherPrizeEntry::Reset() {
  Rewind(*winTween);
  SetCoinTotal(0);
}

void ScratcherEntry::Init() {
  for (int i = 0; i < scratchCells; ++i) {
    const auto cell = Instantiate(prizeEntryPrefab, grid);
    cell->gameObject->name = Format("PrizeEntry_{0:D2}", {i});
    // Later cells take over the first cell's material, so that a single tween uncovers the whole
    // card.
    if (i > 0) cell->cover->SetMaterial(scratchList.front()->cover->Material());
    scratchList.push_back(cell);
  }
  // The cover is nearly opaque everywhere. The last tenth of its alpha encodes when each point is scratched away.
  materialTween = scratchList.front()->cover->gameObject->Add<TweenMaterial>();
  materialTween->useSharedMaterial = true;
  // The range runs slightly past 0.9 to 1, so no point is scratched at the start and none is left
  // covered at the end.
  materialTween->from = 0.89f;
  materialTween->to = 1.01f;
  materialTween->duration = 1.2f;
  ResetScratchers();
}

Ref<ClickListener> ScratcherEntry::CreateClickListener() const { return ListenTo(buttonReveal); }

void ScratcherEntry::UpdateButtons(int scratchersLeft) {
  buttonContainerTween->gameObject->SetActive(true);
  buttonReveal->gameObject->SetActive(scratchersLeft > 0);
  buttonContainerTween->PlayForward();
}

// The results are taken by value because they are still read after the first wait.
Routine ScratcherEntry::ShowScratcherResults(std::vector<ScratcherResult> results, int wonCoins) {
  SoundLogic::PlayGUIAudioEvent("matchUp");
  if (wonCoins != 0) PlaceWinners(wonCoins);
  co_await Seconds(0.15);
  FillOtherCells(results);
  SoundLogic::PlayGUIAudioEvent("scratcherReveal");
  materialTween->PlayForward();
  while (materialTween->IsActiveAndEnabled()) co_await NextFrame();
  co_await Seconds(1.5);
}

// A draw that hits an assigned cell is repeated without being counted. At least three cells must
// be free, or the loop wouldn't end.
void ScratcherEntry::PlaceWinners(int wonCoins) {
  for (int placed = 0; placed < winningCells;) {
    ScratcherPrizeEntry& cell = *scratchList[std::size_t(Random::Range(0, scratchCells))];
    if (cell.IsAssigned()) continue;
    cell.SetCoinTotal(wonCoins);
    ++placed;
  }
}

// Cells for which the reply has no amount stay blank.
void ScratcherEntry::FillOtherCells(const std::vector<ScratcherResult>& results) {
  auto next = results.begin();
  for (const auto& cell : scratchList) {
    if (cell->IsAssigned()) {
      cell->PlayWinTween();
      continue;
    }
    while (next != results.end() && next->IsWinner()) ++next;
    if (next != results.end()) cell->SetCoinTotal(next++->coins);
  }
}

void ScratcherEntry::ResetScratchers() {
  Rewind(*materialTween);
  Rewind(*buttonContainerTween);
  for (const auto& cell : scratchList) cell->Reset();
}
