/*
 * Reads the setup entities through their components. Being locked or selected is the mere presence
 * of an empty component, so there is no flag to keep in step with it.
 */
#include "entitystore/setup/MultiplayerGameSetupComponents.h"

MultiplayerGameSetupComponents::OptionGroupType MultiplayerGameSetupOptionGroupArchetype::Type() const {
  return GetComponent<MultiplayerGameSetupComponents::OptionGroup>().type;
}
bool MultiplayerGameSetupOptionGroupArchetype::IsLocked() const {
  return HasComponent<MultiplayerGameSetupComponents::OptionGroupLocked>();
}

const MultiplayerGameSetupComponents::Option& MultiplayerGameSetupOptionArchetype::Option() const {
  return GetComponent<MultiplayerGameSetupComponents::Option>();
}
bool MultiplayerGameSetupOptionArchetype::IsSelected() const {
  return HasComponent<MultiplayerGameSetupComponents::OptionSelected>();
}
MultiplayerGameSetupComponents::OptionGroupType MultiplayerGameSetupOptionArchetype::OptionGroupType() const {
  // An option stores only its group's entity, so the type is looked up there.
  return MultiplayerGameSetupOptionGroupArchetype(Option().optionGroupEntity).Type();
}
