#pragma once
#include <memory>

#include "core/terms/Tier.h"
#include "core/terms/TournamentEnums.h"
#include "engine/data/Decimal.h"
#include "engine/data/XmlFields.h"

// What a place in a tournament wins.
struct TournamentPrizeData {
  virtual ~TournamentPrizeData() = default;
  static XmlKinds<TournamentPrizeData> Kinds();

  TournamentPrizeType prizeType = TournamentPrizeType::Dollars;
  Decimal dollarValue;
  virtual void Fields(XmlFields& f);
};

struct TournamentPayoutPrizeData : TournamentPrizeData {
  Decimal purse;
  void Fields(XmlFields& f) override;
};

struct TournamentPhysicalGoodsPrizeData : TournamentPrizeData {
  std::string name, description, photoUrl;
  bool isCreditValue = false;
  void Fields(XmlFields& f) override;
};

// The prizes of a tier: each for the places at the same index, "1" or "4-10".
struct PrizeWrapper {
  Tier tier = Tier::Hack;
  std::vector<std::string> position;
  std::vector<std::shared_ptr<TournamentPrizeData>> prices;
  void Fields(XmlFields& f);
};
