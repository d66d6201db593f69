#pragma once
#include <cstdint>
#include <functional>
#include <map>
#include <set>
#include <string>

#include "engine/object/GameObject.h"

class Collider;
class Label;
class Sprite;
class TextureWidget;
class UiPanel;

// Finds visible or touchable objects by name once the screen is stable. If several objects have the same name, the
// others get the keys "OK.1", "OK.2" and keep them while they are visible.
class UIObjectCache final {
 public:
  std::function<void(const std::string&)> onWarning;

  // Lookups. They return null unless the object has been visible, and the screen unchanged, for `stableFrames`.
  static constexpr int steadyFrames = 15;
  UiPanel* GetPanel(const std::string& name, int stableFrames);
  Collider* GetCollider(const std::string& name, int stableFrames);
  Label* GetLabel(const std::string& name, int stableFrames);
  Sprite* GetSprite(const std::string& name, int stableFrames);
  TextureWidget* GetTexture(const std::string& name, int stableFrames);
  bool FindUIPanel(const std::string& name, int stableFrames);
  // Whether a touch would hit the collider, or with `nameMatch` any object with its name.
  bool FindUICollider(const std::string& name, bool nameMatch);

  // One phase of a touch on a collider's centre, plus an offset
  struct TouchStep {
    bool press = false, release = false, held = false;
  };
  bool ClickCollider(const std::string& name, TouchStep step, bool nameMatch = false, const Vector2& offset = {0, 0});
  void Touch(TouchStep step, const Vector2& pixel);
  void CancelTouch();  // lifts the finger that a stopped script has left on the screen
  // Whether a press on the collider would be ignored, because the collider has only just appeared or still moves.
  bool IsTooEarlyToClick(const std::string& name);

  void ClearUICache(bool force);

 private:
  struct UIEntry {
    Ref<GameObject> obj;
    std::int64_t firstSeenFrame, lastSeenFrame;
  };
  using Mapping = std::map<std::string, UIEntry>;

  void BuildUICache();
  void RecurseUITree(const GameObject& object, const std::set<GameObject*>& inReach);
  void AddObject(GameObject* object, Mapping& map);
  void PruneMapping(Mapping& map);
  GameObject* GetObject(const std::string& name, const Mapping& map, int stableFrames);

  static constexpr int finger = 1;  // the number of the scripts' touches
  Mapping panelMapping, colliderMapping, labelMapping, spriteMapping, textureMapping;
  std::int64_t lastUIBuild = -1, lastStable = -1;  // frame numbers of the last update and of the last change
  std::optional<Vector2> touched;                  // where the script's finger is
};

bool CompareBoxColliders(const GameObject& left, const GameObject& right, bool nameMatch);
// The pixel of a point in the object's space, or nullopt if no UI camera shows its layer.
std::optional<Vector2> PixelOf(const GameObject& object, const Vector3& point);
