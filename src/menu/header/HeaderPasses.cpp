/*
 * Shows the countdown to the next pass on the current header and reloads the player's profile when
 * a pass, spin or scratcher is due. ShowOn() sets the panel; while it is null, no new reload
 * starts. One routine, started on creation, does the reloading in an endless loop.
 */
#include "menu/header/HeaderPasses.h"

#include "menu/header/HeaderPanelBase.h"
#include "player/LoadProfileCommand.h"
#include "state/player/PlayerLogic.h"

// At MostPasses() or outside a club, newPassTime is ignored: no timer and no reload.
static bool IsWaitingForPass(const Player& player) {
  return PlayerLogic::InCountryClub() && player.passCount < PlayerLogic::MostPasses();
}

static bool IsAnythingDue() {
  const auto player = PlayerLogic::CurrentPlayer();
  if (!player) return false;
  const DateTime now = DateTime::UtcNow() - TimeSpan::FromSeconds(1);  // the server rounds down what is left
  // A date matters only once the stock is used up: with coinSpinCount = 1, a past newSpinnerDate
  // triggers nothing.
  return (player->coinSpinCount < 1 && player->newSpinnerDate <= now) ||
         (player->coinScratcherCount < 1 && player->newScratcherDate <= now) ||
         (player->newPassTime <= now && IsWaitingForPass(*player));
}

void HeaderPasses::ShowOn(HeaderPanelBase* header) {
  panel = header;
  const auto player = PlayerLogic::CurrentPlayer();
  if (player && panel) {
    panel->ShowPassTimer(IsWaitingForPass(*player) ? std::optional(player->newPassTime) : std::nullopt);
  }
}

void HeaderPasses::Created() { StartRoutine(FetchDuePasses()); }
Routine HeaderPasses::FetchDuePasses() {
  // Delay before asking again, if the device clock is ahead and the server has nothing new yet.
  constexpr double secondsBetweenReloads = 60;
  for (;;) {
    co_await Until([this] { return panel && IsAnythingDue(); });
    const auto profile = LoadProfileCommand::Create(nullptr);
    profile->showImmediateLevelUp = false;
    profile->isQuiet = true;
    co_await Call(profile);
    // Waits after every reload, even one that brought something new.
    co_await RealSeconds(secondsBetweenReloads);
  }
}
