#pragma once
#include "core/terms/Tier.h"
#include "engine/data/Decimal.h"
#include "engine/data/XmlFields.h"

// A player whom a club invited, or who asked to join it.
struct CCInvitee {
  std::int32_t csClubId = 0, csUserId = 0;
  std::string userId, username, countryCode;
  bool hasCustomAvatar = false;
  std::string avatarImage;
  Tier tier = Tier::Hack;
  std::int32_t level = 0;
  std::optional<Decimal> averageScore;
  std::string hallOfFame, invitationId;
  void Fields(XmlFields& f);
};
