#include "engine/ui/touch/UiFocus.h"

#include <array>
#include <limits>
#include <set>

#include "engine/input/Input.h"
#include "engine/object/Clock.h"
#include "engine/object/ProcessWide.h"
#include "engine/ui/UiRoot.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/ControlFace.h"
#include "engine/ui/controls/Slider.h"
#include "engine/ui/controls/TextInput.h"
#include "engine/ui/controls/Toggle.h"
#include "engine/ui/scrolling/CenterOnChild.h"
#include "engine/ui/scrolling/ScrollView.h"
#include "engine/ui/touch/Collider.h"
#include "engine/ui/touch/PointerEvents.h"
#include "engine/ui/touch/UiInput.h"

namespace {
ProcessWide<Weak<GameObject>> selected, beginning, window;
ProcessWide<Weak<GameObject>> pressed;               // the last control that a finger or the mouse has pressed
ProcessWide<std::vector<Weak<GameObject>>> covered;  // had the focus when something opened over them; latest last
ProcessWide<Event<bool(KeyCode)>> onKey;

struct HandledKeys {
  std::int64_t frame = -1;
  std::vector<KeyCode> keys;
};
ProcessWide<HandledKeys> kept;
ProcessWide<std::set<KeyCode>> typed;
constexpr double never = -std::numeric_limits<double>::infinity();
ProcessWide<double> typedInVainAt{never};
ProcessWide<double> cameBackAt{never};  // when a control that had been covered regained the focus

// Text fields use all keys except Escape and the function keys.
bool IsForTyping(KeyCode key) { return key != KeyCode::Escape && (key < KeyCode::F1 || key > KeyCode::F15); }

bool WasPressed(KeyCode key) { return Input::WasPressed(key) && !UiFocus::WasHandled(key); }

// Asks the handlers only once per frame, because handling a key may change what the key does.
void OfferKeys() {
  static const std::vector<KeyCode> all = AllOf<KeyCode>();
  kept->frame = Clock::Frame();
  kept->keys.clear();
  const bool isTyping = *selected && (*selected)->Find<TextInput>();
  for (const KeyCode key : all) {
    if (!Input::WasPressed(key)) continue;
    typed->erase(key);
    if (isTyping && IsForTyping(key)) typed->insert(key);
  }
  if (isTyping) return;
  std::ranges::copy_if(all, std::back_inserter(kept->keys),
                       [](KeyCode key) { return Input::WasPressed(key) && onKey->Offer(true, key); });
  const auto isLetter = [](KeyCode key) { return key >= KeyCode::A && key <= KeyCode::Z; };
  const bool isInVain = std::ranges::any_of(all, [&](KeyCode key) { return isLetter(key) && WasPressed(key); });
  if (isInVain) *typedInVainAt = Clock::UnscaledTime();
}

// Whether the player has just typed letters although no text field has the focus. Return is then meant to end a line,
// not to press a button.
bool IsTypingInVain() {
  constexpr double pause = 3;  // seconds
  return Clock::UnscaledTime() - *typedInVainAt < pause;
}

Vector2 MiddleOf(const GameObject& object) {
  const auto* collider = object.Find<Collider>();
  const Vector2 middle = collider ? collider->Area().Center() : Vector2(0);
  return Vector2(object.transform.TransformPoint(Vector3(middle, 0)));
}

// In world space: all panels lie in one plane.
Rect PlaceOf(const GameObject& object) {
  const auto* widget = object.Find<Widget>();
  if (!widget) return {MiddleOf(object), MiddleOf(object)};
  const Rect own = widget->LocalRect();
  return {Vector2(object.transform.TransformPoint(Vector3(own.min, 0))),
          Vector2(object.transform.TransformPoint(Vector3(own.max, 0)))};
}

bool TakesKeys(const GameObject& object) {
  const auto usable = [](const Component* control) { return control && control->IsActiveAndEnabled(); };
  return usable(object.Find<Button>()) || usable(object.Find<Toggle>()) || usable(object.Find<TextInput>()) ||
         usable(object.Find<Slider>());
}

// Returns what a touch on the object's centre would press.
GameObject* TouchTargetOf(const GameObject& object) {
  const UiRoot* root = UiRoot::Above(&object);
  const UiCamera* camera = root ? root->Camera() : nullptr;
  return camera ? UiInput::At(Vector2(camera->WorldToScreen(Vector3(MiddleOf(object), 0)))) : nullptr;
}

bool IsPartOf(const GameObject* object, const GameObject* whole) {
  return object && (object == whole || IsPartOf(object->Parent(), whole));
}

ScrollView* ListOf(const GameObject& object) {
  return object.Parent() ? object.Parent()->FindInParents<ScrollView>() : nullptr;
}

// Whether the object is scrolled out of view, but can be reached because nothing covers its list.
bool IsScrolledAway(const GameObject& object) {
  const ScrollView* scroll = ListOf(object);
  if (!scroll || scroll->IsInView(&object)) return false;
  const GameObject& list = *scroll->gameObject;
  return IsScrolledAway(list) || IsPartOf(TouchTargetOf(list), &list);
}

bool IsInReach(const GameObject& object) { return TouchTargetOf(object) == &object || IsScrolledAway(object); }
// Whether another screen covers the object. Objects of the same screen don't count.
bool IsCovered(const GameObject& object) {
  const GameObject* front = TouchTargetOf(object);
  return front && !IsPartOf(front, UiRoot::ScreenOf(&object)) && !IsScrolledAway(object);
}

// Whether nothing is shown at the object's place, as on a hidden page.
bool IsOutOfSight(const GameObject& object) { return !TouchTargetOf(object) && !IsScrolledAway(object); }

// Returns the controls that a finger could reach too, from the top left down.
std::vector<GameObject*> Reachable() {
  std::vector<GameObject*> objects;
  for (const Collider* collider : Collider::All()) {
    GameObject* object = collider->gameObject;
    if (collider->IsActiveAndEnabled() && TakesKeys(*object) && IsInReach(*object)) objects.push_back(object);
  }
  std::ranges::sort(objects, [](const GameObject* one, const GameObject* other) {
    const Vector2 here = MiddleOf(*one), there = MiddleOf(*other);
    return std::abs(here.y - there.y) > 0.02f ? here.y > there.y : here.x < there.x;
  });
  return objects;
}

void Show(GameObject* object) {
  *typedInVainAt = never;  // the player is looking at the controls
  UiInput::Select(object);
  for (ScrollView* list = ListOf(*object); list; list = ListOf(*list->gameObject)) list->Reveal(object);
}

// Returns the row that a snapping list around the object rests on, or null.
GameObject* ChoiceAround(const GameObject& object) {
  const ScrollView* list = ListOf(object);
  const CenterOnChild* snapping = list && !list->HoldsStill() ? list->FindSnapping() : nullptr;
  return snapping && IsPartOf(&object, snapping->gameObject) ? snapping->CenteredObject() : nullptr;
}
bool IsBesideChoice(const GameObject& object) {
  const GameObject* choice = ChoiceAround(object);
  return choice && !IsPartOf(&object, choice);
}

// When the focus enters a snapping list, it goes to the centred row, or the nearest one with a control, and there to
// the largest control: the card itself, not a button on it.
GameObject* EntranceFor(GameObject* object) {
  const GameObject* choice = ChoiceAround(*object);
  if (!choice || IsPartOf(object, choice)) return object;
  const auto rank = [choice](const GameObject& one) {
    const GameObject* row = &one;
    while (row->Parent() && row->Parent() != choice->Parent()) row = row->Parent();
    const Vector2 size = PlaceOf(one).Size();
    return std::pair(glm::distance(MiddleOf(*row), MiddleOf(*choice)), -size.x * size.y);
  };
  for (GameObject* one : Reachable()) {
    if (ChoiceAround(*one) == choice && rank(*one) < rank(*object)) object = one;
  }
  return object;
}

void Next(int by) {
  auto objects = Reachable();
  std::erase_if(objects, [](const GameObject* object) { return object != *selected && IsBesideChoice(*object); });
  if (objects.empty()) return;
  const auto now = std::ranges::find(objects, static_cast<GameObject*>(*selected));
  const int count = int(objects.size());
  const int index = now == objects.end() ? (by > 0 ? 0 : count - 1) : (int(now - objects.begin()) + by + count) % count;
  Show(objects[std::size_t(index)]);
}

void Begin() {
  for (GameObject* first : std::array<GameObject*, 2>{*pressed, *beginning}) {
    if (first && first->IsActiveInTree() && TakesKeys(*first) && IsInReach(*first)) return Show(EntranceFor(first));
  }
  Next(1);
}

// Smaller is nearer. Controls in the same row or column come before diagonal ones; nullopt if the object lies in
// another direction.
using Distance = std::tuple<bool, float, float>;
std::optional<Distance> DistanceOf(const GameObject& object, const GameObject& from, const Vector2& way) {
  const Vector2 step = MiddleOf(object) - MiddleOf(from);
  const float along = glm::dot(step, way), aside = std::abs(step.x * way.y) + std::abs(step.y * way.x);
  if (along <= 0.001f) return std::nullopt;
  const Rect here = PlaceOf(from), there = PlaceOf(object);
  const float gap = glm::dot(way.x + way.y > 0 ? there.min - here.max : there.max - here.min, way);
  const Vector2 common = here.Common(there).Size();
  if ((way.x != 0 ? common.y : common.x) <= 0) {
    if (gap < 0 || aside > along * 2) return std::nullopt;
    return Distance(true, along + aside * 2, 0);
  }
  const float rounded = std::round(gap * 1000);  // the gaps of a grid differ in their last digits
  // Overlapping: a small button on its card only counts in its main direction.
  if (rounded < 0 && aside > along) return std::nullopt;
  return Distance(false, rounded, glm::length(step));
}

void Towards(const Vector2& way) {
  // The mouse wheel may have moved the list to another row since.
  const GameObject& from = IsBesideChoice(**selected) ? *ChoiceAround(**selected) : **selected;
  const auto isElsewhere = [](const GameObject& object) {
    const ScrollView* list = ListOf(object);
    return list && !IsPartOf(*selected, list->gameObject);
  };
  GameObject* nearest = nullptr;
  std::optional<Distance> least;
  for (GameObject* object : Reachable()) {
    // A control that is scrolled out of view in another list is judged by the row on which that list rests, or skipped
    // if there is none.
    const GameObject* place = isElsewhere(*object) && IsScrolledAway(*object) ? ChoiceAround(*object) : object;
    const auto distance = place ? DistanceOf(*place, from, way) : std::nullopt;
    if (distance && (!least || *distance < *least)) nearest = object, least = distance;
  }
  if (nearest) Show(isElsewhere(*nearest) ? EntranceFor(nearest) : nearest);
}

bool WasReturnPressed() { return WasPressed(KeyCode::Return) || WasPressed(KeyCode::KeypadEnter); }
bool WasArrowPressed() {
  return std::ranges::any_of(std::array{KeyCode::LeftArrow, KeyCode::RightArrow, KeyCode::UpArrow, KeyCode::DownArrow},
                             WasPressed);
}

bool IsInDialog(const GameObject* object) {
  return object && (object->name == "dialog" || IsInDialog(object->Parent()));
}

GameObject* FirstInDialog(const std::function<bool(const GameObject&)>& suits) {
  const auto objects = Reachable();
  const auto first = std::ranges::find_if(objects, [&](GameObject* one) { return IsInDialog(one) && suits(*one); });
  return first == objects.end() ? nullptr : *first;
}
GameObject* GoldButton() {
  return FirstInDialog([](const GameObject& object) {
    const auto* button = object.Find<Button>();
    return button && button->takesReturn;
  });
}

void PressByKey(GameObject* object) {
  if (!object || !IsInReach(*object) || UiInput::HasJustAppeared(*object)) return;
  if (object != *selected || UiInput::IsVisibleLongEnough(*object, *cameBackAt)) UiInput::Click(object);
}

void ShowRing(const GameObject& object, bool on) {
  auto* face = object.Find<TextInput>() ? nullptr : object.Find<ControlFace>();
  if (face) face->ShowFocus(on);
}

// A covered control loses the focus until it is free again. The dialog over it gets the focus, unless the player was
// typing. The covered control isn't notified, so that a text field keeps its text; `GiveUp` notifies the field if the
// focus has gone elsewhere.
void Cover(GameObject& object) {
  covered->emplace_back(&object);
  ShowRing(object, false);
  *selected = nullptr;
  if (object.Find<TextInput>()) return;
  GameObject* gold = GoldButton();
  const auto isHarmless = [](const GameObject& one) { return !UiInput::SpendsOrDeletes(one); };
  UiInput::Select(gold ? gold : FirstInDialog(isHarmless));
}
void GiveUp(GameObject* waiting) {
  auto* input = waiting && waiting != *selected ? waiting->Find<TextInput>() : nullptr;
  if (input) input->ShowSelected(false);
}
void Uncover() {
  while (!covered->empty()) {
    GameObject* const last = covered->back();
    const bool isThere = last && last->IsActiveInTree();
    if (isThere && IsCovered(*last)) return;
    covered->pop_back();
    if (isThere && !*selected) {
      *selected = last;
      *cameBackAt = Clock::UnscaledTime();
      ShowRing(*last, true);
    } else {
      GiveUp(last);
    }
  }
}
}  // namespace

