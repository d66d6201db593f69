/*
 * Runs the tournament home screen as a loop: a step loads data or shows a page, waits for the
 * player, and returns the `Next` step, until one returns Leave. A `target`, made from a deep link
 * or by ReloadAndOpen after a sign-up, tells Load which page and tournament to open, and is
 * cleared once it has been used. The pages read the shared lists of `TournamentLogic`, which Load
 * fills before it builds `homePanel`. `hasOnlyClub` marks the state in which the club's
 * tournaments alone were loaded; the others follow when the player moves to another page.
 */
#include "tournaments/home/TournamentHomeCommand.h"

#include "account/verification/AgeVerificationCommand.h"
#include "clubs/CountryClubDeepLinks.h"
#include "clubs/courses/CountryClubCreateCourseHomeCommand.h"
#include "clubs/tournaments/CountryClubCreateTournamentCommand.h"
#include "core/config/MobileConfigVars.h"
#include "core/strings/ZuzuStrings.h"
#include "engine/data/Guid.h"
#include "menu/header/HeaderEntry.h"
#include "net/api/tournaments/GetTournamentListRequest.h"
#include "net/errors/ErrorDialogCommand.h"
#include "services/ErrorTrackingManager.h"
#include "shop/promotions/PromoAsset.h"
#include "state/devices/SwingDeviceManager.h"
#include "state/player/PlayerRules.h"
#include "tournaments/BaseTournamentData.h"
#include "tournaments/ReadyGoTournamentData.h"
#include "tournaments/TournamentData.h"
#include "tournaments/TournamentDialogs.h"
#include "tournaments/TournamentLogic.h"
#include "tournaments/calendar/TournamentSwingDeviceCommand.h"
#include "tournaments/card/TournamentDetailCommand.h"
#include "tournaments/entry/EntryQuestions.h"
#include "tournaments/entry/TournamentEntryCommand.h"
#include "tournaments/home/LoadTournaments.h"
#include "tournaments/home/TournamentHomePanel.h"
#include "tournaments/lists/TournamentSelectionCommand.h"
#include "tournaments/mine/TournamentPrivateCommand.h"
#include "tournaments/past/TournamentPastResultsCommand.h"
#include "tutorial/tours/FTEMessageCommand.h"
#include "ui/Covered.h"
#include "ui/OwnPanel.h"
#include "ui/PanelLogic.h"

using Category = TournamentHomeDeepLink::Category;

// Turns the link into a `target`. With any other kind of link the target stays empty, and the
// screen opens on the featured page.
Ref<TournamentHomeCommand> TournamentHomeCommand::Create(BaseCommand* parent, const DeepLink& link) {
  const auto command = TypedBaseCommand::Create(parent);
  if (const auto* home = dynamic_cast<const TournamentHomeDeepLink*>(&link)) {
    command->target = *home;
    command->returnPanel = home->returnPanel;
  } else if (dynamic_cast<const CountryClubTournamentsDeepLink*>(&link)) {
    // A club link has a type of its own, so it is translated into the category that Load and
    // ShowList understand.
    command->target.emplace().type = Category::CountryClub;
    command->target->allowFTE = link.allowFTE;
  }
  return command;
}

Routine TournamentHomeCommand::RunInternal() {
  ShowHeader();
  for (Next next = Next::Reload; next != Next::Leave;) {
    // The other pages need lists that aren't loaded yet. Reload is exempt because Load decides for
    // itself what to fetch.
    if (hasOnlyClub && next != Next::CountryClub && next != Next::Reload) next = co_await LoadOthers(next);
    switch (next) {
      // Reached when LoadOthers has just returned Leave; the loop's own condition stops the other
      // cases.
      case Next::Leave: break;
      case Next::Reload: next = co_await Load(); break;
      case Next::Featured: next = co_await ShowFeatured(); break;
      case Next::MyTournaments: next = co_await ShowMyTournaments(); break;
      // The remaining values are the list pages, and each needs a row in the table of ShowList.
      default: next = co_await ShowList(next); break;
    }
  }
}

