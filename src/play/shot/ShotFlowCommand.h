#pragma once
#include "core/commands/TypedBaseCommand.h"

class HUDCommand;
class MinimapCommand;

// What a command T derives from that plays a shot, or all of a turn, among the screens that stay on the course.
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
