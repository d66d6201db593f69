#include "account/care/ReactivateAccountCommand.h"

#include "account/care/ReactivateAccountPanel.h"
#include "core/strings/StringTable.h"
#include "net/api/account/GetAccountDisabledStatusRequest.h"
#include "net/api/account/ReactivateAccountRequest.h"
#include "net/api/session/GameServerReactivateAccountRequest.h"
#include "net/api/session/GetRavorerAccountStatusRequest.h"
#include "net/transport/Send.h"
#include "net/transport/Unanswered.h"

Ref<ReactivateAccountCommand> ReactivateAccountCommand::Create(BaseCommand* parent, const std::string& username,
                                                               const std::string& password) {
  const auto command = Create(parent);
  command->username = username;
  command->password = password;
  command->useGameserverRequest = true;
  return command;
}

Routine ReactivateAccountCommand::RunInternal() {
  co_await LookUpStatus();
  if (!isDeletionRequested) co_return;
  co_await AskPlayer();
  isDeclined = !wantsToReopen;
  if (wantsToReopen) co_await Reopen();
}

Routine ReactivateAccountCommand::LookUpStatus() {
  const std::string message = StringTable::GetString("webrequest.updatingprofile");
  if (useGameserverRequest) {
    const auto request = New<GetRavorerAccountStatusRequest>(username, password);
    const bool isKnown = co_await Send(this, request, message);
    isDeletionRequested = isKnown && request->response->status == std::int32_t(PlayerBanType::RequestedDeletion);
    isUnanswered = !isKnown && !IsRefused(*request);
  } else {
    const auto request = New<GetAccountDisabledStatusRequest>();
    const bool isKnown = co_await Send(this, request, message);
    isDeletionRequested = isKnown && request->response->status == PlayerBanType::RequestedDeletion;
    isUnanswered = !isKnown && !IsRefused(*request);
  }
}

Routine ReactivateAccountCommand::AskPlayer() {
  const auto panel = Own(CreateReactivateAccountPanel());
  const auto clicks = panel->CreateClickListener();
  wantsToReopen = (co_await clicks->NextOrBack())->name == "reopenButton";
  panel->Destroy();
}

Routine ReactivateAccountCommand::Reopen() {
  Ref<Request> request;
  if (useGameserverRequest) {
    request = New<GameServerReactivateAccountRequest>(username, password);
  } else {
    request = New<ReactivateAccountRequest>();
  }
  bool isDone = co_await Send(this, request, StringTable::GetString("webrequest.recoveraccount"));
  const bool isCalledOff = request->state == Request::State::Canceled;
  if (!isDone && !isCalledOff && IsUnanswered(*request)) {  // the reply was lost, but the account may be open again
    co_await LookUpStatus();
    isDone = !isDeletionRequested;  // if the status is unknown, too, the next sign-in shows it
  }
  if (isDone) result = CommandResult::Recovered;
  isUnanswered = !isDone && !IsRefused(*request);
}
