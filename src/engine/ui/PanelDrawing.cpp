#include "engine/ui/PanelDrawing.h"

#include <glm/gtc/matrix_transform.hpp>

#include "engine/draw/Differences.h"
#include "engine/draw/GlyphAtlas.h"
#include "engine/draw/Graphics.h"
#include "engine/draw/Limits.h"
#include "engine/draw/RenderTarget.h"
#include "engine/ui/Sprite.h"
#include "engine/ui/layout/Layout.h"
#include "engine/ui/scrolling/ScrollView.h"

static Matrix4 LocalMatrix(const Transform& transform) {
  const Vector3& scale = transform.LocalScale();
  Matrix4 local =
      transform.LocalRotation() == Quaternion(1, 0, 0, 0) ? Matrix4(1) : glm::mat4_cast(transform.LocalRotation());
  local[0] *= scale.x;
  local[1] *= scale.y;
  local[2] *= scale.z;
  local[3] = Vector4(transform.LocalPosition(), 1);
  return local;
}

// Content fades at an edge only if it continues beyond it.
static UiCanvas::Clip ClipOf(const UiPanel& panel, const Rect& view) {
  UiCanvas::Clip clip{.area = view, .softLowerLeft = panel.ClipSoftness(), .softUpperRight = panel.ClipSoftness()};
  if (auto* scroll = panel.gameObject->Find<ScrollView>()) {
    const Rect content = scroll->Bounds();
    clip.softLowerLeft = glm::clamp(view.min - content.min, Vector2(0), clip.softLowerLeft);
    clip.softUpperRight = glm::clamp(content.max - view.max, Vector2(0), clip.softUpperRight);
  }
  return clip;
}
// Limits the clip to that of an outer panel, as for a strip inside a row of a list.
static void CutBy(const UiPanel& outer, const UiPanel& panel, UiCanvas::Clip& clip) {
  const Vector4 region = outer.FinalClipRegion();
  const UiCanvas::Clip cut = ClipOf(outer, Rect::Around(Vector2(region), {region.z, region.w}));
  const auto fromOuter = [&](const Vector2& point) {
    const Vector3 inWorld = outer.gameObject->transform.TransformPoint(Vector3(point, 0));
    return Vector2(panel.gameObject->transform.InverseTransformPoint(inWorld));
  };
  const Vector2 least = fromOuter(cut.area.min), most = fromOuter(cut.area.max);
  for (int axis = 0; axis < 2; ++axis) {
    if (least[axis] > clip.area.min[axis]) {
      clip.area.min[axis] = least[axis];
      clip.softLowerLeft[axis] = cut.softLowerLeft[axis];
    }
    if (most[axis] < clip.area.max[axis]) {
      clip.area.max[axis] = most[axis];
      clip.softUpperRight[axis] = cut.softUpperRight[axis];
    }
  }
}

ShownPanel PanelDrawing::Show(UiPanel& panel, const GameObject& root, float pixelsPerUnit, std::uint32_t version) {
  const float alpha = panel.AlphaOnScreen();
  if (alpha <= 0) return {};
  std::optional<UiCanvas::Clip> clip;
  Rect view{Vector2(-1e6f), Vector2(1e6f)};
  if (panel.Clips()) {
    const Vector4 region = panel.FinalClipRegion();
    view = Rect::Around(Vector2(region), {region.z, region.w});
    clip = ClipOf(panel, view);
    for (const UiPanel* outer = &panel; (outer = UiPanel::Of(outer->gameObject->Parent()));) {
      if (outer->Clips()) CutBy(*outer, panel, *clip);
    }
    if (clip->area.min.x >= clip->area.max.x || clip->area.min.y >= clip->area.max.y) return {};
  }
  if (!IsCurrent(view, pixelsPerUnit, version)) {
    // Builds more than the visible part, so that short scrolling needs no rebuild.
    built = panel.Clips() ? Rect{view.min - view.Size(), view.max + view.Size()} : view;
    builtVersion = version;
    Build(panel, pixelsPerUnit);
  }
  Matrix4 toRoot(1);
  for (const GameObject* object = panel.gameObject; object && object != &root; object = object->Parent()) {
    toRoot = LocalMatrix(object->transform) * toRoot;
  }
  return {&canvas, canvas.Shapes(), pixelsPerUnit, GlyphAtlas::Shared().Version(), toRoot, alpha, clip};
}

