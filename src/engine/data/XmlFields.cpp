/*
 * Finds the elements and attributes that records ask for and runs the reading of a whole document.
 * ParseXml builds the document, checks the root's name and hands the root to the record, whose
 * requests come back here as lookups by name. Child and FindAttribute remember where the last
 * match stood, so input in the expected order is found at the first try. What they find is marked
 * for UnknownXmlLog, which reports the leftovers at the end.
 */
#include "engine/data/XmlFields.h"

#include <charconv>

#include "engine/data/Format.h"
#include "engine/data/Regex.h"
#include "engine/data/Text.h"
#include "engine/data/UnknownXml.h"
#include "engine/data/Utf8.h"
#include "engine/data/XmlTrace.h"

namespace {
// Faster than strcmp, because most names differ in their first letter.
bool IsName(const char* a, const char* b) {
  while (*a == *b && *a) ++a, ++b;
  // The loop stops at the first difference or at the common end, so equal characters here mean
  // equal names.
  return *a == *b;
}
}  // namespace

std::size_t XmlChildren::Count() const {
  std::size_t count = 0;
  // Adding the size skips a child's descendants. Counting marks nothing as seen; Next does that as
  // the children are visited.
  for (const XmlElement* at = first; at != last; at += at->size) {
    if (!name || IsName(document->TextAt(at->name), name)) ++count;
  }
  return count;
}
const XmlElement* XmlChildren::Next(const XmlElement* from) const {
  while (from != last && name && !IsName(document->TextAt(from->name), name)) from += from->size;
  if (from != last) UnknownXmlLog::Saw(from);
  XmlTrace::AskedForElement(*document, name, from == last ? nullptr : from);
  return from;
}

const char* XmlFields::FindAttribute(const char* name) {
  const auto attributes = document->AttributesOf(*element);
  // The search starts behind the last match and wraps around once: with three attributes and
  // nextAttribute 2 it tries 2, 0 and 1.
  for (std::size_t tried = 0, at = nextAttribute; tried < attributes.size(); ++tried, ++at) {
    if (at >= attributes.size()) at = 0;
    if (!IsName(document->TextAt(attributes[at].name), name)) continue;
    nextAttribute = std::uint32_t(at + 1);
    UnknownXmlLog::Saw(attributes[at]);
    XmlTrace::AskedForAttribute(name, document->TextAt(attributes[at].value));
    return document->TextAt(attributes[at].value);
  }
  XmlTrace::AskedForAttribute(name, nullptr);
  return nullptr;
}
void XmlFields::Attributes(std::vector<std::pair<std::string, std::string>>& all) const {
  for (const XmlAttribute& attribute : document->AttributesOf(*element)) {
    all.emplace_back(document->TextAt(attribute.name), document->TextAt(attribute.value));
    UnknownXmlLog::Saw(attribute);
  }
}

// Compares what follows the colon, so it works with whichever prefix the document chose.
const char* XmlFields::FindInstanceAttribute(const char* name) const {
  for (const XmlAttribute& attribute : document->AttributesOf(*element)) {
    const char* colon = std::strchr(document->TextAt(attribute.name), ':');
    if (!colon || std::strcmp(colon + 1, name) != 0) continue;
    UnknownXmlLog::Saw(attribute);
    return document->TextAt(attribute.value);
  }
  return nullptr;
}
bool XmlFields::IsMarkedNil() const {
  const char* nil = FindInstanceAttribute("nil");
  return nil && (!std::strcmp(nil, "true") || !std::strcmp(nil, "1"));
}
const char* XmlFields::TypeName() const {
  const char* type = FindInstanceAttribute("type");
  if (!type) return "";
  const char* colon = std::strchr(type, ':');
  return colon ? colon + 1 : type;
}

XmlFields XmlFields::Child(const char* name) {
  const XmlElement* end = element + element->size;
  if (nextChild != end && IsName(document->TextAt(nextChild->name), name)) {
    const XmlElement* child = nextChild;
    nextChild += child->size;
    UnknownXmlLog::Saw(child);
    XmlTrace::AskedForElement(*document, name, child);
    return {document, child};
  }
  // nextChild stays where it is. With children A and C, a request for B after A finds nothing, and
  // C is still found directly.
  return FirstChild(name);
}
XmlFields XmlFields::FirstChild(const char* name) const {
  const XmlChildren children = Children(name);
  const XmlElement* child = children.Next(children.first);
  return {document, child == children.last ? nullptr : child};
}
XmlFields XmlFields::Find(std::string_view name, std::optional<std::string_view> space) const {
  // A subtree is contiguous, so single steps visit each descendant, whereas steps by size would
  // stay among the children.
  for (const XmlElement* at = element + 1; at != element + element->size; ++at) {
    const XmlFields found(document, at);
    if (space ? found.Is(name, *space) : found.Is(name)) return found;
  }
  return {document, nullptr};
}
void XmlFields::Fail(std::string_view why) const {
  throw XmlParseException("unable to parse xml", Format("{0} at {1}", {why, document->PlaceOf(*element)}));
}
void XmlFields::FailAt(const char* attribute) const {
  Fail(attribute ? "wrong " + std::string(attribute) : "wrong value");
}

bool ReadText(std::string_view text, FromName& target) {
  static const Regex escape("_x([0-9A-Fa-f]{4})_");
  target.value = escape.Replace(text, [](const Regex::Match& match) {
    std::uint32_t character = 0;
    // The pattern guarantees four hexadecimal digits, so the conversion needs no error check; 0020
    // gives 32, a blank.
    std::from_chars(match.groups[1].data(), match.groups[1].data() + 4, character, 16);
    return ToUtf8(character);
  });
  return true;
}

static bool IsRoot(const XmlFields& root, std::string_view spellings) {
  const auto names = Split(spellings, "|");
  return std::ranges::find(names, root.Name()) != names.end();
}

void ParseXml(std::string data, const char* rootName, void* record, void (*read)(void*, XmlFields&)) {
  // Pointers from TextAt end with this local document, so a record must copy the texts it keeps.
  const XmlDocument document(std::move(data));
  XmlFields root(&document, &document.Root());
  if (rootName && !IsRoot(root, rootName)) {
    throw XmlParseException("unable to parse xml", "the root is " + std::string(root.Name()) + ", not " + rootName);
  }
  read(record, root);
  // Must follow the reading, when the marks are complete, and run while the document still exists.
  UnknownXmlLog::HasRead(document);
}
