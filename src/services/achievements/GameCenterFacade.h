#pragma once
#include <string>

#include "engine/object/GameObject.h"
#include "engine/object/ProcessWide.h"

// The game service of the other handset platform. No flow uses it, and its sign-in fails here.
class GameCenterFacade final : public Component {
 public:
  static GameCenterFacade& Create();  // or the one there is
  static std::string GetGameCenterId(const std::string& id);

  void AuthenticatePlayer();

  bool gameCenterAvailable = false, authenticateInProgress = false;

 private:
  void OnPlayerFailedToAuthenticate(const std::string& error);

  static inline ProcessWide<Weak<GameCenterFacade>> instance;
};
