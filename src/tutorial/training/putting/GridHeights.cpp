/*
 * Sets the height range of the aim grid and rebuilds its mesh, or does nothing without a grid.
 */
#include "tutorial/training/putting/GridHeights.h"

#include "play/aim/aimer/AimGrid.h"
#include "play/world/objects/RenderObjectController.h"

void OverrideGridHeightRange() {
  const RenderObjectController* objects = RenderObjectController::Instance();
  if (!objects || !objects->aimGrid) return;
  objects->aimGrid->heightRange = 0.25F;  // feet
  objects->aimGrid->UpdateMesh();
}
