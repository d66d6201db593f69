#pragma once
#include <variant>

#include "core/text/SteadyTime.h"
#include "engine/data/DateTime.h"
#include "engine/object/Event.h"
#include "engine/ui/templates/TemplateParts.h"

class Label;

// Counts down to a moment: "2d 5h", or "1:02:03" with `colons`. When the time is up or cancelled, the label is hidden,
// together with everything in the template that names it with `while`:
//   <row while="timeLeft"><icon icon="timer"/><caption field="timeLeft"/></row>
// Use `onTimerComplete` to react to the end of the time.
//   timeLeft->onTimerComplete.Add(this, &EventPanel::Close);
//   timeLeft->InitAndStartTimer(event.end);
class TimerLabel final : public TemplateParts {
 public:
  Event<void()> onTimerComplete;  // raised once, but not if the time is already over at the start

  void Init(const DateTime& endTimeUtc);
  void Init(double seconds);  // not affected by changes of the device's clock
  void InitAndStartTimer(const DateTime& endTimeUtc);
  void InitAndStartTimer(double seconds);
  void InitAndStartTimer(TimeSpan span);
  void StartTimer();
  void CancelTimer();  // doesn't raise `onTimerComplete`
  void DisableTimeDisplay();
  bool HasTimerExpired() const;

  void UpdateDisplay();
  std::string RemainingTime();
  std::string GetFormattedDisplayTime() const;
  void OverrideFormatString(const std::string& format) { formatString = format; }

  // String keys for the texts before and after the time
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
  std::vector<Weak<GameObject>> hidden;                // the parts that `Show` makes visible again
  std::string formatString = "{0} {1}{2} {3}{4} {5}";  // prefix, value, unit, value, unit, suffix
};
