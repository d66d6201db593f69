/*
 * Collects the rewards of one inbox entry and returns what was granted. The entry is named by its
 * game entity id, and the reply sorts the rewards by kind.
 */
#pragma once
#include "engine/data/Guid.h"
#include "net/transport/game/GameServerRequest.h"
#include "net/transport/game/RequestParameters.h"
#include "social/inbox/ItemInboxRecords.h"

// The rewards attached to an inbox message.
struct ItemInboxReward {
  std::vector<SponsorPackData> itemInboxStorePacks, itemInboxSponsorPacks;
  // Empty when the reply has no such prize; the other kinds use empty vectors instead.
  std::optional<ItemInboxShootoutPrize> itemInboxShootoutPrize;
  std::vector<ItemInboxMessageAttachment> attachements;
  void Fields(XmlFields& f);
};

struct CollectItemInboxRewardResponse : BaseResponse {
  ItemInboxReward itemInboxReward;
  void Fields(XmlFields& f);
};

class CollectItemInboxRewardRequest final : public GameServerRequest<CollectItemInboxRewardResponse> {
 public:
  explicit CollectItemInboxRewardRequest(Guid gameEntityId)
      : GameServerRequest("CollectItemInboxReward"), gameEntityId(gameEntityId) {
    // Collecting changes what the player owns, so the request is marked as not to be repeated.
    isRepeatable = false;
  }

 private:
  void AddRequestParameters(RequestParameters& parameters) const override {
    parameters.Add("GameEntityId", gameEntityId);
  }

  const Guid gameEntityId;
};
