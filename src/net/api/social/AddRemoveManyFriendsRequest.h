/*
 * Adds or removes several friends with one request, so one operation covers the whole list.
 */
#pragma once
#include "net/transport/game/GameServerRequest.h"

class AddRemoveManyFriendsRequest final : public GameServerRequest<> {
 public:
  enum class Operation { Add, Remove };

  // `userIds`: each followed by ";".
  AddRemoveManyFriendsRequest(std::string userIds, Operation operation)
      : GameServerRequest("AddRemoveManyFriends"), userIds(std::move(userIds)), operation(operation) {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override;

  // Already joined by the caller, for example "12;34;" for two players; it is sent as it stands.
  const std::string userIds;
  const Operation operation;
};
