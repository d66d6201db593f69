#pragma once
#include <vector>

#include "core/commands/BaseCommand.h"

class BasePanel;

// A component of a command's object: the panels that are hidden while the command is suspended.
class SuspendedPanels final : public Component {
 public:
  static void Add(const BaseCommand* command, BasePanel* panel);
  static void Hide(const BaseCommand* command, bool hide);
  static std::vector<BasePanel*> AllBelow(const BaseCommand* command);  // including the panels of child commands

 private:
  std::vector<Weak<BasePanel>> panels;
};

// Makes a command the owner of a panel, which is hidden while the command is suspended, and destroyed with it at the
// latest.
//   friendsPanel = OwnPanel(this, CreateFriendsPanel());
template <class Panel>
Ref<Panel> OwnPanel(BaseCommand* command, Ref<Panel> panel) {
  SuspendedPanels::Add(command, panel);
  return command->Own(std::move(panel));
}
