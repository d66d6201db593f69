#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/controls/ProgressBar.h"
#include "engine/ui/templates/TemplateParts.h"

class SoundSource;

// The progress bar to the next level, with the numbers of both levels.
class LevelBar final : public TemplateParts {
 public:
  static constexpr int levelUpTweenGroup = 3;

  void MeasureAgainst(std::int32_t begin, std::int32_t end);  // the experience at which the level begins and ends
  void Begin(std::int32_t experience);                        // also marks this value as the start
  void Show(std::int32_t experience, float seconds = 0);
  void Stop();  // ends the animation and its sound

  void ShowLevels(std::int32_t level);  // `level` and the next one
  void ChangeLevels(std::int32_t level);

 private:
  void Destroyed() override { Stop(); }
  float ShareOf(float experience) const;
  void Draw(float experience);
  Routine Move(float to, float seconds);

  Part<ProgressBar> bar{this, "levelProgressBar"}, start{this, "startingProgressBar"};
  Part<Label> progressLabel{this, "progressLabel"};
  Part<Label> currentLevelLabel{this, "currentLevelLabel"}, nextLevelLabel{this, "nextLevelLabel"};
  Part<Label> currentLevelAnimatedLabel{this, "currentLevelAnimatedLabel"};
  Part<Label> nextLevelAnimatedLabel{this, "nextLevelAnimatedLabel"};

  std::int32_t levelBegin = 0, levelEnd = 0;
  float shown = 0;  // the experience on display
  Ref<::Run> motion;
  Weak<SoundSource> sound;
};
