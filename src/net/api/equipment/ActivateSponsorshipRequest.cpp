/*
 * Reads the active sponsor's code, the two sponsorship dates and the credits after the base
 * fields.
 */
#include "net/api/equipment/ActivateSponsorshipRequest.h"

void ActivateSponsorshipResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.Attribute("ActiveSponsorCode", code);
  f.Attribute("UtcNextSponsorshipUnlock", utcNextSponsorshipUnlock);
  f.Attribute("UtcActiveSponsorshipEnd", utcActiveSponsorshipEnd);
  f.Attribute("Credits", credits);
}
