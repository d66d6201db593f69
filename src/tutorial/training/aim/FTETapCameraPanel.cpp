#include "tutorial/training/aim/FTETapCameraPanel.h"

#include "engine/ui/touch/Collider.h"
#include "tutorial/training/Markers.h"

PANEL(CreateFTETapCameraPanel, FTETapCameraPanel, "FTETapCameraPanel", BaseWidth)
PANEL(CreateFTEPuttTapCameraPanel, FTETapCameraPanel, "FTEPuttTapToReversePanel", BaseWidth)

void FTETapCameraPanel::Init(const Vector3& target, const Ref<GameObject>& map) { StartRoutine(PointAt(target, map)); }

// Positions in the panel are only known a frame after its creation.
Routine FTETapCameraPanel::PointAt(Vector3 target, Ref<GameObject> map) {
  co_await NextFrame();
  howToAimLeftHand->gameObject->SetActive(true);
  Markers::MoveTo(*howToAimLeftHand, target);
  glove->PlayAsLoop();
  if (map) mapButton->gameObject->Find<Collider>()->SetArea(Widget::BoundsOf(map, mapButton->gameObject));
}
