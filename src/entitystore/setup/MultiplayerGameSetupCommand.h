#pragma once
#include "entitystore/LobbyController.h"
#include "entitystore/setup/MultiplayerGameSetupDebugView.h"
#include "multiplayer/lobby/LobbyEventQueue.h"
#include "net/api/game/GetCourseListRequest.h"
#include "net/api/multiplayer/OpenGameRequest.h"

// Lets the host choose a new game's settings, and opens its room. The options depend on the type of game and the
// course; in ranked and tracked games, the player's tier fixes some of them.
class MultiplayerGameSetupCommand final
    : public LobbyController<MultiplayerGameSetupCommand, MultiplayerGameSetupModel> {
 public:
  enum class ResultType { Invalid, CreateGame, CreateGameSuccess, CreateGameError, Quit };

  MultiplayerGameSetupCommand();

  ResultType result = ResultType::Invalid;
  std::shared_ptr<OpenGameResponse> openGame;
  Ref<LobbyEventQueue> events;  // since the room is open

 private:
  using OptionGroupType = MultiplayerGameSetupComponents::OptionGroupType;
  using Preselection = std::map<OptionGroupType, std::optional<std::string>>;  // the previous choices

  Routine RunInternal() override;
  void Enabled() override;
  void Disabled() override;

  RoutineOf<bool> LoadCourses();
  void Initialize();
  void PopulateModel();
  void PopulateGameType(const Preselection& preselection);
  void PopulateModelCourse(const Preselection& preselection);
  void AutoLock();
  void AutoSelect(const Preselection& preselection);

  void StepFrame();
  void OnOption(const MultiplayerGameSetupComponents::UserTriggeredAction& trigger);
  void FollowChanges();

  Routine CreateGame();
  Ref<OpenGameRequest> CreateRequest();

  LobbyDataViewContext context{*model};
  MultiplayerGameSetupDebugView debugView{*model};
  std::map<std::string, CourseOfferData> courseData;  // by course id
  LobbyHandlerGroup<MultiplayerGameSetupComponents::UserTriggeredAction, MultiplayerGameSetupComponents::ActionType>
      userTriggeredActionHandler;
};
