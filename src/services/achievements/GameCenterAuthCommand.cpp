/*
 * Prepares and performs a sign-in to Game Center. Running the command just takes over the
 * configured timeout, while `AskAndSignIn` asks the player, stores the answer and waits for the
 * result.
 */
#include "services/achievements/GameCenterAuthCommand.h"

#include "core/config/MobileConfigRepository.h"
#include "core/settings/PlayerPrefsKey.h"
#include "engine/files/Settings.h"
#include "services/achievements/GameCenterFacade.h"
#include "services/achievements/NativeQuestion.h"

Routine GameCenterAuthCommand::RunInternal() {
  const auto& config = MobileConfigRepository::Vars().platformGameService;
  // If the service is disabled in the configuration, the default timeout stays.
  if (!GameCenterFacade::Create().gameCenterAvailable && config.isEnabled) {
    gameCenterTimeout = config.authenticationTimeOut;
  }
  co_return;
}

Routine GameCenterAuthCommand::AskAndSignIn() {
  const bool agrees = co_await AskNativeQuestion(
      {"Game Center", "Would you like to use Game Center to view leaderboards and achievements?", "Yes", "No"});
  Settings::SetInt(agrees ? PlayerPrefsKey::GameCenterAutoAuthenticate : PlayerPrefsKey::GameCenterRefused, 1);
  if (!agrees) co_return;
  GameCenterFacade::Create().AuthenticatePlayer();
  // The facade fails within the call above and clears its flag, so this loop ends without waiting
  // a frame.
  const RealSeconds timeOut(gameCenterTimeout);
  while (GameCenterFacade::Create().authenticateInProgress && timeOut.KeepWaiting()) co_await NextFrame();
}
