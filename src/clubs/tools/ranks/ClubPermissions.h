#pragma once
#include <string>
#include <vector>

#include "clubs/ClubEnums.h"

struct CountryClubSettings;

// What the owner of a club lets members do, by their title. The server keeps each right as "Owner,Director,".
namespace ClubPermissions {
using Titles = std::vector<CountryClubTitle>;

inline constexpr CountryClubTitle givable[] = {CountryClubTitle::Director, CountryClubTitle::Veteran,
                                               CountryClubTitle::Member, CountryClubTitle::Recruit};

Titles Parse(const std::string& list);
std::string CountryClubSettings::* SettingOf(const std::string& requestId);  // "invite" and the like; none: nullptr
}  // namespace ClubPermissions
