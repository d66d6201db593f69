#include "engine/ui/touch/UiInput.h"

#include "engine/input/Input.h"
#include "engine/object/Clock.h"
#include "engine/object/ProcessWide.h"
#include "engine/ui/Screen.h"
#include "engine/ui/UiPanel.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/Toggle.h"
#include "engine/ui/scrolling/ScrollView.h"
#include "engine/ui/touch/Collider.h"
#include "engine/ui/touch/PointerEvents.h"
#include "engine/ui/touch/UiFocus.h"

namespace {
struct State {
  UiInput::UiTouch touch;
  std::map<int, UiInput::UiTouch> touches;
  std::map<int, Weak<ScrollView>> scrolling;

  Event<void(GameObject*, bool)> onPress;
  Event<void(GameObject*)> onDragStart, onClick;
  Event<void(GameObject*, Vector2)> onDrag;
  Event<void(GameObject*, GameObject*)> onDragOver, onDragOut;

  Weak<GameObject> fallThrough, hovered, clicked;
  Vector2 pointer{-1, -1};
  double clickedAt = -1;
  // The place of the last click, the object that is there now, and since when.
  Vector2 clickPlace{0, 0};
  Weak<GameObject> thereNow;
  double thereSince = -1;
  bool hasScrolled = false;  // by the player, since the last click
  Weak<ScrollView> turning;  // list moving to the row that the click has chosen
  bool enabled = true;
};
ProcessWide<State> state;

PointerEvents* EventsOf(GameObject* object) { return object ? object->Find<PointerEvents>() : nullptr; }

// A touch that hits no widget goes to the world behind them.
GameObject* ReceiverOf(GameObject* hit) { return hit ? hit : static_cast<GameObject*>(state->fallThrough); }

void ShowButton(GameObject* object, Button::State to) {
  auto* button = object ? object->Find<Button>() : nullptr;
  if (button && button->IsEnabled()) button->SetState(to);
  auto* toggle = object && !button ? object->Find<Toggle>() : nullptr;
  if (toggle) toggle->ShowPress(to == Button::State::Pressed);
}

void Hover(GameObject* object) {
  GameObject* const before = state->hovered;
  if (object == before) return;
  state->hovered = object;
  ShowButton(before, Button::State::Normal);
  ShowButton(object, Button::State::Hover);
  if (auto* events = EventsOf(before)) events->onHover.Raise(before, false);
  if (auto* events = EventsOf(object)) events->onHover.Raise(object, true);
}

// Whether a press is at the place of the last click. Repeated taps drift, so the radius is larger for buttons that
// spend or delete something.
bool IsAtClickPlace(const Vector2& pixel, const GameObject& object) {
  const bool isCareful = UiInput::SpendsOrDeletes(object);
  if (isCareful && &object == state->thereNow) return true;
  return glm::distance(pixel, state->clickPlace) < float(isCareful ? 10 : 2) * UiInput::DragThreshold();
}

double ThereSince(const GameObject& object) {
  const auto* collider = object.Find<Collider>();
  double since = collider ? collider->ThereSince() : 0;
  for (const GameObject* above = &object; above; above = above->Parent()) {
    if (const auto* panel = above->Find<UiPanel>()) since = std::max(since, panel->ShownSince());
  }
  return since;
}

// Units that the list will still move by itself.
float WayLeft(const ScrollView* list) { return list ? glm::length(list->WayLeft()) : 0; }

// Returns the list around the object that has the farthest to move, or null.
ScrollView* FindMovingList(const GameObject& object) {
  ScrollView* moving = nullptr;
  for (const GameObject* above = &object; above; above = above->Parent()) {
    auto* list = above->Find<ScrollView>();
    if (WayLeft(list) > WayLeft(moving)) moving = list;
  }
  return moving;
}

const ScrollView* ListAround(const GameObject* object) {
  const ScrollView* outermost = nullptr;
  for (; object; object = object->Parent()) {
    if (const auto* list = object->Find<ScrollView>()) outermost = list;
  }
  return outermost;
}

void Press(UiInput::UiTouch& touch) {
  GameObject* object = touch.current;
  Hover(nullptr);
  touch.isMeant = UiInput::IsMeant(touch.position - touch.delta);
  if (touch.isMeant) UiFocus::HandlePress(object);
  touch.pressed = object = ReceiverOf(object);
  if (!object) return;
  const Ref<GameObject> kept(object);
  if (touch.isMeant) ShowButton(object, Button::State::Pressed);
  if (ScrollView* list = FindMovingList(*object); list && !list->HoldsStill() && !list->IsDragging()) {
    state->scrolling[touch.number] = list;
    list->StartDrag();
  }
  if (auto* events = EventsOf(object)) events->onPress.Raise(object, true);
  state->onPress.Raise(object, true);
}

// Returns the scroll view that follows a drag, if possible in its direction, or null if the object keeps its drags.
ScrollView* ScrollViewFor(const GameObject* object, const Vector2& way) {
  const auto* events = object->Find<PointerEvents>();
  if (events && events->keepsDrags) return nullptr;
  const bool across = std::abs(way.x) > std::abs(way.y);
  ScrollView* first = nullptr;
  for (const GameObject* above = object; above; above = above->Parent()) {
    auto* scroll = above->Find<ScrollView>();
    if (!scroll || !scroll->IsEnabled() || scroll->HoldsStill()) continue;
    if (across ? scroll->CanMoveHorizontally() : scroll->CanMoveVertically()) return scroll;
    if (!first) first = scroll;
  }
  return first;
}

void StartDrag(UiInput::UiTouch& touch) {
  touch.clicks = false;
  GameObject* const object = touch.pressed;
  touch.dragged = object;
  if (!object) return;
  ScrollView* const scroll = ScrollViewFor(object, touch.totalDelta);
  if (state->scrolling[touch.number] != scroll) UiInput::StopScrolling();  // the press may have stopped another list
  if (scroll) {
    state->scrolling[touch.number] = scroll;
    scroll->StartDrag();
    if (scroll->gameObject != object) ShowButton(object, Button::State::Normal);
  }
  if (auto* events = EventsOf(object)) events->onDragStart.Raise(object);
  state->onDragStart.Raise(object);
}

void Drag(UiInput::UiTouch& touch) {
  // After shorter drags, a finger that taps repeatedly has only slipped.
  if (glm::length(touch.totalDelta) > 3 * UiInput::DragThreshold()) state->hasScrolled = true;
  if (ScrollView* scroll = state->scrolling[touch.number])
    scroll->Drag(touch.delta);  // also if its rows have been replaced since
  GameObject* const object = touch.dragged;
  if (!object) return;
  if (auto* events = EventsOf(object)) events->onDrag.Raise(object, touch.delta);
  state->onDrag.Raise(object, touch.delta);
}

void MoveOver(UiInput::UiTouch& touch, GameObject* under) {
  GameObject *const before = touch.current, *const dragged = touch.dragged;
  touch.current = under;
  if (before == under || !dragged) return;
  if (before) {
    if (auto* events = EventsOf(before)) events->onDragOut.Raise(before, dragged);
    state->onDragOut.Raise(before, dragged);
  }
  if (under) {
    if (auto* events = EventsOf(under)) events->onDragOver.Raise(under, dragged);
    state->onDragOver.Raise(under, dragged);
  }
}

void DispatchClick(const UiInput::UiTouch& touch, GameObject* object) {
  const double now = Clock::UnscaledTime();
  const bool again = state->clicked == object && now - state->clickedAt <= UiInput::doubleClickTime;
  state->clickPlace = touch.position;
  state->thereNow = ReceiverOf(touch.current);
  state->clickedAt = now;
  state->hasScrolled = false;
  if (!UiInput::Click(object)) return;
  ScrollView* const list = FindMovingList(*object);
  state->turning = list && list->FindSnapping() ? list : nullptr;
  if (auto* events = again ? EventsOf(object) : nullptr) events->onDoubleClick.Raise(object);
  state->clicked = again ? nullptr : object;
}

// Notices when another object appears at the place of the last click, by sliding in or by being uncovered.
void WatchClickPlace() {
  constexpr double impatience = 3;  // seconds in which a player may repeat a click
  const double now = Clock::UnscaledTime();
  if (state->clickedAt < 0 || now - state->clickedAt > impatience) return;
  GameObject *const before = state->thereNow, *const there = ReceiverOf(UiInput::At(state->clickPlace));
  if (before == there) return;
  state->thereNow = there;
  // Rows moved by the player aren't new, but a row that replaces a removed one is.
  const bool isMovedByPlayer = state->hasScrolled || state->turning;
  const bool isRow = before && before->IsActiveInTree() && ListAround(there) && ListAround(there) == ListAround(before);
  if (!isMovedByPlayer || !isRow) state->thereSince = now;
}

void Release(UiInput::UiTouch& touch, bool canceled) {
  const Ref<GameObject> object(static_cast<GameObject*>(touch.pressed));
  if (ScrollView* scroll = state->scrolling[touch.number]) scroll->EndDrag();
  state->scrolling.erase(touch.number);
  if (!object) return;
  ShowButton(object, Button::State::Normal);
  if (auto* events = EventsOf(object)) events->onPress.Raise(object, false);
  state->onPress.Raise(object, false);
  if (touch.dragged) {
    if (auto* events = EventsOf(object)) events->onDragEnd.Raise(object);
    GameObject* const under = touch.current;
    if (auto* events = canceled ? nullptr : EventsOf(under)) events->onDrop.Raise(under, object);
  } else if (touch.clicks && touch.isMeant && !canceled && (touch.current == object || object == state->fallThrough)) {
    DispatchClick(touch, object);
  }
}

void Follow(const Touch& from) {
  const bool isNew = from.phase == Touch::Phase::Began;
  UiInput::UiTouch& touch = state->touches[from.number];
  if (isNew) touch = {.number = from.number};
  touch.delta = from.movement;
  touch.position = from.position;
  touch.totalDelta = from.sincePress;
  state->touch = touch;
  // Each step raises events whose handlers read the current touch.
  const auto tell = [&](auto&& step) {
    step(touch);
    state->touch = touch;
  };
  if (isNew) {
    tell([&](auto& one) { one.current = UiInput::At(from.position - from.movement); });
    tell(Press);
  }
  if (touch.clicks && glm::length(touch.totalDelta) > UiInput::DragThreshold()) tell(StartDrag);
  if (touch.delta != Vector2(0) || isNew) tell([&](auto& one) { MoveOver(one, UiInput::At(one.position)); });
  if (!touch.clicks && touch.delta != Vector2(0)) tell(Drag);
  if (from.phase == Touch::Phase::Ended || from.phase == Touch::Phase::Canceled) {
    const bool canceled = from.phase == Touch::Phase::Canceled;
    if (canceled) tell([](auto& one) { one.current = nullptr; });  // nothing lies under it any more
    tell([&](auto& one) { Release(one, canceled); });
    if (from.number == 0 && !canceled) Hover(touch.current);  // the mouse is still there
    state->touches.erase(from.number);
  }
}

// Over a horizontal strip, the wheel scrolls the list around it if that list is longer than its view.
ScrollView* FindListToTurn(const GameObject* object) {
  ScrollView* nearest = object->FindInParents<ScrollView>();
  for (ScrollView* list = nearest; list;) {
    if (list->CanMoveVertically() && list->Bounds().Height() > list->Panel()->ViewSize().y + 1) return list;
    const GameObject* above = list->gameObject->Parent();
    list = above ? above->FindInParents<ScrollView>() : nullptr;
  }
  return nearest;
}

void TurnWheel(float notches) {
  state->hasScrolled = true;
  GameObject* object = ReceiverOf(UiInput::At(Input::Pointer()));
  if (!object) return;
  if (ScrollView* list = FindListToTurn(object)) list->Turn(notches);
  if (auto* events = EventsOf(object)) events->onScroll.Raise(object, notches);
}
}  // namespace

