/*
 * Leads the player from a course or a putting green to a game that is set up on the server.
 * RunInternal is a loop over screens: each screen's routine waits for clicks and returns the next
 * screen, and Screen::None ends the command. The choices gather in playCourse, from which
 * SetupGameRequest builds the request. When the loop ends, subState tells how: teeing off, going
 * home, the training, or a tournament. The course list has to be fetched before the first screen,
 * because ChooseOffer searches it without a check.
 */
#include "play/game/select/GameSelectionCommand.h"

#include "core/strings/StringTable.h"
#include "devices/SwingDeviceConnectCommand.h"
#include "engine/ui/touch/Collider.h"
#include "menu/header/HeaderCommand.h"
#include "menu/header/HeaderEntry.h"
#include "menu/header/NavbarPanel.h"
#include "net/api/game/GameSetupRequest.h"
#include "net/api/players/GetPlayerCategoryAwardsRequest.h"
#include "net/errors/ErrorDialogCommand.h"
#include "net/transport/RequestHandler.h"
#include "net/transport/Send.h"
#include "play/game/flow/GameSetupSteps.h"
#include "play/game/putting/PracticePuttingPanel.h"
#include "play/game/select/CourseSelectPanel.h"
#include "play/game/select/GameSelectNavPanel.h"
#include "play/game/select/GameTypePanel.h"
#include "play/game/select/TeeOffPanel.h"
#include "play/hud/stats/StrokePlayEntry.h"
#include "play/world/course/CourseLogic.h"
#include "services/EventLogic.h"
#include "services/adverts/ShowInterstitialAdVideoCommand.h"
#include "shop/equipment/screen/TopEquipmentCommand.h"
#include "state/devices/SwingDeviceManager.h"
#include "state/game/rules/GameSetup.h"
#include "state/player/PlayerLogic.h"
#include "tournaments/TournamentLogic.h"
#include "tutorial/state/FTELogic.h"
#include "tutorial/tours/FTEMessageCommand.h"
#include "ui/Covered.h"
#include "ui/OwnPanel.h"
#include "ui/PanelLogic.h"

// With forcePutting the command starts at the greens, going back from there ends it, and the
// subheader is left alone.
Ref<GameSelectionCommand> GameSelectionCommand::Create(BaseCommand* parent, bool forcePutting) {
  const auto command = TypedBaseCommand::Create(parent);
  command->forcePutting = forcePutting;
  return command;
}

// The linked course is kept until the first SelectCourse, which skips its tiles and goes on to the
// game types.
Ref<GameSelectionCommand> GameSelectionCommand::Create(BaseCommand* parent,
                                                       const SinglePlayerCourseGameTypeDeepLink& link) {
  const auto command = TypedBaseCommand::Create(parent);
  command->linkedCourseId = link.courseId;
  return command;
}

Routine GameSelectionCommand::RunInternal() {
  // Runs beside the rest without being awaited. The game types get whatever `awards` holds when
  // they open, so slow or failed awards do not hold up the player.
  StartRoutine(FetchAwards());
  CreateHandle();
  SetSubheader("CourseSelection.SelectCourse");
  navbarPanel = OwnPanel(this, CreateNavbarPanel());
  // No screen can work without the list, so the command ends here if it is missing.
  if (!co_await FetchCourseList()) co_return;
  // SelectCourse sets this too, but a start at the greens does not pass through it.
  subState = SubState::Course;
  Screen screen = forcePutting ? Screen::Greens : Screen::Courses;
  while (screen != Screen::None) screen = co_await RunWithSuspend(Show(screen));
}

RoutineOf<GameSelectionCommand::Screen> GameSelectionCommand::Show(Screen screen) {
  switch (screen) {
    case Screen::GameTypes: return SelectGameType();
    case Screen::Greens: return SelectGreen();
    case Screen::TeeOff: return TeeOff();
    default: return SelectCourse();
  }
}

// ---- The screens
template <class Panel>
Ref<Panel> GameSelectionCommand::ReplaceActivePanel(Ref<Panel> panel) {
  // The new panel has already been created by the caller when the old one is destroyed. From then
  // on activePanel is the one that gets covered and locked.
  PanelLogic::DestroyPanel(activePanel);
  activePanel = OwnPanel(this, panel);
  return panel;
}

// Going back can come from a button on the panel or from Android's back key, which arrives under
// its own name.
static bool IsBackButton(const GameObject& clicked) {
  return clicked.name == "ButtonBack" || clicked.name == ApplicationEventManager::AndroidBackKeyName;
}

