/*
 * Keeps five maps from names to the panels, colliders, labels, sprites and textures on the screen,
 * and injects touches at the places it finds there. A lookup first walks the UI tree, at most once
 * in a frame, and drops entries that the walk didn't meet. Each added or dropped entry restarts
 * the count of stable frames that lookups can demand. Clicks go from a name to a collider, to the
 * pixel at its centre, and then to a check that the press would hit this collider and not
 * something above it.
 */
#include "debug/scripts/UIObjectCache.h"

#include "debug/console/ScreenTree.h"
#include "engine/data/Format.h"
#include "engine/input/Input.h"
#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/UiPanel.h"
#include "engine/ui/controls/TextInput.h"
#include "engine/ui/touch/Collider.h"
#include "engine/ui/touch/UiInput.h"
#include "engine/ui/touch/UiReach.h"
#include "ui/PanelFactory.h"

// Names

void UIObjectCache::BuildUICache() {
  // Without a factory there is no walk and `lastUIBuild` keeps its value, so the pruning below
  // removes nothing. The same holds for a second call in one frame. The frame number must be set
  // before the walk, because AddObject stamps entries with it.
  const PanelFactory* factory = PanelFactory::Instance();
  if (factory && lastUIBuild != Clock::Frame()) {
    lastUIBuild = Clock::Frame();
    const auto objects = ObjectsInReach();
    const std::set<GameObject*> inReach(objects.begin(), objects.end());
    for (const UiRoot* root :
         {factory->GetFixedSizeRoot(), factory->GetPixelPerfectRoot(), factory->GetFixedSizeBaseWidthRoot()}) {
      RecurseUITree(*root->gameObject, inReach);
    }
  }
  for (Mapping* map : {&panelMapping, &colliderMapping, &labelMapping, &spriteMapping, &textureMapping}) {
    PruneMapping(*map);
  }
}

void UIObjectCache::RecurseUITree(const GameObject& object, const std::set<GameObject*>& inReach) {
  for (const auto& child : object.Children()) {
    // Skipping a child skips everything below it as well.
    if (!child->IsActiveInTree() || child->IsMarked()) continue;
    const bool isCaret = child->name == "Caret" && object.FindInParents<TextInput>();
    if (isCaret) continue;  // the caret blinks, so the screen would never become stable
    if (const auto* panel = child->Find<UiPanel>()) {
      if (ScreenTree::HidesAll(*panel)) continue;
      AddObject(child, panelMapping);
    }
    // An object can be in several maps at once. Colliders count if they can be reached, even if
    // nothing of them is drawn; the widgets below count only if they are seen.
    if (inReach.contains(child)) AddObject(child, colliderMapping);
    const auto addSeen = [&](const Widget* widget, Mapping& map) {
      if (widget && ScreenTree::IsSeen(*widget)) AddObject(child, map);
    };
    addSeen(child->Find<Label>(), labelMapping);
    addSeen(child->Find<Sprite>(), spriteMapping);
    addSeen(child->Find<TextureWidget>(), textureMapping);
    RecurseUITree(*child, inReach);
  }
}

// An object keeps its key even if an earlier one of that name disappears.
void UIObjectCache::AddObject(GameObject* object, Mapping& map) {
  const std::string& name = object->name;
  // Keys that start with the name are neighbours in the sorted map, so this meets "OK", "OK.1" and
  // also "OKAY". Comparing the objects makes such foreign keys harmless.
  for (auto entry = map.lower_bound(name); entry != map.end() && entry->first.starts_with(name); ++entry) {
    if (entry->second.obj != object) continue;
    entry->second.lastSeenFrame = lastUIBuild;
    return;
  }
  std::string key = name;
  // Takes the first free key: with "OK" and "OK.1" in use, the next object becomes "OK.2". If "OK"
  // has gone, a new object gets that plain name again.
  for (int number = 1; map.contains(key); ++number) key = name + "." + std::to_string(number);
  map[key] = {Ref<GameObject>(object), lastUIBuild, lastUIBuild};
  lastStable = Clock::Frame();
}

