#include "engine/ui/templates/TemplateBuilder.h"

#include "engine/ui/layout/SafeArea.h"
#include "engine/ui/motion/PlayTween.h"
#include "engine/ui/templates/Template.h"
#include "engine/ui/templates/TemplateParts.h"
#include "engine/ui/touch/Collider.h"

Ref<GameObject> TemplateBuilder::Build(const Tree& tree, GameObject* parent) {
  return TemplateBuilder(tree).Make(*tree, parent, {});
}

Ref<GameObject> TemplateBuilder::BuildRow(const Tree& tree, GameObject* parent) {
  if (!parent || !parent->templateNode) return Build(tree, parent);
  Attributes ofParent(*parent->templateNode);
  return TemplateBuilder(tree).Make(*tree, parent, InsideOf(ofParent, *parent));
}

static std::string NameOf(Attributes& read) {
  const auto fields = read.Words("field");
  return read.Text("name", fields.empty() ? read.node.element : fields.front());
}
static bool IsObject(const TemplateNode& node) {
  static constexpr std::array<std::string_view, 5> others{"values", "tween", "motion", "sound", "animation"};
  return std::ranges::find(others, node.element) == others.end();
}

Ref<GameObject> TemplateBuilder::Make(const TemplateNode& node, GameObject* parent, const Around& around) {
  Attributes read(node);
  const bool isRow = read.Flag("template") && root;
  read.Has("samples");
  read.Has("outside");  // for the check of panels: it may reach out of the screen
  if (isRow && !rows) {
    rows = GameObject::Create("Templates", root);
    rows->SetActive(false);
  }
  const auto object = GameObject::Create(NameOf(read), isRow ? static_cast<GameObject*>(rows) : parent);
  if (!root) root = object;
  object->templateNode = Tree(tree, &node);  // keeps the whole tree
  if (!read.Flag("active", true)) object->SetActive(false);

  Widget* const widget = AddWidget(read, object, around);
  if (node.element == "panel") {
    AddPanel(read, object);
    object->Add<PlayTween>();
  }
  Place(read, *widget, around);
  AddArrangement(read, object);
  AddScrollView(read, object);
  Around inside = InsideOf(read, *object);
  inside.face = object->Find<ControlFace>() ? object->Find<ControlFace>() : around.face;
  MakeChildren(node, object, inside);
  AddControl(read, object);
  for (const TemplateNode& child : node.children) {
    if (child.element == "tween") AddTween(child, object);
    if (child.element == "sound") AddSound(child, object);
    if (child.element == "animation") AddAnimation(child, object);
  }
  for (const std::string& name : read.Words("motion")) {
    const TemplateNode* motion = Theme::Now().FindMotion(name);
    if (!motion) read.ReportUnreadable("motion", name);
    for (TemplateNode tween : motion ? motion->children : std::vector<TemplateNode>()) {
      tween.unit = node.unit;
      AddTween(tween, object);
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
    for (int i = Attributes(child).Count("samples", 3); i > 0; --i) TemplateBuilder(tree).Make(child, object, inside);
  }
}

static Length ReadLength(Attributes& read, std::string_view name, const Length& missing) {
  const auto words = read.Words(name);
  if (words.empty()) return missing;
  if (words[0] == "fit") return {Length::Kind::Fit};
  if (words[0] == "fill") {
    const auto weight = words.size() > 1 ? ReadNumber(words[1]) : 1.0f;
    if (!weight || *weight <= 0) read.ReportUnreadable(name, read.Text(name));
    return {Length::Kind::Fill, weight.value_or(1)};
  }
  return {Length::Kind::Fixed, std::round(read.Units(name))};
}

// "top left", "center", "bottom": what isn't said stays.
void TemplateBuilder::ReadPlace(Attributes& read, std::string_view name, Vector2& at) {
  for (const std::string& word : read.Words(name)) {
    if (word == "left" || word == "right") {
      at.x = word == "left" ? 0 : 1;
    } else if (word == "top" || word == "bottom") {
      at.y = word == "bottom" ? 0 : 1;
    } else if (word == "center") {
      at.x = 0.5f;
    } else if (word == "middle") {
      at.y = 0.5f;
    } else {
      read.ReportUnreadable(name, word);
    }
  }
}

void TemplateBuilder::Place(Attributes& read, Widget& widget, const Around& around) {
  const std::string& element = read.node.element;
  const bool isGroup = element == "group" || element == "panel" || element == "scroll";
  Placing& placing = widget.MakePlacing();
  placing.floats = read.Flag("over");
  const bool free = around.layout == Around::Layout::Free || placing.floats;
  const Length fit, fill{Length::Kind::Fill};
  using enum Around::Layout;
  const bool isLine = element == "row" || element == "column" || element == "table" || element == "grid";
  const bool asWide = around.layout == Column || around.layout == ScrollDown, asHigh = around.layout == ScrollAcross;
  const bool fillsBoth = (isGroup && free) || element == "scroll";
  const bool fillsWidth = fillsBoth || ((isGroup || isLine) && asWide) || around.eachFills;
  const bool fillsHeight = fillsBoth || ((isGroup || isLine) && asHigh);
  placing.width = ReadLength(read, "width", fillsWidth ? fill : fit);
  placing.height = ReadLength(read, "height", fillsHeight ? fill : fit);

  placing.least = {read.Units("minWidth"), read.Units("minHeight")};
  placing.most = {read.Units("maxWidth", 1e9f), read.Units("maxHeight", 1e9f)};
  if (const auto padding = read.AllUnits("padding"); !padding.empty()) {  // top, right, bottom, left
    placing.top = padding[0];
    placing.right = padding[1 % padding.size()];
    placing.bottom = padding[2 % padding.size()];
    placing.left = padding[padding.size() == 4 ? 3 : 1 % padding.size()];
  }

  if (around.layout == ScrollDown || around.layout == ScrollAcross) placing.at = {0, 1};
  ReadPlace(read, "at", placing.at);
  placing.offset = {read.Units("x"), read.Units("y")};
  static constexpr std::array<std::pair<std::string_view, Side>, 4> sides{
      {{"left", Side::Left}, {"right", Side::Right}, {"bottom", Side::Bottom}, {"top", Side::Top}}};
  for (const auto& [name, side] : sides) {
    if (!read.Has(name)) continue;
    if (!free) ReportTemplateFault(read.node, "\"" + std::string(name) + "\" has no meaning in a row, column or grid");
    const bool isFar = side == Side::Right || side == Side::Top;
    const float inward = read.Units(name);
    widget.SetAnchor(side, {.relative = isFar ? 1.0f : 0.0f, .absolute = int(std::lround(isFar ? -inward : inward))});
  }

  widget.SetPivot(read.Choice("pivot", element == "grid" ? Pivot::TopLeft : Pivot::Center,
                              {{"top left", Pivot::TopLeft},
                               {"top", Pivot::Top},
                               {"top right", Pivot::TopRight},
                               {"left", Pivot::Left},
                               {"center", Pivot::Center},
                               {"right", Pivot::Right},
                               {"bottom left", Pivot::BottomLeft},
                               {"bottom", Pivot::Bottom},
                               {"bottom right", Pivot::BottomRight}}));
  widget.SetDepth(element == "panel" ? 0 : read.Count("depth"));
  widget.masks = read.Flag("mask");
  if (read.Has("alpha")) widget.SetAlpha(read.Number("alpha", 1));
  if (read.Has("angle")) widget.gameObject->transform.SetLocalEulerAngles({0, 0, read.Number("angle")});
  if (read.Has("scale")) widget.gameObject->transform.SetLocalScale(Vector3(read.Number("scale", 1)));
  if (read.Flag("touch")) PartOf<Collider>(widget.gameObject);
  if (read.Flag("safe")) KeepFromEdges(widget.gameObject);
}
