#pragma once
#include "net/transport/game/GameServerRequest.h"

struct SendChatMessageResponse : BaseResponse {
  std::string filteredMessage;
  void Fields(XmlFields& f);
};

// Sends a chat message in a game. The reply has the filtered text.
class SendChatMessageRequest final : public GameServerRequest<SendChatMessageResponse> {
 public:
  std::string chatMessage;

  SendChatMessageRequest() : GameServerRequest("SendGameChatMessage") {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override;
};
