/*
 * Counts down to an end time, shows the time left as text, and hides the label with its companions
 * when the time is over. `Init` only stores the end and `StartTimer` sets the countdown going, so
 * they belong in this order. `Update` then refreshes the text and finally hides the label and
 * raises the event. The end is a UTC date or a steady moment; `TimeLeft` tells them apart, and the
 * other methods work with the span it returns.
 */
#include "ui/widgets/TimerLabel.h"

#include "core/strings/StringTable.h"
#include "engine/data/Format.h"
#include "engine/data/Text.h"
#include "engine/ui/Label.h"
#include "engine/ui/templates/Attributes.h"
#include "engine/ui/templates/TemplateNode.h"

void TimerLabel::Init(const DateTime& endTimeUtc) { endTime = endTimeUtc; }
void TimerLabel::Init(double seconds) { endTime = SteadyNow() + TimeSpan::FromSeconds(seconds); }
void TimerLabel::InitAndStartTimer(const DateTime& endTimeUtc) {
  Init(endTimeUtc);
  StartTimer();
}
void TimerLabel::InitAndStartTimer(double seconds) {
  Init(seconds);
  StartTimer();
}
void TimerLabel::InitAndStartTimer(TimeSpan span) { InitAndStartTimer(span.TotalSeconds()); }

void TimerLabel::Created() {
  // Checks the template early: an icon outside the companions would stay on screen after the time
  // has vanished.
  if (const GameObject* icon = FindForgottenIcon()) {
    ReportTemplateFault(*icon->templateNode, "a clock would be left without its time: say while=\"…\" with its field");
  }
}

void TimerLabel::StartTimer() {
  if (!HasTimerExpired()) runTimer = true;
  if (HasTimerExpired()) {
    Hide();
  } else {
    Show();
  }
}
void TimerLabel::CancelTimer() {
  Hide();
  runTimer = false;
}
void TimerLabel::DisableTimeDisplay() { Hide(); }

void TimerLabel::Show() {
  gameObject->SetActive(true);
  // Taking the list out leaves it empty, so the repeated calls from `UpdateDisplay` don't reveal
  // parts again that other code has hidden since. Parts destroyed in the meantime are skipped.
  for (const auto& part : std::exchange(hidden, {})) {
    if (part) part->SetActive(true);
  }
}
// Remembers only visible parts, so that `Show` doesn't reveal parts that other code has hidden.
void TimerLabel::Hide() {
  gameObject->SetActive(false);
  for (GameObject* part : Companions()) {
    // A repeated call finds the parts inactive and doesn't list them twice.
    if (!part->IsActive()) continue;
    hidden.emplace_back(part);
    part->SetActive(false);
  }
}

// Returns the nearest objects whose while="…" names this label's field: a parent, or objects next to the label.
std::vector<GameObject*> TimerLabel::Companions() const {
  const auto isMeant = [this](const GameObject& part) {
    // The attribute may name several fields; one that belongs to this label is enough.
    const std::string* fields = part.templateNode ? part.templateNode->Find("while") : nullptr;
    return fields && gameObject->templateNode &&
           std::ranges::any_of(SplitWords(*fields),
                               [this](const std::string& field) { return gameObject->templateNode->HasField(field); });
  };
  std::vector<GameObject*> found;
  // Climbs one level at a time and stops at the first level with a match. A parent that matches is
  // returned alone, since hiding it hides its children too.
  for (GameObject* around = gameObject->Parent(); around && found.empty(); around = around->Parent()) {
    if (isMeant(*around)) return {around};
    for (const auto& part : around->Children()) {
      if (isMeant(*part)) found.push_back(part);
    }
  }
  return found;
}

// Returns a clock icon near the label that wouldn't be hidden together with the time.
const GameObject* TimerLabel::FindForgottenIcon() const {
  const auto companions = Companions();
  const GameObject* around = gameObject->Parent();
  // Searches the children of the parent and of the grandparent. It stops at a companion, because
  // whatever is inside that is hidden with it.
  for (int rows = 0; rows < 2 && around && !std::ranges::count(companions, around); ++rows, around = around->Parent()) {
    for (const auto& part : around->Children()) {
      const std::string* icon = part->templateNode ? part->templateNode->Find("icon") : nullptr;
      if (icon && *icon == "timer" && !std::ranges::count(companions, &*part)) return part;
    }
  }
  return nullptr;
}

