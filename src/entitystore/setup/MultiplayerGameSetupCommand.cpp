/*
 * Lets the user put together a multiplayer game and opens a room for it. The server's course list
 * is loaded first, and then the model gets groups of options, in which the game type decides the
 * modes and courses, and the course in turn decides further options. Each frame applies the user's
 * choices and rebuilds the options that depend on them, keeping earlier choices where possible.
 * `result` steers the run: leaving the loop with `CreateGame` turns the selected options into a
 * request, and its outcome replaces that value.
 */
#include "entitystore/setup/MultiplayerGameSetupCommand.h"

#include "core/logging/DebugUtils.h"
#include "core/strings/StringTable.h"
#include "engine/data/Conversion.h"
#include "engine/ui/DebugPass.h"
#include "entitystore/DebugWindow.h"
#include "entitystore/setup/MultiplayerGameSetupStaticData.h"
#include "multiplayer/RoomPlace.h"
#include "net/transport/ClientSession.h"
#include "net/transport/ExecuteRequestCommand.h"
#include "net/transport/Send.h"
#include "net/transport/game/RavorerRequestHandler.h"
#include "state/player/Player.h"

using namespace MultiplayerGameSetupComponents;
namespace Queries = MultiplayerGameSetupQuery;
namespace StaticData = MultiplayerGameSetupStaticData;

MultiplayerGameSetupCommand::MultiplayerGameSetupCommand()
    : userTriggeredActionHandler(Queries::GetUserTriggeredAction,
                                 [](const UserTriggeredAction& trigger) { return trigger.action.actionType; }) {
  userTriggeredActionHandler.AddHandler(ActionType::CreateGame, [this](auto&) { result = ResultType::CreateGame; });
  userTriggeredActionHandler.AddHandler(ActionType::Quit, [this](auto&) { result = ResultType::Quit; });
  userTriggeredActionHandler.AddHandler(ActionType::Option, [this](auto& trigger) { OnOption(trigger); });
}

void MultiplayerGameSetupCommand::Enabled() {
  if constexpr (DebugPass::isBuilt) {
    DebugPass::OnDraw().Add(this, [this] {
      if (DebugWindow::IsInFront(Parent())) debugView.Render(context);
    });
  }
}
void MultiplayerGameSetupCommand::Disabled() {
  if constexpr (DebugPass::isBuilt) DebugPass::OnDraw().RemoveAll(this);
}

Routine MultiplayerGameSetupCommand::RunInternal() {
  // Without the course list there is nothing to offer, so the command ends with `result` as it
  // was.
  if (!co_await LoadCourses()) co_return;
  Initialize();
  while (result == ResultType::Invalid) {
    StepFrame();
    co_await NextFrame();
  }
  if (result == ResultType::CreateGame) co_await CreateGame();
}

RoutineOf<bool> MultiplayerGameSetupCommand::LoadCourses() {
  const auto request = New<GetCourseListRequest>();
  if (!co_await Send(this, request, StringTable::GetString("webrequest.getcourselist"))) co_return false;
  // If an ID occurs twice, the later entry wins. `PopulateGameType` offers just the courses found
  // in this map.
  for (const CourseOfferData& course : request->response->courseData) courseData[course.courseId] = course;
  co_return true;
}

// ---- Options

void MultiplayerGameSetupCommand::Initialize() {
  const LobbyDataViewContextBlock block(context);
  PopulateModel();
  PopulateGameType({});
  // Without a course, none is selected, and `PopulateModelCourse` could not look it up.
  if (result == ResultType::CreateGameError) return;
  PopulateModelCourse({});
  AutoLock();
}

