/*
 * Runs the play menu until a result tells the main menu what to start. RunInternal builds the
 * cards, puts up the header, and then either follows a deep link or waits for clicks; both lead to
 * Activate, which sets the result at once or first runs a setup command through RunInFront. While
 * a setup runs, activeCommand points to it, and the back button and OnResume act differently
 * because of that. A setup left without a game keeps the result at Nothing, so the click loop
 * shows the cards again.
 */
#include "menu/TopMenuPlayCommand.h"

#include "engine/ui/DebugPass.h"
#include "entitystore/entry/MultiplayerGameCommand.h"
#include "entitystore/entry/MultiplayerGameOptionsCommand.h"
#include "entitystore/entry/MultiplayerJoinGameCommand.h"
#include "events/circle/WinnersCircleLogic.h"
#include "events/shootouts/card/ShootoutsMainMenuEntry.h"
#include "events/shootouts/card/ShootoutsMainMenuTestCommand.h"
#include "events/shootouts/model/ShootoutsLogic.h"
#include "menu/TopMenuPlayDesktopPanel.h"
#include "menu/header/HeaderCommand.h"
#include "menu/header/HeaderEntry.h"
#include "menu/links/PlayMenuDeepLinks.h"
#include "multiplayer/settings/GameModeCommand.h"
#include "play/game/select/GameSelectionCommand.h"
#include "shop/catalogue/purchase/PurchaseFlowCommand.h"
#include "social/invitations/ClientInvitationEntry.h"
#include "state/session/SessionLogic.h"
#include "tournaments/home/TournamentHomeCommand.h"
#include "tutorial/state/FTELogic.h"
#include "tutorial/tours/FTEMessageCommand.h"
#include "ui/device/DeviceLogic.h"
#include "venue/entry/CreateVelMoraGameCommand.h"

using Mode = TopMenuPlayEntryMode;

Ref<TopMenuPlayCommand> TopMenuPlayCommand::Create(BaseCommand* parent, const ShootoutsModelPtr& shootouts,
                                                   const DeepLinkPtr& deepLink) {
  const auto command = TypedBaseCommand::Create(parent);
  command->initialShootoutsModel = shootouts;
  command->deepLink = deepLink;
  return command;
}

Routine TopMenuPlayCommand::RunInternal() {
  // Must finish before CreatePanel, because the mode lists built there ask whether there is a
  // WinnersCircle event.
  co_await WinnersCircleLogic::LoadEvents(Ref<BaseCommand>(this));
  topMenuPlayPanel = Own(CreatePanel());
  // The first cards were made inside CreatePanel, before onNewCards had a listener, so they need
  // this direct call. Later calls come when the desktop's tab changes.
  StartShootoutCard();
  topMenuPlayPanel->onNewCards.Add(this, &TopMenuPlayCommand::StartShootoutCard);
  CreateHandle();
  // If a link was followed, the menu ends here, even if the setup it opened was left without a
  // game.
  if (co_await FollowDeepLink()) co_return;
  if (FTELogic::ShowGameModesFte()) {
    const bool isDesktop = DeviceLogic::IsDesktopBuild();
    const MessageTour& tour = isDesktop ? MessageTours::GameModesDesktop : MessageTours::GameModes;
    co_await Call(FTEMessageCommand::Create(this, tour));
  }
  co_await ClickLoop();
}

Ref<TopMenuPlayBasePanel> TopMenuPlayCommand::CreatePanel() const {
  if (DeviceLogic::IsDesktopBuild()) return CreateTopMenuPlayDesktopPanel();
  const auto panel = CreateTopMenuPlayPanel();
  panel->Init(OfferedModes());
  return panel;
}

// The shootout comes first during its rounds, otherwise second.
TopMenuLogic::Modes TopMenuPlayCommand::OfferedModes() const {
  TopMenuLogic::Modes modes = TopMenuLogic::DeviceOrder();
  const bool isOffered = ShootoutsLogic::ActiveShootout() && initialShootoutsModel &&
                         ShootoutsLogic::PlayerHasAccessToShootoutLandingPage();
  if (!isOffered) return modes;
  const auto phase = initialShootoutsModel->GetActivePhase();
  const bool isFirst = (phase && phase->ActiveOrProcessing()) || modes.empty();
  // Adding !isFirst moves the place by 0 or 1: outside the rounds, Courses and Tournaments become
  // Courses, Shootout, Tournaments. An empty list counts as first, since begin() + 1 would lie
  // beyond its end.
  modes.insert(modes.begin() + !isFirst, Mode::Shootout);
  return modes;
}

