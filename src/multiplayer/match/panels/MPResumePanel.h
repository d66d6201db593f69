#pragma once
#include "play/game/flow/IMPVersusPanel.h"

// A minimal panel for a saved game while its players reconnect. Nothing in the game uses it yet.
class MPResumePanel final : public IMPVersusPanel {
 public:
  void SetTeamGame(bool, const std::optional<Teams>&) override {}
  void Init() override {}
  std::string CourseId() const override { return {}; }
  void SetCourse(const std::string&, MpGameIdentifier::HoleGroup) override {}
  bool HasOpponents() const override { return !players.empty(); }
  void SetOpponents(const Players& opponents) override { players = opponents; }
  void SetTimeouts(const std::vector<TimeoutSeconds>&) override {}
  void MarkOpponentForfeited(const PlayerGameSession&) override {}
  void ClosePanel(std::function<void()> onClosed) override { onClosed(); }

 private:
  Players players;
};
