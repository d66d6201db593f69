/*
 * Holds the data of saved games, with a multiplayer variant that adds time limits, stakes, the
 * outcome and optional teams. ActualGameType is the value to branch on, since it settles whether
 * the plain type or the tournament subtype applies; the multiplayer score and user lookups rely on
 * it. Enums and numbers have defaults, so a fresh record is well defined before its fields are
 * filled.
 */
#pragma once
#include "core/terms/GameType.h"
#include "core/terms/SwingDeviceType.h"
#include "core/terms/TournamentEnums.h"
#include "engine/data/DateTime.h"
#include "net/events/GameEnums.h"
#include "net/records/Scores.h"
#include "net/records/Teams.h"

// An unfinished game that can be resumed.
struct SavedGame {
  std::string id, courseId, numOfHoles;
  std::int32_t holeNumber = 0;  // the next to play
  std::int32_t score = 0;
  std::string hostUsername;
  std::int32_t initialNumPlayers = 0;
  DateTime savedOn;
  GameMode gameMode = GameMode::Ranked;
  std::int32_t gameTypeInt = 0;
  GameType type = GameType::None, tournamentSubtype = GameType::None;
  TournamentRoundType tournamentRoundType = TournamentRoundType::None;
  std::string tournamentName, endOfGameChallengeId;
  bool isActiveMultiplayer = false, isGreenFeeCourse = false, useRealisticTerrain = false;
  std::string starterBallId, coinEntryFee;
  bool isAllInRiskPool = false;
  std::string asid;
  SwingDeviceType swingDeviceType = SwingDeviceType::None;
  std::vector<TotalScore> totalScores;

  ::GameType ActualGameType() const {
    // The round type alone tells a tournament game from others: None selects type, and any other
    // round type selects tournamentSubtype, even if that is still None.
    return tournamentRoundType == TournamentRoundType::None ? type : tournamentSubtype;
  }
  // The all-in pool has the fixed room name "-1", whatever the entry fee says; with a fee of "500"
  // and no risk pool the room is "500".
  std::string CoinRoom() const { return isAllInRiskPool ? "-1" : coinEntryFee; }  // rooms are named by their fee
  void Fields(XmlFields& f);
};

// The time that a player or a team has left.
struct TimeoutSeconds {
  std::string userId, teamId;
  std::int32_t seconds = 0;

  // Null when neither a user id nor a team id matches.
  static const TimeoutSeconds* FindById(const std::vector<TimeoutSeconds>& all, const std::string& id);
  void Fields(XmlFields& f);
};

struct SavedMultiplayerGame : SavedGame {
  std::string gameName;
  bool isResumable = false;
  std::int32_t shotTimeout = 0, shotTimeoutCount = 0;
  bool applyApparelBonus = false;
  std::vector<TimeoutSeconds> timeouts;
  std::int32_t stake = 0, fee = 0, purse = 0, creditsWon = 0, skinsWon = 0;
  bool isTie = false;
  GameResultReason resultReason = GameResultReason::Regular;
  std::string winnerUserId, winnerUsername;
  std::optional<Teams> teams;

  // In a team game each player has the team's score.
  std::vector<TotalScore> SelectAllTotalScores() const;
  std::optional<TotalScore> SingleLocalTotalScore() const;
  std::optional<TotalScore> FirstOpponentTotalScore() const;
  std::vector<std::string> SelectAllUserIds() const;
  void Fields(XmlFields& f);
};
