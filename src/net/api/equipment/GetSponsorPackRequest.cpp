#include "net/api/equipment/GetSponsorPackRequest.h"

#include "net/transport/game/RequestParameters.h"

void GetSponsorPackResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.Element("SponsorPack", sponsorPack);
}
