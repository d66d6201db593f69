#include "engine/ui/touch/PressTrail.h"

#include <deque>

#include "engine/object/Clock.h"
#include "engine/object/ProcessWide.h"
#include "engine/ui/touch/PressSeries.h"
#include "engine/ui/touch/UiInput.h"

namespace {
struct Press {
  Vector2 place{0, 0};
  double at = 0;
  bool byControl = false;  // which has taken it for a click
};
ProcessWide<std::deque<Press>> trail;  // the newest first

void Remember(const Press& press) {
  constexpr std::size_t most = 100;
  if (trail->size() == most) trail->pop_back();
  trail->push_front(press);
}

bool IsNear(const Press& press, const Vector2& pixel) {
  return glm::distance(pixel, press.place) <= 7 * UiInput::DragThreshold();
}

// Since when a finger has been tapping here. Now, if none has.
double TappingSince(const Vector2& pixel) {
  double since = Clock::UnscaledTime();
  for (const Press& press : *trail) {
    if (since - press.at > PressSeries::longestGap) break;
    if (IsNear(press, pixel)) since = press.at;
  }
  return since;
}
}  // namespace

void PressTrail::Add(const Vector2& pixel) { Remember({.place = pixel, .at = Clock::UnscaledTime()}); }
void PressTrail::AddClick(const Vector2& pixel) {
  Remember({.place = pixel, .at = Clock::UnscaledTime(), .byControl = true});
}
void PressTrail::Forget() { trail->clear(); }

// Who has come from a control elsewhere, or has waited for this, looks where they press.
bool PressTrail::MayGoOn(const Vector2& pixel, double thereSince) {
  const double tappingSince = TappingSince(pixel);
  if (tappingSince <= thereSince) return true;
  for (const Press& press : *trail) {
    const double before = thereSince - press.at;
    const bool isOfThisPlace = IsNear(press, pixel) && before <= UiInput::impatience;
    if (isOfThisPlace && before >= 0) return true;
    if (press.byControl && !isOfThisPlace && press.at < tappingSince) return false;
  }
  return true;  // nobody can tell
}
