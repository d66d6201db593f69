#pragma once
#include <string>
#include <vector>

#include "clubs/ClubEnums.h"

struct CountryClubSettings;

// The permissions that a club's owner gives to each title. The server stores the titles as "Owner,Director,".
namespace ClubPermissions {
using Titles = std::vector<CountryClubTitle>;

inline constexpr CountryClubTitle givable[] = {CountryClubTitle::Director, CountryClubTitle::Veteran,
                                               CountryClubTitle::Member, CountryClubTitle::Recruit};

Titles Parse(const std::string& list);
std::string CountryClubSettings::* SettingOf(const std::string& requestId);  // for example "invite"; null if unknown
}  // namespace ClubPermissions
