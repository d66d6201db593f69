#include "clubs/tools/appearance/CCHomeUpdateAppearancePanel.h"

#include "clubs/CountryClubData.h"

PANEL(CreateCCHomeUpdateAppearancePanel, CCHomeUpdateAppearancePanel, "CountryClubs/CCHomeUpdateAppearancePanel",
      BaseWidth)

void CCHomeUpdateAppearancePanel::Init(const CountryClubData& club, const ClubPictures& library) {
  ownIcon = club.isCustomLogoImage ? "" : club.logoImageUrl;
  ownBanner = club.headerImageUrl;
  icons->Show(library, ClubPictureList::Kind::Icons);
  icons->Select(ownIcon);
  banners->Show(library, ClubPictureList::Kind::Banners);
  banners->Select(ownBanner);
  for (const auto* list : {&icons, &banners}) {
    (*list)->onSelected.Add(this, &CCHomeUpdateAppearancePanel::OnSelected);
  }
  OnSelected();
}

std::string CCHomeUpdateAppearancePanel::ChangeOf(const ClubPictureList& list, const std::string& own) {
  return list.SelectedName() == own ? "" : list.SelectedName();
}
