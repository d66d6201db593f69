#include "net/api/tournaments/GetPastBracketTournamentsSimpleRequest.h"

void GetPastBracketTournamentsSimpleRequest::AddQuery(UriQueryBuilder& query) const {
  query.Add("dateRange", dateRange);
  query.Add("entered", onlyPlayerEntered);
}
