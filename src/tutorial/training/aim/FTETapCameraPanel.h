#pragma once
#include "engine/ui/Widget.h"
#include "engine/ui/controls/Button.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"
#include "ui/widgets/Animated.h"

// A glove at the button that changes the view. The panel takes the press itself, there or on the map, for the map's own
// buttons are locked.
class FTETapCameraPanel final : public BasePanel {
 public:
  void Init(const Vector3& target, const Ref<GameObject>& map = nullptr);  // `target` in the panels' world
  Ref<ClickListener> CreateClickListener() const { return ListenTo(cameraButton, mapButton); }
  void HideInstruction() { howToAimLeftHand->gameObject->SetActive(false); }

 private:
  Routine PointAt(Vector3 target, Ref<GameObject> map);

  Part<Widget> howToAimLeftHand{this, "howToAimLeftHand"};
  Part<UIGlove> glove{this, "glove"};
  Part<Button> cameraButton{this, "cameraButton"}, mapButton{this, "mapButton", Optional};
};

Ref<FTETapCameraPanel> CreateFTETapCameraPanel();
Ref<FTETapCameraPanel> CreateFTEPuttTapCameraPanel();
