#include "net/api/progression/ScratchOpRequest.h"

void ScratcherResult::Fields(XmlFields& f) {
  f.Attribute("Coins", coins);
  f.Attribute("Winner", winner);
}

void ScratchOpResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.List("ScratcherResults", "e", scratcherResults);
  f.Attribute("UtcNextDailyScratcher", utcNextDailyScratcher);
}
std::int32_t ScratchOpResponse::GetWinningCoinsAmount() const {
  const auto won = std::ranges::find(scratcherResults, 1, &ScratcherResult::winner);
  return won == scratcherResults.end() ? 0 : won->coins;
}
