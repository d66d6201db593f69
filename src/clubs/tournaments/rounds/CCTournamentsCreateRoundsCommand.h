#pragma once
#include "clubs/tournaments/ClubTournamentPage.h"

class CCTournamentsCreateRoundsPanel;
struct GameModeData;

// The wizard's second page: the number of rounds, and the course and settings of each.
class CCTournamentsCreateRoundsCommand final : public ClubTournamentPage {
 public:
  CCTournamentsCreateRoundsCommand();
  ~CCTournamentsCreateRoundsCommand() override;

 private:
  Routine RunInternal() override;
  void SaveData() override;

  RoutineOf<bool> Load();
  void PrepareRounds();
  Routine HandleClick(Ref<GameObject> clicked);
  Routine RunSelectCourse();
  Routine RunCutLinesPanel();
  Routine RunConfirmRemovePanel();
  void ShowRound(int number);
  void AddRound();

  Ref<CCTournamentsCreateRoundsPanel> roundsPanel;
  std::unique_ptr<GameModeData> gameModeData;
  CCCourse defaultCourse;
};
