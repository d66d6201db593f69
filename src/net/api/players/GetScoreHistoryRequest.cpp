/*
 * Writes the player's id and the wanted number of rounds.
 */
#include "net/api/players/GetScoreHistoryRequest.h"

#include "net/transport/FormFields.h"

void GetScoreHistoryRequest::AddFields(FormFields& form) const {
  form.Add("csUserId", csUserId);
  form.Add("numberOfItems", numberOfItems);
}
