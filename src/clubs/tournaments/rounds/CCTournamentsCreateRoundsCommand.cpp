/*
 * Runs the wizard page on which the rounds are set up. Load gets the course list and a default
 * course, PrepareRounds brings the tournament into shape and opens the panel, and then clicks are
 * handled one at a time until the continue button. The panel edits the round that currentRound
 * names, so its inputs have to be saved before that number or the list of rounds changes.
 */
#include "clubs/tournaments/rounds/CCTournamentsCreateRoundsCommand.h"

#include "clubs/tournaments/CountryClubCreateTournamentLogic.h"
#include "clubs/tournaments/CountryClubGetCoursesCommand.h"
#include "clubs/tournaments/rounds/CCTournamentsCreateRoundsPanel.h"
#include "clubs/tournaments/rounds/CountryClubSelectCourseCommand.h"
#include "clubs/tournaments/rounds/RoundDialogs.h"
#include "core/logging/DebugUtils.h"
#include "core/strings/StringTable.h"
#include "multiplayer/settings/GameModeData.h"
#include "net/api/game/GetCourseListRequest.h"
#include "net/transport/Send.h"
#include "ui/Covered.h"
#include "ui/OwnPanel.h"

namespace Logic = CountryClubCreateTournamentLogic;
using Rounds = CountryClubCreateTournamentData::TournamentRounds;

// Defaulted here because gameModeData is a unique_ptr, which can only delete a GameModeData whose
// full type is known.
CCTournamentsCreateRoundsCommand::CCTournamentsCreateRoundsCommand() = default;
CCTournamentsCreateRoundsCommand::~CCTournamentsCreateRoundsCommand() = default;

Routine CCTournamentsCreateRoundsCommand::RunInternal() {
  // On failure the page ends before a panel exists and without reporting ready.
  if (!co_await Load()) co_return;
  PrepareRounds();
  SetReady();
  for (;;) {
    const auto clicks = roundsPanel->CreateClickListener();
    co_await clicks;
    const Ref<GameObject> clicked = clicks->Pop();
    if (clicked == roundsPanel->continueButton->gameObject) break;
    co_await HandleClick(clicked);
  }
  GoOn();
}

RoutineOf<bool> CCTournamentsCreateRoundsCommand::Load() {
  const auto request = New<GetCourseListRequest>();
  if (!co_await Send(this, request, StringTable::GetString("webrequest.getcourselist"))) co_return false;
  gameModeData = std::make_unique<GameModeData>();
  gameModeData->courseData = request->response->courseData;
  gameModeData->savedGameMode = GameMode::Ranked;  // Practice mode would offer holes that tournaments don't have.

  // Gets the tournament data, so it has to finish before the offered courses are taken from the
  // tournament.
  co_await Call(CountryClubGetCoursesCommand::Create(this, desk.tournamentData));
  const auto offered = Logic::DisplayCourses(Tournament());
  const CCCourse* usual = Logic::FindDefaultCourse(offered);
  // Copied, because the pointer may lead into `offered`, which is gone when Load returns.
  if (usual) defaultCourse = *usual;
  if (!usual) DebugUtils::LogError("No course for a club tournament");
  co_return usual != nullptr;
}

void CCTournamentsCreateRoundsCommand::PrepareRounds() {
  auto& tournament = Tournament();
  tournament.currentRound = 1;
  // The exchange clears the flag, so a later visit to the page doesn't put the default course in
  // again. The default is used only if the flag was set and round 1 has a course that isn't
  // offered.
  const bool isNew = std::exchange(tournament.useDefaultCourse, false) &&
                     !Logic::IsOffered(tournament, tournament.CurrentRoundData().selectedCourse);
  if (isNew) tournament.SetCourse(defaultCourse);
  Logic::ReplaceUnfitCourses(tournament);

  roundsPanel = OwnPanel(this, CreateCCTournamentsCreateRoundsPanel());
  roundsPanel->Init(tournament, *gameModeData, ClubLevel());
  if (!isNew || !tournament.IsBracket()) return;
  // Counts down so that currentRound ends at 1, the round the panel was opened with: three rounds
  // are filled as 3, 2, 1. Each pass saves the panel's same inputs into another round.
  for (int number = int(tournament.roundData.size()); number > 0; --number) {  // rounds start with the same settings
    tournament.currentRound = number;
    tournament.SetCourse(defaultCourse);
    roundsPanel->SaveRoundData();
  }
}

