#pragma once
#include "engine/ui/Widget.h"
#include "engine/ui/controls/Button.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"
#include "ui/widgets/Animated.h"

// A glove at the button that changes the view. The panel takes the press itself, for the map's own buttons are locked.
class FTETapCameraPanel final : public BasePanel {
 public:
  void Init(const Vector3& target);  // in the world of the panels
  Ref<ClickListener> CreateClickListener() const { return ListenTo(cameraButton); }
  void HideInstruction() { howToAimLeftHand->gameObject->SetActive(false); }

 private:
  Routine PointAt(Vector3 target);

  Part<Widget> howToAimLeftHand{this, "howToAimLeftHand"};
  Part<UIGlove> glove{this, "glove"};
  Part<Button> cameraButton{this, "cameraButton"};
};

Ref<FTETapCameraPanel> CreateFTETapCameraPanel();
Ref<FTETapCameraPanel> CreateFTEPuttTapCameraPanel();
