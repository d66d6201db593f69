#pragma once
#include "play/hud/scorecard/ScoreListEntry.h"

struct PlayerHoleSession;

// Shows where a ball came to rest, and its distance with the penalty. Lower is better.
class ClosestShotEntry : public TemplateParts {
 public:
  void SetFigures(const std::string& distance, const std::string& penalty, const std::string& total);
  void SetLie(const std::string& surfaceId);

 private:
  Part<Label> distanceLabel{this, "distanceLabel"};
  Part<Label> lieLabel{this, "lieLabel"};
  Part<GameObject> lieBackgroundSprite{this, "lieBackgroundSprite"};
  Part<Label> liePenaltyLabel{this, "liePenaltyLabel"};
  Part<Label> distanceTotalLabel{this, "distanceTotalLabel"};
};

// A row of the card: one completed hole.
class SkillChallengeScoreEntry final : public ClosestShotEntry {
 public:
  void SetLabels(int index, const PlayerHoleSession& result);

 private:
  Part<GameObject> stripe{this, "stripe"};
  Part<Label> title{this, "title"};
};

// The active player's card of a closest-to-the-hole challenge. `Init` must be called only once.
class SkillChallengeScorecardEntry final : public ScoreListEntry {
 public:
  void Init();

  Part<Label> totalDistance{this, "totalDistance"};  // the final result: the distances and their penalties

 private:
  Part<GameObject> entryGrid{this, "entryGrid"};
  Part<SkillChallengeScoreEntry> scoreEntryTemplate{this, "scoreEntryTemplate"};
  Part<Label> totalScore{this, "totalScore"};  // the distances alone
  Part<Label> totalPenalty{this, "totalPenalty"};
};
