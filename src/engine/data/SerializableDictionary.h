#pragma once
#include <map>

#include "engine/data/XmlFields.h"
#include "engine/data/XmlWriter.h"

// A map as XML: an `item` element for each entry, with one `key` and one `value`, each holding one typed element.
//   <item><key><string>a</string></key><value><boolean>1</boolean></value></item>
template <class Key, class Value>
struct SerializableDictionary : std::map<Key, Value> {
  static constexpr const char* XmlName = "dictionary";

  void Fields(XmlFields& f) {
    for (const XmlFields item : f.Children()) {
      std::vector<XmlFields> parts;
      for (const XmlFields part : item.Children()) parts.push_back(part);
      if (!item.Is("item") || parts.size() != 2) Fail(item);
      Key key{};
      ReadPart(parts[0], "key", key);
      const auto [entry, isNew] = this->try_emplace(std::move(key));
      if (!isNew) Fail(parts[0]);
      ReadPart(parts[1], "value", entry->second);
    }
  }
  void Write(XmlWriter& w) const {
    for (const auto& [key, value] : *this) {
      w.Begin("item");
      w.Begin("key");
      w.Typed(key);
      w.End();
      w.Begin("value");
      w.Typed(value);
      w.End();
      w.End();
    }
  }

 private:
  [[noreturn]] static void Fail(const XmlFields& at) { at.Fail("Error parsing SerializableDictionary"); }

  template <class T>
  static void ReadPart(const XmlFields& part, const char* name, T& value) {
    if (!part.Is(name) || part.Children().Count() != 1) Fail(part);
    part.FirstChild().Value(value);
  }
};
