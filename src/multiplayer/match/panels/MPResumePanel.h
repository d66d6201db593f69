#pragma once
#include "play/game/flow/IMPVersusPanel.h"

// The least that a saved game needs while its players come back. No flow has a template for it.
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
