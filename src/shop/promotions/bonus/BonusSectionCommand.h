#pragma once
#include "core/commands/TypedBaseCommand.h"

class BonusMenuPanel;

// A section of the bonus menu. It runs until the menu exits it.
template <class T>
class BonusSectionCommand : public TypedBaseCommand<T> {
 public:
  static Ref<T> Create(BaseCommand* parent, BonusMenuPanel* bonusMenuPanel) {
    const Ref<T> command = TypedBaseCommand<T>::Create(parent);
    command->bonusMenuPanel = bonusMenuPanel;
    return command;
  }

 protected:
  Weak<BonusMenuPanel> bonusMenuPanel;
};
