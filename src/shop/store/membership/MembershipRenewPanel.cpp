/*
 * Shows one membership in two steps. Init() fills in all that the membership itself tells, and
 * leaves a spinner where the action text belongs; InitAction() replaces the spinner with that text
 * once the discount is known. Init() must come first, because InitAction() relies on the canRenew
 * and isPlus it sets.
 */
#include "shop/store/membership/MembershipRenewPanel.h"

#include "core/strings/StringTable.h"
#include "engine/data/Conversion.h"
#include "shop/gear/PowerUpItem.h"
#include "ui/ClickListener.h"
#include "ui/tweens/PlayTweenHelper.h"

PANEL(CreateMembershipRenewPanel, MembershipRenewPanel, "MembershipRenewPanel", FixedSize)

void MembershipRenewPanel::Init(const PowerUpItem& membership) {
  using GracePeriod = PowerUpItem::GracePeriod;
  // Without a grace period the state is Invalid, and then IsExpired() alone decides.
  const GracePeriod state = membership.gracePeriod.value_or(GracePeriod::Invalid);
  const bool isExpired =
      membership.IsExpired() || state == GracePeriod::RecentlyExpired || state == GracePeriod::Expired;
  canRenew = membership.CanRenew();
  isPlus = membership.id == "JEX_PLUS_MEMBER-1_YEAR";

  if (const auto def = membership.Def()) membershipNameLabel->SetText(def->name);
  plusTexture->SetActive(isPlus);
  premierTexture->SetActive(!isPlus);
  expiredLabel->gameObject->SetActive(isExpired);
  remainingTime->SetActive(!isExpired && membership.expires);
  if (!isExpired && membership.expires) {
    // Covers a membership that runs out while the dialog is open.
    remainingTimeLabel->onTimerComplete.Add(this, [this] { expiredLabel->gameObject->SetActive(true); });
    remainingTimeLabel->InitAndStartTimer(*membership.expires);
  }
  // A renewable Plus gets renew and upgrade, another renewable membership gets buy now, and one
  // that can't be renewed gets none of the three.
  renewButton->gameObject->SetActive(canRenew && isPlus);
  upgradeButton->gameObject->SetActive(canRenew && isPlus);
  buyNowButton->gameObject->SetActive(canRenew && !isPlus);
  actionLabel->gameObject->SetActive(false);
  spinner->SetActive(canRenew);
}

void MembershipRenewPanel::InitAction(std::optional<std::int32_t> discountPercent) {
  const std::string key = isPlus ? "MembershipRenewal.UpgradeAction" : "MembershipRenewal.BuyNowAction";
  // A discount of 20 on a Plus membership uses the key MembershipRenewal.UpgradeAction.Discount
  // with "20" filled in.
  actionLabel->SetText(discountPercent
                           ? StringTable::GetExpandedString(key + ".Discount", {{"Discount", ToText(*discountPercent)}})
                           : StringTable::GetExpandedString(key));
  actionLabel->gameObject->SetActive(canRenew);
  spinner->SetActive(false);
  PlayTweenHelper::PlayTweenGroup(playTween, actionTweenGroup, /*resetOnPlay=*/true);
}

Ref<ClickListener> MembershipRenewPanel::CreateClickListener() const {
  return ListenTo(closeButton, renewButton, buyNowButton, upgradeButton);
}
