#pragma once
#include "avatar/model/AvatarSwingAnimation.h"
#include "engine/object/Component.h"
#include "engine/object/Event.h"

class Animator;
class AvatarSkeletonAsset;

// Animates a rig through a swing: the stance, a backswing that follows the power of the swing meter, and the downswing
// with the contact with the ball. Also plays the poses of the menus.
class AvatarAnimationController final : public Component {
 public:
  using SwingType = AvatarSwingType;
  // Named after the animation clips.
  NESTED_ENUM(State, None, Idle_Menu, Idle_Profile_Menu, Idle_Flop, Downswing_Flop, Backswing_Flop, Idle_Chip,
              Downswing_Chip, Backswing_Chip, Idle_Full, Downswing_Full, Backswing_Full, Idle_Close, Downswing_Close,
              Backswing_Close, Idle_Pitch, Downswing_Pitch, Backswing_Pitch, Idle_Putt, Downswing_Putt, Backswing_Putt,
              Builder_Pose, f_pose01, f_pose02, f_pose03, f_pose04, f_pose05, f_pose06, f_pose07, headPose01,
              headPose02, headPose03, headPose04, headPose05, headPose06, headPose07, headPose08, Apparel_Shade)

  struct StateInfo {
    State state = State::None;
    SwingType swingType = SwingType::Menu;
    bool isIdle = false, isDownswing = false;
    std::string_view trigger;  // empty: the state is played directly, without a transition
  };
  static std::optional<StateInfo> FindStateInfo(State state);
  static bool IsStateIdle(State state);
  static bool IsStateDownswing(State state);
  static State GetIdleForSwingType(SwingType type);
  static State GetDownswingForSwingType(SwingType type);

  Event<void()> onContact;  // raised by the clip, which may skip it if started late
  bool madeContact = false;
  bool ignoreAnimationLogic = false;
  std::optional<AvatarSwingAnimation> currentSwingAnimation;
  Weak<Animator> avatarAnimator;  // null on a rig without clips

  void Init(AvatarSkeletonAsset* rig);

  State GetCurrentState() const;
  State GetNextState() const;  // None if no transition is running
  bool IsIdle() const;
  bool IsInBackswing() const;
  bool IsInDownswing() const;
  bool IsInTransition() const;
  bool IsCurrentStateComplete() const;

  // The steps of a swing
  void SetSwingType(SwingType type, bool enterIdle);
  void StartIdle();
  void StartBackwing();
  void SetBackswingPower(float power);  // 0 to 1; the club follows over the next frames
  void SetSwingPower();                 // shows the current power
  void StartDownswing();
  // Both return at once if the figure can't move, so that no shot hangs.
  Routine WaitForDownswingContact();
  Routine WaitForDownswingComplete();
  void SwingContactMade();

  // Poses
  void Play(State state, float normalizedTime);
  void EnterState(State state, float normalizedTime);
  bool Transition(State state);  // false if the state has no trigger and has to be played
  void SetTrigger(std::string_view name);
  void SetPendingState(State state) { pendingState = state; }
  void ClearPendingTransition() { pendingState = State::None; }

  // The hand
  void UpdateHandedness(bool isLeftHanded);
  void UpdateGloves();

  void Update() override;
  void OnMessage(std::string_view message, const std::any& argument) override;

 private:
  bool CanMove() const;
  bool HasTag(std::string_view tag) const;
  void FollowPower();

  Weak<AvatarSkeletonAsset> skeleton;
  State pendingState = State::None;
  SwingType currentSwingType = SwingType::Menu;
  float currentPower = 0, targetPower = 0, startingPower = 0;
};
