/*
 * Runs the tournament wizard as a loop over pages. Load fetches the settings and the club,
 * ShowPanels builds the menu, and RunPage runs one page and returns a Step that says where to go
 * next. The pages share one tournament through the desk, so entries survive moving between them.
 * Publish sends the result; if its reply is lost, the request is kept in unanswered until
 * FetchOutcome learns from the server whether the tournament exists.
 */
#include "clubs/tournaments/CountryClubCreateTournamentCommand.h"

#include "clubs/ClubLoading.h"
#include "clubs/tournaments/CountryClubCreateTournamentLogic.h"
#include "clubs/tournaments/CountryClubGetCoursesCommand.h"
#include "clubs/tournaments/details/CCTournamentsCreateDetailsCommand.h"
#include "clubs/tournaments/extras/CCTournamentsCreateExtrasCommand.h"
#include "clubs/tournaments/publish/CCTournamentsCreatePublishCommand.h"
#include "clubs/tournaments/purse/CCTournamentsCreatePurseCommand.h"
#include "clubs/tournaments/rounds/CCTournamentsCreateRoundsCommand.h"
#include "core/events/ApplicationEventManager.h"
#include "core/strings/StringTable.h"
#include "core/strings/ZuzuStrings.h"
#include "engine/data/Text.h"
#include "engine/ui/controls/Button.h"
#include "menu/header/HeaderEntry.h"
#include "menu/title/BackdropCoverCommand.h"
#include "net/api/clubs/CCCreateTournamentRequest.h"
#include "net/api/clubs/CCGetCourseSettingsRequest.h"
#include "net/api/clubs/GetCountryClubInfoRequest.h"
#include "net/api/tournaments/GetActiveCountryClubTournamentsRequest.h"
#include "net/transport/Send.h"
#include "net/transport/store/ApiError.h"
#include "services/AmplitudeManager.h"
#include "state/player/PlayerLogic.h"
#include "tournaments/TournamentLogic.h"
#include "ui/OwnPanel.h"
#include "ui/dialogs/ConfirmDialogCommand.h"
#include "ui/dialogs/UnsavedWork.h"
#include "ui/look/ColorLogic.h"

using StringTable::GetExpandedString;
using StringTable::GetString;

Routine CountryClubCreateTournamentCommand::RunInternal() {
  if (!co_await Load()) co_return;
  ShowPanels();
  UnsavedWork::Guard(this, [this] { return HasEntries(); });
  // The first step opens Details, the default page of Step. If Publish returns false, the step
  // still names the publish page, so that page opens again.
  for (Step step{Way::Go}; step.way != Way::Leave;) {
    step = co_await RunPage(step.page);
    if (step.way == Way::Publish && co_await Publish()) co_return;
  }
}

// ---- Setup
RoutineOf<bool> CountryClubCreateTournamentCommand::Load() {
  // Created before the first request because the course settings are stored in it.
  desk.tournamentData = std::make_shared<CountryClubCreateTournamentData>();
  const auto settings = New<CCGetCourseSettingsRequest>();
  if (!co_await Send(this, settings, GetString("webrequest.countryclubcoursesettings"))) co_return false;
  desk.tournamentData->HandleCourseSettings(*settings->response);

  const auto club = New<GetCountryClubInfoRequest>(PlayerLogic::CurrentPlayer()->csCountryClubId);
  if (!co_await Send(this, club, GetString("webrequest.getclubinfo"))) co_return false;  // the pages need its level
  desk.clubData = club->response;
  AmplitudeManager::UpdateUserCountryClubProperties(*desk.clubData);
  co_return true;
}

void CountryClubCreateTournamentCommand::ShowPanels() {
  const auto handle = HeaderCommand::TemplateAllExceptCC();
  handle->Init("Tournaments.Create", HeaderMode::Sub);
  handle->onBackButton.Add(this, &CountryClubCreateTournamentCommand::OnBackButton);
  HeaderEntry::Show(this, handle);

  BackdropCoverCommand::CreateAndRun(this, ColorLogic::CountryClubs);
  navPanel = OwnPanel(this, CreateCT_NavPanel());
  navPanel->Activate(false);
  desk.menuPanel = OwnPanel(this, CreateCCTournamentsCreateMenuPanel());
  desk.menuPanel->Init();
  clicks = desk.menuPanel->CreateClickListener();
  clicks->Attach(navPanel->backButton);
}

// Publishing can't be interrupted.
void CountryClubCreateTournamentCommand::OnBackButton() {
  // The header's button is turned into a press of the back key, so both take the same path through
  // RunPage. Between pages there is no active command, and the press is ignored.
  if (activeCommand && !IsInputLocked()) clicks->FakeClick(ApplicationEventManager::AndroidBackKeyObject());
}

