#pragma once
#include "clubs/tournaments/ClubTournamentPage.h"

class CCTournamentsCreateRoundsPanel;
struct GameModeData;

// The second page: how many rounds there are, and where and how each is played.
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