void TournamentHomeCommand::ShowHeader() {
  HeaderEntry::Show(this, HeaderCommand::TemplateAllExceptCC(), "PlayMenu.Tournaments");
}

// Records where to go after this screen. A plain Next::Leave ends the loop without touching
// `curState`.
TournamentHomeCommand::Next TournamentHomeCommand::LeaveFor(SubState state) {
  curState = state;
  return Next::Leave;
}

// ---- Loading
// Returns the name of the featured group, which labels the first tab; empty without a group, nullopt on failure.
static RoutineOf<std::optional<std::string>> LoadFeaturedGroupName(Ref<BaseCommand> owner) {
  const auto* configured = TournamentLogic::TryGetFeatureTournamentGroup();
  if (!configured) co_return "";
  // Copied, so that nothing after the wait depends on the pointer into the configuration.
  const MobileConfig::FeaturedTournamentGroup group = *configured;
  const auto tournaments = co_await LoadTournaments::OfGroup(owner, group.groupName);
  if (!tournaments) co_return std::nullopt;
  // A group without tournaments gets no label, just as if none were configured.
  co_return tournaments->AnyByTournamentType() ? StringTable::GetString(group.clientDisplayName) : "";
}

RoutineOf<TournamentHomeCommand::Next> TournamentHomeCommand::Load() {
  // The old panel goes first, as it shows data that is about to be replaced. It also means there
  // is no panel if loading fails.
  PanelLogic::DestroyPanel(homePanel);
  // True for a link to the club, and also after a sign-up from the club list, because
  // ReloadAndOpen then sets the same category.
  hasOnlyClub = target && target->type == Category::CountryClub;
  if (hasOnlyClub) {
    if (!co_await LoadTournaments::OfClub(Ref<BaseCommand>(this))) co_return Next::Leave;
    homePanel = OwnPanel(this, CreateTournamentHomePanel());
    homePanel->Init("");
    // The target is kept, so that ShowList can hand its tournament to the club page.
    co_return Next::CountryClub;
  }
  const bool isLoaded = co_await LoadTournaments::All(Ref<BaseCommand>(this));
  if (!isLoaded) co_return Next::Leave;
  const auto groupName = co_await LoadFeaturedGroupName(Ref<BaseCommand>(this));
  if (!groupName) co_return Next::Leave;
  // With a device there is no home panel; another command takes over, and its result decides how
  // to go on.
  if (SwingDeviceManager::IsDeviceMode()) co_return co_await PlayWithDevice();

  homePanel = OwnPanel(this, CreateTournamentHomePanel());
  homePanel->Init(*groupName);
  // A target with neither a page nor a tournament, as LoadOthers makes it, opens the featured page
  // and merely carries `allowFTE`.
  if (target && (target->type != Category::None || !target->tournamentId.empty())) {
    co_return co_await ShowLinked(*target);
  }
  // Without a target the player opened the screen normally, so the tour is allowed.
  const bool allowsTour = !target || target->allowFTE;
  target.reset();
  if (allowsTour && FTELogic::ShowTournamentsMainFte()) {
    FTEMessageCommand::Create(this, MessageTours::TournamentsMain)->RunAndDestroy();
  }
  co_return Next::Featured;
}

// Loads all lists when the player leaves a club page that a link has opened.
RoutineOf<TournamentHomeCommand::Next> TournamentHomeCommand::LoadOthers(Next wanted) {
  // Replaces the club target, so that Load fetches everything this time, and keeps the tour from
  // interrupting the player's move to another page.
  target.emplace().allowFTE = false;
  const Next loaded = co_await Load();
  // Featured means that Load went through with nothing special to open, so the wanted page
  // follows. For example, ReadyGo stays ReadyGo, but after a failed load Leave is passed on.
  co_return loaded == Next::Featured ? wanted : loaded;
}

// Reloads all lists, since the status of any tournament may have changed. Then opens the given tournament again.
TournamentHomeCommand::Next TournamentHomeCommand::ReloadAndOpen(const std::string& tournamentId, Category page,
                                                                 TournamentType type) {
  // Starts from a fresh target, so nothing is left over from an earlier link, such as
  // `returnToMainOnExit`.
  target.emplace();
  target->allowFTE = false;
  target->type = page;
  target->tournamentType = type;
  target->tournamentId = tournamentId;
  return Next::Reload;
}

