/*
 * Fills the panel that lists what a chest holds, and moves the prize rows that the rewards panel
 * uses too. Init makes one row from the template per prize and then has the scroll view laid out.
 */
#include "events/circle/WinnersCirclePrizePanel.h"

#include "engine/data/Format.h"
#include "engine/ui/motion/Tweens.h"
#include "events/circle/WinnersCircleEventPanel.h"
#include "events/circle/WinnersCircleLogic.h"
#include "net/records/Reward.h"
#include "social/inbox/ItemInboxRecords.h"
#include "ui/ClickListener.h"

PANEL(CreateWinnersCirclePrizePanel, WinnersCirclePrizePanel, "WinnersCircle/WinnersCirclePrizePanel", BaseWidth)

void WinnersCirclePrizeInfoEntry::Init(const Reward& reward) {
  ShowReward(ItemInboxAttachment::Of(reward), RewardLook::Style::Amount);
  description->SetText(reward.GetDisplayName());
  quantity->SetText(ToText(reward.quantity, "N0"));
}
void WinnersCirclePrizeInfoEntry::MoveBy(const Vector2& offset, float seconds) {
  // The destination adds up here instead of being read from the object, so a move that starts
  // during another still ends in the right place: (-300, 0) and then (0, -300) lead to (-300,
  // -300).
  place += offset;
  TweenPosition::BeginAside(gameObject, seconds, place);
}
Routine WinnersCirclePrizeInfoEntry::SlideIn(float seconds) {
  // Only fades the row in and waits; the sideways motion comes from the MoveBy that ShowRewards
  // starts just before.
  TweenAlpha::Begin(gameObject, seconds, 1);
  co_await Seconds(seconds);
}

void WinnersCirclePrizePanel::Init(const WinnersCircleTargetEntry& chest) {
  const int target = chest.TargetIndex();
  // Texture names count from 1, so target 0 uses WinnersCircle_Chest_01.
  WinnersCircleTextures::Show(chestTexture, "WinnersCircle_Chest_0" + std::to_string(target + 1));
  chestName->SetText(WinnersCircleLogic::ChestColorAsString(target));
  chestName->SetColor(WinnersCircleLogic::ChestNameColor(target));
  for (std::size_t i = 0; i < chest.Target().prizes.size(); ++i) {
    const auto row = Instantiate(rowTemplate, entyGrid->gameObject);
    row->gameObject->name = Format("000{0} TargetReward", {int(i)});
    row->Init(chest.Target().prizes[i]);
  }
  StartRoutine(RepositionScrollViewAndShowTopOfView(Ref<Grid>(entyGrid), Ref<ScrollView>(scrollView), true));
}
Ref<ClickListener> WinnersCirclePrizePanel::CreateClicklistener() const { return ListenTo(closeButton); }
