#include "menu/TopMenuPlayCommand.h"

#include "account/session/SessionLogic.h"
#include "events/WinnersCircleLogic.h"
#include "menu/TopMenuPlayPanel.h"
#include "menu/header/HeaderCommand.h"
#include "menu/links/PlayMenuDeepLinks.h"
#include "multiplayer/settings/GameModeCommand.h"
#include "play/game/select/GameSelectionCommand.h"
#include "tournaments/TournamentHomeCommand.h"
#include "tutorial/state/FTELogic.h"
#include "tutorial/tours/FTEMessageCommand.h"
#include "ui/ClickListener.h"
#include "venue/CreateVelMoraGameCommand.h"

using Mode = TopMenuPlayEntryMode;

Ref<TopMenuPlayCommand> TopMenuPlayCommand::Create(BaseCommand* parent, const ShootoutsModelPtr& shootouts,
                                                   const DeepLinkPtr& deepLink) {
  const auto command = TypedBaseCommand::Create(parent);
  command->shootoutsModel = shootouts;
  command->deepLink = deepLink;
  return command;
}

Routine TopMenuPlayCommand::RunInternal() {
  co_await WinnersCircleLogic::LoadEvents(Ref<BaseCommand>(this));
  topMenuPlayPanel = Own(CreateTopMenuPlayPanel());
  topMenuPlayPanel->Init(OfferedModes());
  CreateHandle();
  if (FTELogic::ShowGameModesFte()) co_await Call(FTEMessageCommand::Create(this, MessageTours::GameModes));
  if (deepLink) co_await FollowDeepLink();
  if (result == Result::Nothing) co_await ClickLoop();
}

// A shootout comes first while its players are at it.
TopMenuLogic::Modes TopMenuPlayCommand::OfferedModes() const {
  TopMenuLogic::Modes modes = TopMenuLogic::DeviceOrder();
  if (SessionLogic::ActiveShootoutId().empty() || !shootoutsModel) return modes;
  const bool isFirst = shootoutsModel->FindPhase() || modes.empty();
  modes.insert(modes.begin() + !isFirst, Mode::Shootout);
  return modes;
}

void TopMenuPlayCommand::CreateHandle() {
  navHandle = HeaderCommand::TemplateAllVisible();
  navHandle->Init("PlayMenu.Header", HeaderMode::Sub, ColorLogic::JexGreen);
  navHandle->forceFullAnimation = true;
  navHandle->onBackButton.Add(this, &TopMenuPlayCommand::OnBackButton);
  HeaderCommand::Create(nullptr)->CreateHandle(navHandle);
}
void TopMenuPlayCommand::Destroyed() {
  if (HeaderCommand* header = HeaderCommand::Instance()) header->DestroyHandle(navHandle);
}

void TopMenuPlayCommand::OnSuspend() {
  SuspendChildCommands();
  if (topMenuPlayPanel) topMenuPlayPanel->Activate(false);
}
void TopMenuPlayCommand::OnResume() {
  ResumeChildCommands();
  if (topMenuPlayPanel) topMenuPlayPanel->Activate(!activeCommand);
}

Routine TopMenuPlayCommand::FollowDeepLink() {
  if (std::dynamic_pointer_cast<SinglePlayerCourseSelectionDeepLink>(deepLink)) {
    co_await Activate(Mode::Courses);
    if (result == Result::Nothing) Exit();
  } else if (const auto game = std::dynamic_pointer_cast<GameModeDeepLink>(deepLink)) {
    const bool toShootout = game->prioritzeShowdown && !SessionLogic::ActiveShootoutId().empty();
    const Mode mode = toShootout ? Mode::Shootout : game->gameMode;
    if (topMenuPlayPanel->GetTopMenuPlayEntry(mode)) co_await Activate(mode);
  }
}

Routine TopMenuPlayCommand::ClickLoop() {
  const auto clicks = topMenuPlayPanel->CreateClickListener();
  while (result == Result::Nothing) {
    clicks->EnableDeviceKeys();
    co_await clicks;
    clicks->DisableDeviceKeys();
    const Ref<GameObject> clicked = clicks->Pop();
    if (const TopMenuPlayEntry* card = topMenuPlayPanel->EntryOf(clicked)) {
      *TopMenuLogic::focusedCardIndex = card->index;
      co_await Activate(card->Mode());
    } else {
      OnBackButton();
    }
  }
}
void TopMenuPlayCommand::OnBackButton() {
  if (activeCommand) return activeCommand->Exit();
  *TopMenuLogic::focusedCardIndex = 0;
  result = Result::MainMenu;
  Exit();
}

// ---- The modes
Routine TopMenuPlayCommand::Activate(Mode mode) {
  switch (mode) {
    case Mode::HeadToHead: result = Result::CreateMPGame; break;
    case Mode::PlayFriends: result = Result::PlayFriends; break;
    case Mode::CountryClubs: result = Result::CountryClub; break;
    case Mode::SwingTraining: result = Result::SwingTraining; break;
    case Mode::CTTH: result = Result::CTTH; break;
    case Mode::Shootout: result = Result::Shootout; break;
    case Mode::WinnersCircle: result = Result::WinnersCircle; break;
    case Mode::Tournaments: {
      const auto link = std::make_shared<TournamentHomeDeepLink>();
      link->returnPanel = TournamentHomeDeepLink::ReturnPanel::PlayMenu;
      co_await PlayTournaments(link);
      break;
    }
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

// Runs what sets a mode up in front of the menu.
template <class T>
Routine TopMenuPlayCommand::RunInFront(Ref<T> command) {
  topMenuPlayPanel->Activate(false);
  activeCommand = command;
  co_await Call(command);
  activeCommand = nullptr;
  topMenuPlayPanel->Activate(true);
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
  } else if (courses->subState == SubState::TournamentDeepLink) {
    const auto link = std::make_shared<TournamentHomeDeepLink>();
    link->returnPanel = TournamentHomeDeepLink::ReturnPanel::PlayMenu;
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
