/*
 * Decides who may create a club tournament and keeps its courses in line with the game type.
 * HandleCourses sorts the server's list into the tournament, and the functions that list or check
 * the offer read what it stored, so it has to run first. Stroke play offers a flat list, a skill
 * challenge offers groups of challenges by course prefix. After a change of game type,
 * ReplaceUnfitCourses checks each round against that offer and resets those that no longer fit.
 */
#include "clubs/tournaments/CountryClubCreateTournamentLogic.h"

#include <algorithm>

#include "core/strings/StringTable.h"
#include "engine/data/FindFirst.h"
#include "state/player/PlayerLogic.h"
#include "state/session/SessionLogic.h"

using Data = CountryClubCreateTournamentData;

namespace CountryClubCreateTournamentLogic {
bool HasPermissionToCreateClubTournaments() { return SessionLogic::HasClubPermissions("CreateTourney"); }

// One kind with room is enough: 2 of 2 free and 1 of 3 paid tournaments still allow another one.
bool CanCreateCountryClubTournament(const CCTourneyClubSettings& club) {
  return club.freeTourneys < club.maxFreeTourneys || club.paidTourneys < club.maxPaidTourneys;
}

bool IsCourseUnlocked(const CourseConfig::Course& course) {
  const auto player = PlayerLogic::CurrentPlayer();
  return player->isDirectPayer || player->level >= course.unlocksAtLevel;
}

// "LARK_SC_01" is a challenge of the course "LARK".
static std::string CourseOf(const std::string& code) { return code.substr(0, code.find('_')); }

// Both lists are emptied first, so that the one for the other game type keeps no old courses.
// Groups stand in the order in which their first challenge arrives.
void HandleCourses(Data& tournament, const std::vector<CCCourse>& courses) {
  tournament.strokePlayCourses.clear();
  tournament.skillCourses.clear();
  for (const CCCourse& course : courses) {
    if (!CourseConfig::Instance().IsTabletCourse(course.code)) continue;
    // For stroke play, one known course is enough to take over the whole list; if none is known,
    // the list stays empty.
    if (!tournament.IsSkillChallenge()) {
      tournament.strokePlayCourses = courses;  // The screens skip courses that this client doesn't know.
      return;
    }
    auto& groups = tournament.skillCourses;
    const std::string key = CourseOf(course.code);
    const auto group = std::ranges::find(groups, key, &Data::Challenges::first);
    (group == groups.end() ? groups.emplace_back(key, std::vector<CCCourse>()) : *group).second.push_back(course);
  }
}

std::vector<CCCourse> DisplayCourses(const Data& tournament) {
  if (!tournament.IsSkillChallenge()) return tournament.strokePlayCourses;
  std::vector<CCCourse> first;
  // front() needs a challenge in every group; HandleCourses creates a group only together with its
  // first one.
  for (const auto& [key, challenges] : tournament.skillCourses) first.push_back(challenges.front());
  return first;
}

std::vector<CCCourse> SkillChallengesForCourse(const Data& tournament) {
  const std::string key = CourseOf(tournament.CurrentRoundData().selectedCourse.code);
  const auto group = std::ranges::find(tournament.skillCourses, key, &Data::Challenges::first);
  return group == tournament.skillCourses.end() ? std::vector<CCCourse>() : group->second;
}

// The result points into offered, so the caller has to keep that vector alive. Null means that no
// course is both configured and unlocked.
const CCCourse* FindDefaultCourse(const std::vector<CCCourse>& offered) {
  return FindFirst(offered, [](const CCCourse& course) {
    const auto* config = CourseConfig::Instance().FindByCourseId(course.code);
    return config && IsCourseUnlocked(*config);
  });
}

bool IsOffered(const Data& tournament, const CCCourse& course) {
  const auto has = [&](const auto& courses) { return std::ranges::count(courses, course.code, &CCCourse::code) > 0; };
  // A virtual course needs no entry in the list for stroke play, but gets no such exception in a
  // skill challenge.
  if (!tournament.IsSkillChallenge()) return course.isVirtual || has(tournament.strokePlayCourses);
  return std::ranges::any_of(tournament.skillCourses, [&](const auto& group) { return has(group.second); });
}

// Rounds whose course doesn't fit the game type get the default course and settings, as the player may not open them
// again.
void ReplaceUnfitCourses(Data& tournament) {
  // Kept in a local for the whole function, because usual points into it.
  const auto offered = DisplayCourses(tournament);
  const CCCourse* usual = FindDefaultCourse(offered);
  if (!usual) return;
  const CCTourneySettings& settings = tournament.settingsData;
  const int shown = tournament.currentRound;
  for (std::size_t i = 0; i < tournament.roundData.size(); ++i) {
    auto& round = tournament.roundData[i];
    if (IsOffered(tournament, round.selectedCourse)) continue;
    // SetCourse works on the current round, so currentRound moves along (index 2 is round 3) and
    // is put back after the loop.
    tournament.currentRound = int(i) + 1;
    tournament.SetCourse(*usual);
    if (tournament.IsSkillChallenge()) {
      round.courseMode = {.text = StringTable::GetFormattedString("challenge", "1")};
    } else if (const auto* holes = OptionAt(settings.courseModeOptions, 0)) {
      round.courseMode = *holes;
    }
    // The default tee is the second option; with fewer than two options, this step leaves the tee
    // as it is.
    if (const auto* tee = OptionAt(settings.teeCodeOptions, 1)) round.teeSelection = *tee;
    round.pinSelection.reset();
    const auto& pins = usual->pinConfigOptions;
    if (!tournament.IsSkillChallenge() && !pins.empty()) round.pinSelection = pins.front();
  }
  tournament.currentRound = shown;
}

bool HasCustomCourse(const Data& tournament) {
  return std::ranges::any_of(tournament.roundData, [](const auto& round) { return round.selectedCourse.isVirtual; });
}
}  // namespace CountryClubCreateTournamentLogic
