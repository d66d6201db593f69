#pragma once
#include <string>

#include "clubs/ClubEnums.h"

class Sprite;

// The names and badges of club members' titles.
namespace ClubTitles {
std::string NameFor(CountryClubTitle title);  // display name; empty for None
void ShowBadge(Sprite& badge, CountryClubTitle title);
}  // namespace ClubTitles
