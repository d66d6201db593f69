/*
 * Asks the server whether the player's location requires consent and hands the answer to
 * GDPRManager. RunInternal does the request, while WaitForCompletion lets a caller watch the same
 * command frame by frame, up to a time limit.
 */
#include "account/consent/GetLocationConsentInfoCommand.h"

#include "account/consent/GDPRManager.h"
#include "engine/object/Clock.h"
#include "net/api/account/GDPRRequest.h"
#include "net/transport/Send.h"
#include "net/transport/SendTogether.h"

bool GetLocationConsentInfoCommand::ShouldRun() { return GDPRManager::GetState() == GDPRManager::State::UNKNOWN; }

// The command must already be running, or isPending is still false and the wait ends at once.
Routine GetLocationConsentInfoCommand::WaitForCompletion(Ref<GetLocationConsentInfoCommand> command) {
  while (command->isPending && Clock::RealTime() < command->startTime + 10) co_await NextFrame();
}

Routine GetLocationConsentInfoCommand::RunInternal() {
  startTime = Clock::RealTime();
  isPending = true;
  const auto request = New<GDPRRequest>();
  const bool isAnswered = co_await Send(this, request, inSilence);

  using enum LocationConsent;
  // A failed request and an answer without a value both end as UNKNOWN, and the look-up still
  // counts as done for this session.
  auto state = GDPRManager::State::UNKNOWN;
  if (isAnswered && request->response->value) {
    locationConsentResult = *request->response->value ? Required : NotRequired;
    state = *request->response->value ? GDPRManager::State::CONSENT_REQUIRED : GDPRManager::State::NO_CONSENT_REQUIRED;
  }
  GDPRManager::SetState(state);
  *GDPRManager::ipCheckedThisSession = true;
  isPending = false;
}
