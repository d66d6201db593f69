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

// Finds by its name what a player sees and a finger reaches, once the screen has come to rest. Of several with one name
// the others are "OK.1", "OK.2", for as long as they are seen.
class UIObjectCache final {
 public:
  std::function<void(const std::string&)> onWarning;

  // Look-ups. What is asked for has been there for so many frames, in which nothing else came or went.
  static constexpr int steadyFrames = 15;
  UiPanel* GetPanel(const std::string& name, int stableFrames);
  Collider* GetCollider(const std::string& name, int stableFrames);
  Label* GetLabel(const std::string& name, int stableFrames);
  Sprite* GetSprite(const std::string& name, int stableFrames);
  TextureWidget* GetTexture(const std::string& name, int stableFrames);
  bool FindUIPanel(const std::string& name, int stableFrames);
  // Whether a finger on it would press it, or with `nameMatch` something with its name.
  bool FindUICollider(const std::string& name, bool nameMatch);

  // One step of a touch on the middle of something, or beside it.
  struct TouchStep {
    bool press = false, release = false, held = false;
  };
  bool ClickCollider(const std::string& name, TouchStep step, bool nameMatch = false, const Vector2& offset = {0, 0});
  static void Touch(TouchStep step, const Vector2& pixel);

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

  Mapping panelMapping, colliderMapping, labelMapping, spriteMapping, textureMapping;
  std::int64_t lastUIBuild = -1, lastStable = -1;  // frames: of the last look, and of the last change
};

bool CompareBoxColliders(const GameObject& left, const GameObject& right, bool nameMatch);
// Of a point in the object's space. Nothing when no camera of the screen shows it.
std::optional<Vector2> PixelOf(const GameObject& object, const Vector3& point);
