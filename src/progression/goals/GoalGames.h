#pragma once
#include <memory>

#include "engine/object/Routine.h"
#include "net/api/progression/GetPlayerGoalsRequest.h"

class BaseCommand;
class BasePanel;
struct GetCourseListResponse;

// Sets up the games that the goals of a screen ask for.
class GoalGames final : public Object {
 public:
  ~GoalGames() override;
  // Returns whether the game is ready. The panels are hidden while the player corrects equipment that the game refuses.
  RoutineOf<bool> SetUp(Ref<BaseCommand> section, PlayerGoal goal, Ref<BasePanel> menuPanel,
                        Ref<BasePanel> sectionPanel);

 private:
  std::shared_ptr<const GetCourseListResponse> courseList;  // from the last successful request
};
