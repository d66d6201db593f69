/*
 * Gives each club title its display name and its badge. NameFor() looks up the title's own name in
 * the string table, and ShowBadge() combines an icon with a colour.
 */
#include "clubs/ClubTitles.h"

#include "core/strings/StringTable.h"
#include "engine/ui/Sprite.h"
#include "ui/look/ColorLogic.h"

namespace ClubTitles {
std::string NameFor(CountryClubTitle title) {
  // The key is built from the enumeration's name, such as "Generic.Owner", so renaming a member
  // also changes the key.
  return title == CountryClubTitle::None ? "" : StringTable::GetExpandedString("Generic." + NameOf(title));
}

static Color ColorOf(CountryClubTitle title) {
  switch (title) {
    case CountryClubTitle::Owner: return ColorLogic::CCOwner;
    case CountryClubTitle::Director: return ColorLogic::CCDirector;
    case CountryClubTitle::Veteran: return ColorLogic::CCVeteran;
    case CountryClubTitle::Member: return ColorLogic::CCMember;
    // Recruit lands here, and so does None, whose badge is hidden anyway.
    default: return ColorLogic::CCRecruit;
  }
}

void ShowBadge(Sprite& badge, CountryClubTitle title) {
  badge.gameObject->SetActive(title != CountryClubTitle::None);
  badge.SetName(title == CountryClubTitle::Owner ? "crown" : "account");
  badge.SetColor(ColorOf(title));
}
}  // namespace ClubTitles
