/*
 * Runs the page for entry fee, purse and payout. Each click on an amount button opens a dialog,
 * and a confirmed amount goes to the panel, until the continue button ends the loop. The
 * tournament itself changes only when SaveData runs.
 */
#include "clubs/tournaments/purse/CCTournamentsCreatePurseCommand.h"

#include "clubs/tournaments/purse/CCTournamentsCreatePursePanel.h"
#include "clubs/tournaments/purse/CreditAmountPanel.h"
#include "ui/OwnPanel.h"

Routine CCTournamentsCreatePurseCommand::RunInternal() {
  pursePanel = OwnPanel(this, CreateCCTournamentsCreatePursePanel());
  pursePanel->Init(Tournament());
  SetReady();
  for (;;) {
    const auto clicks = ListenTo(pursePanel->entryFeeButton, pursePanel->purseButton, pursePanel->continueButton);
    co_await clicks;
    const Ref<GameObject> clicked = clicks->Pop();
    if (clicked == pursePanel->continueButton->gameObject) break;
    const bool isFee = clicked == pursePanel->entryFeeButton->gameObject;
    const auto amount = co_await AskForAmount(isFee);
    // A closed dialog leaves the panel's old amount in place.
    if (amount) {
      if (isFee) {
        pursePanel->SetEntryFee(*amount);
      } else {
        pursePanel->SetPurseAmount(*amount);
      }
    }
  }
  GoOn();
}

// Returns nullopt if the dialog was closed.
RoutineOf<std::optional<int>> CCTournamentsCreatePurseCommand::AskForAmount(bool isFee) {
  const auto dialog =
      OwnPanel(this, isFee ? CreateCCTournamentsCustomEntryFeePanel() : CreateCCTournamentsPurseCustomAmountPanel());
  const auto clicked = co_await ListenTo(dialog->continueButton, dialog->closeButton)->NextOrBack();
  // Anything but the continue button, going back included, counts as closing.
  const bool isConfirmed = clicked == dialog->continueButton->gameObject;
  dialog->Destroy();
  co_return isConfirmed ? std::optional(dialog->Amount()) : std::nullopt;
}

// Needs the panel that RunInternal creates, which is why it is kept in a field.
void CCTournamentsCreatePurseCommand::SaveData() { pursePanel->SaveInto(Tournament()); }
