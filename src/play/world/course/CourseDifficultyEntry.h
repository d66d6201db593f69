#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/templates/TemplateParts.h"

// The row of a game's settings that tells how hard they make the course. Its screen fills it.
// Nothing in the game uses it yet.
class CourseDifficultyEntry final : public TemplateParts {
 public:
  PartList<GameObject> courseRatings{this, "courseRatings"};
  Part<Label> difficulty{this, "difficulty"};
};
