/*
 * Declares the queries through which the setup's data is read. A query is a constant object that
 * is asked with Many or Single, with a parameter if its second type names one. Some give component
 * rows, others entities, archetypes or plain values. The declarations with extern matter: a
 * constant at namespace level would otherwise be private to its source file.
 */
#pragma once
#include "entitystore/Query.h"
#include "entitystore/setup/MultiplayerGameSetupComponents.h"
#include "multiplayer/match/identifier/MpGameIdentifier.h"

namespace MultiplayerGameSetupQuery {
using namespace MultiplayerGameSetupComponents;
using OptionGroupArchetype = MultiplayerGameSetupOptionGroupArchetype;
using OptionArchetype = MultiplayerGameSetupOptionArchetype;
// A row holds the entity as well as the component, for callers that need both.
template <class T, class Parameter = NoParameter>
using Rows = Query<LobbySelectResult<T>, Parameter>;

extern const Query<OptionGroupArchetype> GetOptionGroup;
extern const Query<OptionGroupType> GetOptionGroupType;
// Gives rows, so that the model can take the group's entity from them.
extern const Rows<OptionGroup, OptionGroupType> GetOptionGroupByType;
extern const Query<LobbyEntity> GetCourseDependantOptionGroup;
extern const Query<LobbyEntity> GetGameTypeDependantOptionGroup;

// The options to be replaced when the course or the type of game changes.
extern const Query<LobbyEntity> GetCourseDependantOption;
extern const Query<LobbyEntity> GetGameTypeDependantOption;

// Both are sorted by the option's index, so their positions correspond.
extern const Query<OptionArchetype, OptionGroupType> GetOrderedOptionsByType;
extern const Query<std::string, OptionGroupType> GetOrderedOptionsDisplayValueByType;

extern const Rows<OptionSelected> GetAllSelectedOption;
extern const Query<OptionArchetype> GetAllSelectedOptionArchetype;

extern const Query<OptionArchetype, OptionGroupType> GetSelectedOptionArchetype;
// A null value comes from a selected option that offers no choice.
extern const Query<std::optional<std::string>, OptionGroupType> GetSelectedOptionValue;

// These three find their group by its enumeration and throw if the selected option names no value
// of it.
extern const Query<GameMode> GetSelectedGameMode;
extern const Query<GameType> GetSelectedGameType;
extern const Query<MpGameIdentifier::HoleGroup> GetSelectedHoleGroup;

extern const Rows<Action, ActionType> GetActionByType;
extern const Rows<UserTriggeredAction> GetUserTriggeredAction;
extern const Rows<OptionGroupTypeSelectionChanged> GetOptionGroupTypeSelectionChanged;
extern const Rows<OptionGroupTypeSelectionChanged, OptionGroupType> GetOptionGroupTypeSelectionChangedByGroupType;
}  // namespace MultiplayerGameSetupQuery
