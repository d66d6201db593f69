#include "engine/ui/controls/DragItem.h"

#include "engine/object/Clock.h"
#include "engine/ui/UiPanel.h"
#include "engine/ui/UiRoot.h"
#include "engine/ui/templates/Template.h"
#include "engine/ui/touch/Collider.h"
#include "engine/ui/touch/PointerEvents.h"
#include "engine/ui/touch/UiInput.h"

void DragItem::Created() {
  auto* events = PointerEvents::Of(gameObject);
  events->onPress.Add(this, &DragItem::OnPress);
  events->onDragStart.Add(this, &DragItem::OnDragStart);
  events->onDrag.Add(this, &DragItem::OnDrag);
  events->onDragEnd.Add(this, &DragItem::OnDragEnd);
}

void DragItem::OnPress(GameObject* /*object*/, bool isDown) {
  pressed = isDown;
  pressedAt = Clock::UnscaledTime();
  if (!isDown && !UiInput::CurrentTouch().dragged) PutDown();  // released without being dragged
}
void DragItem::Update() {
  if (!pressed || moved || start != Start::AfterHold) return;
  if (UiInput::CurrentTouch().clicks && Clock::UnscaledTime() - pressedAt > holdSeconds) Lift();
}

static bool IsOn(const Widget& widget, const Vector2& pixel) {
  const Vector3 place = UiRoot::Above(widget.gameObject)->Camera()->ScreenToWorld(Vector3(pixel, 0));
  const auto corners = widget.WorldCorners();
  return place.x >= corners[0].x && place.x <= corners[2].x && place.y >= corners[0].y && place.y <= corners[2].y;
}

void DragItem::OnDragStart(GameObject* /*object*/) {
  const auto& touch = UiInput::CurrentTouch();
  const Vector2 way = glm::abs(touch.totalDelta);
  const bool isByGrip = grip && IsOn(*grip, touch.position - touch.totalDelta);
  const bool fits = isByGrip || start == Start::AnyWay || (start == Start::Sideways && way.x > way.y) ||
                    (start == Start::UpAndDown && way.y > way.x);
  if (pressed && fits && !moved) Lift();
}

// Shows the dragged object in front of everything, without colliders, so that the object under the finger is found.
void DragItem::Lift() {
  if (!IsEnabled()) return;
  auto* events = PointerEvents::Of(gameObject);
  keptDrags = std::exchange(events->keepsDrags, true);
  UiInput::StopScrolling();
  home = gameObject->transform.LocalPosition();
  if (makesCopy) {
    const UiRoot* root = UiRoot::Above(gameObject);
    if (!root) return;  // the item is being destroyed
    moved = Template::Copy(gameObject, root->gameObject);
    if (!moved->Find<UiPanel>()) moved->Add<UiPanel>();
    moved->Find<UiPanel>()->SetDepth(1000);
    moved->SetActive(true);  // a template may begin hidden
    const auto* from = gameObject->Find<Widget>();
    if (auto* copy = moved->Find<Widget>(); copy && from) copy->SetSize(from->Width(), from->Height());
  } else {
    moved = Ref<GameObject>(gameObject);
  }
  for (Collider* collider : moved->FindAllInChildren<Collider>()) collider->SetEnabled(false);
  if (makesCopy) onCopy.Raise(this, moved);
  onDragStart.Raise(this);
  Follow();
}

void DragItem::Follow() {
  const UiRoot* root = UiRoot::Above(moved);
  if (!root) return;
  Vector3 place = root->Camera()->ScreenToWorld(Vector3(UiInput::LastPosition(), 0));
  place.z = moved->transform.Position().z;
  if (auto* widget = moved->Find<Widget>()) widget->MakePlacing().byCode = true;
  moved->transform.SetPosition(place);
}
void DragItem::OnDrag(GameObject* /*object*/, Vector2 /*by*/) {
  if (moved) Follow();
}

void DragItem::OnDragEnd(GameObject* /*object*/) { PutDown(); }
void DragItem::PutDown() {
  const Ref<GameObject> was = std::exchange(moved, nullptr);
  pressed = false;
  if (!was) return;
  PointerEvents::Of(gameObject)->keepsDrags = keptDrags;
  for (Collider* collider : was->FindAllInChildren<Collider>()) collider->SetEnabled(true);
  if (makesCopy) {
    was->Destroy();
  } else {
    was->transform.SetLocalPosition(home);
  }
  onRelease.Raise(this, UiInput::CurrentTouch().current);
}
