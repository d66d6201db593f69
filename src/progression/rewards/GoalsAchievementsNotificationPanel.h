#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/motion/PlayTween.h"
#include "net/events/EventCode.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

// The banner for a goal or an achievement that was just reached.
class GoalsAchievementsNotificationPanel final : public BasePanel {
 public:
  void Init(EventCode code, const std::string& achievementId);
  void FadeIn();
  Routine ClosePanel();
  Ref<ClickListener> CreateClickListener() const { return ListenTo(closeButton); }

 private:
  static constexpr int showTweenGroup = 10, hideTweenGroup = -10;

  Part<Button> closeButton{this, "closeButton"};
  Part<Label> headerLabel{this, "headerLabel"};
  Part<Label> largeMessageLabel{this, "largeMessageLabel"};
  Part<Label> smallMessageLabel{this, "smallMessageLabel"};
  Part<GameObject> messageBackground{this, "messageBackground"};
  Part<PlayTween> playTween{this, "playTween"};
};

Ref<GoalsAchievementsNotificationPanel> CreateRewardsNotificationPanel();
