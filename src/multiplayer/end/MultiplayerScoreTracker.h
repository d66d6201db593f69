#pragma once
#include <string>

#include "state/game/session/PlayerHoleSession.h"

// Running totals of a two-player scorecard, updated by the row of each hole.
struct MultiplayerScoreTracker {
  static constexpr int kHalfCourseCount = 9;

  int localPlayerScore = 0, remotePlayerScore = 0;  // of completed holes
  int localTotalYardage = 0, remoteTotalYardage = 0, totalPar = 0;
  int localPlayerTotalScore = 0, remotePlayerTotalScore = 0;  // of all shown holes

  // In match play: how they stand, and the holes won so far
  std::string localMatchPlayScoreTotal, remoteMatchPlayScoreTotal;
  int localMatchPlayScoreCume = 0, remoteMatchPlayScoreCume = 0;

  int CumulativeScoreDifferential() const { return localMatchPlayScoreCume - remoteMatchPlayScoreCume; }
  bool IsTie() const { return localPlayerTotalScore == remotePlayerTotalScore; }
  bool IsWin() const { return localPlayerTotalScore < remotePlayerTotalScore; }

  void UpdateDistanceHoleSession(int par, int localDistance, int remoteDistance) {
    totalPar += par;
    localTotalYardage += localDistance;
    remoteTotalYardage += remoteDistance;
  }
  void UpdateLocalScoreHoleSession(const PlayerHoleSession& hole) {
    if (hole.isComplete) localPlayerScore += hole.score;
  }
  void UpdateRemoteScoreHoleSession(const PlayerHoleSession& hole) {
    if (hole.isComplete) remotePlayerScore += hole.score;
  }
  void ScoreHoleSession(int localScore, int remoteScore) {
    localPlayerTotalScore = localScore;
    remotePlayerTotalScore = remoteScore;
  }
};
