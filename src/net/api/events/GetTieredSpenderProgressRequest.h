/*
 * Fetches the tiered spender event and the player's progress in it.
 */
#pragma once
#include "net/records/TieredSpenderDefinition.h"
#include "net/transport/game/GameServerRequest.h"

struct GetTieredSpenderProgressResponse : BaseResponse {
  /* Either part may be empty, so check both before comparing them. */
  std::optional<TieredSpenderDefinition> tieredSpenderDefinition;
  std::optional<TieredSpenderProgression> tieredSpenderProgression;
  void Fields(XmlFields& f);
};

class GetTieredSpenderProgressRequest final : public GameServerRequest<GetTieredSpenderProgressResponse> {
 public:
  GetTieredSpenderProgressRequest() : GameServerRequest("GetTieredSpenderProgress") {}
};
