/*
 * Searches for players by name, tier, country and state through the call router. The caller sets
 * the criteria after construction; both switches are off by default.
 */
#pragma once
#include "net/records/PlayerSearchData.h"
#include "net/transport/router/CallRouterRequest.h"

class FindPlayersRequest final : public RouterRequest<PlayerSearchResult> {
 public:
  std::string username, tier, country, state;
  bool onlinePlayersOnly = false, exactMatchOnly = false;

  FindPlayersRequest() : RouterRequest("FindPlayers") {}

 private:
  void AddFields(FormFields& form) const override;
};