bool PanelDrawing::IsCurrent(const Rect& view, float pixelsPerUnit, std::uint32_t version) const {
  if (version != builtVersion || !canvas.IsCurrent(pixelsPerUnit)) return false;
  if (view.min.x < built.min.x || view.min.y < built.min.y || view.max.x > built.max.x || view.max.y > built.max.y) {
    return false;
  }
  return std::ranges::all_of(stands, [](const Stand& stand) {
    const GameObject* object = stand.object;
    if (!object) return false;
    const Transform& now = object->transform;
    return now.LocalPosition() == stand.position && now.LocalScale() == stand.scale &&
           now.LocalRotation() == stand.rotation;
  });
}

void PanelDrawing::Build(const UiPanel& panel, float pixelsPerUnit) {
  items.clear();
  masks.clear();
  stands.clear();
  if (auto* own = panel.gameObject->Find<Widget>()) items.push_back({own, Matrix4(1), 1, -1, 0});
  for (const auto& child : panel.gameObject->Children()) Collect(*child, Matrix4(1), 1, -1);
  std::ranges::sort(items, [](const Item& one, const Item& other) {
    return std::pair(one.widget->Depth(), one.order) < std::pair(other.widget->Depth(), other.order);
  });

  canvas.Begin(pixelsPerUnit);
  int mask = -1;
  for (const Item& item : items) {
    if (item.mask != mask) SetMask(std::exchange(mask, item.mask), item.mask);
    canvas.SetPlace(item.toPanel, item.alpha);
    item.widget->Draw(canvas);
  }
  SetMask(mask, -1);
}

void PanelDrawing::Collect(GameObject& object, const Matrix4& toParent, float alpha, int mask) {
  if (!object.IsActive() || object.Find<UiPanel>()) return;  // nested panels draw themselves
  const Transform& transform = object.transform;
  Matrix4 toPanel = toParent * LocalMatrix(transform);
  stands.push_back({&object, transform.LocalPosition(), transform.LocalScale(), transform.LocalRotation()});
  auto* widget = object.Find<Widget>();
  if (widget && widget->IsEnabled()) {
    // For rows out of sight only the position is watched, so that a long list costs little more than a short one.
    const Vector2 place(toPanel[3]), reach(Vector2(widget->Width(), widget->Height()) + 64.0f);
    if (!Rect{place - reach, place + reach}.Overlaps(built)) return;
    if (widget->drawnAside != Vector2(0)) toPanel = glm::translate(toPanel, Vector3(widget->drawnAside, 0));
    alpha *= widget->Alpha();
  }
  if (alpha <= 0) return;
  if (widget && widget->IsEnabled()) {
    items.push_back({widget, toPanel, alpha, mask, int(items.size())});
    if (widget->masks) {
      masks.push_back({items.back(), mask});
      mask = int(masks.size()) - 1;
    }
  }
  for (const auto& child : object.Children()) Collect(*child, toPanel, alpha, mask);
}

void PanelDrawing::SetMask(int from, int to) {
  for (; from >= 0; from = masks[std::size_t(from)].outer) canvas.PopMask();
  std::vector<int> chain;
  for (; to >= 0; to = masks[std::size_t(to)].outer) chain.push_back(to);
  while (!chain.empty()) {
    const Item& of = masks[std::size_t(chain.back())].of;
    const auto* sprite = dynamic_cast<const Sprite*>(of.widget);
    const BoxStyle* box = sprite ? sprite->FindBox() : nullptr;
    canvas.SetPlace(of.toPanel, 1);
    canvas.PushMask(of.widget->LocalRect(), box ? box->corners : Corners());
    chain.pop_back();
  }
}

std::vector<UiPanel*> PanelsFromBackToFront() {
  struct Placed {
    UiPanel* panel;
    int depth;
    std::int32_t screen, own;
    auto operator<=>(const Placed& other) const {
      return std::tie(depth, screen, own) <=> std::tie(other.depth, other.screen, other.own);
    }
  };
  std::vector<Placed> placed;
  for (UiPanel* panel : UiPanel::All()) {
    if (!panel->IsActiveAndEnabled()) continue;
    std::int32_t screen = panel->gameObject->id;  // id of the outermost panel
    for (const GameObject* above = panel->gameObject->Parent(); above; above = above->Parent()) {
      if (above->Find<UiPanel>()) screen = above->id;
    }
    placed.push_back({panel, panel->Depth(), screen, panel->gameObject->id});
  }
  std::ranges::sort(placed, [](const Placed& one, const Placed& other) { return (one <=> other) < 0; });
  std::vector<UiPanel*> panels;
  for (const Placed& one : placed) panels.push_back(one.panel);
  return panels;
}

