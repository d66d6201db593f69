#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/layout/NewsPlace.h"
#include "engine/ui/motion/PlayTween.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

// A notification that slides in over the screen and stays until it is closed. Nothing in the game uses it yet.
class BannerNotificationPanel final : public BasePanel {
 public:
  void Init(const std::string& title, const std::string& message);
  Ref<ClickListener> CreateClickListener() const { return ListenTo(closeButton, backgroundButton); }
  Routine ClosePanel();
  bool IsPanelActive() const { return panelActive; }

 private:
  Part<NewsStand> place{this, "place"};
  Part<Label> panelTitle{this, "panelTitle"};
  Part<Label> panelMessage{this, "panelMessage"};
  Part<Button> closeButton{this, "closeButton"};
  Part<Button> backgroundButton{this, "backgroundButton"};
  Part<PlayTween> playTween{this, "playTween"};
  static constexpr int showTweenGroup = 8, hideTweenGroup = 9;
  bool panelActive = false;
};

Ref<BannerNotificationPanel> CreateBannerNotificationPanel();
