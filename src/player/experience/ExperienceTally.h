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

  void Begin(const std::shared_ptr<Player>& counted, std::int32_t newExperience);  // that their record holds already
  void Add(std::int32_t experience);
  Routine CheckForLevelUp(float bannerX);
  Routine Pause(double seconds);  // which Skip cuts short
  void End();                     // with the figures as they are now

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
  std::int32_t experienceAtNewLevel = 0;            // the player's figure, later that of a level message
  std::optional<std::size_t> newLevelMessageIndex;  // the one shown last
};
