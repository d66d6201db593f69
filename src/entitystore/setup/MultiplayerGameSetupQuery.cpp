/*
 * Defines the queries that find groups, options, selections and events among the entities. Options
 * are linked to their group by entity, so queries by type first find the group's entity and then
 * join the options to it. Selection is a separate, empty component and is joined in the same way.
 * Constants of a file are initialised from top to bottom, so a query has to stand below those it
 * is built from.
 */
#include "entitystore/setup/MultiplayerGameSetupQuery.h"

namespace MultiplayerGameSetupQuery {
// Shared by the queries for groups, which differ only in what they select from the row.
constexpr auto IsOfType = [](const auto& row, OptionGroupType type) { return row.selectedComponent.type == type; };
// The key by which options are joined to a query for groups.
constexpr auto ItsGroup = [](const auto& row) { return row.selectedComponent.optionGroupEntity; };

// ---- Groups

const auto GetOptionGroup = FromComponentTable<OptionGroup>().Select(As<OptionGroupArchetype>);
const auto GetOptionGroupType =
    FromComponentTable<OptionGroup>().Select([](const auto& row) { return row.selectedComponent.type; });
const auto GetOptionGroupByType = FromComponentTable<OptionGroup, OptionGroupType>().Where(IsOfType);
// Gives the entity alone, because the joins below compare it with the group that an option names.
static const auto _getOptionGroupIdByType =
    FromComponentTable<OptionGroup, OptionGroupType>().Where(IsOfType).Select(TheEntity);
// Compares the addresses of the tables, not their contents, so a group must hold the very table
// that TableOf returns for its enumeration.
static const auto _getOptionGroupByEnumType =
    FromComponentTable<OptionGroupEnumType, const EnumTable*>()
        .Where([](const auto& row, const EnumTable* type) { return row.selectedComponent.type == type; })
        .Select(TheEntity);
const auto GetCourseDependantOptionGroup = FromComponentTable<OptionGroupCourseDependant>().Select(TheEntity);
const auto GetGameTypeDependantOptionGroup = FromComponentTable<OptionGroupGameTypeDependant>().Select(TheEntity);

// ---- Options

const auto GetCourseDependantOption =
    FromComponentTable<Option>().In(GetCourseDependantOptionGroup, ItsGroup).Select(TheEntity);
// The component that marks the dependence is on the group, so options need no mark of their own
// and are found through it.
const auto GetGameTypeDependantOption =
    FromComponentTable<Option>().In(GetGameTypeDependantOptionGroup, ItsGroup).Select(TheEntity);

// In the order in which they are offered
static auto OrderedOptions() {
  return FromComponentTable<Option, OptionGroupType>()
      .In(_getOptionGroupIdByType, ItsGroup)
      .Sort([](const auto& a, const auto& b) { return a.selectedComponent.index < b.selectedComponent.index; });
}
// Shares its order with the query for the texts below, so a position in one result is valid in the
// other. The debug view relies on this.
const auto GetOrderedOptionsByType = OrderedOptions().Select(As<OptionArchetype>);
const auto GetOrderedOptionsDisplayValueByType =
    OrderedOptions().Select([](const auto& row) { return row.selectedComponent.displayValue; });

// ---- Selected options

const auto GetAllSelectedOption = FromComponentTable<OptionSelected>();
const auto GetAllSelectedOptionArchetype = FromComponentTable<OptionSelected>().Select(As<OptionArchetype>);
// Used for joins. OptionSelected is empty and says nothing about the group or the value.
static const auto _getAllSelectedOption = FromComponentTable<OptionSelected>().Select(TheEntity);

// Starts from the options, not from the selections, so that the row holds the Option component
// with its value. The first join keeps the group's options, the second the selected ones.
static auto BuildGetSelectedOption() {
  return FromComponentTable<Option, OptionGroupType>().In(_getOptionGroupIdByType, ItsGroup).In(_getAllSelectedOption);
}
const auto GetSelectedOptionArchetype = BuildGetSelectedOption().Select(As<OptionArchetype>);
// The value itself may be null: a selected placeholder gives a row with a null value, whereas a
// group without a selection gives no row.
const auto GetSelectedOptionValue =
    BuildGetSelectedOption().Select([](const auto& row) { return row.selectedComponent.value; });

// Finds the group by its enumeration instead of its type, so the caller needs no parameter; the
// lambda supplies the table's address. If two groups had the same enumeration, the selections of
// both would be found.
template <NamedEnum E>
static auto BuildSelectedEnumOptionQuery() {
  return FromComponentTable<Option>()
      .In(_getOptionGroupByEnumType, ItsGroup, [](NoParameter) { return &TableOf<E>(); })
      .In(_getAllSelectedOption)
      .Select([](const auto& row) {
        // Options store the name of a value, which is turned back here. The options of such a
        // group must therefore get their values from NameOf, as CreateOptionsFromEnum does, or the
        // query throws.
        const auto value = FindEnum<E>(row.selectedComponent.value.value_or(""));
        if (!value) throw std::logic_error("The option names no value of its type.");
        return *value;
      });
}
const auto GetSelectedGameMode = BuildSelectedEnumOptionQuery<GameMode>();
const auto GetSelectedGameType = BuildSelectedEnumOptionQuery<GameType>();
const auto GetSelectedHoleGroup = BuildSelectedEnumOptionQuery<MpGameIdentifier::HoleGroup>();

// ---- User actions

const auto GetActionByType = FromComponentTable<Action, ActionType>().Where(
    [](const auto& row, ActionType type) { return row.selectedComponent.actionType == type; });
// Leaves out actions whose entity no longer exists, for example an option that was replaced after
// it was pressed.
const auto GetUserTriggeredAction = FromComponentTable<UserTriggeredAction>().Where(
    [](const auto& row) { return row.selectedComponent.actionEntity.Exist(); });
const auto GetOptionGroupTypeSelectionChanged = FromComponentTable<OptionGroupTypeSelectionChanged>();
const auto GetOptionGroupTypeSelectionChangedByGroupType =
    FromComponentTable<OptionGroupTypeSelectionChanged, OptionGroupType>().Where(
        [](const auto& row, OptionGroupType type) { return row.selectedComponent.optionGroupType == type; });
}  // namespace MultiplayerGameSetupQuery