void UIObjectCache::PruneMapping(Mapping& map) {
  // This also removes entries of destroyed objects, since the walk no longer meets them.
  const auto removed = std::erase_if(map, [&](const auto& entry) { return entry.second.lastSeenFrame != lastUIBuild; });
  if (removed > 0) lastStable = Clock::Frame();
}

void UIObjectCache::ClearUICache(bool force) {
  if (!force) return;
  for (Mapping* map : {&panelMapping, &colliderMapping, &labelMapping, &spriteMapping, &textureMapping}) map->clear();
}

// Look-ups

GameObject* UIObjectCache::GetObject(const std::string& name, const Mapping& map, int stableFrames) {
  // Must come before the search, because `map` is one of the maps that it changes.
  BuildUICache();
  const auto entry = map.find(name);
  // A change in any of the five maps counts, not just in this one. With 15 stable frames and the
  // last change in frame 100, a lookup succeeds from frame 115 on. With 0, an object is returned
  // in the frame in which it is first seen.
  if (entry == map.end() || Clock::Frame() - lastStable < stableFrames) return nullptr;
  const UIEntry& found = entry->second;
  return found.lastSeenFrame - found.firstSeenFrame >= stableFrames ? static_cast<GameObject*>(found.obj) : nullptr;
}
template <class T>
static T* PartIn(const GameObject* object) {
  return object ? object->Find<T>() : nullptr;
}
UiPanel* UIObjectCache::GetPanel(const std::string& name, int stableFrames) {
  return PartIn<UiPanel>(GetObject(name, panelMapping, stableFrames));
}
Collider* UIObjectCache::GetCollider(const std::string& name, int stableFrames) {
  return PartIn<Collider>(GetObject(name, colliderMapping, stableFrames));
}
Label* UIObjectCache::GetLabel(const std::string& name, int stableFrames) {
  return PartIn<Label>(GetObject(name, labelMapping, stableFrames));
}
Sprite* UIObjectCache::GetSprite(const std::string& name, int stableFrames) {
  return PartIn<Sprite>(GetObject(name, spriteMapping, stableFrames));
}
TextureWidget* UIObjectCache::GetTexture(const std::string& name, int stableFrames) {
  return PartIn<TextureWidget>(GetObject(name, textureMapping, stableFrames));
}

bool UIObjectCache::FindUIPanel(const std::string& name, int stableFrames) {
  if (name.empty()) onWarning("FindUIPanel: unnamed panel");
  return !name.empty() && GetPanel(name, stableFrames);
}

std::optional<Vector2> PixelOf(const GameObject& object, const Vector3& point) {
  const UiCamera* camera = UiCamera::FindForLayer(object.layer);
  if (!camera) return {};
  return Vector2(camera->WorldToScreen(object.transform.TransformPoint(point)));
}
static Vector2 MiddleOf(const Collider& collider) {
  // value() throws if no UI camera shows the collider's layer, so pass only colliders that a
  // lookup has returned.
  return PixelOf(*collider.gameObject, Vector3(collider.Area().Center(), 0)).value();
}

// Sends no touch. It is false as long as something else lies over the collider's centre, or until
// the screen has been steady for `steadyFrames`.
bool UIObjectCache::FindUICollider(const std::string& name, bool nameMatch) {
  if (name.empty()) onWarning("FindUICollider: unnamed collider");
  const Collider* collider = name.empty() ? nullptr : GetCollider(name, steadyFrames);
  if (!collider || !collider->IsEnabled()) return false;
  const GameObject* hit = UiInput::At(MiddleOf(*collider));
  return hit && CompareBoxColliders(*collider->gameObject, *hit, nameMatch);
}