// A referring component wins over a tile on the clicked object itself. Returns null for a click on
// something else, such as a menu button.
static const CourseSelector* FindCourseTile(const GameObject& clicked) {
  const auto* reference = clicked.Find<CourseSelectorButtonReference>();
  return reference ? static_cast<CourseSelector*>(reference->courseSelector) : clicked.Find<CourseSelector>();
}

RoutineOf<GameSelectionCommand::Screen> GameSelectionCommand::SelectCourse() {
  SetSubheader("CourseSelection.SelectCourse");
  subState = SubState::Course;
  const auto panel = ReplaceActivePanel(CreateCourseSelectPanel());
  panel->Init(playCourse->selectedCourse, CourseLogic::OrderedListOfCourses());
  // Taken out of the member, so the link works once. Otherwise going back from the game types
  // would lead straight to them again.
  const auto linkedId = std::exchange(linkedCourseId, std::nullopt);
  // An id that no tile has gives null, and the player gets the normal choice of courses.
  if (const CourseSelector* linked = linkedId ? panel->CourseSelectorForCourseId(*linkedId) : nullptr) {
    playCourse->selectedCourse = linked->course;
    co_return Screen::GameTypes;
  }
  panel->StartRoutine(panel->FadeOn());
  if (FTELogic::ShowSinglePlay()) {
    singlePlayerCommand = FTEMessageCommand::Create(this, MessageTours::SinglePlayer);
    // Not awaited: the hint stays open while the loop below already takes clicks.
    singlePlayerCommand->RunAndDestroy();
  }

  for (const auto clicks = panel->CreateMenuClickListener();;) {
    const Ref<GameObject> clicked = co_await clicks->NextOrBack();
    const CourseSelector* const tile = FindCourseTile(*clicked);
    // A course without an overriding tournament goes on to the game types, even while the hint is
    // open.
    if (tile && tile->course->overrideTournamentId.empty()) {
      playCourse->selectedCourse = tile->course;
      co_return Screen::GameTypes;
    }
    // While the hint is open, the first click on such a tile just closes it; the next one opens
    // the tournament. If the tournament's data cannot be set, the player stays on this screen.
    if (tile && !CloseTutorial()) {
      const std::string tournament = tile->course->overrideTournamentId;
      if (!co_await TournamentLogic::SetDeepLinkTournamentData(Ref<BaseCommand>(this), tournament)) continue;
      subState = SubState::TournamentDeepLink;
      co_return Screen::None;
    }
    // The same rule as for tournament tiles: with the hint open, going back closes the hint and
    // not the screen.
    if (IsBackButton(*clicked) && !CloseTutorial()) co_return GoBack();
    if (clicked->name == "Button_Putting") co_return Screen::Greens;
    if (clicked->name == "ButtonTraining") {
      subState = SubState::FTE;
      co_return Screen::None;
    }
  }
}

RoutineOf<GameSelectionCommand::Screen> GameSelectionCommand::SelectGameType() {
  subState = SubState::GameType;
  // Kept while the player moves between game types and tee-off, and created again after a return
  // to the courses has destroyed it.
  if (!gameSelectNavPanel) gameSelectNavPanel = OwnPanel(this, CreateGameSelectNavPanel());
  gameSelectNavPanel->InitGameType(*playCourse);
  const auto panel = ReplaceActivePanel(CreateGameTypePanel());
  panel->Init(*playCourse, *courseData, awards);
  SetSubheader("CourseSelection.SelectGameType");

  for (const auto clicks = panel->CreateClickListener();;) {
    const Ref<GameObject> clicked = co_await clicks->NextOrBack();
    if (IsBackButton(*clicked)) {
      std::exchange(gameSelectNavPanel, nullptr)->Destroy();
      co_return Screen::Courses;
    }
    chosenTile = Ref<GameTypeSelector>(clicked->Find<GameTypeSelector>());
    // A click on something that is not a game type changes nothing.
    if (!chosenTile) continue;
    playCourse->gameType = chosenTile->gameType;
    playCourse->holeSelection = chosenTile->holeSelection;
    // A green left from an earlier visit would make TeeOff go back to the greens and
    // SetupGameRequest build a putting request.
    playCourse->practicePuttingGreen.reset();
    // Without an offer, or with one that has no tees, the player is told so and can choose another
    // game type.
    if (ChooseOffer(chosenTile->serverCourseId)) co_return Screen::TeeOff;
    co_await Call(ErrorDialogCommand::Create(this, StringTable::GetString("oops"),
                                             StringTable::GetString("CourseSelection.NotOffered")));
  }
}

