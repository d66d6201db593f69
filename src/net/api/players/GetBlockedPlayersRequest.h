/*
 * Fetches the ids of the players that one user has blocked.
 */
#pragma once
#include "net/transport/FormFields.h"
#include "net/transport/router/CallRouterRequest.h"

struct BlockedPlayersResult : CallRouterResult {
  /* The ids arrive as text, whereas BlockPlayerRequest takes a 32-bit number, so they need
     converting before they can be passed to it. */
  std::vector<std::string> userIds;
  void Fields(XmlFields& f);
};

class GetBlockedPlayersRequest final : public RouterRequest<BlockedPlayersResult> {
 public:
  explicit GetBlockedPlayersRequest(std::int32_t csUserId) : RouterRequest("GetBlockedPlayers"), csUserId(csUserId) {}

 private:
  void AddFields(FormFields& form) const override { form.Add("csUserId", csUserId); }

  const std::int32_t csUserId;
};
