#pragma once
#include "engine/ui/motion/Tweens.h"
#include "shop/promotions/bonus/daily/DailyXPBonusDayEntry.h"
#include "ui/BasePanel.h"
#include "ui/widgets/TimerLabel.h"

// Shows the player's streak on a separate screen, before today's round or after it. Nothing in the game uses it yet.
class ConsecutiveDayBonusPanel final : public BasePanel {
 public:
  enum class DisplayType { Today, Tomorrow };

  void Init(DisplayType type);
  void ShowHelp();  // toggles the help

 private:
  void Enabled() override { OnShow(); }
  void OnShow() override;
  void OnHide() override { StopRoutines(); }
  void ShowDays(bool isToday);
  void EndCongratulations();
  void ShowMessage();
  Routine AnimateLatestDay();

  PartList<DailyXPBonusDayEntry> dayEntries{this, "dayEntries"};
  Part<GameObject> firstDayMessage{this, "firstDayMessageParent"};
  Part<GameObject> todayMessage{this, "todayParent"}, tomorrowMessage{this, "tomorrowParent"};
  Part<Label> todayEarnLabel{this, "todayEarnLabel"}, tomorrowEarnLabel{this, "tomorrowEarnLabel"};
  Part<TweenAlpha> congratulations{this, "congratulations"};
  Part<Label> nextPlayLabel{this, "nextPlayLabel"};
  Part<GameObject> clock{this, "clock"};
  Part<TimerLabel> timerLabel{this, "timerLabel"};
  Part<GameObject> helpView{this, "helpParent"};
  Part<GameObject> helpButton{this, "helpButton"}, backButton{this, "backButton"};
  Value<float> animationSpeed{this, "animationSpeed", 75};  // frames that a bar takes, at 60 frames per second

  Weak<GameObject> message;  // shown while the help is hidden
  Weak<DailyXPBonusDayEntry> latestCompleteDay;
  int daysPlayed = 0;
};

Ref<ConsecutiveDayBonusPanel> CreateConsecutiveDayBonusPanel();
