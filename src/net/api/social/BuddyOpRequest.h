#pragma once
#include "net/transport/game/GameServerRequest.h"

ENUM(BuddyOp, None, Blocked, RemoveBlock = 3, SendRequest, AcceptRequestAndAdd = 6, RejectRequest, RemoveBilateral)

struct BuddyOpResponse : BaseResponse {
  BuddyOp type = BuddyOp::Blocked;
  std::string userId, username;
  std::int32_t status = 0;  // of `ActorStatusFlags`
  void Fields(XmlFields& f);
};

// Sends, accepts or rejects a friend request, ends a friendship, blocks or unblocks a player.
class BuddyOpRequest final : public GameServerRequest<BuddyOpResponse> {
 public:
  using Type = BuddyOp;

  BuddyOpRequest(Type type, std::string userId)
      : GameServerRequest("BuddyOp", Endpoint::GenericRouter), type(type), userId(std::move(userId)) {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override;

  const Type type;
  const std::string userId;
};
