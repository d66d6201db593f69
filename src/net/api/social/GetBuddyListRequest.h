/*
 * Fetches one kind of buddy list, chosen by type, along with the player's buddy totals and pending
 * events.
 */
#pragma once
#include "net/events/EventList.h"
#include "net/records/ActorData.h"
#include "net/transport/game/GameServerRequest.h"

struct GetBuddyListResponse : BaseResponse {
  std::int32_t numBuddies = 0, numBuddiesOnline = 0;
  std::vector<ActorData> actors;
  EventList events;
  void Fields(XmlFields& f);
};

// Friends, blocked players, or those who ask to be friends.
class GetBuddyListRequest final : public GameServerRequest<GetBuddyListResponse> {
 public:
  // The values have a gap: Friends is 0, Blocked is 1 and FriendRequests is 5.
  enum class Type { Friends, Blocked, FriendRequests = 5 };

  Type type = Type::Friends;
  // Upper limit asked for; a caller may change it before sending.
  std::int32_t count = 255;
  std::string filter;

  explicit GetBuddyListRequest(Type type = Type::Friends)
      : GameServerRequest("GetBuddyList", Endpoint::GenericRouter), type(type) {
    canUpdatePolling = true;
  }

 private:
  void AddRequestParameters(RequestParameters& parameters) const override;
};
