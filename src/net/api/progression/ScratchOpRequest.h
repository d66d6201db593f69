#pragma once
#include "net/transport/game/GameServerRequest.h"

struct ScratcherResult {
  std::int32_t coins = 0, winner = 0;

  bool IsWinner() const { return winner != 0; }
  void Fields(XmlFields& f);
};

struct ScratchOpResponse : BaseResponse {
  std::vector<ScratcherResult> scratcherResults;
  std::int64_t utcNextDailyScratcher = 0;

  std::int32_t GetWinningCoinsAmount() const;
  void Fields(XmlFields& f);
};

// Scratches a ticket of the daily bonus.
class ScratchOpRequest final : public GameServerRequest<ScratchOpResponse> {
 public:
  ScratchOpRequest() : GameServerRequest("Scratch") { isRepeatable = false; }
};
