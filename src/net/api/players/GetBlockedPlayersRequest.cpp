/*
 * Reads the blocked ids from the string elements inside StringArray.
 */
#include "net/api/players/GetBlockedPlayersRequest.h"

void BlockedPlayersResult::Fields(XmlFields& f) {
  CallRouterResult::Fields(f);
  f.List("StringArray", "string", userIds);
}
