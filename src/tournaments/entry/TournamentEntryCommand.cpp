/*
 * Leads a player from a chosen tournament to the game of its current round. A player who is still
 * outside passes the age and country checks, the code and the fee screen, and then joins on the
 * server; one who has already entered goes straight to the round. Each step returns false to end
 * the run, and `result` stays `FAILED` unless a later run is invited or a game is ready. `Refresh`
 * writes the server's new status into the shared `selectedTournament`, and the steps after it
 * decide by that status, so it has to run before them.
 */
#include "tournaments/entry/TournamentEntryCommand.h"

#include "account/verification/AgeVerificationCommand.h"
#include "core/strings/ZuzuStrings.h"
#include "net/api/game/GameSetupRequest.h"
#include "net/api/tournaments/GetTournamentInfoRequest.h"
#include "net/api/tournaments/JoinTournamentRequest.h"
#include "net/errors/ErrorDialogCommand.h"
#include "net/transport/FailedWith.h"
#include "net/transport/Send.h"
#include "net/transport/game/PollGameServerEventsCommand.h"
#include "play/game/flow/GameSetupSteps.h"
#include "shop/catalogue/purchase/PurchaseFlowCommand.h"
#include "shop/equipment/screen/TopEquipmentCommand.h"
#include "shop/promotions/spender/TieredSpenderBlockNotificationSectionCommand.h"
#include "state/devices/SwingDeviceManager.h"
#include "state/game/rules/GameSetup.h"
#include "state/player/PlayerLogic.h"
#include "tournaments/ReadyGoTournamentData.h"
#include "tournaments/TournamentData.h"
#include "tournaments/TournamentLogic.h"
#include "tournaments/entry/EntryQuestions.h"
#include "tournaments/entry/TournamentConfirmationPanel.h"
#include "tournaments/entry/TournamentValidationCommand.h"
#include "ui/Covered.h"
#include "ui/OwnPanel.h"
#include "ui/PanelLogic.h"

using StringTable::GetExpandedString;

Ref<TournamentEntryCommand> TournamentEntryCommand::Create(BaseCommand* parent, Tournament tournament) {
  const auto command = TypedBaseCommand::Create(parent);
  command->selectedTournament = std::move(tournament);
  return command;
}

Ref<TournamentEntryCommand> TournamentEntryCommand::CreateWithoutValidation(BaseCommand* parent, Tournament tournament,
                                                                            std::string hiddenTournamentCode) {
  const auto command = Create(parent, std::move(tournament));
  command->hiddenTournamentCode = std::move(hiddenTournamentCode);
  command->skipValidationData = true;
  return command;
}

// Gives null for a missing tournament as well as for one without a record. The shared pointer
// keeps the record alive for the caller even if the map changes during a wait.
std::shared_ptr<TournamentDataExpanded> TournamentEntryCommand::Record() const {
  const auto& records = *TournamentLogic::tournamentDetailsDataMap;
  const auto found = selectedTournament ? records.find(selectedTournament->id) : records.end();
  return found == records.end() ? nullptr : found->second;
}

bool TournamentEntryCommand::IsOutside() const {
  return selectedTournament->status == PlayerTournamentStatus::NotEligible ||
         selectedTournament->status == PlayerTournamentStatus::NotEntered;
}

Routine TournamentEntryCommand::RunInternal() {
  if (!Record()) co_return;
  // Awards for spending the fee are shown only after the round.
  TieredSpenderBlockNotificationSectionCommand::Create(this)->Run();
  // A player who has already entered skips the checks and the fee, so a return to the tournament
  // isn't charged by this path.
  if (IsOutside()) {
    if (!co_await SignUp()) co_return;
    // The reason is fresh here, because `Join` has refreshed it. The player is in, but there is no
    // round to set up yet; `result` stays `FAILED`, and the success shows only in the tournament's
    // status.
    if (selectedTournament->reason == PlayerTournamentStatusReason::EnteredNotStarted) co_return;
  }
  co_await SetUpRound();
}

RoutineOf<bool> TournamentEntryCommand::SignUp() {
  // `&&` starts a step only if the one before it returned true. The code has to come before
  // `Confirm`, which sends it along with the request to join.
  co_return co_await CheckPlayer() && co_await CheckCode() && co_await Confirm();
}

