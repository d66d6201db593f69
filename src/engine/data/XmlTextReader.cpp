#include <algorithm>
#include <charconv>
#include <cstring>
#include <pugixml.hpp>

#include "engine/data/XmlDocument.h"

namespace {
// Accepts predefined entities and character codes: &amp;, &#65;, &#x41;.
bool IsKnownEntity(std::string_view text) {
  for (const std::string_view known : {"&amp;", "&lt;", "&gt;", "&quot;", "&apos;"}) {
    if (text.starts_with(known)) return true;
  }
  if (!text.starts_with("&#")) return false;
  text.remove_prefix(2);
  const bool isHexadecimal = text.starts_with('x');
  if (isHexadecimal) text.remove_prefix(1);
  std::uint32_t code = 0;
  const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), code, isHexadecimal ? 16 : 10);
  return error == std::errc() && end != text.data() + text.size() && *end == ';' && code > 0 && code <= 0x10ffff &&
         (code < 0xd800 || code > 0xdfff);
}

// Finds entities that the parser would leave unexpanded.
bool HasUnknownEntity(std::string_view text) {
  std::size_t at = text.find('&');
  while (at != text.npos && IsKnownEntity(text.substr(at))) at = text.find('&', at + 1);
  if (at == text.npos) return false;

  // The "&" may be plain text in a comment or CDATA section. Only a scan from the start can tell.
  constexpr std::pair<std::string_view, std::string_view> sections[] = {
      {"<!--", "-->"}, {"<![CDATA[", "]]>"}, {"<?", "?>"}};
  for (at = text.find_first_of("&<"); at != text.npos; at = text.find_first_of("&<", at + 1)) {
    if (text[at] == '&' && !IsKnownEntity(text.substr(at))) return true;
    for (const auto& [start, end] : sections) {
      if (text.substr(at).starts_with(start)) at = std::min(text.find(end, at), text.size() - 1);
    }
  }
  return false;
}

// Finds comments and CDATA sections. A "!" is much rarer than a "<".
bool HasMarkup(std::string_view text) {
  std::size_t at = text.find('!');
  while (at != text.npos && (at == 0 || text[at - 1] != '<')) at = text.find('!', at + 1);
  return at != text.npos;
}
}  // namespace

// Converts the parsed tree in one pass. The texts are in the document's memory, so the tree can be freed.
class XmlTextReader {
 public:
  XmlTextReader(XmlDocument& document, pugi::xml_node root)
      : document(document),
        texts(document.texts.data()),
        empty(XmlText(document.texts.size())),
        hasPrefixes(document.texts.find("xmlns:") != std::string::npos) {
    // Reserved memory that stays unused costs nothing, but growing large arrays does.
    document.elements.reserve(document.texts.size() / 24 + 2);
    document.attributes.reserve(document.texts.size() / 12);
    for (pugi::xml_node node = root;;) {
      const bool isElement = node.type() == pugi::node_element;
      if (isElement)
        Open(node);
      else
        AddText(node.value());
      if (const pugi::xml_node child = node.first_child()) {
        node = child;
        continue;
      }
      if (isElement) Close();
      pugi::xml_node next;
      while (node != root && !(next = node.next_sibling())) {
        node = node.parent();
        Close();
      }
      if (node == root) break;
      node = next;
    }
    document.elements.push_back({empty, empty, 1, std::uint32_t(document.attributes.size())});
    if (!joined.empty()) document.texts.append(1, '\0').append(joined);
  }

 private:
  struct Prefix {
    std::string_view name;
    XmlText space;
    std::size_t depth;
  };

  XmlText Place(const char* text) const { return *text ? XmlText(text - texts) : empty; }

