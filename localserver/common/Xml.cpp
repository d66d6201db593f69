#include "Xml.h"

#include <sstream>

namespace localserver {

std::string ElementText(const pugi::xml_node& element) {
  std::ostringstream text;
  element.print(text, "", pugi::format_raw);
  return text.str();
}
std::string ToText(const pugi::xml_document& document) { return ElementText(document); }

pugi::xml_node ChildOrNew(pugi::xml_node parent, const char* name) {
  return parent.child(name) ? parent.child(name) : parent.append_child(name);
}

pugi::xml_node AddText(pugi::xml_node parent, const char* name, const std::string& text) {
  auto child = parent.append_child(name);
  child.text().set(text.c_str());
  return child;
}

}  // namespace localserver
