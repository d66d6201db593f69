#pragma once
#include "engine/ui/motion/PlayTween.h"
#include "ui/BasePanel.h"

// Shows how the winners of a bracket move on, again and again.
class FTEBracketTournamentsPanel final : public BasePanel {
 public:
  Part<GameObject> bubbleLocator{this, "bubbleLocator"};

 private:
  void Created() override { StartRoutine(Play()); }
  Routine Play();

  Part<PlayTween> playTween{this, "playTween"};
  static constexpr int tweenOnGroup = 50, tweenLeftGroup = 70, tweenRightGroup = 80;
};

Ref<FTEBracketTournamentsPanel> CreateBracketTournamentsPanel();