  void Open(pugi::xml_node node) {
    if (depth == XmlDocument::deepest) XmlDocument::Fail("nested too deeply");
    open[depth++] = std::uint32_t(document.elements.size());
    const auto firstAttribute = std::uint32_t(document.attributes.size());
    // The list ends with an attribute without a name.
    pugi::xml_attribute attribute = node.first_attribute();
    for (const char* name; *(name = attribute.name()); attribute = attribute.next_attribute()) {
      document.attributes.push_back({Place(name), Place(attribute.value())});
      if (name[0] != 'x' || std::strncmp(name, "xmlns", 5) != 0) {
        // Most files declare no prefixes, so the search can be skipped.
        if (hasPrefixes && std::strchr(name, ':')) document.hasInstanceAttributes = true;
      } else if (!name[5] || name[5] == ':') {
        prefixes.push_back({name[5] ? name + 6 : "", document.attributes.back().value, depth});
      }
    }
    const char* name = node.name();
    if (!prefixes.empty()) name = WithoutPrefix(name);
    document.elements.push_back({Place(name), Place(node.value()), 1, firstAttribute});
  }
  void Close() {
    const std::size_t index = open[depth - 1];
    XmlElement& element = document.elements[index];
    element.size = std::uint32_t(document.elements.size() - index);
    if (element.size > 1 && element.text != empty && IsBlank(element.text)) element.text = empty;
    while (!prefixes.empty() && prefixes.back().depth == depth) prefixes.pop_back();
    --depth;
  }

  // Also stores the namespace that the prefix, or a missing prefix, stands for.
  const char* WithoutPrefix(const char* name) {
    const char* colon = std::strchr(name, ':');
    const std::string_view prefix(name, colon ? std::size_t(colon - name) : 0);
    document.namespaces.resize(document.elements.size() + 1, empty);
    for (const Prefix& declared : prefixes) {
      if (declared.name == prefix) document.namespaces.back() = declared.space;
    }
    return colon ? colon + 1 : name;
  }

  // Texts in several pieces are joined and stored after all others.
  void AddText(const char* text) {
    XmlText& own = document.elements[open[depth - 1]].text;
    if (own == empty) {
      own = Place(text);
      return;
    }
    if (own != lastJoined) {
      const std::string first = own > empty ? joined.c_str() + (own - empty - 1) : texts + own;
      lastJoined = own = XmlText(empty + 1 + joined.size());
      joined.append(first).append(1, '\0');
    }
    joined.pop_back();
    joined.append(text).append(1, '\0');
  }
  bool IsBlank(XmlText text) const {
    const char* start = text > empty ? joined.c_str() + (text - empty - 1) : texts + text;
    return !start[std::strspn(start, " \t\n")];
  }

  XmlDocument& document;
  const char* const texts;
  const XmlText empty;
  std::uint32_t open[XmlDocument::deepest];
  std::size_t depth = 0;
  std::vector<Prefix> prefixes;
  const bool hasPrefixes;
  std::string joined;
  XmlText lastJoined = 0;
};

void XmlDocument::ReadText() {
  if (texts.find('\0') != texts.npos) Fail("a zero byte");
  if (HasUnknownEntity(texts)) Fail("an unknown entity");
  // Blank pieces of text are only needed if comments or CDATA sections can split a text.
  const bool hasPieces = HasMarkup(texts);
  const unsigned options = pugi::parse_default | pugi::parse_fragment | pugi::parse_embed_pcdata |
                           (hasPieces ? pugi::parse_ws_pcdata : pugi::parse_ws_pcdata_single);
  pugi::xml_document tree;
  const auto result = tree.load_buffer_inplace(texts.data(), texts.size(), options, pugi::encoding_utf8);
  if (!result) Fail(std::string(result.description()) + " at byte " + std::to_string(result.offset));

  const pugi::xml_node root = tree.document_element();
  if (!root) Fail("no element");
  for (const pugi::xml_node node : tree.children()) {
    if (node == root) continue;
    if (node.type() == pugi::node_element) Fail("a second root element");
    if (node.value()[std::strspn(node.value(), " \t\r\n")]) Fail("text outside of the root element");
  }
  XmlTextReader(*this, root);
}
