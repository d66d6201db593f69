#pragma once
#include <vector>

#include "clubs/tournaments/CountryClubCreateTournamentData.h"

// Who may make tournaments for a club, and which courses there are for them.
namespace CountryClubCreateTournamentLogic {
bool HasPermissionToCreateClubTournaments();
bool CanCreateCountryClubTournament(const CCTourneyClubSettings& club);  // one with a fee, or a free one
bool IsCourseUnlocked(const CourseConfig::Course& course);

void HandleCourses(CountryClubCreateTournamentData& tournament, const std::vector<CCCourse>& courses);
std::vector<CCCourse> DisplayCourses(const CountryClubCreateTournamentData& tournament);  // the first challenge of each
std::vector<CCCourse> SkillChallengesForCourse(const CountryClubCreateTournamentData& tournament);  // of this round
bool IsOffered(const CountryClubCreateTournamentData& tournament, const CCCourse& course);          // for its game
const CCCourse* FindDefaultCourse(const std::vector<CCCourse>& offered);  // the first that the player may play
void ReplaceUnfitCourses(CountryClubCreateTournamentData& tournament);    // after another game was chosen

bool HasCustomCourse(const CountryClubCreateTournamentData& tournament);  // in any round
}  // namespace CountryClubCreateTournamentLogic
