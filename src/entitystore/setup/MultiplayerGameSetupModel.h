/*
 * Creates the entities that hold a game's settings, and those that report input and changed
 * selections. Groups come first: CreateOptions looks its group up by type and links the new
 * options to it. The queries read the result, so the components set here decide which of them find
 * an entity.
 */
#pragma once
#include "entitystore/setup/MultiplayerGameSetupQuery.h"

// All settings of a game that is about to be opened.
class MultiplayerGameSetupModel final : public LobbyModelBase {
 public:
  using OptionGroupType = MultiplayerGameSetupComponents::OptionGroupType;

  // Further components can be passed in `more`. The queries for selected enumeration values find a
  // group only if it has an OptionGroupEnumType.
  template <class... More>
  LobbyEntity CreateOptionGroup(OptionGroupType type, bool gameTypeDependant, bool courseDependant, More... more) {
    const LobbyEntity group = Create(MultiplayerGameSetupComponents::OptionGroup{type});
    if (gameTypeDependant) group.SetComponent(MultiplayerGameSetupComponents::OptionGroupGameTypeDependant{});
    if (courseDependant) group.SetComponent(MultiplayerGameSetupComponents::OptionGroupCourseDependant{});
    (group.SetComponent(std::move(more)), ...);
    return group;
  }
  LobbyEntity CreateOption(LobbyEntity group, std::string display, int index, std::optional<std::string> value);

  // Creates the options of a group from any list. `id` returns a value's name, `display` its text, and
  // `defaultComponent` an additional component. An empty list gives a single option without a value.
  template <class Values, class Id, class Display, class MakeComponent = std::nullptr_t>
  void CreateOptions(OptionGroupType type, const Values& values, Id id, Display display,
                     MakeComponent defaultComponent = nullptr) {
    // There must be one group of this type by now.
    const LobbyEntity group = MultiplayerGameSetupQuery::GetOptionGroupByType.Single(type).lobbyEntity;
    int index = 0;
    for (const auto& value : values) {
      // The index follows the order of the list, and the ordered queries sort by it: three values
      // get 0, 1 and 2.
      [[maybe_unused]] const LobbyEntity option = CreateOption(group, display(value), index++, id(value));
      if constexpr (!std::is_same_v<MakeComponent, std::nullptr_t>) option.SetComponent(defaultComponent(value));
    }
    // An index of 0 means that the list was empty. Defaults::FindAutoSelect recognises a single
    // option without a value and returns it for any type of group.
    if (index == 0) CreateOption(group, "---", 0, std::nullopt);
  }
  template <NamedEnum E>
  void CreateOptionsFromEnum(OptionGroupType type) {
    // The name is both value and text, so the selected value can be turned back into the
    // enumeration by its name.
    CreateOptions(type, AllOf<E>(), NameOf<E>, NameOf<E>);
  }

  // The event keeps the type of the group and not the option, so it can still be read after the
  // options have been replaced.
  LobbyEntity CreateOptionGroupTypeSelectionChanged(MultiplayerGameSetupOptionArchetype option) {
    return Create(MultiplayerGameSetupComponents::OptionGroupTypeSelectionChanged{option.OptionGroupType()});
  }
  LobbyEntity CreateAction(MultiplayerGameSetupComponents::ActionType type) {
    return Create(MultiplayerGameSetupComponents::Action{type});
  }
  // The entity must have an Action component. It is copied into the event, which spares the
  // handler a lookup.
  void CreateUserTriggeredAction(LobbyEntity action) {
    Create(MultiplayerGameSetupComponents::UserTriggeredAction{
        action, action.GetComponent<MultiplayerGameSetupComponents::Action>()});
  }
};