void MultiplayerGameSetupCommand::PopulateModel() {
  model->CreateAction(ActionType::CreateGame);
  model->CreateAction(ActionType::Quit);

  using enum MultiplayerGameSetupComponents::OptionGroupType;
  model->CreateOptionGroup(GameType, false, false, OptionGroupEnumType{&TableOf<::GameType>()});
  model->CreateOptionGroup(GameMode, true, false, OptionGroupEnumType{&TableOf<::GameMode>()});
  model->CreateOptionGroup(Course, true, false);
  model->CreateOptionGroup(Holes, true, true, OptionGroupEnumType{&TableOf<MpGameIdentifier::HoleGroup>()});
  for (const auto type :
       {HoleLocations, Tees, GreenSpeed, Wind, Lies, PlayerRank, Reputation, ShotTimer, TimeoutsAllowed}) {
    model->CreateOptionGroup(type, true, true);
  }

  const auto name = [](const StaticData::GameTypeSettings& game) { return NameOf(game.gameType); };
  model->CreateOptions(GameType, StaticData::AvailableGameTypes(), name, name);
  // Selects a game type, the one group with options so far; `PopulateGameType` reads that
  // selection next.
  AutoSelect({});
}

void MultiplayerGameSetupCommand::PopulateGameType(const Preselection& preselection) {
  // The course options go as well, because the courses on which they depend are replaced below.
  LobbyEntity::DestroyEntities(Queries::GetGameTypeDependantOption.Many());
  LobbyEntity::DestroyEntities(Queries::GetCourseDependantOption.Many());

  const ::GameType gameType = Queries::GetSelectedGameType.Single();
  model->CreateOptions(OptionGroupType::GameMode, StaticData::SettingsOf(gameType).gameModes, NameOf<::GameMode>,
                       NameOf<::GameMode>);

  using Selection = CourseConfig::CourseSelection;
  std::vector<Selection> courses;
  for (const auto& course : CourseConfig::Instance().course) {
    for (const Selection& selection : course.GetCourseSelection(gameType)) {
      // A course is offered if the configuration shows it and the server's list has it. The lookup
      // with `at` in `PopulateModelCourse` relies on the second test.
      const bool isVisible = selection.baseCourseInfo->visibility != CourseConfig::Visibility::None;
      if (isVisible && courseData.contains(selection.courseId)) courses.push_back(selection);
    }
  }
  model->CreateOptions(
      OptionGroupType::Course, courses, [](const Selection& course) { return course.courseId; },
      [](const Selection& course) { return course.shortName; },
      [](const Selection& course) { return OptionCourse{course}; });
  if (courses.empty()) result = ResultType::CreateGameError;  // there is nothing to play on
  // Needed before `PopulateModelCourse`, since the earlier selections of course and mode were
  // destroyed with their options.
  AutoSelect(preselection);
}

void MultiplayerGameSetupCommand::PopulateModelCourse(const Preselection& preselection) {
  LobbyEntity::DestroyEntities(Queries::GetCourseDependantOption.Many());

  const auto selected = Queries::GetSelectedOptionArchetype.Single(OptionGroupType::Course);
  const CourseConfig::CourseSelection selection = selected.GetComponent<OptionCourse>().courseSelection;
  const CourseConfig::Course& course = *selection.baseCourseInfo;
  const CourseOfferData& offer = courseData.at(selection.courseId);

  using HoleGroup = CourseConfig::HoleGroups::value_type;
  const auto holes = course.GetHoleGroups(Queries::GetSelectedGameType.Single(), selection.courseId);
  const auto id = [](const CourseOption& option) { return option.id; };
  const auto name = [](const CourseOption& option) { return option.name; };
  // The text serves as value and label, so an earlier choice is found again on another course if
  // its text is the same.
  const auto text = [](const auto& value) { return ToText(value); };

  using enum MultiplayerGameSetupComponents::OptionGroupType;
  model->CreateOptions(
      Holes, holes, [](const HoleGroup& group) { return NameOf(group.second); },
      [](const HoleGroup& group) { return group.first; });
  model->CreateOptions(HoleLocations, offer.pins, id, name);
  model->CreateOptions(Tees, offer.tees, id, name);
  model->CreateOptions(GreenSpeed, course.greenspeeds, text, text);
  model->CreateOptions(Wind, course.wind, text, text);
  model->CreateOptions(Lies, course.lies, text, text);
  model->CreateOptionsFromEnum<Tier>(PlayerRank);
  model->CreateOptions(Reputation, std::array{"ANY"}, text, text);
  model->CreateOptions(ShotTimer, course.shotTimer, text, text);
  model->CreateOptions(TimeoutsAllowed, course.timeoutsAllowed, text, text);
  AutoSelect(preselection);
}

