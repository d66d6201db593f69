#include "engine/data/PackedXml.h"

#include <bit>
#include <limits>
#include <map>
#include <stdexcept>

#include "engine/data/Conversion.h"
#include "engine/data/XmlDocument.h"
#include "engine/data/Zlib.h"

namespace {
class Packer {
 public:
  explicit Packer(const XmlDocument& document) : document(document) {
    Collect("");
    for (const XmlElement& element : document.Elements()) {
      Collect(document.TextAt(element.name));
      Collect(document.TextAt(element.text));
      for (const XmlAttribute& attribute : document.AttributesOf(element)) {
        Collect(document.TextAt(attribute.name));
        Collect(document.TextAt(attribute.value));
      }
    }
  }

  std::string Bytes() {
    std::string tables[3];  // whole numbers, fractions, texts
    std::size_t counts[3] = {};
    for (auto& [text, place] : places) {
      place.index = counts[place.table]++;
      std::string& table = tables[place.table];
      if (place.table == 2) Add<std::uint16_t>(table, text.size());
      if (place.table == 2)
        table += text;
      else
        Add<std::uint32_t>(table, place.bits);
    }
    first[1] = counts[0];
    first[2] = counts[0] + counts[1];
    if (first[2] + counts[2] > 0xffff) throw std::length_error("too many texts to pack");

    std::string bytes;
    for (int i = 0; i < 3; ++i) {
      Add<std::uint16_t>(bytes, counts[i]);
      bytes += tables[i];
    }
    std::string records;
    std::size_t count = 0;
    AddRecords(records, document.Root(), count);
    Add<std::uint16_t>(bytes, count);
    return bytes + records;
  }

 private:
  struct Place {
    int table = 2;
    std::uint32_t bits = 0;
    std::size_t index = 0;
  };

  template <class T>
  static void Add(std::string& bytes, std::size_t value) {
    if (value > std::numeric_limits<T>::max()) throw std::length_error("too large to pack");
    for (int shift = 8 * (sizeof(T) - 1); shift >= 0; shift -= 8) bytes += char(value >> shift);
  }

  // A number takes four bytes, where its text would not be shorter and comes back the same.
  void Collect(std::string_view text) {
    Place& place = places.try_emplace(std::string(text)).first->second;
    if (text.size() < 3) return;
    if (const auto whole = FromText<std::int32_t>(text); whole && ToText(*whole) == text) {
      place = {0, std::uint32_t(*whole)};
    } else if (const auto fraction = FromText<float>(text); fraction && ToText(*fraction) == text) {
      place = {1, std::bit_cast<std::uint32_t>(*fraction)};
    }
  }
  void AddId(std::string& records, XmlText text) const {
    const Place& place = places.at(document.TextAt(text));
    Add<std::uint16_t>(records, first[place.table] + place.index);
  }

  void AddRecords(std::string& records, const XmlElement& element, std::size_t& count) const {
    const auto attributes = document.AttributesOf(element);
    std::size_t children = 0;
    const XmlElement* const end = &element + element.size;
    for (const XmlElement* child = &element + 1; child != end; child += child->size) ++children;
    AddId(records, element.name);
    AddId(records, element.text);
    Add<std::uint16_t>(records, children);
    Add<std::uint8_t>(records, attributes.size());
    for (const XmlAttribute& attribute : attributes) {
      AddId(records, attribute.name);
      AddId(records, attribute.value);
    }
    ++count;
    if (children == 0) return;
    for (const XmlElement* child = &element + 1; child != end; child += child->size) AddRecords(records, *child, count);
    AddId(records, element.name);
    Add<std::uint16_t>(records, 0xffff);
    ++count;
  }

  const XmlDocument& document;
  std::map<std::string, Place, std::less<>> places;
  std::size_t first[3] = {};  // id of each table
};
}  // namespace

std::string PackXml(std::string xml) {
  const XmlDocument document(std::move(xml));
  return Deflate(Packer(document).Bytes());
}
