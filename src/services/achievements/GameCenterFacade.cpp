/*
 * Stands in for Game Center with a single service object, made on first use, whose sign-in goes
 * straight to the failure handler.
 */
#include "services/achievements/GameCenterFacade.h"

#include "core/app/Globals.h"
#include "core/config/EnvironmentConfig.h"
#include "core/logging/DebugUtils.h"
#include "core/settings/PlayerPrefsKey.h"
#include "engine/files/Settings.h"

GameCenterFacade& GameCenterFacade::Create() {
  if (!*instance) *instance = AddService<GameCenterFacade>();
  return **instance;
}

std::string GameCenterFacade::GetGameCenterId(const std::string& id) {
  const std::string& prefix = EnvironmentConfig::Instance().platformAchievements.prefix;
  // With prefix "golf", the id "first_win" becomes "golf.first_win".
  return prefix.empty() ? id : prefix + "." + id;
}

void GameCenterFacade::AuthenticatePlayer() {
  OnPlayerFailedToAuthenticate("iOS Game Center not available on Android");
}

void GameCenterFacade::OnPlayerFailedToAuthenticate(const std::string& error) {
  DebugUtils::Log(error);
  Settings::SetInt(PlayerPrefsKey::GameCenterRefused, 1);
  // Clearing the progress flag is what releases a caller that waits for the sign-in.
  authenticateInProgress = gameCenterAvailable = false;
}
