/*
 * Writes the date range and the entered-only choice into the query.
 */
#include "net/api/tournaments/GetPastBracketTournamentsSimpleRequest.h"

#include "net/transport/FormFields.h"

void GetPastBracketTournamentsSimpleRequest::AddQuery(UriQueryBuilder& query) const {
  query.Add("dateRange", dateRange);
  query.Add("entered", onlyPlayerEntered);
}
