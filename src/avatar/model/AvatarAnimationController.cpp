/*
 * Drives a rig's animator through stance, backswing and downswing, using triggers to request
 * changes and clip tags to tell the current phase. Setters only record a target power or a pending
 * state; the frame update then moves the club, starts the pending transition or detects the
 * contact. The routines that wait for a downswing poll the flags and clip times that result.
 * `Init` must come before `SetSwingType`, which uses the skeleton, and `SetSwingType` before the
 * downswing, which takes its clip and start time from the chosen type.
 */
#include "avatar/model/AvatarAnimationController.h"

#include "avatar/AvatarSkeletonAsset.h"
#include "avatar/model/AvatarGrip.h"
#include "engine/animation/Animator.h"
#include "engine/object/Waits.h"
#include "state/options/OptionsLogic.h"

namespace {
using AnimationState = AvatarAnimationController::State;

constexpr std::string_view idleName = "Idle", backswingName = "Backswing",
                           downswingName = "Downswing";  // animation tags and triggers
constexpr std::string_view handednessParameter = "Handedness";
// At 60 frames per second, 12 / 60 closes a fifth of the gap in each frame.
constexpr float backswingRate = 12;         // fraction of the remaining way per second
constexpr float backswingThreshold = 0.2f;  // smaller changes of the power are applied at once

struct SwingStates {
  AvatarSwingType type = AvatarSwingType::Menu;
  AnimationState idle{}, backswing{}, downswing{};
};
constexpr auto swingStates = [] {
  using enum AnimationState;
  return std::array<SwingStates, 6>{{{AvatarSwingType::FullFar, Idle_Full, Backswing_Full, Downswing_Full},
                                     {AvatarSwingType::FullClose, Idle_Close, Backswing_Close, Downswing_Close},
                                     {AvatarSwingType::Flop, Idle_Flop, Backswing_Flop, Downswing_Flop},
                                     {AvatarSwingType::Pitch, Idle_Pitch, Backswing_Pitch, Downswing_Pitch},
                                     {AvatarSwingType::Chip, Idle_Chip, Backswing_Chip, Downswing_Chip},
                                     {AvatarSwingType::Putt, Idle_Putt, Backswing_Putt, Downswing_Putt}}};
}();

// A type without a row, such as `Menu`, gets the default, whose states are None; `EnterState`
// ignores None, so the current clip goes on.
SwingStates StatesOf(AvatarSwingType type) {
  const auto found = std::ranges::find(swingStates, type, &SwingStates::type);
  return found == swingStates.end() ? SwingStates() : *found;
}
// Clips are matched to states by name, so a clip whose name isn't in the enum counts as None.
AnimationState StateOf(const Animator::State& state) {
  return FindEnum<AnimationState>(state.clip->name).value_or(AnimationState::None);
}
}  // namespace

// Only backswings carry a trigger. Idles and downswings leave it empty, which makes `EnterState`
// play them directly. A pose outside the table yields its state with neither flag set, and None
// yields no info at all.
std::optional<AvatarAnimationController::StateInfo> AvatarAnimationController::FindStateInfo(State state) {
  if (state == State::None) return {};
  for (const auto& [type, idle, backswing, downswing] : swingStates) {
    if (state != idle && state != backswing && state != downswing) continue;
    return StateInfo{state, type, state == idle, state == downswing, state == backswing ? backswingName : ""};
  }
  return StateInfo{state};
}
bool AvatarAnimationController::IsStateIdle(State state) { return FindStateInfo(state).value_or(StateInfo()).isIdle; }
bool AvatarAnimationController::IsStateDownswing(State state) {
  return FindStateInfo(state).value_or(StateInfo()).isDownswing;
}
AnimationState AvatarAnimationController::GetIdleForSwingType(SwingType type) { return StatesOf(type).idle; }
AnimationState AvatarAnimationController::GetDownswingForSwingType(SwingType type) { return StatesOf(type).downswing; }

void AvatarAnimationController::Init(AvatarSkeletonAsset* rig) {
  skeleton = rig;
  avatarAnimator = gameObject->Find<Animator>();
}