bool CountryClubCreateTournamentCommand::HasEntries() const {
  // An active page may hold entries that aren't saved yet, so it is asked first. Between pages the
  // stored flag is enough.
  return activeCommand ? activeCommand->HasEntries() : desk.tournamentData->hasEntries;
}

// ---- The pages
Ref<ClubTournamentPage> CountryClubCreateTournamentCommand::CreatePage(Page page) {
  switch (page) {
    case Page::Details: return ClubTournamentPage::Create<CCTournamentsCreateDetailsCommand>(this, desk);
    case Page::Rounds: return ClubTournamentPage::Create<CCTournamentsCreateRoundsCommand>(this, desk);
    case Page::Extras: {
      const auto extras = ClubTournamentPage::Create<CCTournamentsCreateExtrasCommand>(this, desk);
      // The first extras page gets true, and the exchange makes later ones get false.
      extras->firstRun = std::exchange(firstTimeSetupExtras, false);
      return extras;
    }
    case Page::Purse: return ClubTournamentPage::Create<CCTournamentsCreatePurseCommand>(this, desk);
    case Page::Publish: break;
  }
  return ClubTournamentPage::Create<CCTournamentsCreatePublishCommand>(this, desk);
}

RoutineOf<CountryClubCreateTournamentCommand::Step> CountryClubCreateTournamentCommand::RunPage(Page page) {
  desk.menuPanel->SetActiveButton(page);
  // Clicks left over from the page before must not act on this one.
  clicks->PopAll();
  activeCommand = CreatePage(page);
  activeCommand->Run();

  const auto isOver = [this] { return activeCommand->GetState() >= State::Exited; };
  std::optional<Page> chosen;
  while (!chosen && !isOver()) {
    // Either the page ends by itself, through its own button for example, or a click arrives. If
    // both have happened, the end of the page wins.
    co_await Until([&] { return isOver() || !clicks->IsEmpty(); });
    if (isOver()) break;
    const Ref<GameObject> clicked = clicks->Pop();
    if (clicked == ApplicationEventManager::AndroidBackKeyObject()) {
      // Exit makes isOver true and so ends the loop with no page chosen, which leads to Way::Leave
      // below.
      if (co_await MayLeave()) activeCommand->Exit();
      continue;
    }
    const auto tab = desk.menuPanel->PageOf(clicked);
    // A tab counts only if it belongs to another page and the current page has finished loading.
    if (tab && *tab != page && desk.menuPanel->acceptInput) chosen = tab;
    if (!chosen) desk.menuPanel->SetActiveButton(page);  // The click has highlighted another tab.
  }
  // Tabs stay blocked until the next page calls SetReady.
  desk.menuPanel->EnableInput(false);
  // The page saves its entries as it exits, so this must come before the checks below that read
  // the tournament.
  if (chosen) activeCommand->Exit();
  // Both values are read here because the page is destroyed next.
  const bool goesOn = activeCommand->result == ClubTournamentPage::CommandResult::Next;
  const bool wasShown = activeCommand->IsReady();
  // The member is cleared before Destroy, so HasEntries and OnBackButton can't reach a page that
  // is going away.
  std::exchange(activeCommand, nullptr)->Destroy();
  // If a page can't be loaded, the wizard returns to the last page that was shown.
  if (!wasShown) co_return lastShown ? Step{Way::Go, *lastShown} : Step{};
  lastShown = page;
  // Going from Details to Purse skips Rounds, so the courses are refreshed here. Going to Rounds
  // itself needs no refresh. If it fails, Details opens again.
  const bool passesCourses = page == Page::Details && chosen && *chosen > Page::Rounds;
  if (passesCourses && !co_await RefreshCourses()) co_return Step{Way::Go, page};
  // If the club can't hold the tournament, the purse page opens instead and explains why.
  if (chosen == Page::Publish && !desk.tournamentData->CanBeHeld()) chosen = Page::Purse;
  if (chosen) co_return Step{Way::Go, *chosen};
  // A page left without its own button ends the wizard rather than opening the page before.
  if (!goesOn) co_return Step{};
  if (page == Page::Publish) co_return Step{Way::Publish, page};
  // Rounds is 1, for example, so its successor is 2, Extras. Publish has returned above, so the
  // sum stays within the enum.
  const Page next = Page(int(page) + 1);
  desk.menuPanel->EnableButton(next);
  co_return Step{Way::Go, next};
}

// A page that is still loading can be left without a question.
RoutineOf<bool> CountryClubCreateTournamentCommand::MayLeave() {
  // HasEntries also saves the page, so the answer covers what has just been typed.
  if (!activeCommand->IsReady() || !HasEntries()) co_return true;
  const bool isConfirmed = co_await UnsavedWork::MayBeLost(Ref<BaseCommand>(this));
  clicks->PopAll();  // ignores presses on the header's back button behind the dialog
  co_return isConfirmed;
}

