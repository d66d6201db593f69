#include "play/Wear.h"

#include <algorithm>

#include "common/Definitions.h"
#include "common/Xml.h"
#include "store/Belongings.h"

namespace localserver {

namespace {

int DurabilityOf(const World& world, const char* ballId) {
  const auto& balls = Definitions(world.data / "media/balls.xml");
  const auto set = balls.first_child().child("balls").find_child_by_attribute("id", ballId);
  return set.child("ballParams").attribute("durability").as_int();
}

// Takes the next ball of the same kind, or the unlimited kind after the last one.
void TakeNewBall(Player& player, pugi::xml_node ball) {
  auto owned = ball.parent();
  const int left = ball.attribute("BallCount").as_int() - 1;
  Set(ball, "BallCount", left);
  Set(ball, "BallDegradation", 0);
  Set(ball, "BallRevision", ball.attribute("BallRevision").as_int() + 1);
  if (left > 0) return;
  owned.remove_child(ball);
  Set(owned.find_child_by_attribute("BallCount", "-1"), "IsEquipped", true);
  ReportBallInPlay(player);
  ReportInventoryChanged(player);
}

void WearBall(GameCall& call, BallFate fate, pugi::xml_node response) {
  const auto owned = call.player->profile.first_child().child("BallIds");
  const bool isOwn = fate != BallFate::Rolled && fate != BallFate::OfRange;
  const auto equipped = [&] { return owned.find_child_by_attribute("IsEquipped", "true"); };
  if (auto ball = equipped(); ball.attribute("BallCount").as_int(-1) > 0 && isOwn) {
    const int hits = ball.attribute("BallDegradation").as_int() + 1;
    const int durability = DurabilityOf(call.world, ball.attribute("BallId").value());
    Set(ball, "BallDegradation", hits);
    if (fate == BallFate::Lost || (durability > 0 && hits >= durability)) TakeNewBall(*call.player, ball);
  }
  Set(response, "BallId", equipped().attribute("BallId").value());
  Set(response, "BallCount", equipped().attribute("BallCount").as_int(-1));
  Set(response, "BallDegradation", equipped().attribute("BallDegradation").as_int());
  Set(response, "BallRevision", equipped().attribute("BallRevision").as_int());
  Set(response, "IsBallLost", fate == BallFate::Lost || fate == BallFate::LostButFound);
  Set(response, "IsBallLostButFound", fate == BallFate::LostButFound);
}

void UseEffect(GameCall& call, pugi::xml_node response) {
  auto effect = call.Kept("GetBallEffects").child("BallEffects").find_child_by_attribute("IsEquipped", "true");
  const int count = effect.attribute("Count").as_int();
  if (count <= 0) return;
  Set(effect, "Count", count - 1);
  Set(response, "BallEffectCode", effect.attribute("Code").value());
  Set(response, "BallEffectSubCode", effect.attribute("SubCode").value());
  Set(response, "BallEffectCount", count - 1);
}

struct KnownHelper {
  Helper kind;
  const char *id, *setting, *shotsLeft;
};

void UseHelper(Player& player, Helper used, pugi::xml_node response) {
  static constexpr KnownHelper kHelpers[] = {
      {Helper::ForPutts, "JEX_RUVIZUDID", "CountRuvizuDidPutts", "RuvizuDidShotsLeft"},
      {Helper::ForShots, "JEX_DORAVEZ", "CountDoraVezShots", "DoraVezShotsLeft"}};
  const auto profile = player.profile.first_child();
  for (const KnownHelper& helper : kHelpers) {
    const auto owned = profile.child("PowerUps").find_child_by_attribute("id", helper.id);
    const bool isUsed = helper.kind == used && profile.attribute(helper.setting).as_bool();
    const int left = std::max(owned.attribute("shotsLeft").as_int() - isUsed, 0);
    Set(owned, "shotsLeft", left);
    Set(profile, helper.shotsLeft, left);
    Set(response, helper.shotsLeft, left);
  }
}

}  // namespace

void WearEquipment(GameCall& call, BallFate fate, Helper helper, pugi::xml_node response) {
  WearBall(call, fate, response);
  if (fate != BallFate::Rolled) UseEffect(call, response);
  UseHelper(*call.player, helper, response);
}

}  // namespace localserver
