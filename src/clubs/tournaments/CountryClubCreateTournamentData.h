#pragma once
#include <map>

#include "clubs/ClubTournamentRound.h"
#include "net/api/clubs/CCGetClubSettingsRequest.h"
#include "net/api/clubs/CCGetCourseSettingsRequest.h"

class CCCreateTournamentRequest;

// The club tournament that is being made. The pages of the wizard read and change it, one after the other.
struct CountryClubCreateTournamentData {
  NESTED_ENUM(TournamentRounds, SingleRound = 1, DoubleRound, TripleRound, QuadrupleRound, QuadrupleBracket)
  enum class Payout { Winner, Top3, Top4, Top10 };  // the best three and ten of rounds, the best four of a bracket
  using RoundData = ClubTournamentRound;
  using Challenges =
      std::pair<std::string, std::vector<CCCourse>>;  // of one course, under the beginning of their codes

  GameType gameType = GameType::StrokePlay;  // or SkillChallenge
  TournamentRounds rounds = TournamentRounds::SingleRound;
  std::string tournamentName, tournamentDescription;
  std::int32_t entryFee = 0, purse = 0;  // credits; the creator pays the purse
  std::optional<LevelOption> payOutSelection, bracketDurationSelection;
  std::vector<RoundData> roundData{1};  // never empty, four for a bracket
  int currentRound = 1;                 // counted from 1
  bool useDefaultCourse = true;         // the rounds' page has to begin with a course that fits the game
  std::string tierCodes;                // of those who may enter, with commas
  std::optional<CCAsset> flagAsset, markerAsset;
  bool apparelBonus = false, startAtMidnight = false;
  bool hasEntries = false;  // the player has chosen something of it

  // What the server offers
  CCTourneySettings settingsData;
  std::vector<CCCourse> strokePlayCourses;
  std::vector<Challenges> skillCourses;
  std::int32_t memberCount = 0, builderCredits = 0;
  bool canBeFree = true, canHaveFee = true;  // the club holds only so many of each kind at once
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

  const LevelOption* PayoutOption(Payout payout) const;  // absent: not for this kind, or not offered
  bool IsPayout(Payout payout) const;                    // the one that was chosen

  Ref<CCCreateTournamentRequest> RequestData() const;

 private:
  void LetRoundsFitBracket();
};

// The options that the server offers, by the positions of a selector. Absent where the list ends.
const LevelOption* OptionAt(const std::vector<LevelOption>& options, int index);
int IndexOf(const std::vector<LevelOption>& options, const LevelOption& chosen);  // -1: not among them
