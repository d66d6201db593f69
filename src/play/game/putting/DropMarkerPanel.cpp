/*
 * Opens the drop marker from its world template under the given parent.
 */
#include "play/game/putting/DropMarkerPanel.h"

#include "engine/scene/WorldTemplate.h"

Ref<DropMarkerPanel> DropMarkerPanel::Create(GameObject* parent) {
  return WorldTemplate::Open<DropMarkerPanel>("RenderObjects/DropMarker", parent);
}
