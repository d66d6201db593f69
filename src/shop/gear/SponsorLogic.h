#pragma once
#include <memory>
#include <string>
#include <string_view>

struct SponsorDef;

// Rules of the sponsors who support the player for a time.
namespace SponsorLogic {
std::shared_ptr<const SponsorDef> FindSponsorDef(std::string_view code);
bool IsSponsorshipActive();
bool HasGearStatBoost();                                // the gear does more for a time
std::string SponsorLogoSmall(const std::string& code);  // its address; empty for the sponsor "None"
}  // namespace SponsorLogic
