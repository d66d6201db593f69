#include "account/care/ReactivateAccountCommand.h"

#include "account/care/ReactivateAccountPanel.h"
#include "net/api/account/GetAccountDisabledStatusRequest.h"
#include "net/api/account/ReactivateAccountRequest.h"
#include "net/api/session/GameServerReactivateAccountRequest.h"
#include "net/api/session/GetRavorerAccountStatusRequest.h"
#include "net/transport/ExecuteRequestCommand.h"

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
  if (wantsToReopen) co_await Reopen();
}

Routine ReactivateAccountCommand::LookUpStatus() {
  static constexpr const char* message = "Getting account status";
  if (useGameserverRequest) {
    const auto request = New<GetRavorerAccountStatusRequest>(username, password);
    co_await Call(ExecuteRequestCommand::Create(this, request, message));
    isDeletionRequested = request->state == Request::State::Ok &&
                          request->response->status == std::int32_t(PlayerBanType::RequestedDeletion);
  } else {
    const auto request = New<GetAccountDisabledStatusRequest>();
    co_await Call(ExecuteRequestCommand::Create(this, request, message));
    isDeletionRequested =
        request->state == Request::State::Ok && request->response->status == PlayerBanType::RequestedDeletion;
  }
}

Routine ReactivateAccountCommand::AskPlayer() {
  const auto panel = Own(CreateReactivateAccountPanel());
  const auto clicks = panel->CreateClickListener();
  clicks->EnableDeviceKeys();
  co_await clicks;
  wantsToReopen = clicks->Pop()->name == "reopenButton";
  clicks->DisableDeviceKeys();
  panel->Destroy();
}

Routine ReactivateAccountCommand::Reopen() {
  Ref<Request> request;
  if (useGameserverRequest) {
    request = New<GameServerReactivateAccountRequest>(username, password);
  } else {
    request = New<ReactivateAccountRequest>();
  }
  const auto runner = co_await Call(ExecuteRequestCommand::Create(this, request, "Reactivating Account"));
  if (runner->result == ExecuteRequestCommand::Result::Success) result = CommandResult::Recovered;
}
