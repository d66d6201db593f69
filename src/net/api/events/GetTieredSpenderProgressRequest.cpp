/*
 * Ties the event and the player's standing in it to two optional fields.
 */
#include "net/api/events/GetTieredSpenderProgressRequest.h"

void GetTieredSpenderProgressResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.Element("TieredSpenderEvent", tieredSpenderDefinition);
  f.Element("TieredSpenderEventStanding", tieredSpenderProgression);
}
