/*
 * Connects the game's achievements to the Google Play game service. Sign-in results arrive through
 * the subscribed events, which update the progress flag and the stored answers that
 * `GooglePlayAuthCommand` reads. Reports go out only while the player is signed in and turn the
 * game's names into platform ids first. A view requested too early starts a sign-in and opens when
 * that succeeds.
 */
#include "services/achievements/GooglePlayAchievementProvider.h"

#include <cmath>

#include "core/logging/DebugUtils.h"
#include "core/settings/PlayerPrefsKey.h"
#include "engine/data/Format.h"
#include "engine/data/Text.h"
#include "engine/files/Settings.h"
#include "engine/outside/GameServiceClient.h"
#include "progression/awards/Award.h"
#include "services/achievements/GameServiceIDsConfig.h"
#include "services/achievements/GooglePlayAuthCommand.h"
#include "state/player/PlayerLogic.h"

static GameServiceClient& GameService() { return GameServiceClient::Instance(); }
static std::string PlatformIdOf(const std::string& name) { return GameServiceIDsConfig::Instance().FindIdByName(name); }

void GooglePlayAchievementProvider::SubscribeEvents() {
  GameService().onSignedIn.Add(this, &GooglePlayAchievementProvider::OnPlayerAuthenticated);
  GameService().onSignInFailed.Add(this, &GooglePlayAchievementProvider::OnPlayerFailedToAuthenticate);
  CommandHook::onCommand->Add(this, &GooglePlayAchievementProvider::OnCommandHook);
}
// Must mirror `SubscribeEvents`, because the client and the command hook exist apart from this
// component.
void GooglePlayAchievementProvider::UnsubscribeEvents() {
  GameService().onSignedIn.RemoveAll(this);
  GameService().onSignInFailed.RemoveAll(this);
  CommandHook::onCommand->RemoveAll(this);
}

bool GooglePlayAchievementProvider::Available() const { return GameService().IsSignedIn(); }

void GooglePlayAchievementProvider::AuthenticatePlayer() {
  // Set before the call, so that a result that arrives during the call can still clear it.
  authenticateInProgress = true;
  if (Available()) {
    GameService().SignInSilently();
  } else {
    GameService().SignIn();
  }
}
Routine GooglePlayAchievementProvider::AuthenticateUserWithProvider(Ref<BaseCommand> parent) {
  co_await Call(GooglePlayAuthCommand::Create(parent));
}

void GooglePlayAchievementProvider::OnPlayerAuthenticated(const std::string& /*userId*/) {
  authenticateInProgress = false;
  if (!Available()) return;
  // A success replaces an earlier refusal, so later runs of the command sign in without asking.
  Settings::Remove(PlayerPrefsKey::GooglePlayRefused);
  Settings::SetInt(PlayerPrefsKey::GooglePlayAutoAuthenticate, 1);
  // The exchange clears the request first, so the view opens once and not after each later
  // sign-in.
  if (std::exchange(authenticateOnResume, false)) ShowView(currentView);
}
void GooglePlayAchievementProvider::OnPlayerFailedToAuthenticate(const std::string& /*error*/) {
  Settings::SetInt(PlayerPrefsKey::GooglePlayRefused, 1);
  authenticateInProgress = false;
}

void GooglePlayAchievementProvider::ReportAchievement(const Award& award) {
  if (!Available()) return;
  // Award "SKILL_PUTT" at level 2 becomes "achievement_PUTT_2", the name that the id table is
  // searched for.
  const auto name = Format("achievement_{0}_{1}", {ReplaceAll(award.awardId, "SKILL_", ""), award.awardLevel});
  GameService().UnlockAchievement(PlatformIdOf(name), true);
}

void GooglePlayAchievementProvider::ReportScore(const std::string& leaderboardName, double score) {
  if (Available()) GameService().SubmitScore(PlatformIdOf(leaderboardName), std::int64_t(score));
}

// Sends the earnings in cents to the leaderboard of the player's tier, and only when they have
// changed since the last call that got this far.
void GooglePlayAchievementProvider::ReportCareerEarning() {
  constexpr double highestScore = 999'999'999'999;
  const auto& player = PlayerLogic::CurrentPlayer();
  // While signed out, the cache isn't touched, so the same earnings can still be reported after
  // the sign-in. It starts at 0, so a player without earnings sends nothing.
  if (!Available() || !player || player->careerEarnings == cachedCareerEarnings) return;
  cachedCareerEarnings = player->careerEarnings;
  // Earnings of 12.5 become 1250. Fractions of a cent are cut off, and amounts below one cent or
  // above the limit aren't sent.
  const double cents = std::trunc(double(cachedCareerEarnings) * 100);
  if (cents >= 1 && cents <= highestScore)
    ReportScore(Format("leaderboard_career_earnings_{0}", {player->tier}), cents);
}

void GooglePlayAchievementProvider::ShowView(VIEW view) {
  currentView = view;
  if (!Available()) {
    // `OnPlayerAuthenticated` reads this and calls `ShowView` again with the view stored above.
    authenticateOnResume = true;
    AuthenticatePlayer();
  } else if (view == VIEW::LEADERBOARD) {
    GameService().ShowLeaderboards();
  } else if (view == VIEW::ACHIEVEMENT) {
    GameService().ShowAchievements();
  }
}

void GooglePlayAchievementProvider::OnCommandHook(const CommandHook::Words& words) {
  if (words.empty() || !EqualsIgnoringCase(words[0], "gp")) return;
  if (words.size() == 1) {
    DebugUtils::Log("Enter on, off or reset");
  } else if (EqualsIgnoringCase(words[1], "reset")) {
    // With both answers gone, the next unforced `GooglePlayAuthCommand` asks the player again.
    Settings::Remove(PlayerPrefsKey::GooglePlayAutoAuthenticate);
    Settings::Remove(PlayerPrefsKey::GooglePlayRefused);
  }
}
