#include "engine/ui/touch/UiFocus.h"

#include "engine/input/Input.h"
#include "engine/object/ProcessWide.h"
#include "engine/ui/UiRoot.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/ControlFace.h"
#include "engine/ui/controls/Slider.h"
#include "engine/ui/controls/TextInput.h"
#include "engine/ui/controls/Toggle.h"
#include "engine/ui/scrolling/ScrollView.h"
#include "engine/ui/touch/Collider.h"
#include "engine/ui/touch/PointerEvents.h"
#include "engine/ui/touch/UiInput.h"

namespace {
ProcessWide<Weak<GameObject>> selected;
ProcessWide<Event<bool(KeyCode)>> onKey;

bool WasPressed(KeyCode key) {
  const bool isTyping = *selected && (*selected)->Find<TextInput>();
  return Input::WasPressed(key) && (isTyping || !onKey->Offer(true, key));
}

Vector2 MiddleOf(const GameObject& object) {
  const auto* collider = object.Find<Collider>();
  const Vector2 middle = collider ? collider->Area().Center() : Vector2(0);
  return Vector2(object.transform.TransformPoint(Vector3(middle, 0)));
}

bool TakesKeys(const GameObject& object) {
  const auto usable = [](const Component* control) { return control && control->IsActiveAndEnabled(); };
  return usable(object.Find<Button>()) || usable(object.Find<Toggle>()) || usable(object.Find<TextInput>()) ||
         usable(object.Find<Slider>());
}
// Scrolled out of sight, but a finger could get there.
bool IsScrolledAway(const GameObject& object) {
  const auto* scroll = object.FindInParents<ScrollView>();
  return scroll && scroll->gameObject != &object && !scroll->IsInView(&object);
}
// Those that a finger could reach, too, from the top left down.
std::vector<GameObject*> Reachable() {
  std::vector<GameObject*> objects;
  for (const Collider* collider : Collider::All()) {
    GameObject* object = collider->gameObject;
    if (!collider->IsActiveAndEnabled() || !TakesKeys(*object)) continue;
    const UiRoot* root = UiRoot::Above(object);
    const UiCamera* camera = root ? root->Camera() : nullptr;
    if (!camera) continue;
    const Vector2 pixel(camera->WorldToScreen(Vector3(MiddleOf(*object), 0)));
    if (IsScrolledAway(*object) || UiInput::At(pixel) == object) {
      objects.push_back(object);
    }
  }
  std::ranges::sort(objects, [](const GameObject* one, const GameObject* other) {
    const Vector2 here = MiddleOf(*one), there = MiddleOf(*other);
    return std::abs(here.y - there.y) > 0.02f ? here.y > there.y : here.x < there.x;
  });
  return objects;
}

void Show(GameObject* object) {
  UiInput::Select(object);
  if (auto* scroll = object->FindInParents<ScrollView>()) scroll->Reveal(object);
}

void Next(int by) {
  const auto objects = Reachable();
  if (objects.empty()) return;
  const auto now = std::ranges::find(objects, static_cast<GameObject*>(*selected));
  const int count = int(objects.size());
  const int index = now == objects.end() ? (by > 0 ? 0 : count - 1) : (int(now - objects.begin()) + by + count) % count;
  Show(objects[std::size_t(index)]);
}

void Towards(const Vector2& way) {
  GameObject* const from = *selected;
  if (!from) return Next(1);
  GameObject* nearest = nullptr;
  float least = 0;
  for (GameObject* object : Reachable()) {
    const Vector2 step = MiddleOf(*object) - MiddleOf(*from);
    const float along = glm::dot(step, way), aside = std::abs(step.x * way.y) + std::abs(step.y * way.x);
    if (object == from || along <= 0.001f || aside > along * 2) continue;
    const float distance = along + aside * 2;
    if (!nearest || distance < least) nearest = object, least = distance;
  }
  if (nearest) Show(nearest);
}

bool WasReturnPressed() { return WasPressed(KeyCode::Return) || WasPressed(KeyCode::KeypadEnter); }

bool IsInDialog(const GameObject* object) {
  return object && (object->name == "dialog" || IsInDialog(object->Parent()));
}

// A control that has the keyboard keeps Return for itself, unless the dialog has opened over it.
bool PressGoldButton() {
  const auto objects = Reachable();
  if (std::ranges::find(objects, static_cast<GameObject*>(*selected)) != objects.end()) return false;
  const auto gold = std::ranges::find_if(objects, [](const GameObject* object) {
    const auto* button = object->Find<Button>();
    return button && button->takesReturn && IsInDialog(object);
  });
  return gold != objects.end() && !UiInput::HasJustAppeared(**gold) && UiInput::Click(*gold);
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

void UiFocus::TouchWent(GameObject* to) { UiInput::Select(to && to->Find<TextInput>() ? to : nullptr); }

Event<bool(KeyCode)>& UiFocus::OnKey() { return *onKey; }

void UiFocus::Step() {
  GameObject* const object = *selected;
  if (object && !object->IsActiveInTree()) return UiInput::Select(nullptr);
  if (WasPressed(KeyCode::Tab)) {
    // A quick typist's last letters arrive in the same frame.
    if (auto* input = object ? object->Find<TextInput>() : nullptr) input->TakeKeys();
    return Next(Input::IsDown(KeyCode::LeftShift) || Input::IsDown(KeyCode::RightShift) ? -1 : 1);
  }
  if (WasReturnPressed() && PressGoldButton()) return;
  if (!object) return;
  if (auto* input = object->Find<TextInput>()) return input->TakeKeys();
  auto* slider = object->Find<Slider>();
  if (slider && (WasPressed(KeyCode::LeftArrow) || WasPressed(KeyCode::RightArrow))) {
    return slider->Nudge(WasPressed(KeyCode::RightArrow) ? 1 : -1);
  }
  if (WasPressed(KeyCode::LeftArrow)) Towards({-1, 0});
  if (WasPressed(KeyCode::RightArrow)) Towards({1, 0});
  if (WasPressed(KeyCode::UpArrow)) Towards({0, 1});
  if (WasPressed(KeyCode::DownArrow)) Towards({0, -1});
  if (WasReturnPressed() || WasPressed(KeyCode::Space)) {
    UiInput::Click(object);
  }
}
