#include "engine/files/PackagedRecord.h"

#include <pugixml.hpp>

// Of broken XML the parser knows the place. Of a value that doesn't fit, the cause ends in the element's: "/a/b[2]".
static std::ptrdiff_t FindFault(const std::string& text, const std::string& cause) {
  pugi::xml_document document;
  const auto result = document.load_buffer(text.data(), text.size(), pugi::parse_default, pugi::encoding_utf8);
  if (!result) return result.offset;
  const auto place = cause.rfind(" /");
  if (place == cause.npos) return document.document_element().offset_debug();
  pugi::xpath_query query(cause.c_str() + place + 1);
  return document.select_node(query).node().offset_debug();
}

void Resources::TellWhere(XmlParseException& error, std::string_view path, const std::string& text) {
  const auto file = FindPath(path, Kind::Text);
  const auto fault = std::clamp<std::ptrdiff_t>(FindFault(text, error.cause), 0, std::ssize(text));
  const auto line = 1 + std::count(text.begin(), text.begin() + fault, '\n');
  error.cause = (file ? file->string() : std::string(path)) + ":" + std::to_string(line) + ": " + error.cause;
}
