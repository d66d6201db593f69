#pragma once
#include <memory>

#include "events/shootouts/model/ShootoutsSelectedGameModel.h"

struct GetShootoutResponse;
struct ResumeGameData;
struct ShootoutsModel;

// The round of a shootout that a game is played for, on its way through the lobby. Whoever started the game reads the
// error afterwards.
struct MpLobbyShootoutsNavSession {
  ShootoutsSelectedGameModel model;
  std::int32_t shootoutErrorCode = 0;  // 0: none
  std::string shootoutErrorMessage;

  void SetShootoutErrorCode(std::int32_t code, std::string message) {
    shootoutErrorCode = code;
    shootoutErrorMessage = std::move(message);
  }

  // None unless the round can be played now. What was begun before its end can still be taken up again.
  static std::shared_ptr<MpLobbyShootoutsNavSession> CreateMpLobbyShootoutsNavSession(const GetShootoutResponse& reply,
                                                                                      const ResumeGameData& resumed);
  static std::shared_ptr<MpLobbyShootoutsNavSession> CreateMpLobbyShootoutsNavSession(const ShootoutsModel& model,
                                                                                      const std::string& shootoutBlock);
};