AnimationState AvatarAnimationController::GetCurrentState() const {
  return avatarAnimator ? StateOf(avatarAnimator->Current()) : State::None;
}
AnimationState AvatarAnimationController::GetNextState() const {
  return IsInTransition() ? StateOf(*avatarAnimator->Next()) : State::None;
}
// Compares the tag rather than the clip's name, so one test covers the backswings of all swing
// types.
bool AvatarAnimationController::HasTag(std::string_view tag) const {
  return avatarAnimator && avatarAnimator->Current().clip->tag == tag;
}
bool AvatarAnimationController::IsIdle() const { return HasTag(idleName); }
bool AvatarAnimationController::IsInBackswing() const { return HasTag(backswingName); }
bool AvatarAnimationController::IsInDownswing() const { return HasTag(downswingName); }
bool AvatarAnimationController::IsInTransition() const { return avatarAnimator && avatarAnimator->IsInTransition(); }
bool AvatarAnimationController::IsCurrentStateComplete() const {
  return avatarAnimator && avatarAnimator->Current().normalizedTime >= 1;
}
bool AvatarAnimationController::CanMove() const { return avatarAnimator && avatarAnimator->IsActiveAndEnabled(); }

// The hand is read back from the animator, so a rig without one is gripped right-handed. With
// `enterIdle` false, grip and gloves change but the running clip stays.
void AvatarAnimationController::SetSwingType(SwingType type, bool enterIdle) {
  currentSwingType = type;
  currentSwingAnimation = skeleton->GetSwingAnimation(type);
  const bool isLeftHanded = avatarAnimator && avatarAnimator->GetBool(handednessParameter);
  AvatarGrip::ApplyShotProperties(*skeleton, *currentSwingAnimation, isLeftHanded);
  AvatarGrip::FitClubs(*skeleton, *currentSwingAnimation);
  UpdateGloves();
  if (enterIdle) EnterState(GetIdleForSwingType(type), 0);
}

void AvatarAnimationController::StartIdle() {
  if (!CanMove()) return;
  // Drops a backswing request that is still waiting, so that it can't compete with the idle.
  avatarAnimator->ResetTrigger(backswingName);
  avatarAnimator->SetTrigger(idleName);
  currentPower = targetPower = startingPower = 0;
}

// A request during a transition is dropped, not queued. `SetBackswingPower` asks again at its next
// call with a power above 0.
void AvatarAnimationController::StartBackwing() {
  if (!CanMove() || IsInTransition()) return;
  avatarAnimator->ResetTrigger(idleName);
  avatarAnimator->SetTrigger(backswingName);
}

void AvatarAnimationController::SetBackswingPower(float power) {
  // Stored even if the backswing can't start yet; `Update` follows it as soon as the clip is a
  // backswing.
  targetPower = power;
  if (!IsInBackswing() && power > 0) StartBackwing();
}

// The power serves as the clip's normalized time: 0.6 shows the club 60% of the way through the
// backswing. The same value is kept in `startingPower`, from which the downswing derives where to
// begin.
void AvatarAnimationController::SetSwingPower() {
  if (IsIdle()) return StartBackwing();
  startingPower = currentPower;
  Play(GetCurrentState(), currentPower);
}

void AvatarAnimationController::StartDownswing() {
  if (!CanMove()) return;
  avatarAnimator->ResetTrigger(backswingName);
  avatarAnimator->ResetTrigger(idleName);
  // `startingPower` is the last power shown, not the target, so the downswing continues from where
  // the club is seen.
  const float start = currentSwingAnimation.value_or(AvatarSwingAnimation()).DownswingStart(startingPower);
  Play(GetDownswingForSwingType(currentSwingType), start);
  madeContact = !IsInDownswing();  // on a rig that lacks this swing there is nothing to wait for
  currentPower = targetPower = 0;
}

