/*
 * Draws the player's spending on a bar where each tier has equal width, whatever its credits. The
 * nested component builds a fresh bar from a template and passes it scaled sizes. Init then picks
 * the window of tiers to show, adds their markers and draws the starting credits. From there
 * Update raises the shown credits towards the model's, redraws, and lets markers glow as tiers are
 * reached. A filled `tierBars` is the sign that Init succeeded, and the per-frame and highlight
 * code relies on it.
 */
#include "shop/promotions/spender/TieredSpenderProgressBarComponent.h"

#include <algorithm>
#include <cmath>

#include "engine/data/Conversion.h"
#include "engine/object/Clock.h"
#include "engine/ui/templates/Template.h"
#include "engine/ui/templates/TemplateNode.h"
#include "shop/promotions/spender/TieredSpenderPrizes.h"
#include "shop/promotions/spender/TieredSpenderProgressBarNestedComponent.h"
#include "ui/tweens/PlayTweenHelper.h"

void TieredSpenderProgressBarNestedComponent::Init(TieredSpenderVisitor& visitor, const TieredSpenderModel& model,
                                                   std::int64_t from) {
  // The template's figures are scaled by its unit and cut to whole numbers: 400 at a unit of 1.5
  // becomes 600.
  const auto inUnits = [unit = gameObject->templateNode->unit](int length) { return int(float(length) * unit); };
  // Makes Init repeatable: each call replaces the bar instead of updating it.
  RemoveChildren(*gameObject);
  bar = Instantiate<TieredSpenderProgressBarComponent>("TieredSpender/TieredSpenderProgressBar", gameObject);
  bar->gameObject->Find<Widget>()->MoveFromPlace({inUnits(offset), 0});
  bar->Init(visitor, model, {inUnits(refWidth), inUnits(refHeight), inUnits(minTierSize)}, from);
}
void TieredSpenderProgressBarNestedComponent::HighlightTargetTier() {
  if (bar) bar->HighlightTargetTier();
}

void TieredSpenderProgressTierComponent::Init(int tierNumber, int limit) {
  tierNameLabel->SetText(std::to_string(tierNumber));
  creditLimitLabel->SetText(ToText(limit, "N0"));
}
void TieredSpenderProgressTierComponent::Play(int tweenGroup) {
  PlayTweenHelper::PlayTweenGroup(playTween, tweenGroup, true);
}

void TieredSpenderProgressBarComponent::Init(TieredSpenderVisitor& visitor, const TieredSpenderModel& shown,
                                             const Size& size, std::int64_t from) {
  model = shown;
  creditSpent = double(from < 0 ? model.progression->creditsSpent : from);
  // Once every tier is reached there is no target, so the last tier takes its place. A null here
  // means that the count of reached tiers fits no tier, or that there are none.
  const TieredSpenderModel::Tier* displayTier = model.HasReachedEnd() ? model.FindLastTier() : model.FindTargetTier();
  if (!displayTier) visitor.Fail(TieredSpenderVisitor::FailId::InvalidUserData);
  gameObject->SetActive(!visitor.Failed());
  // Leaves `tierBars` empty, which keeps Update away from the unusable model.
  if (visitor.Failed()) return;

  gameObject->Find<Widget>()->SetSize(size.width, size.height);
  const int displayIndex = model.GetTierIndex(*displayTier);
  AddMarkers(size, displayIndex);
  // Reaches to the end of the displayed tier: index 2 with offset 1 and tiers 100 wide gives 2 *
  // 100 = 200.
  targetTierProgressBar->SetWidth(int(std::nearbyint(float(displayIndex - tierOffset + 1) * tierSize)));
  tiersRedeemedProgressBar->SetValue(float(model.progression->redeemedTier - tierOffset) / float(tierBars.size()));
  ShowCreditSpent();
  // Set last, so that tiers already reached at the start don't glow.
  lastTierIndex = CurrentTierIndex();
}

