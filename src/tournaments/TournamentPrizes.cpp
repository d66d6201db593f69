#include "tournaments/TournamentPrizes.h"

void TournamentPrizeData::Fields(XmlFields& f) {
  f.Element("PrizeType", prizeType);
  f.Element("DollarValue", dollarValue);
}

XmlKinds<TournamentPrizeData> TournamentPrizeData::Kinds() {
  return {{"TournamentPayoutPrizeData", Make<TournamentPrizeData, TournamentPayoutPrizeData>},
          {"TournamentPhysicalGoodsPrizeData", Make<TournamentPrizeData, TournamentPhysicalGoodsPrizeData>}};
}

void TournamentPayoutPrizeData::Fields(XmlFields& f) {
  TournamentPrizeData::Fields(f);
  f.Element("Purse", purse);
}

void TournamentPhysicalGoodsPrizeData::Fields(XmlFields& f) {
  TournamentPrizeData::Fields(f);
  f.Element("Name", name);
  f.Element("Description", description);
  f.Element("PhotoUrl", photoUrl);
  f.Element("IsCreditValue", isCreditValue);
}

void PrizeWrapper::Fields(XmlFields& f) {
  f.Element("Tier", tier);
  f.List("Position", "string", position);
  f.List("Price", "TournamentPrizeData", prices);
}
