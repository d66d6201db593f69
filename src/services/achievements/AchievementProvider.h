#pragma once
#include "core/commands/BaseCommand.h"

struct Award;

// Connects to one platform's game service. The base class does nothing, and is used while scripts control the client.
class AchievementProvider : public Component {
 public:
  enum class VIEW { ACHIEVEMENT, LEADERBOARD, NONE };

  virtual void SubscribeEvents() {}
  virtual void UnsubscribeEvents() {}

  virtual bool Available() const { return false; }  // whether the player is signed in to the service
  bool IsAuthenticateInProgress() const { return authenticateInProgress; }
  virtual void AuthenticatePlayer() {}
  virtual Routine AuthenticateUserWithProvider(Ref<BaseCommand> /*parent*/) { co_return; }

  virtual void ReportAchievement(const Award& /*award*/) {}
  virtual void ReportScore(const std::string& /*leaderboardName*/, double /*score*/) {}
  virtual void ReportCareerEarning() {}
  virtual void ShowView(VIEW /*view*/) {}

 protected:
  bool authenticateInProgress = false;
};
