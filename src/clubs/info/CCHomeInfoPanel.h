/*
 * Declares the overview panel of a club, which only displays data and offers its buttons.
 * CCHomeInfoCommand calls Init, waits on the click listener and compares the clicked button with
 * the public parts below, which is why those aren't private.
 */
#pragma once
#include "clubs/events/CCEventButtons.h"
#include "clubs/info/ClubCard.h"
#include "engine/ui/controls/Button.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

struct CountryClubData;

// An overview of a club. Players who aren't members see its recruitment message.
class CCHomeInfoPanel final : public BasePanel {
 public:
  // May be called again with fresh data while the panel is open.
  void Init(const CountryClubData& club);
  Ref<ClickListener> CreateClickListener() const;

  // Hidden from players who aren't in this club.
  Part<ClubEventButtons> eventButtons{this, "eventButtons"};
  // Visible to the club's owner only.
  Part<Button> clubRequestsButton{this, "clubRequestsButton"};
  Part<Button> tournamentsButton{this, "tournamentsButton"};
  Part<Button> searchButton{this, "searchButton"};
  Part<Button> forumButton{this, "forumButton"};
  Part<Button> levelButton{this, "levelButton"};
  Part<Button> customBuilderButton{this, "customBuilderButton"};
  Part<Button> superPassesButton{this, "superPassesButton"};

 private:
  void Created() override;
  void SetInfo(const CountryClubData& club, bool isInClub);
  void SetElementVisibility(bool isInClub, bool isOwner);
  void ShowContest(const CountryClubData& club);
  // Shows or hides the blip, depending on whether any invitations are pending.
  void ShowRequests();

  Part<ClubCard> card{this, "card"};
  Part<ClubLevelGauge> levelGauge{this, "levelGauge"};
  Part<GameObject> clubMessageParent{this, "clubMessageParent"};
  Part<Label> clubMessageLabel{this, "clubMessageLabel"};
  Part<Label> courseBuilderLabel{this, "courseBuilderLabel"};
  Part<Label> superPassesLabel{this, "superPassesLabel"};
  Part<GameObject> clubRequestsBlipParent{this, "clubRequestsBlipParent"};
};

Ref<CCHomeInfoPanel> CreateCCHomeInfoPanel();
