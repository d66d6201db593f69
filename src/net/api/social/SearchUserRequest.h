/*
 * Searches for users by name and returns them in the same ActorData form as the buddy list.
 */
#pragma once
#include "net/events/EventList.h"
#include "net/records/ActorData.h"
#include "net/transport/game/GameServerRequest.h"

struct SearchUserResponse : BaseResponse {
  std::vector<ActorData> actors;
  EventList events;
  void Fields(XmlFields& f);
};

// Players whose name begins with `username`.
class SearchUserRequest final : public GameServerRequest<SearchUserResponse> {
 public:
  // FriendRequests is 5, as in GetBuddyListRequest::Type; there is no Blocked here.
  enum class Type { Friends, FriendRequests = 5 };

  Type type = Type::Friends;
  std::int32_t count = 25;
  std::string username;

  SearchUserRequest() : GameServerRequest("SearchUser", Endpoint::GenericRouter) { canUpdatePolling = true; }

 private:
  void AddRequestParameters(RequestParameters& parameters) const override;
};
