/*
 * Writes the flag into the query as the word True or False.
 */
#include "net/api/catalogue/GetItemGroupItemRequest.h"

void GetItemGroupItemRequest::AddQuery(UriQueryBuilder& query) const {
  query.Add("availableInGame", availableInGame ? "True" : "False");
}
