/*
 * Sends the sort order, recruiting filter and result count as form fields, and reads the clubs
 * found from "CountryClubData" elements.
 */
#include "net/api/clubs/GetRandomCountryClubsRequest.h"

#include "net/transport/FormFields.h"

void GetRandomCountryClubsRequest::AddFields(FormFields& form) const {
  form.Add("sortType", sortType);
  form.Add("lookingForMembersOnly", lookingForMembersOnly);
  form.Add("resultCount", resultCount);
}

void CountryClubSearchResult::Fields(XmlFields& f) {
  CallRouterResult::Fields(f);
  f.List("CountryClubs", "CountryClubData", countryClubSearchData);
}
