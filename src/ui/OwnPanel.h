#pragma once
#include <vector>

#include "core/commands/BaseCommand.h"

class BasePanel;

// On a command's object: the panels that are out of sight while the command is suspended.
class SuspendedPanels final : public Component {
 public:
  static void Add(const BaseCommand* command, BasePanel* panel);
  static void Hide(const BaseCommand* command, bool hide);
  static std::vector<BasePanel*> AllBelow(const BaseCommand* command);  // with those of the commands that it runs

 private:
  std::vector<Weak<BasePanel>> panels;
};

// A panel that a command shows: out of sight while the command is suspended, and gone at the latest with it.
//   friendsPanel = OwnPanel(this, CreateFriendsPanel());
template <class Panel>
Ref<Panel> OwnPanel(BaseCommand* command, Ref<Panel> panel) {
  SuspendedPanels::Add(command, panel);
  return command->Own(std::move(panel));
}
