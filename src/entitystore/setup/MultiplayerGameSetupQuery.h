#pragma once
#include "entitystore/Query.h"
#include "entitystore/setup/MultiplayerGameSetupComponents.h"
#include "multiplayer/match/identifier/MpGameIdentifier.h"

// What is asked about a game's settings. Names that begin with an underscore only help others.
namespace MultiplayerGameSetupQuery {
using namespace MultiplayerGameSetupComponents;
using OptionGroupArchetype = MultiplayerGameSetupOptionGroupArchetype;
using OptionArchetype = MultiplayerGameSetupOptionArchetype;

inline constexpr auto IsOfType = [](const auto& row, OptionGroupType type) {
  return row.selectedComponent.type == type;
};
inline constexpr auto ItsGroup = [](const auto& row) { return row.selectedComponent.optionGroupEntity; };

// ---- Groups

inline const auto GetOptionGroup = FromComponentTable<OptionGroup>().Select(As<OptionGroupArchetype>);
inline const auto GetOptionGroupType =
    FromComponentTable<OptionGroup>().Select([](const auto& row) { return row.selectedComponent.type; });
inline const auto GetOptionGroupByType = FromComponentTable<OptionGroup, OptionGroupType>().Where(IsOfType);
inline const auto _getOptionGroupIdByType =
    FromComponentTable<OptionGroup, OptionGroupType>().Where(IsOfType).Select(TheEntity);
inline const auto _getOptionGroupByEnumType =
    FromComponentTable<OptionGroupEnumType, const EnumTable*>()
        .Where([](const auto& row, const EnumTable* type) { return row.selectedComponent.type == type; })
        .Select(TheEntity);
inline const auto GetCourseDependantOptionGroup = FromComponentTable<OptionGroupCourseDependant>().Select(TheEntity);
inline const auto GetGameTypeDependantOptionGroup =
    FromComponentTable<OptionGroupGameTypeDependant>().Select(TheEntity);

// ---- Options

inline const auto GetCourseDependantOption =
    FromComponentTable<Option>().In(GetCourseDependantOptionGroup, ItsGroup).Select(TheEntity);
inline const auto GetGameTypeDependantOption =
    FromComponentTable<Option>().In(GetGameTypeDependantOptionGroup, ItsGroup).Select(TheEntity);

// In the order in which they are offered
inline auto OrderedOptions() {
  return FromComponentTable<Option, OptionGroupType>()
      .In(_getOptionGroupIdByType, ItsGroup)
      .Sort([](const auto& a, const auto& b) { return a.selectedComponent.index < b.selectedComponent.index; });
}
inline const auto GetOrderedOptionsByType = OrderedOptions().Select(As<OptionArchetype>);
inline const auto GetOrderedOptionsDisplayValueByType =
    OrderedOptions().Select([](const auto& row) { return row.selectedComponent.displayValue; });

// ---- What is chosen

inline const auto GetAllSelectedOption = FromComponentTable<OptionSelected>();
inline const auto GetAllSelectedOptionArchetype = FromComponentTable<OptionSelected>().Select(As<OptionArchetype>);
inline const auto _getAllSelectedOption = FromComponentTable<OptionSelected>().Select(TheEntity);

inline auto BuildGetSelectedOption() {
  return FromComponentTable<Option, OptionGroupType>().In(_getOptionGroupIdByType, ItsGroup).In(_getAllSelectedOption);
}
inline const auto GetSelectedOptionArchetype = BuildGetSelectedOption().Select(As<OptionArchetype>);
inline const auto GetSelectedOptionValue =
    BuildGetSelectedOption().Select([](const auto& row) { return row.selectedComponent.value; });

template <NamedEnum E>
auto BuildSelectedEnumOptionQuery() {
  return FromComponentTable<Option>()
      .In(_getOptionGroupByEnumType, ItsGroup, [](NoParameter) { return &TableOf<E>(); })
      .In(_getAllSelectedOption)
      .Select([](const auto& row) {
        const auto value = FindEnum<E>(row.selectedComponent.value.value_or(""));
        if (!value) throw std::logic_error("The option names no value of its type.");
        return *value;
      });
}
inline const auto GetSelectedGameMode = BuildSelectedEnumOptionQuery<GameMode>();
inline const auto GetSelectedGameType = BuildSelectedEnumOptionQuery<GameType>();
inline const auto GetSelectedHoleGroup = BuildSelectedEnumOptionQuery<MpGameIdentifier::HoleGroup>();

// ---- What the user does

inline const auto GetActionByType = FromComponentTable<Action, ActionType>().Where(
    [](const auto& row, ActionType type) { return row.selectedComponent.actionType == type; });
inline const auto GetUserTriggeredAction = FromComponentTable<UserTriggeredAction>().Where(
    [](const auto& row) { return row.selectedComponent.actionEntity.Exist(); });
inline const auto GetOptionGroupTypeSelectionChanged = FromComponentTable<OptionGroupTypeSelectionChanged>();
inline const auto GetOptionGroupTypeSelectionChangedByGroupType =
    FromComponentTable<OptionGroupTypeSelectionChanged, OptionGroupType>().Where(
        [](const auto& row, OptionGroupType type) { return row.selectedComponent.optionGroupType == type; });
}  // namespace MultiplayerGameSetupQuery
