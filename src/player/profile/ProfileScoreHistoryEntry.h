#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/templates/TemplateParts.h"

struct ScoreHistoryData;

// A round that a player finished.
class ProfileScoreHistoryEntry final : public TemplateParts {
 public:
  void Init(const ScoreHistoryData& data);

 private:
  Part<Label> dateLabel{this, "dateLabel"};
  Part<Label> tournamentNameLabel{this, "tournamentNameLabel"};  // or the course's name
  Part<Label> holesLabel{this, "holesLabel"};
  Part<Label> tierLabel{this, "tierLabel"};
  Part<Label> scoreLabel{this, "scoreLabel"};
};
