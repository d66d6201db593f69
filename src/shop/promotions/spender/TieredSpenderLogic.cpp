/*
 * Works out what is new to the player by comparing the model's progress with two values kept in
 * the settings for each user. MarkAsSeen overwrites these values, so GetCreditSpentMovement has to
 * be called before it; afterwards it finds nothing new until the progress changes.
 */
#include "shop/promotions/spender/TieredSpenderLogic.h"

#include "engine/data/Conversion.h"
#include "engine/files/Settings.h"
#include "state/player/PlayerLogic.h"

namespace TieredSpenderLogic {
static std::string SettingOf(const std::string& key) {
  return "TieredSpender_Update_" + key + "_" + PlayerLogic::CurrentPlayer()->userId;
}

// Values are stored as "<event id>_<value>", so that those of earlier events are ignored.
static std::optional<std::int64_t> FindSeen(const std::string& key, const TieredSpenderModel& model) {
  // For an event with the id "spring", "spring_1200" gives 1200; a missing or unreadable value
  // gives nothing.
  const std::string stored = Settings::Text(SettingOf(key)), prefix = model.definition->id + "_";
  std::int64_t value = 0;
  if (!stored.starts_with(prefix) || !ReadText(std::string_view(stored).substr(prefix.size()), value)) return {};
  return value;
}
static void SetSeen(const std::string& key, const TieredSpenderModel& model, std::int64_t value) {
  Settings::SetText(SettingOf(key), model.definition->id + "_" + std::to_string(value));
}

CreditSpentMovement GetCreditSpentMovement(const TieredSpenderModel& model) {
  const TieredSpenderProgression& now = *model.progression;
  CreditSpentMovement movement{model, FindSeen("CreditSpent", model).value_or(model.GetCreditSpentByRedeemedTier()),
                               now.creditsSpent, std::nullopt};
  // redeemableTier counts the tiers reached: 2 stands for the indexes 0 and 1, so the latest is
  // index 1. At 0 there is none, and no tier is reported.
  const TieredSpenderModel::Tier* reached = model.FindTier(now.redeemableTier - 1);
  if (reached && FindSeen("RedeemableTier", model).value_or(now.redeemedTier) != now.redeemableTier) {
    movement.newRedeemableTier = *reached;
  }
  return movement;
}

void MarkAsSeen(const TieredSpenderModel& model) {
  SetSeen("CreditSpent", model, model.progression->creditsSpent);
  SetSeen("RedeemableTier", model, model.progression->redeemableTier);
}
}  // namespace TieredSpenderLogic
