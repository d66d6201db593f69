/*
 * Fetches a single message by its id. The id is a string here, unlike the Guid of inbox messages,
 * and is fixed once the request is built.
 */
#pragma once
#include "net/transport/game/GameServerRequest.h"
#include "net/transport/game/RequestParameters.h"
#include "social/Message.h"

struct GetMessageResponse : BaseResponse {
  Message message;
  void Fields(XmlFields& f);
};

class GetMessageRequest final : public GameServerRequest<GetMessageResponse> {
 public:
  explicit GetMessageRequest(std::string messageId)
      : GameServerRequest("GetMessage"), messageId(std::move(messageId)) {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override { parameters.Add("MessageId", messageId); }

  const std::string messageId;
};
