/*
 * Asks the store service for the clubs with which the player has something pending. The reply
 * keeps the clubs that invited the player apart from those the player asked to join, both as
 * PendingInvite.
 */
#pragma once
#include "engine/data/DateTime.h"
#include "engine/data/Guid.h"
#include "net/transport/store/StoreRequest.h"

// A club that invited the player, or that the player asked to join.
struct PendingInvite {
  bool isInvite = false;
  Guid inviteId;
  DateTime invitedCreatedAt;
  std::string message;
  Guid ccGuid;
  std::int32_t csClubId = 0, experienceLevel = 0;
  std::string clubName;
  bool isCustomLogoImage = false;
  std::string logoImageUrl, location;
  std::int32_t ownerId = 0;
  std::string ownerName;
  void Fields(XmlFields& f);
};

struct PendingInvitations {
  // The type names its own XML here, so the request sets no replyName as the list requests do.
  static constexpr const char* XmlName = "CCRequests";

  std::vector<PendingInvite> invites, requests;
  void Fields(XmlFields& f);
};

class GetCountryClubPlayerPendingInvitationsRequest final : public StoreRequest<PendingInvitations> {
 public:
  GetCountryClubPlayerPendingInvitationsRequest()
      : StoreRequest("/countryclub/invitations/playerpending", Access::Bearer) {}
};
