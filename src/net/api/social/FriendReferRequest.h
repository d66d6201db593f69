#pragma once
#include "net/transport/game/GameServerRequest.h"

// Invites people by e-mail. Nothing in the game uses it yet.
class FriendReferRequest final : public GameServerRequest<> {
 public:
  explicit FriendReferRequest(std::vector<std::string> emails)
      : GameServerRequest("inviteplayer"), emails(std::move(emails)) {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override;

  const std::vector<std::string> emails;
};
