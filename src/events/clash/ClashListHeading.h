#pragma once
#include "engine/ui/Widget.h"
#include "engine/ui/templates/TemplateParts.h"

// The heading above a list of players followed by clubs. Names the players' part until the divider between the parts
// has scrolled up to the heading, and then the clubs' part.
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
