/*
 * Activates a sponsor and records the outcome in isActivated and cost, which callers read once the
 * command has ended. The normal path asks the server, while the tutorial path makes up an empty
 * reply. Both then share the same final steps.
 */
#include "shop/gear/sponsors/ActivateSponsorCommand.h"

#include "core/strings/StringTable.h"
#include "net/api/equipment/ActivateSponsorshipRequest.h"
#include "net/transport/Send.h"
#include "services/EventLogic.h"
#include "shop/gear/SponsorLogic.h"
#include "state/player/PlayerLogic.h"

Ref<ActivateSponsorCommand> ActivateSponsorCommand::Create(BaseCommand* parent, const std::string& sponsorCode) {
  const auto command = TypedBaseCommand::Create(parent);
  command->code = sponsorCode;
  return command;
}

bool ActivateSponsorCommand::CanBeAfforded() {
  // A free activation needs no credits, so the balance matters only if there is none.
  return SponsorLogic::CanBeActivated() || !SponsorLogic::NotEnoughCurrency();
}

Routine ActivateSponsorCommand::RunInternal() {
  if (!CanBeAfforded()) co_return;
  // Read before the request, because the price falls with time and may differ once the reply
  // arrives.
  const bool isRefresh = SponsorLogic::IsSponsorInWaitingPeriod();
  const std::int32_t price = isRefresh ? SponsorLogic::SponsorshipActivationCost() : 0;

  std::shared_ptr<ActivateSponsorshipResponse> reply;
  if (isForTutorial) {
    reply = std::make_shared<ActivateSponsorshipResponse>();
  } else {
    const auto request = New<ActivateSponsorshipRequest>();
    request->sponsorCode = code;
    // On failure isActivated stays false, and neither the balance nor the sponsor changes.
    if (!co_await Send(this, request, StringTable::GetExpandedString("webrequest.selectSponsor"))) co_return;
    reply = request->response;
    PlayerLogic::SetCreditBalance(reply->credits);
  }
  isActivated = true;
  cost = price;
  // Needs cost to be set, as the refresh event reports it.
  Report(isRefresh);
  SponsorLogic::SetLastActiveSponsorCode(code);
  // Filled in for both paths, as the tutorial's reply starts out empty.
  reply->code = code;
  SponsorLogic::HandleNewSponsor(*reply);
}

void ActivateSponsorCommand::Report(bool wasRefresh) const {
  if (!wasRefresh) return EventLogic::LogApparelEvent("SponsorActivated", "SponsorActivation");
  EventLogic::LogApparelEvent("SponsorRefreshed", "SponsorActivation", {}, cost,
                              {{"SponsorCode", code}, {"Cost", std::to_string(cost)}});
}
