#pragma once
#include <variant>

#include "core/text/SteadyTime.h"
#include "engine/data/DateTime.h"
#include "engine/object/Event.h"
#include "engine/ui/templates/TemplateParts.h"

class Label;

// Counts down to a moment: "2d 5h", or "1:02:03" with `colons`. When the time is up or cancelled it is gone, and so is
// what the template shows only while it runs, an icon or a whole row:
//   <row while="timeLeft"><icon icon="timer"/><caption field="timeLeft"/></row>
// What was counted is for `onTimerComplete` to end.
//   timeLeft->onTimerComplete.Add(this, &EventPanel::Close);
//   timeLeft->InitAndStartTimer(event.end);
class TimerLabel final : public TemplateParts {
 public:
  Event<void()> onTimerComplete;  // once, and not for a time that is over when it starts

  void Init(const DateTime& endTimeUtc);
  void Init(double seconds);  // which pass at the same pace when somebody corrects the device's clock
  void InitAndStartTimer(const DateTime& endTimeUtc);
  void InitAndStartTimer(double seconds);
  void InitAndStartTimer(TimeSpan span);
  void StartTimer();
  void CancelTimer();  // tells nobody
  void DisableTimeDisplay();
  bool HasTimerExpired() const;

  void UpdateDisplay();
  std::string RemainingTime();
  std::string GetFormattedDisplayTime() const;
  void OverrideFormatString(const std::string& format) { formatString = format; }

  // Keys of texts that stand around the time
  Value<std::string> prependStringFromStringtable{this, "prependStringFromStringtable", ""};
  Value<std::string> appendStringFromStringtable{this, "appendStringFromStringtable", ""};
  Value<bool> useTinyAbbreviations{this, "useTinyAbbreviations", false};
  Value<bool> stopDisplayingWhenTimerFinished{this, "stopDisplayingWhenTimerFinished", false};
  Value<bool> paddedMinutesAndSeconds{this, "paddedMinutesAndSeconds", false};
  Value<bool> colons{this, "colons", false};
  Value<bool> truncateLeadingZeroTime{this, "truncateLeadingZeroTime", false};      // 5:07 in place of 0:5:07
  Value<bool> colonsWithZeroLeadingTime{this, "colonsWithZeroLeadingTime", false};  // :42 in place of 42

 private:
  void Created() override;
  void Update() override;
  void Show();
  void Hide();
  std::vector<GameObject*> Companions() const;
  const GameObject* FindForgottenIcon() const;
  TimeSpan TimeLeft() const;
  std::string ColonText(TimeSpan left) const;
  std::string UnitText(TimeSpan left) const;

  std::variant<DateTime, SteadyTime> endTime;
  bool runTimer = false;
  std::vector<Weak<GameObject>> hidden;                // with the time, until it runs again
  std::string formatString = "{0} {1}{2} {3}{4} {5}";  // prefix, value, unit, value, unit, suffix
};
