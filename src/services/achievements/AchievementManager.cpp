/*
 * Holds the one achievement provider of the process and forwards calls to it. `Create` picks the
 * provider once, and each forwarding function tests for it first, so callers need no check of
 * their own.
 */
#include "services/achievements/AchievementManager.h"

#include "core/app/Globals.h"
#include "debug/scripts/AutoScriptRunner.h"
#include "services/achievements/GooglePlayAchievementProvider.h"

namespace AchievementManager {
// Weak, because the component belongs to the game object made in `Create`.
static ProcessWide<Weak<AchievementProvider>> provider;

void Create() {
  // A second call must stop here, or another provider would subscribe to the same events.
  if (*provider) return;
  const auto object = GameObject::Create("AchievementManager", Globals());
  // Under a script the base provider is used, which is never available, so no sign-in dialog can
  // interrupt the run.
  if (AutoScriptRunner::IsPresent()) {
    *provider = object->Add<AchievementProvider>();
  } else {
    *provider = object->Add<GooglePlayAchievementProvider>();
  }
  (*provider)->SubscribeEvents();
}

bool IsAvailable() { return *provider && (*provider)->Available(); }
bool IsAuthenticateInProgress() { return *provider && (*provider)->IsAuthenticateInProgress(); }
void AuthenticatePlayer() {
  if (*provider) (*provider)->AuthenticatePlayer();
}
Routine AuthenticateUserWithProvider(Ref<BaseCommand> parent) {
  if (*provider) co_await (*provider)->AuthenticateUserWithProvider(parent);
}

void ReportAchievement(const Award& award) {
  if (*provider) (*provider)->ReportAchievement(award);
}
void ReportScore(const std::string& leaderboardName, double score) {
  if (*provider) (*provider)->ReportScore(leaderboardName, score);
}
void ReportCareerEarning() {
  if (*provider) (*provider)->ReportCareerEarning();
}
void ShowView(AchievementProvider::VIEW view) {
  if (*provider) (*provider)->ShowView(view);
}
}  // namespace AchievementManager