namespace UiInput {
const UiTouch& CurrentTouch() { return state->touch; }
Vector2 LastPosition() { return state->touch.position; }
bool IsDragging() {
  return std::ranges::any_of(state->touches, [](const auto& one) { return !one.second.clicks; });
}
float DragThreshold() { return std::max(10.0f, 10.0f * float(Screen::Height()) / 750); }

void StopDrag() {
  const auto found = state->touches.find(state->touch.number);
  if (found == state->touches.end()) return;
  UiTouch stopped = found->second;
  found->second.pressed = found->second.dragged = nullptr;  // the finger may still be down
  stopped.current = nullptr;
  state->touch = stopped;
  Release(stopped, true);
  state->touch.dragged = nullptr;
}
void StopScrolling() {
  if (ScrollView* scroll = state->scrolling[state->touch.number]) scroll->EndDrag();
  state->scrolling.erase(state->touch.number);
}

bool SpendsOrDeletes(const GameObject& object) {
  const auto* button = object.Find<Button>();
  return button && button->spendsOrDeletes;
}
bool IsVisibleLongEnough(const GameObject& object, double thereSince) {
  return Clock::UnscaledTime() - thereSince >= (SpendsOrDeletes(object) ? 1 : moment);
}
bool HasJustAppeared(const GameObject& object) { return !IsVisibleLongEnough(object, ThereSince(object)); }
bool IsMeant(const Vector2& pixel) {
  const GameObject* object = ReceiverOf(At(pixel));
  if (!object) return true;
  // A press on a moving list only stops the list, because another row will be here then. This doesn't apply to a player
  // who taps through the rows.
  constexpr float nearlyThere = 35;  // units
  const ScrollView* list = FindMovingList(*object);
  if (WayLeft(list) > nearlyThere && list != state->turning) return false;
  const double since = ThereSince(*object);
  if (IsAtClickPlace(pixel, *object)) return IsVisibleLongEnough(*object, std::max(since, state->thereSince));
  return Clock::UnscaledTime() - since >= moment;  // a press elsewhere is aimed: the short delay is enough
}

Event<void(GameObject*, bool)>& OnPress() { return state->onPress; }
Event<void(GameObject*)>& OnDragStart() { return state->onDragStart; }
Event<void(GameObject*, Vector2)>& OnDrag() { return state->onDrag; }
Event<void(GameObject*, GameObject*)>& OnDragOver() { return state->onDragOver; }
Event<void(GameObject*, GameObject*)>& OnDragOut() { return state->onDragOut; }
Event<void(GameObject*)>& OnClick() { return state->onClick; }

void SetFallThrough(GameObject* receiver) { state->fallThrough = receiver; }
void SetEnabled(bool on) { state->enabled = on; }

bool Click(GameObject* object) {
  if (!object || !object->IsActiveInTree()) return false;
  const Ref<GameObject> kept(object);
  auto* button = object->Find<Button>();
  if (button && !button->IsEnabled()) return false;
  if (auto* toggle = object->Find<Toggle>()) {
    if (!toggle->IsEnabled()) return false;
    toggle->Click();
  }
  state->onClick.Raise(object);
  if (button) button->onClick.Raise(object);
  if (auto* events = EventsOf(object)) events->onClick.Raise(object);
  object->SendMessage("OnClick");
  return true;
}

void Step() {
  if (!state->enabled) return;
  if (WayLeft(state->turning) == 0) state->turning = nullptr;
  WatchClickPlace();
  const auto touches = Input::Touches();
  for (const Touch& touch : touches) Follow(touch);
  if (touches.empty() && Input::Pointer() != state->pointer) {
    state->pointer = Input::Pointer();
    Hover(At(state->pointer));
  }
  if (!touches.empty()) state->pointer = Input::Pointer();
  if (Input::Wheel() != 0) TurnWheel(Input::Wheel());
  UiFocus::Step();
}
}  // namespace UiInput
