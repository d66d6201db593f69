/*
 * Maps saved games to XML and answers questions about who plays and with what score. In alternate
 * shot the stored totals belong to teams, so SelectAllTotalScores first spreads them over the
 * players. The lookups for the local player and the opponent both build on that expanded list, and
 * the local player is the user id held by the ClientSession singleton.
 */
#include "net/records/SavedGame.h"

#include "net/records/WireForms.h"
#include "net/transport/ClientSession.h"

void SavedGame::Fields(XmlFields& f) {
  f.Attribute("Id", id);
  f.Attribute("CourseId", courseId);
  f.Attribute("NumOfHoles", numOfHoles);
  f.Attribute("HoleNumber", holeNumber);
  f.Attribute("Score", score);
  f.Attribute("HostUsername", hostUsername);
  f.Attribute("InitialNumPlayers", initialNumPlayers);
  // The wrappers fix the wire form: the date travels as Unix milliseconds, and enums marked
  // AsNumber travel as their number.
  f.Attribute("Datetime", UnixMilliseconds{savedOn});
  f.Attribute("GameMode", AsNumber{gameMode});
  f.Attribute("GameType", gameTypeInt);
  f.Attribute("Type", AsNumber{type});
  f.Attribute("TournamentSubtype", AsNumber{tournamentSubtype});
  f.Attribute("PlayType", AsNumber{tournamentRoundType});
  f.Attribute("Name", tournamentName);
  f.Attribute("EogChallengeId", endOfGameChallengeId);
  f.Attribute("IsActiveMultiplayer", isActiveMultiplayer);
  f.Attribute("IsGreenFeeCourse", isGreenFeeCourse);
  f.Attribute("UseRealisticTerrain", useRealisticTerrain);
  f.Attribute("StarterBallId", starterBallId);
  f.Attribute("CoinEntryFee", coinEntryFee);
  f.Attribute("IsAllInRiskPool", isAllInRiskPool);
  f.Attribute("ASID", asid);
  f.Attribute("SwingDeviceType", AsNumber{swingDeviceType});
  f.List("TotalScores", "e", totalScores);
}

void TimeoutSeconds::Fields(XmlFields& f) {
  f.Attribute("UserId", userId);
  f.Attribute("TeamId", teamId);
  f.Attribute("Seconds", seconds);
}

void SavedMultiplayerGame::Fields(XmlFields& f) {
  // Keeps the single-player fields in the mapping, since this version hides the inherited one.
  SavedGame::Fields(f);
  f.Attribute("GameName", gameName);
  f.Attribute("IsResumable", isResumable);
  f.Attribute("ShotTimeout", shotTimeout);
  f.Attribute("ShotTimeoutCount", shotTimeoutCount);
  f.Attribute("ApplyApparelBonus", applyApparelBonus);
  f.List("TimeoutSeconds", "e", timeouts);
  f.Attribute("Stake", stake);
  f.Attribute("Fee", fee);
  f.Attribute("Purse", purse);
  f.Attribute("CreditsWon", creditsWon);
  f.Attribute("SkinsWon", skinsWon);
  f.Attribute("IsTie", isTie);
  f.Attribute("ResultReason", AsNumber{resultReason});
  f.Attribute("WinnerUserId", winnerUserId);
  f.Attribute("WinnerUsername", winnerUsername);
  f.Element("Teams", teams);
}

// One id may name a player or a team, and the first entry that matches on either side wins. The
// result points into the caller's vector, so do not pass a temporary; it is null when nothing
// matches.
const TimeoutSeconds* TimeoutSeconds::FindById(const std::vector<TimeoutSeconds>& all, const std::string& id) {
  for (const TimeoutSeconds& one : all) {
    if (one.userId == id || one.teamId == id) return &one;
  }
  return nullptr;
}

std::vector<TotalScore> SavedMultiplayerGame::SelectAllTotalScores() const {
  // Outside alternate shot, or when the teams are absent, the stored totals are returned as they
  // are.
  if (ActualGameType() != GameType::AlternateShot || !teams) return totalScores;
  std::vector<TotalScore> all;
  const auto add = [&](const std::vector<std::string>& teammates, const std::string& team) {
    const auto total = std::ranges::find(totalScores, team, &TotalScore::teamId);
    // A team without a stored total adds no entries, so its players are missing from the result
    // rather than shown with a score of 0.
    if (total == totalScores.end()) return;
    for (const std::string& userId : teammates) {
      TotalScore score;
      // The team name also serves as the username. With a "Gold" total of 36 and two gold players,
      // the result holds two entries named "Gold", each with its own user id and 36. Skins won are
      // not copied and stay 0.
      score.teamId = score.username = team;
      score.userId = userId;
      score.totalScore = total->totalScore;
      all.push_back(std::move(score));
    }
  };
  add(teams->goldTeam, "Gold");
  add(teams->greenTeam, "Green");
  return all;
}

// Returns a copy, because the list it searches is a local that ends with this call. Empty when the
// session's user has no entry.
std::optional<TotalScore> SavedMultiplayerGame::SingleLocalTotalScore() const {
  const auto all = SelectAllTotalScores();
  const auto local = std::ranges::find(all, ClientSession::Instance().userId, &TotalScore::userId);
  return local == all.end() ? std::nullopt : std::optional(*local);
}

std::optional<TotalScore> SavedMultiplayerGame::FirstOpponentTotalScore() const {
  const auto local = SingleLocalTotalScore();
  const bool isTeamGame = ActualGameType() == GameType::AlternateShot;
  for (const TotalScore& one : SelectAllTotalScores()) {
    // Without a local score the first entry counts as the opponent. Otherwise a different user id
    // is enough, except in alternate shot, where the team must differ too; else the local player's
    // partner would be returned.
    if (!local || (one.userId != local->userId && (!isTeamGame || one.teamId != local->teamId))) return one;
  }
  return std::nullopt;
}

// In alternate shot the ids come from the teams, gold before green, and not from the totals, which
// are kept by team. The list is empty there if the teams are absent.
std::vector<std::string> SavedMultiplayerGame::SelectAllUserIds() const {
  std::vector<std::string> ids;
  if (ActualGameType() == GameType::AlternateShot) {
    if (teams) ids = teams->goldTeam;
    if (teams) ids.insert(ids.end(), teams->greenTeam.begin(), teams->greenTeam.end());
  } else {
    for (const TotalScore& one : totalScores) ids.push_back(one.userId);
  }
  return ids;
}
