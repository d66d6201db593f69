#pragma once
#include <cstdint>
#include <string>

#include "engine/data/DateTime.h"

struct EquipmentDef;
struct ImageUploadResponse;
struct Player;

// Queries about the signed-in player. Without a player they return false.
namespace PlayerLogic {
// Personal data needed for games that cost credits
bool NeedsToSetAge();
bool NeedsToSetRegion();
bool NeedsToBeVerified();
bool IsChallengeAllowed();
bool NeedsPlayerVerification();  // whether to ask for verification now
bool IsEligibleForChallengeOnInvitation();
bool ShouldLoadCountryConfig();
void UpdatePlayerRegion(const std::string& country, const std::string& stateCode);

// Returns the server's time, even if the device's clock is changed.
DateTime ServerNow();
TimeSpan ServerTimeOffset();  // server time minus device time

// The account
bool UnBindedPlayer();                // a guest account, tied to this device
bool CheckIfPlayersEmailIsUnBound();  // the address is a placeholder from the server
bool DisplaySavePrompt();             // whether the home screen asks to save the account
void SetDisplaySavePrompt(bool display);
void SetDisplayPromptForLoad();  // at every third level

// Counters of optional prompts
inline constexpr int FacebookPermissionSkipAmount_Max = 2;
std::int32_t FacebookPermissionSkipAmount_Current();
void SetFacebookPermissionSkipAmount(std::int32_t times);
std::int32_t RateAppLaunchCount();
void SetRateAppLaunchCount(std::int32_t launches);
std::int32_t LastTimeRateAppShown();
void SetLastTimeRateAppShown(std::int32_t time);

// The picture
bool CanUploadCustomPhoto();
// Stores the result of the review. Returns the message for the player, or an empty string if the picture was accepted.
std::string UpdatePlayerFlagsAfterUpload(const ImageUploadResponse* verdict);

// Clubs, friends, standing
bool HasCountryClubEventRunning();
bool IsInClubBattle();
bool CanCreateCC();
bool CanGiftPasses();
bool IsHack();
bool HasFriends();
bool IsPlayerAvailabile();  // to others
bool HasFinishedGame();
bool PlayerIsYou(const std::string& userId);
std::string GetDivisionName(std::int32_t division);  // of the weekly coin league

// Restrictions of the store
bool ItemWithinTierLimits(const EquipmentDef* def);
bool ItemWithinLevelLimits(const EquipmentDef* def);
bool ItemWithinTierAndLevelLimits(const EquipmentDef* def);

// Equipment mode and apparel
bool IsSimpleEquipment();
void ShowCustomEquipment(bool custom);
bool HasAppearanceGearUnlocked();
bool IsAppearanceView();
bool UseStatsGear();
void SetStatsView();
void SetAppearanceView();  // only if it is unlocked
bool IsMale(const Player& player);
void SetGender(bool male);
bool PlayerContainsWearable(const Player& player, std::string_view code);  // of their face, hair or skin

// On the green
bool IsPlayerPutting();
bool ShouldDisplayReverseCamTooltip();
bool ShouldDisplayPuttingTooltip();  // in the putting tutorial
bool DisplayPuttingPower();          // in the putting tutorial and in practice games

// The bonus for coming back each day, and gifts after a game
std::string PlayerLoginTime();  // key of the setting that stores when the bonus was seen
std::int32_t ConsecutiveBonusCount();
bool SawXPBonusBlip();
void UpdateLoginTime();
bool HasGiftingCooldownDate();
DateTime GetGiftingCoolDownDate();
void MarkGiftingCoolDownDate();
void ClearGiftingCoolDownDate();
}  // namespace PlayerLogic
