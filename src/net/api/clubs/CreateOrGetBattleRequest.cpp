/*
 * Maps the ids in the battle reply from attributes, after the base reply's fields.
 */
#include "net/api/clubs/CreateOrGetBattleRequest.h"

void CreateOrGetBattleResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.Attribute("CsClubId", csClubId);
  f.Attribute("CountryClubBattleId", countryClubBattleId);
  f.Attribute("ClubId", clubId);
}
