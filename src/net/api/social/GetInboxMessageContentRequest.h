/*
 * Fetches the full content of one inbox message, which the inbox list doesn't include.
 */
#pragma once
#include "engine/data/Guid.h"
#include "net/transport/game/GameServerRequest.h"
#include "net/transport/game/RequestParameters.h"
#include "social/inbox/ItemInboxRecords.h"

struct GetInboxMessageContentResponse : BaseResponse {
  ItemInboxContent content;
  void Fields(XmlFields& f);
};

class GetInboxMessageContentRequest final : public GameServerRequest<GetInboxMessageContentResponse> {
 public:
  /* Expects the `inboxMessageId` of a list entry, not its `gameEntityId`; both are Guids, so the
     compiler won't catch a mix-up. */
  explicit GetInboxMessageContentRequest(Guid inboxMessageId)
      : GameServerRequest("GetInboxMessageContent"), inboxMessageId(inboxMessageId) {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override {
    parameters.Add("MessageId", inboxMessageId);
  }

  const Guid inboxMessageId;
};
