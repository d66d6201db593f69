#pragma once
#include "engine/ui/templates/TemplateParts.h"
#include "options/selectors/OptionSelectorGameModeRotary.h"

struct CountryClubCreateTournamentData;
struct GameModeData;

// How a round is played: its holes, tees, pins, greens and wind. What is chosen follows from the positions of the
// selectors, for the server lists its options in the same order.
class RoundSelectors final : public TemplateParts {
 public:
  using Tournament = CountryClubCreateTournamentData;

  void Init(Tournament& tournament, GameModeData& data, int clubLevel);
  void ShowRound(const Tournament& tournament, GameModeData& data);  // the current one
  void SaveInto(Tournament& tournament) const;
  std::string Holes() const { return holesSelector->Selection(); }

  Event<void()> onHolesChange;

 private:
  void Created() override;
  void CreateGreenOptions(Tournament& tournament, int clubLevel);
  void ShowHoles(const Tournament& tournament, GameModeData& data);

  Part<OptionSelectorGameModeRotary> holesSelector{this, "holesSelector"};
  Part<OptionSelectorGameModeRotary> teeSelector{this, "teeSelector"};
  Part<OptionSelectorGameModeRotary> flagsSelector{this, "flagsSelector"};
  Part<OptionSelectorGameModeRotary> greenSelector{this, "greenSelector"};
  Part<OptionSelectorGameModeRotary> windSelector{this, "windSelector"};
};
