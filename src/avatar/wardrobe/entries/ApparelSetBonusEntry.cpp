/*
 * Runs the set bar in one of two modes: the set the player wears, or, once InitForSponsor has
 * stored an item, the set of that item. Refresh picks the mode by whether an item is stored.
 * Created wires the buttons; the scroll buttons only raise onChangePage and leave the paging to
 * its listeners.
 */
#include "avatar/wardrobe/entries/ApparelSetBonusEntry.h"

#include "core/strings/StringTable.h"
#include "shop/gear/GearLogic.h"
#include "shop/gear/SponsorLogic.h"
#include "state/player/PlayerRules.h"
#include "ui/BackKey.h"
#include "ui/tweens/PlayTweenHelper.h"
#include "ui/tweens/TweenSides.h"

void ApparelSetBonusEntry::Created() {
  infoButton->onClick.Add(this, [this](GameObject*) { ShowInfo(); });
  closeInfoButton->onClick.Add(this, [this](GameObject*) { HideInfo(); });
  CloseOnBackKey(infoSheet, this, [this] { HideInfo(); });
  scrollUp->onClick.Add(this, [this](GameObject*) { onChangePage.Raise(false); });
  scrollDown->onClick.Add(this, [this](GameObject*) { onChangePage.Raise(true); });
}

void ApparelSetBonusEntry::InitForSponsor(const ApparelItem& shown) {
  item = shown;
  Refresh();
}

void ApparelSetBonusEntry::DrawWornSet() {
  const int wildcards = GearLogic::GetWildCardCount();
  const BrandSetBonus bonus = GearLogic::SetBonus();
  const auto sponsor = SponsorLogic::FindSponsorDef(bonus.code);
  wildCardBonus->SetActive(wildcards > 0);
  DrawCompletion(sponsor && HasBonus(bonus, wildcards));
  if (!sponsor) return DrawDefault();
  // A set without a worn piece is named "none" and shows no tiers, yet wildcards still count: with
  // a full set of five, no pieces and one wildcard read 1/5.
  const bool counts = bonus.amount > 0;
  DrawSet(bonus, counts ? sponsor->displayName : StringTable::GetString("Generic.None"), wildcards, wildcards > 0);
  DrawTiers(counts ? sponsor.get() : nullptr);
}

// A wildcard has no set of its own, and so shows the one that it would add to.
void ApparelSetBonusEntry::DrawForSponsor() {
  const bool isWildcard = item->gear && GearLogic::IsWildcardGear(item->gear->code);
  const BrandSetBonus bonus = isWildcard ? GearLogic::SetBonus() : GearLogic::SponsorSetBonus(*item);
  const auto sponsor = isWildcard ? GearLogic::SponsorDefFromSetBonus(bonus) : SponsorLogic::FindSponsorDef(bonus.code);
  wildCardBonus->SetActive(isWildcard);
  if (!sponsor) return gameObject->SetActive(false);
  // A wildcard counts only itself, however many are worn; other pieces add all the worn wildcards.
  const int wildcards = isWildcard ? 1 : GearLogic::GetWildCardCount();
  DrawSet(bonus, sponsor->displayName, wildcards, isWildcard);
  DrawCompletion(HasBonus(bonus, wildcards));
  DrawTiers(sponsor.get());
}

void ApparelSetBonusEntry::DrawCompletion(bool isFullSet) {
  // A full set does not glow in the Appearance view, which earns no bonus.
  const bool glows = isFullSet && !PlayerLogic::IsAppearanceView();
  glow->SetActive(glows);
  // Every redraw plays one of two opposite groups, by default 50 for a glowing bar and -50
  // otherwise.
  TweenSides::Play(playTween, glows ? fullBonusTweenGroup : -fullBonusTweenGroup);
}

void ApparelSetBonusEntry::ShowInfo() {
  // The argument says whether the sheet is hidden, so false announces that it opens.
  onHideInfo.Raise(false);
  infoSheet->SetActive(true);
  TweenSides::Play(playTween, showInfoTweenGroup);
}

void ApparelSetBonusEntry::HideInfo() {
  onHideInfo.Raise(true);
  infoSheet->SetActive(false);
}

void ApparelSetBonusEntry::SetDimmed(bool isDimmed) {
  using Direction = PlayTween::Direction;
  // One group serves both ways: played in reverse, it undoes the dimming.
  PlayTweenHelper::PlayTweenGroup(playTween, setBonusOnTweenGroup, isDimmed ? Direction::Forward : Direction::Reverse,
                                  false);
}

void ApparelSetBonusEntry::SetScrollButtonVis(bool show) {
  // The two wrappers swap, so the bar shows either the scroll buttons or the set.
  scrollButtonWrapper->SetActive(show);
  setBonusWrapper->SetActive(!show);
}
