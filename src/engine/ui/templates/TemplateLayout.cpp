/*
 * Reads how an object is placed and how it arranges its children. Place fills in a widget's size,
 * position and anchors, with defaults that depend on Around, the description of what the
 * surrounding element does. AddArrangement and AddScrollView add the components that lay out
 * children, and InsideOf derives the next Around from them. For each object they must therefore
 * run before InsideOf, and the children be placed after it.
 */
#include "engine/ui/templates/TemplateLayout.h"

#include "engine/ui/UiPanel.h"
#include "engine/ui/layout/Grid.h"
#include "engine/ui/layout/NewsPlace.h"
#include "engine/ui/layout/SafeArea.h"
#include "engine/ui/layout/Table.h"
#include "engine/ui/scrolling/ScrollView.h"
#include "engine/ui/templates/TemplateParts.h"
#include "engine/ui/touch/Collider.h"

// Accepts "fit", "fill", "fill 2" with a weight, or a length; `missing` is used if nothing is
// written.
static Length ReadLength(Attributes& read, std::string_view name, const Length& missing) {
  const auto words = read.Words(name);
  if (words.empty()) return missing;
  if (words[0] == "fit") return {Length::Kind::Fit};
  if (words[0] == "fill") {
    const auto weight = words.size() > 1 ? ReadNumber(words[1]) : 1.0f;
    // A weight has to be above 0. One that isn't a number is reported and counts as 1.
    if (!weight || *weight <= 0) read.ReportUnreadable(name, read.Text(name));
    return {Length::Kind::Fill, weight.value_or(1)};
  }
  // Rounded after scaling: 15 at a unit of 0.75 is 11.25, which gives 11.
  return {Length::Kind::Fixed, std::round(read.Units(name))};
}

