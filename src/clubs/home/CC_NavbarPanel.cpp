/*
 * Switches one bar between the displays that club screens ask for. Each display picks a section,
 * may fill in the club, and then decides on the button area and single buttons. Nothing resets the
 * bar in between, so whatever a display doesn't set stays as the previous one left it.
 */
#include "clubs/home/CC_NavbarPanel.h"

#include "clubs/CCLogic.h"
#include "clubs/CountryClubData.h"
#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"

PANEL(CreateCC_NavbarPanel, CC_NavbarPanel, "CC_NavbarPanel", BaseWidth)

Ref<ClickListener> CC_NavbarPanel::CreateClickListener() const {
  return ListenTo(backButton, requestButton, tournamentsButton, forumButton, inviteButton, searchButton, clubContest);
}

// Shows at most one section; Section::None would hide all three.
void CC_NavbarPanel::Show(Section section) {
  memberSection->SetActive(section == Section::Club);
  nonMemberSection->SetActive(section == Section::NoClub);
  tournamentsSection->SetActive(section == Section::Tournaments);
}

// Sets just the buttons in the list, and hides those paired with false. A button that isn't listed
// keeps its state.
static void ShowOnly(std::initializer_list<std::pair<const Part<Button>*, bool>> buttons) {
  for (const auto& [button, isShown] : buttons) (*button)->gameObject->SetActive(isShown);
}

void CC_NavbarPanel::ShowClub(const CountryClubData& club) {
  clubName->SetText(club.name);
  ImageLoader::Load(this, MediaProvider::GetCountryClubLogoUrl(club.logoImageUrl, club.isCustomLogoImage), clubLogo,
                    ImageLoader::SetActive);
  ImageLoader::Load(this, MediaProvider::GetCountryFlagUrl(club.location + ".png"), flagTexture);
}

void CC_NavbarPanel::NormalDisplay(const CountryClubData& club) {
  // A member can look at another club: isMember is then true and isOwn false, which hides both the
  // request button and the buttons of the member's own club.
  const bool isMember = CCLogic::IsInClub(), isOwn = isMember && club.csClubId == CCLogic::GetClubId();
  infoPanelSection->SetActive(true);
  OnCCInvites();
  ShowOnly({{&requestButton, !isMember},
            {&searchButton, false},
            {&tournamentsButton, isOwn},
            {&forumButton, isOwn},
            {&clubContest, isOwn && CCLogic::TurfWarEnabled()}});
}
// Needs no club, so screens can call it at any time to refresh the number. With 0 invitations the
// button disappears.
void CC_NavbarPanel::OnCCInvites() {
  clubRequest->SetText(ToText(CCLogic::CCInvitationsCount()));
  inviteButton->gameObject->SetActive(CCLogic::CCInvitationsCount() > 0);
}

void CC_NavbarPanel::DisplayInfo(const CountryClubData& club) {
  Show(Section::Club);
  ShowClub(club);
  NormalDisplay(club);
}
void CC_NavbarPanel::DisplayInfoWithoutButtons(const CountryClubData& club) {
  Show(Section::Club);
  ShowClub(club);
  infoPanelSection->SetActive(false);
  // Within this class only DisplayBackOnly shows the back button again; DisplayInfo leaves it
  // hidden.
  HideBackButton();
}
void CC_NavbarPanel::DisplayWhyJoin() {
  Show(Section::NoClub);
  infoPanelSection->SetActive(true);
  ShowOnly({{&searchButton, true}, {&clubContest, false}, {&forumButton, false}, {&tournamentsButton, false}});
  OnCCInvites();
}
void CC_NavbarPanel::DisplaySearch() {
  Show(Section::NoClub);
  infoPanelSection->SetActive(false);
}
void CC_NavbarPanel::OnInvite() { DisplaySearch(); }
void CC_NavbarPanel::DisplayTournaments() {
  Show(Section::Tournaments);
  infoPanelSection->SetActive(false);
}
void CC_NavbarPanel::DisplayTournaments(const CountryClubData& club) {
  DisplayTournaments();
  ShowClub(club);
}
void CC_NavbarPanel::DisplayPastResults(const CountryClubData& club) {
  Show(Section::Club);
  infoPanelSection->SetActive(false);
  ShowClub(club);
}
void CC_NavbarPanel::DisplayBackOnly() {
  // The member section isn't touched here, so a club's name and logo stay visible if they were.
  // HideButtonsAppearance hides them too.
  tournamentsSection->SetActive(false);
  infoPanelSection->SetActive(false);
  backButton->gameObject->SetActive(true);
}
void CC_NavbarPanel::HideButtonsAppearance() {
  DisplayBackOnly();
  memberSection->SetActive(false);
}
void CC_NavbarPanel::RestoreButtons() {
  // Brings back the two areas that HideButtonsAppearance hid. Single buttons keep the visibility
  // they had before, so no club data is needed.
  infoPanelSection->SetActive(true);
  memberSection->SetActive(true);
}
