/*
 * Holds small components that animate widgets and don't depend on each other. The dial and the
 * coin run as routines that wait between their steps, while the sprite frames and the rotation
 * advance a little with each Update. Others react to a value or a message, such as the choice of
 * an animation or the switch between panels.
 */
#include "ui/widgets/Animated.h"

#include "engine/data/Text.h"
#include "engine/draw/ParticleSystem.h"
#include "engine/object/Waits.h"
#include "engine/ui/Sprite.h"
#include "engine/ui/SpriteAtlas.h"
#include "engine/ui/motion/Animation.h"
#include "engine/ui/motion/Tweens.h"
#include "engine/ui/scrolling/CenterOnChild.h"
#include "engine/ui/scrolling/WrapContent.h"
#include "ui/tweens/PlayTweenHelper.h"

void RotaryDial::StartRotary() {
  // A dial that already turns isn't started twice, and one with a single entry has nothing to turn
  // to.
  if (!turning && gameObject->Children().size() > 1) turning = StartRoutine(Turn());
}
void RotaryDial::StopRotary() {
  // Clears the handle as well, so that StartRotary can start the dial again.
  if (turning) std::exchange(turning, nullptr)->Stop();
}
Routine RotaryDial::Turn() {
  if (auto* wrap = gameObject->Find<WrapContent>()) {
    wrap->SortAlphabetically();
    wrap->Wrap();
  }
  co_await NextFrame();
  const Ref<CenterOnChild> center(PartOf<CenterOnChild>(gameObject));
  std::vector<Ref<GameObject>> entries = gameObject->Children();
  // WrapContent was sorted by name too, so the dial goes through the entries in alphabetical
  // order.
  std::ranges::sort(entries, [](const auto& one, const auto& other) { return IsBefore(one->name, other->name); });
  const GameObject* current = center->CenteredObject();
  for (;;) {
    co_await Seconds(inBetweenTime);
    const auto at = std::ranges::find_if(entries, [current](const auto& entry) { return entry == current; });
    // After the last entry comes the first: A, B, C, A. The first is also next if the centred
    // object isn't among the entries.
    const auto next = at == entries.end() || at + 1 == entries.end() ? entries.begin() : at + 1;
    current = *next;
    center->CenterOn(*next);
  }
}

void JexCoin::Started() {
  auto* particles = gameObject->FindInChildren<ParticleSystem>();
  if (!showParticles && particles) {
    particles->Stop();
    particles->Clear();
  }
  // Registered before the tween plays, so that its end is sure to start the spin.
  tweenPosition->OnceFinished(this, [this] { StartRoutine(Spin()); });
  tweenPosition->PlayForward();
}
Routine JexCoin::Spin() {
  const double end = Clock::Time() + coinRotationDuration;
  // Three rotations in 2 seconds make 540 degrees per second. Without particles the coin doesn't
  // turn, but still waits as long before it goes back.
  const float degrees = showParticles ? 360.0F * float(numRotations) / coinRotationDuration : 0;
  for (float angle = 0; Clock::Time() <= end; co_await NextFrame()) {
    angle += degrees * float(Clock::DeltaTime());
    coin->transform.SetLocalEulerAngles({0, 0, angle});
  }
  // The last frame seldom falls on a full turn, so the coin is set upright before it leaves.
  coin->transform.SetLocalEulerAngles({0, 0, 0});
  tweenPosition->PlayReverse();
}

void UIGlove::Play(int tweenGroup) { PlayTweenHelper::PlayTweenGroup(playTween, tweenGroup, false); }
void UIGlove::PlayAsLoop() {
  StartLoop();
  Play(tapLoopTweenGroup);
}
void UIGlove::ShowLoop(bool on) {
  clickEchoSection->SetActive(on);
  for (Tween* tween : Tween::AllOf(*gameObject, tapLoopTweenGroup, true)) tween->SetEnabled(on);
}

