#pragma once
#include "engine/ui/TextureWidget.h"
#include "engine/ui/templates/TemplateParts.h"

// The medal of an achievement at one of its levels.
class AchievementCareerAwardIcon final : public TemplateParts {
 public:
  void Init(const std::string& iconName, int level);

 private:
  Part<TextureWidget> icon{this, "medal"};
};