RoutineOf<TournamentHomeCommand::Next> TournamentHomeCommand::PlayWithDevice() {
  const auto device = co_await Call(TournamentSwingDeviceCommand::Create(this));
  switch (device->result) {
    case TournamentSwingDeviceCommand::CommandResult::Play: co_return LeaveFor(SubState::PlayGame);
    // Load runs again and, if the device mode still holds, returns here with fresh data.
    case TournamentSwingDeviceCommand::CommandResult::SignUp: co_return Next::Reload;
    case TournamentSwingDeviceCommand::CommandResult::Close: co_return Next::Leave;
  }
  co_return Next::Leave;
}

// ---- Links
// The tournaments to step through from a linked one: first those of its kind, then all of its type.
static std::vector<std::shared_ptr<BaseTournamentData>> GetSimilarTournaments(TournamentType type,
                                                                              EventCalendarType eventType) {
  std::vector<std::shared_ptr<BaseTournamentData>> similar;
  const auto add = [&](const auto& records) {
    for (const auto& [id, record] : records) {
      if (record->type == type) similar.push_back(record);
    }
  };
  if (eventType == EventCalendarType::Bracket) add(*TournamentLogic::activeBracketDetailsDataMap);
  if (eventType == EventCalendarType::ReadyGo) add(*TournamentLogic::activeReadyGoDetailsDataMap);
  add(*TournamentLogic::tournamentDetailsDataMap);
  return similar;
}

// Takes the link by value, because `target`, from which it comes, is reset below while the link is
// still needed.
RoutineOf<TournamentHomeCommand::Next> TournamentHomeCommand::ShowLinked(TournamentHomeDeepLink link) {
  switch (link.type) {
    // For the list pages the target stays set: ShowList reads the type and the tournament from it
    // and then clears it.
    case Category::ReadyGo: co_return Next::ReadyGo;
    case Category::Bracket: co_return Next::Bracket;
    case Category::LimitedTime: co_return Next::LimitedTime;
    case Category::CountryClub: co_return Next::CountryClub;
    case Category::None:
    case Category::Tournament: break;
  }
  // Cleared before a card opens, so a target found afterwards must come from ReloadAndOpen.
  target.reset();
  homePanel->ShowFeaturedPage(*TournamentLogic::featuredTournament, *TournamentLogic::recommendTournamentList);
  Next next = Next::Featured;
  // A tournament that was already resolved for the link takes precedence over the id. Other links
  // are looked up by id.
  if (const Tournament linked = *TournamentLogic::deepLinkTournament; linked && link.type == Category::Tournament) {
    next = co_await ShowTournamentDetails(linked, GetSimilarTournaments(linked->type, link.eventType));
  } else if (!link.tournamentId.empty()) {
    next = co_await ShowLinkedTournament(link.tournamentId);
  } else {
    co_return next;
  }
  // Carries the wish over to the target for the reload, so closing the reopened card can still
  // leave the screen.
  if (next == Next::Reload && target) target->returnToMainOnExit = link.returnToMainOnExit;
  // Featured means the card was closed, and a reload without an id means it was outdated. In both
  // cases there is nothing left to show, so a link that asks to return to the main screen leaves.
  // After a sign-up the id is set, and the reload goes ahead.
  const bool isClosed = next == Next::Featured || (next == Next::Reload && target && target->tournamentId.empty());
  co_return (isClosed && link.returnToMainOnExit) ? Next::Leave : next;
}

RoutineOf<TournamentHomeCommand::Next> TournamentHomeCommand::ShowLinkedTournament(std::string id) {
  Guid guid;
  // Reading the id and writing it again gives it the format of the map keys. An unreadable id ends
  // in the same dialog as an unknown tournament.
  const Tournament linked = ReadText(id, guid) ? TournamentLogic::GetTournamentDataFromAll(ToText(guid)) : nullptr;
  if (linked) co_return co_await ViewTournamentDetails(linked);
  co_await Call(ErrorDialogCommand::Create(this, StringTable::GetString("error.header.unexpectedError"),
                                           StringTable::GetString("error.text.inactiveTournament"), ZuzuStrings::Ok()));
  co_return Next::Featured;
}

