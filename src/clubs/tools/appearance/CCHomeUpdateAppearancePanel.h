/*
 * Declares the panel for choosing a club's icon and banner. A caller runs Init, waits on the click
 * listener for the upload or save button, and reads NewIcon and NewBanner when saving. Both
 * compare a list's selection with the name that Init remembered.
 */
#pragma once
#include "clubs/joining/pictures/ClubPictureList.h"
#include "engine/ui/Label.h"
#include "engine/ui/TextureWidget.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

struct CountryClubData;

// The pictures that a club can choose from, with the current ones selected. An uploaded crest isn't listed.
class CCHomeUpdateAppearancePanel final : public BasePanel {
 public:
  void Init(const CountryClubData& club, const ClubPictures& library);
  // Selections in the lists don't arrive here; they go through OnSelected.
  Ref<ClickListener> CreateClickListener() const { return ListenTo(uploadButton, saveButton); }

  // Empty if unchanged.
  std::string NewIcon() const { return ChangeOf(*icons, ownIcon); }
  std::string NewBanner() const { return ChangeOf(*banners, ownBanner); }

  Part<Button> uploadButton{this, "uploadButton"};
  Part<Button> saveButton{this, "saveButton"};

 private:
  void ShowCurrentAppearance(const CountryClubData& club);
  static std::string ChangeOf(const ClubPictureList& list, const std::string& own);
  // One changed picture is enough to allow saving. Selecting the club's own pictures again
  // disables the button.
  void OnSelected() { saveButton->SetEnabled(!NewIcon().empty() || !NewBanner().empty()); }

  Part<Label> clubName{this, "clubName"}, ownerName{this, "ownerName"};
  Part<TextureWidget> clubIcon{this, "clubIcon"}, clubBanner{this, "clubBanner"}, ownerFlag{this, "ownerFlag"};
  Part<ClubPictureList> icons{this, "icons"};
  Part<ClubPictureList> banners{this, "banners"};
  std::string ownIcon, ownBanner;
};

Ref<CCHomeUpdateAppearancePanel> CreateCCHomeUpdateAppearancePanel();
