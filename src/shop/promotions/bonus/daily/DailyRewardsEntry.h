#pragma once
#include "engine/ui/TextureWidget.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/motion/PlayTween.h"
#include "net/api/progression/GetPlayerLoginCalendarRequest.h"
#include "ui/widgets/TimerLabel.h"

class ShootoutsPrizesInfoPopup;

// One day of the calendar: locked, counting down, ready to be collected, or collected.
class DailyRewardsEntry final : public TemplateParts {
 public:
  DailyRewardsEntry();

  Part<Button> button{this, "dayButton"};  // also what the tutorial points at

  void Init(const LoginCalendarPeriod& shown);
  bool CanCollect() const { return period.CanCollect(); }
  bool IsImageLoaded() const { return !loading || loading->HasEnded(); }  // also true after a failure
  void ToggleInfo();

 private:
  enum class State { Locked = -100, Soon = 100, Collect = 105, Claimed = 110 };  // the values are tween groups

  void Created() override;
  State StateNow() const;
  void ShowState();
  Routine LoadImage(std::string artworkUri);

  Part<Label> dayLabel{this, "dayLabel"};
  Part<Label> unlocksLabel{this, "unlocksLabel"};
  Part<TimerLabel> timer{this, "timer"};
  Part<TextureWidget> image{this, "image"};
  Part<ShootoutsPrizesInfoPopup> infoPopup{this, "infoPopup"};
  Part<PlayTween> playTween{this, "dayButton"};
  PartList<GameObject> whenLocked{this, "whenLocked"}, whenSoon{this, "whenSoon"};
  PartList<GameObject> whenCollectable{this, "whenCollectable"}, whenClaimed{this, "whenClaimed"};

  LoginCalendarPeriod period;
  Ref<Run> loading;
};
