#pragma once
#include "common/Xml.h"

namespace localserver {

// Writes and reads records as attributes. Each record lists its members once, for both:
//   void Members(auto& visit, Lie& lie) { visit("x", lie.ball.x), visit("depth", lie.depth); }
// An enumeration that is stored by name overloads the next two functions.
template <class Value>
void WriteValue(pugi::xml_node node, const char* name, const Value& value) {
  if constexpr (std::is_enum_v<Value>) {
    Set(node, name, static_cast<int>(value));
  } else {
    Set(node, name, value);
  }
}

template <class Value>
void ReadValue(pugi::xml_attribute attribute, Value& value) {
  if constexpr (std::is_same_v<Value, std::string>) {
    value = attribute.value();
  } else if constexpr (std::is_same_v<Value, bool>) {
    value = attribute.as_bool();
  } else if constexpr (std::is_floating_point_v<Value>) {
    value = attribute.as_double();
  } else {
    value = static_cast<Value>(attribute.as_llong());
  }
}

template <class Record>
pugi::xml_node WriteMembers(const Record& record, pugi::xml_node node) {
  auto write = [&](const char* name, const auto& value) { WriteValue(node, name, value); };
  Members(write, const_cast<Record&>(record));
  return node;
}

// Members without an attribute keep their value.
template <class Record>
void ReadMembers(Record& record, pugi::xml_node node) {
  auto read = [&](const char* name, auto& value) {
    if (const auto attribute = node.attribute(name)) ReadValue(attribute, value);
  };
  Members(read, record);
}

template <class Record>
Record ReadMembers(pugi::xml_node node) {
  Record record;
  ReadMembers(record, node);
  return record;
}

}  // namespace localserver