void MultiplayerGameSetupCommand::AutoLock() {
  // Removes the old locks first; otherwise groups locked by the previous game type or mode would
  // stay locked.
  Queries::GetOptionGroup.Foreach([](const auto& group) { group.template RemoveComponent<OptionGroupLocked>(); });
  const auto& locked =
      StaticData::LockedOptionGroupTypes(Queries::GetSelectedGameType.Single(), Queries::GetSelectedGameMode.Single());
  for (const OptionGroupType type : locked) {
    Queries::GetOptionGroupByType.Single(type).lobbyEntity.SetComponent(OptionGroupLocked{});
  }
}

// Selects one option of each group: by the player's tier in locked groups, and otherwise the previous choice if it is
// still available.
void MultiplayerGameSetupCommand::AutoSelect(const Preselection& preselection) {
  // Clears the old marks first, so that at most one option per group is selected at the end, as
  // the `Single` queries expect.
  for (const auto& row : Queries::GetAllSelectedOption.Many()) {
    row.lobbyEntity.RemoveComponent<OptionSelected>();
  }
  const auto& defaults = StaticData::GetTierDefaults(ClientSession::Instance().activePlayer->tier);
  for (const auto& group : Queries::GetOptionGroup.Many()) {
    const auto& options = Queries::GetOrderedOptionsByType.Many(group.Type());
    if (options.empty()) continue;
    const MultiplayerGameSetupOptionArchetype* chosen = nullptr;
    // With options A, B and C in an open group, an earlier B gives B and an earlier D gives the
    // tier default, or A without one. With no earlier choice it is A, and the tier default is not
    // asked. A locked group takes the tier default, or A after a warning.
    if (!group.IsLocked()) {
      const auto before = preselection.find(group.Type());
      const auto wanted = before == preselection.end() ? options.front().Value() : before->second;
      const auto found = std::ranges::find(options, wanted, &MultiplayerGameSetupOptionArchetype::Value);
      if (found != options.end()) chosen = &*found;
    }
    if (!chosen) chosen = defaults.FindAutoSelect(group.Type(), options);
    if (!chosen && group.IsLocked()) DebugUtils::LogWarning("No tier default for locked category.");
    (chosen ? *chosen : options.front()).SetComponent(OptionSelected{});
  }
}

// ---- User actions

void MultiplayerGameSetupCommand::StepFrame() {
  const LobbyDataViewContextBlock block(context);
  // The order matters: the handlers record changes, `FollowChanges` reads them, and both records
  // are then deleted so that a choice is not applied again in the next frame.
  userTriggeredActionHandler.Run(false);
  FollowChanges();
  LobbyEntity::DestroyEntities(Queries::GetOptionGroupTypeSelectionChanged.Many());
  LobbyEntity::DestroyEntities(Queries::GetUserTriggeredAction.Many());
}

void MultiplayerGameSetupCommand::OnOption(const UserTriggeredAction& trigger) {
  const MultiplayerGameSetupOptionArchetype option(trigger.actionEntity);
  if (option.IsSelected()) return;
  Queries::GetSelectedOptionArchetype.Single(option.OptionGroupType()).RemoveComponent<OptionSelected>();
  option.SetComponent(OptionSelected{});
  model->CreateOptionGroupTypeSelectionChanged(option);
}

