#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/templates/TemplateParts.h"

// The row of the game settings that shows how difficult they make the course. Nothing in the game uses it yet.
class CourseDifficultyEntry final : public TemplateParts {
 public:
  PartList<GameObject> courseRatings{this, "courseRatings"};
  Part<Label> difficulty{this, "difficulty"};
};
