#include "net/api/players/GetBlockedPlayersRequest.h"

#include "net/transport/FormFields.h"

void BlockedPlayersResult::Fields(XmlFields& f) {
  CallRouterResult::Fields(f);
  f.List("StringArray", "string", userIds);
}
