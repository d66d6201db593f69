#pragma once
#include <cstdint>
#include <string>

#include "engine/data/DateTime.h"

struct EquipmentDef;
struct ImageUploadResponse;
struct Player;

// What screens ask about the signed-in player. Without a player the answer is no.
namespace PlayerLogic {
// Whether we know enough of them for games that cost credits
bool NeedsToSetAge();
bool NeedsToSetRegion();
bool NeedsToBeVerified();
bool IsChallengeAllowed();
bool NeedsPlayerVerification();  // they must or may be asked now
bool IsEligibleForChallengeOnInvitation();
bool ShouldLoadCountryConfig();
void UpdatePlayerRegion(const std::string& country, const std::string& stateCode);

// The server's clock goes on at its pace, whatever becomes of the device's.
DateTime ServerNow();
TimeSpan ServerTimeOffset();  // what the device's clock lacks to it

// The account
bool UnBindedPlayer();                // it belongs to this device alone
bool CheckIfPlayersEmailIsUnBound();  // the server gave them an address, they have none of their own
bool DisplaySavePrompt();             // home asks them to save it
void SetDisplaySavePrompt(bool display);
void SetDisplayPromptForLoad();  // after some levels

// How often the player was asked for something that they can refuse
inline constexpr int FacebookPermissionSkipAmount_Max = 2;
std::int32_t FacebookPermissionSkipAmount_Current();
void SetFacebookPermissionSkipAmount(std::int32_t times);
std::int32_t RateAppLaunchCount();
void SetRateAppLaunchCount(std::int32_t launches);
std::int32_t LastTimeRateAppShown();
void SetLastTimeRateAppShown(std::int32_t time);

// The picture
bool CanUploadCustomPhoto();
// Notes what the review said. Answers the message for the player; empty when the picture was taken.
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

// What the store may sell them
bool ItemWithinTierLimits(const EquipmentDef* def);
bool ItemWithinLevelLimits(const EquipmentDef* def);
bool ItemWithinTierAndLevelLimits(const EquipmentDef* def);

// How they equip themselves, and what they wear
bool IsSimpleEquipment();
void ShowCustomEquipment(bool custom);
bool HasAppearanceGearUnlocked();
bool IsAppearanceView();
bool UseStatsGear();
void SetStatsView();
void SetAppearanceView();  // where they have it
bool IsMale(const Player& player);
void SetGender(bool male);
bool PlayerContainsWearable(const Player& player, std::string_view code);  // of their face, hair or skin

// On the green
bool IsPlayerPutting();
bool ShouldDisplayReverseCamTooltip();
bool ShouldDisplayPuttingTooltip();  // in the putting tutorial
bool DisplayPuttingPower();          // there, and in practice

// The bonus for coming back each day, and gifts after a game
std::string PlayerLoginTime();  // the setting that holds when the bonus was seen
std::int32_t ConsecutiveBonusCount();
bool SawXPBonusBlip();
void UpdateLoginTime();
bool HasGiftingCooldownDate();
DateTime GetGiftingCoolDownDate();
void MarkGiftingCoolDownDate();
void ClearGiftingCoolDownDate();
}  // namespace PlayerLogic
