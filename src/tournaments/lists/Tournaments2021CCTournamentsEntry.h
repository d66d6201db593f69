#pragma once
#include "engine/ui/controls/Button.h"
#include "engine/ui/templates/TemplateParts.h"

// Stands in the place of a club's tournaments while there are none: the way into a club, or to a tournament of its own.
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
