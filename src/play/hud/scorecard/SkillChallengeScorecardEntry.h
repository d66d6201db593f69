#pragma once
#include "play/hud/scorecard/ScoreListEntry.h"

struct PlayerHoleSession;

// A row of the card: one completed hole.
class SkillChallengeScoreEntry final : public TemplateParts {
 public:
  void SetLabels(int index, const PlayerHoleSession& result);
  void SetLie(const std::string& surfaceId);

 private:
  Part<GameObject> stripe{this, "stripe"};
  Part<Label> title{this, "title"};
  Part<Label> distanceLabel{this, "distanceLabel"};
  Part<Label> lieLabel{this, "lieLabel"};
  Part<GameObject> lieBackgroundSprite{this, "lieBackgroundSprite"};
  Part<Label> liePenaltyLabel{this, "liePenaltyLabel"};
  Part<Label> distanceTotalLabel{this, "distanceTotalLabel"};
};

// The active player's card of a closest-to-the-hole challenge. It is filled once.
class SkillChallengeScorecardEntry final : public ScoreListEntry {
 public:
  void Init();

  Part<Label> totalScore{this, "totalScore"};  // the distances alone

 private:
  Part<GameObject> entryGrid{this, "entryGrid"};
  Part<SkillChallengeScoreEntry> scoreEntryTemplate{this, "scoreEntryTemplate"};
  Part<Label> totalPenalty{this, "totalPenalty"};
  Part<Label> totalDistance{this, "totalDistance"};  // the distances with their penalties
};