RoutineOf<GameSelectionCommand::Screen> GameSelectionCommand::SelectGreen() {
  const auto panel = ReplaceActivePanel(CreatePracticePuttingPanel());
  panel->Init(PracticePuttingConfig::Instance());
  SetSubheader("PlayMenu.PuttingGreen");
  for (const auto clicks = panel->CreateClickListener();;) {
    const Ref<GameObject> clicked = co_await clicks->NextOrBack();
    // If the command started at the greens, there is no course screen to return to, so going back
    // ends it.
    if (IsBackButton(*clicked)) co_return forcePutting ? GoBack() : Screen::Courses;
    const PracticeGreen* green = panel->GetGreenConfig(clicked->name);
    if (!green) continue;
    // A new object rather than a changed one, so that hole selection, tee and other settings of an
    // earlier course game do not carry over.
    playCourse = std::make_shared<PlayCourse>(
        PlayCourse{.selectedCourse = CourseConfig::Instance().FindByCourseId(green->courseCode),
                   .gameType = GameType::PracticePutting,
                   .practicePuttingGreen = *green});
    // Called for what it stores: serverCourseId goes into the set-up request.
    ChooseOffer(green->courseCode);
    // A green has no game type tile, and one from an earlier choice must not reach the tee-off
    // panel.
    chosenTile = nullptr;
    co_return Screen::TeeOff;
  }
}

RoutineOf<GameSelectionCommand::Screen> GameSelectionCommand::TeeOff() {
  const auto panel = CreateTeeOffPanel();
  panel->Init(playCourse, chosenTile);
  ReplaceActivePanel(panel);
  SetSubheader("CourseSelection.SetGameDifficulty");

  for (const auto clicks = panel->CreateClickListener();;) {
    const std::string clicked = (co_await clicks->NextOrBack())->name;
    if (clicked == "ButtonClubs") {
      co_await ShowEquipmentDialog();
      continue;
    }
    // Any other click counts as going back, to the screen that the player came from.
    if (clicked != "ButtonTeeOff") co_return playCourse->practicePuttingGreen ? Screen::Greens : Screen::GameTypes;
    if (SwingDeviceManager::IsDeviceMode()) {
      co_await ConnectSwingDevice();
      // If the device is still not ready, the player stays here and can try again.
      if (!SwingDeviceManager::isDeviceReady()) continue;
    }
    // Has to come before SetupGame, which reads the choices from playCourse.
    panel->UpdatePlayCourseValues();
    // After a failed or refused set-up the panel stays open with the player's settings.
    if (!co_await SetupGame()) continue;
    subState = SubState::TeeOff;
    panel->Destroy();
    co_return Screen::None;
  }
}

// ---- The server
Routine GameSelectionCommand::FetchAwards() {
  const auto request =
      New<GetPlayerCategoryAwardsRequest>(PlayerLogic::CurrentPlayer()->csUserId, AwardCategory::Courses);
  co_await RequestHandler::Execute(request);
  // A failure is ignored, and `awards` keeps its initial value.
  if (request->state == Request::State::Ok) awards = *request->response;
}

RoutineOf<bool> GameSelectionCommand::FetchCourseList() {
  const auto request = New<GetCourseListRequest>();
  if (co_await Send(this, request, StringTable::GetString("webrequest.getcourselist")))
    courseData = request->response->courseData;
  // False if the request did not succeed, as courseData is then still empty.
  co_return courseData.has_value();
}

// Returns whether the server offers the course with at least one tee.
bool GameSelectionCommand::ChooseOffer(const std::string& serverCourseId) {
  const auto offer = std::ranges::find(*courseData, serverCourseId, &CourseOfferData::courseId);
  // Both fields are written even if the course is not offered, so no offer of an earlier choice
  // remains. If the list has "a" and "b" is asked for, courseData becomes empty and the result is
  // false; if "b" is listed without tees, its data is stored but the result is still false.
  playCourse->serverCourseId = serverCourseId;
  playCourse->courseData = offer == courseData->end() ? std::nullopt : std::optional(*offer);
  return playCourse->courseData && !playCourse->courseData->teeNodes.empty();
}

Ref<GameSetupRequest> GameSelectionCommand::SetupGameRequest() const {
  const PlayCourse& chosen = *playCourse;
  const auto request = chosen.practicePuttingGreen
                           ? GameLogic::CreatePracticePuttingGameRequest(*chosen.practicePuttingGreen)
                           : New<GameSetupRequest>();
  // Holes, tee, pin and wind belong to a course game; a putting request leaves them as
  // CreatePracticePuttingGameRequest has set them.
  if (!chosen.practicePuttingGreen) {
    request->holes = StrokePlayEntry::ServerString(chosen.holeSelection);
    request->teeId = chosen.teeId;
    request->pinId = chosen.pinId;
    request->windSpeed = chosen.windSpeed;
  }
  request->gameMode = chosen.gameMode;
  request->gameType = chosen.gameType;
  request->courseId = chosen.serverCourseId;
  request->greenSpeed = chosen.greenSpeed;
  request->swingDeviceType = SwingDeviceManager::swingDeviceMode();
  // The tournament depends on the device type, so swingDeviceType must be filled in before this.
  // The offer must exist too, which ChooseOffer has checked for a chosen game type.
  if (chosen.gameType == GameType::SkillChallenge)
    request->tournamentId = chosen.courseData->GetTournamentId(request->swingDeviceType);
  return request;
}

