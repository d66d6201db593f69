#include "tournaments/codes/TournamentCodeCommand.h"

#include "core/strings/ZuzuStrings.h"
#include "net/api/tournaments/GetHiddenTournamentRequest.h"
#include "net/errors/ErrorDialogCommand.h"
#include "net/transport/Send.h"
#include "state/options/OptionsLogic.h"
#include "tutorial/tours/FTEMessageCommand.h"
#include "ui/ClickListener.h"
#include "ui/OwnPanel.h"
#include "ui/dialogs/EnterCodePanel.h"

Routine TournamentCodeCommand::RunInternal() {
  const auto codePanel = OwnPanel(this, CreateEnterCodePanel());
  codePanel->Init();
  const auto clicks = codePanel->CreateClickListener();
  if (FTELogic::ShowPrivateTournaments()) {
    FTEMessageCommand::Create(this, MessageTours::NoPrivateTournaments)->RunAndDestroy();
  }
  for (;;) {
    const Ref<GameObject> clicked = co_await clicks->NextOrBack();
    if (clicked == codePanel->privacyButton->gameObject) {
      OptionsLogic::Privacy();
    } else if (clicked == codePanel->confirmButton->gameObject) {
      const bool isFound = co_await CheckCode(codePanel->Code());
      if (isFound) co_return;
      clicks->PopAll();
    } else {
      co_return;
    }
  }
}

RoutineOf<bool> TournamentCodeCommand::CheckCode(std::string code) {
  const auto request = New<GetHiddenTournamentRequest>(code);
  if (!co_await Send(this, request, StringTable::GetExpandedString("webrequest.tournament.hidden"))) co_return false;
  const Guid found = request->response->tournamentId.value_or(Guid());
  if (found) {
    tournamentGuid = found;
    tournamentCode = code;
    result = CommandResult::NewTournament;
  } else {
    co_await Call(
        ErrorDialogCommand::Create(this, ZuzuStrings::oops(), StringTable::GetString("tournaments.hidden.notfound")));
  }
  co_return bool(found);
}
