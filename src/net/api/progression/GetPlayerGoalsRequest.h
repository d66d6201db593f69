#pragma once
#include "net/transport/game/GameServerRequest.h"

// A goal and the player's progress.
struct PlayerGoal {
  struct Replacement {  // goes into the goal's text
    std::string key, value;
    void Fields(XmlFields& f);
  };

  std::int64_t utcActiveTo = 0;
  std::string goalID, goalType;
  std::int32_t progress = 0, requiredProgress = 0;
  bool completed = false;
  std::vector<Replacement> replacements;

  // Set by the screens that show the goal
  bool weekly = false, fte = false;
  void Fields(XmlFields& f);
};

struct GoalData {
  std::int64_t utcWeekStart = 0, utcWeekEnd = 0, utcWeekCreated = 0;
  std::vector<PlayerGoal> dailyGoals, weeklyGoals, eventGoals, fteGoals;
  void Fields(XmlFields& f);
};

struct GetPlayerGoalsResponse : BaseResponse {
  GoalData goalData;
  void Fields(XmlFields& f);
};

class GetPlayerGoalsRequest final : public GameServerRequest<GetPlayerGoalsResponse> {
 public:
  GetPlayerGoalsRequest() : GameServerRequest("GetPlayerGoals") {}
};
