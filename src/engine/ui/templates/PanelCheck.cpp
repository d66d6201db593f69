#include "engine/ui/templates/PanelCheck.h"

#include "engine/ui/Label.h"
#include "engine/ui/UiRoot.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/TextInput.h"
#include "engine/ui/controls/Toggle.h"
#include "engine/ui/layout/Yielding.h"
#include "engine/ui/scrolling/ScrollView.h"
#include "engine/ui/templates/TemplateNode.h"
#include "engine/ui/touch/Collider.h"
#include "engine/ui/touch/UiInput.h"

namespace {
struct Check {
  const UiRoot& root;
  std::vector<std::string> faults;

  void Report(const GameObject& object, const std::string& fault) {
    const std::string where = object.templateNode ? object.templateNode->Where() + ": " : "";
    faults.push_back(where + "\"" + object.name + "\" " + fault);
  }

  bool IsOnScreen(const Rect& place) const {
    const Vector2 half = Vector2(root.Width(), root.Height()) * 0.5f + 1.0f;
    return place.min.x >= -half.x && place.min.y >= -half.y && place.max.x <= half.x && place.max.y <= half.y;
  }

  // Whether presses at the centre and slightly beside it all reach the object.
  bool IsHit(const GameObject& object, const Rect& area) const {
    const Vector2 middle = area.Center(), aside = glm::min(area.Size() * 0.4f, Vector2(20));
    for (const Vector2& by : {Vector2(0), Vector2(aside.x, 0), Vector2(-aside.x, 0), Vector2(0, aside.y)}) {
      const Vector3 world = object.transform.TransformPoint(Vector3(middle + by, 0));
      const GameObject* hit = UiInput::At(Vector2(root.Camera()->WorldToScreen(world)));
      while (hit && hit != &object) hit = hit->Parent();
      if (!hit) return false;
    }
    return true;
  }

  void Look(const GameObject& object, bool scrolls) {
    if (!object.IsActive()) return;
    const auto* widget = object.Find<Widget>();
    if (widget && widget->AlphaOnScreen() <= 0) return;
    if (widget && object.templateNode && object.templateNode->Find("outside")) return;
    const bool isControl = object.Find<Button>() || object.Find<Toggle>() || object.Find<TextInput>();
    auto* label = dynamic_cast<Label*>(object.Find<Widget>());
    if (label && !label->Text().empty() && label->IsCut()) {
      Report(object, "has no room for its text \"" + label->Text() + "\"");
    }
    if (!scrolls && ((label && !label->Text().empty()) || isControl)) {
      const Rect own = widget->LocalRect();
      const Matrix4 toRoot = root.gameObject->transform.ToLocal() * object.transform.ToWorld();
      const Rect place{Vector2(toRoot * Vector4(own.min, 0, 1)), Vector2(toRoot * Vector4(own.max, 0, 1))};
      const auto* collider = object.Find<Collider>();
      if (!IsOnScreen(place)) {
        Report(object, "reaches out of the screen");
      } else if (isControl && collider && collider->IsEnabled() && !IsHit(object, collider->Area())) {
        Report(object, "can't be hit: something lies over it");
      }
    }
    for (const auto& child : object.Children()) Look(*child, scrolls || object.Find<ScrollView>());
  }
};
}  // namespace

std::vector<std::string> FindCutTexts(const GameObject* in) {
  std::vector<std::string> found;
  for (Label* label : in->FindAllInChildren<Label>()) {
    const GameObject& object = *label->gameObject;
    const bool isExpected = Yielding::MayBeCut(*label) || object.FindInParents<TextInput>();
    if (isExpected || label->Text().empty() || label->AlphaOnScreen() <= 0 || !label->IsCut()) continue;
    std::string path = object.name;
    for (const GameObject* above = object.Parent(); above && above != in; above = above->Parent()) {
      path = above->name + "/" + path;
    }
    found.push_back(path + " is cut: \"" + label->Text() + "\"");
  }
  return found;
}

std::vector<std::string> CheckPanel(GameObject* panel) {
  const UiRoot* root = UiRoot::Above(panel);
  if (!root || !root->Camera()) return {};
  Check check{*root, {}};
  check.Look(*panel, false);
  return check.faults;
}
