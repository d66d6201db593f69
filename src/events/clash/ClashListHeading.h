#pragma once
#include "engine/ui/Widget.h"
#include "engine/ui/templates/TemplateParts.h"

// Stands above a list of two parts and names the one that fills the view: first that of single players, then, once the
// row between them has scrolled away, that of the clubs.
class ClashListHeading final : public TemplateParts {
 public:
  void Follow(GameObject* divider) { clubDividerReference = divider; }

 private:
  void Update() override {
    const auto top = [](const GameObject* object) { return object->Find<Widget>()->WorldCorners()[1].y; };
    const float lowerEdge = gameObject->Find<Widget>()->WorldCorners()[0].y;
    const bool isClub = clubDividerReference && top(clubDividerReference) >= lowerEdge;
    soloHeader->SetActive(!isClub);
    clubHeader->SetActive(isClub);
  }

  Part<GameObject> soloHeader{this, "soloHeader"}, clubHeader{this, "clubHeader"};
  Weak<GameObject> clubDividerReference;
};