void AnimationSelector::SetValue(float value) {
  auto* animation = gameObject->Find<Animation>();
  if (!animation) return;
  // Stopped before the search, so a value outside all ranges leaves no animation playing.
  animation->Stop();
  // The upper bound is excluded: with ranges 0 to 10 and 10 to 20, the value 10 selects the
  // second. Where ranges overlap, the first in the list wins.
  const auto fits = [value](const auto& element) { return element.minValue <= value && value < element.maxValue; };
  const auto found = std::ranges::find_if(animations, fits);
  if (found == animations.end()) return;
  animation->clip = found->animationClip;
  animation->Play();
}

void AnimationTrigger::OnMessage(std::string_view message, const std::any& /*argument*/) {
  if (message == "AnimationCompleted") onAnimationComplete.Raise();
}

void LinkedTransform::LateUpdate() {
  if (target) gameObject->transform.SetPosition(target->transform.Position());
}

void UISpriteAnimationPingPong::FindNames() {
  const auto* sprite = gameObject->Find<Sprite>();
  if (!sprite) return;
  names = SpriteAtlas::Open(sprite->Atlas().empty() ? SpriteAtlas::common : sprite->Atlas()).Names(*namePrefix);
  forwardFrames = names.empty() ? 0 : names.size() - 1;
  if (!pingpong) return;
  // Frames A, B, C become A, B, C, C, B, A, and `forwardFrames` is 2. From index 2 on, Update
  // therefore uses the reverse rate.
  const std::vector<std::string> back(names.rbegin(), names.rend());
  names.insert(names.end(), back.begin(), back.end());
}
void UISpriteAnimationPingPong::Reset() {
  // The names are looked up only while the list is empty, so later resets reuse them. Until the
  // list is filled, Update does nothing.
  if (names.empty()) FindNames();
  isPlaying = true;
  index = 0;
  waited = 0;
  Show();
}
void UISpriteAnimationPingPong::Update() {
  const bool isOnItsWayBack = pingpong && index >= forwardFrames;
  const int rate = isOnItsWayBack ? reverseFramesPerSecond : framesPerSecond;
  // The check of the rate also keeps the divisions below from dividing by zero.
  if (!isPlaying || names.size() < 2 || rate < 1) return;
  waited += Clock::UnscaledDeltaTime();
  if (waited <= 1.0 / rate) return;
  // Keeps the rest for the next frame: at 10 frames per second, 0.13 seconds show one new frame
  // and leave 0.03. One update advances by a single frame at most, however long it took.
  waited -= 1.0 / rate;
  if (++index >= (pingpong ? names.size() : forwardFrames)) {
    index = 0;
    isPlaying = loop;
  }
  // Without a loop the index goes back to 0, but the picture shown last stays.
  if (isPlaying) Show();
}
void UISpriteAnimationPingPong::Show() const {
  auto* sprite = gameObject->Find<Sprite>();
  if (!sprite || index >= names.size()) return;
  sprite->SetName(names[index]);
  sprite->SetNativeSize();
}

void RotationFX::Update() {
  // The speed is in degrees per second: 90 turns the object by 1.8 degrees in 0.02 seconds. The
  // angles around x and y are set to 0.
  const float angle = gameObject->transform.LocalEulerAngles().z + speed * float(Clock::DeltaTime());
  gameObject->transform.SetLocalEulerAngles({0, 0, angle});
}

void A_B_switching::Started() {
  for (std::size_t i = 0; i < panelList.size(); ++i) panelList[i]->SetActive(i == 0);
}
void A_B_switching::OnMessage(std::string_view message, const std::any& /*argument*/) {
  if (message != "OnClick" || panelList.empty()) return;
  panelList[currentPanel]->SetActive(false);
  // With three panels, 2 is followed by 0. The check for an empty list above also prevents a
  // modulo by zero.
  currentPanel = (currentPanel + 1) % panelList.size();
  panelList[currentPanel]->SetActive(true);
}

// Applied again in each update, so a time scale set elsewhere lasts only until the next one.
void timeScale::Update() { Clock::SetTimeScale(setTimeScale); }
