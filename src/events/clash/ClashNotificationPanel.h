/*
 * Presents two clubs with a name, a number and a logo each, and offers one button to play and one
 * to close. `Init` fills the labels and starts the entry tween. `ExitTween` only starts the
 * closing one, so the caller has to wait before it drops the panel.
 */
#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/motion/PlayTween.h"
#include "ui/BasePanel.h"

class ClickListener;

// Shows the two clubs of a contest.
class ClashNotificationPanel final : public BasePanel {
 public:
  struct Club {
    std::string name;
    int level = 0;  // or its trophies
    std::string logoUrl;
  };
  void Init(const Club& first, const Club& second);
  Ref<ClickListener> CreateClickListener() const;
  void ExitTween();

  // Public because the command compares the clicked object with `playGame`.
  Part<Button> playGame{this, "playGame"}, closeButton{this, "closeButton"};

 private:
  Part<Label> club1NameLabel{this, "club1NameLabel"}, club1LevelLabel{this, "club1LevelLabel"};
  Part<Label> club2NameLabel{this, "club2NameLabel"}, club2LevelLabel{this, "club2LevelLabel"};
  Part<TextureWidget> club1Image{this, "club1Image"}, club2Image{this, "club2Image"};
  Part<PlayTween> tween{this, "tween"};
};
Ref<ClashNotificationPanel> CreateClashNotificationPanel();
Ref<ClashNotificationPanel> CreateTurfwarNotificationPanel();

// Explains how a clash is scored. Opened from the scorecard.
class ClashScorecardTipPanel final : public BasePanel {
 public:
  Ref<ClickListener> CreateClickListener() const;

 private:
  Part<Button> closeButton{this, "closeButton"};
};
Ref<ClashScorecardTipPanel> CreateClashScorecardTipPanel();
