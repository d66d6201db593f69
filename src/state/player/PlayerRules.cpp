/*
 * Answers questions about the signed-in player and stores small changes to their state. Many
 * queries read through `Me()`, which supplies a default player when nobody is signed in, so the
 * defaults in `PlayerProfile` decide those answers. Queries for which a default would mislead
 * check `CurrentPlayer()` first. The data comes from the player object, the device's settings and
 * the active game session. The server clock relies on the pair of times that the last profile left
 * in the player.
 */
#include "state/player/PlayerRules.h"

#include "avatar/AvatarLogic.h"
#include "core/config/EnvironmentConfig.h"
#include "core/config/MobileConfigRepository.h"
#include "core/logging/DebugUtils.h"
#include "core/settings/PlayerPrefsHelper.h"
#include "core/settings/PlayerPrefsKey.h"
#include "core/strings/StringTable.h"
#include "engine/data/FindFirst.h"
#include "engine/data/Text.h"
#include "engine/files/Settings.h"
#include "net/records/ImageUpload.h"
#include "net/transport/ClientSession.h"
#include "options/language/CountryConfig.h"
#include "play/shot/ShotParameters.h"
#include "play/world/SurfaceDef.h"
#include "shop/equipment/ClubDef.h"
#include "shop/equipment/EquipmentDefRepository.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/RoundTraits.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/options/OptionsLogic.h"
#include "state/player/Player.h"
#include "state/player/PlayerLogic.h"
#include "tutorial/state/FTELogic.h"
#include "tutorial/state/FTEMode.h"

