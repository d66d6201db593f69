#include <cstdlib>
#include <cstring>

#include "engine/data/XmlFields.h"
#include "engine/data/Zlib.h"

// The input is what a packed document inflates to: behind the checksum, where damage is not found by itself.
extern "C" int LLVMFuzzerTestOneInput(const char* data, std::size_t size) {
  try {
    const XmlDocument document(Deflate({data, size}));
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
