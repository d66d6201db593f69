#pragma once
#include "core/commands/TypedBaseCommand.h"

class FTEMarbrookPanel;
class MinimapCommand;
class SetupShotCommand;

// Base of the lessons that use the shot's controls and the minimap. T is the derived class.
template <class T>
class CourseLessonCommand : public TypedBaseCommand<T> {
 public:
  static Ref<T> Create(BaseCommand* parent, SetupShotCommand* setup, MinimapCommand* map, FTEMarbrookPanel* coach) {
    const auto command = TypedBaseCommand<T>::Create(parent);
    command->setupShotCommand = setup;
    command->mapCommand = map;
    command->marbrookPanel = coach;
    return command;
  }

 protected:
  Weak<SetupShotCommand> setupShotCommand;
  Weak<MinimapCommand> mapCommand;
  Weak<FTEMarbrookPanel> marbrookPanel;
};
