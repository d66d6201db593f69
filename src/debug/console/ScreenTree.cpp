/*
 * Turns the object tree into indented text and decides what counts as visible. UITree walks down
 * from the world's root and CommandTree from the root command, each passing a longer prefix to the
 * children while one string collects the lines. HidesAll prunes whole branches of the UI walk,
 * whereas IsSeen judges single widgets. PanelNames supplies the list that UITree puts after the
 * tree.
 */
#include "debug/console/ScreenTree.h"

#include "core/commands/BaseCommand.h"
#include "engine/data/Format.h"
#include "engine/object/World.h"
#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/UiPanel.h"
#include "engine/ui/scrolling/ScrollView.h"
#include "engine/ui/touch/Collider.h"
#include "ui/PanelFactory.h"

namespace ScreenTree {
// A fade that ends at 0.0005 instead of 0 still counts as invisible.
static constexpr float leastAlpha = 0.001F;

bool HidesAll(const UiPanel& panel) { return !panel.IsEnabled() || panel.Alpha() < leastAlpha; }

// Compares both rectangles in the panel's local space, because the clip region is given there
// while the widget's corners are in world space. Corners 0 and 2 are the low and high ends of a
// diagonal. Partial overlap is enough: with a view from 0 to 100, a widget from 90 to 120 passes,
// but one from 100 to 130 only touches the edge and fails. Without a clipping panel nothing can be
// cut off.
static bool IsWithinView(const Widget& widget) {
  const UiPanel* const panel = widget.Panel();
  if (!panel || !panel->Clips()) return true;
  const Vector4 region = panel->FinalClipRegion();
  const Rect view = Rect::Around(Vector2(region), {region.z, region.w});
  const auto corners = widget.WorldCorners();
  const Vector2 low(panel->gameObject->transform.InverseTransformPoint(corners[0]));
  const Vector2 high(panel->gameObject->transform.InverseTransformPoint(corners[2]));
  return low.x < view.max.x && high.x > view.min.x && low.y < view.max.y && high.y > view.min.y;
}
bool IsSeen(const Widget& widget) {
  return widget.IsActiveAndEnabled() && widget.AlphaOnScreen() > leastAlpha && IsWithinView(widget);
}

// Returns null both for a missing widget and for an unseen one, so callers need a single test.
template <class T>
static const T* FindSeen(const GameObject& object) {
  const T* widget = object.Find<T>();
  return widget && IsSeen(*widget) ? widget : nullptr;
}

// The object itself, without its children.
static std::string Describe(const GameObject& object, const std::string& prefix, const Shown& shown) {
  std::string lines;
  const auto add = [&](std::string_view form, std::initializer_list<FormatArgument> arguments) {
    lines += prefix + Format(form, arguments) + "\n";
  };
  // Needs no visibility test, since WalkUI returns before this call if the panel hides everything.
  if (object.Find<UiPanel>()) add("Panel: {0}", {object.name});
  if (const auto* label = shown.labels ? FindSeen<Label>(object) : nullptr) {
    add("Label: {0} = \"{1}\"", {object.name, label->Text()});
  }
  if (const auto* sprite = shown.sprites ? FindSeen<Sprite>(object) : nullptr) {
    add("Sprite: {0} = {1}:{2}", {object.name, sprite->Atlas(), sprite->Name()});
  }
  if (shown.textures && FindSeen<TextureWidget>(object)) add("Text: {0} ", {object.name});
  if (const auto* collider = object.Find<Collider>(); collider && collider->IsEnabled()) {
    add("Collider: {0}", {object.name});
  }
  return lines;
}

// An inactive object or a hidden panel ends the walk here, so its children are not listed either.
static void WalkUI(const GameObject& object, const std::string& prefix, const Shown& shown, std::string& text) {
  const auto* panel = object.Find<UiPanel>();
  if (!object.IsActiveInTree() || (panel && HidesAll(*panel))) return;
  const std::string lines = Describe(object, prefix, shown);
  text += lines;
  // Only objects that wrote a line add indentation. For a panel holding a plain object that holds
  // a label, the plain object writes nothing and passes "--" on unchanged, so the label appears
  // one level below the panel.
  for (const auto& child : object.Children()) WalkUI(*child, lines.empty() ? prefix : prefix + "--", shown, text);
}
std::string UITree(const Shown& shown) {
  std::string text;
  WalkUI(*World::Now().Root(), "", shown, text);
  text += "-----------------  PANELS  ------------------------\n";
  for (const std::string& name : PanelNames()) text += name + "\n";
  return text + "-----------------  PANELS END  ------------------------\n";
}

// Unlike WalkUI, writes a line for every object, so the indentation equals the real depth: a
// grandchild of the root gets "----".
static void WalkCommands(const GameObject& object, const std::string& prefix, std::string& text) {
  text += prefix + object.name + "\n";
  for (const auto& child : object.Children()) WalkCommands(*child, prefix + "--", text);
}
std::string CommandTree() {
  std::string text;
  if (const GameObject* root = BaseCommand::Root()) WalkCommands(*root, "", text);
  return text;
}

std::vector<std::string> PanelNames() {
  std::vector<std::string> names;
  const PanelFactory* const factory = PanelFactory::Instance();
  if (!factory) return names;
  for (const UiRoot* root : {factory->GetFixedSizeRoot(), factory->GetPixelPerfectRoot(),
                             factory->GetFixedSizeBaseWidthRoot(), factory->GetDesktopFixedSizeBaseWidthRoot()}) {
    for (const UiPanel* panel : root->gameObject->FindAllInChildren<UiPanel>()) {
      const GameObject& object = *panel->gameObject;
      // The match is case-sensitive and looks only at the panel's own object. Two open panels with
      // the same name give two entries.
      if (!object.Find<ScrollView>() && object.name.find("Panel") != std::string::npos) names.push_back(object.name);
    }
  }
  return names;
}
}  // namespace ScreenTree
