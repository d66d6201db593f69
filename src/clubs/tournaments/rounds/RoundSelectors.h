#pragma once
#include "clubs/CountryClubCourseSettings.h"
#include "engine/ui/templates/TemplateParts.h"
#include "options/selectors/OptionSelectorGameModeRotary.h"

struct CountryClubCreateTournamentData;
struct GameModeData;

// How a round is played: its holes, tees, pins, greens and wind. The selectors show what the server offers. Only tees
// and pins are the course's own, by the same ids.
class RoundSelectors final : public TemplateParts {
 public:
  using Tournament = CountryClubCreateTournamentData;

  void Init(Tournament& tournament, int clubLevel);
  void ShowRound(const Tournament& tournament, GameModeData& data);  // the current one
  void SaveInto(Tournament& tournament, GameModeData& data) const;
  std::string Holes() const { return holesSelector->Selection(); }

  Event<void()> onHolesChange;

 private:
  void Created() override;
  void CreateGreenOptions(Tournament& tournament, int clubLevel);
  void CreateWindOptions(const Tournament& tournament);
  void ShowHoles(const Tournament& tournament);

  Part<OptionSelectorGameModeRotary> holesSelector{this, "holesSelector"};
  Part<OptionSelectorGameModeRotary> teeSelector{this, "teeSelector"};
  Part<OptionSelectorGameModeRotary> flagsSelector{this, "flagsSelector"};
  Part<OptionSelectorGameModeRotary> greenSelector{this, "greenSelector"};
  Part<OptionSelectorGameModeRotary> windSelector{this, "windSelector"};
  std::vector<LevelOption> holes;  // that the course has
};
