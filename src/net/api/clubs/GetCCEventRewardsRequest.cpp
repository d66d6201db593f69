/*
 * Maps the event rewards reply: the club's score, a single reward and a list of rewards.
 */
#include "net/api/clubs/GetCCEventRewardsRequest.h"

void ClubEventReward::Fields(XmlFields& f) {
  f.Attribute("StandingStart", standingStart);
  f.Attribute("StandingEnd", standingEnd);
  f.Attribute("PassesCount", passesCount);
  f.Attribute("TopPrizeCount", topPrizeCount);
  f.Attribute("EventTeesCount", eventTeesCount);
  f.Attribute("EventFlagsCount", eventFlagsCount);
  f.Attribute("CourseBuilderCount", courseBuilderCount);
  f.Attribute("TopPrize", topPrize);
  f.Attribute("EventTees", eventTees);
  f.Attribute("EventFlags", eventFlags);
}

void GetCCEventRewardsResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.Element("ClubScore", clubScore);
  // The single reward has the same layout as a RewardList entry, so a change to
  // ClubEventReward::Fields affects both.
  f.Element("Reward", reward);
  f.List("RewardList", "e", rewardList);
}
