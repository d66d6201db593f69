/*
 * Declares the rows for players and tees beside a multiplayer card's columns, and the marker that
 * tells what a control does. A template names the marker's purpose as text, which `GetArchetype`
 * turns into an enum value, so code can identify a control without knowing its object.
 */
#pragma once
#include <string>

#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/templates/TemplateParts.h"
#include "play/world/CourseData.h"

struct Player;

// The parts beside the columns of a multiplayer scorecard.

// Says what a control of the card is for: <values archetype="StatsTab"/>.
class ScorecardComponent final : public TemplateParts {
 public:
  // Templates use these names as text, so renaming one here breaks the match and yields `Invalid`.
  NESTED_ENUM(ComponentName, GiftButton, CloseButton, ScorecardTab, StatsTab, SummaryTab, MeterStatsTab, parRadioButton,
              handicapRadioButton, expandPlayerInfoButton, ShareScorecardButton, ShootoutsTab, StatsScoring,
              StatsDriving, StatsApproach, StatsPutting, Rematch, Invalid = -1)

  ComponentName GetArchetype() const { return FindEnum<ComponentName>(*archetype).value_or(ComponentName::Invalid); }

 private:
  Value<std::string> archetype{this, "archetype", ""};
};

// A player's row.
class ScorecardPlayerInfoEntry final : public TemplateParts {
 public:
  void Init(const Player& player);
  void EnableExpand();

  // Set by `Init`; tells whose row this is.
  std::string userId;
  Part<Button> expandButton{this, "expandButton", Optional};
  // The same object as `expandButton`, seen as the marker that names its purpose.
  Part<ScorecardComponent> expandControl{this, "expandButton", Optional};

 private:
  Part<Sprite> teeColorSprite{this, "teeColorSprite"};
  Part<TextureWidget> flagTexture{this, "flagTexture"};
  Part<Label> playerNameLabel{this, "playerNameLabel"};
  Part<Label> playerRankLabel{this, "playerRankLabel"};
};

// A tee's row.
class ScorecardTeeEntry final : public TemplateParts {
 public:
  void Init(const TeeCode& tee);

 private:
  Part<Label> teeColorLabel{this, "teeColorLabel"};
  Part<Sprite> teeColorSprite{this, "teeColorSprite"};
};
