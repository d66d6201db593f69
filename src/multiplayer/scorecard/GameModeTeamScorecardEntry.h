#pragma once
#include "engine/ui/motion/PlayTween.h"
#include "multiplayer/scorecard/GameModeScorecardEntry.h"

struct TeamGameSession;

// A team's two players, and its colour.
class ScorecardTeamInfoEntry final : public TemplateParts {
 public:
  void Init(const TeamGameSession& team);

  Part<ScorecardPlayerInfoEntry> player1Entry{this, "player1Entry"}, player2Entry{this, "player2Entry"};

 private:
  Part<Sprite> teamBar{this, "teamBar"};
  Part<Label> teamLabel{this, "teamLabel"};
};

// A hole of alternate shot: for each team, the tee distance of the partner who tees off, and the state of the match.
class AltShotScoreEntry final : public ScorecardScoreEntry {
 public:
  void AddTeeDistance(int distance) override;  // 0: the partner tees off
  void AddScoreBox(const std::string& score, const ScoreTracker& tracker) override;
  void DuplicateColumnTitle();  // called before the next team's rows

 private:
  Part<GameObject> teamBoxTemplate{this, "teamBoxTemplate"};
};

// The result or current state of a team match.
class AltShotResultEntry final : public TemplateParts {
 public:
  void Init(const std::string& score, const std::string& teamId);

 private:
  Part<PlayTween> playTween{this, "playTween"};
  Part<Label> scoreLabel{this, "scoreLabel"}, teamLabel{this, "teamLabel"};
  Value<int> greenTweenGroup{this, "greenTweenGroup", 1}, goldTweenGroup{this, "goldTweenGroup", 2};
};
class AltShotResultColumn final : public ScorecardScoreEntry {
 public:
  void AddScoreBox(const std::string& score, const ScoreTracker& tracker) override;

 private:
  Part<GameObject> resultBoxTemplate{this, "resultBoxTemplate"};
};

// The card of alternate shot, by teams.
class GameModeTeamScorecardEntry final : public GameModeScorecardEntry {
  void Init() override;
  void AddHoles(GameModeScores& scores);
  void AddTeam(AltShotScoreEntry& column, const TeamGameSession& team, std::size_t hole, const std::string& score);
};
