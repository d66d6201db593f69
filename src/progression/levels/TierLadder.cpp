/*
 * Plays the climb to a reached tier: it shows the permitted rungs, plays their tween groups in
 * order, then writes the tier's name and moves the selector to its rung. Rungs are linked to tiers
 * by object name alone.
 */
#include "progression/levels/TierLadder.h"

#include "core/config/MobileConfigRepository.h"
#include "core/strings/EnumConverter.h"
#include "engine/data/Text.h"
#include "ui/tweens/PlayTweenHelper.h"

static std::optional<Tier> FindTierNamed(std::string_view name) {
  // Spaces are dropped and case is ignored, so "TOUR PRO" is looked up as "TOURPRO".
  return FindEnumIgnoringCase<Tier>(ReplaceAll(name, " ", ""));
}

static std::optional<Tier> FindTierOfRung(const GameObject& rung) {
  const auto parts = Split(rung.name, "_");
  return parts.size() < 2 ? std::nullopt : FindTierNamed(parts[1]);
}

bool TierLadder::IsTierAllowed(Tier tier) {
  const auto& closed = MobileConfigRepository::Vars().tiersNotAllowed;
  return !closed || std::ranges::none_of(Split(closed->tiers, ","),
                                         [tier](const std::string& name) { return FindTierNamed(name) == tier; });
}

int TierLadder::GetTierAnimationTweenGroup(Tier tier) {
  if (tier == Tier::Default) return 9;
  // A tier with value 3 below `Default` gives 12, so `Climb` plays groups 10, 11 and 12; `Default`
  // gives 9 and plays none.
  return tier == Tier::Hack || tier > Tier::Default ? 10 : 9 + int(tier);
}

Routine TierLadder::Climb(Tier reached) {
  Ref<GameObject> reachedRung;
  for (const auto& rung : tierList) {
    const std::optional<Tier> tier = FindTierOfRung(*rung);
    // A rung with an unreadable name or a disabled tier is hidden, and then can't receive the
    // selector.
    rung->SetActive(tier && IsTierAllowed(*tier));
    if (tier == reached && rung->IsActive()) reachedRung = rung;
  }
  gameObject->SetActive(true);
  for (int group = GetTierAnimationTweenGroup(Tier::Hack); group <= GetTierAnimationTweenGroup(reached); ++group) {
    co_await PlayTweenHelper::PlayTweenAndWaitForFinish(tierPlayTween, group);
  }
  tierLabel->SetText(EnumConverter::TierItemToLocalizedString(reached));
  tierEchoLabel->SetText(tierLabel->Text());
  if (reachedRung) tierSelector->SetParent(reachedRung);
  tierSelector->SetActive(true);
}
