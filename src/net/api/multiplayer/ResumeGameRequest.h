/*
 * Resumes a saved single-player game without parameters of its own; the reply carries
 * ResumeGameData.
 */
#pragma once
#include "net/records/ResumeGameData.h"
#include "net/transport/game/GameServerRequest.h"

// Resumes the interrupted single-player game.
class ResumeGameRequest final : public GameServerRequest<BaseDataResponse<ResumeGameData>> {
 public:
  ResumeGameRequest() : GameServerRequest("ResumeGame") {}
};