// Shows as many tiers as fit, but at least two if the event has them, beginning one before the
// displayed tier. With width 400 and a minimum of 100, four of six tiers fit: index 2 gives offset
// 1, while index 5 is held at offset 2 so that the window ends with the last tier.
void TieredSpenderProgressBarComponent::AddMarkers(const Size& size, int displayIndex) {
  const int fitting = size.minTierSize > 0 ? size.width / size.minTierSize : model.TierCount();
  const int count = std::min(std::max(fitting, 2), model.TierCount());
  tierOffset = std::clamp(displayIndex - 1, 0, model.TierCount() - count);
  tierSize = float(size.width) / float(count);
  for (int i = 0; i < count; ++i) {
    const auto marker = Instantiate(markerPrefab, tiersLocator);
    // A marker stands at the right end of its tier, where the limit is reached.
    marker->gameObject->Find<Widget>()->MoveFromPlace({std::round(tierSize * float(i + 1)), 0});
    marker->Init(tierOffset + i + 1, model.FindTier(tierOffset + i)->limit);
    tierBars.push_back(marker);
  }
}

TieredSpenderProgressTierComponent* TieredSpenderProgressBarComponent::FindMarker(int tierIndex) const {
  const int index = tierIndex - tierOffset;
  if (index < 0 || index >= std::ssize(tierBars)) return nullptr;
  return tierBars[std::size_t(index)];
}

int TieredSpenderProgressBarComponent::CurrentTierIndex() const {
  const auto& tiers = model.definition->tiers;
  // Needs limits in ascending order. A tier counts as reached at exactly its limit: with limits
  // 100 and 300, 100 credits give index 1.
  return int(std::ranges::find_if(tiers, [this](const auto& tier) { return tier.limit > creditSpent; }) -
             tiers.begin());
}

void TieredSpenderProgressBarComponent::HighlightTargetTier() {
  if (tierBars.empty()) return;
  if (auto* marker = FindMarker(model.progression->redeemableTier)) marker->PlayBigGlow();
}

// The limits of the tier before and of the tier itself.
static std::pair<double, double> SpanOfTier(const TieredSpenderModel& model, int index) {
  // The first tier has none before it and starts from 0 credits.
  return {index > 0 ? model.FindTier(index - 1)->limit : 0, model.FindTier(index)->limit};
}

// Fills whole tiers plus the share of the current one. With limits 100, 300 and 600 all showing,
// 200 credits fill 1 + 100/200 = 1.5 of 3 tiers, half the bar. Past the last limit the bar is full
// and the label stays at that limit, even if more was spent.
void TieredSpenderProgressBarComponent::ShowCreditSpent() {
  const int current = CurrentTierIndex();
  double tiersFilled = current - tierOffset, credits = model.FindLastTier()->limit;
  if (current < model.TierCount()) {
    const auto [low, high] = SpanOfTier(model, current);
    // Two equal limits would otherwise divide by zero.
    tiersFilled += high > low ? (creditSpent - low) / (high - low) : 0;
    credits = creditSpent;
  }
  creditsSpentProgressBar->SetValue(float(tiersFilled / double(tierBars.size())));
  creditSpentLabel->SetText(ToText(std::llrint(credits), "N0"));
  const float labelEnd = std::max(float(tiersFilled) * tierSize, creditSpentLabel->PrintedSize().x);
  creditSpentLabel->MoveFromPlace({std::round(labelEnd), 0});
}

void TieredSpenderProgressBarComponent::Update() {
  if (tierBars.empty()) return;
  const int current = CurrentTierIndex();
  const auto target = double(model.progression->creditsSpent);
  if (creditSpent >= target || current == model.TierCount()) return;
  const auto [low, high] = SpanOfTier(model, current);
  // The step scales with the tier's span, so at speed 1 a tier from 100 to 300 gains 200 credits a
  // second. The cap keeps the last step from passing the target.
  creditSpent = std::min(creditSpent + speed * (high - low) * Clock::DeltaTime(), target);
  ShowCreditSpent();
  PlayHitAnimation();
}

void TieredSpenderProgressBarComponent::PlayHitAnimation() {
  const int current = CurrentTierIndex(), before = std::exchange(lastTierIndex, current);
  // The exchange makes each change of tier count once. Within a tier nothing plays.
  if (current == before) return;
  if (current == model.TierCount()) return tierBars.back()->PlayBigGlow();
  if (auto* marker = FindMarker(before)) marker->PlaySmallGlow();
}
