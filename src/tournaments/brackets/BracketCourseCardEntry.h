#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/templates/TemplateParts.h"

struct Round;

// The course on which a round of a bracket is played.
class BracketCourseCardEntry final : public TemplateParts {
 public:
  void Init(int number, const Round& round);  // hidden if this client doesn't know the course
  void ShowRound(const Color& color, bool hasClock);

 private:
  Part<TextureWidget> courseTexture{this, "courseTexture"};
  Part<Label> roundNumber{this, "roundNumber"};
  Part<Label> courseName{this, "courseName"};
  Part<Label> holeName{this, "holeName"};
  Part<GameObject> courseClock{this, "courseClock"};
};
