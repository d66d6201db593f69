/*
 * Works out how narrow an object can get at each step of yielding, for tables that are too full.
 * `WidthsOf` starts from the preferred width; a label then drops to its least width at its step,
 * and a container loses what its children lose. The two recurse through `WidthsInside`, which
 * groups children in columns as the table does.
 */
#include "engine/ui/layout/Yielding.h"

#include <algorithm>

#include "engine/data/Text.h"
#include "engine/ui/Label.h"
#include "engine/ui/layout/Layout.h"
#include "engine/ui/layout/Table.h"
#include "engine/ui/templates/TemplateNode.h"

namespace {
// 1 to 3; 0: the template says nothing.
int StepOf(const GameObject& object) {
  // Only the first character counts, and it's forced into the range: "0" gives 1, "9" gives 3.
  const std::string* step = object.templateNode ? object.templateNode->Find("yields") : nullptr;
  return step && !step->empty() ? std::clamp(step->front() - '0', 1, 3) : 0;
}

// Up to the end of the last number, with a short unit: "6d 2h" of "6d 2h rented".
std::string_view NumbersOf(std::string_view text) {
  const std::size_t last = text.find_last_of("0123456789");
  if (last == std::string_view::npos) return {};
  constexpr std::size_t longestUnit = 3;
  // The word after the number is kept if it has at most three characters: "12 min left" gives "12
  // min", while "6d 2h rented" ends before "rented".
  const std::size_t end = std::min(text.find(' ', last), text.size()),
                    next = std::min(text.find(' ', end + 1), text.size());
  return text.substr(0, next - end <= longestUnit + 1 ? next : end);
}

TextStyle SmallestStyle(Label& label) {
  TextStyle style = label.Shown().Style();
  style.size = label.SmallestFontSize();
  // Spacing shrinks with the font: 2 at size 20 becomes 1 at size 10.
  style.letterSpacing = label.LetterSpacing() * style.size / float(label.FontSize());
  return style;
}
float WidthOf(const std::string& text, Label& label) {
  return std::ceil(TextLayout(text, SmallestStyle(label)).Size().x) + 1;
}

// The least width of a label, in its smallest font size: that of its numbers, or of its longest word if it can wrap.
float LeastWidth(Label& label) {
  constexpr float none = 1;  // 0 would mean unlimited
  if (label.Fitting() == Label::Fit::Cut) return none;
  // With a line break for each space, every word is a line, and the longest sets the width.
  if (label.LineLimit() != 1) return WidthOf(ReplaceAll(label.Text(), " ", "\n"), label);
  const bool isName = StepOf(*label.gameObject) == 3;  // the digits of "Marlow_72" don't count
  const std::string_view numbers = isName ? std::string_view() : NumbersOf(label.Text());
  if (numbers.empty()) return none;
  // If words are dropped after the numbers, the ellipsis needs room too.
  return WidthOf(numbers.size() == label.Text().size() ? label.Text() : std::string(numbers) + "…", label);
}

void WidenTo(Yielding::Widths& widths, const Yielding::Widths& other) {
  for (std::size_t step = 0; step < widths.size(); ++step) widths[step] = std::max(widths[step], other[step]);
}

Yielding::Widths WidthsInside(const GameObject& object) {
  const auto* table = object.Find<Table>();
  // In a row without a limit each child has its own column; without a table all share one, and the
  // widest counts. `WidthsOf` calls this only for objects with children, so the remainder below
  // isn't taken by 0.
  const std::size_t columns = !table ? 1 : table->columns > 0 ? std::size_t(table->columns) : object.Children().size();
  std::vector<Yielding::Widths> each(columns, Yielding::Widths{});
  std::size_t place = 0;
  for (const auto& child : object.Children()) {
    const auto* widget = child->Find<Widget>();
    const Placing* placing = widget ? widget->FindPlacing() : nullptr;
    if (!child->IsActive() || !placing || placing->floats) continue;
    // `place` advances only for children that count, so skipped ones leave no empty column.
    WidenTo(each[place++ % columns], Yielding::WidthsOf(*child));
  }
  Yielding::Widths all{};
  for (const auto& one : each) {
    for (std::size_t step = 0; step < all.size(); ++step) all[step] += one[step];
  }
  return all;
}
}  // namespace

bool Yielding::MayBeCut(const Label& label) {
  return label.Fitting() == Label::Fit::Cut || StepOf(*label.gameObject) > 0;
}

bool Yielding::IsCutTooShort(Label& label) {
  const std::string& shown = label.ProcessedText();
  // For step 1, less than half of the text is too little: 9 bytes shown of 20.
  return shown == "…" || (label.IsCut() && StepOf(*label.gameObject) == 1 && shown.size() * 2 < label.Text().size());
}

Yielding::Widths Yielding::WidthsOf(GameObject& object) {
  auto* widget = object.Find<Widget>();
  const Placing* placing = widget ? widget->FindPlacing() : nullptr;
  const float liked = widget ? Layout::Measure(*widget, 0).x : Widget::BoundsOf(&object, &object).Width();
  Widths widths;
  widths.fill(liked);
  if (!placing || placing->width.kind == Length::Kind::Fixed || !widget->GivesWay()) return widths;
  if (object.Children().empty()) {
    auto* label = dynamic_cast<Label*>(widget);
    const float least = label ? LeastWidth(*label) : 0;
    const bool isNumber = least > 1 && label->LineLimit() == 1;
    const int own = StepOf(object), usual = isNumber ? 3 : 2;  // numbers shrink last
    // A text that likes 120 and needs 40 gets 120, 120, 40, 40 by default, and 120, 40, 40, 40
    // with step 1.
    for (auto step = std::size_t(own ? own : usual); step < widths.size(); ++step) widths[step] = least;
  } else {
    const Widths inside = WidthsInside(object);
    // Subtracting only the children's loss keeps gaps and padding: for a liked width of 200,
    // children going from 180 to 100 leave 120.
    for (std::size_t step = 1; step < widths.size(); ++step) widths[step] = liked - (inside[0] - inside[step]);
  }
  // No step may exceed the liked width, even if the least width is larger.
  for (float& width : widths) width = std::clamp(width, std::min(placing->least.x, liked), liked);
  return widths;
}
