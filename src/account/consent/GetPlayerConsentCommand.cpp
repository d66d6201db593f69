/*
 * Fetches the consent stored on the game server and condenses it into one status. If the request
 * fails, the player sees no error and the results keep their defaults, Unknown and no date.
 */
#include "account/consent/GetPlayerConsentCommand.h"

#include "core/strings/StringTable.h"
#include "net/api/session/GetPlayerConsentRequest.h"
#include "net/transport/Send.h"

using Status = GetPlayerConsentCommand::PlayerConsentStatus;

// The order matters: consentAccepted counts only once consentRequired is known to be true.
// Required together with a missing answer gives Required, which means that the player still has to
// be asked.
static Status StatusOf(const GetPlayerConsentResponse& consent) {
  if (!consent.consentRequired) return Status::Unknown;
  if (!*consent.consentRequired) return Status::NotRequired;
  if (!consent.consentAccepted) return Status::Required;
  return *consent.consentAccepted ? Status::Accepted : Status::Declined;
}

Routine GetPlayerConsentCommand::RunInternal() {
  const auto request = New<GetPlayerConsentRequest>();
  const bool isAnswered = co_await Send(this, request,
                                        {.message = StringTable::GetString("webrequest.updatingprofile"),
                                         .shouldShowFailure = [](const Request&) { return false; }});
  if (!isAnswered) co_return;
  playerConsentStatusResult = StatusOf(*request->response);
  utcConsentLastCheckedResult = request->response->utcConsentLastChecked;
}