GameObject* UiInput::Selected() { return *selected; }
void UiInput::Select(GameObject* object) {
  GameObject* const before = *selected;
  if (object == before) return;
  *selected = object;
  for (GameObject* one : {before, object}) {
    if (!one) continue;
    if (auto* input = one->Find<TextInput>()) input->ShowSelected(one == object);
    if (auto* face = one->Find<ControlFace>(); face && !one->Find<TextInput>()) face->ShowFocus(one == object);
    if (auto* events = one->Find<PointerEvents>()) events->onSelect.Raise(one, one == object);
  }
}

// Between fields, the focus moves with the click: a form that made room for typing must not move under the finger.
void UiFocus::HandlePress(GameObject* to) {
  const auto isInWindow = [](const GameObject* object) { return *window && IsPartOf(object, *window); };
  for (GameObject* waiting : std::exchange(*covered, {})) {
    if (isInWindow(waiting)) {
      covered->emplace_back(waiting);
    } else {
      GiveUp(waiting);
    }
  }
  if (to && TakesKeys(*to)) *pressed = to;
  const TextInput* typedIn = TextInput::Selected();
  const bool goesOn = typedIn && to && (to->Find<TextInput>() || (isInWindow(to) && isInWindow(typedIn->gameObject)));
  if (!goesOn) UiInput::Select(nullptr);
}
void UiFocus::StayIn(GameObject* of) { *window = of; }

