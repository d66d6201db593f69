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
  // Answers whether the game is ready to be played. Its screen is hidden while the player mends a bag that was refused.
  RoutineOf<bool> SetUp(Ref<BaseCommand> section, PlayerGoal goal, Ref<BasePanel> menuPanel,
                        Ref<BasePanel> sectionPanel);

 private:
  std::shared_ptr<const GetCourseListResponse> courseList;  // the last one that has arrived
};
