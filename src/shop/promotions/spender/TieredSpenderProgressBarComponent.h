#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/controls/ProgressBar.h"
#include "engine/ui/motion/PlayTween.h"
#include "engine/ui/templates/TemplateParts.h"
#include "shop/promotions/spender/TieredSpenderModel.h"

// The marker of one tier on the bar.
class TieredSpenderProgressTierComponent final : public TemplateParts {
 public:
  void Init(int tierNumber, int limit);
  void PlaySmallGlow() { Play(11); }
  void PlayBigGlow() { Play(12); }

 private:
  void Play(int tweenGroup);

  Part<Label> tierNameLabel{this, "markerNameLabel"};
  Part<Label> creditLimitLabel{this, "creditLimitLabel"};
  Part<PlayTween> playTween{this, "markerTween"};
};

// The credits that are spent, among the tiers around the target. Every tier takes the same room, and fills in the same
// time.
class TieredSpenderProgressBarComponent final : public TemplateParts {
 public:
  struct Size {
    int width, height, minTierSize;
  };

  void Init(TieredSpenderVisitor& visitor, const TieredSpenderModel& shown, const Size& size, std::int64_t from);
  void HighlightTargetTier();

 private:
  void Update() override;
  void AddMarkers(const Size& size, int displayIndex);
  TieredSpenderProgressTierComponent* FindMarker(int tierIndex) const;
  int CurrentTierIndex() const;  // first tier not reached yet, or the number of tiers
  void ShowCreditSpent();
  void PlayHitAnimation();

  Part<ProgressBar> tiersRedeemedProgressBar{this, "tiersRedeemedProgressBar"};
  Part<ProgressBar> creditsSpentProgressBar{this, "creditsSpentProgressBar"};
  Part<Widget> targetTierProgressBar{this, "targetTierProgressBar"};
  Part<GameObject> tiersLocator{this, "tiersLocator"};
  Part<TieredSpenderProgressTierComponent> markerPrefab{this, "markerPrefab"};
  Part<Label> creditSpentLabel{this, "creditSpentLabel"};
  Value<float> speed{this, "speed", 1};  // tiers in a second

  TieredSpenderModel model;
  std::vector<Ref<TieredSpenderProgressTierComponent>> tierBars;
  double creditSpent = 0;  // the credits shown so far
  int tierOffset = 0;      // the index of the first tier that shows
  float tierSize = 0;
  int lastTierIndex = -1;
};
