#pragma once
#include <cstring>
#include <initializer_list>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/data/Conversion.h"
#include "engine/data/XmlDocument.h"

class XmlFields;

// for (XmlFields child : f.Children("hole"))
struct XmlChildren {
  struct Iterator {
    const XmlChildren& range;
    const XmlElement* at;
    XmlFields operator*() const;
    void operator++() { at = range.Next(at + at->size); }
    bool operator!=(const Iterator& other) const { return at != other.at; }
  };
  Iterator begin() const { return {*this, Next(first)}; }
  Iterator end() const { return {*this, last}; }
  std::size_t Count() const;
  const XmlElement* Next(const XmlElement* from) const;  // the first match, starting at `from`

  const XmlDocument* document;
  const XmlElement *first, *last;
  const char* name;  // null: any
};

// A record lists its members in one function:
//   void Course::Fields(XmlFields& f) {
//     f.Attribute("id", id);
//     f.Element("Name", name);
//     f.List("Holes", "Hole", holes);
//   }
// A member can also be a function that takes the text and may return false if it is invalid. Missing members keep their
// values, unknown ones are skipped, and repeated ones are read once. `static constexpr const char* XmlName = "course"`
// names the root element that a whole document must have; "course|Course" allows two spellings.
template <class T>
concept Record = requires(T& record, XmlFields& f) { record.Fields(f); };

// Polymorphic records define a table of their types, `static XmlKinds<Item> Kinds()`. The type attribute selects one.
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

// A text that is encoded like an XML name, with _x0020_ for a blank: f.Attribute("label", FromName{label});
struct FromName {
  std::string& value;
};
bool ReadText(std::string_view text, FromName& target);

// An element of a document, from which a record reads its members.
class XmlFields {
 public:
  XmlFields() : XmlFields(nullptr, nullptr) {}  // no element
  explicit XmlFields(const XmlDocument& document) : XmlFields(&document, &document.Root()) {}
  XmlFields(const XmlDocument* document, const XmlElement* element)
      : document(document), element(element), nextChild(element ? element + 1 : nullptr) {}

  template <class T>
  void Attribute(const char* name, T&& value) {
    const char* text = FindAttribute(name);
    if (text && !Read(text, value)) FailAt(name);
  }
  // Throws if the attribute is missing.
  template <class T>
  void RequiredAttribute(const char* name, T&& value) {
    const char* text = FindAttribute(name);
    if (!text || !Read(text, value)) FailAt(name);
  }
  template <class T>
  void Element(const char* name, T&& value) {
    if (XmlFields child = Child(name)) child.Value(value);
  }
  template <class T>
  void Text(T&& value) {
    if (!Read(OwnText(), value)) FailAt();
  }
  // <name><item/><item/></name>; without a name the items stand in the record's own element.
  template <class T>
  void List(const char* name, const char* item, std::vector<T>& list) {
    if (const XmlFields wrapper = name ? Child(name) : *this) {
      const XmlChildren items = wrapper.Children(item);
      list.reserve(list.size() + items.Count());
      for (XmlFields child : items) child.Value(list.emplace_back());
    }
  }
  template <class T>
  void List(const char* name, const char* item, std::optional<std::vector<T>>& list) {
    if (Child(name)) List(name, item, list.emplace());
  }
  // Reads a list or a single record. The name of each element selects the record's type.
  template <class Base>
  void Kinds(const char* name, std::vector<std::shared_ptr<Base>>& list, const XmlKinds<Base>& kinds) {
    if (const XmlFields wrapper = name ? Child(name) : *this) {
      for (XmlFields child : wrapper.Children()) {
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
  void Attributes(std::vector<std::pair<std::string, std::string>>& all) const;

  // Direct access to the element and its children. False: no element.
  explicit operator bool() const { return element; }
  const char* Name() const { return document->TextAt(element->name); }
  const char* Namespace() const { return document->NamespaceOf(*element); }
  bool Is(std::string_view name) const { return Name() == name; }
  bool Is(std::string_view name, std::string_view space) const { return Is(name) && Namespace() == space; }
  bool HasAttribute(const char* name) { return FindAttribute(name); }
  XmlChildren Children(const char* name = nullptr) const {
    return {document, element + 1, element + element->size, name};
  }
  XmlFields FirstChild(const char* name = nullptr) const;
  // The first one at any depth, in document order.
  XmlFields Find(std::string_view name, std::optional<std::string_view> space = std::nullopt) const;

  [[noreturn]] void Fail(std::string_view why) const;

  // Reads the whole element: a record, a value from its text, or a list of either. List items may have any name.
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
      value.emplace(T{}).Fields(*this);  // emplace() doesn't compile for nested types with default member values
    else
      Text(value);
  }
  template <class T>
  void Value(std::vector<T>& value) {
    value.clear();
    List(nullptr, nullptr, value);
  }
  template <class T>
  void Value(std::shared_ptr<T>& value) {
    value = nullptr;
    if (IsNil()) return;
    constexpr bool hasKinds = requires { T::Kinds(); };
    if constexpr (hasKinds) value = MakeKind(TypeName(), T::Kinds());
    if constexpr (!std::is_abstract_v<T>) {
      if (!value && (!hasKinds || !*TypeName())) value = std::make_shared<T>();
    }
    if (!value) Fail("unknown type");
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
  const char* TypeName() const;  // the type attribute without its prefix; empty if missing
  XmlFields Child(const char* name);
  [[noreturn]] void FailAt(const char* attribute = nullptr) const;

  const XmlDocument* document;
  const XmlElement* element;
  const XmlElement* nextChild;  // tried first, because documents mostly have the same order as their records
  std::uint32_t nextAttribute = 0;
};

inline XmlFields XmlChildren::Iterator::operator*() const { return {range.document, at}; }

// Reads a whole document, XML text or the packed binary form. Throws XmlParseException.
void ParseXml(std::string data, const char* rootName, void* record, void (*read)(void*, XmlFields&));
template <class T>
T ParseXml(std::string data, const char* rootName = nullptr) {
  if constexpr (requires { T::XmlName; }) rootName = rootName ? rootName : T::XmlName;
  T record{};
  ParseXml(std::move(data), rootName, &record, [](void* r, XmlFields& f) { f.Value(*static_cast<T*>(r)); });
  return record;
}