void CCTournamentsCreateRoundsCommand::SaveData() { roundsPanel->SaveRoundData(); }

Routine CCTournamentsCreateRoundsCommand::HandleClick(Ref<GameObject> clicked) {
  const auto is = [&](const auto& button) { return button->gameObject == clicked; };
  // RoundOf gives 0 for anything that isn't a round's button, which works as "no" because rounds
  // count from 1.
  if (const int number = roundsPanel->RoundOf(clicked)) {
    ShowRound(number);
  } else if (is(roundsPanel->addRoundButton)) {
    AddRound();
  } else if (is(roundsPanel->durationDownButton)) {
    roundsPanel->ChangeTimeLimit(-1);
  } else if (is(roundsPanel->durationUpButton)) {
    roundsPanel->ChangeTimeLimit(1);
  } else if (is(roundsPanel->selectCourseButton)) {
    co_await RunSelectCourse();
  } else if (is(roundsPanel->cutLinesButton)) {
    co_await RunCutLinesPanel();
  } else if (is(roundsPanel->removeRoundButton)) {
    co_await RunConfirmRemovePanel();
  }
}

void CCTournamentsCreateRoundsCommand::ShowRound(int number) {
  // Saves while currentRound still names the old round; after the switch its inputs would land in
  // the new one.
  roundsPanel->SaveRoundData();
  Tournament().currentRound = number;
  roundsPanel->ShowRound();
}

void CCTournamentsCreateRoundsCommand::AddRound() {
  auto& tournament = Tournament();
  roundsPanel->SaveRoundData();
  tournament.SetRounds(Rounds(int(tournament.rounds) + 1));
  // Read after SetRounds, so the size is the number of the last round: with three rounds, round 3
  // is shown and gets the default course.
  tournament.currentRound = int(tournament.roundData.size());
  tournament.SetCourse(defaultCourse);
  roundsPanel->ShowRound();
}

Routine CCTournamentsCreateRoundsCommand::RunSelectCourse() {
  roundsPanel->SaveRoundData();
  // Needs a name to last until the routine ends, across the wait below; an unnamed object would be
  // gone at once.
  const Covered below{roundsPanel};
  // A copy of the code, since the command may replace the course. If the same course comes back,
  // the panel isn't updated.
  const std::string before = Tournament().CurrentRoundData().selectedCourse.code;
  co_await Call(CountryClubSelectCourseCommand::Create(this, desk.tournamentData));
  if (Tournament().CurrentRoundData().selectedCourse.code != before) roundsPanel->UpdateCourse();
}

Routine CCTournamentsCreateRoundsCommand::RunCutLinesPanel() {
  const auto cutLinesPanel = OwnPanel(this, CreateCCTournamentsCutlinePanel());
  cutLinesPanel->Init(Tournament().CurrentRoundData());
  const auto clicked = co_await ListenTo(cutLinesPanel->closeButton, cutLinesPanel->continueButton)->NextOrBack();
  // Closing or going back drops what was entered; only the continue button writes it to the
  // current round.
  if (clicked == cutLinesPanel->continueButton->gameObject) {
    cutLinesPanel->SaveInto(Tournament().CurrentRoundData());
    roundsPanel->UpdateCutLines();
  }
  cutLinesPanel->Destroy();
}

Routine CCTournamentsCreateRoundsCommand::RunConfirmRemovePanel() {
  auto& tournament = Tournament();
  const auto confirmPanel = OwnPanel(this, CreateConfirmRemoveTournamentRoundsPanel());
  confirmPanel->Init(int(tournament.roundData.size()));
  const auto clicks = ListenTo(confirmPanel->cancelButton, confirmPanel->closeButton, confirmPanel->removeRoundButton);
  const auto clicked = co_await clicks->NextOrBack();
  if (clicked == confirmPanel->removeRoundButton->gameObject) {
    // Saved before SetRounds, while the panel and the list of rounds still match. ShowRound then
    // redraws for the shorter list.
    roundsPanel->SaveRoundData();
    tournament.SetRounds(Rounds(int(tournament.rounds) - 1));
    roundsPanel->ShowRound();
  }
  confirmPanel->Destroy();
}
