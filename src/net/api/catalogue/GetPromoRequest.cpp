/*
 * Sends the segments as one comma-separated parameter and reads an optional picture from the
 * reply.
 */
#include "net/api/catalogue/GetPromoRequest.h"

#include "net/transport/WWWWrapper.h"

void GetPromoRequest::AddQuery(UriQueryBuilder& query) const {
  std::string names;
  // The comma goes before each name but the first, so segments A and B give "A,B".
  for (const PlayerSegment segment : segments) names += (names.empty() ? "" : ",") + NameOf(segment);
  query.Add("segments", names);
}

void GetPromoRequest::ParseSuccessResponse(const WWWWrapper& transfer) {
  // An empty body is a valid reply here, so it skips the XML parser.
  if (!transfer.Text().empty()) response = ParseXmlResponse<PromoAsset>(transfer);
}
