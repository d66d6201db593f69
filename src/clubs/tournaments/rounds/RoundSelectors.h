#pragma once
#include "clubs/CountryClubCourseSettings.h"
#include "engine/ui/templates/TemplateParts.h"
#include "options/selectors/OptionSelectorGameModeRotary.h"

struct CountryClubCreateTournamentData;
struct GameModeData;

// The selectors for a round's holes, tees, pins, greens and wind, with the options from the server. Only the tees and
// pins depend on the course.
class RoundSelectors final : public TemplateParts {
 public:
  using Tournament = CountryClubCreateTournamentData;

  void Init(Tournament& tournament, int clubLevel);
  void ShowRound(const Tournament& tournament, GameModeData& data);  // the current round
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
  std::vector<LevelOption> holes;  // the options that the course has
};
