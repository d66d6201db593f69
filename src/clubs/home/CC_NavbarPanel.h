#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/controls/Button.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

struct CountryClubData;

// The bar under the header with a club's name and the buttons for its screens. Templates of screens below the bar begin
// with `<belowClubBar>`. The screens identify the buttons by object name.
class CC_NavbarPanel final : public BasePanel {
 public:
  Part<Button> backButton{this, "backButton"};
  Part<Label> requestLabel{this, "requestLabel"};  // on the button for joining the club

  Ref<ClickListener> CreateClickListener() const;

  void DisplayInfo(const CountryClubData& club);  // with the buttons available to this player
  void DisplayInfoWithoutButtons(const CountryClubData& club);
  void NormalDisplay(const CountryClubData& club);  // restores the club's buttons after another display
  void DisplayWhyJoin();                            // for players without a club
  void DisplaySearch();
  void DisplayTournaments();
  void DisplayTournaments(const CountryClubData& club);
  void DisplayPastResults(const CountryClubData& club);
  void DisplayBackOnly();
  void HideButtonsAppearance();  // leaves only the back button
  void RestoreButtons();
  void HideRequestButton() { requestButton->gameObject->SetActive(false); }
  void OnInvite();     // while the player invites others
  void OnCCInvites();  // updates the number of pending invitations
  void HideBackButton() { backButton->gameObject->SetActive(false); }

 private:
  enum class Section { None, Club, NoClub, Tournaments };
  void Show(Section section);
  void ShowClub(const CountryClubData& club);

  Part<GameObject> memberSection{this, "memberSection"};
  Part<GameObject> nonMemberSection{this, "nonMemberSection"};
  Part<GameObject> tournamentsSection{this, "tournamentsSection"};
  Part<GameObject> infoPanelSection{this, "infoPanelSection"};  // the buttons
  Part<TextureWidget> clubLogo{this, "clubLogo"};
  Part<TextureWidget> flagTexture{this, "flagTexture"};
  Part<Label> clubName{this, "clubName"};
  Part<Button> searchButton{this, "searchButton"};
  Part<Button> requestButton{this, "requestButton"};
  Part<Button> tournamentsButton{this, "tournamentsButton"};
  Part<Button> forumButton{this, "forumButton"};
  Part<Button> inviteButton{this, "inviteButton"};
  Part<Label> clubRequest{this, "clubRequest"};  // pending invitations and requests
  Part<Button> clubContest{this, "clubContest"};
};

Ref<CC_NavbarPanel> CreateCC_NavbarPanel();
