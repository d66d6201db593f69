#pragma once
#include <optional>
#include <stdexcept>
#include <string>
#include <string_view>

#include "engine/data/XmlFields.h"
#include "engine/files/Resources.h"

namespace Resources {
void AddErrorLocation(XmlParseException& error, std::string_view path, const std::string& text);

// Parses the text of a packaged file. If that fails, the error's cause names the file and the line.
template <class T>
T ParseRecord(std::string_view path, const std::string& text) {
  try {
    return ParseXml<T>(text);
  } catch (XmlParseException& error) {
    AddErrorLocation(error, path, text);
    throw;
  }
}
// A packaged file as a record, or nothing if it isn't there.
template <class T>
std::optional<T> FindRecord(std::string_view path) {
  const auto text = FindText(path);
  return text ? std::optional(ParseRecord<T>(path, *text)) : std::nullopt;
}
template <class T>
T GetRecord(std::string_view path) {
  if (auto record = FindRecord<T>(path)) return *std::move(record);
  throw std::runtime_error("The client is not complete: " + std::string(path));
}

void CheckXml();  // throws if any packaged XML file is broken, and names the file and the line
}  // namespace Resources