// The card is hidden until the shootout is loaded, and removed if that fails.
void TopMenuPlayCommand::StartShootoutCard() {
  // After a tab change the earlier command still belongs to a card that is gone, so it has to go
  // too before a new one starts.
  if (shootoutsMainMenuTestCommand) shootoutsMainMenuTestCommand->Destroy();
  const auto* card = topMenuPlayPanel->GetTopMenuPlayEntry(Mode::Shootout);
  if (!card || !initialShootoutsModel) return;
  card->gameObject->SetActive(false);
  const auto getCard = [display = Ref<ShootoutsMainMenuEntry>(PartOf<ShootoutsMainMenuEntry>(card->gameObject))] {
    display->gameObject->SetActive(true);
    return &*display;
  };
  shootoutsMainMenuTestCommand = ShootoutsMainMenuTestCommand::Create(this, initialShootoutsModel, getCard);
  shootoutsMainMenuTestCommand->onComplete.Add(
      this, [this](BaseCommand*) { topMenuPlayPanel->RemoveTopMenuPlayEntry(Mode::Shootout); });
  shootoutsMainMenuTestCommand->Run();
}
ShootoutsModelPtr TopMenuPlayCommand::ShootoutsModelOfCard() const {
  return shootoutsMainMenuTestCommand ? shootoutsMainMenuTestCommand->GetShootoutsModel() : nullptr;
}

void TopMenuPlayCommand::CreateHandle() {
  const auto handle = HeaderCommand::TemplateAllVisible();
  handle->Init("PlayMenu.Header", HeaderMode::Sub, ColorLogic::JexGreen);
  handle->forceFullAnimation = true;
  handle->onBackButton.Add(this, &TopMenuPlayCommand::OnBackButton);
  handle->onSoftCurrency.Add(this, [this] { StartRoutine(OpenPurchaseFlow(InAppSubPanel::Coins)); });
  handle->onHardCurrency.Add(this, [this] { StartRoutine(OpenPurchaseFlow(InAppSubPanel::Credits)); });
  HeaderEntry::Show(this, handle);
}
Routine TopMenuPlayCommand::OpenPurchaseFlow(InAppSubPanel page) {
  // A second tap finds the command suspended by the first and is ignored.
  if (!IsRunning()) co_return;
  // Comes before the flow is created: OnSuspend suspends the child commands, and the flow is going
  // to be one of them.
  Suspend();
  const auto flow = PurchaseFlowCommand::CreateForBalances(this, page);
  flow->disableParentOnSaveAccountPrompt = false;
  co_await Call(flow);
  ResumeMany({this});  // The flow may already have resumed this command.
}

void TopMenuPlayCommand::OnSuspend() {
  SuspendChildCommands();
  if (topMenuPlayPanel) topMenuPlayPanel->Activate(false);
}
void TopMenuPlayCommand::OnResume() {
  ResumeChildCommands();
  // Resuming the children has woken the lobby as well, but it must stay suspended while a setup
  // covers the cards. For the same reason the panel then stays hidden.
  if (activeCommand) SuspendMany({developersLobby});
  if (topMenuPlayPanel) topMenuPlayPanel->Activate(!activeCommand);
}

RoutineOf<bool> TopMenuPlayCommand::FollowDeepLink() {
  Mode mode = Mode::Courses;
  if (const auto game = std::dynamic_pointer_cast<GameModeDeepLink>(deepLink)) {
    // An active shootout can take precedence over the linked mode. If it then has no card, the
    // link is dropped; there is no fallback to gameMode.
    const bool toShootout = game->prioritzeShowdown && !SessionLogic::ActiveShootoutId().empty();
    mode = toShootout ? Mode::Shootout : game->gameMode;
    if (!topMenuPlayPanel->GetTopMenuPlayEntry(mode)) co_return false;
  } else if (!std::dynamic_pointer_cast<SinglePlayerCourseSelectionDeepLink>(deepLink)) {
    // Also reached with a null link, as both casts then give null.
    co_return false;
  }
  co_await Activate(mode);
  co_return true;
}

Routine TopMenuPlayCommand::ClickLoop() {
  const auto clicks = topMenuPlayPanel->clicks;
  if constexpr (DebugPass::isBuilt) {
    developersLobby = MultiplayerGameOptionsCommand::Create(this);
    // The lobby shares the listener of the cards, so its clicks arrive in the loop below.
    developersLobby->Init(clicks);
    developersLobby->Run();
  }
  while (result == Result::Nothing) {
    // RunInFront leaves the panel hidden, so it is shown again here at the start of each round.
    topMenuPlayPanel->Activate(true);
    const Ref<GameObject> clicked = co_await clicks->NextOrBack();
    if (const TopMenuPlayEntry* card = topMenuPlayPanel->EntryOf(clicked)) {
      *TopMenuLogic::focusedCardIndex = card->index;
      co_await Activate(card->mode);
    } else if (!co_await PlayFromDevelopersLobby(clicked)) {
      ChooseHome();
    }
  }
}
void TopMenuPlayCommand::OnBackButton() {
  // With a setup open, back leaves just that setup, and the routine waiting in RunInFront goes on.
  // Otherwise the click loop is still waiting for a click and wouldn't notice the new result, so
  // the command itself has to exit.
  if (activeCommand) return activeCommand->Exit();
  ChooseHome();
  Exit();
}
// Index 0 makes the next mobile menu open on its first card instead of the last one chosen.
void TopMenuPlayCommand::ChooseHome() {
  *TopMenuLogic::focusedCardIndex = 0;
  result = Result::MainMenu;
}

