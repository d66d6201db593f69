#pragma once
#include <memory>
#include <string>
#include <string_view>

#include "engine/data/DateTime.h"
#include "shop/gear/GearConfig.h"

struct ActivateSponsorshipResponse;

// Rules of the sponsors who support the signed-in player for a time. When a sponsorship has ended the player waits for
// the next free one, or pays to have it at once.
namespace SponsorLogic {
inline constexpr std::int32_t kSponsorUnlockLevel = 2;

const std::vector<SponsorDef>& AllSponsors();  // in the order in which they unlock
std::shared_ptr<const SponsorDef> FindSponsorDef(std::string_view code);
int SponsorIndex(const SponsorDef& sponsor);  // -1: it isn't among them
inline bool IsDefaultSponsor(std::string_view code) { return code == "None"; }
std::string SponsorDescription(const std::string& code);
double SetBonusEntryValue(std::string_view setBonusId, const GearConfig::SetBonusEntry& entry);  // in per cent

// The sponsorship
bool HasReachedSponsorshipLevel();
bool IsSponsorshipActive();
inline bool HasActiveSponsor() { return IsSponsorshipActive(); }
bool IsActiveSponsor(std::string_view code);
bool IsSponsorshipAvailable();
bool IsSponsorInWaitingPeriod();
inline bool SponsorActiveOrInCoolDown() { return IsSponsorshipActive() || IsSponsorInWaitingPeriod(); }
inline bool CanBeActivated() { return !IsSponsorshipActive() && IsSponsorshipAvailable(); }  // for free
std::int32_t SponsorshipActivationCost();  // in credits; it means nothing while `CanBeActivated`
bool NotEnoughCurrency();
std::shared_ptr<const SponsorDef> ActiveSponsorDef();
std::optional<DateTime> SponsorshipEndTime();
std::optional<DateTime> SponsorshipNextTime();
void HandleNewSponsor(const ActivateSponsorshipResponse& reply);
void CheckSponsorExpired();

// Reputation
bool IsSponsorUnlocked(const SponsorDef& sponsor);
bool IsNextSponsorToUnlock(const SponsorDef& sponsor);
struct UnlockProgress {
  float share = 0;   // of the way from the sponsor before
  std::string text;  // "50/100"
};
UnlockProgress GetUnlockProgress(const SponsorDef& next);
// The next sponsor, or one so many places further on. Absent: the reputation isn't enough.
std::shared_ptr<const SponsorDef> GetUnlockedSponsor(std::int32_t reputationGained, int further = 0);

bool HasGearStatBoost();  // the gear does more for a time
std::optional<DateTime> GearStatEndTime();
DateTime NextWeeklyWinReset();

// The addresses of logos; empty for the sponsor "None"
std::string SponsorLogo(const std::string& code, const std::string& size);
inline std::string SponsorLogoSmall(const std::string& code) { return SponsorLogo(code, "128"); }
inline std::string SponsorLogoMedium(const std::string& code) { return SponsorLogo(code, "256"); }
inline std::string SponsorLogoLarge(const std::string& code) { return SponsorLogo(code, "512"); }
std::string SponsorZazurazLogo(const std::string& code);  // the store has one for "None", too
std::string BrandLogoSmall(const GearDef& gear);

// What the device remembers
std::string LastActiveSponsorCode();  // the first sponsor when this player hasn't unlocked that one
void SetLastActiveSponsorCode(const std::string& code);
bool HasCooldownDate();  // when the player was last reminded to take a sponsor
DateTime GetCoolDownDate();
void MarkCoolDownDate();
}  // namespace SponsorLogic
