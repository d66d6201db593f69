#pragma once
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/data/Conversion.h"
#include "engine/data/DateTime.h"
#include "engine/data/Guid.h"

// Element names for values without a name of their own
constexpr const char* TypeElement(const std::string&) { return "string"; }
constexpr const char* TypeElement(bool) { return "boolean"; }
constexpr const char* TypeElement(std::int32_t) { return "int"; }
constexpr const char* TypeElement(std::int64_t) { return "long"; }
constexpr const char* TypeElement(float) { return "float"; }
constexpr const char* TypeElement(double) { return "double"; }
constexpr const char* TypeElement(const Guid&) { return "guid"; }

// Writes records as XML. A record needs `void Write(XmlWriter& w) const`.
class XmlWriter {
 public:
  explicit XmlWriter(bool isIndented = false) : isIndented(isIndented) {}

  void Begin(std::string_view name);
  void End();
  void Text(std::string_view value);  // text of the current element

  template <class T>
  void Attribute(std::string_view name, const T& value) {
    AddAttribute(name, ValueText(value));
  }
  template <class T>
  void Attribute(std::string_view name, const std::optional<T>& value) {
    if (value) Attribute(name, *value);
  }
  template <class T>
  void Element(std::string_view name, const T& value) {
    Begin(name);
    Value(value);
    End();
  }
  template <class T>
  void Element(std::string_view name, const std::optional<T>& value) {
    if (value) Element(name, *value);
  }
  template <class T>
  void Typed(const T& value) {
    Element(TypeElement(value), value);
  }
  template <class T>
  void Typed(const std::vector<T>& values) {
    std::string name(TypeElement(T{}));
    name[0] = char(name[0] - 'a' + 'A');
    Begin("ArrayOf" + name);
    for (const T& value : values) Typed(value);
    End();
  }

  const std::string& Xml() const { return xml; }

 private:
  template <class T>
  void Value(const T& value) {
    if constexpr (requires { value.Write(*this); })
      value.Write(*this);
    else
      Text(ValueText(value));
  }
  template <class T>
  static std::string ValueText(const T& value) {
    if constexpr (NamedEnum<T>)
      return TableOf<T>().Text(std::int32_t(value));
    else
      return ToText(value);
  }
  static std::string ValueText(bool value) { return value ? "true" : "false"; }
  static std::string ValueText(const DateTime& value);
  void AddAttribute(std::string_view name, std::string_view value);
  void StartLine();

  const bool isIndented;
  std::string xml;
  std::vector<std::string> open;
  bool isTagOpen = false;  // attributes may follow
  bool hasText = false;
};

// The record as an XML document without declaration, optionally indented by tabs.
template <class T>
std::string Encode(const T& record, bool isIndented = false) {
  XmlWriter writer(isIndented);
  writer.Element(T::XmlName, record);
  return writer.Xml();
}
template <class T>
std::string EncodeFormatted(const T& record) {
  return Encode(record, true);
}
