/*
 * Reads template files into trees of TemplateNode and caches them. Find parses a file as it is
 * written, and Open expands the pieces in it for one setting and keeps the result by name, unit
 * and chalk. Broken XML is reported with its file and line, but still gives a tree. The lookups in
 * a node's attributes are here too, as is the report of faults that other template code uses.
 */
#include "engine/ui/templates/TemplateFile.h"

#include <map>
#include <pugixml.hpp>
#include <set>
#include <tuple>

#include "engine/object/Log.h"
#include "engine/object/ProcessWide.h"
#include "engine/ui/templates/TemplatePieces.h"

// Lines logged so far. Without them, a row that is copied many times would repeat its faults each
// time.
static ProcessWide<std::set<std::string>> reported;

void ReportTemplateFault(const TemplateNode& node, const std::string& fault) {
  const std::string line = node.Where() + ": " + fault;
  if (reported->insert(line).second) Log(LogLevel::Error, line, "panels");
}

const std::string* TemplateNode::Find(std::string_view name) const {
  for (const Attribute& attribute : attributes) {
    if (attribute.name == name) return &attribute.value;
  }
  return nullptr;
}
// Replaces a value where it stands, as Find returns the first match and would miss a second entry
// of the same name.
void TemplateNode::Set(std::string_view name, std::string value) {
  for (Attribute& attribute : attributes) {
    if (attribute.name == name) {
      attribute.value = std::move(value);
      return;
    }
  }
  attributes.push_back({std::string(name), std::move(value)});
}
// One object can be several fields: field="cover playTween".
bool TemplateNode::HasField(std::string_view field) const {
  const std::string* fields = Find("field");
  // Only whole words count. In "cover playTween", "play" is found at 6 but followed by "T", so the
  // search goes on from 7 and finds nothing.
  for (std::size_t at = fields ? fields->find(field) : std::string::npos; at != std::string::npos;
       at = fields->find(field, at + 1)) {
    const std::size_t end = at + field.size();
    if ((at == 0 || (*fields)[at - 1] == ' ') && (end == fields->size() || (*fields)[end] == ' ')) return true;
  }
  return false;
}
std::string TemplateNode::Where() const { return file + ":" + std::to_string(line); }

namespace {
struct Source {
  const std::string& path;
  std::string_view content;
  std::size_t at = 0;
  int line = 1;

  int LineAt(std::ptrdiff_t offset) {  // offsets must be passed in ascending order
    // Counts just the breaks since the last offset, so a file is gone through once. An offset
    // before that point, or a negative one, gives the line reached already.
    const std::size_t to = std::clamp(std::size_t(std::max<std::ptrdiff_t>(offset, 0)), at, content.size());
    line += int(std::count(content.begin() + std::ptrdiff_t(at), content.begin() + std::ptrdiff_t(to), '\n'));
    at = to;
    return line;
  }
};

// Line breaks of the file don't count; "\n" makes one.
std::string Tidy(std::string_view written) {
  // Runs of white space become one space, and vanish at both ends and around a line break.
  std::string text;
  for (std::size_t i = 0; i < written.size(); ++i) {
    if (written.substr(i, 2) == "\\n") {
      while (text.ends_with(' ')) text.pop_back();
      text += '\n';
      // Steps over the "n" of the two characters that were written for the break.
      ++i;
    } else if (std::string_view(" \t\r\n").find(written[i]) == std::string_view::npos) {
      text += written[i];
    } else if (!text.empty() && text.back() != ' ' && text.back() != '\n') {
      text += ' ';
    }
  }
  while (text.ends_with(' ')) text.pop_back();
  return text;
}

TemplateNode Read(const pugi::xml_node& xml, Source& source) {
  TemplateNode node{.element = xml.name(), .text = Tidy(xml.text().get()), .file = source.path + ".xml"};
  // Taken before the children are read, which keeps the offsets in ascending order.
  node.line = source.LineAt(xml.offset_debug());
  for (const auto& attribute : xml.attributes()) node.attributes.push_back({attribute.name(), attribute.value()});
  for (const auto& child : xml.children()) {
    if (child.type() == pugi::node_element) node.children.push_back(Read(child, source));
  }
  return node;
}

using Opened = std::tuple<std::string, float, bool>;
ProcessWide<std::map<std::string, std::shared_ptr<const TemplateNode>>> files;
ProcessWide<std::map<Opened, std::shared_ptr<const TemplateNode>>> opened;
}  // namespace

const TemplateNode* TemplateFile::Find(const std::string& path, Resources::Kind kind) {
  const auto known = files->find(path);
  if (known != files->end()) return known->second.get();

  std::shared_ptr<TemplateNode> root;
  if (const auto content = Resources::FindBytes(path, kind)) {
    Source source{path, *content};
    pugi::xml_document document;
    const auto result =
        document.load_buffer(content->data(), content->size(), pugi::parse_default, pugi::encoding_utf8);
    // Stands in for the root element if the file has none that can be read.
    root = std::make_shared<TemplateNode>(TemplateNode{.element = "group", .file = path + ".xml", .line = 1});
    if (document.document_element()) *root = Read(document.document_element(), source);
    // What pugixml parsed before the fault is kept, so a broken file still shows its first part.
    if (!result) {
      TemplateNode at{.file = path + ".xml", .line = source.LineAt(result.offset)};
      ReportTemplateFault(at, std::string("broken XML: ") + result.description());
    }
  }
  // Null is stored for a missing file too, so that it isn't looked for again. The map owns the
  // tree, and callers get a plain pointer into it.
  return ((*files)[path] = root).get();
}

std::shared_ptr<const TemplateNode> TemplateFile::Open(const std::string& name, const Setting& setting) {
  // Makes an empty entry at once and fills it below. The reference stays valid even if other
  // entries are added meanwhile, as std::map doesn't move its elements.
  auto& tree = (*opened)[{name, setting.unit, setting.chalk}];
  if (tree) return tree;
  const TemplateNode* file = Find("Panels/" + name);
  if (!file) return nullptr;
  return tree = std::make_shared<const TemplateNode>(ExpandPieces(*file, setting));
}
