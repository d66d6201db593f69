#include "engine/data/XmlFields.h"

namespace {
// Names are short and mostly differ in their first letter.
bool IsName(const char* a, const char* b) {
  while (*a == *b && *a) ++a, ++b;
  return *a == *b;
}
}  // namespace

const char* XmlFields::FindAttribute(const char* name) {
  const auto attributes = document->AttributesOf(*element);
  for (std::size_t tried = 0, at = nextAttribute; tried < attributes.size(); ++tried, ++at) {
    if (at >= attributes.size()) at = 0;
    if (!IsName(document->TextAt(attributes[at].name), name)) continue;
    nextAttribute = std::uint32_t(at + 1);
    return document->TextAt(attributes[at].value);
  }
  return nullptr;
}
void XmlFields::Attributes(std::vector<std::pair<std::string, std::string>>& all) const {
  for (const XmlAttribute& attribute : document->AttributesOf(*element)) {
    all.emplace_back(document->TextAt(attribute.name), document->TextAt(attribute.value));
  }
}

const char* XmlFields::FindInstanceAttribute(const char* name) const {
  for (const XmlAttribute& attribute : document->AttributesOf(*element)) {
    const char* colon = std::strchr(document->TextAt(attribute.name), ':');
    if (colon && !std::strcmp(colon + 1, name)) return document->TextAt(attribute.value);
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
    return {document, child};
  }
  return First(name);
}
XmlFields XmlFields::First(const char* name) const { return From(element + 1, name); }
XmlFields XmlFields::Next(const XmlFields& child, const char* name) const {
  return From(child.element + child.element->size, name);
}
XmlFields XmlFields::From(const XmlElement* child, const char* name) const {
  const XmlElement* end = element + element->size;
  while (child != end && name && !IsName(document->TextAt(child->name), name)) child += child->size;
  return {document, child == end ? nullptr : child};
}

std::size_t XmlFields::Count(const char* name) const {
  std::size_t count = 0;
  for (XmlFields child = First(name); child; child = Next(child, name)) ++count;
  return count;
}

void XmlFields::Fail(const char* attribute) const {
  const std::string place = document->PlaceOf(*element) + (attribute ? "@" + std::string(attribute) : "");
  throw XmlParseException("unable to parse xml", "wrong value at " + place);
}

void ParseXml(std::string data, const char* rootName, void* record, void (*read)(void*, XmlFields&)) {
  const XmlDocument document(std::move(data));
  XmlFields root(&document, &document.Root());
  if (rootName && !root.Is(rootName)) {
    throw XmlParseException("unable to parse xml", "the root is " + std::string(root.Name()) + ", not " + rootName);
  }
  read(record, root);
}
