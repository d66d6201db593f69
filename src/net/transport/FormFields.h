#pragma once
#include "net/transport/WireValues.h"

// The fields of a form or a query. Enumerations are sent by name.
class FormFields : public WireValues {
 public:
  enum class Flags { Digits, Words };  // "1" or "true"
  explicit FormFields(Flags flags = Flags::Digits)
      : WireValues(flags == Flags::Digits ? Dialect{"1", "0", true} : Dialect{"true", "false", true}) {}

  std::string Encode() const;  // a=1&b=x+y
};

class UriQueryBuilder : public FormFields {
 public:
  std::string ToString() const;  // ?a=1&b=x%20y, empty without keys
};

// Escapes values and puts each into a "{}" of a path as one segment: UrlPath("/item/{}/parent", id).
std::string FillPath(std::string_view format, const std::vector<std::string>& segments);
template <class... Values>
std::string UrlPath(std::string_view format, const Values&... values) {
  FormFields segments;
  (segments.Add("", values), ...);
  std::vector<std::string> texts;
  for (const auto& segment : segments.Pairs()) texts.push_back(segment.value);
  return FillPath(format, texts);
}
// Several values in one segment, with plain commas between them.
std::string JoinSegments(const std::vector<std::string>& segments);
