/*
 * Keeps an on/off state, shows it by the face, the marks and the knob, and switches off the other
 * toggle of its group. The group is searched in a process-wide list that toggles join in `Created`
 * and leave in `Destroyed`. Clicks and code both change the state through `Set`.
 */
#include "engine/ui/controls/Toggle.h"

#include "engine/object/ProcessWide.h"
#include "engine/ui/UiPanel.h"
#include "engine/ui/controls/ControlFace.h"
#include "engine/ui/motion/Tweens.h"
#include "engine/ui/touch/Collider.h"

namespace {
ProcessWide<std::vector<Toggle*>> all;
ProcessWide<Weak<Toggle>> reporting;
}  // namespace

void Toggle::Created() {
  all->push_back(this);
  if (!gameObject->Find<Collider>()) gameObject->Add<Collider>();
  value = startsOn;
  Show(true);
}
void Toggle::Destroyed() { std::erase(*all, this); }

Toggle* Toggle::Reporting() { return *reporting; }

// Groups belong to one screen, because other screens may use the same numbers.
static const GameObject* ScreenOf(const Toggle& toggle) {
  const GameObject* screen = nullptr;
  // Climbs from panel to panel up to the outermost one. Toggles without a panel share the result
  // null.
  for (const UiPanel* panel = UiPanel::Of(toggle.gameObject); panel; panel = UiPanel::Of(screen->Parent())) {
    screen = panel->gameObject;
  }
  return screen;
}
static Toggle* FindOnBeside(const Toggle& toggle) {
  if (!toggle.group) return nullptr;
  const GameObject* screen = ScreenOf(toggle);
  const auto found = std::ranges::find_if(*all, [&](const Toggle* other) {
    return other->Value() && other->group == toggle.group && ScreenOf(*other) == screen;
  });
  return found == all->end() ? nullptr : *found;
}

void Toggle::Set(bool to, Notify notify) {
  if (to == value) return;
  // Searched before `value` changes, or the search could find this toggle itself.
  Toggle* const before = to ? FindOnBeside(*this) : nullptr;
  value = to;
  // `value` is already set here, so handlers of the other toggle see the new one on. The recursion
  // ends there, because switching off looks for no other toggle.
  if (before) before->Set(false, notify);  // the toggle that is switched off reports first
  Show(false);
  if (notify == Notify::No) return;
  // A handler may set further toggles; the outer one is put back after each of them.
  const Weak<Toggle> outer = std::exchange(*reporting, this);
  onChange.Raise(this);
  *reporting = outer;
}
void Toggle::SetEnabled(bool on) {
  // Must come first, because `Show` reads the enabled state.
  Component::SetEnabled(on);
  Show(false);
}

void Toggle::Click() {
  // The active toggle of a group ignores clicks, so the group keeps a choice.
  if (group && value && !canBeNone) return;
  Set(!value);
}

void Toggle::ShowPress(bool pressed) {
  auto* face = gameObject->Find<ControlFace>();
  if (!face || !IsEnabled()) return;
  if (pressed && !value) {
    face->Show(ControlLook::Pressed);
  } else {
    Show(false);
  }
}

void Toggle::Show(bool instant) {
  if (auto* face = gameObject->Find<ControlFace>()) {
    face->Show(!IsEnabled() ? ControlLook::Disabled : value ? ControlLook::On : ControlLook::Normal, instant);
  }
  if (GameObject* mark = gameObject->FindChild("On")) mark->SetActive(value);
  if (GameObject* mark = gameObject->FindChild("Off")) mark->SetActive(!value);
  if (GameObject* knob = gameObject->FindChild("Knob")) MoveKnob(*knob, instant);
}

// The layout moves the knob at once; a tween lets it glide there.
void Toggle::MoveKnob(GameObject& knob, bool instant) const {
  auto* shape = knob.Find<Widget>();
  const auto* widget = gameObject->Find<Widget>();
  if (!shape || !widget) return;
  Placing& placing = shape->MakePlacing();
  const float side = value ? 1.0f : 0.0f;
  // A knob already on its side is left alone, so redrawing for other reasons starts no new glide.
  if (placing.at.x == side) return;
  placing.at = {side, 0.5f};
  shape->MarkLayout();
  if (instant) return;
  const Placing* around = widget->FindPlacing();
  const float way = float(widget->Width() - shape->Width()) - (around ? around->left + around->right : 0);
  auto* glide = TweenPosition::BeginOn<TweenPosition>(&knob, 0.12f);
  glide->relative = true;
  glide->ease = Ease::CubicOut;
  // Relative to the new place, the glide starts at the old one. With a toggle 60 wide, a knob of
  // 20 and margins of 4 in total, switching on starts at -36.
  glide->from = {value ? -way : way, 0, 0};
  glide->to = Vector3(0);
}
