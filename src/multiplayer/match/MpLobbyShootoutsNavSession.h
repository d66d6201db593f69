#pragma once
#include <memory>

#include "events/shootouts/model/ShootoutsSelectedGameModel.h"

struct GetShootoutResponse;
struct ResumeGameData;
struct ShootoutsModel;

// The shootout round that a game belongs to, passed through the lobby. The command that started the game reads the
// error afterwards.
struct MpLobbyShootoutsNavSession {
  ShootoutsSelectedGameModel model;
  std::int32_t shootoutErrorCode = 0;  // 0: none
  std::string shootoutErrorMessage;

  void SetShootoutErrorCode(std::int32_t code, std::string message) {
    shootoutErrorCode = code;
    shootoutErrorMessage = std::move(message);
  }

  // Both return null if the round can't be played now. A resumed game may also be finished after the active phase.
  static std::shared_ptr<MpLobbyShootoutsNavSession> CreateMpLobbyShootoutsNavSession(const GetShootoutResponse& reply,
                                                                                      const ResumeGameData& resumed);
  static std::shared_ptr<MpLobbyShootoutsNavSession> CreateMpLobbyShootoutsNavSession(const ShootoutsModel& model,
                                                                                      const std::string& shootoutBlock);
};