// ---- The featured page
static std::shared_ptr<TournamentDataExpanded> FindDetails(const std::string& id) {
  const auto found = TournamentLogic::tournamentDetailsDataMap->find(id);
  return found == TournamentLogic::tournamentDetailsDataMap->end() ? nullptr : found->second;
}
// Null if there is no featured promotion or if its details are missing, so callers have to check.
static std::shared_ptr<TournamentDataExpanded> Featured() {
  const auto& promo = *TournamentLogic::featuredTournament;
  return promo ? FindDetails(promo->target) : nullptr;
}
// The tournaments the player can step through on a card: the featured one first, then the
// recommended ones in their order. Those without details are left out.
static std::vector<std::shared_ptr<BaseTournamentData>> GetFeaturedAndRecommendedTournamentList() {
  std::vector<std::shared_ptr<BaseTournamentData>> list;
  if (const auto featured = Featured()) list.push_back(featured);
  for (const auto& promo : *TournamentLogic::recommendTournamentList) {
    if (const auto recommended = FindDetails(promo->target)) list.push_back(recommended);
  }
  return list;
}

RoutineOf<TournamentHomeCommand::Next> TournamentHomeCommand::ShowFeatured() {
  // The promotion is passed on only if its details were found, since the status and the buttons
  // depend on them.
  homePanel->ShowFeaturedPage(Featured() ? *TournamentLogic::featuredTournament : nullptr,
                              *TournamentLogic::recommendTournamentList);
  // The page is filled once and then stays while the handlers return Featured.
  for (Next next = Next::Featured;;) {
    // Repeated before each wait, because a click handled in between may have led to a change of
    // status.
    if (const auto featured = Featured()) homePanel->UpdateFeaturedTournamentStatus(featured->status);
    const Ref<GameObject> clicked = co_await homePanel->clicks->NextOrBack();
    next = co_await HandleFeatured(clicked);
    if (next != Next::Featured) co_return next;
  }
}

// Finds out what was clicked, trying the tabs, then the entries of the list, then the single
// buttons. Returning Featured keeps the current page and waits for the next click.
RoutineOf<TournamentHomeCommand::Next> TournamentHomeCommand::HandleFeatured(Ref<GameObject> clicked) {
  using Tab = TournamentHomePanel::Tab;
  if (const auto tab = homePanel->TabOf(clicked)) {
    switch (*tab) {
      case Tab::Featured: co_return Next::Featured;
      case Tab::LimitedTime: co_return Next::LimitedTime;
      case Tab::ReadyGo: co_return Next::ReadyGo;
      case Tab::Brackets: co_return Next::Bracket;
      case Tab::CountryClub: co_return Next::CountryClub;
      case Tab::MyTournaments: co_return Next::MyTournaments;
    }
  }
  if (const auto* entry = homePanel->EntryOf(clicked)) {
    co_return co_await ShowTournamentDetails(entry->baseTournamentData, GetFeaturedAndRecommendedTournamentList());
  }
  if (clicked == homePanel->featuredTournament->learnMoreButton->gameObject) {
    // May pass null, for which ViewTournamentDetails shows a message.
    co_return co_await ViewTournamentDetails(Featured());
  }
  if (clicked == homePanel->featuredTournament->playNowSignUpButton->gameObject) co_return co_await EnterFeatured();
  if (clicked == homePanel->pastTournamentsButton->gameObject) {
    co_await TournamentPastResultsCommand::ShowInPlaceOf(homePanel, Ref<BaseCommand>(this),
                                                         EventCalendarType::EventCalendar);
  }
  // Also the way back from the past tournaments. The back key leaves the screen; clicks on
  // anything else change nothing.
  co_return clicked == ApplicationEventManager::AndroidBackKeyObject() ? Next::Leave : Next::Featured;
}

