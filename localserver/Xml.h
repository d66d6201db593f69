/*
 * Appends attributes to a node from strings, literals and numbers, without looking for an
 * attribute of the same name.
 */
#pragma once
#include <pugixml.hpp>
#include <string>

inline void Set(pugi::xml_node node, const char* name, const std::string& value) {
  node.append_attribute(name).set_value(value.c_str());
}
inline void Set(pugi::xml_node node, const char* name, const char* value) {
  node.append_attribute(name).set_value(value);
}
/* The value keeps its type up to pugixml, so a bool is written as true or false. */
template <typename Number>
  requires std::is_arithmetic_v<Number>
void Set(pugi::xml_node node, const char* name, Number value) {
  node.append_attribute(name).set_value(value);
}

std::string ToText(const pugi::xml_document& document);
