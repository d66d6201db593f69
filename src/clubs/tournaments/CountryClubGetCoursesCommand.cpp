/*
 * Asks the server for the courses that fit the tournament's game type and format, and lets
 * CountryClubCreateTournamentLogic sort them into the shared tournament before it reports success.
 */
#include "clubs/tournaments/CountryClubGetCoursesCommand.h"

#include "clubs/tournaments/CountryClubCreateTournamentLogic.h"
#include "core/strings/StringTable.h"
#include "net/api/clubs/CCGetAvailableCoursesRequest.h"
#include "net/transport/Send.h"

Ref<CountryClubGetCoursesCommand> CountryClubGetCoursesCommand::Create(
    BaseCommand* parent, std::shared_ptr<CountryClubCreateTournamentData> tournament) {
  const auto command = TypedBaseCommand::Create(parent);
  command->tournamentData = std::move(tournament);
  return command;
}

Routine CountryClubGetCoursesCommand::RunInternal() {
  const auto request = New<CCGetAvailableCoursesRequest>(tournamentData->gameType);
  request->isBracket = tournamentData->IsBracket();
  // On failure, result stays Failed and the courses from an earlier load remain in the tournament.
  if (!co_await Send(this, request, StringTable::GetString("webrequest.countryclubcourses"))) co_return;
  CountryClubCreateTournamentLogic::HandleCourses(*tournamentData, *request->response);
  result = CommandResult::Success;
}
