#pragma once
#include "core/commands/TypedBaseCommand.h"

class ClubSelectionPanel;

// Lets the player choose a club from the bag until they click outside the panel.
class ClubSelectionCommand final : public TypedBaseCommand<ClubSelectionCommand> {
 private:
  Routine RunInternal() override;
  bool KeepsOpenAfter(GameObject& clicked);

  Ref<ClubSelectionPanel> clubSelectionPanel;
};
