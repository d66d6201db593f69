#include "engine/ui/Widget.h"

#include "engine/ui/UiPanel.h"
#include "engine/ui/layout/Layout.h"

Vector2 PivotFraction(Pivot pivot) { return {float(int(pivot) % 3) / 2, 1 - float(int(pivot) / 3) / 2}; }

void Widget::SetColor(const ::Color& to) {
  if (to == color) return;
  color = to;
  MarkChanged();
}
void Widget::SetAlpha(float to) { SetColor(color.WithAlpha(to)); }

void Widget::SetWidth(int units) { SetSize(units, height); }
void Widget::SetHeight(int units) { SetSize(width, units); }
void Widget::SetSize(int newWidth, int newHeight) {
  if (newWidth == width && newHeight == height) return;
  if (placing) {
    if (newWidth != width) placing->width = {Length::Kind::Fixed, float(newWidth)};
    if (newHeight != height) placing->height = {Length::Kind::Fixed, float(newHeight)};
  }
  width = newWidth;
  height = newHeight;
  arranged = false;
  MarkLayout();
  MarkChanged();
}
void Widget::SetNativeSize() {
  const Vector2 size = ContentSize(0);
  if (size.x > 0 && size.y > 0) SetSize(int(std::lround(size.x)), int(std::lround(size.y)));
}

void Widget::SetPivot(::Pivot to) {
  if (to == pivot) return;
  const Vector2 moved = (PivotFraction(to) - PivotFraction(pivot)) * Vector2(width, height);
  pivot = to;
  if (gameObject && (placed || !placing)) {  // otherwise it has no position yet
    const Vector3 by = gameObject->transform.LocalRotation() * (Vector3(moved, 0) * gameObject->transform.LocalScale());
    gameObject->transform.SetLocalPosition(gameObject->transform.LocalPosition() + by);
    place += Vector2(by);
    arranged = false;
    MarkLayout();
  }
}
void Widget::SetDepth(int to) {
  if (to == depth) return;
  depth = to;
  if (UiPanel* panel = Panel()) panel->MarkChanged();
}

void Widget::SetAnchor(Side side, const Anchor& anchor) {
  anchors[std::size_t(side)] = std::make_unique<Anchor>(anchor);
  MakePlacing();
  MarkLayout();
}
void Widget::SetAnchorOffset(Side side, int absolute) {
  Anchor* anchor = anchors[std::size_t(side)].get();
  if (!anchor || anchor->absolute == absolute) return;
  anchor->absolute = absolute;
  MarkLayout();
}

Placing& Widget::MakePlacing() {
  if (!placing) {
    placing = std::make_unique<Placing>();
    placing->width = {Length::Kind::Fixed, float(width)};
    placing->height = {Length::Kind::Fixed, float(height)};
  }
  return *placing;
}

void Widget::MoveFromPlace(const Vector2& by) {
  aside = by;
  auto& transform = gameObject->transform;
  transform.SetLocalPosition({place + by, transform.LocalPosition().z});
  MarkChanged();
}

Rect Widget::LocalRect() const {
  const Vector2 size(width, height);
  return Rect::FromSize(-PivotFraction(pivot) * size, size);
}
std::array<Vector3, 4> Widget::LocalCorners() const {
  const Rect rect = LocalRect();
  return {{{rect.min, 0}, {rect.min.x, rect.max.y, 0}, {rect.max, 0}, {rect.max.x, rect.min.y, 0}}};
}
std::array<Vector3, 4> Widget::WorldCorners() const {
  auto corners = LocalCorners();
  for (Vector3& corner : corners) corner = gameObject->transform.TransformPoint(corner);
  return corners;
}

// Floating panels, such as tooltips, don't count for the size of the widgets that they cover.
static bool IsFloatingPanel(const GameObject& object) {
  const auto* widget = object.Find<Widget>();
  return widget && widget->FindPlacing() && widget->FindPlacing()->floats && object.Find<UiPanel>();
}
static void Join(const GameObject& object, const Matrix4& toSpace, std::optional<Rect>& all) {
  if (!object.IsActive()) return;
  if (const auto* widget = object.Find<Widget>(); widget && widget->IsEnabled()) {
    for (const Vector3& corner : widget->WorldCorners()) {
      const Vector2 point(toSpace * Vector4(corner, 1));
      all = all ? all->Joined({point, point}) : Rect{point, point};
    }
    const auto* panel = object.Find<UiPanel>();
    if (widget->masks || (panel && panel->Clips())) return;  // clips its children
  }
  for (const auto& child : object.Children()) {
    if (!IsFloatingPanel(*child)) Join(*child, toSpace, all);
  }
}
Rect Widget::BoundsOf(const GameObject* object, const GameObject* in) {
  std::optional<Rect> all;
  Join(*object, in->transform.ToLocal(), all);
  return all.value_or(Rect());
}

UiPanel* Widget::Panel() const { return UiPanel::Of(gameObject); }
float Widget::AlphaOnScreen() const {
  float alpha = 1;
  for (const GameObject* object = gameObject; object; object = object->Parent()) {
    if (const auto* widget = object->Find<Widget>()) alpha *= widget->Alpha();
    if (const auto* panel = object->Find<UiPanel>()) alpha *= panel->Alpha();
  }
  return alpha;
}

void Widget::MarkChanged() {
  if (UiPanel* panel = gameObject ? Panel() : nullptr) panel->MarkChanged();
}
void Widget::MarkLayout() {
  if (gameObject) Layout::Mark(*this);
}
void Widget::ChildrenChanged() {
  MarkLayout();
  MarkChanged();
}
void Widget::Enabled() {
  MarkLayout();
  MarkChanged();
}
void Widget::Disabled() {
  MarkLayout();
  MarkChanged();
}
