#pragma once
#include "core/config/MobileConfigPlay.h"
#include "net/transport/game/GameServerRequest.h"

struct SpinOpResponse : BaseResponse {
  std::int32_t spinResultCoinCount = 0, spinResultScratcherCount = 0, spinResultSpinCount = 0;
  std::string spinResultRentalIds;
  std::int32_t coinSpinCount = 0, coinScratcherCount = 0;
  std::int64_t utcNextDailySpin = 0;

  // The prize, taken from the three result counts
  MobileConfig::SpinnerPrize::PrizeItem prizeCategory = MobileConfig::SpinnerPrize::PrizeItem::Coins;
  std::int32_t quantity = 0;
  void Fields(XmlFields& f);
};

// Turns the wheel of the daily bonus.
class SpinOpRequest final : public GameServerRequest<SpinOpResponse> {
 public:
  SpinOpRequest() : GameServerRequest("Spin") { isRepeatable = false; }

 private:
  void OnResponse(const WWWWrapper& transfer) override;
};
