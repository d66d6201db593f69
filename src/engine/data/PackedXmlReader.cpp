#include "engine/data/ByteReader.h"
#include "engine/data/Conversion.h"
#include "engine/data/XmlDocument.h"
#include "engine/data/Zlib.h"

// Tables of integers, floats and texts, then the elements in document order. Names, texts and attribute values are
// indices across all three tables.
class PackedXmlReader {
 public:
  explicit PackedXmlReader(XmlDocument& document) : document(document), bytes(document.texts) {
    ReadNumbers<std::int32_t>();
    ReadNumbers<float>();
    ReadTexts();
    ReadElements();
    document.texts += numbers;
  }

 private:
  template <class T>
  void ReadNumbers() {
    for (int left = bytes.ReadBe<std::uint16_t>(); left > 0; --left) {
      places.push_back(XmlText(document.texts.size() + numbers.size()));
      numbers.append(ToText(bytes.ReadBe<T>())).append(1, '\0');
    }
  }

  // Texts aren't copied. The zero that ends each text overwrites the length of the next one, which has already been
  // read.
  void ReadTexts() {
    const std::size_t count = bytes.ReadBe<std::uint16_t>();
    places.reserve(places.size() + count);
    std::size_t length = bytes.ReadBe<std::uint16_t>();
    for (std::size_t left = count; left > 0; --left) {
      places.push_back(XmlText(bytes.Position()));
      const std::string_view text = bytes.Take(length);
      if (text.find('\0') != text.npos) XmlDocument::Fail("a zero byte");
      document.hasInstanceAttributes |= text.ends_with(":nil") || text.ends_with(":type");
      const std::size_t end = bytes.Position();
      length = bytes.ReadBe<std::uint16_t>();  // after the last text: the number of records
      document.texts[end] = '\0';
    }
    records = length;
  }

  XmlText Place(std::size_t id) const {
    if (id >= places.size()) XmlDocument::Fail("a text that is not in the tables");
    return places[id];
  }

  static std::size_t Number(const char* bytes) {
    return std::size_t(std::uint8_t(bytes[0])) << 8 | std::uint8_t(bytes[1]);
  }

  void ReadElements() {
    document.elements.reserve(records + 1);
    document.attributes.reserve(bytes.Left() / attributeSize);
    for (; records > 0; --records) {
      const char* const start = bytes.Take(4).data();
      const XmlText name = Place(Number(start));
      const std::size_t text = Number(start + 2);
      if (text == endMark) {
        if (depth == 0 || document.elements[open[depth - 1]].name != name) XmlDocument::Fail("a wrong end");
        Close();
        continue;
      }
      if (depth == 0 && !document.elements.empty()) XmlDocument::Fail("a second root element");
      if (depth == XmlDocument::deepest) XmlDocument::Fail("nested too deeply");
      open[depth++] = std::uint32_t(document.elements.size());
      document.elements.push_back({name, Place(text), 1, std::uint32_t(document.attributes.size())});
      const bool hasChildren = bytes.ReadBe<std::uint16_t>() > 0;
      const std::string_view attributes = bytes.Take(bytes.ReadBe<std::uint8_t>() * attributeSize);
      for (const char* at = attributes.data(); at != attributes.data() + attributes.size(); at += attributeSize) {
        document.attributes.push_back({Place(Number(at)), Place(Number(at + 2))});
      }
      if (!hasChildren) Close();
    }
    if (depth > 0 || document.elements.empty()) XmlDocument::Fail("elements are missing");
    document.elements.push_back({0, 0, 1, std::uint32_t(document.attributes.size())});
  }
  void Close() {
    const std::uint32_t index = open[--depth];
    document.elements[index].size = std::uint32_t(document.elements.size() - index);
  }

  static constexpr std::size_t endMark = 0xffff, attributeSize = 4;

  XmlDocument& document;
  ByteReader bytes;
  std::vector<XmlText> places;
  std::string numbers;  // numbers as texts; appended to the document at the end
  std::size_t records = 0;
  std::uint32_t open[XmlDocument::deepest];
  std::size_t depth = 0;
};

void XmlDocument::ReadPacked() {
  try {
    texts = Inflate(texts, largest);
    PackedXmlReader(*this);
  } catch (const InflateException& error) {
    Fail(error.what());
  } catch (const EndOfDataException& error) {
    Fail(error.what());
  }
}