// The game type may have changed, and the player skips the page that would reload the courses.
RoutineOf<bool> CountryClubCreateTournamentCommand::RefreshCourses() {
  const auto courses = co_await Call(CountryClubGetCoursesCommand::Create(this, desk.tournamentData));
  CountryClubCreateTournamentLogic::ReplaceUnfitCourses(*desk.tournamentData);
  co_return courses->result == CountryClubGetCoursesCommand::CommandResult::Success;
}

// ---- Publishing
Routine CountryClubCreateTournamentCommand::Tell(std::string textKey, bool isOfClub) {
  const auto dialog =
      ConfirmDialogCommand::Create(this, GetExpandedString("CC.tournaments.maxReachedTitle"),
                                   GetExpandedString(textKey), ToUpper(ZuzuStrings::panelCloseButtonText()), "");
  dialog->displayType = isOfClub ? DialogDisplayType::CC : DialogDisplayType::Normal;
  co_await Call(dialog);
}

RoutineOf<bool> CountryClubCreateTournamentCommand::Publish() {
  // An earlier request may have succeeded unnoticed. If the club's list shows its tournament, the
  // wizard is done. If the list can't be loaded, unanswered stays set and nothing is sent. If the
  // tournament isn't there, unanswered has been cleared and a new request may follow.
  if (unanswered && co_await FetchOutcome()) co_return true;
  if (unanswered) co_return false;  // a second request might pay the purse twice
  const CountryClubCreateTournamentData& tournament = *desk.tournamentData;
  if (!PlayerLogic::HasEnoughCredits(tournament.purse)) {
    co_await Tell("CC.tournaments.notEnoughCredits", false);
    co_return false;
  }
  // Builder credits matter only if a round uses a custom course.
  if (tournament.builderCredits < 1 && CountryClubCreateTournamentLogic::HasCustomCourse(tournament)) {
    co_await Tell("CC.tournaments.notEnoughBuilderCredits", true);
    co_return false;
  }
  const auto request = tournament.RequestData();
  // Taken before sending, because the purse is booked against this mark, either below or later in
  // FetchOutcome.
  balance = BalanceMark::Now();
  const bool isMade = co_await Send(
      this, request, {.message = GetExpandedString("webrequest.createTournament"), .showFailureMessage = false});
  const bool isFull = request->apiErrorCode == ApiError::CCTourney_MaxFreeTourneys ||
                      request->apiErrorCode == ApiError::CCTourney_MaxPaidTourneys;
  const bool isRefused = request->apiErrorCode != ApiError::None;
  // Without a network the request never left, so it can't have created a tournament and the player
  // may simply try again.
  const bool wasSent = request->transportError != Request::TransportError::NoNetwork;
  // No success and no error code, although the request went out: the outcome is unknown and has to
  // be looked up.
  if (!isMade && !isRefused && wasSent) {  // the answer was lost, or the player gave up waiting for it
    unanswered = request;
    co_return co_await FetchOutcome();
  }
  // A full club closes only the kind it refused: canHaveFee for a tournament with an entry fee,
  // otherwise canBeFree.
  if (isMade) {
    balance.SpendCredits(request->purse);
  } else if (isFull) {
    (tournament.entryFee ? desk.tournamentData->canHaveFee : desk.tournamentData->canBeFree) = false;
    co_await Tell("CC.tournaments.maxReachedBody", true);
  } else if (request->apiErrorCode == ApiError::CountryClub_NotMember) {
    co_await ClubLoading::EndMembership(Ref<BaseCommand>(this), desk.clubData->name);
  }
  // A player who is no longer in the club is done as well. Other failures return to the publish
  // page.
  co_return isMade || !PlayerLogic::InCountryClub();
}

// The tournament exists if the club's list has a new one with its name.
RoutineOf<bool> CountryClubCreateTournamentCommand::FetchOutcome() {
  const std::int32_t creator = PlayerLogic::CurrentPlayer()->csUserId;
  const auto request = New<GetActiveCountryClubTournamentsRequest>(creator);
  // The tournament may not have started yet, and without this it could be missed.
  request->includeFuture = true;
  // Returning before the exchange keeps the request in unanswered, so the next attempt to publish
  // asks again.
  if (!co_await Send(this, request, GetString("webrequest.gettingclubtournaments"))) co_return false;
  const auto sent = std::exchange(unanswered, nullptr);
  // The name alone isn't enough: an older tournament of the same name is already known to
  // TournamentLogic and is left out.
  const bool isMade = std::ranges::any_of(request->response->countryClubTournamentData, [&](const auto& tournament) {
    return tournament->creatorCsUserId == creator && tournament->name == sent->name &&
           !TournamentLogic::GetCountryClubTournamentData(tournament->id);
  });
  if (isMade) balance.SpendCredits(sent->purse);
  co_return isMade;
}
