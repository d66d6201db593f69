/*
 * Builds the club search path from the current filters whenever it is asked for.
 */
#include "net/api/clubs/FindCountryClubsRequest.h"

#include "core/text/StringHelper.h"
#include "net/transport/FormFields.h"

std::string FindCountryClubsRequest::GetUrlPath() const {
  FormFields query;  // encoded like a form
  // The text is entity-encoded first and form-encoded second, so a reader must undo the two layers
  // in reverse order.
  query.Add("name", StringHelper::EncodeXmlCharacterEntities(name));
  query.Add("country", StringHelper::EncodeXmlCharacterEntities(country));
  query.Add("sort", sort);
  query.Add("membersOnly", membersOnly);
  query.Add("count", count);
  return "/countryclubs/find?" + query.Encode();
}
