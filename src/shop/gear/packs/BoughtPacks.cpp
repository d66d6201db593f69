#include "shop/gear/packs/BoughtPacks.h"

#include "core/config/MobileConfigRepository.h"
#include "core/strings/StringTable.h"
#include "menu/header/HeaderCommand.h"
#include "net/errors/ErrorDialogCommand.h"
#include "net/transport/game/PollingInterval.h"
#include "shop/gear/GearProgressCommand.h"
#include "shop/gear/packs/SponsorshipPackOpeningCommand.h"

Routine BoughtPacks::Await(Ref<BaseCommand> flow, std::function<bool()> areThere) {
  const auto& settings = MobileConfigRepository::Vars().settings;
  const double deadline = Clock::RealTime() + settings.gearPurchaseTimeout;
  const auto polling = PollingInterval::Add(flow, settings.gearPurchasePolling);
  while (!areThere() && Clock::RealTime() < deadline) co_await NextFrame();
  polling->Remove();
}

Routine BoughtPacks::Open(Ref<BaseCommand> flow, Ref<SponsorshipPackOpeningCommand> opening) {
  if (opening) {
    co_await Call(opening);
    co_await Call(GearProgressCommand::Create(flow));
    co_return;
  }
  co_await Call(ErrorDialogCommand::Create(flow, StringTable::GetString("Generic.RequestTimedOut"),
                                           StringTable::GetString("gear.refreshToReceiveGear")));
  if (HeaderCommand* header = HeaderCommand::Instance()) header->SetProfileBlip();
}
