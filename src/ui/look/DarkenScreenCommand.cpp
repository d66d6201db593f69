/*
 * Keeps the panel open until its close button is clicked.
 */
#include "ui/look/DarkenScreenCommand.h"

#include "ui/look/OverlayPanels.h"

Routine DarkenScreenCommand::RunInternal() {
  const auto panel = Own(CreateDarkenScreenPanel());
  panel->Init(showCloseButton);
  co_await panel->CreateClickListener();
}
