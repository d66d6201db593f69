/*
 * Keeps the latest announced packs as a prepared opening until the purchase flow is ready to show
 * them. Take stores that opening, Await waits until there is one or the time is up, and Open
 * either plays it or tells the player about the timeout.
 */
#include "shop/gear/packs/BoughtPacks.h"

#include "core/config/MobileConfigRepository.h"
#include "core/strings/StringTable.h"
#include "net/errors/ErrorDialogCommand.h"
#include "net/events/PlayerEvents.h"
#include "net/transport/game/PollingInterval.h"
#include "shop/gear/GearLogic.h"
#include "shop/gear/GearProgressCommand.h"
#include "shop/gear/packs/SponsorshipPackOpeningCommand.h"

void BoughtPacks::Take(const GearPurchaseEvent& event, const Item* soldAs) {
  if (opening) opening->Destroy();
  GearLogic::ReportBoughtPacks(event.gearPacks, soldAs);
  opening = SponsorshipPackOpeningCommand::CreateWithoutShowingTier(Flow(), event.gearPacks);
}

Routine BoughtPacks::Await() {
  const auto& settings = MobileConfigRepository::Vars().settings;
  const double deadline = Clock::RealTime() + settings.gearPurchaseTimeout;
  // The polling entry lasts just for this wait and is removed whether the packs came or not.
  const auto polling = PollingInterval::Add(Flow(), settings.gearPurchasePolling);
  while (!AreThere() && Clock::RealTime() < deadline) co_await NextFrame();
  polling->Remove();
}

Routine BoughtPacks::Open() {
  // Taken out of the member, so that a later event doesn't destroy the opening that the player is watching.
  if (const auto shown = std::exchange(opening, nullptr)) {
    co_await Call(shown);
    // The reload has to follow the opening, since cards that are handed over after it would count
    // twice.
    co_await Call(GearProgressCommand::Create(Flow()));
    co_return;
  }
  co_await Call(ErrorDialogCommand::Create(Flow(), StringTable::GetString("Generic.RequestTimedOut"),
                                           StringTable::GetString("gear.refreshToReceiveGear")));
  GearLogic::RefreshBlips();
}
