#pragma once
#include <map>

#include "clubs/ClubTournamentRound.h"
#include "net/api/clubs/CCGetClubSettingsRequest.h"
#include "net/api/clubs/CCGetCourseSettingsRequest.h"

class CCCreateTournamentRequest;

// The club tournament that the pages of the wizard edit.
struct CountryClubCreateTournamentData {
  NESTED_ENUM(TournamentRounds, SingleRound = 1, DoubleRound, TripleRound, QuadrupleRound, QuadrupleBracket)
  enum class Payout { Winner, Top3, Top4, Top10 };  // Top3 and Top10 only for rounds, Top4 only for a bracket
  using RoundData = ClubTournamentRound;
  using Challenges =
      std::pair<std::string, std::vector<CCCourse>>;  // a course's challenges, by the common prefix of their codes

  GameType gameType = GameType::StrokePlay;  // or SkillChallenge
  TournamentRounds rounds = TournamentRounds::SingleRound;
  std::string tournamentName, tournamentDescription;
  std::int32_t entryFee = 0, purse = 0;  // credits; the creator pays the purse
  std::optional<LevelOption> payOutSelection, bracketDurationSelection;
  std::vector<RoundData> roundData{1};  // never empty, four for a bracket
  int currentRound = 1;                 // counted from 1
  bool useDefaultCourse = true;         // the rounds page has to select a default course
  std::string tierCodes;                // the tiers that may enter, comma-separated
  std::optional<CCAsset> flagAsset, markerAsset;
  bool apparelBonus = false, startAtMidnight = false;
  bool hasEntries = false;  // the player has changed something in the wizard

  // Options from the server
  CCTourneySettings settingsData;
  std::vector<CCCourse> strokePlayCourses;
  std::vector<Challenges> skillCourses;
  std::int32_t memberCount = 0, builderCredits = 0;
  bool canBeFree = true, canHaveFee = true;  // whether the club's limits allow another one of each kind
  bool CanBeHeld() const { return entryFee ? canHaveFee : canBeFree; }
  std::vector<CCAsset> teeAssets;

  void SetRounds(TournamentRounds kind);
  void SetGameType(GameType type);
  void HandleClubSettings(const CCTourneyClubSettings& settings);
  void HandleCourseSettings(CCTourneySettings settings);
  void SetCourse(const CCCourse& course);  // of the current round, with its configuration
  void SetCourseAndConfig(const CCCourse& course, const CourseConfig::Course* config);

  RoundData& CurrentRoundData() { return roundData[std::size_t(currentRound) - 1]; }
  const RoundData& CurrentRoundData() const { return roundData[std::size_t(currentRound) - 1]; }
  bool IsBracket() const { return rounds == TournamentRounds::QuadrupleBracket; }
  bool HasCutAfter(std::size_t round) const { return !IsBracket() && round < roundData.size(); }  // counted from 1
  bool IsSkillChallenge() const { return gameType == GameType::SkillChallenge; }
  bool NeedsAssets() const { return teeAssets.empty(); }
  bool IsFree() const { return entryFee + purse == 0; }  // nothing to be paid out

  const LevelOption* PayoutOption(Payout payout) const;  // null: not available for this kind of tournament
  bool IsPayout(Payout payout) const;                    // whether this payout is chosen

  Ref<CCCreateTournamentRequest> RequestData() const;

 private:
  void LetRoundsFitBracket();
};

// Returns the option at a selector's index, or null if the index is out of range.
const LevelOption* OptionAt(const std::vector<LevelOption>& options, int index);
int IndexOf(const std::vector<LevelOption>& options, const LevelOption& chosen);  // -1: not found
