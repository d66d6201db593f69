#pragma once
#include "core/commands/CommandHook.h"
#include "services/achievements/AchievementProvider.h"

// The game service of this platform. Reports are dropped while the player isn't signed in to the service.
class GooglePlayAchievementProvider final : public AchievementProvider {
 public:
  void SubscribeEvents() override;
  void UnsubscribeEvents() override;

  bool Available() const override;
  void AuthenticatePlayer() override;
  Routine AuthenticateUserWithProvider(Ref<BaseCommand> parent) override;

  void ReportAchievement(const Award& award) override;
  void ReportScore(const std::string& leaderboardName, double score) override;
  void ReportCareerEarning() override;
  void ShowView(VIEW view) override;

 private:
  void ApplicationQuitting() override { UnsubscribeEvents(); }
  void OnPlayerAuthenticated(const std::string& userId);
  void OnPlayerFailedToAuthenticate(const std::string& error);
  void OnCommandHook(const CommandHook::Words& words);

  VIEW currentView = VIEW::NONE;
  bool authenticateOnResume = false;  // shows `currentView` after the sign-in
  float cachedCareerEarnings = 0;
};
