#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/motion/PlayTween.h"
#include "engine/ui/templates/TemplateParts.h"

struct ShotMessage;

// The row that shows a banner: the class of the template "Shot/Banner".
class ShotFeedbackEntry final : public TemplateParts {
 public:
  void Init(const ShotMessage& message);
  void InitWithSupportMessage(const std::string& main, const std::string& support);
  void SetMainMessage(const std::string& text);
  void SetSupportMessage(const std::string& text);
  void SetColor(const Color& color);

  // Both return when the animation has finished.
  Routine Enter();
  Routine Exit();
  Routine Show(float secondsOnScreen);

 private:
  Routine PlayGroup(int tweenGroup);

  Part<Label> supportMessage{this, "supportMessage"};
  Part<Label> mainMessage{this, "mainMessage"};
  Part<Widget> shotColor{this, "shotColor"};
};
