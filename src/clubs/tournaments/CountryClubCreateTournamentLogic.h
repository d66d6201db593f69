#pragma once
#include <vector>

#include "clubs/tournaments/CountryClubCreateTournamentData.h"

// Rules for club tournaments: who may create them, and which courses they can use.
namespace CountryClubCreateTournamentLogic {
bool HasPermissionToCreateClubTournaments();
bool CanCreateCountryClubTournament(const CCTourneyClubSettings& club);  // free or with a fee
bool IsCourseUnlocked(const CourseConfig::Course& course);

void HandleCourses(CountryClubCreateTournamentData& tournament, const std::vector<CCCourse>& courses);
std::vector<CCCourse> DisplayCourses(const CountryClubCreateTournamentData& tournament);  // first challenge per course
std::vector<CCCourse> SkillChallengesForCourse(const CountryClubCreateTournamentData& tournament);  // current round
bool IsOffered(const CountryClubCreateTournamentData& tournament, const CCCourse& course);          // for its game
const CCCourse* FindDefaultCourse(const std::vector<CCCourse>& offered);  // the first unlocked one
void ReplaceUnfitCourses(CountryClubCreateTournamentData& tournament);    // after a change of game type

bool HasCustomCourse(const CountryClubCreateTournamentData& tournament);  // in any round
}  // namespace CountryClubCreateTournamentLogic
