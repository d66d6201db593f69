/*
 * Brings stored settings and progress up to the current form in three steps that run one after the
 * other: the tutorial value, the handedness key, then progress entries that the server should
 * know. The server is contacted for the last step only if entries were found.
 */
#include "options/PlayerPrefsFixUpCommand.h"

#include "core/settings/PlayerPrefsHelper.h"
#include "core/settings/PlayerPrefsKey.h"
#include "engine/files/Settings.h"
#include "progression/PlayerProgression.h"
#include "progression/SetPlayerMobileProgressionCommand.h"
#include "tutorial/state/FTEStatusManager.h"

using namespace PlayerPrefsKey;

// Moves the value to its new key. Removing the old key makes this happen once; otherwise each
// start would overwrite a later choice with the old value. One save writes both changes.
static void MigrateHandedness() {
  if (!Settings::Has(phiZuzuLeftHanded)) return;
  Settings::SetInt("HANDEDNESS", Settings::Int(phiZuzuLeftHanded));
  Settings::Remove(phiZuzuLeftHanded);
  Settings::Save();
}

// Returns the progress entries that only this device knows. Each migration puts its marker first.
static std::vector<std::string> FactsToMigrate() {
  std::vector<std::string> names;
  const auto migrate = [&](const char* marker, const std::vector<std::string>& candidates) {
    for (std::string& name : PlayerProgression::MigrateProgressionKeys(marker, candidates)) names.push_back(name);
  };
  // A completed marker skips its migration, so entries aren't collected twice.
  if (!PlayerProgression::GetCompleted(MigratedPlayerProgression_V1)) {
    migrate(MigratedPlayerProgression_V1, PlayerProgressionMigrate_V1);
  }
  // Needs both: the marker isn't completed, and this device has the purchase flag. Without the
  // flag no marker is sent, so a flag that appears later is still migrated.
  if (!PlayerProgression::GetCompleted(ApparelPackProgressionFixUp) &&
      PlayerPrefsHelper::GetBool(PurchasedApparelStarterBundle)) {
    migrate(ApparelPackProgressionFixUp, {PurchasedApparelStarterBundle});
  }
  return names;
}

Routine PlayerPrefsFixUpCommand::RunInternal() {
  co_await FTEStatusManager::FixupFTEValue(Ref<BaseCommand>(this));
  MigrateHandedness();
  const std::vector<std::string> names = FactsToMigrate();
  if (!names.empty()) co_await Call(SetPlayerMobileProgressionCommand::Create(this, names));
}
