#include "ui/widgets/TimerLabel.h"

#include "core/strings/StringTable.h"
#include "core/text/DateTimeHelper.h"
#include "engine/data/Format.h"
#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"

void TimerLabel::Init(double seconds) { endTime = DateTime::UtcNow() + TimeSpan::FromSeconds(seconds); }
void TimerLabel::InitAndStartTimer(const DateTime& endTimeUtc) {
  Init(endTimeUtc);
  StartTimer();
}
void TimerLabel::InitAndStartTimer(double seconds) {
  Init(seconds);
  StartTimer();
}
void TimerLabel::InitAndStartTimer(TimeSpan span) { InitAndStartTimer(DateTime::UtcNow() + span); }

void TimerLabel::StartTimer() {
  if (hiddenClock) std::exchange(hiddenClock, nullptr)->SetActive(true);
  if (!HasTimerExpired()) runTimer = true;
  gameObject->SetActive(!HasTimerExpired());
}
void TimerLabel::CancelTimer() {
  DisableTimeDisplay();
  runTimer = false;
}
void TimerLabel::DisableTimeDisplay() { gameObject->SetActive(false); }
bool TimerLabel::HasTimerExpired() const { return !DateTimeHelper::IsTimeRemaining(endTime); }

// Hidden, it is no longer updated: that is how it ends.
void TimerLabel::Update() {
  if (!runTimer) return;
  if (!HasTimerExpired()) return UpdateDisplay();
  DisableTimeDisplay();
  HideClock();
  onTimerComplete.Raise();
}

// An icon without a time says nothing.
void TimerLabel::HideClock() {
  GameObject* clock = gameObject->Parent();
  const auto isBareIcon = [](const Ref<GameObject>& part) { return part->Find<Sprite>() && part->Children().empty(); };
  if (!clock) return;
  const auto icons = std::ranges::count_if(clock->Children(), isBareIcon);
  if (icons == 0 || icons + 1 != std::ssize(clock->Children())) return;
  clock->SetActive(false);
  hiddenClock = clock;
}

void TimerLabel::UpdateDisplay() {
  auto* label = gameObject->Find<Label>();
  if (!label) return;
  gameObject->SetActive(true);
  label->SetText(RemainingTime());
}
std::string TimerLabel::RemainingTime() {
  if (!HasTimerExpired()) return GetFormattedDisplayTime();
  if (stopDisplayingWhenTimerFinished) DisableTimeDisplay();
  onTimerComplete.Raise();
  return {};
}

static std::string Expanded(const std::string& key) { return key.empty() ? key : StringTable::GetExpandedString(key); }
static std::string Padded(int number, bool isPadded = true) { return ToText(number, isPadded ? "D2" : ""); }

std::string TimerLabel::GetFormattedDisplayTime() const {
  const TimeSpan left = endTime - DateTime::UtcNow();
  if (left <= TimeSpan()) return {};
  return colons ? Expanded(prependStringFromStringtable) + ColonText(left) + Expanded(appendStringFromStringtable)
                : UnitText(left);
}

std::string TimerLabel::ColonText(TimeSpan left) const {
  const int hours = left.Days() * 24 + left.Hours(), minutes = left.Minutes();
  const std::string seconds = Padded(left.Seconds(), paddedMinutesAndSeconds || hours + minutes > 0);
  if (truncateLeadingZeroTime && hours == 0 && minutes == 0) return (colonsWithZeroLeadingTime ? ":" : "") + seconds;
  const std::string end = Padded(minutes, paddedMinutesAndSeconds || hours > 0) + ":" + seconds;
  return truncateLeadingZeroTime && hours == 0 ? end : std::to_string(hours) + ":" + end;
}

std::string TimerLabel::UnitText(TimeSpan left) const {
  const auto unit = [this](const char* name) {
    return Expanded("Generic.Abbreviated." + std::string(name) + (useTinyAbbreviations ? "Short" : ""));
  };
  const std::string prefix = Expanded(prependStringFromStringtable), suffix = Expanded(appendStringFromStringtable);
  const auto fill = [&](int larger, const char* largerUnit, const std::string& smaller, const char* smallerUnit) {
    return Format(formatString, {prefix, std::to_string(larger), unit(largerUnit), smaller, unit(smallerUnit), suffix});
  };
  const std::string seconds = Padded(left.Seconds(), paddedMinutesAndSeconds);
  if (left.Days() > 0) return fill(left.Days(), "Days", std::to_string(left.Hours()), "Hours");
  if (left.Hours() > 0) return fill(left.Hours(), "Hours", Padded(left.Minutes(), paddedMinutesAndSeconds), "Minutes");
  if (left.Minutes() > 0) return fill(left.Minutes(), "Minutes", seconds, "Seconds");
  return Format("{0} {1}{2} {3}", {prefix, seconds, unit("Seconds"), suffix});
}
