/*
 * Expands a written template tree into plain elements by replacing uses of pieces and of other
 * files. Expand walks the written nodes: FillIn makes a copy with its placeholders filled, and
 * PutIn replaces that copy if FindPiece knows a piece for it. PutIn expands the piece through
 * Expand again, with a Use that carries the caller's attributes and children and notes which of
 * them the piece has consumed. The light or dark surface is passed down along the way, so that
 * each node knows what it lies on.
 */
#include "engine/ui/templates/TemplatePieces.h"

#include <set>

#include "engine/ui/templates/Theme.h"

namespace {
constexpr int deepest = 24;  // stops a piece that contains itself

// The values that a use of a piece passes to it.
struct Use {
  // Points to PutIn's local node, so a Use must not outlive that call.
  const TemplateNode* node = nullptr;  // the element that uses the piece, with its own placeholders filled
  std::vector<TemplateNode> content;
  // Attribute names that the piece has asked for. PutIn passes the others on to the piece's
  // outermost element.
  std::set<std::string, std::less<>> taken;
  bool contentPlaced = false;

  // Asking is enough to mark a name as taken, even if the use doesn't give it. "text" means the
  // use's text content first, and its attribute if there is none.
  const std::string* Find(const std::string& name) {
    taken.insert(name);
    if (name == "text" && !node->text.empty()) return &node->text;
    return node->Find(name);
  }
  bool Fills(const std::string& part) {
    return Find(part) || std::ranges::any_of(node->attributes, [&](const auto& attribute) {
             return attribute.name.starts_with(part + ".");
           });
  }
  void Fill(const std::string& part, TemplateNode& piece) {
    // The value "yes" keeps the element as the piece has written it, so title="yes" only switches
    // on an optional part.
    if (const std::string* value = Find(part); value && *value != "yes") {
      const std::string& element = piece.element;
      if (element == "icon" || element == "sprite") {
        piece.Set(element, *value);
      } else if (element == "texture") {
        piece.Set("picture", *value);
      } else {
        piece.text = *value;
      }
    }
    for (const TemplateNode::Attribute& attribute : node->attributes) {
      if (!attribute.name.starts_with(part + ".")) continue;
      taken.insert(attribute.name);
      // For the part "title", "title.color" is cut after 5 + 1 characters, which leaves "color".
      piece.Set(attribute.name.substr(part.size() + 1), attribute.value);
    }
  }
};

class Expander {
 public:
  explicit Expander(const TemplateFile::Setting& setting) : setting(setting) {}

  // Appends the expansion of one written node to `into`. That may be nothing, if the node is
  // dropped, or several nodes for <content/>. `use` is null outside of a piece.
  void Expand(const TemplateNode& written, Use* use, bool chalk, int depth, std::vector<TemplateNode>& into) {
    if (written.element == "content" && use) {
      use->contentPlaced = true;
      into.insert(into.end(), std::make_move_iterator(use->content.begin()),
                  std::make_move_iterator(use->content.end()));
      // The nodes have been moved out, so a second <content/> in the same piece adds nothing.
      use->content.clear();
      return;
    }
    if (use && !IsWanted(written, *use)) return;
    // Filled before the depth check, because the fault is reported at the place that FillIn gives
    // the node.
    TemplateNode node = FillIn(written, use);
    if (depth > deepest) {
      ReportTemplateFault(node, "<" + node.element + "> holds itself");
      return;
    }
    if (const TemplateNode* piece = FindPiece(node)) {
      into.push_back(PutIn(*piece, std::move(node), written, use, chalk, depth));
      return;
    }
    // The file wasn't found: an empty group takes the place of the use and still receives its
    // children.
    if (node.element == "use") node = {.element = "group", .file = node.file, .line = node.line, .unit = node.unit};
    node.chalk = chalk;
    // The node itself lies on the surface around it; its own look or face decides only what its
    // children lie on.
    node.chalkInside = chalk = Surface(node, chalk);
    for (const TemplateNode& child : written.children) Expand(child, use, chalk, depth + 1, node.children);
    into.push_back(std::move(node));
  }

 private:
  // The tests go through Use::Find, so a tested attribute counts as taken and isn't copied to the
  // outermost element. A part without "?" always stays.
  static bool IsWanted(const TemplateNode& written, Use& use) {
    const std::string *given = written.Find("if"), *absent = written.Find("unless"), *part = written.Find("part");
    if ((given && !use.Find(*given)) || (absent && use.Find(*absent))) return false;
    return !part || !part->ends_with('?') || use.Fills(part->substr(0, part->size() - 1));
  }

  // Inside a piece, an element with the piece's own name is the plain element.
  const TemplateNode* FindPiece(const TemplateNode& node) {
    if (node.element == "use") {
      const std::string* file = node.Find("file");
      const TemplateNode* found = file ? TemplateFile::Find("Panels/" + *file) : nullptr;
      if (!found) ReportTemplateFault(node, "there is no template \"" + (file ? *file : "") + "\"");
      return found;
    }
    // Applies to theme pieces only. Files that use each other in a circle are stopped by the depth
    // limit.
    if (std::ranges::find(open, node.element) != open.end()) return nullptr;
    return Theme::Now().FindPiece(node.element);
  }

