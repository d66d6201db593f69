/*
 * Writes the search terms and the two search switches as form fields.
 */
#include "net/api/players/FindPlayersRequest.h"

#include "core/text/StringHelper.h"
#include "net/transport/FormFields.h"

void FindPlayersRequest::AddFields(FormFields& form) const {
  // The four text terms are encoded as XML entities before they are added, so characters such as
  // an ampersand can't be taken for markup.
  form.Add("username", StringHelper::EncodeXmlCharacterEntities(username));
  form.Add("tier", StringHelper::EncodeXmlCharacterEntities(tier));
  form.Add("country", StringHelper::EncodeXmlCharacterEntities(country));
  form.Add("state", StringHelper::EncodeXmlCharacterEntities(state));
  form.Add("onlinePlayersOnly", onlinePlayersOnly);
  form.Add("exactMatchOnly", exactMatchOnly);
}
