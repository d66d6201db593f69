#pragma once
#include <array>

#include "core/commands/TypedBaseCommand.h"
#include "menu/header/NavHandle.h"
#include "net/records/PlayerAwards.h"
#include "play/game/GameDeepLinks.h"
#include "play/game/select/PlayCourse.h"

class BasePanel;
class CourseSelectPanel;
class CourseSelector;
class GameSelectNavPanel;
class GameSetupRequest;
class GameTypeSelector;
class NavbarPanel;
class PracticePuttingPanel;

// Lets the player choose a course, a game on it and its settings, or a practice green. Ends when the server has set up
// the game.
class GameSelectionCommand final : public TypedBaseCommand<GameSelectionCommand> {
 public:
  enum class SubState { Home, FTE, Course, GameType, TeeOff, PlayGame, TournamentDeepLink };
  static Ref<GameSelectionCommand> Create(BaseCommand* parent, bool forcePutting);
  static Ref<GameSelectionCommand> Create(BaseCommand* parent, const SinglePlayerCourseGameTypeDeepLink& link);

  SubState subState = SubState::Home;  // TeeOff: the game is set up

 private:
  // Each screen returns the one that follows.
  enum class Screen { None, Courses, GameTypes, Greens, TeeOff };
  Routine RunInternal() override;
  RoutineOf<Screen> Show(Screen screen);
  RoutineOf<Screen> SelectCourse();
  RoutineOf<Screen> SelectGameType();
  RoutineOf<Screen> SelectGreen();
  RoutineOf<Screen> TeeOff();

  void SetLockInputInternal(bool isLocked) override;

  void CreateHandle();
  void SetSubheader(const char* key) const;
  void OnBackButton();
  Screen GoBack();
  std::array<BasePanel*, 3> Panels() const;  // each may be null
  template <class Panel>
  Ref<Panel> ReplaceActivePanel(Ref<Panel> panel);

  Routine FetchAwards();
  RoutineOf<bool> FetchCourseList();
  bool ChooseOffer(const std::string& serverCourseId);
  bool CloseTutorial();
  Routine ConnectSwingDevice();
  RoutineOf<bool> SetupGame();
  Ref<GameSetupRequest> SetupGameRequest() const;
  Routine ShowEquipmentDialog();

  bool forcePutting = false;
  std::optional<std::string> linkedCourseId;
  std::shared_ptr<PlayCourse> playCourse = std::make_shared<PlayCourse>();
  std::optional<std::vector<CourseOfferData>> courseData;
  std::vector<AwardWrapper> awards;
  NavHandlePtr navHandle;
  Ref<BasePanel> activePanel;
  Ref<NavbarPanel> navbarPanel;
  Ref<GameSelectNavPanel> gameSelectNavPanel;
  Ref<GameTypeSelector> chosenTile;
  Ref<BaseCommand> singlePlayerCommand;  // the tutorial's hint
};
