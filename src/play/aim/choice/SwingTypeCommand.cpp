/*
 * Takes one click after another and sorts each by what was hit: a swing type goes to ClubLogic,
 * and a click that the sheet doesn't take either ends the command.
 */
#include "play/aim/choice/SwingTypeCommand.h"

#include "play/aim/choice/ChoiceSheet.h"
#include "play/aim/choice/SwingSelectionPanel.h"
#include "shop/equipment/ClubLogic.h"
#include "ui/BackKey.h"
#include "ui/ClickListener.h"

Routine SwingTypeCommand::RunInternal() {
  const auto panel = Own(CreateSwingSelectionPanel());
  OnBackKey(panel, this, [this] { Exit(); });
  const auto clicks = panel->CreateSetupShotListener();
  for (;;) {
    co_await clicks;
    const auto clicked = clicks->Pop();
    if (const SwingTypeSelector* button = clicked->Find<SwingTypeSelector>()) {
      ClubLogic::MatchClubToSwingType(button->type);
      panel->SetToolTip(button->type);
      // Follows the matching, because the recommendations depend on the active club.
      panel->UpdateVisuals();
    } else if (!panel->sheet->TakeClick(*clicked)) {
      co_return;
    }
  }
}
