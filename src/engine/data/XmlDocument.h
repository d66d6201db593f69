#pragma once
#include <cstdint>
#include <deque>
#include <span>
#include <stdexcept>
#include <string>
#include <string_view>
#include <vector>

// The one error of everything that reads XML. The message is fixed; the cause says what was wrong and where.
class XmlParseException : public std::runtime_error {
 public:
  explicit XmlParseException(const std::string& message, std::string cause = {})
      : std::runtime_error(message), cause(std::move(cause)) {}

  std::string cause;
};

struct XmlAttribute {
  const char* name;  // with its prefix
  const char* value;
};

struct XmlElement {
  const char* name;              // without prefix
  const char* text;              // all of its own text, wherever it stood among the children
  const char* space;             // the namespace, empty when it has none
  std::uint32_t size;            // elements in its subtree, itself included
  std::uint32_t firstAttribute;  // its attributes end where those of the next element begin
};

// A document as two flat arrays in document order, read from XML text or from the packed binary form.
// Stays where it is: the arrays point into its own memory.
class XmlDocument {
 public:
  explicit XmlDocument(std::string data);
  XmlDocument(const XmlDocument&) = delete;
  XmlDocument& operator=(const XmlDocument&) = delete;

  const XmlElement& Root() const { return elements.front(); }
  std::span<const XmlAttribute> AttributesOf(const XmlElement& element) const {
    return {attributes.data() + element.firstAttribute, attributes.data() + (&element)[1].firstAttribute};
  }
  // "/Course/Hole[3]@par" for a text that was read last, or the element that holds it.
  std::string PlaceOf(const char* text) const;

  mutable const char* lastRead = nullptr;

 private:
  friend class XmlTextReader;
  void ReadText();

  std::string data;
  std::deque<std::string> joined;    // texts that stood in several pieces
  std::vector<XmlElement> elements;  // and one behind the last
  std::vector<XmlAttribute> attributes;
};
