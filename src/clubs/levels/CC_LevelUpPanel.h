/*
 * Declares the level-up panel, which doesn't react to its button by itself: the owner waits on the
 * click listener and then runs ClosePanel.
 */
#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/motion/PlayTween.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

struct CountryClubNewLevelMessage;

// Announces a new level of the player's club.
class CC_LevelUpPanel final : public BasePanel {
 public:
  void Init(const CountryClubNewLevelMessage& message);
  Ref<ClickListener> CreateClickListener() const { return ListenTo(congratsCloseButton); }
  // Also destroys the panel, so don't use it afterwards.
  Routine ClosePanel();  // after the fade-out

 private:
  Part<Label> clubNameLabel{this, "clubNameLabel"};
  Part<Label> congratsLevelLabel{this, "congratsLevelLabel"};
  Part<Label> medalionLevelLabel{this, "medalionLevelLabel"};
  Part<Button> congratsCloseButton{this, "congratsCloseButton"};
  Part<PlayTween> closePanelAlpha{this, "closePanelAlpha"};
};

Ref<CC_LevelUpPanel> CreateCC_LevelUpPanel();
