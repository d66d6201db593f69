#include <string>

#include "common/Xml.h"
#include "game/Answers.h"

namespace localserver {

void EquipBag(GameCall& call, pugi::xml_node) {
  for (auto bag : call.player->profile.first_child().child("BagIds").children("e")) {
    Set(bag, "IsEquipped", call.Parameter("BagId") == bag.attribute("BagId").value());
  }
}

void SetEquippedBallEffect(GameCall& call, pugi::xml_node response) {
  Set(response, "BallEffectCount", 0);
  for (auto effect : call.Kept("GetBallEffects").child("BallEffects").children()) {
    const bool isChosen = call.Parameter("BallEffectCode") == effect.attribute("Code").value();
    Set(effect, "IsEquipped", isChosen);
    if (!isChosen) continue;
    const std::string country = call.Parameter("BallEffectSubCode");
    if (!country.empty()) Set(effect, "SubCode", country);
    Set(response, "BallEffectCount", effect.attribute("Count").as_int());
  }
}

}  // namespace localserver
