#pragma once
#include <memory>

#include "engine/ui/motion/PlayTween.h"
#include "ui/BasePanel.h"

class Label;
class PlayTween;
class Sprite;
class Widget;
struct SwingMeterParameters;

// Says how a putt preview works, with a line to the aimer and one to the swing button.
class PuttPreviewMessagePanel final : public BasePanel {
 public:
  void SetPointerObjects(GameObject* aimer, GameObject* power);  // an object of the world, and one of a panel
  void FadeOut();

  void LateUpdate() override;

 private:
  void Created() override;
  void Destroyed() override;
  void OnSwingMeterUpdate(SwingMeterParameters& parameters, int flags);
  void Point(Widget& pointer, Sprite& line, const GameObject& from, const Vector3& to);

  Part<Label> messageLabel{this, "messageLabel"};
  Part<PlayTween> playTween{this, "playTween"};
  Part<Widget> aimerPointer{this, "aimerPointer"}, powerPointer{this, "powerPointer"};
  Part<Sprite> aimerPointerSprite{this, "aimerPointerSprite"}, powerPointerSprite{this, "powerPointerSprite"};
  Part<GameObject> aimerParent{this, "aimerParent"}, powerParent{this, "powerParent"};  // where the lines begin

  Weak<GameObject> aimerPanel, powerButton;
  std::shared_ptr<SwingMeterParameters> meter;
};

Ref<PuttPreviewMessagePanel> CreatePuttPreviewMessagePanel();
