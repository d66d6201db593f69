#pragma once
#include <cstring>
#include <initializer_list>
#include <map>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/data/Conversion.h"
#include "engine/data/XmlDocument.h"

class XmlFields;

// A record names its members once:
//   void Course::Fields(XmlFields& f) {
//     f.Attribute("id", id);
//     f.Element("Name", name);
//     f.List("Holes", "Hole", holes);
//   }
// A member can also be a function that takes the text, and may answer false: not such a value. Missing members keep
// their values, unknown ones are skipped, a repeated one counts once. `static constexpr const char* XmlName = "course"`
// names the root element that a whole document must have.
template <class T>
concept Record = requires(T& record, XmlFields& f) { record.Fields(f); };

// A record of several kinds gives a table of them: `static XmlKinds<Item> Kinds()`, and the type attribute chooses.
template <class Base>
struct XmlKind {
  const char* name;
  std::shared_ptr<Base> (*make)();
};
template <class Base>
using XmlKinds = std::vector<XmlKind<Base>>;
template <class Base, class T>
std::shared_ptr<Base> Make() {
  return std::make_shared<T>();
}

// An enumeration that is written as its number: f.Attribute("type", AsNumber{type});
template <class E>
struct AsNumber {
  E& value;
};

template <class E>
bool ReadText(std::string_view text, AsNumber<E>& target) {
  std::int32_t number = 0;
  const bool isRead = ReadText(text, number);
  if (isRead) target.value = E(number);
  return isRead;
}

// One element of a document, and what a record takes from it.
class XmlFields {
 public:
  XmlFields(const XmlDocument* document, const XmlElement* element)
      : document(document), element(element), nextChild(element ? element + 1 : nullptr) {}

  template <class T>
  void Attribute(const char* name, T&& value) {
    const char* text = FindAttribute(name);
    if (text && !Read(text, value)) Fail(name);
  }
  template <class T>
  void Element(const char* name, T&& value) {
    if (XmlFields child = Child(name)) child.Value(value);
  }
  template <class T>
  void Text(T&& value) {
    if (!Read(OwnText(), value)) Fail();
  }
  // <name><item/><item/></name>; without a name the items stand in the record's own element.
  template <class T>
  void List(const char* name, const char* item, std::vector<T>& list) {
    if (const XmlFields wrapper = name ? Child(name) : *this) {
      list.reserve(list.size() + wrapper.Count(item));
      for (XmlFields child = wrapper.First(item); child; child = wrapper.Next(child, item)) {
        child.Value(list.emplace_back());
      }
    }
  }
  template <class T>
  void List(const char* name, const char* item, std::optional<std::vector<T>>& list) {
    if (Child(name)) List(name, item, list.emplace());
  }
  // A list, or a single member, whose elements' names say which record they hold.
  template <class Base>
  void Kinds(const char* name, std::vector<std::shared_ptr<Base>>& list, const XmlKinds<Base>& kinds) {
    if (XmlFields wrapper = name ? Child(name) : *this) {
      for (XmlFields child = wrapper.First(nullptr); child; child = wrapper.Next(child, nullptr)) {
        if (auto record = MakeKind(child.Name(), kinds)) {
          record->Fields(child);
          list.push_back(std::move(record));
        }
      }
    }
  }
  template <class Base>
  void Kinds(std::shared_ptr<Base>& value, const XmlKinds<Base>& kinds) {
    std::vector<std::shared_ptr<Base>> found;
    Kinds(nullptr, found, kinds);
    if (!found.empty()) value = std::move(found.front());
  }
  // Every attribute of the element, by name.
  void Attributes(std::vector<std::pair<std::string, std::string>>& all) const;

  explicit operator bool() const { return element; }
  const char* Name() const { return document->TextAt(element->name); }
  bool Is(const char* name) const { return !std::strcmp(Name(), name); }
  bool HasAttribute(const char* name) { return FindAttribute(name); }

  // What the whole element holds: a record, or one value as its text.
  template <class T>
  void Value(T& value) {
    if (IsNil()) return;
    if constexpr (Record<T>)
      value.Fields(*this);
    else
      Text(value);
  }
  template <class T>
  void Value(std::optional<T>& value) {
    value.reset();
    if (IsNil()) return;
    if constexpr (Record<T>)
      value.emplace().Fields(*this);
    else
      Text(value);
  }
  template <class T>
  void Value(std::shared_ptr<T>& value) {
    value = nullptr;
    if (IsNil()) return;
    if constexpr (requires { T::Kinds(); }) value = MakeKind(TypeName(), T::Kinds());
    if constexpr (!std::is_abstract_v<T>) {
      if (!value && !*TypeName()) value = std::make_shared<T>();
    }
    if (!value) Fail("type");
    Value(*value);
  }

 private:
  template <class T>
  static bool Read(const char* text, T& value) {
    if constexpr (std::is_invocable_r_v<bool, T, std::string>)
      return value(std::string(text));
    else if constexpr (std::is_invocable_v<T, std::string>)
      return value(std::string(text)), true;
    else
      return ReadText(text, value);
  }
  template <class T>
  static bool Read(const char* text, std::optional<T>& value) {
    value.reset();
    return !*text || Read(text, value.emplace());
  }
  static bool Read(const char* text, std::optional<bool>& value) { return ReadText(text, value); }
  template <class Base>
  static std::shared_ptr<Base> MakeKind(const char* name, const XmlKinds<Base>& kinds) {
    for (const auto& kind : kinds) {
      if (!std::strcmp(kind.name, name)) return kind.make();
    }
    return nullptr;
  }

  const char* FindAttribute(const char* name);
  const char* OwnText() const { return document->TextAt(element->text); }
  const char* FindInstanceAttribute(const char* name) const;
  bool IsNil() const { return document->HasInstanceAttributes() && IsMarkedNil(); }
  bool IsMarkedNil() const;
  const char* TypeName() const;  // of the type attribute without its prefix, empty when it has none
  XmlFields Child(const char* name);
  XmlFields First(const char* name) const;  // any name: nullptr
  XmlFields Next(const XmlFields& child, const char* name) const;
  std::size_t Count(const char* name) const;
  XmlFields From(const XmlElement* child, const char* name) const;
  [[noreturn]] void Fail(const char* attribute = nullptr) const;

  const XmlDocument* document;
  const XmlElement* element;
  const XmlElement* nextChild;  // documents keep the order of their records: the next one is tried first
  std::uint32_t nextAttribute = 0;
};

// Reads a whole document, XML text or the packed binary form. Throws XmlParseException.
void ParseXml(std::string data, const char* rootName, void* record, void (*read)(void*, XmlFields&));
template <class T>
T ParseXml(std::string data, const char* rootName = nullptr) {
  if constexpr (requires { T::XmlName; }) rootName = rootName ? rootName : T::XmlName;
  T record{};
  ParseXml(std::move(data), rootName, &record, [](void* r, XmlFields& f) { f.Value(*static_cast<T*>(r)); });
  return record;
}
