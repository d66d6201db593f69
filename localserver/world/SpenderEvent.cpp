/*
 * Adds spent credits to the player's standing in the spending event, which lives in their own copy
 * of the reply, and queues an event with the progress.
 */
#include "SpenderEvent.h"

#include <algorithm>

#include "common/Codes.h"
#include "common/Xml.h"

namespace localserver {

// The end itself is excluded. Absent dates read as 0, so an empty node never counts as running.
bool IsRunning(const pugi::xml_node& spenderEvent) {
  const std::int64_t now = UtcMilliseconds();
  return spenderEvent.attribute("StartDate").as_llong() <= now && now < spenderEvent.attribute("EndDate").as_llong();
}

void CountSpentCredits(Player& player, int credits) {
  const auto kept = player.replies.find(kSpenderReply);
  if (kept == player.replies.end()) return;
  const auto event = kept->second.child("response").child("TieredSpenderEvent");
  if (!IsRunning(event)) return;

  auto standing = ChildOrNew(event.parent(), "TieredSpenderEventStanding");
  const long long before = standing.attribute("CreditsSpent").as_llong(), total = before + credits;
  const auto tiers = event.child("Tiers").children();
  // Counts the tiers whose limit is reached, in whatever order they are listed. With limits of
  // 100, 500 and 1000, going from 450 to 550 credits gives 2. Redeeming is not done here;
  // `RedeemedTier` is only passed on.
  const auto reached = std::count_if(tiers.begin(), tiers.end(), [&](const pugi::xml_node& tier) {
    return tier.attribute("Limit").as_llong() <= total;
  });
  Set(standing, "CreditsSpent", total);
  Set(standing, "RedeemableTier", reached);

  pugi::xml_document news;
  auto progress = news.append_child("e");
  Set(progress, "Code", kSpenderProgress);
  Set(progress, "PreviousSpent", before);
  Set(progress, "TotalSpent", total);
  Set(progress, "RedeemedTier", standing.attribute("RedeemedTier").as_int());
  Set(progress, "RedeemableTier", reached);
  player.events.push_back(ElementText(progress));
}

}  // namespace localserver
