/*
 * Gets a tournament's code or card digits accepted by the server before the player may go on.
 * `RunInternal` turns the validation data into a form, which both screens and the request share,
 * then runs the code screen and, if the form has rules, the rules screen. `result` becomes
 * `Validated` only at the very end, so leaving either screen counts as not validated. `code` is
 * filled before the rules are accepted, so callers have to look at `result` first.
 */
#include "tournaments/entry/TournamentValidationCommand.h"

#include "core/strings/StringTable.h"
#include "data/LoadServerAssetsCommand.h"
#include "data/MediaProvider.h"
#include "net/api/tournaments/ValidateTournamentCodeRequest.h"
#include "net/errors/ErrorDialogCommand.h"
#include "net/transport/Send.h"
#include "state/options/OptionsLogic.h"
#include "tournaments/BaseTournamentData.h"
#include "tournaments/TournamentDialogs.h"
#include "tournaments/TournamentLogic.h"
#include "tournaments/TournamentValidationData.h"
#include "tournaments/entry/TournamentValidationPanels.h"
#include "ui/OwnPanel.h"

using StringTable::GetExpandedString;

Ref<TournamentValidationCommand> TournamentValidationCommand::Create(BaseCommand* parent,
                                                                     std::shared_ptr<BaseTournamentData> tournament) {
  const auto command = TypedBaseCommand::Create(parent);
  command->tournamentData = std::move(tournament);
  return command;
}

Routine TournamentValidationCommand::RunInternal() {
  const auto* found = TournamentLogic::GetTournamentValidationData(tournamentData->id);
  // Without validation data `result` stays `None`, which the caller reads as a refusal.
  if (!found) co_return;
  // Copied before the first wait, so that the form doesn't depend on what happens to the looked-up
  // entry meanwhile.
  const TournamentValidationData data = *found;
  const auto form = std::make_shared<TournamentValidationForm>();
  if (TournamentValidationForm::AsksForCard(data)) {
    *form = TournamentValidationForm::ForCard(data);
  } else {
    *form = TournamentValidationForm::ForCode(data, co_await LoadConfig());
  }
  if (!co_await EnterCode(form)) co_return;
  if (form->rules && !co_await AgreeToRules(form)) co_return;
  result = CommandResult::Validated;
}

// Without this file, the screens have no custom texts, and there are no rules to accept.
RoutineOf<TournamentValidationConfig> TournamentValidationCommand::LoadConfig() {
  // Shared with the callback, which fills it while the loader runs. If the callback isn't called,
  // the default values are returned.
  const auto config = std::make_shared<TournamentValidationConfig>();
  const auto loader = LoadServerAssetsCommand::Create(this);
  loader->showProgress = true;
  const auto take = [config](TournamentValidationConfig loaded) { *config = std::move(loaded); };
  loader->AddTask({.url = MediaProvider::GetTabletMediaUrl(tournamentData->fileLocation + "Validation.xml"),
                   .callback = LoadServerAssetsCommand::HandleXml<TournamentValidationConfig>(take),
                   .importance = Importance::Decoration});
  co_await Call(loader);
  co_return *config;
}

RoutineOf<bool> TournamentValidationCommand::EnterCode(Form form) {
  const auto panel = OwnPanel(this, CreateTournamentValidationEnterCodePanel());
  panel->Init(*form);
  bool isAccepted = false;
  // One listener serves the whole loop, so the panel and the typed text stay in place for another
  // attempt.
  for (const auto clicks = panel->CreateClickListener(); !isAccepted;) {
    const auto clicked = co_await clicks->NextOrBack();
    if (clicked == panel->privacyButton->gameObject) {
      OptionsLogic::TOS();
    } else if (clicked == panel->confirmButton->gameObject) {
      // Read once before the wait, so that `code` is exactly the text the server was asked about,
      // even if the field changes meanwhile.
      const std::string typed = panel->InputFieldText();
      const auto answer = co_await Ask(form, typed);
      if (answer == Answer::GivenUp) break;
      isAccepted = answer == Answer::Accepted;
      if (isAccepted) code = typed;
      // Drops presses made while the request or the error dialog was open, which would otherwise
      // send the code again.
      clicks->PopAll();
    } else {
      // Cancel and back both end up here.
      break;
    }
  }
  // Removed before the return, so that the rules screen doesn't open on top of it.
  panel->Destroy();
  co_return isAccepted;
}

// Sends one attempt and sorts the outcome: accepted, try again, or given up. Only the player's
// choice in the dialog below gives up.
RoutineOf<TournamentValidationCommand::Answer> TournamentValidationCommand::Ask(Form form, std::string typed) {
  const auto request = New<ValidateTournamentCodeRequest>();
  request->tournamentID = form->tournamentGuid;
  request->tournamentCode = std::move(typed);
  const bool isAnswered =
      co_await Send(this, request, {.message = form->progress, .showFailureMessage = form->tellsOfFailures});
  if (!isAnswered && form->tellsOfFailures) co_return Answer::Again;  // the error has been shown
  // The response is read only after a successful request. A failed one whose form doesn't tell of
  // failures falls through to the same dialog as a wrong code.
  if (isAnswered && request->response->isValidCard) co_return Answer::Accepted;

  const ErrorDialogCommand::Buttons buttons{{ErrorDialogAction::Retry, GetExpandedString("button.retry")},
                                            {ErrorDialogAction::Close, GetExpandedString("button.cancel")}};
  const auto dialog =
      co_await Call(ErrorDialogCommand::Create(this, GetExpandedString("error.header.sorry"), form->badCode, buttons));
  // Closing the dialog in any way other than retry gives up, which also closes the code screen.
  co_return dialog->result == ErrorDialogAction::Retry ? Answer::Again : Answer::GivenUp;
}

RoutineOf<bool> TournamentValidationCommand::AgreeToRules(Form form) {
  const auto panel = OwnPanel(this, CreateTournamentValidationConfirmationPanel());
  panel->Init(*form);
  // The two link buttons come back to this loop. Any other click ends it, and only the confirm
  // button counts as consent.
  for (const auto clicks = panel->CreateClickListener();;) {
    const auto clicked = co_await clicks->NextOrBack();
    if (clicked == panel->privacyButton->gameObject) {
      OptionsLogic::TOS();
    } else if (clicked == panel->rulesButton->gameObject) {
      co_await TournamentDialogs::OpenRules(Ref<BaseCommand>(this), tournamentData->id);
    } else {
      const bool isAccepted = clicked == panel->confirmButton->gameObject;
      panel->Destroy();
      co_return isAccepted;
    }
  }
}
