/*
 * Opens the panel and handles clicks one at a time until one of them asks to close it. The back
 * key leaves by way of Exit instead.
 */
#include "play/aim/choice/ClubSelectionCommand.h"

#include "play/aim/choice/ChoiceSheet.h"
#include "play/aim/choice/ClubSelectionPanel.h"
#include "shop/equipment/ClubDef.h"
#include "shop/equipment/ClubLogic.h"
#include "state/devices/SwingTraits.h"
#include "ui/BackKey.h"
#include "ui/ClickListener.h"
#include "ui/OwnPanel.h"

Routine ClubSelectionCommand::RunInternal() {
  clubSelectionPanel = OwnPanel(this, CreateClubSelectionPanel());
  clubSelectionPanel->Init();
  OnBackKey(clubSelectionPanel, this, [this] { Exit(); });
  const auto clicks = clubSelectionPanel->CreateClickListener();
  do {
    co_await clicks;
  } while (KeepsOpenAfter(*clicks->Pop()));
}

bool ClubSelectionCommand::KeepsOpenAfter(GameObject& clicked) {
  const ClubSelector* button = clicked.Find<ClubSelector>();
  // A click on anything but a club is left to the sheet, which keeps the panel open just for its
  // tooltip and the button that toggles it.
  if (!button) return clubSelectionPanel->sheet->TakeClick(clicked);
  ClubLogic::MatchSwingTypeToClub(button->club->id);
  clubSelectionPanel->SetToolTip(*button->club);
  // With a meter the player can go on comparing clubs; otherwise the first club chosen ends the
  // loop.
  return CurrentSwing().hasMeter;  // players with a real club have no hand free to close the panel
}
