#pragma once
#include "core/commands/TypedBaseCommand.h"

class ClubSelectionPanel;

// Lets the player take another club from the bag, until they press beside the panel.
class ClubSelectionCommand final : public TypedBaseCommand<ClubSelectionCommand> {
 private:
  Routine RunInternal() override;
  bool KeepsOpenAfter(GameObject& clicked);

  Ref<ClubSelectionPanel> clubSelectionPanel;
};
