#pragma once
#include "engine/draw/Color.h"
#include "engine/ui/templates/TemplateParts.h"

// Shows where on the practice green the ball is dropped.
class DropMarkerPanel final : public TemplateParts {
 public:
  static Ref<DropMarkerPanel> Create(GameObject* parent);
  void SetMarker() { parentObject->SetActive(true); }
  void Reset() { parentObject->SetActive(false); }

  // The green's overlay pulses between these colours until the ball is dropped.
  Value<Color> overlayColor1{this, "overlayColor1", colors::White}, overlayColor2{this, "overlayColor2", colors::White};
  Value<float> loopTime{this, "loopTime", 1};

 private:
  Part<GameObject> parentObject{this, "parentObject"};
};
