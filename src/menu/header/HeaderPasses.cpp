#include "menu/header/HeaderPasses.h"

#include "menu/header/HeaderPanelBase.h"
#include "player/LoadProfileCommand.h"
#include "state/player/PlayerLogic.h"

// A pass that has come by this device's clock, and not yet by the server's, is asked for again so late.
static constexpr double leastSecondsBetweenReloads = 60;

void HeaderPasses::ShowOn(HeaderPanelBase* header) {
  panel = header;
  if (passTimer) passTimer->Stop();
  passTimer = nullptr;
  const auto player = PlayerLogic::CurrentPlayer();
  if (!player || !panel) return;
  const bool isWaiting = PlayerLogic::InCountryClub() && player->passCount < PlayerLogic::MostPasses();
  panel->ShowPassTimer(isWaiting ? std::optional(player->newPassTime) : std::nullopt);
  if (isWaiting) passTimer = StartRoutine(WaitForNewPass());
}
Routine HeaderPasses::WaitForNewPass() {
  const double due = (PlayerLogic::CurrentPlayer()->newPassTime - DateTime::UtcNow()).TotalSeconds();
  co_await RealSeconds(std::max(due, earliestReload - Clock::RealTime()));
  earliestReload = Clock::RealTime() + leastSecondsBetweenReloads;
  if (!PlayerLogic::CurrentPlayer()) co_return;
  const auto profile = LoadProfileCommand::Create(nullptr);
  profile->showImmediateLevelUp = false;
  co_await Call(profile);
  passTimer = nullptr;  // this routine, which ends by itself
  ShowOn(panel);
}