TimeSpan TimerLabel::TimeLeft() const {
  const auto* steady = std::get_if<SteadyTime>(&endTime);
  // Each kind of end is compared with its own clock. The result turns negative once the end has
  // passed.
  return steady ? *steady - SteadyNow() : std::get<DateTime>(endTime) - DateTime::UtcNow();
}
bool TimerLabel::HasTimerExpired() const { return TimeLeft() <= TimeSpan(); }

// `Hide` also ends the countdown, because inactive objects aren't updated.
void TimerLabel::Update() {
  if (!runTimer) return;
  if (!HasTimerExpired()) return UpdateDisplay();
  // Hidden before the event, so that a handler can start the timer again without its label being
  // hidden afterwards.
  Hide();
  onTimerComplete.Raise();
}

// The format string contains blanks for the texts around the time, which may be empty.
static std::string WithSingleBlanks(std::string text) {
  while (text.find("  ") != text.npos) text = ReplaceAll(text, "  ", " ");
  // With no texts around the time, " 2d 5h " becomes "2d 5h".
  return std::string(Trim(text));
}

void TimerLabel::UpdateDisplay() {
  auto* label = gameObject->Find<Label>();
  if (!label) return;
  // Shown before the text is made, because `RemainingTime` may hide the label again if the time
  // has just run out.
  Show();
  label->SetText(WithSingleBlanks(RemainingTime()));
}
// More than a query: when the time is over, it raises the event and returns an empty text.
std::string TimerLabel::RemainingTime() {
  if (!HasTimerExpired()) return GetFormattedDisplayTime();
  if (stopDisplayingWhenTimerFinished) Hide();
  onTimerComplete.Raise();
  return {};
}

static std::string Expanded(const std::string& key) { return key.empty() ? key : StringTable::GetExpandedString(key); }
// "D2" fills up to two digits, so 7 becomes 07.
static std::string Padded(int number, bool isPadded = true) { return ToText(number, isPadded ? "D2" : ""); }

std::string TimerLabel::GetFormattedDisplayTime() const {
  const TimeSpan left = TimeLeft();
  if (left <= TimeSpan()) return {};
  return colons ? Expanded(prependStringFromStringtable) + ColonText(left) + Expanded(appendStringFromStringtable)
                : UnitText(left);
}

std::string TimerLabel::ColonText(TimeSpan left) const {
  // Days are counted as hours: 2 days and 5 hours give 53.
  const int hours = left.Days() * 24 + left.Hours(), minutes = left.Minutes();
  // Seconds are padded as soon as a larger value is above zero: 5 minutes and 7 seconds end in
  // ":07", while 7 seconds alone stay "7" unless padding is set.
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
  // Fills in two neighbouring units, the largest that isn't zero and the next smaller one. The
  // rest is dropped, so 2 days, 5 hours and 40 minutes show only days and hours.
  const auto fill = [&](int larger, const char* largerUnit, const std::string& smaller, const char* smallerUnit) {
    return Format(formatString, {prefix, std::to_string(larger), unit(largerUnit), smaller, unit(smallerUnit), suffix});
  };
  const std::string seconds = Padded(left.Seconds(), paddedMinutesAndSeconds);
  if (left.Days() > 0) return fill(left.Days(), "Days", std::to_string(left.Hours()), "Hours");
  if (left.Hours() > 0) return fill(left.Hours(), "Hours", Padded(left.Minutes(), paddedMinutesAndSeconds), "Minutes");
  if (left.Minutes() > 0) return fill(left.Minutes(), "Minutes", seconds, "Seconds");
  // Below a minute there is only one unit, so this fixed format is used and an overridden one has
  // no effect.
  return Format("{0} {1}{2} {3}", {prefix, seconds, unit("Seconds"), suffix});
}
