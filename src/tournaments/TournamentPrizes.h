#pragma once
#include <memory>

#include "core/terms/Tier.h"
#include "core/terms/TournamentEnums.h"
#include "engine/data/Decimal.h"
#include "engine/data/XmlFields.h"

// A prize in a tournament.
struct TournamentPrizeData {
  virtual ~TournamentPrizeData() = default;
  static XmlKinds<TournamentPrizeData> Kinds();

  TournamentPrizeType prizeType = TournamentPrizeType::Dollars;
  Decimal dollarValue;
  virtual void Fields(XmlFields& f);

  // Returns the total value for `places` places, multiplied by `times` and rounded down.
  virtual std::int64_t Worth(std::int64_t /*places*/, std::int64_t /*times*/) const { return 0; }
};

struct TournamentPayoutPrizeData : TournamentPrizeData {
  Decimal purse;  // for all places
  void Fields(XmlFields& f) override;
  std::int64_t Worth(std::int64_t /*places*/, std::int64_t times) const override { return purse.WholePartOf(times); }
};

struct TournamentPhysicalGoodsPrizeData : TournamentPrizeData {
  std::string name, description, photoUrl;
  bool isCreditValue = false;
  void Fields(XmlFields& f) override;
  std::int64_t Worth(std::int64_t places, std::int64_t times) const override {
    return dollarValue.WholePartOf(places * times);
  }
};

// The prizes of a tier. `prices[i]` is for the places in `position[i]`: "1" or "4-10".
struct PrizeWrapper {
  Tier tier = Tier::Hack;
  std::vector<std::string> position;
  std::vector<std::shared_ptr<TournamentPrizeData>> prices;
  void Fields(XmlFields& f);

  std::int64_t Worth(TournamentPrizeType type) const;  // total of all prizes of that type
};
