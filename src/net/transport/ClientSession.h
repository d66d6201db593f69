#pragma once
#include <cstdint>
#include <map>
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "engine/object/ProcessWide.h"

struct GameSession;
struct Player;
struct RavorerGame;

// Who is signed in, and what the features share for as long as that lasts. Data only: signing in and out fill and
// empty it.
struct ClientSession {
  static void Init() { *instance = std::make_shared<ClientSession>(); }
  static ClientSession& Instance() {
    if (!*instance) Init();
    return **instance;
  }

  // The client, whoever plays on it
  std::optional<std::string> cachedClientIP, cachedForwardIP;  // absent until looked up
  std::optional<std::string> clientId;                         // given by the admission queue

  // The player
  bool isLoggedIn = false;
  std::string userId = "Guest", username = "Guest";
  std::optional<std::string> sessionId;
  std::shared_ptr<Player> activePlayer;
  bool ezSwingWarning = false, originalSwingMeterWarning = false;  // whether each was shown
  void ResetWarnings() { ezSwingWarning = originalSwingMeterWarning = false; }

  // The game
  std::shared_ptr<GameSession> activeGameSession;
  std::shared_ptr<RavorerGame> activeRavorerGame;

  // Events under way; empty when there is none
  std::string activeShootoutId, activeTieredSpenderId;

 private:
  static inline ProcessWide<std::shared_ptr<ClientSession>> instance;
};