void MultiplayerGameSetupCommand::FollowChanges() {
  const auto hasChanged = [](OptionGroupType type) {
    return !Queries::GetOptionGroupTypeSelectionChangedByGroupType.Many(type).empty();
  };
  const bool isOtherGame = hasChanged(OptionGroupType::GameType), isOtherCourse = hasChanged(OptionGroupType::Course);
  // No options or locks depend on the other groups, so a change of wind, for example, needs
  // nothing more.
  if (!isOtherGame && !isOtherCourse && !hasChanged(OptionGroupType::GameMode)) return;

  // Must be taken before the options are rebuilt, which destroys those selected so far. It holds
  // values, not entities, and includes the choice just made.
  Preselection preselection;
  for (const auto& option : Queries::GetAllSelectedOptionArchetype.Many()) {
    preselection[option.OptionGroupType()] = option.Value();
  }
  if (isOtherGame) PopulateGameType(preselection);
  if (result == ResultType::CreateGameError) return;
  if (isOtherGame || isOtherCourse) PopulateModelCourse(preselection);
  AutoLock();
  // The calls inside the two methods above ran with the old locks. This one applies the new locks,
  // and it is the sole selection when just the mode has changed.
  AutoSelect(preselection);
}

// ---- The game

Routine MultiplayerGameSetupCommand::CreateGame() {
  // Assume failure, so that each early `co_return` below leaves the error in place.
  result = ResultType::CreateGameError;
  const auto request = CreateRequest();
  if (!request) co_return;
  for (;;) {
    // Opened before the room, so that events right after entering are collected. A second round
    // gets a new queue and does not mix in events of the room it left.
    events = LobbyEventQueue::Open();
    const auto opening = RoomPlace::Open(request, "Open");
    co_await opening->Wait();
    if (opening->result != ExecuteRequestCommand::Result::Success) co_return;
    openGame = request->response;
    // The search may have joined another player's game; then a new one is created.
    if (openGame->moderator == openGame->actorNr || request->createNew) break;
    // Runs at most once: with `createNew` set, the next round either fails or leaves the loop at
    // the test above.
    co_await RoomPlace::Leave(Ref<BaseCommand>(this));
    request->createNew = true;
    request->invocationId.reset();  // a new call, not a repeated one
  }
  RavorerRequestHandler::Instance().DispatchEvents(request->GetEventList());
  result = ResultType::CreateGameSuccess;
}

// Hole locations, tees and the like are shown, but not sent.
Ref<OpenGameRequest> MultiplayerGameSetupCommand::CreateRequest() {
  const LobbyDataViewContextBlock block(context);
  if (!Queries::GetSelectedOptionValue.Single(OptionGroupType::Holes)) return nullptr;  // the course has none
  const auto& settings = StaticData::SettingsOf(Queries::GetSelectedGameType.Single());
  MpGameIdentifier game;
  game.gameType = settings.gameType;
  game.gameMode = Queries::GetSelectedGameMode.Single();
  game.holeGroup = Queries::GetSelectedHoleGroup.Single();
  game.minTierDesired = Tier::None;
  game.minTierPresent = ClientSession::Instance().activePlayer->tier;
  game.maxPlayers = settings.maxCount;
  game.shotTimeout = StaticData::DefaultShotTimeout;

  const auto request = New<OpenGameRequest>();
  request->search = game.EncodeSearchString();  // for any course
  // Set between the two encodings: the search string is made without a course, while the room's
  // name includes it. Moving this line up would narrow the search to one course.
  game.courseId = Queries::GetSelectedOptionValue.Single(OptionGroupType::Course).value_or("");
  request->name = game.EncodeNameString();
  request->minAS = settings.minAS;
  // Includes the server's place, which the lobby subtracts again for its `maxSlot`.
  request->maxAS = settings.maxAS;
  request->pool = RavorerGamePool::Jex;
  request->hasModerator = true;
  return request;
}
