#include "tutorial/covers/FTECoverPanel.h"

#include "core/strings/ZuzuStrings.h"
#include "engine/ui/UiCamera.h"
#include "engine/ui/UiPanel.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/scrolling/ScrollView.h"
#include "engine/ui/touch/UiInput.h"
#include "ui/widgets/Animated.h"

PANEL(CreateFTECoverPanel, FTECoverPanel, "FTECoverPanel", FixedSize)

namespace {
constexpr float arrowInset = 40, arrowReach = 14, leastMargin = 16, frameWidth = 5, fingerInset = 18, handReach = 56;

struct Pointing {
  Vector2 side;   // from the control towards the bubble; 0, 0: the bubble is centred on the screen
  float alongIt;  // which way the bubble reaches from its arrow: 1 to the right, -1 to the left
};
Pointing PointingOf(FTECoverPanel::BubblePrefab bubble) {
  using enum FTECoverPanel::BubblePrefab;
  switch (bubble) {
    case BottomLeft: return {{0, 1}, 1};
    case BottomCenter: return {{0, 1}, 0};
    case BottomRight: return {{0, 1}, -1};
    case TopLeft: return {{0, -1}, 1};
    case TopCenter: return {{0, -1}, 0};
    case TopRight: return {{0, -1}, -1};
    case Left: return {{1, 0}, 0};
    case CenterNone: break;
  }
  return {{0, 0}, 0};
}

void Stretch(Widget& widget, const Rect& area, const Rect& screen) {
  const Vector2 low = area.min - screen.min, high = area.max - screen.max;
  widget.SetAnchorOffset(Side::Left, int(std::lround(low.x)));
  widget.SetAnchorOffset(Side::Bottom, int(std::lround(low.y)));
  widget.SetAnchorOffset(Side::Right, int(std::lround(high.x)));
  widget.SetAnchorOffset(Side::Top, int(std::lround(high.y)));
}
// Returns the opposite side if the bubble doesn't fit on `side` and there is more room.
Vector2 SideWithRoom(const Vector2& side, const Rect& free, const Vector2& bubble, const Rect& screen) {
  const auto roomAt = [&](const Vector2& at) {
    return glm::dot(at, at.x + at.y > 0 ? screen.max - free.max : screen.min - free.min);
  };
  const float needed = glm::dot(glm::abs(side), bubble) + arrowReach * 2 + leastMargin;
  return roomAt(side) < needed && roomAt(-side) > roomAt(side) ? -side : side;
}
// Rounds to whole units, so that the covers meet without a gap.
Rect Snapped(const Rect& area, const Rect& screen) {
  return {screen.min + glm::round(area.min - screen.min), screen.min + glm::round(area.max - screen.min)};
}
const BasePanel* ScreenOf(const GameObject* object) {
  const BasePanel* screen = nullptr;  // the outermost one
  for (; object; object = object->Parent()) {
    if (const auto* panel = object->Find<BasePanel>()) screen = panel;
  }
  return screen;
}
void MoveTo(Widget& widget, const Vector2& center, const Rect& screen) {
  const Vector2 corner = center - Vector2(widget.Width(), widget.Height()) * 0.5f - screen.min;
  widget.SetAnchorOffset(Side::Left, int(std::lround(corner.x)));
  widget.SetAnchorOffset(Side::Bottom, int(std::lround(corner.y)));
}
}  // namespace

void FTECoverPanel::Init(const FTEData& step) {
  shown = step;
  if (step.referenceObject) {
    target = step.referenceObject;
    hasTarget = true;
  }
  if (step.disableCovers) hasCovers = false;

  message->SetText(step.fteMessage);
  tapAnywhere->gameObject->SetActive(step.anyClickPassthrough);
  tapAnywhere->SetText(ZuzuStrings::TapAnywhere());
  anyClickButton->gameObject->SetActive(step.anyClickPassthrough);
  anyClickButton->SetEnabled(false);
  glove->PlayAsLoop();

  FollowTarget();
  gameObject->Find<UiPanel>()->Refresh();  // PlaceBubble needs the bubble's final size.
  PlaceBubble();
}

void FTECoverPanel::LateUpdate() {
  BringTargetIntoView();
  FollowTarget();
  PlaceBubble();
}

