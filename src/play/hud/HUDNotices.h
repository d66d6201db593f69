#pragma once
#include <optional>
#include <string>

#include "core/text/SteadyTime.h"
#include "data/images/GUIStreamedTexture.h"
#include "engine/ui/Label.h"
#include "engine/ui/motion/PlayTween.h"
#include "engine/ui/motion/Tweens.h"

// The temporary parts of the HUD: messages, and the banner with the course's logo, the player's passes and the
// countdowns.
class HUDNotices final : public TemplateParts {
 public:
  void Play(int group, bool fromItsStart);
  void Message(const std::string& text);
  void MoveMessage(const Vector2& by) { TweenPosition::BeginAside(messageTween->gameObject, 0, by); }
  void MoveBanner(const Vector2& by) { TweenPosition::BeginAside(banner, 0, by); }

  // In a venue the banner can hold the room's timer, too.
  void ShowBanner(bool hasRoomTimer);
  void ShowCourseLogo();

  void BeginShotTimer();
  void EndShotTimer() { isShotClockRunning = false; }
  void BeginCCEventTimer();

 private:
  void Update() override;
  bool ShouldHideBanner(bool hasRoomTimer) const;
  void UpdateEventCountdown();
  PlayTween* Tweens() const { return PartOf<PlayTween>(gameObject); }

  Part<GameObject> banner{this, "banner"};
  Part<Widget> logoBkg{this, "logoBkg"};
  Part<GUIStreamedTexture> courseLogo{this, "courseLogo"};
  Part<GameObject> jexNationFlag{this, "jexNationFlag"}, sotwParent{this, "sotwParent"};
  Part<TweenPosition> jexNationCCCardTween{this, "jexNationCCCardTween"};
  Part<Label> shootoutsRoundHole{this, "shootoutsRoundHole"};
  Value<int> logoBkgOverride{this, "logoBkgOverride", 96};
  Part<GameObject> shotTimerParent{this, "shotTimerParent"};
  Part<Label> shotTimerSeconds{this, "shotTimerSeconds"};
  Part<GameObject> ccEventTimerParent{this, "ccEventTimerParent"}, ccEventOverParent{this, "ccEventOverParent"};
  Part<Label> message{this, "message"};
  Part<TweenAlpha> messageTween{this, "messageTween"};

  bool isShotClockRunning = false;
  std::optional<SteadyTime> ccEventEndDate;  // while its countdown runs
};

// Tween groups
namespace HUDNoticeTweens {
inline constexpr int hideBanner = 14, eventCountdownIn = 21, shootoutBanner = 100;
}