  TemplateNode PutIn(const TemplateNode& original, TemplateNode node, const TemplateNode& written, Use* outer,
                     bool chalk, int depth) {
    Use use{.node = &node};
    std::optional<TemplateNode> changed;
    if (const std::string* look = node.Find("look")) {  // the use's look sets the surface under the content
      // The piece belongs to the theme and is shared by its uses, so the look is changed in a
      // copy.
      changed = original;
      changed->Set("look", *look);
    }
    const TemplateNode& piece = changed ? *changed : original;
    // The content lies on the same surface as the piece, unless the piece has its own.
    const bool inside = SurfaceWithin(piece, chalk, 0);
    // The content is written in the caller's scope: its placeholders refer to the outer use. It is
    // expanded before the piece's name is marked as open, so a piece can be used again inside its
    // own content.
    for (const TemplateNode& child : written.children) Expand(child, outer, inside, depth + 1, use.content);
    open.push_back(node.element);
    std::vector<TemplateNode> made;
    Expand(piece, &use, chalk, depth + 1, made);
    open.pop_back();

    // The piece's outermost element may have been dropped by its own "if" or "unless".
    TemplateNode result = made.empty() ? TemplateNode{.element = "group"} : std::move(made.front());
    for (const TemplateNode::Attribute& attribute : node.attributes) {
      const bool isFile = node.element == "use" && attribute.name == "file";
      if (!use.taken.contains(attribute.name) && !isFile) {
        result.Set(attribute.name, attribute.value);
      }
    }
    if (!node.text.empty() && !use.taken.contains("text")) result.text = node.text;
    if (!use.contentPlaced) {
      result.children.insert(result.children.end(), std::make_move_iterator(use.content.begin()),
                             std::make_move_iterator(use.content.end()));
    }
    // Gives code a name to find the element by: the use of a piece "closeButton" is named
    // "closeButton", unless it has a name or field already.
    if (node.element != "use" && !result.Find("name") && !result.Find("field")) result.Set("name", node.element);
    // Faults are reported where the piece is used, not where it is defined.
    result.file = node.file;
    result.line = node.line;
    return result;
  }

  // Finds the surface at <content/> by following the children that hold it. At depth 0 the node is
  // the piece's outermost element, which may bear the piece's own name and is therefore taken as
  // plain. Beyond the limit pieces are no longer looked up, which ends the recursion for a piece
  // that contains itself.
  static bool SurfaceWithin(const TemplateNode& node, bool chalk, int depth) {
    const TemplateNode* piece = depth > 0 && depth < deepest ? Theme::Now().FindPiece(node.element) : nullptr;
    chalk = piece ? SurfaceWithin(*piece, chalk, depth + 1) : Surface(node, chalk);
    for (const TemplateNode& child : node.children) {
      if (HoldsContent(child)) return SurfaceWithin(child, chalk, depth + 1);
    }
    return chalk;
  }
  static bool HoldsContent(const TemplateNode& node) {
    return node.element == "content" || std::ranges::any_of(node.children, HoldsContent);
  }
  static bool Surface(const TemplateNode& node, bool chalk) {
    const std::string* look = node.Find("look");
    if (!look) look = node.Find("face");
    return look ? Theme::Now().SurfaceOf(*look, chalk) : chalk;
  }

  TemplateNode FillIn(const TemplateNode& written, Use* use) {
    TemplateNode node{.element = written.element, .file = written.file, .line = written.line, .unit = setting.unit};
    // Outside of a piece, braces, "if" and "part" have no meaning and are copied as they are.
    if (!use) {
      node.text = written.text;
      node.attributes = written.attributes;
      return node;
    }
    if (written.file == "theme.xml") {  // report faults at the template that uses the piece
      node.file = use->node->file;
      node.line = use->node->line;
    }
    node.text = Filled(written.text, use).value_or("");
    for (const TemplateNode::Attribute& attribute : written.attributes) {
      if (attribute.name == "if" || attribute.name == "unless" || attribute.name == "part") continue;
      if (auto value = Filled(attribute.value, use)) node.attributes.push_back({attribute.name, std::move(*value)});
    }
    // Runs after the piece's own attributes are in place, so that the use's values are set on top.
    // "title?" is cut to "title".
    if (const std::string* part = written.Find("part")) use->Fill(part->substr(0, part->find('?')), node);
    return node;
  }

  // Returns nullopt if the value is only a placeholder whose attribute isn't given.
  static std::optional<std::string> Filled(const std::string& written, Use* use) {
    std::string filled;
    std::size_t at = 0;
    for (std::size_t open; (open = written.find('{', at)) != std::string::npos;) {
      const std::size_t close = written.find('}', open);
      if (close == std::string::npos) break;
      const std::string inside = written.substr(open + 1, close - open - 1);
      const std::size_t bar = inside.find('|');
      const std::string* given = use->Find(inside.substr(0, bar));
      // With "{cell}" as the whole value and no such attribute, the attribute is left out. Within
      // a longer text, a missing one becomes empty: "a{x}b" gives "ab".
      if (!given && bar == std::string::npos && open == 0 && close + 1 == written.size()) return std::nullopt;
      filled.append(written, at, open - at);
      // For "{cell|200 80}" the bar is at 4, so without a "cell" the text from 5 on is used: "200
      // 80".
      filled += given ? *given : bar == std::string::npos ? "" : inside.substr(bar + 1);
      at = close + 1;
    }
    // Copies the rest after the last placeholder, including a brace that is never closed.
    return filled.append(written, at);
  }

  const TemplateFile::Setting setting;
  std::vector<std::string> open;
};
}  // namespace

TemplateNode ExpandPieces(const TemplateNode& written, const TemplateFile::Setting& setting) {
  std::vector<TemplateNode> made;
  Expander(setting).Expand(written, nullptr, setting.chalk, 0, made);
  return made.empty() ? TemplateNode{.element = "group", .file = written.file, .line = written.line}
                      : std::move(made[0]);
}
