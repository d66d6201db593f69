#pragma once
#include "engine/ui/Widget.h"
#include "engine/ui/controls/Button.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"
#include "ui/widgets/Animated.h"

// Points at the button that changes the view. The map's own buttons are locked, so this panel receives the press on the
// button or on the map.
class FTETapCameraPanel final : public BasePanel {
 public:
  void Init(const Vector3& target, const Ref<GameObject>& map = nullptr);  // `target` is in the UI's world space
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
