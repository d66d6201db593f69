#include "account/consent/GetPlayerConsentCommand.h"

#include "net/api/session/GetPlayerConsentRequest.h"
#include "net/transport/ExecuteRequestCommand.h"

using Status = GetPlayerConsentCommand::PlayerConsentStatus;

static Status StatusOf(const GetPlayerConsentResponse& consent) {
  if (!consent.consentRequired) return Status::Unknown;
  if (!*consent.consentRequired) return Status::NotRequired;
  if (!consent.consentAccepted) return Status::Required;
  return *consent.consentAccepted ? Status::Accepted : Status::Declined;
}

Routine GetPlayerConsentCommand::RunInternal() {
  const auto request = New<GetPlayerConsentRequest>();
  const auto runner = ExecuteRequestCommand::Create(this, request, "getting player consent status");
  runner->shouldShowFailure = [](const Request&) { return false; };
  co_await Call(runner);
  if (runner->result != ExecuteRequestCommand::Result::Success) co_return;
  playerConsentStatusResult = StatusOf(*request->response);
  utcConsentLastCheckedResult = request->response->utcConsentLastChecked;
}
