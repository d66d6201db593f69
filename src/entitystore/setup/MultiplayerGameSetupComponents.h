#pragma once
#include "core/terms/GameType.h"
#include "entitystore/LobbyData.h"
#include "play/world/CourseConfig.h"

// The components of the entities for a game's settings: a group for each setting, an option for each choice, and two
// actions. User actions and changed selections exist for one frame.
namespace MultiplayerGameSetupComponents {
ENUM(OptionGroupType, GameType, GameMode, Course, Holes, HoleLocations, Tees, GreenSpeed, Wind, Lies, PlayerRank,
     Reputation, ShotTimer, TimeoutsAllowed)
ENUM(ActionType, Option, CreateGame, Quit)

// ---- Components of a group
struct OptionGroup {
  OptionGroupType type{};
};
struct OptionGroupLocked {};             // the player's tier decides, not the user
struct OptionGroupCourseDependant {};    // options are replaced with the course
struct OptionGroupGameTypeDependant {};  // options are replaced with the type of game
struct OptionGroupEnumType {             // its values are names of this enumeration
  const EnumTable* type = nullptr;
};

// ---- Components of an option
struct Option {
  LobbyEntity optionGroupEntity;
  std::optional<std::string> value;  // null if the group has nothing to choose
  std::string displayValue;
  int index = 0;  // in its group
};
struct OptionSelected {};
struct OptionAction {};
struct OptionCourse {
  CourseConfig::CourseSelection courseSelection;
};

struct Action {  // of an option, or of a button
  ActionType actionType{};
};

// ---- Events of this frame
struct UserTriggeredAction {
  LobbyEntity actionEntity;
  Action action;
};
struct OptionGroupTypeSelectionChanged {
  OptionGroupType optionGroupType{};
};
}  // namespace MultiplayerGameSetupComponents

struct MultiplayerGameSetupOptionGroupArchetype : LobbyArchetype {
  using LobbyArchetype::LobbyArchetype;
  MultiplayerGameSetupComponents::OptionGroupType Type() const;
  bool IsLocked() const;
};

struct MultiplayerGameSetupOptionArchetype : LobbyArchetype {
  using LobbyArchetype::LobbyArchetype;
  const MultiplayerGameSetupComponents::Option& Option() const;
  const std::optional<std::string>& Value() const { return Option().value; }
  const std::string& DisplayValue() const { return Option().displayValue; }
  bool IsSelected() const;
  MultiplayerGameSetupComponents::OptionGroupType OptionGroupType() const;
};