// ---- Checks before the confirmation
// Stops at the first reason that keeps the player out.
RoutineOf<bool> TournamentEntryCommand::CheckPlayer() {
  using Reason = PlayerTournamentStatusReason;
  using Display = AgeVerificationCommand::DISPLAYS;

  const auto record = Record();
  if (EntryQuestions::AreDue(*record)) {
    // Even a success ends this run. `SIGNUP` is what tells the caller that this was not a refusal.
    if (co_await EntryQuestions::Ask(Ref<BaseCommand>(this), record)) result = Result::SIGNUP;
    co_return false;
  }

  const Reason reason = selectedTournament->reason;
  const bool isWrongAge = reason == Reason::NotEnteredTooYoung || reason == Reason::NotEnteredTooOld;
  if (isWrongAge || reason == Reason::NotEnteredInvalidCountry) {
    co_await Call(AgeVerificationCommand::Create(this, isWrongAge ? Display::AgeError : Display::CountryError));
    co_return false;
  }

  constexpr int adultAge = 18;
  // A missing minimum age counts as 0 and passes. A minimum of 18 stops a minor here, while a
  // minimum of 16 doesn't.
  if (record->minAge.value_or(0) >= adultAge && PlayerLogic::CurrentPlayer()->ageStatus == AgeStatus::Minor) {
    co_await Call(ErrorDialogCommand::Create(this, ZuzuStrings::oops(), ZuzuStrings::tournamentUnderAgeMessage()));
    co_return false;
  }
  co_return true;
}

RoutineOf<bool> TournamentEntryCommand::CheckCode() {
  // When validation is skipped, `enteredTournamentCode` stays empty, and a tournament found by its
  // code sends `hiddenTournamentCode` instead.
  if (skipValidationData || !TournamentLogic::HasTournamentValidation(selectedTournament->id)) co_return true;
  const auto validation = co_await Call(TournamentValidationCommand::Create(this, selectedTournament));
  enteredTournamentCode = validation->code;
  co_return validation->result == TournamentValidationCommand::CommandResult::Validated;
}

// ---- The fee
RoutineOf<bool> TournamentEntryCommand::Confirm() {
  // Kept as a member because `BuyCredits`, `RequestToJoin` and `UpdateClubs` use the panel too.
  tournamentConfirmationPanel = OwnPanel(this, CreateTournamentConfirmationPanel());
  const auto record = Record();
  tournamentConfirmationPanel->Init(PlayerLogic::CurrentPlayer(), record, hiddenTournamentCode);
  for (const auto clicks = tournamentConfirmationPanel->CreateClickListener();;) {
    const std::string clicked = (co_await clicks->NextOrBack())->name;
    // The object's name decides: any other name, such as that of the cancel button, ends the
    // entry. Renaming the button in the panel would turn each payment into a cancellation.
    if (clicked != "Button_Buy_Credits") co_return false;
    // Checked anew at each press, so a visit to the shop that didn't bring enough leads there
    // again, and the join is reached only once this returns false.
    if (!PurchaseFlowLogic::DisplayCreditPurchase(record->entryFee)) break;
    co_await BuyCredits();
    // Drops presses that piled up during the purchase; otherwise an old one could confirm the fee
    // without a new decision.
    clicks->PopAll();
  }
  // Locked until the server replies, so that a second press can't join again.
  tournamentConfirmationPanel->LockChoice();
  co_return co_await Join();
}

Routine TournamentEntryCommand::BuyCredits() {
  // Needs a name: it lasts until the purchase flow has returned, while an unnamed temporary would
  // end on this line.
  const Covered below{tournamentConfirmationPanel};
  co_await Call(PurchaseFlowCommand::CreateForShortBalance(this, InAppSubPanel::Credits));
}

Ref<JoinTournamentRequest> TournamentEntryCommand::RequestToJoin() const {
  const auto request = New<JoinTournamentRequest>();
  request->tournamentId = selectedTournament->id;
  request->swingDeviceType = SwingDeviceManager::swingDeviceMode();
  // The toggle is read when the request is built, so a later change isn't sent.
  request->optInDecision = tournamentConfirmationPanel->GetPlayerOptInDecision();
  request->tournamentCode = enteredTournamentCode;
  request->hiddenTournamentCode = hiddenTournamentCode;
  return request;
}

