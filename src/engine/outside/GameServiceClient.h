/*
 * Sign-in results come as events, and the SignIn of this class raises onSignInFailed before it
 * returns, so handlers must be added first.
 */
#pragma once
#include <cstdint>
#include <string>

#include "engine/outside/OutsideClient.h"

// The platform's achievements and leaderboards. The stand-in's sign-ins fail.
class GameServiceClient : public OutsideClient<GameServiceClient> {
 public:
  Event<void(const std::string& userId)> onSignedIn;
  Event<void(const std::string& error)> onSignInFailed;

  virtual bool IsSignedIn() const { return false; }
  virtual void SignIn();
  // A client that overrides only SignIn uses it for silent sign-ins too.
  virtual void SignInSilently() { SignIn(); }

  virtual void UnlockAchievement(const std::string& /*id*/, bool /*showsNotification*/) {}
  virtual void SubmitScore(const std::string& /*leaderboardId*/, std::int64_t /*score*/) {}
  virtual void ShowLeaderboards() {}
  virtual void ShowAchievements() {}
};
