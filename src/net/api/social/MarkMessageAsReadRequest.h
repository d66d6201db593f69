/*
 * Tells the server that a message was read and whether to stop showing it.
 */
#pragma once
#include "net/transport/game/GameServerRequest.h"

class MarkMessageAsReadRequest final : public GameServerRequest<BaseResponse> {
 public:
  enum class MessageType {
    // Numbered from 1 upwards, so SoftCurrency is 7; inserting a value in the middle shifts those
    // after it.
    System = 1,
    Contextual,
    NewLevel,
    ObjectiveCompleted,
    NewTier,
    CountryClubNewLevel,
    SoftCurrency
  };

  MessageType messageType = MessageType::System;
  std::string messageId;
  bool doNotShow = false;

  MarkMessageAsReadRequest() : GameServerRequest("MarkMessageAsRead") {}
  static void Send(MessageType type, const std::string& messageId);  // in the background, never to be shown again

 private:
  void AddRequestParameters(RequestParameters& parameters) const override;
};
