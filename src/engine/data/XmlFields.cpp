#include "engine/data/XmlFields.h"

#include <charconv>
#include <cmath>

namespace {
std::string_view WithoutBlanks(std::string_view text) {
  const auto isBlank = [](char c) { return c == ' ' || c == '\n' || c == '\t' || c == '\r'; };
  while (!text.empty() && isBlank(text.front())) text.remove_prefix(1);
  while (!text.empty() && isBlank(text.back())) text.remove_suffix(1);
  return text;
}

template <class T>
bool ReadNumber(std::string_view text, T& value) {
  text = WithoutBlanks(text);
  if (text.starts_with('+') && !text.starts_with("+-")) text.remove_prefix(1);
  T number{};
  const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
  if (error != std::errc() || end != text.data() + text.size()) return false;
  value = number;
  return true;
}
}  // namespace

bool ReadText(std::string_view text, std::string& value) {
  value = text;
  return true;
}
bool ReadText(std::string_view text, bool& value) {
  text = WithoutBlanks(text);
  value = text == "true" || text == "1";
  return value || text == "false" || text == "0";
}
bool ReadText(std::string_view text, std::int8_t& value) { return ReadNumber(text, value); }
bool ReadText(std::string_view text, std::uint8_t& value) { return ReadNumber(text, value); }
bool ReadText(std::string_view text, std::int16_t& value) { return ReadNumber(text, value); }
bool ReadText(std::string_view text, std::uint16_t& value) { return ReadNumber(text, value); }
bool ReadText(std::string_view text, std::int32_t& value) { return ReadNumber(text, value); }
bool ReadText(std::string_view text, std::uint32_t& value) { return ReadNumber(text, value); }
bool ReadText(std::string_view text, std::int64_t& value) { return ReadNumber(text, value); }
bool ReadText(std::string_view text, std::uint64_t& value) { return ReadNumber(text, value); }
bool ReadText(std::string_view text, float& value) { return ReadNumber(text, value); }
bool ReadText(std::string_view text, double& value) { return ReadNumber(text, value); }
bool ReadText(std::string_view text, const EnumTable& table, std::int32_t& value) {
  const EnumMember* member = table.FindText(text);
  if (member) value = member->value;
  return member;
}

const char* XmlFields::FindAttribute(const char* name) {
  const auto attributes = document->AttributesOf(*element);
  for (std::size_t tried = 0; tried < attributes.size(); ++tried) {
    if (nextAttribute >= attributes.size()) nextAttribute = 0;
    const XmlAttribute& attribute = attributes[nextAttribute++];
    if (*attribute.name == *name && !std::strcmp(attribute.name, name)) return document->lastRead = attribute.value;
  }
  return nullptr;
}
void XmlFields::Attributes(std::vector<std::pair<std::string, std::string>>& all) const {
  for (const XmlAttribute& attribute : document->AttributesOf(*element))
    all.emplace_back(attribute.name, attribute.value);
}
const char* XmlFields::OwnText() const { return document->lastRead = element->text; }

bool XmlFields::IsNil() const {
  for (const XmlAttribute& attribute : document->AttributesOf(*element)) {
    const char* colon = std::strchr(attribute.name, ':');
    if (colon && !std::strcmp(colon, ":nil"))
      return !std::strcmp(attribute.value, "true") || !std::strcmp(attribute.value, "1");
  }
  return false;
}
const char* XmlFields::TypeName() const {
  for (const XmlAttribute& attribute : document->AttributesOf(*element)) {
    const char* colon = std::strchr(attribute.name, ':');
    if (!colon || std::strcmp(colon, ":type") != 0) continue;
    const char* prefix = std::strchr(attribute.value, ':');
    return prefix ? prefix + 1 : attribute.value;
  }
  return "";
}

XmlFields XmlFields::Child(const char* name) {
  const XmlElement* end = element + element->size;
  if (nextChild != end && !std::strcmp(nextChild->name, name)) {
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
  while (child != end && name && std::strcmp(child->name, name) != 0) child += child->size;
  return {document, child == end ? nullptr : child};
}

void XmlFields::Fail(const char* cause) const {
  throw XmlParseException("unable to parse xml", std::string(cause) + " at " + document->PlaceOf(document->lastRead));
}

void ParseXml(std::string data, const char* rootName, void* record, void (*read)(void*, XmlFields&)) {
  const XmlDocument document(std::move(data));
  XmlFields root(&document, &document.Root());
  if (rootName && !root.Is(rootName)) {
    throw XmlParseException("unable to parse xml", "the root is " + std::string(root.Name()) + ", not " + rootName);
  }
  read(record, root);
}
