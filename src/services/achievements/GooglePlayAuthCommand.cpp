/*
 * Signs the player in to the Google Play game service, asking for permission unless an answer is
 * already stored. The sign-in itself runs in the provider behind `AchievementManager`, and this
 * command just starts it and polls its progress flag.
 */
#include "services/achievements/GooglePlayAuthCommand.h"

#include "core/config/MobileConfigRepository.h"
#include "core/settings/PlayerPrefsKey.h"
#include "core/strings/StringTable.h"
#include "core/util/JexUtilities.h"
#include "engine/files/Settings.h"
#include "services/achievements/AchievementManager.h"
#include "services/achievements/NativeQuestion.h"

static constexpr int kThemeMaterialDialog = 0x1030225, kThemeMaterialAPILevel = 21;

Routine GooglePlayAuthCommand::RunInternal() {
  if (!MobileConfigRepository::Vars().platformSignIn.authenticationEnabled) co_return;
  // A sign-in that is done or still running needs no second one.
  if (AchievementManager::IsAvailable() || AchievementManager::IsAuthenticateInProgress()) co_return;
  // A stored refusal ends the command without a question, but a forced request goes past it.
  if (Settings::Has(PlayerPrefsKey::GooglePlayRefused) && !forceSDKRequest) co_return;

  // The theme must be set before `Ask` opens the dialog. Below API level 21 it is left alone.
  if (JexUtilities::GetAPILevel() >= kThemeMaterialAPILevel) NativeAlert::Instance().SetTheme(kThemeMaterialDialog);
  const bool hasAgreed = forceSDKRequest || Settings::Has(PlayerPrefsKey::GooglePlayAutoAuthenticate);
  // The question is asked only when there is no agreement yet, because `||` stops at the first
  // true value.
  if (hasAgreed || co_await Ask()) co_await SignIn();
}

RoutineOf<bool> GooglePlayAuthCommand::Ask() {
  using StringTable::GetString;
  const bool agrees = co_await AskNativeQuestion(
      {GetString("googleplay"), GetString("googleplay.authorize"), GetString("Yes"), GetString("No")});
  // Stored before the sign-in starts, so the player isn't asked again even if the sign-in then
  // times out.
  Settings::SetInt(agrees ? PlayerPrefsKey::GooglePlayAutoAuthenticate : PlayerPrefsKey::GooglePlayRefused, 1);
  co_return agrees;
}

// After the timeout, the provider still handles a late result.
Routine GooglePlayAuthCommand::SignIn() {
  AchievementManager::AuthenticatePlayer();
  const RealSeconds timeOut(MobileConfigRepository::Vars().platformSignIn.authenticationTimeOut);
  while (AchievementManager::IsAuthenticateInProgress() && timeOut.KeepWaiting()) co_await NextFrame();
}
