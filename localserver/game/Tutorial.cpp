#include "common/Definitions.h"
#include "common/Xml.h"
#include "game/Answers.h"
#include "world/Experience.h"
#include "world/Gear.h"
#include "world/Goals.h"
#include "world/Prepared.h"
#include "world/Rewards.h"

namespace localserver {

namespace {

int IndexOfStep(const pugi::xml_node& steps, const char* name) {
  return steps.find_child_by_attribute("name", name).attribute("newIndex").as_int(-1);
}

// Packs with fixed contents aren't drawn at random.
void GiveReward(const GameCall& call, pugi::xml_node reward) {
  if (!reward.child("GearPacks")) return Grant(call.world, *call.player, reward);
  for (const auto pack : reward.child("GearPacks").children()) {
    CountPack(call.world, *call.player, pack.attribute("Reputation").as_int());
    for (const auto item : pack.child("GearItems").children()) {
      AddGear(call.world, *call.player, item.attribute("GearCode").value(), item.attribute("Quantity").as_int());
    }
  }
}

void RewardStep(const GameCall& call, const std::string& name, pugi::xml_node results) {
  const auto document = LoadPrepared(call.world, nullptr, "firststeps");
  if (!document) return;
  const auto step = document->child("steps").find_child_by_attribute("name", name.c_str());
  const auto profile = call.player->profile.first_child();
  if (profile.attribute("Level").as_int() < step.attribute("level").as_int()) {
    const int missing =
        profile.attribute("ExperienceRequiredNextLevel").as_int() - profile.attribute("Experience").as_int();
    Set(results, "AdditionalXP", missing);
    AddExperience(call.world, *call.player, missing);
  }
  auto rewards = results.append_child("Rewards");
  for (const auto reward : step.children()) GiveReward(call, rewards.append_copy(reward));
}

}  // namespace

// The mandatory steps only go forward, so each gives its reward once. Optional modules are bits of a mask.
void SetFteCheckpoint(GameCall& call, pugi::xml_node response) {
  const auto& definition = Definitions(call.world.data / "media/FTEProgression.xml");
  const auto lists = definition.child("fteDefinition");
  const std::string name = call.Parameter("FteStepId");
  const bool isModule = call.Parameter("IsModular") == "True";
  const auto found = lists.child(isModule ? "modules" : "mandatorySteps").find_child_by_attribute("name", name.c_str());
  if (!found) throw GameError{kNotFound, "no step of the tutorial is called " + name};

  auto profile = call.player->profile.first_child();
  if (isModule) {
    const unsigned bit = 1u << (found.attribute("id").as_uint() & 31);
    Set(profile, "FteModuleProgress", profile.attribute("FteModuleProgress").as_uint() | bit);
  } else if (found.attribute("newIndex").as_int() >
             IndexOfStep(lists.child("mandatorySteps"), profile.attribute("FteCurrentStep").value())) {
    Set(profile, "FteCurrentStep", name);
    AdvanceGoals(call.world, *call.player, "FTE_" + name);
    RewardStep(call, name, response.append_child("EventResults"));
  }
  Set(response, "FteCurrentStep", profile.attribute("FteCurrentStep").value());
  Set(response, "FteModuleProgress", profile.attribute("FteModuleProgress").as_uint());
}

}  // namespace localserver
