/*
 * Sends one club chat message to the game server. The text is the only parameter added here, so no
 * club id goes with it.
 */
#pragma once
#include "net/transport/game/GameServerRequest.h"
#include "net/transport/game/RequestParameters.h"

class PostCountryClubMessageRequest final : public GameServerRequest<BaseResponse> {
 public:
  explicit PostCountryClubMessageRequest(std::string message)
      : GameServerRequest("PostCountryClubChatMessage"), message(std::move(message)) {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override { parameters.Add("Message", message); }

  const std::string message;
};
