/*
 * Declares the standings panel, which one call to Init fills from a finished game's result.
 */
#pragma once
#include "engine/ui/controls/Button.h"
#include "engine/ui/motion/PlayTween.h"
#include "multiplayer/end/GameModeEndGameEntries.h"
#include "ui/BasePanel.h"

class ClickListener;

// Final standings of a game with several players or with teams.
class GameModeWinnerPanel final : public BasePanel {
 public:
  void Init(const MPEndGameResult& result);
  Ref<ClickListener> CreateClickListener() const;

 private:
  Ref<GameModeEndGamePlayerEntry> AddRow(const MPEndGameResult::Row& row, GameObject* table);  // null for a team

  Part<GameModeEndGamePlayerEntry> playerEntry{this, "playerEntry"};
  Part<GameModeEndGameTeamEntry> teamEntry{this, "teamEntry"};
  Part<GameObject> winnersTable{this, "winnersTable"};
  Part<GameObject> losersTable{this, "losersTable"};
  Part<Label> winnerLabel{this, "winnerLabel"};
  Part<PlayTween> playTween{this, "playTween"};
  Part<Button> continueButton{this, "continueButton"};

  // Points into the result given to Init and serves as the base for indexing the two lists below.
  // It is valid only while that result's rows stay where they are.
  const MPEndGameResult::Row* firstRow = nullptr;
  std::vector<std::string> scores;  // one per row
  // Same index as the scores, counted from 1.
  std::vector<int> positions;
};

Ref<GameModeWinnerPanel> CreateGameModeWinnerPanel();