// Converts the root's units to the part of the screen that its camera fills.
static Matrix4 ViewOf(const UiRoot& root, const UiCamera& camera) {
  const Rect& view = camera.viewport;
  const Vector2 aside = (view.Center() - 0.5f) * Vector2(root.Width(), root.Height());
  return glm::scale(glm::translate(Matrix4(1), Vector3(aside, 0)), Vector3(view.Size(), 1));
}

void PanelsPicture::Update(PixelAreas& changed) {
  const std::vector<Seen> before = std::exchange(panels, {});
  for (UiPanel* panel : PanelsFromBackToFront()) {
    const UiRoot* root = UiRoot::Above(panel->gameObject);
    const UiCamera* camera = root ? root->Camera() : nullptr;
    if (!camera || !camera->IsEnabled()) continue;
    ShownPanel one = panel->Show(*root->gameObject, 1 / root->UnitsPerPixel());
    if (!one.canvas || one.canvas->IsEmpty()) continue;
    one.toRoot = ViewOf(*root, *camera) * one.toRoot;
    Seen& seen = panels.emplace_back(Seen{.panel = one});
    for (const UiBatch& batch : one.shapes->batches) seen.values.push_back(batch.Values());
    seen.area = one.canvas->PixelsOf(one.shapes->Area(), one.toRoot, one.clip);
  }
  FindDifferences(
      before.size(), panels.size(),
      [&](std::size_t i, std::size_t j) { return before[i].panel.canvas == panels[j].panel.canvas; },
      [&](std::size_t i) { changed.Add(before[i].area); }, [&](std::size_t j) { changed.Add(panels[j].area); },
      [&](std::size_t i, std::size_t j) { AddChanges(before[i], panels[j], changed); });
}

// If the panel itself is shown as before, only the areas of changed shapes are added.
void PanelsPicture::AddChanges(const Seen& before, const Seen& now, PixelAreas& changed) {
  const ShownPanel &then = before.panel, &panel = now.panel;
  const auto wayOfShowing = [](const ShownPanel& shown) {
    return std::tie(shown.pixelsPerUnit, shown.glyphVersion, shown.toRoot, shown.alpha, shown.clip);
  };
  if (wayOfShowing(then) != wayOfShowing(panel)) {
    changed.Add(before.area);
    changed.Add(now.area);
    return;
  }
  const auto add = [&](const Rect& area) { changed.Add(panel.canvas->PixelsOf(area, panel.toRoot, panel.clip)); };
  const UiShapes &old = *then.shapes, &shapes = *panel.shapes;
  const auto isStill = [&](std::size_t oldBatch, std::size_t batch) {
    return old.batches[oldBatch].kind == shapes.batches[batch].kind &&
           now.values[batch].IsStill(before.values[oldBatch]);
  };
  if (&old == &shapes) {
    for (std::size_t batch = 0; batch < shapes.batches.size(); ++batch) {
      if (isStill(batch, batch)) continue;
      for (const Rect& area : shapes.batches[batch].areas) add(area);
    }
    return;
  }
  const auto isSame = [&](std::size_t i, std::size_t j) {
    return old.shapes[i] == shapes.shapes[j] && isStill(old.batchOf[i], shapes.batchOf[j]);
  };
  FindDifferences(
      old.shapes.size(), shapes.shapes.size(), isSame, [&](std::size_t i) { add(old.shapes[i].Area()); },
      [&](std::size_t j) { add(shapes.shapes[j].Area()); });
}

void PanelsPicture::Draw() const {
  for (const Seen& seen : panels) {
    if (!seen.area.Overlaps(Limits::Now())) continue;
    seen.panel.canvas->Draw(seen.panel.toRoot, seen.panel.alpha, seen.panel.clip);
  }
}

void UiCamera::Render(RenderTarget& into) {
  Layout::Run();
  Graphics& graphics = Graphics::Now();
  graphics.SetTarget(&into);
  graphics.Clear(colors::None);
  for (UiPanel* panel : PanelsFromBackToFront()) {
    const UiRoot* root = UiRoot::Above(panel->gameObject);
    if (!root || root->Camera() != this) continue;
    const ShownPanel one = panel->Show(*root->gameObject, float(into.Height()) / float(root->Height()));
    if (one.canvas) one.canvas->Draw(one.toRoot, one.alpha, one.clip);
  }
  graphics.SetTarget(nullptr);
}
