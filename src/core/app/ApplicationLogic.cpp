/*
 * Records the first start of the installation in the local settings and hands out web addresses
 * from the mobile configuration. The presence of one key decides whether the client counts as
 * newly installed. The addresses are looked up on each call, so nothing here holds on to an old
 * one.
 */
#include "core/app/ApplicationLogic.h"

#include "core/config/MobileConfigRepository.h"
#include "core/settings/PlayerPrefsHelper.h"
#include "core/settings/PlayerPrefsKey.h"
#include "engine/files/Settings.h"

namespace ApplicationLogic {
static constexpr const char *installKey = PlayerPrefsKey::FirstInstall,
                            *installTimeKey = PlayerPrefsKey::FirstInstallTime;

void MarkInstalled() {
  // Keeps the first installation time: later calls return here and don't overwrite it.
  if (!FirstInstall()) return;
  Settings::SetInt(installKey, 1);
  PlayerPrefsHelper::SetDateTime(installTimeKey, DateTime::UtcNow());
  Settings::Save();
}
// True until MarkInstalled() has run, so ask before calling that. Only the key's presence counts,
// not its value.
bool FirstInstall() { return !Settings::Has(installKey); }
std::optional<DateTime> GetInstallTime() { return PlayerPrefsHelper::GetDateTime(installTimeKey); }

std::string GetPrivacyURL() { return MobileConfigRepository::Vars().urlDefs.privacyUrl; }
std::string GetTermsURL() { return MobileConfigRepository::Vars().urlDefs.termsUrl; }
std::string GetChangeContactURL() { return MobileConfigRepository::Vars().urlDefs.changeContactUrl; }
std::string GetChangePasswordURL() { return MobileConfigRepository::Vars().urlDefs.changePasswordUrl; }
std::string GetTransactionHistoryURL() { return MobileConfigRepository::Vars().urlDefs.transactionHistoryUrl; }
}  // namespace ApplicationLogic
