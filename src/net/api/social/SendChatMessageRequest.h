#pragma once
#include "net/transport/game/GameServerRequest.h"

struct SendChatMessageResponse : BaseResponse {
  std::string filteredMessage;
  void Fields(XmlFields& f);
};

// A chat line of a game. It comes back as the server filtered it.
class SendChatMessageRequest final : public GameServerRequest<SendChatMessageResponse> {
 public:
  std::string chatMessage;

  SendChatMessageRequest() : GameServerRequest("SendGameChatMessage") {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override;
};
