#include "engine/data/PackedXml.h"

#include <charconv>
#include <cstdint>
#include <limits>
#include <map>
#include <optional>
#include <pugixml.hpp>
#include <stdexcept>

#include "engine/data/Zlib.h"

namespace {
// A table of integers and one of texts, then a record for each element and for the end of each one with children.
// Numbers are big-endian; texts are referred to by their index across both tables.
class Packer {
 public:
  explicit Packer(pugi::xml_node root) {
    Collect("");
    CollectFrom(root);
    std::size_t wholes = 0, texts = 0;
    for (const auto& [text, entry] : entries) ++(entry.number ? wholes : texts);
    if (entries.size() > mostEntries) throw std::length_error("too many texts to pack");

    std::string numberTable, textTable;
    std::size_t number = 0, id = wholes;
    for (auto& [text, entry] : entries) {
      entry.id = entry.number ? number++ : id++;
      if (entry.number) {
        Add<std::uint32_t>(numberTable, std::uint32_t(*entry.number));
      } else {
        Add<std::uint16_t>(textTable, text.size());
        textTable += text;
      }
    }
    AddElement(root);
    Add<std::uint16_t>(bytes, wholes);
    bytes += numberTable;
    Add<std::uint16_t>(bytes, 0);  // fractions are kept as texts
    Add<std::uint16_t>(bytes, texts);
    bytes += textTable;
    Add<std::uint16_t>(bytes, recordCount);
    bytes += records;
  }

  std::string bytes;

 private:
  struct Entry {
    std::optional<std::int32_t> number;
    std::size_t id = 0;
  };
  static constexpr std::size_t mostEntries = 0xffff, endMark = 0xffff;

  template <class T>
  static void Add(std::string& to, std::size_t value) {
    if (value > std::numeric_limits<T>::max()) throw std::length_error("too large to pack");
    for (int shift = 8 * (sizeof(T) - 1); shift >= 0; shift -= 8) to += char(value >> shift);
  }

  // Integers of three or more characters take four bytes, if that reproduces the same text.
  void Collect(const std::string& text) {
    const auto [entry, isNew] = entries.try_emplace(text);
    std::int32_t number = 0;
    if (!isNew || text.size() < 3 ||
        std::from_chars(text.data(), text.data() + text.size(), number).ec != std::errc()) {
      return;
    }
    if (std::to_string(number) == text) entry->second.number = number;
  }
  void CollectFrom(pugi::xml_node element) {
    Collect(element.name());
    Collect(TextOf(element));
    for (const auto& attribute : element.attributes()) {
      Collect(attribute.name());
      Collect(attribute.value());
    }
    for (const auto& child : element.children()) {
      if (child.type() == pugi::node_element) CollectFrom(child);
    }
  }
  static std::string TextOf(pugi::xml_node element) {
    std::string text;
    for (const auto& child : element.children()) {
      if (child.type() == pugi::node_pcdata || child.type() == pugi::node_cdata) text += child.value();
    }
    return text;
  }

  void AddId(const std::string& text) { Add<std::uint16_t>(records, entries.at(text).id); }
  void AddElement(pugi::xml_node element) {
    std::size_t children = 0, attributes = 0;
    for (const auto& child : element.children()) children += child.type() == pugi::node_element;
    for ([[maybe_unused]] const auto& attribute : element.attributes()) ++attributes;
    ++recordCount;
    AddId(element.name());
    AddId(TextOf(element));
    Add<std::uint16_t>(records, children);
    Add<std::uint8_t>(records, attributes);
    for (const auto& attribute : element.attributes()) {
      AddId(attribute.name());
      AddId(attribute.value());
    }
    for (const auto& child : element.children()) {
      if (child.type() == pugi::node_element) AddElement(child);
    }
    if (children == 0) return;
    ++recordCount;
    AddId(element.name());
    Add<std::uint16_t>(records, endMark);
  }

  std::map<std::string, Entry> entries;
  std::string records;
  std::size_t recordCount = 0;
};
}  // namespace

std::string PackXml(const std::string& xml) {
  pugi::xml_document document;
  const auto result = document.load_string(xml.c_str(), pugi::parse_default | pugi::parse_ws_pcdata_single);
  if (!result) throw std::invalid_argument(std::string("no XML to pack: ") + result.description());
  return Deflate(Packer(document.document_element()).bytes);
}
