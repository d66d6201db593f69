/*
 * Moves and turns a card during the reveal. Each motion starts a tween and polls it every frame,
 * so that a routine can await one motion after another.
 */
#include "shop/gear/packs/PackCard.h"

#include "engine/object/Waits.h"
#include "engine/ui/Widget.h"
#include "engine/ui/motion/Tweens.h"
#include "ui/sound/SoundLogic.h"
#include "ui/tweens/PlayTweenHelper.h"

Routine PackCard::SlideInAndTurn() {
  back->SetActive(true);
  // The constant is -630, so the card starts at an offset of +630, and MoveToRow brings it back to
  // 0.
  gameObject->Find<Widget>()->MoveFromPlace({-horizontalTweenValue, 0});
  co_await MoveToRow();
  if (!isAccelerated) {
    SoundLogic::PlayClick();
    // At a height of 0.02 the card is almost edge-on, which hides the switch from back to front.
    co_await Fold(0.02F, Ease::CubicIn);
  }
  back->SetActive(false);
  // A card folded before the acceleration came still has to unfold, while one that never folded
  // skips this.
  if (leaf->transform.LocalScale().y < 1) co_await Fold(1, Ease::BackOut);
}

Routine PackCard::PositionForNextItem() {
  ++row;
  return MoveToRow();
}

Routine PackCard::MoveToRow() {
  // After two calls of PositionForNextItem, the target is 2 * 106 = 212.
  const Ref<Tween> move(TweenPosition::BeginAside(gameObject, Duration(0.3F), {0, row * verticalTweenValue}));
  move->ease = Ease::CubicOut;
  while (move->Progress() < 1) co_await NextFrame();
}

Routine PackCard::Fold(float height, Ease ease) {
  const Ref<Tween> fold(TweenScale::Begin(leaf, Duration(0.16F), {1, height, 1}));
  fold->ease = ease;
  while (fold->Progress() < 1) co_await NextFrame();
}

Routine PackCard::Play(int tweenGroup) {
  return PlayTweenHelper::PlayTweenAndWaitForFinish(playTween, tweenGroup, PlayTween::Direction::Forward, true);
}

void PackCard::AccelerateReveal() {
  isAccelerated = true;
  for (Tween* tween : gameObject->FindAllInChildren<Tween>(GameObject::Search::All)) {
    tween->delay = 0;
    tween->duration = acceleratedDurationValue;
  }
}
