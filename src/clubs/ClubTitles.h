#pragma once
#include <string>

#include "clubs/ClubEnums.h"

class Sprite;

// How the title of a club's member looks, wherever members are listed.
namespace ClubTitles {
std::string NameFor(CountryClubTitle title);  // as players read it; empty for none
void ShowBadge(Sprite& badge, CountryClubTitle title);
}  // namespace ClubTitles
