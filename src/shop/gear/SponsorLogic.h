#pragma once
#include <memory>
#include <string>
#include <string_view>

#include "engine/data/DateTime.h"
#include "shop/gear/GearConfig.h"

struct ActivateSponsorshipResponse;

// The rules of sponsorships. After one has ended, the player waits for the next free one, or pays to start it at once.
namespace SponsorLogic {
inline constexpr std::int32_t kSponsorUnlockLevel = 2;

const std::vector<SponsorDef>& AllSponsors();  // in the order in which they unlock
std::shared_ptr<const SponsorDef> FindSponsorDef(std::string_view code);
int SponsorIndex(const SponsorDef& sponsor);  // -1 if not found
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
inline bool CanBeActivated() { return !IsSponsorshipActive() && IsSponsorshipAvailable(); }  // free of charge
std::int32_t SponsorshipActivationCost();  // credits; meaningless while `CanBeActivated()`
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
  float share = 0;   // progress from the previous sponsor, 0 to 1
  std::string text;  // "50/100"
};
UnlockProgress GetUnlockProgress(const SponsorDef& next);
// Returns the next sponsor, or the one `further` places after it. Null if the reputation isn't enough.
std::shared_ptr<const SponsorDef> GetUnlockedSponsor(std::int32_t reputationGained, int further = 0);

bool HasGearStatBoost();  // true while some gear has higher bonuses
std::optional<DateTime> GearStatEndTime();
DateTime NextWeeklyWinReset();

// The addresses of logos; empty for the sponsor "None"
std::string SponsorLogo(const std::string& code, const std::string& size);
inline std::string SponsorLogoSmall(const std::string& code) { return SponsorLogo(code, "128"); }
inline std::string SponsorLogoMedium(const std::string& code) { return SponsorLogo(code, "256"); }
inline std::string SponsorLogoLarge(const std::string& code) { return SponsorLogo(code, "512"); }
std::string SponsorZazurazLogo(const std::string& code);  // the store has one for "None", too
std::string BrandLogoSmall(const GearDef& gear);

// Saved on the device
std::string LastActiveSponsorCode();  // the first sponsor if the saved one is locked for this player
void SetLastActiveSponsorCode(const std::string& code);
bool HasCooldownDate();  // when the player was last reminded to take a sponsor
DateTime GetCoolDownDate();
void MarkCoolDownDate();
}  // namespace SponsorLogic
