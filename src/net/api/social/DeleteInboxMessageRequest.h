/*
 * Deletes one entry of the inbox.
 */
#pragma once
#include "engine/data/Guid.h"
#include "net/transport/game/GameServerRequest.h"
#include "net/transport/game/RequestParameters.h"

class DeleteInboxMessageRequest final : public GameServerRequest<> {
 public:
  /* Takes the game entity id, not the inbox message id; an ItemInboxItem carries both, so callers
     must pick the right one. */
  explicit DeleteInboxMessageRequest(Guid gameEntityId)
      : GameServerRequest("DeleteInboxMessage"), gameEntityId(gameEntityId) {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override {
    parameters.Add("GameEntityId", gameEntityId);
  }

  const Guid gameEntityId;
};
