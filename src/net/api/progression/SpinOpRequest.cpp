#include "net/api/progression/SpinOpRequest.h"

#include "core/logging/DebugUtils.h"

void SpinOpResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.Attribute("SpinResultCoinCount", spinResultCoinCount);
  f.Attribute("SpinResultScratcherCount", spinResultScratcherCount);
  f.Attribute("SpinResultSpinCount", spinResultSpinCount);
  f.Attribute("SpinResultRentalIds", spinResultRentalIds);
  f.Attribute("CoinSpinCount", coinSpinCount);
  f.Attribute("CoinScratcherCount", coinScratcherCount);
  f.Attribute("UtcNextDailySpin", utcNextDailySpin);
}

void SpinOpRequest::OnResponse(const WWWWrapper&) {
  using PrizeItem = MobileConfig::SpinnerPrize::PrizeItem;
  const std::pair<PrizeItem, std::int32_t> prizes[] = {{PrizeItem::Coins, response->spinResultCoinCount},
                                                       {PrizeItem::Scratchers, response->spinResultScratcherCount},
                                                       {PrizeItem::Spins, response->spinResultSpinCount}};
  for (const auto& [category, quantity] : prizes) {
    if (quantity < 1) continue;
    response->prizeCategory = category;
    response->quantity = quantity;
    return;
  }
  DebugUtils::LogError("ERROR: Unable to determine Spinner Prize category!");
}
