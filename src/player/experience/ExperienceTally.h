#pragma once
#include <memory>
#include <optional>

#include "engine/ui/Label.h"
#include "engine/ui/templates/TemplateParts.h"
#include "player/experience/LevelBar.h"

struct NewLevelMessage;
struct Player;

// Counts a round's experience on the panel's level bar, with a banner for each level that the count passes.
class ExperienceTally final : public TemplateParts {
 public:
  static constexpr float step = 0.5F;  // seconds, for each source

  void Begin(const std::shared_ptr<Player>& counted, std::int32_t newExperience);  // already included in `counted`
  void Add(std::int32_t experience);
  Routine CheckForLevelUp(float bannerX);
  Routine Pause(double seconds);  // ends early if `skipAnimation` is set
  void End();                     // shows the final experience and level

  Part<LevelBar> levelBar{this, "levelBar"};
  bool skipAnimation = false;

 private:
  Routine AwaitLevelMessage();
  Routine ShowLevelUpAnimation(NewLevelMessage message, std::optional<float> bannerX);
  void MeasureAgainst(const NewLevelMessage& message);

  Part<GameObject> bannerParent{this, "bannerParent"};
  Part<Label> bannerExperienceLabel{this, "bannerExperienceLabel"};

  std::shared_ptr<Player> player;
  std::int32_t playerCurrentLevelExperience = 0;    // shown so far
  std::int32_t xpToShowForLevelUp = 0;              // counted since the last banner
  std::int32_t experienceAtNewLevel = 0;            // of the player, later of the last level message
  std::optional<std::size_t> newLevelMessageIndex;  // of the last message shown
};