namespace PlayerLogic {
// `nobody` lives until the program ends, so that reference stays valid. A reference to the real
// player lasts only as long as the player, so don't store it.
static const Player& Me() {
  static const Player nobody;
  return CurrentPlayer() ? *CurrentPlayer() : nobody;
}

// The default player's age status is unknown too, hence the check for a real player. Either a
// known status or an age other than 0 is enough.
bool NeedsToSetAge() { return CurrentPlayer() && Me().ageStatus == AgeStatus::Unknown && Me().age == 0; }
bool NeedsToSetRegion() {
  // A subregion is required only in the US. The default player's region is empty rather than
  // "None", so nobody signed in gives false.
  return Me().region == "None" || (Me().region == CountryConfig::usCountryLetterCode && Me().subRegion.empty());
}
bool NeedsToBeVerified() { return NeedsToSetAge() || NeedsToSetRegion(); }
bool IsChallengeAllowed() { return Me().isChallengeAllowed; }
bool NeedsPlayerVerification() {
  if (!CurrentPlayer()) return false;
  // A player who may not take challenges is asked each time, but missing personal data prompts
  // only once per session.
  return !IsChallengeAllowed() || (!Me().hasBeenAskedForVerificationThisSession && NeedsToBeVerified());
}
bool IsEligibleForChallengeOnInvitation() { return !NeedsToBeVerified() && IsChallengeAllowed(); }
bool ShouldLoadCountryConfig() { return NeedsToSetRegion() || CountryConfig::Instance().countries.empty(); }
void UpdatePlayerRegion(const std::string& country, const std::string& stateCode) {
  if (!CurrentPlayer()) return;
  CurrentPlayer()->region = country;
  CurrentPlayer()->subRegion = stateCode;
}

bool UnBindedPlayer() { return Settings::Int(PlayerPrefsKey::UnBindedPlayer) == 1; }
bool CheckIfPlayersEmailIsUnBound() {
  const std::string& domain = EnvironmentConfig::Instance().communitySite.unboundEmailDomain;
  // An empty domain would be found in every address, so it has to be excluded first.
  return !domain.empty() && Me().email.find(domain) != std::string::npos;
}
bool DisplaySavePrompt() { return PlayerPrefsHelper::GetBool(PlayerPrefsKey::DisplaySavePrompt); }
void SetDisplaySavePrompt(bool display) { PlayerPrefsHelper::SetBool(PlayerPrefsKey::DisplaySavePrompt, display); }
void SetDisplayPromptForLoad() {
  // Levels 3, 6 and 9 switch the prompt on, as does level 0. Other levels leave the setting as it
  // is instead of switching it off.
  if (CurrentPlayer() && Me().level % 3 == 0) SetDisplaySavePrompt(true);
}

std::int32_t FacebookPermissionSkipAmount_Current() {
  return Settings::Int(PlayerPrefsKey::FacebookPermissionSkipAmount);
}
void SetFacebookPermissionSkipAmount(std::int32_t times) {
  Settings::SetInt(PlayerPrefsKey::FacebookPermissionSkipAmount, times);
}
std::int32_t RateAppLaunchCount() { return Settings::Int(PlayerPrefsKey::RateAppLaunchCount); }
void SetRateAppLaunchCount(std::int32_t launches) { Settings::SetInt(PlayerPrefsKey::RateAppLaunchCount, launches); }
std::int32_t LastTimeRateAppShown() { return Settings::Int(PlayerPrefsKey::LastTimeRateAppShown); }
void SetLastTimeRateAppShown(std::int32_t time) { Settings::SetInt(PlayerPrefsKey::LastTimeRateAppShown, time); }

bool CanUploadCustomPhoto() {
  return CurrentPlayer() && !Me().isUserBannedFromCustomAvatar && !Me().hasUserExceededDailyUploadLimit;
}
static const char* MessageOf(const ImageUploadResponse& verdict) {
  // A ban takes precedence over the result, even an accepted one.
  if (verdict.isBanned) return "ImageFilter.Banned";
  switch (verdict.result) {
    case ImageReviewResult::None:
    // Null means that there is nothing to tell the player. The caller turns it into an empty
    // string.
    case ImageReviewResult::Accepted: return nullptr;
    case ImageReviewResult::Quarantined: return "ImageFilter.Quarantine";
    case ImageReviewResult::Error: return "ImageFilter.Error";
    case ImageReviewResult::Rejected: break;
  }
  // Reached by rejected pictures. Being over the limit explains the rejection better, so it is
  // checked first, but an accepted picture never gets that message.
  return verdict.isOverLimit ? "ImageFilter.MaxUpload" : "ImageFilter.Rejected";
}
std::string UpdatePlayerFlagsAfterUpload(const ImageUploadResponse* verdict) {
  // Without a verdict the player sees the error message, and both flags keep their values.
  if (!verdict) return StringTable::GetString("ImageFilter.Error");
  if (const auto& player = CurrentPlayer()) {
    player->isUserBannedFromCustomAvatar = verdict->isBanned;
    player->hasUserExceededDailyUploadLimit = verdict->isOverLimit;
  }
  const char* message = MessageOf(*verdict);
  return message ? StringTable::GetString(message) : "";
}

bool HasCountryClubEventRunning() { return InCountryClub() && ActiveCCEvent(); }
bool IsInClubBattle() { return !Me().currentBattleId.empty(); }
// Tiers are compared by their order in the enum, so reordering its values would change who
// qualifies.
bool CanCreateCC() { return CurrentPlayer() && Me().tier >= MobileConfigRepository::Vars().settings.clubCreationTier; }
bool CanGiftPasses() { return Me().tier > Tier::Hack; }
bool IsHack() { return CurrentPlayer() && Me().tier == Tier::Hack; }
bool HasFriends() { return Me().numFriends > 0; }
// Any number other than 0 and 7 counts as available. The default player has 0 and so is not.
bool IsPlayerAvailabile() { return Me().visibility != 0 && Me().visibility != 7; }
bool HasFinishedGame() { return Me().hasCompletedGame; }
bool PlayerIsYou(const std::string& userId) { return CurrentPlayer() && Me().userId == userId; }
std::string GetDivisionName(std::int32_t division) {
  const auto* setting = FindFirst(MobileConfigRepository::Vars().softCurrency.progressSettings,
                                  &MobileConfig::ProgressSetting::division, division);
  // A division that isn't configured has an empty name.
  return setting ? setting->divisionName : "";
}

bool ItemWithinTierLimits(const EquipmentDef* def) { return def && Me().tier >= def->zazUrazData.minimumTier; }
// The minimum itself is enough: for a minimum of 10, level 10 passes and level 9 doesn't. A null
// definition is outside the limits.
bool ItemWithinLevelLimits(const EquipmentDef* def) { return def && Me().level >= def->zazUrazData.minimumLevel; }
bool ItemWithinTierAndLevelLimits(const EquipmentDef* def) {
  return ItemWithinTierLimits(def) && ItemWithinLevelLimits(def);
}

bool IsSimpleEquipment() { return !Me().customEquipment; }
void ShowCustomEquipment(bool custom) {
  if (CurrentPlayer()) CurrentPlayer()->customEquipment = custom;
}
using View = Player::ApparelViewState;
static void SetView(View view) {
  if (CurrentPlayer()) CurrentPlayer()->viewState = view;
}
bool HasAppearanceGearUnlocked() { return Me().apparelAppearanceEnabled; }
bool IsAppearanceView() { return Me().viewState == View::Appearance; }
bool UseStatsGear() { return Me().viewState == View::Stats; }
void SetStatsView() { SetView(View::Stats); }
// Falls back on the stats view if the apparel is locked, even if that changes the present view.
void SetAppearanceView() { SetView(HasAppearanceGearUnlocked() ? View::Appearance : View::Stats); }
// The search is for "female" because that word also contains "male". An id with neither word
// counts as male.
bool IsMale(const Player& player) { return !ContainsIgnoringCase(player.mobileAvatarAssetId, "female"); }
void SetGender(bool male) {
  if (!CurrentPlayer()) return;
  CurrentPlayer()->mobileAvatarAssetId = male ? AvatarLogic::MaleAvatarAssetId() : AvatarLogic::FemaleAvatarAssetId();
  CurrentPlayer()->avatarGender = male ? "m" : "f";
}
bool PlayerContainsWearable(const Player& player, std::string_view code) {
  const PlayerModel& model = player.playerModel;
  const auto codes = {model.faceCode, model.hairColorCode, model.hairStyleCode, model.headCode, model.skinToneCode};
  // The whole code must match. An empty code matches if one of the looks is unset.
  return std::ranges::find(codes, code) != codes.end();
}

bool IsPlayerPutting() {
  const auto& game = ClientSession::Instance().activeGameSession;
  // Each lookup passes a missing link on as null, so a missing session, shot, club or surface all
  // end in the same false below.
  const auto shot = game && game->activePlayerGameSession ? game->activePlayerGameSession->shotParameters : nullptr;
  const auto club = shot ? EquipmentDefRepository::Find<ClubDef>(shot->clubId) : nullptr;
  const auto surface = shot ? SurfaceDefRepository::Find(shot->startSurfaceId) : nullptr;
  if (!club || !surface) return false;
  const std::string& surfaceClass = surface->surfaceGameParams.surfaceClass;
  // Both parts are needed: another club type on the green doesn't count, and neither does "P" from
  // a surface outside these two classes.
  return club->type == "P" && (surfaceClass == "Green" || surfaceClass == "Fringe");
}
bool ShouldDisplayReverseCamTooltip() {
  return IsPlayerPutting() && GameLogic::IsLocalPlayerActive() && FTELogic::ShowPuttTips();
}
bool ShouldDisplayPuttingTooltip() {
  return FTEStatusManager::CurrentMode() == FTEStatusManager::FTEMode::Putting && GameLogic::IsLocalPlayerActive() &&
         IsPlayerPutting() && OptionsLogic::Options().puttingPowerEnabled.Get() && GameLogic::Round().hasPutter;
}
bool DisplayPuttingPower() {
  // The tutorial comes first, since it isn't limited to practice games. Otherwise the game must be
  // practice and not part of a tournament.
  if (ShouldDisplayPuttingTooltip()) return true;
  const auto& game = ClientSession::Instance().activeGameSession;
  return game && game->tournamentId.empty() && game->GetGameMode() == GameMode::Practice &&
         OptionsLogic::Options().puttingPowerEnabled.Get() && IsPlayerPutting();
}

DateTime ServerNow() {
  const auto& player = CurrentPlayer();
  // The steady clock measures the time since the last profile: 12:00 from the server and 90
  // elapsed seconds give 12:01:30. Until a profile has arrived, the device's time is used.
  return player && player->serverTimeAt ? player->serverTime + (SteadyNow() - *player->serverTimeAt)
                                        : DateTime::UtcNow();
}
// Negative if the device is ahead. Without a profile it is close to zero, as both readings come
// from the device.
TimeSpan ServerTimeOffset() { return ServerNow() - DateTime::UtcNow(); }

// Adds the id to the key, so that players who share a device have separate settings. Id 42 appends
// "42", and nobody signed in appends "0".
static std::string ForMe(const char* key) { return key + std::to_string(Me().csUserId); }
std::string PlayerLoginTime() { return ForMe(PlayerPrefsKey::ConsecutiveDayBonusLoginDate); }
std::int32_t ConsecutiveBonusCount() { return Settings::Int(ForMe(PlayerPrefsKey::ConsecutiveDayBonusCount)); }
bool SawXPBonusBlip() {
  // Only the days are compared, so 23:50 and 00:10 count as different. If nothing is stored, the
  // last login stands in. The server time is that of the last profile and doesn't advance.
  return PlayerPrefsHelper::GetDateTime(PlayerLoginTime(), Me().lastLoginTime).Date() == Me().serverTime.Date();
}
void UpdateLoginTime() {
  // Drops the time of day and changes only the player in memory, not the stored setting.
  if (CurrentPlayer()) CurrentPlayer()->lastLoginTime = Me().serverTime.Date();
}

bool HasGiftingCooldownDate() { return Settings::Has(PlayerPrefsKey::giftBallDate); }
DateTime GetGiftingCoolDownDate() {
  // Serves as the mark for "no date". It is returned after the warning, so callers must be ready
  // for it.
  const DateTime none = DateTime::Earliest();
  const DateTime date = PlayerPrefsHelper::GetUnsafeDateTime(PlayerPrefsKey::giftBallDate, none);
  if (date == none) DebugUtils::LogWarning("No valid date for cooldown for value: " + ToText(none));
  return date;
}
// Stores the moment of the gift by the device's clock, not the end of the cooldown.
void MarkGiftingCoolDownDate() { Settings::SetText(PlayerPrefsKey::giftBallDate, ToText(DateTime::UtcNow())); }
void ClearGiftingCoolDownDate() { Settings::Remove(PlayerPrefsKey::giftBallDate); }
}  // namespace PlayerLogic
