/*
 * Puts "file:line: " in front of the causes of XML errors. For a record that failed to parse, the
 * text is parsed a second time to find the fault's offset; the check of all folders gets the
 * offset from its own parse and throws at the first broken file. Both turn the offset into a line
 * by counting newlines.
 */
#include "engine/files/PackagedRecord.h"

#include <fstream>
#include <iterator>
#include <pugixml.hpp>

// Returns the offset of the fault. The parser reports it for broken XML; for a wrong value, the cause ends in the
// element's path: "/a/b[2]".
static std::ptrdiff_t FindFault(const std::string& text, const std::string& cause) {
  pugi::xml_document document;
  const auto result = document.load_buffer(text.data(), text.size(), pugi::parse_default, pugi::encoding_utf8);
  if (!result) return result.offset;
  const auto place = cause.rfind(" /");
  // A cause without a path is placed at the root element.
  if (place == cause.npos) return document.document_element().offset_debug();
  // The query runs to the end of the cause, so nothing may follow the path there. The 1 skips the
  // space before it.
  pugi::xpath_query query(cause.c_str() + place + 1);
  return document.select_node(query).node().offset_debug();
}

static std::string PlaceOf(std::ptrdiff_t fault, const std::string& text, const std::filesystem::path& file) {
  const auto end = text.begin() + std::clamp<std::ptrdiff_t>(fault, 0, std::ssize(text));
  return file.string() + ":" + std::to_string(1 + std::count(text.begin(), end, '\n')) + ": ";
}

void Resources::AddErrorLocation(XmlParseException& error, std::string_view path, const std::string& text) {
  const auto file = FindPath(path, Kind::Text);
  error.cause = PlaceOf(FindFault(text, error.cause), text, file.value_or(path)) + error.cause;
}

void Resources::CheckXml() {
  for (const auto& folder : Folders()) {
    std::error_code none;
    for (const auto& entry : std::filesystem::recursive_directory_iterator(folder, none)) {
      const bool isHidden = entry.path().filename().string().starts_with('.');  // such as an editor's lock files
      if (entry.path().extension() != ".xml" || isHidden || !entry.is_regular_file(none)) continue;
      const auto result = pugi::xml_document().load_file(entry.path().c_str());
      if (result) continue;
      // The parser reports only an offset, so the file is read again to count its lines.
      std::ifstream stream(entry.path(), std::ios::binary);
      const std::string text(std::istreambuf_iterator<char>(stream), {});
      throw std::runtime_error(PlaceOf(result.offset, text, entry.path()) + result.description());
    }
  }
}
