/*
 * Writes the player, the statistics category and a filter as form fields.
 */
#include "net/api/players/GetPlayerStatsRequest.h"

#include "engine/data/Format.h"
#include "net/transport/FormFields.h"

void GetPlayerStatsRequest::AddFields(FormFields& form) const {
  form.Add("csUserId", csUserId);
  form.Add("category", category);
  // The filter is a small XML fragment inside one form field: {0} takes the filter type and {1}
  // the id.
  form.Add("filter", Format("<Type>{0}</Type><Value>{1}</Value>", {filterType, filterId}));
}
