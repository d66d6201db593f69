#pragma once
#include "play/hud/scorecard/ScoreListEntry.h"

struct PlayerHoleSession;

// Where a ball came to rest, and what that counts: the lower, the better.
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

// The active player's card of a closest-to-the-hole challenge. It is filled once.
class SkillChallengeScorecardEntry final : public ScoreListEntry {
 public:
  void Init();

  Part<Label> totalDistance{this, "totalDistance"};  // the distances with their penalties: what counts

 private:
  Part<GameObject> entryGrid{this, "entryGrid"};
  Part<SkillChallengeScoreEntry> scoreEntryTemplate{this, "scoreEntryTemplate"};
  Part<Label> totalScore{this, "totalScore"};  // the distances alone
  Part<Label> totalPenalty{this, "totalPenalty"};
};
