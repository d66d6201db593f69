#pragma once
#include <cstdint>
#include <optional>
#include <string>

#include "core/strings/LanguageId.h"
#include "engine/data/DateTime.h"
#include "engine/object/Event.h"
#include "player/PlayerEnums.h"
#include "progression/Tier.h"

// One golfer. The signed-in player's record is held by the client session and kept current by every reply and event
// that tells of a change; others are made from the profiles of opponents and friends.
struct Player {
  Event<void(Player&)> onPlayerUpdate;  // balances, level, tier or inventory changed
  void PlayerUpdate() { onPlayerUpdate.Raise(*this); }

  // Who it is
  std::string userId, username, email;
  std::int32_t csUserId = 0;
  std::string region, subRegion;
  std::int32_t age = 0;
  AgeStatus ageStatus = AgeStatus::Unknown;
  Gender gender = Gender::Female;
  LanguageId prefferedLanguage = LanguageId::English;
  std::string facebookUserId, facebookUserName, facebookProfileUrl;
  DateTime memberSince;
  DateTime serverTime;  // of the last profile
  bool hasBeenAskedForVerificationThisSession = false;

  // What they own and have reached
  std::int32_t credits = 0;
  std::int64_t coins = 0;
  std::int32_t level = 0, experience = 0, experienceRequiredThisLevel = 0, experienceRequiredNextLevel = 0;
  Tier tier = Tier::Hack;
  std::int32_t winnersCircleShotCount = 0;

  // Their club
  std::string countryClub, currentBattleId, currentEventId;
  std::int32_t csCountryClubId = 0;

  // Games that wait to be resumed
  bool hasSavedGame = false, hasSavedMpGame = false, hasActiveVelMoraGame = false;

  // How they play
  bool customEquipment = false;  // the advanced way to equip
  std::optional<std::int32_t> autoActivateSponsorship, autoAllowSponsorshipFund, autoActivateCCPass;
  std::optional<std::int32_t> autoAllowCCPassFund;

  MobileFTEStatus mobileFteStatus = MobileFTEStatus::Registered;
  std::string fteCurrentStep;
  std::uint32_t fteModuleProgress = 0;  // a bit for each module that is done
};
