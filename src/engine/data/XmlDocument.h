#pragma once
#include <cstdint>
#include <span>
#include <stdexcept>
#include <string>
#include <vector>

// Thrown for every error while reading XML. The message is always the same; `cause` says what was wrong and where.
class XmlParseException : public std::runtime_error {
 public:
  explicit XmlParseException(const std::string& message, std::string cause = {})
      : std::runtime_error(message), cause(std::move(cause)) {}

  std::string cause;
};

// Texts are offsets into the document's memory: half the size of pointers, which matters for large files.
using XmlText = std::uint32_t;

struct XmlAttribute {
  XmlText name;  // with its prefix
  XmlText value;
};

struct XmlElement {
  XmlText name;                  // without prefix
  XmlText text;                  // all of its own text, wherever it stood among the children
  std::uint32_t size;            // elements in its subtree, itself included
  std::uint32_t firstAttribute;  // its attributes end where those of the next element begin
};

// A document as two flat arrays in document order, read from XML text or from the packed binary form.
class XmlDocument {
 public:
  explicit XmlDocument(std::string data);

  const XmlElement& Root() const { return elements.front(); }
  std::span<const XmlElement> Elements() const { return {elements.data(), elements.size() - 1}; }
  const char* TextAt(XmlText place) const { return texts.data() + place; }
  std::span<const XmlAttribute> AttributesOf(const XmlElement& element) const {
    return {attributes.data() + element.firstAttribute, attributes.data() + (&element)[1].firstAttribute};
  }
  bool HasInstanceAttributes() const { return hasInstanceAttributes; }  // xsi:nil, xsi:type
  const char* NamespaceOf(const XmlElement& element) const;

  std::string PlaceOf(const XmlElement& element) const;  // "/Course/Hole[3]"

 private:
  friend class XmlTextReader;
  friend class PackedXmlReader;
  static constexpr std::size_t largest = std::size_t(64) << 20, deepest = 128;
  [[noreturn]] static void Fail(const std::string& cause);

  void ReadText();
  void ReadPacked();

  std::string texts;
  std::vector<XmlElement> elements;  // plus an end marker
  std::vector<XmlAttribute> attributes;
  std::vector<XmlText> namespaces;  // by element index; can be shorter than `elements`
  bool hasInstanceAttributes = false;
};
