#include "net/transport/game/SavedGameMatch.h"

#include "core/logging/DebugUtils.h"
#include "engine/data/Text.h"
#include "play/shot/ShotResult.h"
#include "play/world/HoleSession.h"
#include "state/game/rules/GameSetup.h"
#include "state/game/session/PlayerGameSession.h"

// A round of one hole is saved as "hole_1", or with that hole's own number.
static bool HasSameHoles(const GameSession& session, const std::string& saved) {
  if (saved == GameLogic::GetNumOfHoles(session)) return true;
  return session.GetCourseMode() == CourseMode::Hole && !session.holeSessions.empty() &&
         saved == "hole_" + std::to_string(session.holeSessions.front()->holeNumber);
}
static bool IsSameKind(const GameSession& session, const SavedGame& saved) {
  return session.GetGameMode() == saved.gameMode && session.gameType == saved.ActualGameType() &&
         session.courseId == saved.courseId && HasSameHoles(session, saved.numOfHoles);
}

bool IsSameGame(const GameSession& session, const SavedGame& saved) {
  const auto& player = session.activePlayerGameSession;
  if (!player || !IsSameKind(session, saved)) return false;
  const auto index = std::size_t(session.currentHoleIndex);
  const auto* hole = index < player->holeSessions.size() ? &player->holeSessions[index] : nullptr;
  const bool isHoleComplete = hole && hole->isComplete;
  const int firstHole = session.GetCourseMode() == CourseMode::Back ? 10 : 1;
  // The server learns of a mulligan only with the next shot, and not at all if a gimme ends the hole.
  const auto last = hole && !isHoleComplete ? hole->GetLastShotResult() : nullptr;
  const int takenBack = last && last->isMulligan ? last->penalty + 1 : 0;
  return saved.holeNumber == session.currentHoleIndex + isHoleComplete + firstHole &&
         saved.score == player->totalScore + takenBack;
}

bool IsSameMultiplayerGame(const GameSession& session, const SavedMultiplayerGame& saved) {
  const auto parts = Split(saved.gameName, "_");  // "jex://…_GAMEID"
  if (parts.size() == 2) return parts[1] == session.gameId;
  if (!saved.gameName.empty()) DebugUtils::LogWarning("Unexpected format for saved game name: " + saved.gameName);
  return IsSameKind(session, saved) &&
         std::all_of(saved.totalScores.begin(), saved.totalScores.end(), [&](const TotalScore& score) {
           const auto player = session.FindPlayerGameSessionByPlayerId(score.userId);
           return player && score.totalScore >= player->totalScore;
         });
}
