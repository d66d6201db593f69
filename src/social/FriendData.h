#pragma once
#include <cstdint>
#include <optional>
#include <string>

#include "core/terms/SwingDeviceType.h"
#include "core/terms/Tier.h"
#include "engine/data/Decimal.h"
#include "engine/data/Text.h"

enum class RecommendationType;

// Another player, as lists of friends, search results and invitations to a club show them. Lists share the records.
struct FriendData {
  std::string userId, username;
  std::int32_t csUserId = 0;  // id in the club and shop services; 0: unknown
  bool isOnline = false, isBusy = false;
  bool isPresenceKnown = true;  // false: ignore isOnline and isBusy

  std::int32_t experienceLevel = 0;
  Tier tier = Tier::Hack;
  bool hallOfFame = false;  // shown in place of the tier
  std::optional<Decimal> averageScore;
  std::string countryCode, badges;
  std::string avatarProfile;  // empty: the picture that belongs to the user id
  bool customAvatar = false;

  std::int32_t csCountryClubId = 0;
  std::string ccInviteId;                                   // id of a club invitation for or from this player
  SwingDeviceType swingDeviceType = SwingDeviceType::None;  // the device that both players use

  RecommendationType suggestionReason{};  // why the server recommends this player
  std::string mutualFriend;               // name of the mutual friend, for `FriendOfFriend`

  static bool CompareByUsername(const FriendData& a, const FriendData& b) { return IsBefore(a.username, b.username); }
};
