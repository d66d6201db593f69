#pragma once
#include "net/records/ResumeGameData.h"
#include "net/transport/game/GameServerRequest.h"

// Takes up the game that was left alone.
class ResumeGameRequest final : public GameServerRequest<BaseDataResponse<ResumeGameData>> {
 public:
  ResumeGameRequest() : GameServerRequest("ResumeGame") {}
};
