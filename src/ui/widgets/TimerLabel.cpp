#include "ui/widgets/TimerLabel.h"

#include "core/strings/StringTable.h"
#include "core/text/DateTimeHelper.h"
#include "engine/data/Format.h"
#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/layout/Table.h"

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
  if (!HasTimerExpired()) runTimer = true;
  HasTimerExpired() ? Hide(Around::IconsAndWords) : Show();
}
void TimerLabel::CancelTimer() {
  DisableTimeDisplay();
  runTimer = false;
}
void TimerLabel::DisableTimeDisplay() { Hide(Around::Icons); }
void TimerLabel::Show() {
  gameObject->SetActive(true);
  if (hiddenClock) std::exchange(hiddenClock, {})->SetActive(true);
}
void TimerLabel::Hide(Around around) {
  gameObject->SetActive(false);
  if (GameObject* clock = Clock(around); clock && clock->IsActive()) {
    hiddenClock = clock;
    clock->SetActive(false);
  }
}
// What stands around the time, if that is only icons, or a row of icons and words that say what the time is for.
GameObject* TimerLabel::Clock(Around surroundings) const {
  GameObject* around = gameObject->Parent();
  if (!around || around->Children().size() < 2 || around->Find<Button>()) return nullptr;
  const Table* table = around->Find<Table>();
  const bool isRow = surroundings == Around::IconsAndWords && table && table->columns == 0;
  const bool isAboutTime = std::ranges::all_of(around->Children(), [&](const auto& part) {
    const bool belongs = part == gameObject || part->template Find<Sprite>() || (isRow && part->template Find<Label>());
    return belongs && part->Children().empty();
  });
  return isAboutTime ? around : nullptr;
}

bool TimerLabel::HasTimerExpired() const { return !DateTimeHelper::IsTimeRemaining(endTime); }

// Hidden, it is no longer updated: that is how it ends.
void TimerLabel::Update() {
  if (!runTimer) return;
  if (!HasTimerExpired()) return UpdateDisplay();
  Hide(Around::IconsAndWords);
  onTimerComplete.Raise();
}

void TimerLabel::UpdateDisplay() {
  auto* label = gameObject->Find<Label>();
  if (!label) return;
  Show();
  label->SetText(RemainingTime());
}
std::string TimerLabel::RemainingTime() {
  if (!HasTimerExpired()) return GetFormattedDisplayTime();
  if (stopDisplayingWhenTimerFinished) Hide(Around::IconsAndWords);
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
