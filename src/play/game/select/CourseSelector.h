#pragma once
#include "core/NotBuilt.h"
#include "core/terms/GameType.h"
#include "engine/ui/templates/TemplateParts.h"
#include "play/world/CourseConfig.h"

// The tile of one course.
class CourseSelector final : public TemplateParts {
 public:
  void Init(const CourseConfig::Course& /*course*/, GameType /*gameType*/) { NotBuilt("select: the tile of a course"); }
};
