#pragma once
#include "net/transport/game/GameServerRequest.h"
#include "net/transport/game/RequestParameters.h"

// Deletes a gift message. Nothing in the game uses it yet.
class DeleteMessageOtherRequest final : public GameServerRequest<> {
 public:
  explicit DeleteMessageOtherRequest(std::string messageId)
      : GameServerRequest("DeleteMessageOther"), messageId(std::move(messageId)) {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override { parameters.Add("MessageId", messageId); }

  const std::string messageId;
};