// ---- The other pages
RoutineOf<TournamentHomeCommand::Next> TournamentHomeCommand::ShowList(Next page) {
  using Result = TournamentSelectionCommand::Result;
  struct Page {
    Next next;
    EventCalendarType eventType;
    Category category;
  };
  // Connects a step of the loop with the event type of its list and with the category that reopens
  // it after a reload.
  static constexpr Page pages[] = {{Next::LimitedTime, EventCalendarType::EventCalendar, Category::LimitedTime},
                                   {Next::ReadyGo, EventCalendarType::ReadyGo, Category::ReadyGo},
                                   {Next::Bracket, EventCalendarType::Bracket, Category::Bracket},
                                   {Next::CountryClub, EventCalendarType::CountryClubs, Category::CountryClub}};
  // The result of the search is used without a check, so `page` must have a row in the table.
  const EventCalendarType eventType = std::ranges::find(pages, page, &Page::next)->eventType;
  const auto list = TournamentSelectionCommand::Create(this, homePanel, eventType);
  // Present on the first page after a link or a reload; tells the list which tournament to open.
  if (target) {
    list->type = target->tournamentType;
    list->allowFTE = target->allowFTE;
    list->tournamentId = target->tournamentId;
  }
  list->hasOnlyClub = hasOnlyClub;
  co_await Call(list);
  // Must come before the switch, since the sign-up case fills the target anew for the reload.
  target.reset();
  switch (list->result) {
    case Result::Close: co_return Next::Featured;
    case Result::MyTournaments: co_return Next::MyTournaments;
    // The event type is read back from the list command, because it names the list the player
    // chose, not the one opened here.
    case Result::OtherList: co_return std::ranges::find(pages, list->eventType, &Page::eventType)->next;
    case Result::SignUp:
      co_return ReloadAndOpen(list->tournamentId, std::ranges::find(pages, list->eventType, &Page::eventType)->category,
                              list->type);
    case Result::Play: co_return LeaveFor(SubState::PlayGame);
    case Result::CCJoinClub: co_return LeaveFor(SubState::CCJoinClub);
    case Result::CCCreateClub: co_return LeaveFor(SubState::CCCreateClub);
    case Result::CreateTournament: co_return co_await RunForClub(CountryClubCreateTournamentCommand::Create(this));
    case Result::CreateCourse: co_return co_await RunForClub(CountryClubCreateCourseHomeCommand::Create(this));
    case Result::Leave: co_return Next::Leave;
  }
  co_return Next::Leave;
}

// Runs a flow started from the club page with the home panel covered until the club's tournaments
// are loaded again, so something just created can appear in the list.
RoutineOf<TournamentHomeCommand::Next> TournamentHomeCommand::RunForClub(Ref<BaseCommand> flow) {
  const Covered below{homePanel};
  co_await Call(flow);
  // The result is ignored: if loading fails, the player still returns to the club page.
  co_await LoadTournaments::OfClub(Ref<BaseCommand>(this));
  co_return Next::CountryClub;
}

RoutineOf<TournamentHomeCommand::Next> TournamentHomeCommand::ShowMyTournaments() {
  using Result = TournamentPrivateCommand::CommandResult;
  const auto mine = co_await Call(TournamentPrivateCommand::Create(this, homePanel));
  switch (mine->result) {
    case Result::Play: co_return LeaveFor(SubState::PlayGame);
    case Result::LimitedTime: co_return Next::LimitedTime;
    case Result::ReadyGo: co_return Next::ReadyGo;
    case Result::Bracket: co_return Next::Bracket;
    case Result::CountryClub: co_return Next::CountryClub;
    case Result::Leave: co_return Next::Leave;
    // Handled like Featured, which leads back to a page that needs no further loading.
    case Result::Back:  // the tournaments couldn't be loaded
    case Result::Featured: break;
  }
  co_return Next::Featured;
}

