/*
 * Shows a club's present pictures along with two lists to pick new ones from, and works out what
 * has changed. Init remembers the club's own icon and banner, fills the lists and selects those
 * two, and only then listens for selections.
 */
#include "clubs/tools/appearance/CCHomeUpdateAppearancePanel.h"

#include "clubs/CountryClubData.h"
#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"

PANEL(CreateCCHomeUpdateAppearancePanel, CCHomeUpdateAppearancePanel, "CountryClubs/CCHomeUpdateAppearancePanel",
      BaseWidth)

void CCHomeUpdateAppearancePanel::Init(const CountryClubData& club, const ClubPictures& library) {
  ShowCurrentAppearance(club);
  // An uploaded crest has no entry in the list, so no name is remembered for it, and picking a
  // listed icon counts as a change.
  ownIcon = club.isCustomLogoImage ? "" : club.logoImageUrl;
  ownBanner = club.headerImageUrl;
  icons->Show(library, ClubPictureList::Kind::Icons);
  icons->Select(ownIcon);
  banners->Show(library, ClubPictureList::Kind::Banners);
  banners->Select(ownBanner);
  for (const auto* list : {&icons, &banners}) {
    (*list)->onSelected.Add(this, &CCHomeUpdateAppearancePanel::OnSelected);
  }
  // Sets the save button for the initial selection, before the player has picked anything.
  OnSelected();
}

void CCHomeUpdateAppearancePanel::ShowCurrentAppearance(const CountryClubData& club) {
  using namespace MediaProvider;
  clubName->SetText(club.name);
  ownerName->SetText(club.ownerName);
  ImageLoader::Load(this, GetCountryClubLogoUrl(club.logoImageUrl, club.isCustomLogoImage), clubIcon,
                    ImageLoader::SetActive);
  ImageLoader::Load(this, GetCountryClubHeaderUrl(club.headerImageUrl), clubBanner, ImageLoader::SetActive);
  ImageLoader::Load(this, GetCountryFlagUrl(club.location + ".png"), ownerFlag);
}

std::string CCHomeUpdateAppearancePanel::ChangeOf(const ClubPictureList& list, const std::string& own) {
  // If the club's own picture is "a", selecting "a" gives an empty string and selecting "b" gives
  // "b".
  return list.SelectedName() == own ? "" : list.SelectedName();
}
