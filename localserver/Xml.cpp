/*
 * Turns a document into compact text without indentation or declaration, and appends child
 * elements that hold a text.
 */
#include "Xml.h"

#include <sstream>

std::string ToText(const pugi::xml_document& document) {
  std::ostringstream text;
  document.save(text, "", pugi::format_raw | pugi::format_no_declaration);
  return text.str();
}

pugi::xml_node AddText(pugi::xml_node parent, const char* name, const std::string& text) {
  auto child = parent.append_child(name);
  child.text().set(text.c_str());
  return child;
}
