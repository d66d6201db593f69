#include "net/api/progression/GetPlayerGoalsRequest.h"

void PlayerGoal::Fields(XmlFields& f) {
  f.Attribute("UtcActiveTo", utcActiveTo);
  f.Attribute("GoalId", goalID);
  f.Attribute("GoalType", goalType);
  f.Attribute("Progress", progress);
  f.Attribute("RequiredProgress", requiredProgress);
  f.Attribute("IsClaimed", completed);
  f.List("Replacements", "e", replacements);
}
void PlayerGoal::Replacement::Fields(XmlFields& f) {
  f.Attribute("Name", key);
  f.Attribute("Value", value);
}

void GoalData::Fields(XmlFields& f) {
  f.Attribute("UtcWeekStart", utcWeekStart);
  f.Attribute("UtcWeekEnd", utcWeekEnd);
  f.Attribute("UtcCreated", utcWeekCreated);
  f.List("DailyGoals", "e", dailyGoals);
  f.List("WeeklyGoals", "e", weeklyGoals);
  f.List("EventGoals", "e", eventGoals);
  f.List("FteGoals", "e", fteGoals);
}

void GetPlayerGoalsResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.Element("Goals", goalData);
}