RoutineOf<bool> TournamentEntryCommand::Join() {
  const auto request = RequestToJoin();
  // The ineligible error is left out of the messages shown by `Send`, because it is handled below,
  // where it may turn out that the player is already in.
  const bool hasJoined = co_await Send(this, request,
                                       {.message = GetExpandedString("webrequest.joiningTourney"),
                                        .shouldShowFailure = Except(JoinTournamentRequest::INELIGIBLE_ERROR)});
  PollGameServerEventsCommand::PollEventsImmediately();  // updates the balance at once
  // The entry goes on only if the new status has arrived as well, since `RunInternal` reads from
  // it whether the round can start.
  if (hasJoined) co_return co_await Refresh(ShowFailure::Yes);
  if (request->errorCode != JoinTournamentRequest::INELIGIBLE_ERROR) {
    co_await Refresh(ShowFailure::No);  // the player may have joined although the reply was lost
    co_return false;
  }
  // The server also refuses players who have already joined, for example if the reply to an earlier request was lost.
  if (co_await Refresh(ShowFailure::Yes) && !IsOutside()) co_return true;
  // Only chooses the message. An end at this very moment counts as over, and a tournament without
  // an end date doesn't.
  const bool isOver = selectedTournament->endDate && *selectedTournament->endDate <= DateTime::UtcNow();
  co_await Call(ErrorDialogCommand::Create(this, ZuzuStrings::Sorry(),
                                           GetExpandedString(isOver ? "tournamentIsOver" : "tournamentIneligible")));
  co_return false;
}

// Copies only the reason and the status into the shared tournament; the detailed record isn't
// touched. Returns whether the data arrived, not whether the player is in, so callers that need
// this ask `IsOutside` afterwards.
RoutineOf<bool> TournamentEntryCommand::Refresh(ShowFailure showFailure) {
  const auto request = New<GetTournamentInfoRequest>(selectedTournament->id, PlayerLogic::CurrentPlayer()->csUserId);
  // The quiet form also does without automatic retries; it follows a failed join, whose error has
  // been dealt with already.
  const bool isTold = showFailure == ShowFailure::Yes;
  const bool isThere = co_await Send(this, request,
                                     {.message = GetExpandedString("webrequest.updatingTourney"),
                                      .showFailureMessage = isTold,
                                      .allowAutoRetry = isTold});
  // A reply without tournament data counts as a failure and leaves the old status in place.
  if (!isThere || !request->response->tournamentData) co_return false;
  selectedTournament->reason = request->response->tournamentData->reason;
  selectedTournament->status = request->response->tournamentData->status;
  // Counts the player in locally, once. With 3 players the first refresh after the join gives 4,
  // and `isPlayerEntered` keeps a second refresh from making it 5. For other kinds of tournament
  // the cast gives null.
  if (auto* readyGo = dynamic_cast<ReadyGoTournamentData*>(&*selectedTournament);
      readyGo && !IsOutside() && !readyGo->isPlayerEntered) {
    readyGo->isPlayerEntered = true;
    ++readyGo->currentPlayers;
  }
  co_return true;
}

// ---- The round
static Ref<GameSetupRequest> RequestRound(const TournamentDataExpanded& tournament, const Round& round) {
  const auto request = New<GameSetupRequest>();
  request->tournamentId = tournament.id;
  // Relies on `SetUpRound` having checked that the round has a course.
  request->courseId = round.course->id;
  request->holes = GameLogic::ConvertCourseModeToHoleString(round.courseMode);
  request->gameMode = GameMode::Ranked;
  // Each type other than stroke play is sent as a skill challenge.
  request->gameType = tournament.type == TournamentType::StrokePlay ? GameType::StrokePlay : GameType::SkillChallenge;
  request->swingDeviceType = SwingDeviceManager::swingDeviceMode();
  return request;
}

Routine TournamentEntryCommand::SetUpRound() {
  // Looked up again, since the sign-up has waited for the player and the server since the first
  // lookup.
  const auto tournament = Record();
  if (!tournament) co_return;
  const std::size_t place = std::size_t(std::max(tournament->currentRound - 1, 0));
  // Also covers an empty list: round 1 gives place 0, and 0 >= 0 ends the run.
  if (place >= tournament->rounds.size() || !tournament->rounds[place].course) co_return;

  const auto request = RequestRound(*tournament, tournament->rounds[place]);
  const GameCreation creation = co_await CreateGame(Ref<BaseCommand>(this), request);
  // Other outcomes leave `FAILED`, even after the visit to the equipment screen, so this run then
  // reports no game to play.
  if (creation == GameCreation::Ready) result = Result::PLAY;
  if (creation == GameCreation::OtherClubsWanted) co_await UpdateClubs();
}

Routine TournamentEntryCommand::UpdateClubs() {
  PanelLogic::SetPanelVisibility(tournamentConfirmationPanel, false);
  co_await Call(TopEquipmentCommand::CreateWithoutZazUrazLink(this));
}
