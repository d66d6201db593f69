#include "engine/data/XmlDocument.h"

#include <algorithm>
#include <cstring>
#include <pugixml.hpp>

namespace {
constexpr std::size_t largestDocument = std::size_t(64) << 20;
constexpr std::size_t deepestElement = 128;

[[noreturn]] void Fail(const std::string& cause) { throw XmlParseException("unable to parse xml", cause); }

// Points to the first reference that is neither predefined nor a character, outside of sections where & is text.
bool HasUnknownEntity(std::string_view text) {
  const auto isKnown = [](std::string_view at) {
    for (const std::string_view known : {"&amp;", "&lt;", "&gt;", "&quot;", "&apos;"}) {
      if (at.starts_with(known)) return true;
    }
    if (!at.starts_with("&#")) return false;
    at.remove_prefix(2);
    const bool isHexadecimal = at.starts_with('x');
    if (isHexadecimal) at.remove_prefix(1);
    const std::size_t end = at.find_first_not_of(isHexadecimal ? "0123456789abcdefABCDEF" : "0123456789");
    return end != 0 && end != at.npos && at[end] == ';' && at.substr(0, end).find_first_not_of('0') != at.npos;
  };
  for (std::size_t at = text.find('&'); at != text.npos; at = text.find('&', at + 1)) {
    if (isKnown(text.substr(at))) continue;
    // Rare: whether it stands in a comment or a character section needs the text from its start.
    for (std::size_t from = 0;;) {
      const std::size_t comment = text.find("<!--", from), section = text.find("<![CDATA[", from);
      const std::size_t start = std::min(comment, section);
      if (start > at) return true;
      const std::size_t end = text.find(comment < section ? "-->" : "]]>", start);
      if (end > at) {
        if (end == text.npos) return false;
        at = end;
        break;
      }
      from = end;
    }
  }
  return false;
}
}  // namespace

XmlDocument::XmlDocument(std::string bytes) : data(std::move(bytes)) {
  if (data.size() > largestDocument) Fail("larger than 64 MB");
  ReadText();
}

// Walks the parsed tree once. Its strings lie in our own text, so that the tree itself can go.
class XmlTextReader {
 public:
  XmlTextReader(XmlDocument& document, pugi::xml_node root) : document(document) {
    pugi::xml_node node = root;
    while (node) {
      if (node.type() == pugi::node_element) {
        Open(node);
        if (const pugi::xml_node child = node.first_child()) {
          node = child;
          continue;
        }
        Close();
      } else if (node.type() == pugi::node_pcdata || node.type() == pugi::node_cdata) {
        AddText(node.value());
      }
      while (!node.next_sibling()) {
        node = node.parent();
        if (open.empty() || !node) return;
        Close();
        if (open.empty()) return;
      }
      node = node.next_sibling();
    }
  }

 private:
  struct Prefix {
    std::string_view name;
    const char* space;
    std::size_t depth;
  };

  void Open(pugi::xml_node node) {
    if (open.size() == deepestElement) Fail("nested too deeply");
    const auto firstAttribute = std::uint32_t(document.attributes.size());
    open.push_back(document.elements.size());
    for (const pugi::xml_attribute attribute : node.attributes()) {
      const char* name = attribute.name();
      document.attributes.push_back({name, attribute.value()});
      if (name[0] == 'x' && !std::strncmp(name, "xmlns", 5) && (!name[5] || name[5] == ':')) {
        prefixes.push_back({name[5] ? name + 6 : "", attribute.value(), open.size()});
      }
    }
    const char* name = node.name();
    const char* colon = prefixes.empty() ? nullptr : std::strchr(name, ':');
    const char* space = prefixes.empty() ? "" : SpaceOf({name, colon ? std::size_t(colon - name) : 0});
    document.elements.push_back({colon ? colon + 1 : name, node.value(), space, 1, firstAttribute});
  }
  void Close() {
    XmlElement& element = document.elements[open.back()];
    element.size = std::uint32_t(document.elements.size() - open.back());
    if (element.size > 1 && !element.text[std::strspn(element.text, " \t\n")]) element.text = "";
    while (!prefixes.empty() && prefixes.back().depth == open.size()) prefixes.pop_back();
    open.pop_back();
  }
  void AddText(const char* text) {
    XmlElement& element = document.elements[open.back()];
    if (!*element.text) {
      element.text = text;
      return;
    }
    if (document.joined.empty() || document.joined.back().c_str() != element.text) {
      document.joined.emplace_back(element.text);
    }
    document.joined.back() += text;
    element.text = document.joined.back().c_str();
  }
  const char* SpaceOf(std::string_view prefix) const {
    for (auto declared = prefixes.rbegin(); declared != prefixes.rend(); ++declared) {
      if (declared->name == prefix) return declared->space;
    }
    return "";
  }

  XmlDocument& document;
  std::vector<std::size_t> open;
  std::vector<Prefix> prefixes;
};

void XmlDocument::ReadText() {
  if (data.find('\0') != data.npos) Fail("a zero byte");
  if (HasUnknownEntity(data)) Fail("an unknown entity");
  pugi::xml_document tree;
  // Only where a text can stand in several pieces is a blank piece worth a node.
  const bool hasPieces = data.find("<!", 1) != data.npos;
  const unsigned options = pugi::parse_default | pugi::parse_embed_pcdata |
                           (hasPieces ? pugi::parse_ws_pcdata : pugi::parse_ws_pcdata_single);
  const auto result = tree.load_buffer_inplace(data.data(), data.size(), options, pugi::encoding_utf8);
  if (!result) Fail(std::string(result.description()) + " at byte " + std::to_string(result.offset));

  const pugi::xml_node root = tree.document_element();
  XmlTextReader(*this, root);
  elements.push_back({"", "", "", 1, std::uint32_t(attributes.size())});
}

std::string XmlDocument::PlaceOf(const char* text) const {
  std::size_t attribute = 0;
  while (attribute < attributes.size() && attributes[attribute].value != text) ++attribute;
  const bool isAttribute = attribute < attributes.size();
  std::size_t target = 0;
  while (target + 2 < elements.size() &&
         (isAttribute ? elements[target + 1].firstAttribute <= attribute : elements[target].text != text)) {
    ++target;
  }
  std::string place;
  for (std::size_t at = 0, number = 1;;) {
    place.append("/").append(elements[at].name);
    if (number > 1) place.append("[").append(std::to_string(number)).append("]");
    if (at == target) break;
    std::size_t child = at + 1;
    while (child + elements[child].size <= target) child += elements[child].size;
    number = 1;
    for (std::size_t earlier = at + 1; earlier < child; earlier += elements[earlier].size) {
      number += !std::strcmp(elements[earlier].name, elements[child].name);
    }
    at = child;
  }
  if (isAttribute) place.append("@").append(attributes[attribute].name);
  return place;
}
