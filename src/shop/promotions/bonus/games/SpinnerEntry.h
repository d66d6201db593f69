#pragma once
#include <map>

#include "engine/object/ProcessWide.h"
#include "engine/ui/motion/Animation.h"
#include "shop/promotions/bonus/games/SpinnerPrizeEntry.h"
#include "ui/widgets/Animated.h"

class SoundSource;

// Reports the moments marked in the reel's clips.
class SpinAnimator final : public Component {
 public:
  enum class AnimState { INTRO, LOOP, END, COMPLETE };
  static inline ProcessWide<Event<void(AnimState)>> OnAnimationEnd;

 private:
  void OnMessage(std::string_view message, const std::any& argument) override;
};

// The reel and its lever.
class SpinnerEntry final : public TemplateParts {
 public:
  using Prize = MobileConfig::SpinnerPrize;

  Part<GameObject> buttonSpin{this, "buttonSpin"};
  Part<GameObject> spinFTE{this, "spinFTE"};  // the tip that points at the lever

  void Init(std::vector<Prize> prizes);
  Ref<SpinnerPrizeEntry> FindCell(Prize::PrizeItem kind, int quantity) const;  // null if the reel has no such prize

  Routine StartSpin();  // the reel keeps turning after this returns
  Routine FinishSpin(Ref<SpinnerPrizeEntry> cell);
  Routine ShowPrize();
  void ResetSpinner();

 private:
  Ref<SpinnerPrizeEntry> AddCell(const std::string& name, const Prize& prize);
  Routine WindDownTo(float position);
  Routine SettleAt(float position);
  void StopSound();

  Part<Animation> animation{this, "animation"};
  Part<SpinAnimator> spinAnimator{this, "animation"};
  Part<UISpriteAnimationPingPong> spinnerHandleAnim{this, "spinnerHandleAnim"};
  Part<GameObject> grid{this, "grid"};
  Part<SpinnerPrizeEntry> prizeEntryPrefab{this, "prizeEntryPrefab"};

  std::map<std::pair<Prize::PrizeItem, int>, Ref<SpinnerPrizeEntry>> cells;  // where the reel stops for each prize
  Ref<SpinnerPrizeEntry> winner;
  Weak<SoundSource> spinAudioSource;
};
