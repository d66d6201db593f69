#include "play/WinnersCircle.h"

#include "common/Clock.h"
#include "common/Codes.h"
#include "common/Xml.h"
#include "world/Inbox.h"
#include "world/Rewards.h"

namespace localserver {

// An event that is over is replaced by the next one, with the same length and closed chests.
void GetWinnersCircleEvents(GameCall& call, pugi::xml_node response) {
  const auto reply = call.Kept("GetWinnersCircleEvents");
  for (auto circle : reply.child("WinnersCircleEvents").children()) {
    const std::int64_t begin = circle.attribute("StartDate").as_llong(), end = circle.attribute("EndDate").as_llong();
    if (end > UtcMilliseconds() || end <= begin) continue;
    const std::int64_t missed = (UtcMilliseconds() - end) / (end - begin), now = end + missed * (end - begin);
    Set(circle, "Id", "wc-" + std::to_string(now));
    Set(circle, "StartDate", now);
    Set(circle, "EndDate", now + end - begin);
    Set(circle, "HasFreeShot", "True");
    Set(circle, "Progress", 0);
    Set(circle, "TotalRewards", 0);
  }
  response.remove_children();
  for (const auto child : reply.children()) response.append_copy(child);
}

pugi::xml_node FindCircle(const GameCall& call, const std::string& id) {
  return call.Kept("GetWinnersCircleEvents").child("WinnersCircleEvents").find_child_by_attribute("Id", id.c_str());
}
static pugi::xml_attribute ShotsOf(const GameCall& call) {
  auto reply = call.Kept("GetWinnersCircleEvents");
  const auto shots = reply.attribute("WinnersCircleShots");
  return shots ? shots : reply.append_attribute("WinnersCircleShots");
}

pugi::xml_node CircleFor(const GameCall& call, const std::string& id) {
  const auto circle = FindCircle(call, id);
  if (!circle) throw GameError{kNotFound, "no winners' circle " + id};
  if (!circle.attribute("HasFreeShot").as_bool() && ShotsOf(call).as_int() < 1) {
    throw GameError{kNotFound, "no shot is left"};
  }
  return circle;
}

// The smallest ring around the ball that isn't won yet. The cup belongs to a holed ball alone.
static int TargetOf(const pugi::xml_node& circle, const Shot& shot) {
  const int won = circle.attribute("Progress").as_int();
  const double inches = shot.toPin * 12;
  int target = 0;
  for (const auto ring : circle.child("Targets").children()) {
    const bool isReached = target == 0 ? shot.isHoled : inches <= ring.attribute("Radius").as_double();
    if (isReached && !(won >> target & 1)) return target;
    ++target;
  }
  return -1;
}

void JudgeCircleShot(const GameCall& call, const Round& round, const Shot* shot) {
  auto circle = FindCircle(call, round.circleId);
  if (circle.attribute("HasFreeShot").as_bool()) {
    Set(circle, "HasFreeShot", "False");
  } else {
    ShotsOf(call).set_value(std::max(ShotsOf(call).as_int() - 1, 0));
  }

  const int target = shot ? TargetOf(circle, *shot) : -1;
  pugi::xml_document event;
  auto verdict = event.append_child("e");
  Set(verdict, "Code", kCircleShot);
  Set(verdict, "TargetId", target);
  Set(verdict, "TotalShots", ShotsOf(call).as_int());
  Set(verdict, "UtcServerTime", UtcMilliseconds());
  if (target >= 0) {
    Set(circle, "Progress", circle.attribute("Progress").as_int() | 1 << target);
    auto ring = circle.child("Targets").first_child();
    for (int i = 0; i < target; ++i) ring = ring.next_sibling();
    auto prizes = verdict.append_copy(ring.child("Prizes"));
    for (auto prize : prizes.children()) Grant(call.world, *call.player, prize);
    const auto count = std::distance(prizes.children().begin(), prizes.children().end());
    Set(circle, "TotalRewards", circle.attribute("TotalRewards").as_int() + static_cast<int>(count));
    call.player->hasChestToSee = true;
  }
  call.player->events.push_back(ToText(event));
}

void PostUnseenChestNotice(const World& world, Player& player) {
  if (!std::exchange(player.hasChestToSee, false)) return;
  PostNotice(world, player,
             {"Your chest is open", "Your shot in the winners’ circle has opened a chest. All that it held is yours.",
              "See the circle", "WinnersCircle"});
}

}  // namespace localserver