Event<bool(KeyCode)>& UiFocus::OnKey() { return *onKey; }
bool UiFocus::WasHandled(KeyCode key) {
  return kept->frame == Clock::Frame() && std::ranges::find(kept->keys, key) != kept->keys.end();
}
bool UiFocus::WasTyped(KeyCode key) { return typed->contains(key); }
void UiFocus::SetFirstFocus(GameObject* control) {
  *beginning = control;
  *pressed = nullptr;
}

void UiFocus::Step() {
  if (*selected && !(*selected)->IsActiveInTree()) UiInput::Select(nullptr);
  if (*selected && IsCovered(**selected)) Cover(**selected);
  Uncover();
  OfferKeys();
  GameObject* const object = *selected;
  if (WasPressed(KeyCode::Tab)) {
    // Letters typed just before Tab may arrive in the same frame.
    if (auto* input = object ? object->Find<TextInput>() : nullptr) input->TakeKeys();
    return Next(Input::IsDown(KeyCode::LeftShift) || Input::IsDown(KeyCode::RightShift) ? -1 : 1);
  }
  if (!object) {
    if (WasReturnPressed() && !IsTypingInVain()) PressByKey(GoldButton());
    if (WasArrowPressed()) Begin();
    return;
  }
  if (auto* input = object->Find<TextInput>()) {
    input->TakeKeys();
    // Return in a field submits the form, unless the field has its own handler.
    if (!input->manyLines && !input->onSubmit && WasReturnPressed()) PressByKey(GoldButton());
    return;
  }
  if (WasArrowPressed() && IsOutOfSight(*object)) return Begin();
  auto* slider = object->Find<Slider>();
  if (slider && (WasPressed(KeyCode::LeftArrow) || WasPressed(KeyCode::RightArrow))) {
    return slider->Nudge(WasPressed(KeyCode::RightArrow) ? 1 : -1);
  }
  if (WasPressed(KeyCode::LeftArrow)) Towards({-1, 0});
  if (WasPressed(KeyCode::RightArrow)) Towards({1, 0});
  if (WasPressed(KeyCode::UpArrow)) Towards({0, 1});
  if (WasPressed(KeyCode::DownArrow)) Towards({0, -1});
  if ((WasReturnPressed() || WasPressed(KeyCode::Space)) && !IsTypingInVain()) PressByKey(object);
}