// ---- Single tournaments
RoutineOf<TournamentHomeCommand::Next> TournamentHomeCommand::ViewTournamentDetails(Tournament tournament) {
  // A promotion may lack details, so null is an expected input here and ends in a message.
  if (!tournament) {
    ErrorTrackingManager::BreadCrumbAssert(false, "ShowTournamentDetails",
                                           "Attempting to show details from null incoming tournament data");
    co_await TournamentDialogs::ShowUnknownTournament(Ref<BaseCommand>(this));
    co_return Next::Featured;
  }
  // Sign-up comes before the card. A refusal for an ineligible player doesn't prevent the card
  // from being shown, so the details can still be read.
  if (tournament->status == PlayerTournamentStatus::NotEligible || PlayerLogic::UnBindedPlayer()) {
    const bool canEnter = co_await SignUpForTournament(tournament);
    // Asked again, because the player's state may have changed during the sign-up.
    if (!canEnter && PlayerLogic::UnBindedPlayer()) co_return Next::Featured;
  }
  co_return co_await ShowTournamentDetails(tournament, GetFeaturedAndRecommendedTournamentList());
}

// Closing the card leads back to the page below it.
RoutineOf<TournamentHomeCommand::Next> TournamentHomeCommand::ShowTournamentDetails(Tournament tournament,
                                                                                    std::vector<Tournament> list) {
  using Result = TournamentDetailCommand::Result;
  const auto card = TournamentDetailCommand::Create(this, tournament, list, TournamentLogic::CalendarType(*tournament));
  card->homePanel = homePanel;
  co_await Call(card);
  switch (card->result) {
    case Result::PLAY: co_return LeaveFor(SubState::PlayGame);
    // The player may have stepped to another tournament on the card, so the one shown last is
    // reopened, not the one passed in.
    case Result::SIGNUP: co_return ReloadAndOpen(card->ShownId(), Category::None, tournament->type);
    // The empty id makes Load open the featured page instead of a card.
    case Result::OUTDATED: co_return ReloadAndOpen("", Category::None, tournament->type);
    case Result::VIEW:
    case Result::CASHPLAY:
    case Result::BACK: break;
  }
  co_return Next::Featured;
}

RoutineOf<TournamentHomeCommand::Next> TournamentHomeCommand::EnterFeatured() {
  const auto featured = Featured();
  if (!featured) co_return Next::Featured;
  // The same condition as in ViewTournamentDetails, but here a refusal ends the attempt, as there
  // is no card to fall back on.
  if (featured->status == PlayerTournamentStatus::NotEligible || PlayerLogic::UnBindedPlayer()) {
    if (!co_await SignUpForTournament(featured)) co_return Next::Featured;
  }
  // Not shown again in this method: the player either leaves for the game or Load builds a new
  // panel.
  homePanel->Hide(true);
  const auto entry = co_await Call(TournamentEntryCommand::Create(this, featured));
  // Even a cancelled entry reloads, since the panel is hidden and the status may have changed.
  co_return entry->result == TournamentEntryCommand::Result::PLAY ? LeaveFor(SubState::PlayGame) : Next::Reload;
}

// Asks for the player's age if it is unknown, and shows why the player can't enter. Returns whether the player can.
RoutineOf<bool> TournamentHomeCommand::SignUpForTournament(Tournament tournament) {
  using Reason = PlayerTournamentStatusReason;
  using Display = AgeVerificationCommand::DISPLAYS;
  // The questions need the stored record; without one they are skipped and the player counts as
  // willing.
  const auto details = FindDetails(tournament->id);
  const Covered below{homePanel};
  bool isWilling = true;
  if (details && EntryQuestions::AreDue(*details)) {
    isWilling = co_await EntryQuestions::Ask(Ref<BaseCommand>(this), details);
  }
  // Checked after the questions, and stronger than their answers: a player outside the age limits
  // or in the wrong country is refused even if willing. Too young and too old share one message,
  // the country has its own.
  const bool isAge = tournament->reason == Reason::NotEnteredTooYoung || tournament->reason == Reason::NotEnteredTooOld;
  if (isAge || tournament->reason == Reason::NotEnteredInvalidCountry) {
    co_await Call(AgeVerificationCommand::Create(this, isAge ? Display::AgeError : Display::CountryError));
    co_return false;
  }
  co_return isWilling;
}
