#pragma once
#include "engine/ui/templates/TemplateParts.h"

struct BaseTournamentData;

// How a tournament is played, as a row of icons: its rounds and tries, the time for a shot, the clubs and the gear.
class TournamentIcons final : public TemplateParts {
 public:
  void Init(const BaseTournamentData& tournament);

 private:
  Part<GameObject> singleRound{this, "singleRound"};
  Part<GameObject> unlimitedRound{this, "unlimitedRound"};
  Part<GameObject> multiRound{this, "multiRound"};
  Part<GameObject> shotTimer{this, "shotTimer"};
  Part<GameObject> setOfTheWeek{this, "setOfTheWeek"};
  Part<GameObject> gearEnabled{this, "gearEnabled"};
  Part<GameObject> gearDisabled{this, "gearDisabled"};
};
