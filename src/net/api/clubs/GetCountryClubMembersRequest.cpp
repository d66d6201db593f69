/*
 * Reads the member list, one CountryClubMemberData per "e" element.
 */
#include "net/api/clubs/GetCountryClubMembersRequest.h"

void GetCountryClubMembersResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.List("CountryClubMembers", "e", countryClubMembers);
}
