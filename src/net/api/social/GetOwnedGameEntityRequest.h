#pragma once
#include "net/transport/game/GameServerRequest.h"
#include "net/transport/game/RequestParameters.h"
#include "social/inbox/ServerGameEntity.h"

struct GetOwnedGameEntityResponse : BaseResponse {
  std::optional<ItemInboxServerGameEntity> serverGameEntity;  // absent when the server reports an error
  void Fields(XmlFields& f) {
    BaseResponse::Fields(f);
    if (errorCode != 0) return;
    if (XmlFields entity = f.Find("GameEntity")) entity.Value(serverGameEntity);
  }
};

// An item of the inbox with all that belongs to it.
class GetOwnedGameEntityRequest final : public GameServerRequest<GetOwnedGameEntityResponse> {
 public:
  explicit GetOwnedGameEntityRequest(const Guid& gameEntityId)
      : GameServerRequest("GetOwnedGameEntity"), gameEntityId(gameEntityId) {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override {
    parameters.Add("GameEntityId", gameEntityId);
  }

  const Guid gameEntityId;
};
