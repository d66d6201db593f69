/*
 * Runs the choice of a course for the current round and stores the result in the shared tournament
 * data. RunInternal first loads the club's own courses, then opens the panel and loops until a
 * course is accepted or the player leaves. Only SetCourseAndConfig changes the tournament, so
 * leaving without a course keeps the earlier one.
 */
#include "clubs/tournaments/rounds/CountryClubSelectCourseCommand.h"

#include "clubs/tournaments/CountryClubCreateTournamentLogic.h"
#include "clubs/tournaments/rounds/CT_SelectCoursePanel.h"
#include "core/strings/StringTable.h"
#include "menu/header/HeaderEntry.h"
#include "net/api/clubs/CCGetAvailableCoursesRequest.h"
#include "net/api/clubs/CCGetSettingsRequest.h"
#include "net/transport/Send.h"
#include "state/player/PlayerLogic.h"
#include "ui/OwnPanel.h"
#include "ui/dialogs/ConfirmDialogCommand.h"

using StringTable::GetString;

Ref<CountryClubSelectCourseCommand> CountryClubSelectCourseCommand::Create(
    BaseCommand* parent, std::shared_ptr<CountryClubCreateTournamentData> tournament) {
  const auto command = TypedBaseCommand::Create(parent);
  // The data is shared with the caller, which sees the chosen course as soon as this command ends.
  command->tournamentData = std::move(tournament);
  return command;
}

Routine CountryClubSelectCourseCommand::RunInternal() {
  // This has to finish before the panel's Init, which takes the lists as they are at that moment.
  // Skill challenges skip it, so customAllowed stays false and the panel shows no tabs.
  if (!tournamentData->IsSkillChallenge()) co_await LoadCustomCourses();
  // The first challenge of a course stands for all of them.
  const auto challenges = CountryClubCreateTournamentLogic::SkillChallengesForCourse(*tournamentData);
  const CCCourse chosenBefore =
      challenges.empty() ? tournamentData->CurrentRoundData().selectedCourse : challenges.front();
  // The back button only closes the course selection.
  HeaderEntry::Show(this, HeaderCommand::TemplateAllExceptCC(), "Tournaments.Create");
  coursePanel = OwnPanel(this, CreateCT_SelectCoursePanel());
  coursePanel->Init(CountryClubCreateTournamentLogic::DisplayCourses(*tournamentData),
                    customAllowed ? customCourses : std::vector<CCCourse>(), chosenBefore.code);
  for (bool stays = true; stays;) {
    // A new listener is made on every pass, because a change of tab replaces the tiles that the
    // last one was attached to.
    const Ref<GameObject> clicked = co_await coursePanel->CreateClickListener()->NextOrBack();
    if (coursePanel->IsTab(clicked)) {
      coursePanel->ShowChosenTab();
    } else {  // a course was chosen, or the player goes back
      const CourseSelector* chosen = coursePanel->CourseOf(clicked);
      // A virtual course needs at least one builder credit. With 0, the player gets a message and
      // the loop goes on with the panel still open. Nothing is deducted here.
      if (chosen && chosen->ccCourse->isVirtual && tournamentData->builderCredits < 1) {
        co_await ShowCourseLimitReached();
        continue;
      }
      // The tile brings both the course and its CourseConfig row, which are stored together. With
      // no tile, as for continue or back, the round stays as it is.
      if (chosen) tournamentData->SetCourseAndConfig(*chosen->ccCourse, chosen->course);
      stays = false;
    }
  }
  co_await coursePanel->AnimateOut();
}

Routine CountryClubSelectCourseCommand::ShowCourseLimitReached() {
  co_await Call(ConfirmDialogCommand::CreateWithSingleButton(this, GetString("CC.tournaments.maxReachedTitle"),
                                                             GetString("CC.tournaments.notEnoughBuilderCredits"),
                                                             StringTable::GetExpandedString("Generic.Close")));
}

// Custom courses are only for titles with the permission to publish them.
Routine CountryClubSelectCourseCommand::LoadCustomCourses() {
  const auto player = PlayerLogic::CurrentPlayer();
  const auto club = New<CCGetSettingsRequest>(player->csCountryClubId);
  // If this request fails, customAllowed keeps its false and the custom courses stay hidden, even
  // if the next request delivers them.
  if (co_await Send(this, club, GetString("CC.updatepermissions"))) {
    const CountryClubSettings* settings = club->GetCountryClubData();
    customAllowed =
        settings && (player->clubTitle == CountryClubTitle::Owner ||
                     settings->publishCoursesPermission.find(NameOf(player->clubTitle)) != std::string::npos);
  }
  // Only virtual courses are requested, as the game's own come from DisplayCourses. They are
  // fetched whatever the permission is; RunInternal decides whether the panel receives them.
  const auto courses = New<CCGetAvailableCoursesRequest>(tournamentData->gameType);
  courses->includeVirtual = true;
  courses->includeReal = false;
  if (co_await Send(this, courses, GetString("webrequest.countryclubcourses.getvirtual"))) {
    customCourses = *courses->response;
  }
}
