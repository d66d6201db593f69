#include "net/api/clubs/GetCountryClubMembersRequest.h"

#include "net/transport/game/RequestParameters.h"

void GetCountryClubMembersResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.List("CountryClubMembers", "e", countryClubMembers);
}
