#pragma once
#include <pugixml.hpp>
#include <string>

namespace localserver {

// Adds the attribute or replaces its value.
template <typename Value>
void Set(pugi::xml_node node, const std::string& name, const Value& value) {
  auto attribute = node.attribute(name.c_str());
  if (!attribute) attribute = node.append_attribute(name.c_str());
  if constexpr (std::is_same_v<Value, std::string>) {
    attribute.set_value(value.c_str());
  } else {
    attribute.set_value(value);
  }
}

pugi::xml_node AddText(pugi::xml_node parent, const char* name, const std::string& text);

pugi::xml_node ChildOrNew(pugi::xml_node parent, const char* name);
std::string ElementText(const pugi::xml_node& element);
std::string ToText(const pugi::xml_document& document);

}  // namespace localserver
