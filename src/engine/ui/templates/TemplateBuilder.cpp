/*
 * Builds game objects from a tree of template nodes, depth first. Each object gets its widget,
 * placing and arrangement before its children are made, as they are laid out by what is then found
 * on it. Its control, tweens, sounds and animations follow after the children. One reader per node
 * passes through these steps and notes what was asked for, so that ReportUnknown can name the rest
 * at the end.
 */
#include "engine/ui/templates/TemplateBuilder.h"

#include "engine/ui/controls/ControlFace.h"
#include "engine/ui/motion/PlayTween.h"
#include "engine/ui/templates/Template.h"
#include "engine/ui/templates/TemplateControls.h"
#include "engine/ui/templates/TemplateEffects.h"
#include "engine/ui/templates/TemplateWidgets.h"
#include "engine/ui/templates/Theme.h"

Ref<GameObject> TemplateBuilder::Build(const Tree& tree, GameObject* parent) {
  return TemplateBuilder(tree).Make(*tree, parent, {});
}

// Works out the surroundings again from the parent's own node, so that the row gets the same
// default sizes as a child written there. A parent that came from no template gives plain
// surroundings.
Ref<GameObject> TemplateBuilder::BuildRow(const Tree& tree, GameObject* parent) {
  if (!parent || !parent->templateNode) return Build(tree, parent);
  Attributes ofParent(*parent->templateNode);
  return TemplateBuilder(tree).Make(*tree, parent, TemplateLayout::InsideOf(ofParent, *parent));
}

// Without a `name`, the first word of `field` serves: field="cover playTween" gives "cover". With
// neither, it is the element's name.
static std::string NameOf(Attributes& read) {
  const auto fields = read.Words("field");
  return read.Text("name", fields.empty() ? read.node.element : fields.front());
}
static bool IsObject(const TemplateNode& node) {
  // These make no object. Make applies tween, sound and animation to the object around them.
  static constexpr std::array<std::string_view, 5> others{"values", "tween", "motion", "sound", "animation"};
  return std::ranges::find(others, node.element) == others.end();
}

Ref<GameObject> TemplateBuilder::Make(const TemplateNode& node, GameObject* parent, const Around& around) {
  Attributes read(node);
  // The first node of a build is never a row, since `root` is still null. So a row template that
  // is built on its own comes out under the parent given.
  const bool isRow = read.Flag("template") && root;
  // Asked for only so that it isn't reported as unknown; MakeChildren reads it with a reader of
  // its own.
  read.Has("samples");
  read.Has("outside");  // used by `CheckPanel`
  read.Has("yields");   // used by `Yielding`
  read.Has("while");    // used by `TimerLabel`
  if (isRow && !rows) {
    rows = GameObject::Create("Templates", root);
    rows->SetActive(false);
  }
  const auto object = GameObject::Create(NameOf(read), isRow ? static_cast<GameObject*>(rows) : parent);
  if (!root) root = object;
  object->templateNode = Tree(tree, &node);  // shares ownership of the whole tree
  if (!read.Flag("active", true)) object->SetActive(false);

  Widget* const widget = AddWidget(read, object, around);
  if (node.element == "panel") {
    TemplateLayout::AddPanel(read, object);
    object->Add<PlayTween>();
  }
  TemplateLayout::Place(read, *widget, around);
  TemplateLayout::AddArrangement(read, object);
  TemplateLayout::AddScrollView(read, object);
  Around inside = TemplateLayout::InsideOf(read, *object);
  // Children get the nearest face: that of this object, or else the one handed down from further
  // out.
  inside.face = object->Find<ControlFace>() ? object->Find<ControlFace>() : around.face;
  MakeChildren(node, object, inside);
  AddControl(read, object);
  for (const TemplateNode& child : node.children) {
    if (child.element == "tween") TemplateEffects::AddTween(child, object);
    if (child.element == "sound") TemplateEffects::AddSound(child, object);
    if (child.element == "animation") TemplateEffects::AddAnimation(child, object);
  }
  for (const std::string& name : read.Words("motion")) {
    const TemplateNode* motion = Theme::Now().FindMotion(name);
    if (!motion) read.ReportUnreadable("motion", name);
    // The tweens are copied, because the theme's motion is shared and each use needs the unit of
    // its own node.
    for (TemplateNode tween : motion ? motion->children : std::vector<TemplateNode>()) {
      tween.unit = node.unit;
      TemplateEffects::AddTween(tween, object);
    }
  }
  read.ReportUnknown();
  return object;
}

void TemplateBuilder::MakeChildren(const TemplateNode& node, GameObject* object, const Around& inside) {
  for (const TemplateNode& child : node.children) {
    if (!IsObject(child)) continue;
    Make(child, object, inside);
    if (!child.Find("template") || !Template::ShowsSampleRows()) continue;
    // A new builder has no root yet, so the same node now gives an object beside the others
    // instead of another hidden row.
    for (int i = Attributes(child).Count("samples", 3); i > 0; --i) TemplateBuilder(tree).Make(child, object, inside);
  }
}
