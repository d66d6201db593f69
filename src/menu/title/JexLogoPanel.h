/*
 * Offers its owner one click listener for both buttons and two routines that can be awaited until
 * a fade has finished. The label and the tweens stay private, so the panel alone decides on its
 * text and motion.
 */
#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/motion/PlayTween.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

// The logo on the desktop's sign-in screen, with buttons to quit and to open the options.
class JexLogoPanel final : public BasePanel {
 public:
  Ref<ClickListener> CreateClickListener() const { return ListenTo(buttonQuitApp, buttonOptionsDesktop); }
  Routine FadeInAndReposition();
  Routine FadeOut();

 private:
  void Created() override;
  void SetQuitLabel();

  Part<Button> buttonQuitApp{this, "buttonQuitApp"};
  Part<Label> quitLabel{this, "quitLabel"};
  Part<Button> buttonOptionsDesktop{this, "buttonOptionsDesktop"};
  Part<PlayTween> playTween{this, "playTween"};
  // Both groups are played on playTween, so their numbers must differ for the two fades to be
  // different.
  Value<int> fadeInTweenGroup{this, "fadeInTweenGroup", 12};
  Value<int> fadeOutTweenGroup{this, "fadeOutTweenGroup", -12};
};

Ref<JexLogoPanel> CreateJexLogoPanel();