Routine AvatarAnimationController::WaitForDownswingContact() {
  // The flag may come from the clip's own message or from the timing in `Update`, whichever is
  // first.
  co_await Until([this] { return madeContact || !CanMove(); });
}
// If the rig lacks the downswing, the figure stays in the backswing, which never completes.
Routine AvatarAnimationController::WaitForDownswingComplete() {
  co_await Until([this] { return IsCurrentStateComplete() || !CanMove() || (madeContact && IsInBackswing()); });
}

void AvatarAnimationController::SwingContactMade() {
  madeContact = true;
  // Listeners are told only here. When `Update` finds the contact by time, it sets just the flag.
  onContact.Raise();
}
void AvatarAnimationController::OnMessage(std::string_view message, const std::any&) {
  if (message == "SwingContactMade") SwingContactMade();
}

void AvatarAnimationController::Play(State state, float normalizedTime) {
  if (avatarAnimator) avatarAnimator->Play(NameOf(state), normalizedTime);
}
void AvatarAnimationController::EnterState(State state, float normalizedTime) {
  if (state != State::None && !Transition(state)) Play(state, normalizedTime);
}
// While another transition runs, the state is stored and true is returned, so that `EnterState`
// doesn't cut in with a direct play. `Update` passes the stored state back here once the animator
// is free.
bool AvatarAnimationController::Transition(State state) {
  if (IsInTransition() && GetNextState() != state) {
    SetPendingState(state);
    return true;
  }
  const std::string_view trigger = FindStateInfo(state).value_or(StateInfo()).trigger;
  if (!trigger.empty()) SetTrigger(trigger);
  return !trigger.empty();
}
void AvatarAnimationController::SetTrigger(std::string_view name) {
  if (CanMove()) avatarAnimator->SetTrigger(name);
}

void AvatarAnimationController::UpdateHandedness(bool isLeftHanded) {
  if (avatarAnimator) avatarAnimator->SetBool(handednessParameter, isLeftHanded);
  AvatarGrip::AnchorClub(*skeleton, isLeftHanded);
  // The grip depends on the hand, so it is applied again for the current swing; before the first
  // `SetSwingType` there is none to apply.
  if (currentSwingAnimation) AvatarGrip::ApplyShotProperties(*skeleton, *currentSwingAnimation, isLeftHanded);
  UpdateGloves();
}

void AvatarAnimationController::UpdateGloves() {
  skeleton->ShowGloves(currentSwingType != SwingType::Putt, OptionsLogic::GetAvatartHandednessLeft());
}

// The order of the branches is a priority: until a downswing has made contact, pending states and
// power changes wait. With `ignoreAnimationLogic` set, contact is no longer found by time either.
void AvatarAnimationController::Update() {
  if (ignoreAnimationLogic) return;
  if (IsInDownswing() && !madeContact) {
    const Animator::State& state = avatarAnimator->Current();
    const float contactTime = currentSwingAnimation ? currentSwingAnimation->ContactTime() : 0;
    // Normalized time times length gives seconds: 0.25 of a 2-second clip is 0.5, past a contact
    // time of 0.4. The end of the clip also counts, in case the contact time lies beyond it.
    madeContact = state.normalizedTime * state.clip->length >= contactTime || IsCurrentStateComplete();
  } else if (pendingState != State::None && !IsInTransition()) {
    Transition(std::exchange(pendingState, State::None));
  } else if (IsInBackswing() && currentPower != targetPower) {
    FollowPower();
  }
}

// Eases the club towards the target. From 0.2 to 0.7 at 60 frames per second, the first step
// covers a fifth of 0.5 and gives 0.3, the next 0.38. Once the gap is below the threshold the
// target is assigned exactly, which ends the calls from `Update`.
void AvatarAnimationController::FollowPower() {
  const float gap = targetPower - currentPower;
  // The clamp prevents overshooting after a long frame: 0.1 seconds would give a share of 1.2.
  const float share = std::clamp(float(Clock::UnscaledDeltaTime()) * backswingRate, 0.0f, 1.0f);
  currentPower = std::abs(gap) >= backswingThreshold ? currentPower + gap * share : targetPower;
  SetSwingPower();
}
