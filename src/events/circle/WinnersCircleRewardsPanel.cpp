/*
 * Stages the result of a shot: a chest drawn by its own camera into a texture, with either the
 * prize rows or the distance missed. One of the three Init methods must run first, because it
 * switches the sections and creates the chest that OpenBox plays. After a win the order is
 * OpenBox, ShowRewards, ShowContinue. AccelerateAnimations may come in while ShowRewards is
 * waiting; the two share the list of rows and the speed flag.
 */
#include "events/circle/WinnersCircleRewardsPanel.h"

#include "core/strings/StringTable.h"
#include "core/util/JexUtilities.h"
#include "engine/draw/RenderTarget.h"
#include "events/circle/WinnersCircleChestController.h"
#include "events/circle/WinnersCircleLogic.h"
#include "play/texts/UnitHelper.h"
#include "state/options/OptionsLogic.h"
#include "ui/ClickListener.h"
#include "ui/sound/SoundLogic.h"
#include "ui/tweens/PlayTweenHelper.h"

PANEL(CreateWinnersCircleRewardsPanel, WinnersCircleRewardsPanel, "WinnersCircle/WinnersCircleRewardsPanel", BaseWidth)

static constexpr int closelyMissedTweenGroup = 20, completelyMissedTweenGroup = 30;

void WinnersCircleRewardsPanel::ShowChest(const Look& look, int target, bool hasParticles) {
  chestController = WinnersCircleChestController::Create();
  Own(Ref<GameObject>(chestController->gameObject));
  chestController->SetShader(look.main, look.bump, look.metallic);
  if (!hasParticles) chestController->StopParticles();
  const int height = JexUtilities::IsLowMemoryDevice() ? 256 : 512;
  // Twice as wide as high: 1024 by 512, or 512 by 256 on devices with little memory.
  chestController->chestCamera->target = New<RenderTarget>(2 * height, height);
  // Camera and widget share this target: what the one draws, the other shows.
  boxTexture->SetTexture(chestController->chestCamera->target);
  for (Label* label : {&*chestName, &*chestNameEcho}) label->SetText(WinnersCircleLogic::ChestColorAsString(target));
}

void WinnersCircleRewardsPanel::InitWin(const Look& chest, int target) {
  missedSection->SetActive(false);
  winSection->SetActive(true);
  ShowChest(chest, target, true);
  for (Label* label : {&*chestName, &*chestNameEcho}) label->SetColor(WinnersCircleLogic::ChestNameColor(target));
}
void WinnersCircleRewardsPanel::InitNearMiss(const Look& chest, int target, float missedByFeet) {
  winSection->SetActive(false);
  tooFarSection->SetActive(false);
  missedSection->SetActive(true);
  almostWonSection->SetActive(true);
  ShowChest(chest, target, false);
  const bool isStandard = OptionsLogic::UsesStandardMeasurement();
  missedHeader->SetText(StringTable::GetExpandedString("WinnersCircle.Missed.Header"));
  missedChestName->SetText(WinnersCircleLogic::ChestColorAsString(target));
  // 10 feet read "10.00", or "3.05" in metres.
  missedDistance->SetText(ToText(isStandard ? missedByFeet : UnitHelper::FeetToMeters(missedByFeet), "F2"));
  awayFrom->SetText(StringTable::GetFormattedString(
      "WinnersCircle.TryAgain.AwayFrom",
      StringTable::GetExpandedString(isStandard ? "unit.FT.longName" : "unit.METER.longName")));
  distanceColorSprite->SetColor(WinnersCircleLogic::ChestColor(target));
  // InitMiss has no such call, because the command plays ShowTooFar after it instead.
  ShowContinue();
}
void WinnersCircleRewardsPanel::InitMiss(const Look& chest, int target) {
  winSection->SetActive(false);
  almostWonSection->SetActive(false);
  missedSection->SetActive(true);
  tooFarSection->SetActive(true);
  ShowChest(chest, target, false);
}

Ref<ClickListener> WinnersCircleRewardsPanel::CreateClickListener() const {
  return ListenTo(continueButton, missedContinueButton, skipSection);
}

Routine WinnersCircleRewardsPanel::OpenBox() {
  SoundSource* sounds = PartOf<SoundSource>(gameObject);
  sounds->PlayOnce(SoundLogic::LoadClip("Audio/GUI/Award"));
  sounds->PlayOnce(SoundLogic::LoadClip("Audio/Game/Applause/Ace"), 0.35F);
  // The fanfare starts a second after the sounds, and the method ends 0.3 seconds after that by
  // default.
  co_await Seconds(1);
  chestController->PlayFanfareForWin();
  co_await Seconds(openBoxDelay);
}

// Each row slides in from the side, and the earlier rows make room for it.
Routine WinnersCircleRewardsPanel::ShowRewards(std::vector<Reward> rewards) {
  // With the default offsets, three rows end at heights -600, -300 and 0, all at x = -300, as each
  // new row pushes the earlier ones on. At normal speed a row that has a successor takes 0.4 + 0.5
  // + 0.4 = 1.3 seconds, accelerated 0.1 + 0.1 = 0.2.
  for (std::size_t i = 0; i < rewards.size(); ++i) {
    const auto row = Instantiate(rowTemplate, entryGrid);
    row->gameObject->name = "RewardItem_" + std::to_string(i);
    row->Init(rewards[i]);
    // Listed before it moves, so that AccelerateAnimations reaches this row too.
    allRewardItems.push_back(row);
    row->MoveBy({*horizontalEntryTweenDelta, 0}, SlideTime());
    co_await row->SlideIn(SlideTime());
    if (!wantsAcceleratedAnimations) co_await Seconds(inBetweenItemInterval);
    // Nothing follows the last row, so the others needn't make room.
    if (i + 1 == rewards.size()) break;
    for (const auto& earlier : allRewardItems) earlier->MoveBy({0, *verticalEntryTweenDelta}, SlideTime());
    co_await Seconds(SlideTime());
  }
}
void WinnersCircleRewardsPanel::AccelerateAnimations() {
  wantsAcceleratedAnimations = true;
  skipSection->SetActive(false);
  // Moving by nothing keeps each destination but begins its tween again with the short time, so
  // rows on their way arrive sooner. A wait that ShowRewards has already begun still runs to its
  // end.
  for (const auto& row : allRewardItems) row->MoveBy({0, 0}, SlideTime());
}

void WinnersCircleRewardsPanel::ShowContinue() {
  // This group also runs after a win, despite its name.
  PlayTweenHelper::PlayTweenGroup(playTween, closelyMissedTweenGroup, false);
}
Routine WinnersCircleRewardsPanel::ShowTooFar() {
  return PlayTweenHelper::PlayTweenAndWaitForFinish(Ref<PlayTween>(playTween), completelyMissedTweenGroup);
}
