#pragma once
#include <memory>

#include "clubs/ClubCourses.h"
#include "core/commands/TypedBaseCommand.h"

class CT_SelectCoursePanel;
struct CountryClubCreateTournamentData;

// Lets the player choose the course of the current round: one of the game's, or one that the club has put together.
class CountryClubSelectCourseCommand final : public TypedBaseCommand<CountryClubSelectCourseCommand> {
 public:
  static Ref<CountryClubSelectCourseCommand> Create(BaseCommand* parent,
                                                    std::shared_ptr<CountryClubCreateTournamentData> tournament);

 private:
  Routine RunInternal() override;
  Routine LoadCustomCourses();
  Routine ShowCourseLimitReached();

  std::shared_ptr<CountryClubCreateTournamentData> tournamentData;
  Ref<CT_SelectCoursePanel> coursePanel;
  std::vector<CCCourse> customCourses;
  bool customAllowed = false;
};
