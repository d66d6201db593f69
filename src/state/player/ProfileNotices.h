#pragma once
#include "engine/data/XmlFields.h"

// The reward for the next level or tier.
struct CreditAward {
  std::string creditsAwarded, tier, level;
  void Fields(XmlFields& f);
};

// The player's result in the weekly coin league.
struct SoftCurrencyMessage {
  std::string messageId;
  std::int32_t division = 0, group = 0, position = 0;
  std::optional<std::int32_t> previousDivision;
  std::int32_t coins = 0;
  std::string rental, body;
  void Fields(XmlFields& f);
};
