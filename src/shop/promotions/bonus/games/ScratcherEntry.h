#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/motion/Tweens.h"
#include "engine/ui/templates/TemplateParts.h"
#include "net/api/progression/ScratchOpRequest.h"

class ClickListener;
class TweenMaterial;

// One cell of the card: an amount of coins under a cover.
class ScratcherPrizeEntry final : public TemplateParts {
 public:
  Part<TextureWidget> cover{this, "cover"};

  int TotalCoins() const { return totalCoins; }
  bool IsAssigned() const { return totalCoins != 0; }
  void SetCoinTotal(int coins);  // 0 leaves it blank
  void PlayWinTween() { winTween->PlayForward(); }
  void Reset();

 private:
  Part<GameObject> amount{this, "amount"};
  Part<Label> labelCoinsAmount{this, "labelCoinsAmount"};
  Part<TweenColor> winTween{this, "winTween"};

  int totalCoins = 0;
};

// The scratch card, on which three cells of twelve match.
class ScratcherEntry final : public TemplateParts {
 public:
  void Init();
  Ref<ClickListener> CreateClickListener() const;
  void UpdateButtons(int scratchersLeft);
  void HideButtons() { buttonContainerTween->gameObject->SetActive(false); }
  Routine ShowScratcherResults(std::vector<ScratcherResult> results, int wonCoins);
  void ResetScratchers();

 private:
  void PlaceWinners(int wonCoins);
  void FillOtherCells(const std::vector<ScratcherResult>& results);

  Part<Button> buttonReveal{this, "buttonReveal"};
  Part<TweenAlpha> buttonContainerTween{this, "buttonContainerTween"};
  Part<GameObject> grid{this, "grid"};
  Part<ScratcherPrizeEntry> prizeEntryPrefab{this, "prizeEntryPrefab"};

  std::vector<Ref<ScratcherPrizeEntry>> scratchList;
  Ref<TweenMaterial> materialTween;  // of the material that all covers share
};