// Changes only the axis that a word names, so the caller's default stays for the other: (0, 1)
// with "right" becomes (1, 1). Here y runs from 0 at the bottom to 1 at the top.
void TemplateLayout::ReadPlace(Attributes& read, std::string_view name, Vector2& at) {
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

void TemplateLayout::Place(Attributes& read, Widget& widget, const Around& around) {
  const std::string& element = read.node.element;
  const bool isGroup = element == "group" || element == "panel" || element == "scroll";
  Placing& placing = widget.MakePlacing();
  placing.floats = read.Flag("over");
  // Nothing arranges a free object, either because its parent doesn't or because `over` takes it
  // out of the line. Only then do the anchors for its sides have a meaning.
  const bool free = around.layout == Around::Layout::Free || placing.floats;
  const Length fit, fill{Length::Kind::Fill};
  using enum Around::Layout;
  const bool isLine = element == "row" || element == "column" || element == "table" || element == "grid";
  const bool asWide = around.layout == Column || around.layout == ScrollDown, asHigh = around.layout == ScrollAcross;
  // These decide the size where none is written. A free group fills both directions, a row inside
  // a column fills its width, and a text there fits its content unless the column has each="fill".
  // A scroll element fills both directions wherever it is.
  const bool fillsBoth = (isGroup && free) || element == "scroll";
  const bool fillsWidth = fillsBoth || ((isGroup || isLine) && asWide) || around.eachFills;
  const bool fillsHeight = fillsBoth || ((isGroup || isLine) && asHigh);
  placing.width = ReadLength(read, "width", fillsWidth ? fill : fit);
  placing.height = ReadLength(read, "height", fillsHeight ? fill : fit);

  placing.least = {read.Units("minWidth"), read.Units("minHeight")};
  placing.most = {read.Units("maxWidth", 1e9f), read.Units("maxHeight", 1e9f)};
  if (const auto padding = read.AllUnits("padding"); !padding.empty()) {  // top, right, bottom, left
    // The values repeat as in CSS. "4 8" gives 4 at the top and bottom and 8 at the right and
    // left; with three values, the left takes the second.
    placing.top = padding[0];
    placing.right = padding[1 % padding.size()];
    placing.bottom = padding[2 % padding.size()];
    placing.left = padding[padding.size() == 4 ? 3 : 1 % padding.size()];
  }

  // Content of a scroll view starts at the top left. Set before `at` is read, so that the template
  // can still change it.
  if (around.layout == ScrollDown || around.layout == ScrollAcross) placing.at = {0, 1};
  ReadPlace(read, "at", placing.at);
  placing.offset = {read.Units("x"), read.Units("y")};
  static constexpr std::array<std::pair<std::string_view, Side>, 4> sides{
      {{"left", Side::Left}, {"right", Side::Right}, {"bottom", Side::Bottom}, {"top", Side::Top}}};
  for (const auto& [name, side] : sides) {
    if (!read.Has(name)) continue;
    if (!free) ReportTemplateFault(read.node, "\"" + std::string(name) + "\" has no meaning in a row, column or grid");
    // Distances are written inwards from their own edge, which is the negative direction for right
    // and top. With a unit of 1, left="20" is 20 from the edge at 0, and right="20" is -20 from
    // the edge at 1.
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
  // The `depth` of a panel goes to its UiPanel in AddPanel, so its widget stays at 0.
  widget.SetDepth(element == "panel" ? 0 : read.Count("depth"));
  widget.masks = read.Flag("mask");
  // Alpha, angle and scale are set only if written, and otherwise stay as they are.
  if (read.Has("alpha")) widget.SetAlpha(read.Number("alpha", 1));
  if (read.Has("angle")) widget.gameObject->transform.SetLocalEulerAngles({0, 0, read.Number("angle")});
  if (read.Has("scale")) widget.gameObject->transform.SetLocalScale(Vector3(read.Number("scale", 1)));
  if (read.Flag("touch")) PartOf<Collider>(widget.gameObject);
  if (read.Flag("safe")) {
    for (const auto& [name, side] : sides) {
      // A distance of 0 is not reported, since nothing is lost with it.
      if (read.Units(name) != 0)
        ReportTemplateFault(read.node, "what is \"safe\" loses its own \"" + std::string(name) + "\"");
    }
    KeepFromEdges(widget.gameObject);
  }
  if (read.Flag("news")) PartOf<NewsPlace>(widget.gameObject);
  // Text inputs and places for news only take the space left over, so that long texts don't narrow a button.
  const bool isForAnyContent = read.Flag("news") || (element == "input" && placing.height.kind != Length::Kind::Fit);
  if (isForAnyContent) placing.hidesMore = placing.width.kind == Length::Kind::Fill;
}

// ---- Children
static bool ReadEach(Attributes& read) { return read.Choice("each", false, {{"fill", true}, {"fit", false}}); }
// With `lay`, an element of another kind can arrange its children in a line too, such as a button
// with lay="row".
static bool IsLaidAs(Attributes& read, std::string_view line) {
  return read.node.element == line || read.Text("lay") == line;
}

TemplateLayout::Around TemplateLayout::InsideOf(Attributes& read, const GameObject& object) {
  using enum Around::Layout;
  Around inside;
  if (const auto* grid = object.Find<Grid>()) {
    inside.layout = Cells;
    inside.eachFills = grid->stretches;
  } else if (const auto* table = object.Find<Table>()) {
    // A <table> of several columns counts as Row, so groups in it don't fill the width by default
    // as they would in a column.
    inside.layout = IsLaidAs(read, "column") ? Column : Row;
    inside.eachFills = ReadEach(read);
    // Turns the horizontal places 0, 0.5 and 1 into 0, 1 and 2, which must match the order of
    // Label::Align.
    inside.align = Label::Align(int(table->at.x * 2));
  }
  // Comes last because scrolling overrides the layout of a grid or table on the same object, while
  // their eachFills and align are kept. Every movement except the horizontal one counts as
  // scrolling down.
  if (const auto* scroll = object.Find<ScrollView>()) {
    inside.layout = scroll->movement == ScrollView::Movement::Horizontal ? ScrollAcross : ScrollDown;
  }
  return inside;
}

void TemplateLayout::AddArrangement(Attributes& read, GameObject* object) {
  const std::string& element = read.node.element;
  const bool isRow = IsLaidAs(read, "row"), isColumn = IsLaidAs(read, "column");
  if (element == "grid") {
    const Ref<Grid> grid = object->Add<Grid>();
    const Vector2 cell = read.Pair("cell", {200, 200});
    grid->cellWidth = cell.x;
    grid->cellHeight = cell.y;
    grid->cellsPerLine = read.Count("columns");
    // The grid wraps by itself only if the template doesn't fix the number of columns.
    grid->wraps = !read.Has("columns");
    grid->gap = read.Pair("gap", {0, 0});
    grid->stretches = ReadEach(read);
    grid->sharesHeight = read.Choice("rows", false, {{"fill", true}, {"fit", false}});
    grid->direction = read.Choice(
        "direction", Grid::Direction::Across,
        {{"across", Grid::Direction::Across}, {"down", Grid::Direction::Down}, {"snap", Grid::Direction::Snap}});
  } else if (isRow || isColumn || element == "table") {
    const Ref<Table> table = object->Add<Table>();
    // 0 puts all children side by side, and 1 puts each below the last.
    table->columns = isRow ? 0 : isColumn ? 1 : read.Count("columns", 2);
    table->padding = read.Pair("gap", {0, 0});
    // A row starts at the left and centers its children in height; the others start at the top
    // left.
    table->at = isRow ? Vector2(0, 0.5f) : Vector2(0, 1);
    ReadPlace(read, "align", table->at);
    table->together = read.Flag("together");
  } else {
    return;
  }
  // Finds the Grid or Table added above by their common base, so that both get their order here.
  // Elements without an arrangement have returned already.
  object->Find<Arrangement>()->sorting =
      read.Choice("order", Arrangement::Sorting::AsInTree,
                  {{"tree", Arrangement::Sorting::AsInTree}, {"name", Arrangement::Sorting::ByName}});
}

void TemplateLayout::AddPanel(Attributes& read, GameObject* object) {
  // A nested panel is always drawn above the panel around it.
  const UiPanel* around = UiPanel::Of(object->Parent());
  const Ref<UiPanel> panel = object->Add<UiPanel>();
  // Depths add up: depth="2" inside a panel at 10 gives 12. The panel around is looked up from the
  // parent, so that it can't be the object's own.
  panel->SetDepth((around ? around->Depth() : 0) + read.Count("depth"));
  panel->SetClipping(read.Flag("clip"));
  panel->SetClipSoftness(read.Pair("soft", {0, 0}));
}

void TemplateLayout::AddScrollView(Attributes& read, GameObject* object) {
  if (read.node.element != "scroll") return;
  AddPanel(read, object);
  // Has to follow AddPanel, which sets clipping from `clip`; a scroll view clips in any case.
  object->Find<UiPanel>()->SetClipping(true);
  // Unless `grows` is written, content longer than the view is hidden instead of stretching it.
  // Needs the widget, so this runs after it was added.
  object->Find<Widget>()->MakePlacing().hidesMore = !read.Flag("grows");
  const Ref<ScrollView> scroll = object->Add<ScrollView>();
  scroll->movement = read.Choice("direction", ScrollView::Movement::Vertical,
                                 {{"down", ScrollView::Movement::Vertical},
                                  {"across", ScrollView::Movement::Horizontal},
                                  {"both", ScrollView::Movement::Unrestricted},
                                  {"none", ScrollView::Movement::Custom}});
  object->Add<Collider>();
}
