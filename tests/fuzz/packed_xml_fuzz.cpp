#include <cstdlib>
#include <cstring>
#include <libdeflate.h>

#include "engine/data/XmlFields.h"

// A zlib stream without compression, which is faster to make.
static std::string Stored(std::string_view bytes) {
  const auto number = [](std::uint32_t value, int size, bool isBig) {
    std::string text;
    for (int i = 0; i < size; ++i) text += char(value >> 8 * (isBig ? size - 1 - i : i));
    return text;
  };
  const auto size = std::uint32_t(bytes.size());
  return "\x78\x01\x01" + number(size, 2, false) + number(~size, 2, false) + std::string(bytes) +
         number(libdeflate_adler32(1, bytes.data(), bytes.size()), 4, true);
}

// The input is the inflated content of a packed document, where no checksum detects damage any more.
extern "C" int LLVMFuzzerTestOneInput(const char* data, std::size_t size) {
  try {
    const XmlDocument document(Stored({data, size}));
    const auto check = [&](XmlText text) {
      if (std::strlen(document.TextAt(text)) > size) std::abort();
    };
    for (const XmlElement& element : document.Elements()) {
      check(element.name);
      check(element.text);
      for (const auto& [name, value] : document.AttributesOf(element)) {
        check(name);
        check(value);
      }
      if (element.size == 0 || &element + element.size > &document.Root() + document.Elements().size()) std::abort();
    }
  } catch (const XmlParseException&) {
  }
  return 0;
}
