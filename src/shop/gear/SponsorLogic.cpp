/*
 * Answers questions about sponsors, the current player's sponsorship and reputation, and logo
 * addresses. Sponsor definitions and costs come from the gear configuration, while codes, dates
 * and unlock progress come from the signed-in player. HandleNewSponsor and CheckSponsorExpired
 * change that player and then call PlayerUpdate. The time checks compare with the UTC clock at
 * each call, so their answers can change without any update. The last sponsor and the cooldown
 * date are kept in the device settings, not in the player.
 */
#include "shop/gear/SponsorLogic.h"

#include <cmath>

#include "core/logging/DebugUtils.h"
#include "core/settings/PlayerPrefsHelper.h"
#include "core/settings/PlayerPrefsKey.h"
#include "core/strings/StringTable.h"
#include "data/MediaProvider.h"
#include "engine/data/FindFirst.h"
#include "engine/data/Format.h"
#include "engine/data/Text.h"
#include "engine/files/Bundle.h"
#include "engine/files/Settings.h"
#include "net/api/equipment/ActivateSponsorshipRequest.h"
#include "shop/gear/GearLogic.h"
#include "state/player/PlayerLogic.h"

namespace SponsorLogic {
// Returns the signed-in player, or an empty one.
static const Player& Sponsored() {
  static ProcessWide<Player> nobody;
  const auto& player = PlayerLogic::CurrentPlayer();
  return player ? *player : *nobody;
}
static const GearConfig::SponsorshipSettings& Terms() { return GearConfigRepository::Config().sponsorshipSettings; }

const std::vector<SponsorDef>& AllSponsors() { return GearConfigRepository::Config().sponsorDefs; }
std::shared_ptr<const SponsorDef> FindSponsorDef(std::string_view code) {
  const SponsorDef* found = FindFirst(AllSponsors(), &SponsorDef::code, code);
  // The result is a copy, so it stays valid if the configuration is replaced, but doesn't follow
  // later changes.
  return found ? std::make_shared<SponsorDef>(*found) : nullptr;
}
int SponsorIndex(const SponsorDef& sponsor) {
  const SponsorDef* found = FindFirst(AllSponsors(), &SponsorDef::code, sponsor.code);
  return found ? int(found - AllSponsors().data()) : -1;
}
std::string SponsorDescription(const std::string& code) {
  return StringTable::GetString("Sponsor_" + code + "_Description");
}
double SetBonusEntryValue(std::string_view setBonusId, const GearConfig::SetBonusEntry& entry) {
  using Entry = GearConfig::SetBonusEntry;
  // Each row ties an id to the field that holds its share. A share of 0.05 gives 5; an id without
  // a row, or a field without a value, gives 0.
  static constexpr std::pair<std::string_view, std::optional<double> Entry::*> values[] = {
      {"SetBonusVelmora", &Entry::entryFeeRefundChance},
      {"SetBonusMax", &Entry::triggerXpBoostChance},
      {"SetBonusFoxwind", &Entry::saveLostBallChance},
      {"SetBonusSwingedge", &Entry::bonusPackChance},
      {"SetBonusMeadow", &Entry::allStatsBoost}};
  for (const auto& [id, value] : values) {
    if (id == setBonusId) return (entry.*value).value_or(0) * 100;
  }
  return 0;
}

// The sponsorship

bool HasReachedSponsorshipLevel() { return Sponsored().level >= kSponsorUnlockLevel; }
std::shared_ptr<const SponsorDef> ActiveSponsorDef() { return Sponsored().activeSponsorDef; }
std::optional<DateTime> SponsorshipEndTime() { return Sponsored().utcActiveSponsorshipEnd; }
std::optional<DateTime> SponsorshipNextTime() { return Sponsored().utcNextSponsorshipUnlock; }

bool IsSponsorshipActive() {
  const auto end = SponsorshipEndTime();
  return !Sponsored().activeSponsorCode.empty() && (!end || DateTime::UtcNow() < *end);
}
// Looks at the code alone: a sponsorship past its end still matches until CheckSponsorExpired
// clears the code.
bool IsActiveSponsor(std::string_view code) { return !code.empty() && Sponsored().activeSponsorCode == code; }
bool IsSponsorshipAvailable() {
  const auto next = SponsorshipNextTime();
  return !next || DateTime::UtcNow() >= *next;
}
bool IsSponsorInWaitingPeriod() { return !IsSponsorshipActive() && !IsSponsorshipAvailable(); }

std::int32_t SponsorshipActivationCost() {
  const auto next = SponsorshipNextTime();
  if (!next) return Terms().activationCost;
  if (IsSponsorshipAvailable()) return 0;
  const std::int32_t cooldown = Sponsored().sponsorshipCooldown;
  if (cooldown <= 0) return Terms().activationCost;
  // The cooldown counts minutes. With 360 of 1440 minutes left and a full cost of 100, the price
  // is 25, which is then held between the two limits and rounded up to whole credits.
  const double prorated = (*next - DateTime::UtcNow()).TotalMinutes() / cooldown * Terms().activationCost;
  const double atLeast = std::max(prorated, double(Terms().proratedCostMin));
  return std::int32_t(std::ceil(std::min(atLeast, double(Terms().proratedCostMax))));
}
bool NotEnoughCurrency() { return Sponsored().credits < SponsorshipActivationCost(); }

void HandleNewSponsor(const ActivateSponsorshipResponse& reply) {
  const auto& player = PlayerLogic::CurrentPlayer();
  if (!player) return;
  player->activeSponsorCode = reply.code;
  // Null if the configuration lacks the code; the sponsorship can still be active then, since only
  // the code and the end date count.
  player->activeSponsorDef = FindSponsorDef(reply.code);
  player->utcActiveSponsorshipEnd = reply.utcActiveSponsorshipEnd;
  player->utcNextSponsorshipUnlock = reply.utcNextSponsorshipUnlock;
  player->PlayerUpdate();
}
void CheckSponsorExpired() {
  const auto& player = PlayerLogic::CurrentPlayer();
  if (!player || IsSponsorshipActive()) return;
  // An empty code is enough to make IsSponsorshipActive false. The date of the next unlock stays,
  // so the waiting period goes on.
  player->activeSponsorCode.clear();
  player->PlayerUpdate();
}

// Reputation. The progress is the last unlocked sponsor's index plus the fraction of the way to the next.

static int LastUnlocked() { return int(std::clamp(Sponsored().sponsorUnlockProgress, 0.F, 1e6F)); }
static float WayToNext() { return std::fmod(Sponsored().sponsorUnlockProgress, 1.F); }
// Returns the reputation needed beyond the previous sponsor, or 0 for the first one or an invalid index.
static std::int32_t ReputationStepTo(int index) {
  const auto& sponsors = AllSponsors();
  if (index < 1 || index >= std::ssize(sponsors)) return 0;
  return sponsors[std::size_t(index)].reputationRequired - sponsors[std::size_t(index - 1)].reputationRequired;
}

bool IsSponsorUnlocked(const SponsorDef& sponsor) { return sponsor.index <= LastUnlocked(); }
bool IsNextSponsorToUnlock(const SponsorDef& sponsor) { return sponsor.index == LastUnlocked() + 1; }
UnlockProgress GetUnlockProgress(const SponsorDef& next) {
  const std::int32_t step = ReputationStepTo(next.index);
  // Rounding restores whole points: 0.3333 of a step of 150 is 49.995, shown as 50/150.
  const auto earned = std::int32_t(std::nearbyint(double(WayToNext()) * step));
  return {WayToNext(), Format("{0}/{1}", {earned, step})};
}
std::shared_ptr<const SponsorDef> GetUnlockedSponsor(std::int32_t reputationGained, int further) {
  const int next = LastUnlocked() + 1, wanted = next + further;
  std::int32_t needed = 0;
  for (int index = next; index <= wanted; ++index) {
    const std::int32_t step = ReputationStepTo(index);
    // Past the last sponsor the step is 0, so the loop also proves that the wanted index is valid,
    // provided that further isn't negative.
    if (step <= 0) return nullptr;
    needed += step;
  }
  constexpr double precision = 0.01;  // in points: the server sends the progress as a rounded fraction
  // At a progress of 2.5 and a step of 100, 50 points are already earned, so 50 more unlock the
  // next sponsor.
  if (double(WayToNext()) * ReputationStepTo(next) + reputationGained < needed - precision) return nullptr;
  return std::make_shared<SponsorDef>(AllSponsors()[std::size_t(wanted)]);
}

std::optional<DateTime> GearStatEndTime() { return Sponsored().utcGearStatBoostExpired; }
bool HasGearStatBoost() {
  const auto end = GearStatEndTime();
  return end && DateTime::UtcNow() < *end;
}
DateTime NextWeeklyWinReset() {
  const DateTime now = DateTime::UtcNow();
  // Adding 7 keeps the remainder from going negative: reset day 1 on day 3 gives 5 days. On the
  // reset day itself 0 means today, unless the hour has come, which moves the reset a week on.
  int days = (Terms().weeklyWinResetDay - int(now.DayOfWeek()) + 7) % 7;
  if (days == 0 && now.Hour() >= Terms().weeklyWinResetHour) days = 7;
  return now.Date() + TimeSpan::FromDays(days) + TimeSpan::FromHours(Terms().weeklyWinResetHour);
}

// Logos

static std::string LogoBundle(const std::string& code, const std::string& kind) {
  // The code "Velmora" and the kind "256" give the path "Sponsors/SponsorLogoVelmora_256" plus the
  // bundle ending.
  return MediaProvider::GetTabletMediaBundleUrl("Sponsors/SponsorLogo" + code + "_" + kind +
                                                std::string(Bundle::ending));
}
std::string SponsorLogo(const std::string& code, const std::string& size) {
  return ToLower(code) == "none" ? "" : LogoBundle(code, size);
}
std::string SponsorZazurazLogo(const std::string& code) { return LogoBundle(code, "Zazuraz"); }
std::string BrandLogoSmall(const GearDef& gear) {
  if (gear.HasSponsor()) return SponsorLogoSmall(gear.sponsor);
  const std::string code = gear.brand.empty() ? "" : GearLogic::GetBrandMappingNameFor(gear.brand);
  return code.empty() ? "" : SponsorLogoSmall(code);
}

// Saved on the device

std::string LastActiveSponsorCode() {
  const std::string code = Settings::Text(PlayerPrefsKey::lastSponsorCode, "Velmora");
  // The saved code belongs to the device, not to the player, so it is checked against the current
  // player's progress.
  const auto sponsor = FindSponsorDef(code);
  const bool isOpen = sponsor && IsSponsorUnlocked(*sponsor);
  // With no sponsors configured there is no first one to fall back on, so the saved code is
  // returned.
  return isOpen || AllSponsors().empty() ? code : AllSponsors().front().code;
}
void SetLastActiveSponsorCode(const std::string& code) { Settings::SetText(PlayerPrefsKey::lastSponsorCode, code); }

bool HasCooldownDate() { return Settings::Has(PlayerPrefsKey::lastSponsorActivationDate); }
DateTime GetCoolDownDate() {
  const DateTime date = PlayerPrefsHelper::GetUnsafeDateTime(PlayerPrefsKey::lastSponsorActivationDate, {});
  if (date == DateTime()) DebugUtils::LogWarning("No valid date for cooldown for value: " + ToText(date));
  return date;
}
void MarkCoolDownDate() { Settings::SetText(PlayerPrefsKey::lastSponsorActivationDate, ToText(DateTime::UtcNow())); }
}  // namespace SponsorLogic