// The covers keep the player from scrolling to the control.
void FTECoverPanel::BringTargetIntoView() {
  auto* list = target && hasCovers ? target->FindInParents<ScrollView>() : nullptr;
  if (list && !list->IsInView(target)) list->Reveal(target);
}

// Another screen may have opened over the control, for example by a press just before the cover appeared.
bool FTECoverPanel::IsTargetInFront() const {
  const UiCamera* camera = UiCamera::FindForLayer(target->layer);
  if (!camera) return true;
  const Vector3 middle(Widget::BoundsOf(target, target).Center(), 0);
  const GameObject* front = UiInput::At(Vector2(camera->WorldToScreen(target->transform.TransformPoint(middle))));
  const BasePanel* screen = ScreenOf(front);
  return !screen || screen == this || screen == ScreenOf(target);
}

// The control may move, scroll or disappear at any time. The covers must not lock a screen that has lost its control.
void FTECoverPanel::FollowTarget() {
  const bool isThere = target && target->IsActiveInTree() && IsTargetInFront();
  leftCover->gameObject->SetActive(hasCovers && (isThere || (!hasTarget && shown.anyClickPassthrough)));
  for (Widget* other : std::initializer_list<Widget*>{rightCover, bottomCover, topCover}) {
    other->gameObject->SetActive(hasCovers && isThere);
  }
  const bool speaksOfSomethingElse = shown.specifiedBubbleLocator && !shown.fteMessage.empty();
  cutOut->gameObject->SetActive(isThere && !speaksOfSomethingElse);
  const bool pointsAtIt =
      !shown.anyClickPassthrough && !shown.specifiedBubbleLocator && shown.bubblePrefab != BubblePrefab::CenterNone;
  bubble->gameObject->SetActive(!shown.fteMessage.empty() && (isThere || !pointsAtIt));
  glove->gameObject->SetActive(isThere && shown.fteMessage.empty());
  if (!isThere) return;

  const Rect screen = gameObject->Find<Widget>()->LocalRect();
  const Rect free = Snapped(Widget::BoundsOf(target, gameObject), screen);
  Stretch(*leftCover, {screen.min, {free.min.x, screen.max.y}}, screen);
  Stretch(*rightCover, {{free.max.x, screen.min.y}, screen.max}, screen);
  Stretch(*bottomCover, {{free.min.x, screen.min.y}, {free.max.x, free.min.y}}, screen);
  Stretch(*topCover, {{free.min.x, free.max.y}, {free.max.x, screen.max.y}}, screen);
  Stretch(*cutOut, free.Grown(frameWidth), screen);
  const Vector2 finger(std::min(free.max.x - fingerInset, screen.max.x - handReach),
                       std::max(free.min.y + fingerInset, screen.min.y + handReach));
  MoveTo(*glove->gameObject->Find<Widget>(), finger, screen);
}

void FTECoverPanel::PlaceBubble() {
  const Rect screen = gameObject->Find<Widget>()->LocalRect();
  const bool isDetached = shown.specifiedBubbleLocator;
  const Pointing pointing = isDetached || !target ? Pointing{} : PointingOf(shown.bubblePrefab);
  const bool hasArrow = pointing.side != Vector2(0, 0);
  arrow->gameObject->SetActive(hasArrow && bubble->gameObject->IsActive());

  const Vector2 size(bubble->Width(), bubble->Height());
  Vector2 center = screen.Center();
  if (isDetached) center = Widget::BoundsOf(shown.specifiedBubbleLocator, gameObject).Center();
  if (hasArrow) {
    const Rect free = Widget::BoundsOf(target, gameObject);
    const Vector2 side = SideWithRoom(pointing.side, free, size, screen);
    const Vector2 edge = free.Center() + side * free.Size() * 0.5f;
    center = edge + side * (size * 0.5f + arrowReach * 2);
    center.x += pointing.alongIt * (size.x * 0.5f - arrowInset);
    MoveTo(*arrow, edge + side * arrowReach * 2.0f, screen);
  }
  const Vector2 room = glm::max((screen.Size() - size) * 0.5f - leastMargin, Vector2(0));
  MoveTo(*bubble, glm::clamp(center, screen.Center() - room, screen.Center() + room), screen);
}

Ref<ClickListener> FTECoverPanel::CreateClicklistener() const {
  anyClickButton->SetEnabled(true);
  return ListenTo(anyClickButton);
}