// ---- The modes
static std::shared_ptr<TournamentHomeDeepLink> LinkToTournaments() {
  const auto link = std::make_shared<TournamentHomeDeepLink>();
  link->returnPanel = TournamentHomeDeepLink::ReturnPanel::PlayMenu;
  link->eventType = EventCalendarType::EventCalendar;
  return link;
}

// Modes that set a result here are started by the main menu; those with a setup run it first and
// get a result only if it leads on to something.
Routine TopMenuPlayCommand::Activate(Mode mode) {
  switch (mode) {
    case Mode::HeadToHead: result = Result::CreateMPGame; break;
    case Mode::PlayFriends: result = Result::PlayFriends; break;
    case Mode::CountryClubs: result = Result::CountryClub; break;
    case Mode::SwingTraining: result = Result::SwingTraining; break;
    case Mode::CTTH: result = Result::CTTH; break;
    case Mode::Shootout: result = Result::Shootout; break;
    case Mode::WinnersCircle: result = Result::WinnersCircle; break;
    case Mode::Tournaments: co_await PlayTournaments(LinkToTournaments()); break;
    case Mode::Courses: co_await PlayCourses(false); break;
    case Mode::JexPuttPractice: co_await PlayCourses(true); break;
    case Mode::PlayVelMora: co_await PlayInVenue(); break;
    case Mode::MatchPlay:
    case Mode::StrokePlayMP:
    case Mode::AlternateShot:
    case Mode::Skins: co_await PlayWithCustomRules(mode); break;
    case Mode::None:
    case Mode::SpecialEvent:
    case Mode::HeadToHeadDevice: break;
  }
}

// Runs the setup of a mode in place of the cards.
template <class T>
Routine TopMenuPlayCommand::RunInFront(Ref<T> command) {
  topMenuPlayPanel->Activate(false);
  SuspendMany({developersLobby});
  // Set before the call, since the back button and OnResume look at it while the setup runs.
  activeCommand = command;
  co_await Call(command);
  activeCommand = nullptr;
  ResumeMany({developersLobby});
}

Routine TopMenuPlayCommand::PlayTournaments(DeepLinkPtr link) {
  using SubState = TournamentHomeCommand::SubState;
  const auto tournaments = TournamentHomeCommand::Create(this, *link);
  co_await RunInFront(tournaments);
  switch (tournaments->curState) {
    case SubState::PlayGame: result = Result::Single; break;
    case SubState::CountryClub: result = Result::CountryClub; break;
    case SubState::CCJoinClub: result = Result::CCJoinClub; break;
    case SubState::CCCreateClub: result = Result::CCCreateClub; break;
    default: break;
  }
}
Routine TopMenuPlayCommand::PlayCourses(bool isForcedToPutting) {
  using SubState = GameSelectionCommand::SubState;
  const auto courses = GameSelectionCommand::Create(this, isForcedToPutting);
  co_await RunInFront(courses);
  if (courses->subState == SubState::TeeOff || courses->subState == SubState::PlayGame) {
    result = Result::Single;
  } else if (courses->subState == SubState::FTE) {
    result = Result::SwingTraining;
  } else if (courses->subState == SubState::TournamentDeepLink) {
    // Runs a second setup after the first has ended, and PlayTournaments then decides the result.
    const auto link = LinkToTournaments();
    link->type = TournamentHomeDeepLink::Category::Tournament;
    link->returnToMainOnExit = true;
    co_await PlayTournaments(link);
  }
}
Routine TopMenuPlayCommand::PlayInVenue() {
  const auto room = CreateVelMoraGameCommand::Create(this);
  co_await RunInFront(room);
  if (room->result == CreateVelMoraGameCommand::Result::PlayGame) result = Result::Velmora;
}
Routine TopMenuPlayCommand::PlayWithCustomRules(Mode mode) {
  const auto game = GameModeCommand::Create(this, mode);
  co_await RunInFront(game);
  if (game->result == GameModeCommand::Result::PlayGame) result = Result::Multi;
}

// True means that the click was dealt with, even if the setup was left without a game.
RoutineOf<bool> TopMenuPlayCommand::PlayFromDevelopersLobby(Ref<GameObject> clicked) {
  if (clicked && clicked->name == MultiplayerGameOptionsCommand::hostName) {
    const auto game = MultiplayerGameCommand::Create(this);
    co_await RunInFront(game);
    if (game->result == MultiplayerSetupResult::PlayGame) result = Result::Multi;
  } else if (clicked && clicked->name == MultiplayerGameOptionsCommand::joinName) {
    const auto game = MultiplayerJoinGameCommand::Create(this);
    // The invitation comes from the clicked button itself, which must carry a
    // ClientInvitationEntry.
    game->Init(clicked->Find<ClientInvitationEntry>()->invitation);
    co_await RunInFront(game);
    if (game->result == MultiplayerSetupResult::PlayGame) result = Result::Multi;
  } else {
    co_return false;
  }
  co_return true;
}
