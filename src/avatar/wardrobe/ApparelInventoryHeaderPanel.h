#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/motion/PlayTween.h"
#include "state/player/Player.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

// A title bar that names the wardrobe's view, for a host without the game's header. Nothing in the game uses it yet.
class ApparelInventoryHeaderPanel final : public BasePanel {
 public:
  bool isOffScreen = false;

  Ref<ClickListener> CreateClickListener() const { return ListenTo(backButton); }
  void SetViewState(Player::ApparelViewState view) { StartRoutine(ChangeView(view)); }
  Routine FadeIn(Player::ApparelViewState view);
  Routine FadeOut();

 private:
  Routine ChangeView(Player::ApparelViewState view);

  Part<Button> backButton{this, "backButton"};
  Part<Label> gearViewModeLabel{this, "gearViewModeLabel"};
  Part<PlayTween> playTween{this, "playTween"};
  Value<int> panelOnTweenGroup{this, "panelOnTweenGroup", 10}, panelOffTweenGroup{this, "panelOffTweenGroup", -10};
};

Ref<ApparelInventoryHeaderPanel> CreateApparelInventoryHeaderPanel();