RoutineOf<bool> GameSelectionCommand::SetupGame() {
  const auto request = SetupGameRequest();
  // Captures its own hold on the request and a copy of the green, so it does not depend on this
  // routine's locals or on later changes to playCourse.
  const auto setUp = [request, green = playCourse->practicePuttingGreen] {
    if (green) {
      GameLogic::HandlePracticePuttingGameSetupRequest(*request, *green);
    } else {
      GameLogic::HandleGameSetupRequest(*request);
    }
  };
  const GameCreation creation = co_await CreateGame(Ref<BaseCommand>(this), request, setUp);
  // The player gets to change clubs, but the result is still false: TeeOff stays open and the next
  // click on its button tries again.
  if (creation == GameCreation::OtherClubsWanted) co_await ShowEquipmentDialog();
  if (creation != GameCreation::Ready) co_return false;
  // Practice putting starts without preparing an advert.
  if (!playCourse->practicePuttingGreen)
    ShowInterstitialAdVideoCommand::Prepare(InterstitialAdVideoPlacement::LoadGame);
  co_return true;
}

// ---- Dialogs and navigation
Routine GameSelectionCommand::ConnectSwingDevice() {
  co_await Call(SwingDeviceConnectCommand::Create(this));
  const char* device = SwingDeviceManager::IsSkyTrakMode()   ? "SkyTrak"
                       : SwingDeviceManager::IsPhigolfMode() ? "Phigolf"
                                                             : "";
  // Logged whether or not the connection succeeded; TeeOff checks that by itself afterwards.
  EventLogic::LogEvent("TeeOff", device, NameOf(playCourse->gameType));
}

Routine GameSelectionCommand::ShowEquipmentDialog() {
  // Lives until the routine ends, so the panels stay covered for as long as the equipment screen
  // is open.
  const Covered below{activePanel, navbarPanel, gameSelectNavPanel};
  co_await Call(TopEquipmentCommand::CreateWithoutZazUrazLink(this));
}

// Returns whether the tutorial's hint was open.
bool GameSelectionCommand::CloseTutorial() {
  if (!singlePlayerCommand) return false;
  // The member is cleared first, so a second call finds no hint and returns false.
  std::exchange(singlePlayerCommand, nullptr)->Destroy();
  return true;
}

void GameSelectionCommand::CreateHandle() {
  navHandle = HeaderCommand::TemplateAllVisible();
  navHandle->Init(forcePutting ? "PlayMenu.PuttingGreen" : "PlayMenu.StrokePlay", HeaderMode::Sub,
                  ColorLogic::JexGreen);
  navHandle->forceFullAnimation = true;
  // The header's button is handled by OnBackButton and not by the click listeners of the screens.
  navHandle->onBackButton.Add(this, &GameSelectionCommand::OnBackButton);
  HeaderEntry::Show(this, navHandle);
}

void GameSelectionCommand::SetSubheader(const char* key) const {
  // When started for putting, the header already carries the green's title.
  if (!forcePutting) navHandle->SetSubheader(key);
}

// Returns the value that ends the loop in RunInternal, so a screen can pass it on directly.
GameSelectionCommand::Screen GameSelectionCommand::GoBack() {
  subState = SubState::Home;
  return Screen::None;
}

void GameSelectionCommand::OnBackButton() {
  // Called for setting subState, which must say Home before Exit ends the command. The returned
  // screen is of no use here, since this runs outside the loop.
  GoBack();
  Exit();
}

// Entries can be null, for example the navigation panel while the courses are shown.
std::array<BasePanel*, 3> GameSelectionCommand::Panels() const {
  return {activePanel, navbarPanel, gameSelectNavPanel};
}

void GameSelectionCommand::SetLockInputInternal(bool isLocked) {
  for (const BasePanel* panel : Panels()) {
    if (!panel) continue;
    // Locking works by disabling the colliders of the panels that exist now; a panel created later
    // is not affected by this call.
    for (Collider* collider : panel->gameObject->FindAllInChildren<Collider>(GameObject::Search::All))
      collider->SetEnabled(!isLocked);
  }
}
