#include "tutorial/training/aim/FTETapCameraPanel.h"

#include "tutorial/training/Markers.h"

PANEL(CreateFTETapCameraPanel, FTETapCameraPanel, "FTETapCameraPanel", BaseWidth)
PANEL(CreateFTEPuttTapCameraPanel, FTETapCameraPanel, "FTEPuttTapToReversePanel", BaseWidth)

void FTETapCameraPanel::Init(const Vector3& target) { StartRoutine(PointAt(target)); }

// The panel's own places are known a frame after it was made.
Routine FTETapCameraPanel::PointAt(Vector3 target) {
  co_await NextFrame();
  howToAimLeftHand->gameObject->SetActive(true);
  Markers::MoveTo(*howToAimLeftHand, target);
  glove->PlayAsLoop();
}
