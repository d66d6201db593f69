#pragma once
#include "core/commands/TypedBaseCommand.h"

class HUDCommand;
class MinimapCommand;

// Base of a command T that plays a shot or a whole turn, with access to the HUD and the minimap.
template <class T>
class ShotFlowCommand : public TypedBaseCommand<T> {
 public:
  static Ref<T> Create(BaseCommand* parent, HUDCommand* hudCommand, MinimapCommand* minimapCommand) {
    const auto command = TypedBaseCommand<T>::Create(parent);
    command->hudCommand = hudCommand;
    command->minimapCommand = minimapCommand;
    return command;
  }

 protected:
  Weak<HUDCommand> hudCommand;
  Weak<MinimapCommand> minimapCommand;
};
