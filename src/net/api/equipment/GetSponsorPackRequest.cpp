/*
 * Ties the reply's SponsorPack element to the optional sponsorPack.
 */
#include "net/api/equipment/GetSponsorPackRequest.h"

void GetSponsorPackResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.Element("SponsorPack", sponsorPack);
}
