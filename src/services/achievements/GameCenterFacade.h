#pragma once
#include <string>

#include "engine/object/GameObject.h"
#include "engine/object/ProcessWide.h"

// The game service of the other handset platform. Signing in always fails. Nothing in the game uses it yet.
class GameCenterFacade final : public Component {
 public:
  static GameCenterFacade& Create();  // or returns the existing one
  static std::string GetGameCenterId(const std::string& id);

  void AuthenticatePlayer();

  bool gameCenterAvailable = false, authenticateInProgress = false;

 private:
  void OnPlayerFailedToAuthenticate(const std::string& error);

  static inline ProcessWide<Weak<GameCenterFacade>> instance;
};
