#pragma once
#include "engine/ui/controls/Button.h"
#include "engine/ui/templates/TemplateParts.h"

// Shown if the club has no tournaments. Offers to create one, or to join or create a club.
class Tournaments2021CCTournamentsEntry final : public TemplateParts {
 public:
  void Init();

  Part<Button> createTournamentButton{this, "createTournamentButton"};
  Part<Button> createClubButton{this, "createClubButton"};
  Part<Button> joinClubButton{this, "joinClubButton"};

 private:
  Part<GameObject> joinClubSection{this, "joinClubSection"};
  Part<GameObject> noPermissionSection{this, "noPermissionSection"};
  Part<GameObject> createTournamentSection{this, "createTournamentSection"};
};