// Without `nameMatch`, two different objects are equal only if they have the same name and cover
// the same place, such as duplicates lying on top of each other. Both need a collider for that
// comparison.
bool CompareBoxColliders(const GameObject& left, const GameObject& right, bool nameMatch) {
  if (&left == &right) return true;
  if (left.name != right.name) return false;
  if (nameMatch) return true;
  const auto isNear = [](const Vector3& one, const Vector3& other) {
    // This limits the squared distance, so points up to about 0.00001 units apart count as equal.
    constexpr float nothing = 1e-10F;
    return glm::dot(one - other, one - other) < nothing;
  };
  const Rect one = left.Find<Collider>()->Area(), other = right.Find<Collider>()->Area();
  const auto inWorld = [](const GameObject& object, const Vector2& point) {
    return object.transform.TransformPoint(Vector3(point, 0));
  };
  return isNear(left.transform.LocalPosition(), right.transform.LocalPosition()) &&
         isNear(inWorld(left, one.min), inWorld(right, other.min)) &&
         isNear(inWorld(left, one.max), inWorld(right, other.max));
}

// Touches

void UIObjectCache::Touch(TouchStep step, const Vector2& pixel) {
  // The leading colons are needed because the method's name hides the type Touch here. The order
  // matters for a step that both presses and releases: the touch has to begin before it ends.
  if (step.press) Input::InjectTouch(finger, ::Touch::Phase::Began, pixel);
  if (step.held && !step.press) Input::InjectTouch(finger, ::Touch::Phase::Moved, pixel);
  if (step.release) Input::InjectTouch(finger, ::Touch::Phase::Ended, pixel);
  // Remembers where the finger is down, so that CancelTouch can end the touch there; after a
  // release there is nothing to cancel.
  touched = step.release ? std::nullopt : std::optional(pixel);
}
void UIObjectCache::CancelTouch() {
  if (touched) Input::InjectTouch(finger, ::Touch::Phase::Canceled, *touched);
  touched.reset();
}

bool UIObjectCache::IsTooEarlyToClick(const std::string& name) {
  const Collider* collider = GetCollider(name, 0);
  // A missing collider is not too early: waiting callers go on, and ClickCollider then reports it.
  return collider && !UiInput::IsMeant(MiddleOf(*collider));
}

bool UIObjectCache::ClickCollider(const std::string& name, TouchStep step, bool nameMatch, const Vector2& offset) {
  const Collider* collider = GetCollider(name, 0);
  if (!collider) {
    // A press can make its own collider disappear. The release must still be sent, or the finger
    // would stay down; its position doesn't matter then.
    const bool onlyEnds = step.release && !step.press && !step.held;
    if (onlyEnds) Touch(step, {0, 0});  // a touch can always end
    if (!onlyEnds) onWarning("ClickCollider " + name + ": collider was null");
    return onlyEnds;
  }
  const Vector2 pixel = MiddleOf(*collider);
  // Only a press is tested for what lies on top. Later steps belong to a touch that has already
  // begun, so they compare the collider with itself and pass.
  const GameObject* hit = step.press ? UiInput::At(pixel) : collider->gameObject;
  if (!hit) {
    onWarning("ClickCollider " + name + ": Raycast for collider didn't hit a collider ");
    return false;
  }
  if (!CompareBoxColliders(*collider->gameObject, *hit, nameMatch)) {
    const auto describe = [](const Vector2& vector) { return Format("({0:F1}, {1:F1})", {vector.x, vector.y}); };
    const Rect own = collider->Area(), other = hit->Find<Collider>()->Area();
    onWarning(Format("ClickCollider: {0} ctr: {1} size: {2} hit wrong collider: {3} ctr: {4} size: {5}",
                     {name, describe(own.Center()), describe(own.Size()), hit->name, describe(other.Center()),
                      describe(other.Size())}));
    return false;
  }
  // The check above was made at the centre; the offset moves only the touch.
  Touch(step, pixel + offset);
  return true;
}
